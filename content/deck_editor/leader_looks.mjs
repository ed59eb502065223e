// What the leaders wear who march ahead of their decks. The middle of the face is at 0, 0, and the feet are at y 170. They
// march to the right, so hair and cloth blow to the left.
import {flat, GOLD, many, ribbon} from '../art/card_scenes/kit.mjs';
import {circle, ring, star, stroke, xy} from '../lib/draw.mjs';

const both = [-1, 1];
const shaded = {alpha: 0.45, ...flat};

// ---- hair and cloaks, behind everything
const CLOAK =
  'M-24 46C-52 62 -70 92 -112 112C-98 118 -92 124 -96 138C-76 132 -66 140 -58 152C-40 140 -10 138 20 128L26 46Z';
const cloak = (tone, lining) => (own) => {
  own(CLOAK, tone, {shadow: 8});
  own('M-24 50C-40 80 -62 104 -96 138C-76 132 -66 140 -58 152C-44 120 -26 90 -8 60Z', lining, shaded);
};
/** Locks that end at these places, from the back of the head. */
const locks =
  (tone, shine, ends, wide = 22) =>
  (own) => {
    own(circle(-4, -18, 52, 54), tone, {shadow: 6});
    for (const [x, y] of ends)
      own(ribbon(xy([-20, -36, -46, y * 0.3 - 10, x * 0.7, y * 0.8, x, y]), wide * 0.8, wide, wide * 0.7, 3), tone, {
        shadow: 5,
      });
    own(
      many(ends.length, (i) =>
        ribbon(xy([-34, -30, -52, ends[i][1] * 0.3 - 8, ends[i][0] * 0.72, ends[i][1] * 0.8 - 3]), 2, 3, 1),
      ),
      shine,
      shaded,
    );
  };

// ---- clothes, over the legs
const coat = (tone, trim) => (own) => {
  own('M-26 44C-36 66 -40 96 -46 118C-20 128 20 128 42 114C36 94 36 66 26 44Z', tone, {shadow: 8});
  own('M-43 108C-18 118 18 118 40 105L42 114C20 128 -20 128 -46 118Z', trim, {shadow: 3});
};
const belt = (own, tone) => {
  own('M-37 86C-14 94 16 94 36 84L37 95C16 104 -14 104 -39 97Z', tone, {shadow: 3});
  own(circle(4, 96, 8), GOLD, {shadow: 3});
};
const collar = (own, tone) => own('M-30 42C-14 58 16 58 30 42L36 54C18 74 -16 74 -36 56Z', tone, {shadow: 5});

/** Leaves around a head. */
const LEAF = 'M0 0C13 -8 14 -26 0 -44C-14 -26 -13 -8 0 0Z';

/**
 * By class: colours, shapes as in faces.mjs, and functions that draw from back to front.
 *   face   as `drawFace` takes it
 *   legs   trousers and boots; sleeve, cuff, hand: of the arms; wide: of the body
 *   behind, body, front   front: hair and hat on the head
 *   holds  the thing in the raised hand, which is at 0, 0
 */
