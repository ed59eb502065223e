// A card's picture: the class's scenery, light behind the figure, then the figure.
import { Picture, blend, circle, noise2, random, star } from '../lib/draw.mjs';
import { figure } from './motifs.mjs';
import { PALETTES, land, sky } from './scenery.mjs';

export const WIDTH = 384;
export const HEIGHT = 512;
const CLASSES = ['neutral', 'thorn', 'banner', 'rune', 'ember', 'bell', 'dusk', 'lumen', 'cog'];

/** look: 'normal', 'evolved' (more light) or 'foil' (a sheen over it). */
export function cardArt({ id, clan, art }, { evolved = false, foil = false } = {}) {
  const palette = PALETTES[CLASSES[clan]];
  const picture = new Picture(WIDTH, HEIGHT);
  const next = random(id);
  const moon = [WIDTH * (0.3 + next() * 0.4), HEIGHT * (0.26 + next() * 0.14), WIDTH * (evolved ? 0.36 : 0.17 + next() * 0.12)];
  sky(picture, palette, { seed: id % 9973, moon, stars: 40 + next() * 50, clouds: 0.6, shine: 0.55 });
  land(picture, palette, { seed: id % 9871, low: 0.66 + next() * 0.08, trees: next() > 0.5 ? 5 : 0, rough: 0.3 + next() * 0.6 });
  const y = HEIGHT * 0.56, scale = 1.36;
  if (evolved) {
    let rays = '';
    for (let i = 0; i < 18; i++) {
      const a = (i / 18) * Math.PI * 2 + next() * 0.2, w = 0.05 + next() * 0.06;
      rays += `M${WIDTH / 2} ${y}L${WIDTH / 2 + Math.cos(a - w) * 600} ${y + Math.sin(a - w) * 600}L${WIDTH / 2 + Math.cos(a + w) * 600} ${y + Math.sin(a + w) * 600}Z`;
    }
    picture.fill(rays, { center: [WIDTH / 2, y], radius: 330, stops: [[0, `${palette.light}70`], [1, `${palette.light}00`]] }, { add: true, alpha: 0.8 });
  }
  if (evolved) picture.fill(circle(WIDTH / 2, y, 210), { center: [WIDTH / 2, y], radius: 210, stops: [[0, `${blend(palette.light, palette.figure[3], 0.35)}2c`], [1, `${palette.light}00`]] }, { add: true });
  figure(picture, art, { x: WIDTH / 2 + (art.startsWith('person') ? -14 : 0), y, scale: evolved ? scale * 1.1 : scale }, palette);
  let dust = '';
  for (let i = 0; i < (evolved ? 70 : 24); i++) dust += star(next() * WIDTH, next() * HEIGHT, 1.5 + next() * (evolved ? 7 : 4), 1, 4);
  picture.fill(dust, palette.light, { add: true, alpha: 0.7 });
  if (foil) {
    const noise = noise2(id);
    picture.each((x, py) => {
      const t = (x + py * 0.6) / 120 + noise(x / 60, py / 60, 2) * 1.4;
      const band = 0.16 + 0.14 * Math.sin(t * 3);
      return [0.5 + 0.5 * Math.sin(t * 2), 0.5 + 0.5 * Math.sin(t * 2 + 2.1), 0.5 + 0.5 * Math.sin(t * 2 + 4.2), band];
    }, { add: true });
  }
  return picture;
}
