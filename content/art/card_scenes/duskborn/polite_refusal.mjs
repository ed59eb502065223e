// Polite Refusal: at his door, a vampire has tied up a warrior like a parcel, and hands him a letter.
import {circle, rect, ring, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, INK, many, profile, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';

const WAX = '#c8203c';

/** A warrior who is tied up with red ribbons, sword and all. */
const warriorAsParcel = (cut, place) => {
  const own = cut.in(place);
  own('M-72 230C-76 120 -56 66 0 62C56 66 76 120 72 230Z', '#6a7ab4', {shadow: 12});
  own(
    'M-44 -16C-84 -20 -100 -46 -92 -80C-78 -62 -60 -56 -40 -56ZM44 -16C84 -20 100 -46 92 -80C78 -62 60 -56 40 -56Z',
    '#fff0d0',
    {shadow: 7},
  );
  own('M-56 0C-58 -66 58 -66 56 0C58 46 30 66 0 66C-30 66 -58 46 -56 0Z', '#e8a880', {shadow: 9});
  own('M-62 -2C-70 -84 70 -84 62 -2C30 -22 -30 -22 -62 -2Z', '#8c9ace', {shadow: 6});
  own('M-6 -74H6V-18H-6Z', '#c8d4f4', {shadow: 2});
  for (const s of [-1, 1]) {
    own(circle(s * 21, 8, 14, 16), '#fffaf0', flat);
    own(circle(s * 21 + 7, 9, 6.4, 8), INK, flat);
    own(stroke(xy([s * 10, -14, s * 34, -8]), 6), '#5a3020', flat);
    own(circle(s * 40, 28, 10, 7), '#f0505e', {alpha: 0.5, ...flat});
  }
  own(ribbon(xy([-12, 44, 0, 38, 12, 44]), 3, 5, 3), '#7a1f34', flat);
  own('M34 210L46 -84L60 -110L70 -82L58 212Z', '#eef2ff', {shadow: 8});
  own(stroke(xy([18, 204, 78, 208]), 12), GOLD, {shadow: 5});
  for (const y of [96, 136, 176]) own(ribbon(xy([-74, y + 6, 0, y + 16, 76, y]), 15, 17, 15), WAX, {shadow: 6});
  own(stroke(xy([-8, 66, -12, 226]), 15), WAX, {shadow: 5});
  for (const s of [-1, 1])
    own(
      `M-10 112C${-10 + s * 30} 74 ${-10 + s * 66} 84 ${-10 + s * 58} 112C${-10 + s * 50} 134 ${-10 + s * 20} 126 -10 112Z`,
      '#e83c58',
      {shadow: 7},
    );
  own(circle(-10, 112, 21, 20), '#9a1430', {shadow: 6});
  own(star(-10, 112, 12, 5, 6), '#f0607a', flat);
};

function vampire(cut) {
  const skin = '#dfe0f0';
  cut('M216 262C236 226 330 222 356 256C390 330 394 440 404 560H200C214 450 204 340 216 262Z', '#2a1c44', {shadow: 13});
  cut('M236 250C226 330 238 430 226 560H276C280 430 280 330 270 244Z', '#f4ecf4', {shadow: 5});
  cut('M304 246C340 186 376 186 392 206C388 250 370 276 344 290Z', '#8a1c38', {shadow: 8}); // a high collar
  neck(cut, [296, 216], [298, 250], 40, skin);
  const face = profile(cut, {
    at: [286, 180],
    size: 1,
    tilt: -0.12,
    skin,
    hair: '#1c1430',
    eye: '#c83248',
    lid: 'shut',
    lips: 'smile',
    brow: -0.1,
  });
  face(
    'M-36 -54C-40 -100 58 -108 60 -30C62 6 46 40 32 44C38 10 32 -10 22 -22C0 -20 -16 -36 -18 -56C-24 -52 -30 -50 -36 -54Z',
    '#1c1430',
    {shadow: 6},
  );
  face('M-44 8C-38 0 -18 2 -6 14C-2 18 4 16 8 12C6 24 -6 26 -16 20C-26 14 -36 14 -44 8Z', '#1c1430', {shadow: 3});
  face(ring(-28, -12, 17, 14), GOLD, {shadow: 3});
  cut('M252 250L270 262L252 276ZM288 250L270 262L288 276Z', WAX, {shadow: 4});
  arm(cut, xy([330, 276, 348, 372, 270, 348]), {
    wide: 27,
    sleeve: '#3a2a5c',
    cuff: '#fffaf4',
    skin: '#fffaf4',
    hand: 'open',
    grip: 0.2,
    size: 1.1,
  });
}

export default cardScene({
  face: {x: 286, y: 180, radius: 64},
  isFlat: true,
  light: {tint: '#ffd0c0', way: [-0.75, -0.6], strong: 0.9, wide: 3.4, shade: '#14083c'},
  sky: ['#1c1444', '#4a2458', '#a04864'],
  behind(cut) {
    // the night outside, and the open door
    cut(...shine([84, 130], 230, '#ffb8a0', 'a0'), {add: true, ...flat});
    cut(circle(76, 92, 44), '#ffe8d8', {glow: 26, glowColor: '#f0708a', ...flat});
    cut(rect(198, -20, 220, 580), '#5a1c34', {shadow: 14});
    cut(rect(214, 0, 190, 560, 8), '#7c2a40', {shadow: 4});
    cut(
      many(4, (i) => rect(232, 20 + i * 132, 150, 112, 8)),
      '#6a2238',
      {shadow: 5},
    );
  },
  hero: vampire,
  before(cut) {
    warriorAsParcel(cut, {at: [98, 232], turn: -0.07});
    const letter = cut.in({at: [196, 404], turn: 0.12});
    letter(rect(-58, -36, 116, 76, 4), '#fff6e4', {shadow: 10});
    letter(stroke(xy([-56, -34, 0, 10, 56, -34]), 3), '#c8b090', flat);
    letter(circle(0, 8, 15), WAX, {shadow: 5});
    letter('M0 16C-14 4 -8 -6 0 2C8 -6 14 4 0 16Z', '#f0607a', flat);
  },
});
