// The heads of leaders who aren't the first of their class. They are drawn like those in classes.mjs.
import {circle, star} from '../../lib/draw.mjs';
import {flat, GOLD} from '../card_scenes/kit.mjs';
import {line} from '../brushes.mjs';
import {CLASSES, dark, leaf, longEar} from './classes.mjs';
import {comb, soft} from './faces.mjs';
import {losaria} from './losaria.mjs';

const {1: mirel, 2: talva, 4: kestor, 7: solene, 8: divev} = CLASSES;

/** Talva without her memories. Even her crest hangs down. */
const hollowTalva = {
  ...talva,
  skin: '#cf9e84',
  hair: '#74343e',
  eye: '#94a4b8',
  brow: [14, 2, -0.14],
  lid: 0.12,
  rests: 'firm',
  mark: undefined,
  hat: (own) => {
    own('M-20 -122C-90 -170 -170 -120 -176 -30C-178 40 -170 80 -146 112C-150 40 -130 -60 -60 -98Z', '#b83a58', {shadow: 10}); // prettier-ignore
    own('M-30 -118C-90 -146 -150 -110 -160 -30C-162 10 -160 40 -154 66C-148 0 -124 -80 -64 -104Z', '#d87a88', flat);
    own(line([-118, -58, -86, -104, -24, -128, 40, -126, 90, -98, 112, -52], 14, 19, 21, 21, 19, 13), '#c0a05c', {shadow: 7}); // prettier-ignore
    own('M22 -160L48 -126L26 -94L2 -126Z', '#a83450', {shadow: 5});
  },
};

/** This spirit has protected Losaria for a very long time. */
const spirit = {...solene, skin: '#d4e2ff', hair: '#a8c4ff', eye: '#4a70d8', lid: 0.12, rests: 'smile'};

/** He wears his hat low, and smiles about something. */
const wanderer = {
  skin: '#dcb4a8',
  hair: '#eceef8',
  eye: '#9a6cf0',
  brow: [11, -10, 0.12],
  browTone: '#8a7aa8',
  lid: 0.12,
  rests: 'smirk',
  face: 'M-84 -50C-80 -116 80 -120 96 -54C106 0 98 40 82 72C64 104 40 122 18 124C-10 118 -44 100 -62 72C-86 34 -90 -10 -84 -50Z',
  nose: 'pointed',
  back: (own, {hair}) =>
    own('M-78 -100C-132 -50 -116 40 -136 84C-110 104 -84 98 -70 84L80 84C96 100 124 100 142 80C118 40 132 -50 88 -100Z', dark(hair, 0.2), {shadow: 10}), // prettier-ignore
  front: (own, {hair}) => {
    own('M20 -110C-6 -70 -64 -66 -80 -20C-86 10 -90 40 -108 56C-130 0 -120 -70 -88 -110C-40 -130 10 -126 20 -110Z', hair, {shadow: 7}); // prettier-ignore
    own('M40 -110C70 -90 104 -60 106 34C86 6 92 -50 40 -110Z', hair, {shadow: 6});
  },
  hat: (own) => {
    const felt = '#6a4a90';
    own('M-56 -104C-90 -160 -150 -176 -196 -168C-180 -124 -130 -96 -66 -84Z', '#e8485c', {shadow: 7}); // a feather
    own(line([-62, -96, -110, -134, -186, -164], 5, 5, 2), '#ffc0a8', flat);
    own('M-88 -84C-96 -150 -60 -176 -14 -160C30 -182 96 -160 98 -84Z', felt, {shadow: 9});
    own('M-92 -88C-40 -106 50 -106 102 -88L100 -112C50 -130 -40 -130 -92 -112Z', '#e8485c', {shadow: 5});
    own('M-186 -68C-140 -110 -60 -104 4 -102C70 -104 150 -112 198 -76C150 -52 70 -68 4 -68C-70 -68 -130 -46 -186 -68Z', felt, {shadow: 10}); // prettier-ignore
  },
};

