// The heads of the eight leaders of the classes. Units and places are those of faces.mjs. Each head has
//   skin, hair    colours, and browTone if the brows have another one than the hair
//   face, nose    an `outline` of the face, and one of the NOSES
//   lips          the place of the mouth, if it isn't the usual one
//   eye           colour of the iris; lid: how much of a calm eye is covered; hasLashes: it has long ones
//   eyeSize       larger for children and the curious
//   brow          thickness, how much higher it is than usual, and how far its inner end is down
//   rests         the mouth of a calm face, one of those in faces.mjs; hasFangs, isBearded: what is special about mouths
//   ear, mark     draw on the face; back, front, hat: hair behind and above the face, and the headdress
//   starts        how far from the head its marks of surprise are, if a hat is in their way
//   shoulder      instead of the one in story_looks.mjs
import {blend, circle, ring, star} from '../../lib/draw.mjs';
import {flat, GOLD} from '../card_scenes/kit.mjs';
import {line} from '../brushes.mjs';
import {moved} from '../paper.mjs';
import {brows, comb, eyes, fan, locks, outline, soft} from './faces.mjs';

export const dark = (tone, by = 0.4) => blend(tone, '#2a0838', by);
const pale = (tone, by = 0.4) => blend(tone, '#fff0c8', by);
/** Draws other eyes or brows than those of a calm face, which are `usual`. All other moods stay as they are. */
const instead = (draw, usual, own) => (on, look, name, gaze) => draw(on, look, name === usual ? own : name, gaze);
const raisedBrow = {brows: instead(brows, 'level', 'doubt')};

// ---- Mirel
const LEAF = 'M0 10C44 -14 46 -70 0 -112C-46 -70 -44 -14 0 10Z';
/** at: x, y, turn and size */
export const leaf = (own, [x, y, turn, size], tone) => {
  own(moved(LEAF, x, y, turn, size), tone, {shadow: 7});
  own(moved('M-4 8L4 8L1 -92L-1 -92Z', x, y, turn, size), pale(tone, 0.6), flat);
};
export const longEar = (own, {skin}) => {
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.2; // it is far from the light, and would get red
  own('M-72 -34C-120 -92 -172 -110 -206 -112C-196 -60 -150 0 -76 26Z', skin, {shadow: 8});
  own('M-84 -20C-120 -62 -152 -80 -180 -88C-166 -52 -134 -14 -84 6Z', blend(skin, '#e8705c', 0.36), flat);
  picture.depth = depth;
};
const leafPads = (cut) => {
  leaf(cut, [44, -56, 2.9, 0.62], '#2c8a48');
  leaf(cut, [98, -66, 2.1, 0.56], '#2c8a48');
  leaf(cut, [66, -72, 2.5, 0.74], '#4cb04c');
};
/** Locks that fall to both sides of a parting. */
const MIREL_FRINGE =
  'M-112 56C-134 0 -128 -60 -104 -94C-60 -140 66 -140 98 -88C112 -62 110 4 94 64C93 20 96 -16 86 -46C66 -52 48 -64 38 -88C30 -70 8 -62 -14 -59C-42 -55 -64 -46 -78 -24C-88 0 -94 26 -112 56Z';
