// Seraline, Herald of Dawn: an angel has cut the night open with her sword. Evolved, she raises it, and the sun rises from
// her other hand. Beside her card, she calls the day, with a shield on her arm.
import {circle, polygon, ring, star, xy} from '../../../lib/draw.mjs';
import {EYES, layEye} from '../../faces.mjs';
import {arm, beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {combedHair, flyingMane} from '../portraits.mjs';
import {cardScene} from '../scene.mjs';
import {wing} from '../things.mjs';

const SKIN = '#8f5c3c';

/** Half of the night, with a torn edge. */
const night = (cut, next, flip) => {
  const own = cut.in({at: [flip < 0 ? 222 : 200, 0], flip}); // her blade is before the night
  const edge = Array.from({length: 27}, (_, i) => [
    92 + 34 * Math.sin(i * 0.21 + 0.4) + (next() - 0.5) * 16,
    -20 + i * 22,
  ]);
  own(polygon([...edge.map(([x, y]) => [x - 9 - next() * 7, y]), [230, 560], [230, -20]]), '#f4cf98', {shadow: 12});
  own(polygon([...edge, [230, 560], [230, -20]]), '#1f1558', flat);
  own(
    many(26, () => circle(124 + next() * 66, next() * 440, 0.8 + next() * 1.4)),
    '#ffffff',
    {alpha: 0.8, ...flat},
  );
  // small creatures
  for (const [x, y, size] of [
    [158, 330, 1],
    [134, 398, 1.2],
    [172, 446, 0.9],
  ]) {
    const creature = own.in({at: [x, y], size});
    creature('M-26 60C-34 20 -30 -4 -26 -34L-10 -16H12L28 -36C32 -4 36 20 30 60Z', '#0c0e34', {shadow: 6});
    creature('M-16 -2L-2 4L-14 9ZM18 -2L6 4L16 9Z', '#a8d8ff', {glow: 6, glowColor: '#4a8af0', ...flat});
  }
};

/** A sword whose blade has two ground sides, a fuller between them and light along one edge. Her hand is at 0, 0. */
const sword = (cut, place) => {
  const own = cut.in(place);
  own('M-15 -22L-11 -150L0 -190L11 -150L15 -22Z', '#fff0c0', {glow: 18, glowColor: '#f08a2a', ...flat});
  own('M-15 -22L-11 -150L0 -190L11 -150L15 -22Z', '#ffeab4', {shadow: 3});
  own('M0 -22V-190L11 -150L15 -22Z', '#ffc870', flat);
  own('M7 -22L5.6 -152L0 -190L11 -150L15 -22Z', '#e09a50', flat);
  own('M-4 -24L-2.4 -138L0 -150L2.4 -138L4 -24Z', '#d0904c', {alpha: 0.75, ...flat});
  own('M-4 -24L-2.4 -138L0 -150L-0.6 -24Z', '#fff6d4', {alpha: 0.8, ...flat});
  own('M-15 -22L-11 -150L0 -190L-8.4 -149L-11.4 -22Z', '#fffdf0', flat);
  own('M-42 -38C-34 -28 -18 -25 0 -25C18 -25 34 -28 42 -38C46 -24 32 -12 14 -12H-14C-32 -12 -46 -24 -42 -38Z', GOLD, {
    shadow: 5,
  });
  own(
    'M-38 -31C-28 -22 -14 -21 0 -21C14 -21 28 -22 38 -31C30 -18 14 -17 0 -17C-14 -17 -30 -18 -38 -31Z',
    '#fff2b4',
    flat,
  );
  own(polygon(xy([0, -29, 8, -19, 0, -9, -8, -19])), '#4a5ae0', {shadow: 3});
  own('M-5 -12H5V28H-5Z', '#6a3a2a', {shadow: 3});
  own(circle(0, 32, 9), GOLD, {shadow: 4});
};

const FEATHERS = ['#5f6cc0', '#98a2e0', '#d8d4f0'];
const DARK_FEATHERS = ['#34367e', '#4a4f9c', '#6a70b8']; // behind her blade

const ARM = {wide: 26, sleeve: '#b8bee8', cuff: GOLD, skin: SKIN, size: 1.3, hand: 'fist'};

const HAIR = ['#f4e8da', '#a492cc'];
const DARK = '#4a1230';
/** The near brow and the far one, from the nose outwards. */
const BROWS = {
  stern: [xy([-4, -23, 8, -30, 24, -34, 39, -25]), xy([-18, -23, -27, -29, -39, -25])],
  glad: [xy([-4, -26, 9, -34, 24, -37, 39, -27]), xy([-18, -26, -27, -32, -39, -27])],
  calling: [xy([-5, -20, 8, -27, 24, -34, 40, -30]), xy([-17, -20, -26, -28, -40, -29])],
};
function mouth(own, mood) {
  if (mood === 'calling') {
    own('M-29 25C-22 24 -8 23 5 22C7 32 1 44 -11 44.500C-22 44 -29 35 -29 25Z', '#9c3c40', flat);
    own('M-26 27C-19 26 -8 25 2 24.500C3 33 -2 41 -11 41.500C-20 41 -26 35 -26 27Z', DARK, flat);
    own('M-26 27C-19 26 -8 25 2 24.500L1.500 28.500C-6 31 -18 32 -25.500 31Z', '#fff8ec', flat);
    own('M-20 38C-17 34 -7 33.500 -3 37.500C-5 40 -8 41.500 -11 41.500C-15 41.500 -18 40 -20 38Z', '#d8605c', flat);
    return;
  }
  if (mood === 'glad') {
    own('M-32 25C-22 29 -6 29 11 20C11 35 -1 45 -13 44.500C-24 43 -31 34 -32 25Z', '#8c3038', flat);
    own('M-29 27.500C-20 31 -6 30.500 8 23C7 34 -2 41 -13 40.500C-22 39 -28 33 -29 27.500Z', DARK, flat);
    own('M-28 28C-20 31 -6 30.500 7 23.600C5 31 -4 35 -13 35C-20 35 -26 32 -28 28Z', '#fff8ec', flat);
    return;
  }
  own('M-25 32C-18 34 -7 33.500 1 30.500C-2 37.500 -8 41 -14 40.500C-20 40 -23 36.500 -25 32Z', '#b4484a', flat);
  own(
    'M-28 30C-24 28.500 -20 27 -17 29C-13 26.500 -5 28 4 27.500C-1 33 -8 34 -16 34C-21 34 -25 33 -28 30Z',
    '#8c3038',
    flat,
  );
  own(ribbon(xy([-30, 28.6, -18, 32.6, -5, 31.8, 7, 25.6]), 1, 1.8, 2, 1), DARK, flat);
  own(circle(-12, 37, 5, 1.6), '#ffc0a0', {alpha: 0.5, ...flat});
}
/** Her face looks to the left, where the light of her crown falls on it. */
function herFace(own, {mood, gaze: [x, y]}) {
  own(
    'M-40 -44C-43 -34 -43 -25 -40 -15C-44 -5 -45 8 -42 19C-38 33 -29 46 -17 53C-11 56 -4 55 4 51C20 43 36 28 42 8C48 -12 48 -34 40 -50C26 -78 -26 -80 -40 -44Z',
    SKIN,
    {shadow: 7},
  );
  own('M44 -46C48 -12 40 14 20 38C10 48 0 54 -10 54C6 44 18 30 25 14C32 0 33 -18 30 -40Z', DARK, {
    alpha: 0.26,
    ...flat,
  });
  own('M-16 53C-26 47 -38 33 -42 19C-45 8 -44 -5 -40 -15C-43 -25 -43 -34 -40 -44C-36 -54 -30 -60 -22 -64C-30 -52 -34 -40 -33 -28C-32 -20 -32 -14 -34 -8C-37 6 -34 20 -28 30C-24 38 -20 46 -16 53Z', '#ffc46a', {alpha: 0.62, ...flat}); // prettier-ignore
  own(circle(-6, -50, 20, 9), '#ffc880', {alpha: 0.16, ...flat});
  for (const size of [1, 0.7, 0.4]) own(circle(20, 17, 15 * size, 10 * size), '#f0704a', {alpha: 0.13, ...flat});
  own(circle(-13, 48, 9, 4.5), '#e89060', {alpha: 0.18, ...flat});
  own(circle(-26, -8, 13, 12) + circle(11, -9, 20, 14), DARK, {alpha: 0.2, ...flat});
  for (const [at, sx, sy, turn, far] of [
    [[-26, -4], -0.6, 0.96, 0.05, 5],
    [[11, -4], 0.96, 1, -0.1, 6],
  ]) {
    const {place} = own.in({at, turn});
    const look = [x * far * Math.sign(sx), y * 4];
    layEye(own.picture, {...place, sx: place.sx * sx, sy: place.sy * sy}, EYES.open, '#7c3c14', look);
    const iris = own.in({at: [at[0] + (look[0] + 1) * sx, at[1] + look[1] * sy], turn});
    const w = Math.abs(sx);
    iris(`M${-6.5 * w} 0C${-6 * w} 7 ${6 * w} 7 ${6.5 * w} 0C${4 * w} 3 ${-4 * w} 3 ${-6.5 * w} 0Z`, '#f0a032', flat);
  }
  own('M22 -11C29 -11 35 -17 38 -23C40 -13 34 -4 26 -1Z', '#24142c', flat);
  // the nose
  own('M-9 -12C-9 -3 -6 6 -7 12C-9 18 -15 19 -21 16C-15 15 -13 11 -13 5C-13 -2 -12 -7 -9 -12Z', DARK, {
    alpha: 0.34,
    ...flat,
  });
  own('M-15 -12C-16 -3 -21 4 -24 9C-26 14 -21 16 -18 13C-15 8 -14 0 -12.500 -10Z', '#ffc880', {alpha: 0.5, ...flat});
  own('M-20 16.500C-17 14.500 -14 15.500 -11 14C-12 18.500 -17 19 -20 16.500Z', DARK, {alpha: 0.8, ...flat});
  const [near, far] = BROWS[mood];
  own(ribbon(near, 5, 8, 6.6, 1) + ribbon(far, 5, 6.6, 1.4), '#ecd8b8', {shadow: 2});
  mouth(own, mood);
}

/** Her head, with a crown of beams. Call behind() before the body is drawn, and front() afterwards. */
function herHead(cut, {mood = 'stern', gaze, crown = 1, rays = 1, ...place}) {
  const own = cut.in(place);
  const around = own.in({at: [4, -20], size: crown});
  return {
    behind() {
      around(
        many(15, (i) =>
          star(Math.sin(i * 0.3 - 2.1) * 84, -Math.cos(i * 0.3 - 2.1) * 84, (i % 2 ? 26 : 44) * rays, 7, 4),
        ),
        '#ffd874',
        {glow: 10, glowColor: '#f08a2a', ...flat},
      );
      around(ring(0, 0, 86, 76), GOLD, {shadow: 6});
      flyingMane(own.in({turn: 0.7}), HAIR);
    },
    front() {
      herFace(own, {mood, gaze});
      combedHair(own, HAIR);
      own('M-44 -42C-30 -70 24 -72 56 -34L54 -48C26 -84 -32 -82 -44 -56Z', GOLD, {shadow: 5});
      own(star(-14, -66, 20, 7, 4), '#fffbe0', {glow: 10, glowColor: '#ffab3a', ...flat});
    },
  };
}

function armour(cut) {
  cut('M176 190C179 212 174 222 154 230C180 246 212 246 238 230C218 222 213 212 216 190Z', SKIN, {shadow: 4});
  cut('M176 196C182 214 200 222 215 204L216 190H176Z', DARK, {alpha: 0.4, ...flat});
  cut('M150 226C176 238 216 238 242 226C250 262 236 296 230 326H162C156 296 142 262 150 226Z', '#dcd6ee', {shadow: 9});
  cut('M160 240C184 262 208 262 232 240C234 276 218 298 196 306C174 298 158 276 160 240Z', GOLD, {shadow: 6});
  cut(star(196, 268, 17, 7, 8), '#fffbe0', {glow: 12, glowColor: '#ff9a3a', ...flat});
  cut('M160 314C184 324 208 324 232 314L234 334C208 344 184 344 158 334Z', GOLD, {shadow: 5});
}

const pauldron = (cut, place) => {
  const own = cut.in(place);
  own('M-8 -14C14 -26 40 -10 42 18C28 26 8 22 -6 10Z', GOLD, {shadow: 7});
  own('M-4 5C10 15 26 18 40 13L42 18C28 26 8 22 -6 10Z', '#fff0b0', {alpha: 0.7, ...flat});
};
const LEFT = {at: [160, 242], flip: -1};
const RIGHT = {at: [232, 242]};
const pauldrons = (cut, places = [LEFT, RIGHT]) => places.forEach((place) => pauldron(cut, place));

/** A small sun that rises from her hand. */
function risingSun(cut, place) {
  const own = cut.in(place);
  own(...shine([0, 0], 84, '#ffb040', 'd0'), {add: true, ...flat});
  own(star(0, 0, 52, 33, 12), '#ffcf5c', {glow: 12, glowColor: '#ff8a2a', ...flat});
  own(circle(0, 0, 30), '#ffb63c', {shadow: 4});
  own(circle(-3, -4, 23), '#ffe48a', flat);
  own(circle(-7, -9, 12), '#fffbe0', flat);
}

/** The night is her cape now. */
function cape(own) {
  own('M152 236C120 270 96 330 74 440H318C296 330 272 270 240 236Z', '#ffd890', {shadow: 10});
  own('M152 238C126 270 102 330 80 440H312C290 330 266 270 240 238Z', {
    from: [0, 250],
    to: [0, 400],
    stops: xy([0, '#232a86', 0.35, '#4a45b4', 0.6, '#c070b8', 0.8, '#ff9a70', 1, '#ffd27a']),
  });
  own(
    many(18, (i) => star(102 + ((i * 61) % 188), 262 + ((i * 37) % 120), 3 + (i % 3) * 2, 1.2, 4)),
    '#fffbe0',
    flat,
  );
}

function herEvolved(cut, {isBare}) {
  if (!isBare)
    for (const flip of [-1, 1])
      wing(cut, {at: [196 + flip * 36, 300], flip, size: 1.06, tones: FEATHERS, turn: -0.25 * flip});
  const face = herHead(cut, {
    at: [191, 193],
    size: 1.14,
    turn: 0.05,
    crown: 0.85,
    rays: 0.5,
    mood: 'glad',
    gaze: [0.2, 0.1],
  });
  face.behind();
  const own = cut.in({at: [-55, -21], size: 1.28});
  if (!isBare) {
    cape(own);
    own('M160 316C150 400 120 440 100 620H300C280 440 244 400 232 316Z', '#a4acdc', {shadow: 10});
  }
  armour(own);
  if (!isBare) {
    const sleeve = {...ARM, wide: 31, size: 1.36};
    sword(cut, {at: [336, 236], turn: -0.3, size: 0.98});
    arm(cut, xy([248, 300, 318, 340, 336, 236]), {...sleeve, grip: -0.3, side: -1});
    risingSun(cut, {at: [44, 196]});
    arm(cut, xy([144, 300, 84, 356, 44, 268]), {...sleeve, hand: 'open', side: 1});
  }
  pauldrons(own);
  face.front();
}

export default cardScene({
  face: {x: 214, y: 213, radius: 68},
  isFlat: true,
  light: {tint: '#ffdc9c', way: [0.2, -0.95], strong: 0.7, wide: 3, shade: '#2a2c66'},
  sky: ['#e8704e', '#f8a060', '#ffd48a'],
  behind(cut, next) {
    const at = [196, 176];
    cut(...shine(at, 330, '#f09040', '50'), {add: true, ...flat});
    cut(beams(next, at, 640, 20, 0, 6.283, 0.06), '#ffd890', {alpha: 0.35, ...flat});
    cut(circle(...at, 104), '#ffb84c', {glow: 24, glowColor: '#f07a2a', ...flat});
    night(cut, next, -1);
    night(cut, next, 1);
  },
  hero(card, {isBare}) {
    const cut = card.in({at: [24, 32], size: 0.92}); // her halo stays below the frame
    const face = herHead(cut, {at: [207, 197], size: 1.2, turn: 0.05, crown: 0.8, rays: 0.5, gaze: [0.2, 0.1]});
    if (!isBare)
      for (const flip of [-1, 1])
        wing(cut, {at: [214 + flip * 40, 330], flip, size: 1.3, tones: flip < 0 ? DARK_FEATHERS : FEATHERS, lift: 0.9});
    face.behind();
    const own = cut.in({at: [-80, -66], size: 1.5});
    // the hand is on her hip, behind the gown
    if (!isBare) arm(cut, xy([268, 316, 342, 420, 262, 484]), {...ARM, wide: 30, hand: 'palm', side: -1});
    if (!isBare) own('M160 316C150 400 120 440 100 620H300C280 440 244 400 232 316Z', '#a4acdc', {shadow: 10});
    armour(own);
    if (!isBare) {
      sword(cut, {at: [68, 372], turn: -0.02, size: 1.5});
      arm(cut, xy([160, 326, 112, 440, 70, 384]), {...ARM, grip: -0.02, side: 1});
    }
    pauldrons(own);
    face.front();
  },
  before(cut, next) {
    // scraps of the night
    for (let i = 0; i < 9; i++)
      cut(polygon(xy([-12, 7, -4, -13, 11, -6, 7, 10])), i % 3 ? '#1c2160' : '#34409a', {
        at: [(i % 2 ? 352 : 0) + next() * 36, 350 + next() * 150], // beside her
        turn: next() * 6,
        size: 0.6 + next() * 0.9,
        shadow: 5,
      });
  },
  later: {
    face: {x: 196, y: 195, radius: 70},
    light: {tint: '#ffe6b0', way: [-0.3, -0.9], strong: 0.7, wide: 3, shade: '#2c3c90'},
    sky: ['#3a9af0', '#a0dcf8', '#fff4c8'],
    behind(cut, next) {
      cut(beams(next, [196, 190], 640, 24, 0, 6.283, 0.05), '#fffbe0', {alpha: 0.6, ...flat});
      cut(circle(196, 190, 128), '#fff0a0', {glow: 60, glowColor: '#ffb03a', ...flat});
      for (const [x, y, size] of [
        [30, 480, 1.5],
        [210, 500, 1.5],
        [370, 470, 1.4],
      ])
        cut(
          many(5, (i) => circle(x + (i - 2) * 34 * size, y - (i % 2) * 16 * size, 36 * size, 24 * size)),
          '#ffffff',
          {shadow: 5},
        );
    },
    hero: herEvolved,
    before() {},
  },
});
