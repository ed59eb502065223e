// The heads of leaders who aren't the first of their class. They are drawn like those in classes.mjs.
import {circle, star} from '../../lib/draw.mjs';
import {flat, GOLD} from '../card_scenes/kit.mjs';
import {line} from '../brushes.mjs';
import {CLASSES, dark, leaf, longEar} from './classes.mjs';
import {comb, fan, locks, outline, soft} from './faces.mjs';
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
  starts: 1.45,
  skin: '#dcb4a8',
  hair: '#eceef8',
  eye: '#9a6cf0',
  brow: [11, -10, 0.12],
  browTone: '#8a7aa8',
  lid: 0.12,
  rests: 'smirk',
  face: outline({jaw: 3, chin: -2, long: 126}),
  nose: 'pointed',
  back: (own, {hair}) =>
    locks(own, 'M-78 -100C-132 -50 -116 40 -136 84C-110 104 -84 98 -70 84L80 84C96 100 124 100 142 80C118 40 132 -50 88 -100Z', dark(hair, 0.2), [...fan([-70, -100], [-124, 88, -108, 94, -92, 92]), ...fan([80, -100], [94, 92, 110, 92, 128, 86])]), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M20 -110C-6 -70 -64 -66 -76 -20C-84 10 -88 40 -108 66C-130 0 -120 -70 -88 -110C-40 -130 10 -126 20 -110Z', fan([0, -116], [-106, 60, -100, 30, -92, 10, -84, -10, -74, -34, -50, -60]), ['M40 -110C74 -96 112 -60 100 54C84 6 88 -50 40 -110Z', fan([50, -110], [100, 44, 94, 10, 86, -30])]); // prettier-ignore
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
  skin: '#8c5236',
  hair: '#46347c',
  eye: '#a85cf0',
  hasLashes: true,
  brow: [12, 6, 0.1],
  rests: 'smirk',
  lips: {at: [14, 66], size: 0.86},
  face: outline({jaw: 1, chin: -3, long: 120}),
  nose: 'pointed',
  mark: (own) => own(circle(-30, 62, 5), '#3a1020', flat),
  back: (own, {hair}) =>
    locks(own, 'M-76 -96C-140 -50 -128 50 -144 96C-110 112 -80 104 -70 92L76 92C90 106 120 112 146 94C126 50 136 -50 86 -96Z', dark(hair, 0.4), [...fan([-70, -96], [-130, 98, -114, 104, -96, 102]), ...fan([80, -96], [94, 100, 112, 104, 130, 98])]), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M-110 96C-130 -60 -90 -130 6 -130C100 -130 128 -60 106 86C90 40 94 -10 86 -50C66 -54 48 -70 40 -96C30 -76 12 -62 -10 -54C-10 -60 -12 -66 -16 -70C-34 -54 -56 -44 -76 -40C-86 0 -90 50 -110 96Z', [
      ...fan([30, -126], [-110, 90, -106, 60, -98, 40, -92, 10, -84, -20, -66, -44, -40, -52, -20, -62, 10, -70]),
      ...fan([44, -126], [60, -66, 78, -54, 92, 0, 100, 50, 106, 80]),
    ]); // prettier-ignore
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
    locks(own, 'M-70 -80C-120 -60 -150 -10 -168 -6C-150 20 -130 24 -118 20C-124 50 -140 62 -152 66C-110 84 -80 70 -66 50L60 -60Z', dark(hair, 0.3), fan([-60, -80], [-150, 0, -130, 14, -130, 64, -108, 68, -86, 60]), 9), // prettier-ignore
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
  starts: 1.16,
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
    locks(own, 'M-60 -100C-150 -90 -130 20 -190 60C-160 84 -140 82 -128 76C-136 110 -156 126 -176 132C-120 154 -80 130 -60 100L70 96C100 130 140 130 160 110C120 76 136 -40 90 -100Z', dark(hair, 0.3), [...fan([-60, -100], [-170, 64, -140, 76, -160, 130, -130, 130, -100, 124]), ...fan([84, -90], [90, 112, 110, 120, 134, 118])], 11), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M92 20C98 -30 92 -62 72 -76C68 -70 62 -66 54 -64C50 -80 34 -98 10 -108C2 -84 -16 -66 -40 -56C-40 -62 -42 -68 -46 -72C-56 -58 -66 -48 -76 -42C-84 -10 -90 30 -118 76C-140 -20 -130 -90 -90 -116C-40 -142 70 -142 104 -96C118 -64 108 -20 92 20Z', [
      ...fan([10, -124], [-116, 66, -108, 40, -100, 20, -90, -4, -80, -30, -62, -56, -38, -60, -14, -76]),
      ...fan([16, -120], [48, -76, 66, -70, 84, -50, 94, -10]),
    ]); // prettier-ignore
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
    locks(own, 'M-70 -110C-150 -60 -124 60 -176 146C-110 176 100 176 170 140C128 60 140 -60 80 -110Z', dark(hair, 0.16), [...fan([-60, -110], [-160, 150, -140, 154, -120, 158, -96, 160]), ...fan([80, -110], [96, 156, 116, 152, 136, 150, 156, 144])], 11), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M18 -110C12 -80 -16 -62 -48 -52C-72 -42 -82 -18 -82 10C-84 50 -92 84 -120 112C-140 40 -130 -40 -112 -74C-80 -136 80 -140 112 -70C130 -30 128 40 138 96C106 80 100 30 94 2C92 -24 86 -44 70 -54C46 -64 28 -82 18 -110Z', [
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
  mark: (own) => own(circle(60, 66, 5), '#4a1030', flat),
  back: (own, {hair}) =>
    locks(own, 'M-70 -100C-150 -70 -110 0 -148 30C-170 60 -150 100 -110 104L100 104C146 100 168 60 146 30C110 0 150 -70 84 -100Z', dark(hair, 0.4), [...fan([-70, -90], [-150, 60, -146, 84, -120, 100, -100, 100]), ...fan([90, -90], [98, 100, 118, 98, 140, 84, 150, 60])]), // prettier-ignore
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
    locks(own, 'M-76 -90C-146 -50 -120 30 -170 50C-150 90 -100 90 -76 66L86 66C110 90 160 86 176 46C128 30 144 -50 90 -90Z', dark(hair, 0.26), [...fan([-70, -90], [-156, 60, -136, 76, -110, 78, -90, 72]), ...fan([84, -90], [100, 74, 120, 78, 142, 72, 160, 58])]), // prettier-ignore
  front: (own, look) => {
    comb(own, look, 'M-110 50C-136 -70 -80 -134 8 -134C96 -134 130 -70 104 46C90 10 96 -30 88 -54C72 -54 58 -58 46 -66C44 -72 38 -78 30 -84C18 -66 0 -56 -22 -52C-22 -58 -24 -64 -28 -68C-42 -54 -60 -46 -78 -42C-88 -14 -90 20 -110 50Z', [
      ...fan([30, -128], [-108, 44, -102, 20, -92, 0, -82, -30, -60, -48, -34, -56, -14, -56, 10, -66]),
      ...fan([34, -128], [46, -70, 66, -58, 84, -52, 94, -10, 102, 34]),
    ]); // prettier-ignore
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