const mirel = {
  starts: 1.26,
  shoulder: leafPads,
  skin: '#f7c294',
  hair: '#b4dc50',
  eye: '#2fae58',
  hasLashes: true,
  brow: [12, -5, -0.07],
  draws: raisedBrow,
  eyeSize: 1.07,
  browTone: '#3a5a18',
  rests: 'smirk',
  face: outline({cheek: 5, jaw: 3, chin: -3, long: 114}),
  nose: 'small',
  ear: longEar,
  back: (own, {hair}) => {
    locks(own, 'M60 -100C-60 -150 -130 -70 -150 0C-166 40 -200 60 -236 52C-214 96 -180 112 -150 108C-164 140 -190 158 -220 158C-170 196 -110 180 -76 142L50 120Z', dark(hair, 0.3), fan([-40, -100], [-210, 66, -190, 84, -150, 96, -140, 110, -170, 160, -130, 164, -90, 140]), 12); // prettier-ignore
    locks(own, 'M70 -60C120 -40 116 40 128 76C140 108 150 112 164 114C136 140 96 130 76 96Z', dark(hair, 0.36), fan([80, -60], [110, 120, 130, 120, 150, 116]), 8); // prettier-ignore
    locks(own, 'M-30 -90C-120 -60 -120 30 -150 70C-160 86 -176 94 -194 96C-150 116 -104 100 -84 50Z', hair, fan([-50, -90], [-180, 98, -160, 100, -140, 100, -124, 94, -104, 84]), 8); // prettier-ignore
  },
  front: (own, look) => {
    comb(own, look, MIREL_FRINGE, [
      [30, -118, -20, -104, -56, -76, -72, -44],
      [26, -112, -10, -98, -34, -78, -42, -56],
      [-6, -128, -70, -106, -104, -60, -112, 20],
      [-30, -126, -84, -100, -108, -50, -114, 0],
      [30, -110, 16, -92, 6, -74, 0, -64],
      [40, -116, 74, -100, 94, -66, 104, 0],
      [38, -108, 54, -84, 70, -66, 82, -54],
    ], ['M34 -112C30 -78 14 -54 -12 -40C-6 -56 0 -78 0 -110Z', [[24, -106, 18, -76, 0, -52]]]); // prettier-ignore
    soft(own, [40, -108], [50, 14], '#fbffc0', 0.6);
  },
  hat: (own) => {
    leaf(own, [-88, -70, -1.2, 0.82], '#2c8a48');
    leaf(own, [88, -76, 1.2, 0.78], '#2c8a48');
    leaf(own, [-46, -92, -0.66, 0.84], '#3fa850');
    leaf(own, [52, -94, 0.66, 0.8], '#3fa850');
    leaf(own, [2, -96, 0, 0.74], '#6cc848');
    own(circle(4, -98, 19), '#f0402c', {shadow: 6});
    soft(own, [10, -106], [9, 6], '#fff4e0', 0.9);
  },
};

// ---- Talva
const talva = {
  starts: 1.5,
  skin: '#cf9268',
  hair: '#a83a26',
  eye: '#b8741c',
  hasLashes: true,
  brow: [17, -6, 0.18],
  rests: 'firm',
  face: outline({jaw: 9, chin: 6, long: 122}),
  nose: 'straight',
  back: (own, {hair}) => {
    locks(own, 'M-60 -100C-130 -60 -120 40 -172 96C-140 126 -90 128 -60 104L70 100C100 124 136 120 152 100C118 70 126 0 100 -60Z', dark(hair), [...fan([-60, -90], [-156, 100, -136, 112, -112, 116, -90, 112]), ...fan([90, -60], [90, 108, 110, 112, 130, 108])], 12); // prettier-ignore
  },
  front: (own, look) => {
    comb(own, look, 'M98 0C100 -40 94 -66 76 -80C74 -70 68 -62 58 -56C56 -68 52 -76 44 -84C26 -66 -8 -56 -40 -54C-38 -60 -38 -66 -40 -70C-50 -60 -62 -50 -72 -44C-90 -10 -82 46 -112 96C-150 60 -136 -40 -114 -80C-60 -140 60 -140 104 -90C116 -64 110 -30 98 0Z', [
      ...fan([44, -118], [-114, 90, -112, 60, -104, 50, -96, 20, -84, -20, -70, -46, -44, -56, -14, -58, 14, -64]),
      ...fan([50, -110], [62, -60, 76, -74, 98, -20]),
    ]); // prettier-ignore
    soft(own, [-106, 0], [12, 56], '#ff9a5c', 0.5);
  },
  hat: (own) => {
    own('M4 -122C-24 -186 -120 -200 -174 -142C-210 -100 -208 -30 -180 4C-172 -56 -140 -100 -70 -100Z', '#e0303c', {shadow: 10}); // prettier-ignore
    own('M-12 -126C-46 -170 -120 -174 -162 -128C-184 -100 -190 -68 -186 -40C-166 -96 -122 -122 -60 -112Z', '#ff8a6a', flat); // prettier-ignore
    own(line([-118, -58, -86, -104, -24, -128, 40, -126, 90, -98, 112, -52], 16, 21, 24, 24, 21, 15), GOLD, {
      shadow: 7,
    });
    own('M22 -166L50 -126L26 -92L0 -126Z', '#f02c40', {shadow: 5});
  },
};