/** A crane of folded paper has made its nest on her head. */
const quilla = {
  skin: '#f4c8a4',
  hair: '#3c2c6c',
  eye: '#9a48e0',
  hasLashes: true,
  brow: [12, 6, 0.1],
  rests: 'smirk',
  lips: {at: [14, 66], size: 0.86},
  face: 'M-86 -30C-96 -100 -40 -114 10 -114C72 -114 104 -84 100 -24C102 24 84 62 58 90C42 108 28 120 14 120C-10 120 -42 100 -62 74C-82 44 -84 10 -86 -30Z',
  nose: 'pointed',
  mark: (own) => own(circle(70, 82, 6), '#5a1c3c', flat),
  back: (own, {hair}) =>
    own('M-76 -96C-140 -50 -128 50 -144 96C-110 112 -80 104 -70 92L76 92C90 106 120 112 146 94C126 50 136 -50 86 -96Z', dark(hair, 0.5), {shadow: 10}), // prettier-ignore
  front: (own, {hair}) => {
    own('M-112 84C-130 -60 -90 -130 6 -130C100 -130 134 -60 122 76C100 40 108 -20 100 -50C70 -54 50 -70 40 -96C10 -60 -40 -46 -80 -44C-88 0 -92 50 -112 84Z', hair, {shadow: 8}); // prettier-ignore
    soft(own, [-40, -100], [46, 12], '#b088f0', 0.8);
  },
  hat: (own) => {
    own('M-20 -96L-110 -178L30 -116Z', '#e2d2f0', {shadow: 6});
    own('M50 -100L104 -130L150 -120L126 -112L64 -78Z', '#ffffff', {shadow: 6});
    own('M126 -130L150 -120L126 -112Z', '#ff9a3c', flat);
    own('M-70 -84L-128 -120L-30 -112L70 -98L20 -70Z', '#fffaf4', {shadow: 7});
    own('M0 -92L30 -184L62 -96Z', '#ffffff', {shadow: 7});
    own('M30 -184L62 -96L36 -94Z', '#cdb8e0', flat);
  },
};

const fennick = {
  ...divev,
  shoulder: mirel.shoulder,
  skin: '#f0bc8c',
  hair: '#e8742c',
  eye: '#5ab02c',
  brow: [14, -6, 0.14],
  browTone: '#8a3814',
  rests: 'smile',
  face: mirel.face,
  nose: 'small',
  ear: longEar,
  mark: undefined,
  back: (own, {hair}) =>
    own('M-70 -80C-120 -60 -150 -10 -168 -6C-150 20 -130 24 -118 20C-124 50 -140 62 -152 66C-110 84 -80 70 -66 50L60 -60Z', dark(hair, 0.3), {shadow: 9}), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M104 -34C107 -50 102 -62 94 -70C92 -63 88 -57 80 -52C66 -58 54 -70 46 -86C36 -74 20 -66 0 -62C1 -67 -1 -72 -4 -76C-16 -66 -32 -58 -50 -56C-49 -61 -51 -66 -54 -70C-70 -44 -88 0 -104 30C-130 -10 -130 -70 -100 -106C-60 -150 40 -160 96 -128C130 -136 150 -130 160 -120C134 -112 124 -96 122 -82C120 -60 112 -46 104 -34Z', [
      [50, -112, 10, -104, -24, -84, -44, -62],
      [56, -106, 40, -94, 20, -78, 6, -66],
      [20, -130, -50, -118, -90, -80, -104, 0],
      [60, -116, 76, -96, 84, -76, 84, -58],
      [60, -130, 100, -124, 126, -118, 148, -118],
    ]); // prettier-ignore
    soft(own, [40, -118], [50, 13], '#ffc870', 0.8);
  },
  hat: (own) => {
    leaf(own, [-90, -66, -1.3, 0.7], '#2c8a58');
    leaf(own, [-66, -96, -0.8, 0.72], '#48a84c');
    leaf(own, [-34, -112, -0.3, 0.56], '#84cc50');
  },
};