export const LOOKS = [
  {
    // Mirel, who has just had an idea
    skin: '#f2cda4',
    iris: '#3f9a5a',
    hair: '#c4d678',
    jaw: 'heart',
    nose: 'small',
    face: {
      eyes: {gaze: [-4, 2], lid: 0, size: 1.1},
      brows: [[5, 0.1], [11, -0.2], 1.1],
      mouth: 'grin',
      marks: (own) =>
        own(
          many(3, (i) => circle(20 + i * 7, 12 + i * 1.5, 2.6, 4.6)),
          '#2f9a62',
          {alpha: 0.9, ...flat},
        ),
    },
    legs: ['#e8b98c', '#a86c38'],
    sleeve: '#4fa858',
    cuff: '#d8ec90',
    behind: locks('#b8cc64', '#f4ffb0', xy([-110, 20, -118, 52, -100, 84, -72, 104]), 26),
    body: (own) => {
      const dress = (y, tone, count, wide) =>
        own(many(count, (i) => {
          const x = (i - (count - 1) / 2) * wide;
          return `M${x - 12} ${y}C${x - 16} ${y + 18} ${x - 6} ${y + 32} ${x} ${y + 40}C${x + 6} ${y + 32} ${x + 16} ${y + 18} ${x + 12} ${y}Z`;
        }), tone, {shadow: 5}); // prettier-ignore
      own('M-26 44C-34 66 -34 84 -40 102H38C34 84 34 66 26 44Z', '#2f8048', {shadow: 8});
      dress(88, '#3c9450', 5, 18);
      dress(70, '#58b058', 4, 18);
      collar(own, '#8cc85c');
      own(star(0, 60, 10, 4, 5), '#f08a6b', {shadow: 3});
    },
    front: (own) => {
      for (const s of both) own(`M${s * 40} -20C${s * 62} -42 ${s * 82} -48 ${s * 98} -46C${s * 90} -20 ${s * 66} 2 ${s * 40} 4Z`, '#f2cda4', {shadow: 5}); // prettier-ignore
      own(
        'M-46 -10C-56 -66 -30 -80 0 -78C30 -80 56 -66 46 -10C40 -40 24 -48 4 -62C-4 -44 -38 -38 -46 -10Z',
        '#c4d678',
        {shadow: 6},
      );
      own(
        many(5, (i) => ribbon(xy([-2 + i * 3, -74, -24 + i * 12, -62, -38 + i * 17, -40]), 1, 2.4, 1)),
        '#f4ffb0',
        {alpha: 0.6, ...flat},
      );
      const leaf = (x, y, turn, size, tone) => own(LEAF, tone, {at: [x, y], turn, size, shadow: 5});
      for (const [x, y, turn, size, i] of [
        [-48, -46, -1.2, 1, 0], [48, -46, 1.2, 1, 0], [-36, -62, -0.8, 1.15, 1], [36, -62, 0.8, 1.15, 1],
        [-19, -72, -0.4, 1.25, 0], [19, -72, 0.4, 1.25, 0], [0, -75, 0, 1.4, 1],
      ]) leaf(x, y, turn, size, ['#3c9a50', '#68bc50'][i]); // prettier-ignore
      own(circle(-28, -66, 6) + circle(28, -66, 6) + circle(0, -74, 8), '#f0604c', {shadow: 4});
    },
    holds: (own) => {
      own(stroke(xy([0, 70, 0, -60]), 6), '#8a5c34', {shadow: 5});
      own('M0 -108C16 -84 14 -66 0 -52C-14 -66 -16 -84 0 -108Z', '#e8f8b0', {shadow: 5});
      own('M0 -108C16 -84 14 -66 0 -52Z', '#9cc070', flat);
    },
  },
  {
    // Talva, whose voice is heard at the end of the parade
    skin: '#e0a074',
    iris: '#5c9a3a',
    hair: '#7a2c24',
    jaw: 'square',
    nose: 'straight',
    face: {
      eyes: {gaze: [-5, 1], lid: 1, size: 1.08},
      brows: [[0, 0.22], [7, 0.12], 1.8],
      mouth: 'shout',
      marks: (own) => {
        own(stroke(xy([27, -2, 35, 18]), 3) + stroke(xy([26, 10, 36, 7]), 2.4), '#b04a40', {alpha: 0.9, ...flat});
        own(
          many(5, (i) => circle(-32 + i * 6, 6 + (i % 2) * 5, 1.7)),
          '#a85c3c',
          {alpha: 0.8, ...flat},
        );
      },
    },
    legs: ['#fff0d8', '#a82438'],
    sleeve: '#d8303c',
    cuff: GOLD,
    hand: '#fff6e8',
    behind: (own) => {
      cloak('#b81c34', '#5a0c2c')(own);
      locks('#7a2c24', '#d86a48', xy([-80, 24, -88, 48, -70, 66]), 24)(own);
    },
    body: (own) => {
      coat('#d8303c', GOLD)(own);
      own('M-27 46C-32 62 -32 76 -30 88C-12 98 14 98 31 86C32 74 32 60 27 46C10 58 -10 58 -27 46Z', '#dcdcf0', {
        shadow: 6,
      });
      own('M2 55V95C14 95 24 92 31 86C32 74 32 60 27 46C20 52 12 55 2 55Z', '#8c88b4', {alpha: 0.5, ...flat});
      own(star(0, 73, 13, 6, 5), GOLD, {shadow: 4});
      belt(own, '#5a2430');
      for (const s of both) own(circle(s * 31, 52, 14, 10), GOLD, {shadow: 5});
    },
    front: (own) => {
      own('M-46 -4C-54 -60 -30 -66 0 -66C30 -66 54 -60 46 -4C42 -26 36 -38 24 -42C6 -36 -26 -38 -46 -4Z', '#8c3428', {
        shadow: 5,
      });
      own(
        'M8 -84C-2 -128 -44 -140 -84 -124C-118 -108 -126 -70 -112 -36C-104 -56 -92 -66 -78 -66C-84 -58 -84 -50 -80 -42C-68 -66 -44 -72 -14 -70Z',
        '#e82c38',
        {shadow: 9},
      );
      own('M4 -88C-14 -118 -52 -126 -82 -110C-104 -96 -112 -74 -110 -52C-98 -84 -70 -96 -36 -86Z', '#ff7a60', shaded);
      own('M-50 -34C-58 -92 -28 -104 0 -104C28 -104 58 -92 50 -34C30 -52 -30 -52 -50 -34Z', '#e4e2f4', {shadow: 8});
      own('M14 -103C40 -98 56 -84 50 -34C42 -42 34 -45 26 -47C32 -66 28 -88 14 -103Z', '#8c88b8', {
        alpha: 0.55,
        ...flat,
      });
      own('M-53 -32C-30 -54 30 -54 53 -32L54 -46C30 -68 -30 -68 -54 -46Z', GOLD, {shadow: 5});
      own('M-5 -110H5L8 -48H-8Z', GOLD, {shadow: 4});
      own('M0 -72L12 -56L0 -38L-12 -56Z', '#f02c40', {shadow: 4, glow: 5});
    },
    holds: (own) => {
      own('M-7 -8L-8 -84L0 -108L8 -84L7 -8Z', '#f4f4ff', {shadow: 5});
      own('M0 -8V-108L8 -84L7 -8Z', '#a4a0cc', flat);
      own('M-24 -12C-10 -4 10 -4 24 -12V0C10 7 -10 7 -24 0Z', GOLD, {shadow: 4});
      own(stroke(xy([0, 0, 0, 20]), 8), '#6a2c34', {shadow: 3});
      own(circle(0, 22, 7), GOLD, {shadow: 3});
    },
  },
  {
    // Odrine, who knew it all along
    skin: '#f0cbb0',
    iris: '#2aa6b8',
    hair: '#ece6ff',
    jaw: 'long',
    nose: 'hook',
    face: {
      eyes: {gaze: [-4, 3], lid: 5},
      wink: {lid: 'shut'},
      brows: [[7, -0.1], [0, 0.1], 1.2],
      mouth: 'smirk',
      marks: (own) =>
        own('M31 12L33.500 18L39 20L33.500 22L31 28L28.500 22L23 20L28.500 18Z', '#2fc0d0', {alpha: 0.95, ...flat}),
    },
    legs: ['#5040a8', '#38b0c8'],
    sleeve: '#6a4cc8',
    cuff: '#40c8d8',
    behind: (own) => {
      cloak('#4a34a0', '#1c1458')(own);
      locks('#d8d0f8', '#ffffff', xy([-104, 30, -112, 62, -92, 92, -66, 112]), 25)(own);
    },
    body: (own) => {
      coat('#6a4cc8', '#40c8d8')(own);
      own('M-8 50H10L16 120H-14Z', '#e8dcff', {shadow: 4});
      own(
        many(3, (i) => star(1, 68 + i * 20, 7, 2.6, 4)),
        '#e0a82c',
        {shadow: 2},
      );
      collar(own, '#40308c');
    },
    front: (own) => {
      own('M-44 12C-58 -64 -30 -72 0 -72C30 -72 58 -64 44 12C44 -18 36 -38 4 -52C-10 -40 -40 -30 -44 12Z', '#ece6ff', {
        shadow: 6,
      });
      own(ring(-26, -9, 18, 15.4) + ring(14, -9, 18, 15.4) + stroke(xy([-10, -10, -2, -10]), 3), GOLD, {shadow: 3});
      own('M-96 -40C-50 -66 50 -66 92 -44C60 -30 -56 -28 -96 -40Z', '#3c2c90', {shadow: 9});
      own('M-48 -48C-44 -84 -34 -108 -86 -116C-46 -140 22 -132 48 -50C20 -62 -20 -62 -48 -48Z', '#5a40b8', {shadow: 8});
      own('M10 -110C28 -96 40 -76 48 -50C40 -54 30 -56 22 -57C26 -76 22 -94 10 -110Z', '#20145c', {
        alpha: 0.5,
        ...flat,
      });
      own('M-49 -46C-20 -62 20 -62 48 -48L45 -64C20 -78 -20 -78 -46 -62Z', '#40c8d8', {shadow: 3});
      own(star(-4, -88, 14, 6, 5), '#ffe080', {shadow: 3, glow: 6, glowColor: '#ffb040'});
    },
    holds: (own) => {
      own('M-3 34L0 46L3 34V-16H-3Z', GOLD, {shadow: 4});
      own('M0 -6C26 -36 30 -76 -4 -112C-32 -76 -24 -34 0 -6Z', '#f4ecff', {shadow: 6});
      own('M0 -6C26 -36 30 -76 -4 -112L-1 -60Z', '#a890e8', flat);
    },
  },
  {
    // Kestor, who laughs at his own joke
    skin: '#c07c50',
    iris: '#e0882a',
    hair: '#3a1a18',
    isMan: true,
    jaw: 'broad',
    nose: 'bulb',
    beard: (own) => {
      own(
        'M-46 -12C-56 30 -52 62 -26 84C-12 76 8 78 24 86C50 64 56 30 46 -12C40 6 30 10 16 10C4 4 -16 4 -26 10C-36 8 -42 2 -46 -12Z',
        '#4a2420',
        {shadow: 7},
      );
      own(
        many(6, (i) => ribbon(xy([-34 + i * 13, 22, -32 + i * 12, 44, -24 + i * 9, 70]), 2, 3, 1)),
        '#b0603c',
        {alpha: 0.6, ...flat},
      );
      for (const x of [-26, 24]) own(ring(x, 78, 8, 3), GOLD, {shadow: 3});
    },
    face: {eyes: {gaze: [-4, 0], lid: 3, size: 0.94}, brows: [[2, 0.05], [8, -0.12], 2.6], mouth: 'roar'},
    legs: ['#7a4830', '#a05a2c'],
    sleeve: '#c07c50',
    cuff: GOLD,
    thick: 1.35,
    behind: (own) =>
      own('M-36 44C-70 62 -84 92 -98 128C-80 122 -68 128 -60 138C-46 128 -20 130 10 124L36 44Z', '#8c5434', {
        shadow: 8,
      }),
    body: (own) => {
      own('M-36 44C-46 66 -46 94 -48 114C-20 126 22 126 48 112C46 92 46 66 36 44Z', '#c07c50', {shadow: 8});
      own('M-24 58H26L44 114C20 126 -18 126 -46 115Z', '#d0521e', {shadow: 5});
      own(stroke(xy([-24, 60, -34, 44]), 7) + stroke(xy([26, 60, 34, 44]), 7), '#8a3014', {shadow: 3});
      belt(own, '#5a2418');
      own(
        many(5, (i) => circle(-40 + i * 20, 48 + (i % 2) * 3, 15, 11)),
        '#e8c898',
        {shadow: 5},
      );
    },
    front: (own) => {
      for (const s of both) {
        own(
          `M${s * 36} -62C${s * 70} -66 ${s * 92} -88 ${s * 86} -126C${s * 74} -104 ${s * 56} -96 ${s * 26} -90Z`,
          '#fff0cc',
          {shadow: 7},
        );
        own(
          `M${s * 48} -64C${s * 74} -72 ${s * 90} -94 ${s * 86} -126C${s * 80} -96 ${s * 66} -78 ${s * 48} -64Z`,
          '#b8845c',
          shaded,
        );
      }
      own('M-50 -30C-56 -90 -28 -100 0 -100C28 -100 56 -90 50 -30C30 -44 -30 -44 -50 -30Z', '#d8602c', {shadow: 8});
      own('M14 -99C42 -94 56 -80 50 -30C42 -36 34 -38 28 -39C32 -64 28 -86 14 -99Z', '#7a2420', {alpha: 0.5, ...flat});
      own('M-53 -28C-30 -46 30 -46 53 -28L53 -44C30 -62 -30 -62 -53 -44Z', GOLD, {shadow: 5});
      own('M-7 -102H7V-48L0 -34L-7 -48Z', GOLD, {shadow: 4});
    },
    holds: (own) => {
      own(stroke(xy([0, 46, 0, -70]), 9), '#6a4028', {shadow: 5});
      own('M-34 -104H30L38 -94V-72L30 -62H-34L-40 -72V-94Z', '#dcd4e4', {shadow: 7});
      own('M-40 -80H38V-72L30 -62H-34L-40 -72Z', '#847c9c', flat);
      own('M-8 -107H8V-59H-8Z', GOLD, {shadow: 3});
    },
  },
  {
    // Wispa, who sees all those people behind her
    skin: '#f0e0e0',
    iris: '#3caa84',
    hair: '#8d82c4',
    jaw: 'round',
    nose: 'button',
    face: {
      eyes: {gaze: [-4, 2], lid: 0, size: 1.3},
      brows: [[10, -0.36], [10, -0.36], 0.9],
      mouth: 'oh',
      marks: (own) => own('M30 12C35 20 35 25 30 26C25 25 25 20 30 12Z', '#4cc0a0', flat),
    },
    legs: ['#e8f4f0', '#7a6cc8'],
    sleeve: '#7ad0b8',
    cuff: '#ffffff',
    behind: (own) => {
      cloak('#6a60a8', '#2c2460')(own);
      own('M-50 -40C-58 10 -60 40 -70 60C-40 66 30 66 56 50C60 20 58 -10 50 -40Z', '#584c98', {shadow: 7});
    },
    body: (own) => {
      coat('#e8f4f0', '#7ad0b8')(own);
      own(
        many(4, (i) => circle(-33 + i * 22, 112, 12, 12)),
        '#ffffff',
        {shadow: 4},
      );
      collar(own, '#7ad0b8');
      own(circle(0, 66, 9) + 'M-13 74H13L9 66H-9Z', GOLD, {shadow: 3});
    },
    front: (own) => {
      own(
        'M-46 4C-56 -70 -30 -76 0 -76C30 -76 56 -70 46 4C42 -10 40 -22 39 -30C20 -24 -20 -24 -39 -30C-40 -22 -42 -10 -46 4Z',
        '#8d82c4',
        {shadow: 5},
      );
      own(
        many(6, (i) => ribbon(xy([-26 + i * 10, -62, -32 + i * 12, -46, -33 + i * 13, -30]), 1, 2.4, 1)),
        '#dcd4ff',
        {alpha: 0.7, ...flat},
      );
      own(
        'M-46 8C-62 -62 -30 -76 0 -76C30 -76 62 -62 46 8C60 20 60 40 52 54C84 24 84 -44 62 -78C44 -104 14 -110 -10 -116C-30 -122 -56 -122 -84 -106C-68 -104 -62 -96 -64 -80C-84 -44 -84 24 -52 54C-60 40 -60 20 -46 8Z',
        '#a89cd8',
        {shadow: 9},
      );
      own('M62 -78C84 -44 84 24 52 54C60 40 60 20 46 8C56 -34 48 -60 30 -70C40 -76 52 -80 62 -78Z', '#4c3c90', {
        alpha: 0.4,
        ...flat,
      });
      own('M-46 8C-62 -62 -30 -76 0 -76C30 -76 62 -62 46 8C54 -48 28 -68 0 -68C-28 -68 -54 -48 -46 8Z', '#8ff0cc', {
        shadow: 2,
      });
      own(circle(-86, -104, 10), GOLD, {shadow: 4});
    },
    holds: (own) => {
      own(stroke(xy([0, 70, 0, -44]), 6), '#6a5a96', {shadow: 5});
      own('M0 -98C18 -98 18 -74 28 -52H-28C-18 -74 -18 -98 0 -98Z', GOLD, {shadow: 6});
      own('M6 -97C18 -94 18 -74 28 -52H10C12 -70 12 -86 6 -97Z', '#a4702c', {alpha: 0.6, ...flat});
      own(circle(0, -48, 8), '#8a5a28', {shadow: 3});
    },
  },
  {
    // Varno, who expects applause
    skin: '#f2dcd8',
    iris: '#d83248',
    hair: '#2a1228',
    isMan: true,
    jaw: 'sharp',
    nose: 'sharp',
    face: {
      eyes: {gaze: [-5, 1], lid: 6},
      brows: [[2, 0.2], [13, -0.1], 1.5],
      mouth: 'fangs',
      marks: (own) => own(circle(30, 22, 2.6), '#4a1a34', flat),
    },
    legs: ['#5c2c58', '#c81c44'],
    sleeve: '#3c1838',
    cuff: '#fff6f2',
    hand: '#fff6f2',
    behind: (own) => {
      cloak('#2c1030', '#c81c44')(own);
      own('M-22 50C-60 34 -74 -4 -72 -40C-46 -20 -30 0 0 30C30 0 50 -14 76 -34C78 0 62 34 24 50Z', '#c81c44', {
        shadow: 8,
      });
    },
    body: (own) => {
      coat('#4a1c44', '#c81c44')(own);
      own('M-13 48H15L10 96H-8Z', '#fff6f2', {shadow: 4});
      own('M0 58L-20 48V70ZM0 58L20 48V70Z', '#e02c48', {shadow: 4});
      own(circle(0, 59, 5), GOLD, {shadow: 2});
      own(
        many(3, (i) => circle(1, 74 + i * 11, 2.6)),
        '#2a1228',
        flat,
      );
    },
    front: (own) => {
      for (const s of both) own(`M${s * 40} -14C${s * 54} -30 ${s * 62} -34 ${s * 70} -34C${s * 68} -14 ${s * 56} 0 ${s * 40} 4Z`, '#f2dcd8', {shadow: 4}); // prettier-ignore
      own(
        'M-44 2C-58 -62 -34 -80 0 -78C34 -80 58 -62 44 2C44 -32 36 -50 20 -56C8 -50 -2 -40 -6 -26C-12 -42 -20 -52 -28 -54C-40 -44 -44 -28 -44 2Z',
        '#341630',
        {shadow: 6},
      );
      own('M-30 -66C-14 -74 14 -74 32 -62C14 -68 -14 -68 -30 -60Z', '#b06aa0', {alpha: 0.6, ...flat});
      own('M-38 -66L-50 -116L-24 -94L-4 -128L18 -94L44 -116L36 -66C14 -76 -16 -76 -38 -66Z', GOLD, {shadow: 7});
      own('M-38 -66C-16 -76 14 -76 36 -66L37 -76C14 -88 -16 -88 -40 -76Z', '#fff0b0', flat);
      own(circle(-3, -96, 7) + circle(-28, -88, 4.6) + circle(24, -88, 4.6), '#f02c48', {shadow: 3});
    },
    holds: (own) => {
      own(stroke(xy([0, 66, 0, -66]), 6), '#200c20', {shadow: 5});
      own(stroke(xy([0, 62, 0, 44]), 6) + stroke(xy([0, -50, 0, -66]), 6), '#fff6f2', {shadow: 2});
      own(circle(0, -78, 14), '#f02c48', {shadow: 5, glow: 8});
      own(circle(-4, -83, 4), '#ffd0d0', flat);
      own('M-14 -68H14L8 -58H-8Z', GOLD, {shadow: 3});
    },
  },
  {
    // Solene, who sings while she marches
    skin: '#f6d6b6',
    iris: '#4a78d0',
    hair: '#f6dc90',
    jaw: 'oval',
    nose: 'straight',
    face: {eyes: {gaze: [0, 0], lid: 'shut'}, brows: [[9, -0.16], [9, -0.16], 1], mouth: 'song'},
    legs: ['#fff6e0', '#e0a030'],
    sleeve: '#4c80dc',
    cuff: GOLD,
    behind: (own) => {
      locks('#f0d080', '#fffbd8', xy([-100, 30, -112, 58, -96, 88, -70, 108]), 25)(own);
      own(
        'M-46 -50C-72 -10 -88 40 -122 66C-108 72 -104 80 -108 92C-86 90 -78 98 -72 110C-56 80 -44 20 -36 -20Z',
        '#a8c8ff',
        {shadow: 6},
      );
    },
    body: (own) => {
      coat('#4c80dc', GOLD)(own);
      own('M-10 50H12L18 120H-16Z', '#e8b040', {shadow: 4});
      own(star(1, 78, 15, 5, 8) + circle(1, 78, 7), '#fffbe0', {shadow: 3});
      collar(own, '#f0d080');
    },
    front: (own) => {
      own('M-44 14C-58 -62 -32 -74 0 -74C32 -74 58 -62 44 14C46 -20 34 -44 2 -58C-32 -44 -44 -20 -44 14Z', '#f6dc90', {
        shadow: 5,
      });
      own('M-54 -26C-60 -92 60 -92 54 -26C42 -66 -42 -66 -54 -26Z', '#fffdf4', {shadow: 6});
      own('M-52 -48C-24 -80 24 -80 52 -48L50 -62C24 -96 -24 -96 -50 -62Z', GOLD, {shadow: 5});
      for (let i = -2; i <= 2; i++) {
        const [x, y] = [i * 19, -82 + i * i * 4.4];
        own(`M${x - 5} ${y}V${y - 22}H${x + 5}V${y}Z`, '#fff8ec', {shadow: 4});
        own(
          `M${x} ${y - 46}C${x + 9} ${y - 34} ${x + 7} ${y - 24} ${x} ${y - 23}C${x - 7} ${y - 24} ${x - 9} ${y - 34} ${x} ${y - 46}Z`,
          '#ffd860',
          {shadow: 0, glow: 7, glowColor: '#ff9a30'},
        );
      }
    },
    holds: (own) => {
      own(stroke(xy([0, 70, 0, -46]), 6), '#a87838', {shadow: 5});
      own('M-19 -92H19L25 -70L17 -46H-17L-25 -70Z', '#fff0a0', {glow: 12, glowColor: '#ffa840', ...flat});
      own('M0 -88C10 -74 10 -56 0 -54C-10 -56 -10 -74 0 -88Z', '#ff9c3c', flat);
      own('M0 -112L24 -90H-24ZM-20 -48H20L12 -38H-12Z', GOLD, {shadow: 4});
      own(stroke(xy([-18, -90, -23, -70, -16, -48]), 3) + stroke(xy([18, -90, 23, -70, 16, -48]), 3), GOLD, {
        shadow: 2,
      });
    },
  },
  {
    // Divev, whose last invention went off too early
    skin: '#c88458',
    iris: '#2f9aa8',
    hair: '#e8703a',
    jaw: 'round',
    nose: 'button',
    face: {
      eyes: {gaze: [-3, -2], lid: 0, size: 1.18},
      brows: [[12, -0.1], [6, 0.1], 1.7],
      mouth: 'roar',
      marks: (own) => {
        own('M14 14C20 4 34 6 35 13C33 20 26 18 22 23C15 24 11 20 14 14Z', '#3a2430', {alpha: 0.5, ...flat});
        own(
          many(4, (i) => circle(-34 + i * 6, 8 + (i % 2) * 5, 1.8)),
          '#7a3c28',
          {alpha: 0.8, ...flat},
        );
      },
    },
    legs: ['#2c8c98', '#c07838'],
    sleeve: '#fff0d0',
    cuff: '#8a5a34',
    hand: '#8a5a34',
    behind: (own) => {
      own('M-20 48C-52 44 -84 56 -112 46C-106 58 -108 66 -116 74C-84 84 -52 70 -16 62Z', '#f0b840', {shadow: 6});
      const puffs = xy([
        -50, -30, -62, -56, -52, -82, -28, -100, 2, -106, 30, -100, 52, -82, 60, -56, 50, -30, -56, -6, 54, -6,
      ]);
      own(
        many(puffs.length, (i) => circle(...puffs[i], 25)),
        '#d85c2c',
        {shadow: 7},
      );
      own(
        many(puffs.length, (i) => ring(puffs[i][0] - 4, puffs[i][1] - 4, 13, 10)),
        '#ffa868',
        {alpha: 0.5, ...flat},
      );
    },
    body: (own) => {
      coat('#fff0d0', '#2c8c98')(own);
      own('M-22 62H24L40 113C20 126 -20 126 -44 117Z', '#2c8c98', {shadow: 5});
      own(stroke(xy([-20, 66, -28, 46]), 8) + stroke(xy([22, 66, 28, 46]), 8), '#1c6a78', {shadow: 3});
      own(circle(-19, 68, 5) + circle(21, 68, 5), GOLD, {shadow: 3});
      own(star(2, 94, 14, 10, 8) + circle(2, 94, 10), GOLD, {shadow: 4});
      own(circle(2, 94, 4.5), '#1c6a78', flat);
      own('M-30 44C-14 60 16 60 30 44L32 58C16 74 -16 74 -32 58Z', '#f0b840', {shadow: 5});
    },
    front: (own) => {
      own(
        many(7, (i) => circle(-39 + i * 13, -56 - (i % 2) * 8 + Math.abs(i - 3) * 5, 15)),
        '#e8703a',
        {shadow: 5},
      );
      own(
        many(7, (i) => ring(-41 + i * 13, -59 - (i % 2) * 8 + Math.abs(i - 3) * 5, 8, 5.6)),
        '#ffb47c',
        {alpha: 0.55, ...flat},
      );
      own('M-50 -60C-24 -80 24 -80 50 -60L49 -72C24 -92 -24 -92 -49 -72Z', '#5a3a28', {shadow: 4});
      for (const x of [-23, 21]) {
        own(circle(x, -80, 22), GOLD, {shadow: 6});
        own(circle(x, -80, 16), '#2cc0cc', {shadow: 0, glow: 4});
        own(`M${x - 11} -84C${x - 7} -94 ${x + 2} -95 ${x + 7} -91C${x} -88 ${x - 4} -84 ${x - 6} -76Z`, '#ffffff', {
          alpha: 0.75,
          ...flat,
        });
      }
    },
    holds: (own) => {
      own(stroke(xy([0, 40, 0, -60]), 11), '#b0a8c8', {shadow: 6});
      own('M-22 -108C-30 -92 -26 -66 0 -58C26 -66 30 -92 22 -108L11 -104V-86L0 -80L-11 -86V-104Z', '#d0c8e4', {
        shadow: 6,
      });
      own('M22 -108C30 -92 26 -66 0 -58V-80L11 -86V-104Z', '#847ca4', {alpha: 0.6, ...flat});
    },
  },
];