// ---- Odrine
const odrine = {
  starts: 1.5,
  skin: '#f6cfae',
  hair: '#ece4fa',
  eye: '#2ab4c0',
  brow: [10, 4, -0.14],
  browTone: '#a894cc',
  draws: {eyes: instead(eyes, 'open', 'glad')},
  rests: 'smile',
  face: outline({jaw: 6, chin: 4, long: 132}),
  nose: 'pointed',
  back: (own, {hair}) => {
    locks(own, 'M-80 -84C-140 -30 -136 60 -196 150C-150 160 -126 156 -104 140L80 130C106 160 146 168 176 150C136 100 132 0 88 -84Z', dark(hair, 0.16), [...fan([-70, -84], [-180, 150, -160, 152, -136, 152, -116, 146, -100, 130]), ...fan([80, -84], [96, 140, 116, 150, 140, 154, 160, 150])], 12); // prettier-ignore
  },
  front: (own, look) => {
    comb(own, look, 'M-92 -92C-40 -110 0 -100 10 -92C-14 -84 -50 -74 -70 -46C-88 -20 -86 40 -104 100C-134 60 -134 -20 -92 -92Z', [
      ...fan([-30, -100], [-106, 90, -102, 60, -96, 30, -92, 0, -86, -20, -66, -54]),
    ], ['M20 -96C100 -100 118 -40 108 70C92 30 94 -20 76 -50C62 -74 40 -84 20 -96Z', fan([40, -100], [106, 60, 100, 30, 94, 0, 82, -40])]); // prettier-ignore
    own(line([-76, -4, -102, -12], 5, 5) + line([6, -8, 14, -12, 22, -8], 5, 5, 5), GOLD, {shadow: 3});
    own(ring(-36, -2, 45, 39) + ring(58, -4, 41, 35.5), GOLD, {shadow: 4});
  },
  hat: (own) => {
    const cone = '#7a5cc8';
    own('M-100 -92C-98 -130 -84 -156 -58 -164C-110 -160 -160 -146 -196 -104C-184 -160 -110 -196 -30 -184C50 -186 96 -150 108 -100Z', cone, {shadow: 10}); // prettier-ignore
    own('M-104 -90C-50 -124 50 -128 112 -98L104 -126C46 -150 -40 -148 -98 -120Z', '#38c8d0', {shadow: 5});
    own(star(34, -152, 26, 10, 4), '#fff2c4', {shadow: 4});
    own('M-190 -70C-130 -130 120 -140 206 -86C150 -64 60 -78 0 -78C-80 -78 -130 -54 -190 -70Z', '#3c2a74', {
      shadow: 10,
    });
  },
};