/** The drummer. He wears the cap that he has in stories. */
const halvard = {
  ...kestor,
  skin: '#f2b596',
  hair: '#f4f0fa',
  eye: '#3a80c8',
  brow: [17, -13, -0.06], // below the brim, even when they are raised
  rests: 'smile',
  back: (own, {hair}) =>
    own('M-70 -70C-120 -84 -146 -50 -132 -20C-154 4 -140 40 -112 44L-60 30L70 30L110 40C140 36 150 8 130 -16C144 -46 124 -84 80 -70Z', hair, {shadow: 8}), // prettier-ignore
  hat: (own) => {
    const blue = '#2c4c98';
    own(circle(18, -164, 19, 16), '#f0402c', {shadow: 5});
    own('M-86 -84C-92 -110 -96 -126 -106 -142C-50 -166 70 -166 120 -138C108 -118 104 -100 98 -84C44 -108 -36 -108 -86 -84Z', blue, {shadow: 9}); // prettier-ignore
    own('M-106 -142C-50 -166 70 -166 120 -138L113 -120C60 -146 -46 -146 -100 -124Z', GOLD, {shadow: 4});
    own(star(30, -116, 22, 9, 5), GOLD, {shadow: 4});
    own('M-98 -76C-50 -112 66 -112 110 -78C126 -60 104 -54 86 -60C46 -78 -36 -78 -72 -60C-92 -52 -112 -60 -98 -76Z', dark(blue, 0.6), {shadow: 7}); // prettier-ignore
  },
};

/** Half a dragon, and proud of it. */
const brisa = {
  skin: '#c08058',
  hair: '#4a2450',
  eye: '#f09018',
  hasLashes: true,
  brow: [20, -4, 0.2],
  rests: 'smile',
  face: talva.face,
  nose: 'small',
  back: (own, {hair}) =>
    own('M-60 -100C-150 -90 -130 20 -190 60C-160 84 -140 82 -128 76C-136 110 -156 126 -176 132C-120 154 -80 130 -60 100L70 96C100 130 140 130 160 110C120 76 136 -40 90 -100Z', dark(hair, 0.4), {shadow: 11}), // prettier-ignore
  front: (own, {hair}) => {
    own('M106 -30C108 -66 80 -84 50 -84C40 -96 30 -104 10 -108C-10 -70 -50 -50 -78 -48C-84 -10 -90 30 -118 66C-140 -20 -130 -90 -90 -116C-40 -142 70 -142 104 -96C120 -70 114 -46 106 -30Z', hair, {shadow: 8}); // prettier-ignore
    soft(own, [50, -112], [44, 12], '#c070c0', 0.7);
  },
  hat: (own) => {
    for (const s of [-1, 1]) {
      const horn = own.in({at: [4 + s * 62, -108], flip: s});
      horn('M-22 10C10 -10 30 -40 24 -70C70 -50 70 0 34 24C10 34 -16 28 -22 10Z', '#ffe9c0', {shadow: 8});
      horn('M24 -70C70 -50 70 0 34 24C46 0 44 -40 24 -70Z', '#c87a4c', flat);
    }
    own('M-30 -118L6 -134L42 -118L6 -76Z', '#f04a28', {shadow: 6});
  },
};

/** It is always winter around her, so her nose is red. */
const iwen = {
  skin: '#dce4f4',
  hair: '#c4dcf4',
  eye: '#2c9cc0',
  hasLashes: true,
  brow: [11, -4, -0.3],
  browTone: '#5a7cb0',
  lid: 0.12,
  rests: 'calm',
  face: solene.face,
  nose: 'pointed',
  back: (own, {hair}) =>
    own('M-70 -110C-150 -60 -124 60 -176 146C-110 176 100 176 170 140C128 60 140 -60 80 -110Z', dark(hair, 0.16), {shadow: 11}), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M14 -112C4 -92 -16 -84 -44 -74C-68 -62 -80 -30 -80 6C-84 50 -92 84 -120 112C-140 40 -130 -40 -112 -74C-80 -136 80 -140 112 -70C130 -30 128 40 138 96C106 80 100 30 94 2C90 -34 82 -60 62 -72C40 -82 24 -92 14 -112Z', [
      [4, -118, -52, -86, -92, -40, -106, 70],
      [-6, -110, -46, -76, -82, -40, -88, 20],
      [24, -118, 72, -86, 102, -40, 114, 60],
      [30, -108, 62, -78, 94, -40, 102, 10],
    ]); // prettier-ignore
    soft(own, [-100, -20], [12, 56], '#ffffff', 0.9);
  },
  hat: (own) => {
    for (const [x, y, turn, size, tone] of [
      [-74, -84, -0.8, 0.62, '#8cc8f0'],
      [82, -86, 0.8, 0.62, '#8cc8f0'],
      [-36, -106, -0.36, 0.7, '#b4e4fc'],
      [44, -108, 0.36, 0.7, '#b4e4fc'],
      [4, -112, 0, 0.8, '#e8fcff'],
    ])
      own('M-21 -6L-18 -50L0 -84L18 -50L21 -6Z', tone, {at: [x, y], turn, size, shadow: 6});
    own(line([-104, -66, -60, -104, 4, -118, 66, -106, 110, -68], 9, 14, 16, 14, 9), '#f8fdff', {shadow: 5});
  },
};

