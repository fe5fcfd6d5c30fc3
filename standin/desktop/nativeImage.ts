/*
 * Holds images as PNG bytes with a size, without decoding any pixels. Bytes that are no PNG give
 * an empty image.
 */
import type * as Electron from 'electron';

const PNG_SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);

class NativeImage {
  readonly representations: Electron.AddRepresentationOptions[] = [];

  constructor(
    private readonly png: Buffer,
    private readonly size: Electron.Size,
  ) {}

  isEmpty = (): boolean => this.png.length === 0 && this.representations.length === 0;
  getSize = (): Electron.Size => this.size;
  toPNG = (): Buffer => this.png;
  /**
   * Only the stated size changes, the bytes stay. A side left out keeps its length: 32 by 32 with
   * width 16 gives 16 by 32.
   */
  resize = ({ width = this.size.width, height = this.size.height }: Electron.ResizeOptions): NativeImage =>
    new NativeImage(this.png, { width, height });
  addRepresentation = (representation: Electron.AddRepresentationOptions): void => {
    this.representations.push(representation);
  };
}

const createEmpty = (): NativeImage => new NativeImage(Buffer.alloc(0), { width: 0, height: 0 });

export const nativeImage = {
  createEmpty,
  createFromBuffer: (buffer: Buffer): NativeImage => {
    if (!buffer.subarray(0, 8).equals(PNG_SIGNATURE)) return createEmpty();
    // Width and height follow 8 bytes of signature, 4 of chunk length and 4 of chunk type.
    return new NativeImage(buffer, { width: buffer.readUInt32BE(16), height: buffer.readUInt32BE(20) });
  },
};