// ---- Kestor
const kestor = {
  starts: 1.36,
  skin: '#b97a50',
  hair: '#6e3420',
  eye: '#e08a20',
  brow: [20, 5, -0.1],
  draws: {eyes: instead(eyes, 'open', 'glad')},
  rests: 'giggle',
  isBearded: true,
  lips: {at: [15, 84]},
  face: outline({cheek: 8, jaw: 22, chin: 10, long: 124}),
  nose: 'broad',
  mark: (own, {hair}) => {
    own('M-98 -30C-130 30 -136 90 -104 130C-96 160 -60 176 -34 164C-10 184 40 184 58 162C92 170 120 146 122 116C146 70 126 10 108 -30C104 10 92 26 66 26L-40 30C-74 26 -92 6 -98 -30Z', hair, {shadow: 9}); // prettier-ignore
    soft(own, [70, 110], [44, 40], blend(hair, '#ffb88c', 0.3), 0.5);
  },
  back: () => {},
  front: (own, {hair}) => {
    own('M34 36C8 22 -34 24 -60 38C-82 50 -104 40 -114 26C-118 62 -74 80 -40 70C-8 60 20 56 34 50C52 56 78 68 104 62C130 54 140 34 134 16C122 36 100 42 84 36C66 24 50 26 34 36Z', dark(hair, 0.2), {at: [0, 6], shadow: 7}); // prettier-ignore
    soft(own, [70, 46], [30, 9], blend(hair, '#ffd0a8', 0.4), 0.6);
  },
  hat: (own) => {
    for (const s of [-1, 1]) {
      const horn = own.in({at: [4 + s * 78, -96], flip: s});
      horn('M-10 2C50 10 96 -14 92 -92C66 -52 26 -40 -20 -32Z', '#ffe9c0', {shadow: 8});
      horn('M30 6C62 -10 84 -40 92 -92C100 -40 66 4 20 8Z', '#b8845c', flat);
    }
    own('M-110 -62C-124 -150 -50 -176 8 -176C70 -176 130 -150 118 -62C60 -96 -50 -96 -110 -62Z', '#d8602c', {
      shadow: 9,
    });
    own(line([-114, -62, -60, -88, 6, -94, 70, -90, 122, -62], 18, 24, 26, 24, 18), GOLD, {shadow: 6});
    own('M-10 -178H28V-90L10 -60L-8 -90Z', GOLD, {shadow: 6});
  },
};

// ---- Wispa
const wispa = {
  starts: 1.5,
  skin: '#f0cac4',
  hair: '#8478c8',
  eye: '#9258e8',
  hasLashes: true,
  brow: [9, -2, -0.06],
  lid: 0.28,
  eyeSize: 1.05,
  rests: 'smirk',
  lips: {at: [16, 68], size: 0.92, flip: -1},
  face: outline({cheek: 6, jaw: 4, chin: -7, long: 120}),
  nose: 'button',
  back: (own, {hair}) => {
    locks(own, 'M-70 -100C-140 -60 -128 40 -134 130C-80 150 90 150 140 126C132 40 140 -50 80 -100Z', dark(hair, 0.3), [...fan([-60, -100], [-124, 134, -110, 138, -96, 140, -80, 140]), ...fan([80, -100], [84, 140, 100, 138, 116, 136, 130, 130])]); // prettier-ignore
  },
  front: (own, look) => {
    comb(own, look, 'M-104 76C-124 -60 -80 -130 6 -130C96 -130 126 -60 104 70C94 30 96 -20 90 -52C82 -48 70 -46 60 -46C58 -52 56 -56 52 -60C46 -52 32 -46 16 -44C14 -50 12 -56 8 -60C0 -50 -14 -44 -30 -42C-32 -48 -32 -54 -36 -58C-46 -48 -60 -42 -76 -40C-86 -10 -88 30 -104 76Z', [
      ...fan([10, -128], [-104, 70, -98, 40, -92, 10, -84, -20, -70, -40, -44, -46, -26, -44, 4, -50, 18, -46, 48, -52, 62, -48, 84, -50, 94, 0, 100, 50]),
    ]); // prettier-ignore
    soft(own, [20, -96], [70, 12], '#e0d8ff', 0.6);
  },
  hat: (own) => {
    const cloth = '#b0a4e4';
    own('M-118 70C-150 -60 -110 -136 -10 -142C-60 -158 -120 -150 -156 -104C-156 -170 -60 -196 20 -166C120 -160 160 -70 128 70C132 -10 124 -104 6 -112C-110 -104 -124 -10 -118 70Z', cloth, {shadow: 9}); // prettier-ignore
    own(line([-114, 40, -112, -50, -70, -108, 6, -124, 84, -108, 122, -50, 122, 40], 7, 11, 13, 13, 13, 11, 7), '#7ee8c4', {shadow: 4}); // prettier-ignore
    own(circle(-156, -98, 19), GOLD, {shadow: 6});
    own(circle(-156, -86, 6), '#5a3020', flat);
  },
};

