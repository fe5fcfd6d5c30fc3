/** Draws the host's pictures from host/images/logo.svg. Run it after a change of the logo: node scripts/draw-host-images.mjs */
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { crc32, deflateSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { findChromium } from './chromium.mjs';

const SIZE = 1024;
const images = new URL('../host/images/', import.meta.url);

const logo = await readFile(new URL('logo.svg', images), 'utf8');
const logoOnDark = logo.replace('color="#fff"', 'color="#1e2330"');
// macOS shows every program's icon on a tile with a margin around it.
const tile = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1024 1024">
  <rect x="100" y="100" width="824" height="824" rx="185" fill="#fff"/>
  ${logo.replace('<svg', '<svg x="242" y="242" width="540" height="540"')}
</svg>`;

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
const [onLight, onDark, onTile] = await Promise.all([draw(logo), draw(logoOnDark), draw(tile)]);
await browser.close();

await writeFile(
  new URL('pictures.ts', images),
  `// Written by scripts/draw-host-images.mjs: PNG files as Base64 texts.

export const LOGO_ON_LIGHT =
  '${onLight.toString('base64')}';

export const LOGO_ON_DARK =
  '${onDark.toString('base64')}';

export const TRAY_IMAGE = LOGO_ON_LIGHT;
`,
);
await mkdir(new URL('b2b/', images), { recursive: true });
await writeFile(new URL('b2b/icon.png', images), onLight);
await writeFile(new URL('b2b/icon-mac.png', images), onTile);

async function draw(/** @type {string} */ svg) {
  const pixels = await page.evaluate(
    async ({ svg, size }) => {
      const image = new Image(size, size);
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      await image.decode();
      const context = new OffscreenCanvas(size, size).getContext('2d');
      if (!context) throw new Error('This Chromium has no canvas');
      context.drawImage(image, 0, 0, size, size);
      return Array.from(new Uint32Array(context.getImageData(0, 0, size, size).data.buffer));
    },
    { svg, size: SIZE },
  );
  return encodePng(pixels);
}

/** A PNG with a palette of up to 256 colours; each pixel is a number 0xAABBGGRR. */
function encodePng(/** @type {number[]} */ pixels) {
  /** @type {Map<number, number>} */
  const counts = new Map();
  for (const pixel of pixels) counts.set(pixel, (counts.get(pixel) ?? 0) + 1);
  // The areas keep their colours; for the soft edges between them, sixteen steps a channel are enough.
  const isArea = (/** @type {number} */ pixel) => (counts.get(pixel) ?? 0) > SIZE;
  const colours = pixels.map((pixel) => (isArea(pixel) ? pixel : (pixel | 0x0f0f0f0f) >>> 0));
  const palette = [...new Set(colours)];
  if (palette.length > 256) throw new Error(`The drawing has ${palette.length} colours, and a palette holds 256`);
  const places = new Map(palette.map((colour, place) => [colour, place]));

  const header = Buffer.alloc(13);
  header.writeUInt32BE(SIZE, 0);
  header.writeUInt32BE(SIZE, 4);
  header.set([8, 3], 8);
  const rows = Buffer.alloc(SIZE * (SIZE + 1));
  colours.forEach((colour, index) => {
    rows[Math.floor(index / SIZE) * (SIZE + 1) + 1 + (index % SIZE)] = places.get(colour) ?? 0;
  });
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    encodeChunk('IHDR', header),
    encodeChunk(
      'PLTE',
      Buffer.from(palette.flatMap((colour) => [colour & 255, (colour >> 8) & 255, (colour >> 16) & 255])),
    ),
    encodeChunk('tRNS', Buffer.from(palette.map((colour) => colour >>> 24))),
    encodeChunk('IDAT', deflateSync(rows, { level: 9 })),
    encodeChunk('IEND', Buffer.alloc(0)),
  ]);
}

function encodeChunk(/** @type {string} */ name, /** @type {Buffer} */ data) {
  const body = Buffer.concat([Buffer.from(name), data]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const checksum = Buffer.alloc(4);
  checksum.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, checksum]);
}
