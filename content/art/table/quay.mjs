// The quay on which the theatre of each stage stands: dark planks, so that nothing competes with the cards.
import {blend, color, mix, noise2, random} from '../../lib/draw.mjs';

/** Long planks, in the light of the lamps. lamps: how bright each pixel is, from 0 to 1. */
export function planks(p, P, lamps) {
  const {width: w, height: h} = p;
  const grain = noise2(31);
  const next = random(12);
  const high = 44;
  const long = 420;
  const rows = Array.from({length: Math.ceil(h / high)}, () => ({
    shift: next() * long,
    tones: Array.from({length: 6}, () => next()),
  }));
  const [light, dark, gap] = ['#6c6290', '#413a70', '#17142e'].map((tone) => color(blend(tone, P.land[1], 0.1)));
  const [night, warm] = [color('#14123a'), color('#ffa850')];
  p.each((x, y) => {
    const row = Math.floor(y / high);
    const {shift, tones} = rows[row];
    const across = y - row * high;
    const along = (x + shift) % long;
    const tone = tones[Math.floor((x + shift) / long) % tones.length];
    const edge = Math.min(across, high - across, along, long - along);
    const board = mix(
      dark,
      light,
      0.25 + 0.24 * tone + 0.34 * grain(x / 70, y / 5 + tone * 90, 2) + (across < 4 ? 0.1 : 0),
    );
    const wood = edge < 1.6 ? mix(board, gap, 0.6) : board;
    const lit = lamps(x, y);
    return mix(mix(wood, night, 0.66 - 0.6 * lit), warm, 0.34 * lit);
  });
}