// ---- Varno
const varno = {
  skin: '#e4d0e0',
  hair: '#2c1838',
  eye: '#c8243c',
  brow: [13, -4, 0.12],
  draws: raisedBrow,
  lid: 0.2,
  rests: 'smirk',
  hasFangs: true,
  face: outline({jaw: 2, chin: -5, long: 144}),
  nose: 'pointed',
  ear: (own, {skin}) => {
    own('M-84 -26C-124 -86 -150 -100 -170 -102C-168 -40 -130 16 -80 28Z', skin, {shadow: 7});
    own('M-92 -20C-118 -64 -138 -78 -154 -84C-148 -42 -120 -4 -88 10Z', '#e08aa8', flat);
  },
  back: (own, {hair}) => own('M-80 -90C-124 -40 -106 40 -96 60L70 60C100 20 106 -50 90 -90Z', hair, {shadow: 9}),
  front: (own, look) => {
    comb(own, look, 'M-86 4C-124 -110 -40 -146 10 -146C66 -146 116 -120 92 -10C88 -60 80 -84 54 -92C34 -88 24 -74 20 -50C6 -74 -12 -88 -36 -88C-66 -84 -76 -40 -86 4Z', [
      ...fan([20, -144], [-84, -6, -80, -40, -66, -76, -40, -88, -16, -84, 8, -66, 20, -52, 30, -76, 50, -92, 76, -76, 88, -40]),
    ]); // prettier-ignore
    soft(own, [-30, -122], [44, 10], '#a070d8', 0.8);
  },
  hat: (own) => {
    const crown = own.in({at: [8, -118], turn: 0.1, size: 0.74});
    crown('M-92 14L-112 -70L-50 -36L0 -88L50 -36L112 -70L92 14C40 -4 -40 -4 -92 14Z', GOLD, {shadow: 9});
    crown('M-92 14C-40 -4 40 -4 92 14L95 -12C40 -30 -40 -30 -95 -12Z', '#fff0b0', {shadow: 3});
    crown(circle(0, -40, 16) + circle(-60, -24, 10) + circle(60, -24, 10), '#e0304c', {shadow: 4});
  },
};

// ---- Solene
const solene = {
  skin: '#f9cfa8',
  hair: '#f6c83c',
  eye: '#3a6cd8',
  hasLashes: true,
  brow: [9, -2, -0.11],
  lid: 0.06,
  rests: 'smile',
  face: outline({cheek: 3, jaw: 8, chin: 2, long: 122}),
  nose: 'straight',
  back: (own, {hair}) => {
    own('M-80 -120C-170 -60 -140 60 -190 160C-120 190 110 190 186 156C140 60 160 -60 88 -120Z', '#fff6dc', {
      shadow: 12,
    }); // the veil
    locks(own, 'M-70 -100C-130 -40 -104 60 -150 140C-110 160 -60 150 -50 110L70 110C90 150 130 156 152 136C112 60 128 -40 80 -100Z', dark(hair, 0.22), [...fan([-60, -100], [-136, 142, -116, 148, -96, 148, -76, 136]), ...fan([80, -100], [86, 136, 104, 146, 120, 144, 140, 138])], 9); // prettier-ignore
  },
  front: (own, look) => {
    comb(own, look, 'M14 -110C8 -80 -20 -62 -50 -52C-72 -42 -80 -20 -80 8C-82 50 -90 90 -124 120C-140 60 -120 -20 -112 -60C-90 -130 -30 -140 10 -134C60 -140 104 -120 116 -56C122 -20 126 50 134 100C102 80 100 30 96 2C94 -24 88 -44 72 -54C46 -64 24 -82 14 -110Z', [
      [0, -118, -56, -86, -92, -40, -106, 70],
      [-10, -110, -50, -76, -84, -40, -88, 20],
      [-30, -124, -90, -90, -112, -20, -120, 90],
      [20, -118, 70, -86, 100, -40, 112, 60],
      [26, -108, 62, -78, 94, -40, 102, 10],
      [50, -124, 100, -90, 114, -20, 124, 80],
    ]); // prettier-ignore
    soft(own, [-96, -20], [12, 60], '#fffbd0', 0.8);
  },
  hat: (own) => {
    for (const [i, long] of [36, 50, 62, 50, 36].entries()) {
      const ray = own.in({at: [4 + (i - 2) * 42, -120 + Math.abs(i - 2) * 9], turn: (i - 2) * 0.3});
      ray(`M-15 -5L0 ${-long}L15 -5Z`, '#ffdc50', {shadow: 6});
    }
    own(line([-104, -70, -60, -112, 4, -126, 66, -114, 110, -72], 12, 18, 20, 18, 12), GOLD, {shadow: 5});
    own(circle(4, -126, 16), '#5a9cf8', {shadow: 5});
  },
};

