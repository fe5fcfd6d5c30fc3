/** Two colours that go together, for each place in a list. */
const COLORS = [
  ['#3a5ed6', '#a9bcff'],
  ['#0c7a54', '#a8e6cd'],
  ['#b04a0a', '#ffd0a8'],
  ['#8a3db5', '#e3bdf5'],
  ['#0a7699', '#a5def0'],
  ['#b52d7a', '#f7bcdc'],
];

const PORTRAIT = (dark: string, light: string) =>
  `<rect width="96" height="96" fill="${light}"/><circle cx="48" cy="38" r="17" fill="${dark}"/>` +
  `<path d="M14 96c0-24 15-35 34-35s34 11 34 35z" fill="${dark}"/>`;

const SCENE = (dark: string, light: string) =>
  `<rect width="96" height="64" fill="${light}"/><circle cx="70" cy="18" r="8" fill="#fff"/>` +
  `<path d="M0 50 24 24l20 22 14-14 38 30v2H0z" fill="${dark}"/>`;

/** A drawing for a name such as `portrait-7.svg` or `scene-3.svg`. */
export function drawPicture(name: string): string {
  const [dark = '', light = ''] = COLORS[Number(/\d+/.exec(name)) % COLORS.length] ?? [];
  const [draw, height] = name.startsWith('portrait') ? [PORTRAIT, 96] : [SCENE, 64];
  const size = `width="${96 * 4}" height="${height * 4}" viewBox="0 0 96 ${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${draw(dark, light)}</svg>`;
}