/** She looks down on others, along her beak. */
const corvina = {
  skin: '#ecd4dc',
  hair: '#8a2458',
  eye: '#b050e8',
  hasLashes: true,
  brow: [12, -3, 0.2],
  lid: 0.12,
  rests: 'smirk',
  lips: quilla.lips,
  face: quilla.face,
  nose: 'pointed',
  mark: (own) => own(circle(-52, 72, 6), '#4a1030', flat),
  back: (own, {hair}) =>
    own('M-70 -100C-150 -70 -110 0 -148 30C-170 60 -150 100 -110 104L100 104C146 100 168 60 146 30C110 0 150 -70 84 -100Z', dark(hair, 0.5), {shadow: 10}), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M104 -16C106 -42 100 -60 90 -70C89 -63 86 -57 80 -52C62 -62 46 -78 36 -98C22 -80 -4 -68 -36 -62C-36 -66 -38 -71 -42 -75C-58 -62 -76 -48 -82 -30C-88 -6 -94 14 -108 30C-140 0 -134 -80 -96 -112C-50 -146 70 -142 106 -98C124 -70 116 -40 104 -16Z', [
      [30, -116, -20, -100, -66, -76, -86, -34],
      [30, -108, 6, -88, -14, -76, -30, -68],
      [0, -130, -70, -112, -106, -70, -108, 10],
      [42, -112, 70, -92, 92, -70, 104, -34],
    ]); // prettier-ignore
    soft(own, [44, -112], [46, 12], '#e878b0', 0.7);
  },
  hat: (own) => {
    const crown = own.in({at: [34, -124], turn: 0.18, size: 0.62});
    crown('M-70 14L-92 -60L-40 -30L0 -84L40 -30L92 -60L70 14C30 0 -30 0 -70 14Z', GOLD, {shadow: 9});
    crown(circle(0, -30, 15), '#b048f0', {shadow: 4});
  },
};

const tolly = {
  ...divev,
  skin: '#fccca4',
  hair: '#ffc43c',
  eye: '#2c78d8',
  hasLashes: true,
  brow: [14, 8, -0.1],
  rests: 'smile',
  back: (own, {hair}) =>
    own('M-76 -90C-146 -50 -120 30 -170 50C-150 90 -100 90 -76 66L86 66C110 90 160 86 176 46C128 30 144 -50 90 -90Z', dark(hair, 0.26), {shadow: 10}), // prettier-ignore
  front: (own, {hair}) => {
    own('M-110 40C-136 -70 -80 -134 8 -134C96 -134 136 -70 116 36C100 10 106 -30 98 -56C60 -60 40 -70 30 -80C0 -56 -50 -52 -82 -52C-88 -20 -90 10 -110 40Z', hair, {shadow: 8}); // prettier-ignore
    soft(own, [-96, -10], [11, 40], '#fff8c0', 0.8);
  },
  goggles: '#ff8a70',
};

export const GUESTS = {
  500002: hollowTalva,
  500008: losaria,
  500009: spirit,
  500010: wanderer,
  500011: quilla,
  500021: fennick,
  500022: halvard,
  500024: brisa,
  500025: iwen,
  500026: corvina,
  500028: tolly,
};