// ---- Divev
const divev = {
  starts: 1.2,
  skin: '#e2a87c',
  hair: '#f07028',
  eye: '#1c9cb0',
  brow: [15, 2, 0.06],
  eyeSize: 1.12,
  rests: 'giggle',
  face: outline({cheek: 12, jaw: 22, chin: 8, long: 118}),
  nose: 'button',
  mark: (own) =>
    own([[-64, 40], [-50, 54], [-36, 40], [62, 52], [78, 42]].map(([x, y]) => circle(x, y, 4.6)).join(''), '#c06c44', flat), // prettier-ignore
  ear: (own, {skin}) => own(circle(-98, 0, 28, 32), skin, {shadow: 7}),
  back: (own, {hair}) =>
    own('M-60 -20C-90 10 -130 20 -152 10C-132 -16 -138 -40 -168 -62C-134 -64 -120 -80 -134 -120C-94 -108 -70 -124 -66 -164C-36 -138 -10 -144 8 -176C26 -144 50 -142 82 -162C84 -126 104 -112 140 -120C128 -84 142 -66 172 -62C146 -40 142 -20 156 8C120 14 90 0 70 -30Z', dark(hair, 0.2), {shadow: 10}), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M-88 -10C-116 -60 -104 -90 -116 -110C-90 -106 -78 -116 -78 -140C-56 -122 -40 -126 -26 -150C-8 -128 14 -128 30 -154C44 -130 60 -126 86 -140C84 -116 98 -104 120 -108C108 -80 112 -46 90 -16C92 -40 88 -60 78 -70C74 -64 68 -60 60 -58C58 -66 54 -72 48 -76C38 -66 24 -60 10 -58C8 -66 4 -72 -2 -76C-12 -64 -28 -56 -44 -54C-44 -62 -46 -68 -50 -72C-64 -60 -80 -40 -88 -10Z', [
      ...fan([8, -120], [-106, -100, -90, -30, -76, -46, -54, -62, -36, -56, -6, -68, 16, -60, 46, -68, 62, -60, 80, -66, 92, -30, 110, -100]),
    ]); // prettier-ignore
  },
  goggles: '#48d8d0',
  hat: (own, {goggles}) => {
    own(line([-110, -70, -50, -104, 10, -110, 70, -104, 112, -74], 12, 16, 17, 16, 12), '#6a3a28', {shadow: 5});
    for (const [x, y, r] of [
      [-36, -112, 36],
      [58, -114, 33],
    ]) {
      own(circle(x, y, r), GOLD, {shadow: 7});
      own(circle(x, y, r * 0.72), goggles, flat);
      soft(own, [x + r * 0.2, y - r * 0.3], [r * 0.4, r * 0.24], '#ffffff', 1);
    }
  },
};

export const CLASSES = {1: mirel, 2: talva, 3: odrine, 4: kestor, 5: wispa, 6: varno, 7: solene, 8: divev};
