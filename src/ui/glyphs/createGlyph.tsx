import { getPaletteColor, type PaletteColor } from '../tokens/palette.ts';

const SIZES = { small: 20, medium: 24 };

export type GlyphProps = {
  /** Without a size, the glyph takes the one that its place gives it, else 24 px. */
  size?: keyof typeof SIZES;
  /** Without a colour, the glyph takes that of the text around it. */
  color?: PaletteColor;
  className?: string;
};

/** The component of a drawing of 24 by 24, given as the text of its SVG file. */
export const createGlyph = (svgFile: string) => {
  const shapes = { __html: svgFile.replace(/<\/?svg[^>]*>/g, '') };

  return ({ size, color, className }: GlyphProps) => (
    <svg
      width="24"
      height="24"
      viewBox="0 0 24 24"
      fill="currentColor"
      aria-hidden="true"
      className={className}
      style={{ width: size && SIZES[size], height: size && SIZES[size], color: color && getPaletteColor(color) }}
      // biome-ignore lint/security/noDangerouslySetInnerHtml: the drawing is a file of the program
      dangerouslySetInnerHTML={shapes}
    />
  );
};
