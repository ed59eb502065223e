// Clothes for people in stories whose build is their own.
//   dress     around the middle of the body, down to the ground
//   shoulder  on the right shoulder over the arm, and mirrored on the left
//   leans     only if `shoulder` lies on the arm like a pad: how much of the arm's turn it follows, up to 1
import {blend, circle, star, stroke, xy} from '../lib/draw.mjs';

import {flat, many, ribbon} from './card_scenes/kit.mjs';
import {belt, both, folds, NIGHT} from './cloth.mjs';
import {GOLD} from './leader_looks.mjs';
import {mirror} from './paper.mjs';
import {WARDROBE} from './wardrobe.mjs';

/** A stout drummer's tunic, with braid, buttons and fringed shoulders. */
export const tunic = {
  leans: 0.6,
  dress(cut, c) {
    const shade = blend(c.middle, NIGHT, 0.6);
    cut(
      'M-34 -68C-86 -64 -110 -34 -114 8C-134 70 -136 130 -120 188L-140 312H140L120 188C136 130 134 70 114 8C110 -34 86 -64 34 -68C16 -48 -16 -48 -34 -68Z',
      c.middle,
      {
        shadow: 12,
        strands: [
          ['M-150 -70H-64C-98 40 -104 200 -88 320H-150Z', shade, 0.42],
          ...folds([-70, 200, -98, 10, -16, 204, -24, 9, 44, 204, 58, 10, 92, 196, 116, 9], shade, 0.4),
        ],
      },
    );
    cut('M-42 -50C-20 -32 20 -32 42 -50C44 20 42 120 36 186H-36C-42 120 -44 20 -42 -50Z', c.light, {shadow: 6});
    for (let y = -20; y < 170; y += 26) {
      const wide = 36 - (y + 20) * 0.03;
      cut(ribbon(xy([-wide, y, 0, y + 7, wide, y]), 5, 8, 5), GOLD, {shadow: 3});
      cut(circle(-wide, y, 7) + circle(wide, y, 7), '#fff0b8', {shadow: 3});
    }
    cut('M-121 180C-60 204 60 204 121 180L124 204C60 230 -60 230 -124 204Z', c.dark, {shadow: 5});
    cut('M-20 196H20V226H-20Z', GOLD, {shadow: 4});
    cut('M-46 -80C-18 -58 18 -58 46 -80L54 -50C24 -28 -24 -28 -54 -50Z', c.accent, {shadow: 6});
    cut(ribbon(xy([-52, -54, 0, -36, 52, -54]), 4, 5, 4), GOLD, flat);
  },
  shoulder(cut) {
    const thread = (i) => {
      const [x, y, lean] = [60 + i * 6.8, -24 - (8 - i) ** 2 * 0.36, (i - 3) * 0.8];
      return `M${x} ${y}L${x + 6.4} ${y}L${x + 7 + lean} ${y + 38}L${x + lean} ${y + 38}Z`;
    };
    cut(many(9, thread), blend(GOLD, '#a85c2c', 0.34), {shadow: 6});
    cut('M54 -63C80 -77 116 -60 125 -31C125 -16 110 -13 96 -17C78 -22 60 -36 54 -63Z', GOLD, {shadow: 5});
    cut('M64 -63C84 -69 106 -57 114 -40C98 -51 82 -56 67 -55Z', '#fff6cc', {alpha: 0.7, ...flat});
  },
};

/** A torn cloak that blows to one side. */
const tornCloak = (cut, cloth) =>
  cut(
    'M20 -56C-50 -70 -92 -20 -116 48C-132 96 -164 112 -204 104C-184 128 -186 146 -214 164C-178 166 -172 186 -190 218C-156 212 -146 246 -156 312H0Z',
    cloth,
    {
      shadow: 12,
      strands: [
        ...[0, 1, 2].map((i) => [
          ribbon(xy([-50, -30 + i * 26, -104, 70 + i * 40, -186, 120 + i * 52]), 3, 15, 6),
          NIGHT,
          0.32,
        ]),
        [ribbon(xy([-60, -40, -112, 50, -190, 108]), 2, 7, 3), '#ffc0a0', 0.4],
      ],
    },
  );

/** A captain's breastplate over a long skirt. */
export const armour = (steel) => ({
  leans: 0.7,
  dress(cut, c) {
    const shade = blend(steel, '#2a1c58', 0.6);
    tornCloak(cut, blend(c.accent, '#3a1030', 0.3));
    cut('M-48 50C-62 130 -82 230 -92 312H92C82 230 62 130 48 50Z', c.middle, {
      shadow: 9,
      strands: folds([-30, 80, -56, 8, 0, 84, 0, 9, 32, 80, 58, 9], blend(c.middle, NIGHT, 0.6), 0.46),
    });
    for (const way of [(path) => path, mirror])
      cut(way('M14 74C40 74 56 66 62 60C76 92 86 124 88 152C70 168 44 168 30 156C28 124 22 96 14 74Z'), steel, {
        shadow: 7,
        strands: [['M20 110C44 122 70 116 90 104L92 112C70 124 44 130 22 118Z', shade, 0.5]],
      });
    cut(
      'M-30 -66C-62 -60 -80 -36 -74 -4C-70 30 -52 48 -50 76C-20 92 20 92 50 76C52 48 70 30 74 -4C80 -36 62 -60 30 -66C14 -50 -14 -50 -30 -66Z',
      steel,
      {
        shadow: 9,
        strands: [
          ['M-90 -70H-34C-52 -20 -40 40 -24 100H-90Z', shade, 0.5],
          ['M0 -60H5L9 90H0Z', '#ffffff', 0.6],
          ['M-80 34C-40 56 40 56 80 34V44C40 66 -40 66 -80 44Z', shade, 0.5],
        ],
      },
    );
    cut(star(2, 6, 25, 10, 5), c.accent, {shadow: 4});
    belt(cut, 66, 52, 18, '#5a2c34');
    cut(circle(0, 88, 13), GOLD, {shadow: 4});
    cut('M-19 -112H19C18 -90 20 -70 30 -50H-30C-20 -70 -18 -90 -19 -112Z', blend(c.skin, '#8a3a4a', 0.26), {shadow: 4});
    cut(
      'M-46 -74C-20 -50 20 -50 46 -74C60 -60 56 -40 40 -32C14 -20 -20 -20 -42 -32C-58 -42 -58 -60 -46 -74Z',
      c.accent,
      {shadow: 7, strands: [[ribbon(xy([-50, -52, -10, -36, 48, -56]), 2, 6, 2), NIGHT, 0.34]]},
    );
  },
  shoulder(cut, c) {
    const shade = blend(steel, '#2a1c58', 0.4);
    cut('M52 -26C72 -32 100 -26 112 -12C112 4 104 14 96 16C82 4 66 2 54 4Z', shade, {shadow: 6});
    cut('M50 -40C72 -48 106 -40 118 -24C118 -10 112 -2 104 0C88 -12 66 -16 52 -12Z', blend(steel, shade, 0.5), {
      shadow: 5,
    });
    cut('M32 -70C62 -98 116 -80 122 -36C116 -26 108 -22 100 -24C84 -34 64 -36 50 -30C50 -46 44 -60 32 -70Z', steel, {
      shadow: 6,
    });
    cut('M46 -74C66 -88 98 -80 108 -58C90 -72 68 -74 52 -66Z', '#ffffff', {alpha: 0.6, ...flat});
    cut(circle(76, -50, 6), c.accent, {shadow: 3});
  },
});

/** An old woman's shawl over a wide gown, with what she needs on her belt. */
export const shawl = {
  leans: 0.12,
  dress(cut, c) {
    const shade = blend(c.middle, NIGHT, 0.6);
    cut(
      'M-26 -66C-56 -58 -64 -10 -52 40C-66 130 -112 230 -142 312H142C112 230 66 130 52 40C64 -10 56 -58 26 -66Z',
      c.middle,
      {
        shadow: 12,
        strands: [
          ...folds([-40, 50, -104, 12, -28, 60, -60, 9, 30, 60, 62, 10, 42, 50, 106, 12], shade, 0.44),
          ...folds([-34, 56, -84, 5, 36, 56, 84, 5], '#d8c8ff', 0.34),
        ],
      },
    );
    cut('M-22 -58H22C26 40 34 180 42 312H-42C-34 180 -26 40 -22 -58Z', c.light, {shadow: 5});
    cut(
      'M-16 -104H16C15 -86 18 -70 26 -58C16 -34 -16 -34 -26 -58C-18 -70 -15 -86 -16 -104Z',
      blend(c.skin, '#8a3a4a', 0.26),
      {shadow: 4},
    );
    WARDROBE.rune.trim(cut, c);
    belt(cut, 50, 56, 12, '#8a5a3c');
    const bottle = (x, y, tone) => {
      cut(`M${x - 5} ${y}H${x + 5}V${y + 14}C${x + 18} ${y + 20} ${x + 18} ${y + 46} ${x} ${y + 46}C${x - 18} ${y + 46} ${x - 18} ${y + 20} ${x - 5} ${y + 14}Z`, tone, {shadow: 5}); // prettier-ignore
      cut(circle(x - 5, y + 28, 3.4, 5), '#ffffff', {alpha: 0.8, ...flat});
    };
    bottle(-38, 66, '#58d8c8');
    bottle(40, 68, '#ff9a6a');
  },
  shoulder(cut, c) {
    const edge = xy([100, 20, 88, 30, 74, 36, 60, 42, 46, 48, 32, 52, 18, 54, 6, 52]);
    cut(
      edge.map(([x, y], i) => `M${x - 4} ${y - 8}L${x + 4} ${y - 8}L${x + 5 - i * 0.6} ${y + 20}L${x - 1 - i * 0.6} ${y + 20}Z`).join(''), // prettier-ignore
      c.accent,
      {shadow: 4},
    );
    cut('M10 -66C52 -76 92 -50 106 18C80 40 40 54 0 54C10 20 14 -30 10 -66Z', c.dark, {shadow: 8});
    cut(ribbon(xy([102, 10, 70, 28, 34, 40, 2, 43]), 5, 5, 5), c.accent, flat);
    cut(ribbon(xy([16, -66, 52, -40, 66, 18]), 2, 8, 3) + ribbon(xy([12, -50, 28, -10, 32, 34]), 2, 7, 3), '#6a5ab0', {
      alpha: 0.5,
      ...flat,
    });
    cut(star(74, -20, 10, 3, 4) + star(48, 12, 7, 2.2, 4) + star(44, -42, 6, 2, 4), '#ffe9c8', {
      glow: 7,
      glowColor: c.accent,
      ...flat,
    });
  },
};

const RUFFLES = xy([50, 19, 30, 25, 8, 29]);
/** A tail coat with a narrow waist, and a cape with a collar up to the ears. */
export const tailcoat = {
  leans: 0.8,
  dress(cut, c) {
    const shade = blend(c.middle, NIGHT, 0.6);
    cut(
      'M-30 -60C-78 -40 -92 30 -112 110C-130 190 -176 250 -214 280C-180 286 -170 296 -160 312H160C170 296 180 286 214 280C176 250 130 190 112 110C92 30 78 -40 30 -60Z',
      c.dark,
      {
        shadow: 12,
        strands: folds([-70, 20, -140, 12, -64, 70, -100, 9, 70, 20, 140, 12, 64, 70, 100, 9], c.accent, 0.4),
      },
    );
    for (const way of [(path) => path, mirror]) {
      cut(way('M22 -54C40 -80 74 -120 112 -146C118 -96 98 -44 58 -22Z'), c.dark, {shadow: 8});
      cut(way('M28 -54C46 -78 74 -108 102 -130C104 -92 86 -50 54 -32Z'), c.accent, {shadow: 3});
    }
    cut(
      'M-28 -64C-60 -60 -70 -30 -60 2C-50 40 -38 60 -40 84C-54 160 -80 240 -96 312H-36L0 110L36 312H96C80 240 54 160 40 84C38 60 50 40 60 2C70 -30 60 -60 28 -64Z',
      c.middle,
      {
        shadow: 9,
        strands: [
          ['M-80 -70H-40C-50 0 -30 60 -30 90L-60 320H-110Z', shade, 0.44],
          ...folds([-34, 96, -66, 6, 34, 96, 66, 6], shade, 0.5),
        ],
      },
    );
    cut('M-22 -56H22L32 40C28 70 16 96 0 112C-16 96 -28 70 -32 40Z', '#4a2a5c', {shadow: 5});
    cut([62, 80, 98].map((y) => circle(0, y, 4.4)).join(''), GOLD, {shadow: 3});
    cut(both('M20 -58L46 -46L40 8L30 34Z'), blend(c.middle, '#ffb0a0', 0.2), {shadow: 5});
    cut(`M-14 -92L14 -92L18 -56L-18 -56Z`, '#fff6f2', {shadow: 3});
    for (const [y, wide] of RUFFLES)
      cut(
        `M0 ${y - 34}L${wide} ${y}C${wide * 0.7} ${y + 12} ${wide * 0.4} ${y + 2} ${wide * 0.3} ${y + 8}C${wide * 0.1} ${y + 14} ${-wide * 0.1} ${y + 14} ${-wide * 0.3} ${y + 8}C${-wide * 0.4} ${y + 2} ${-wide * 0.7} ${y + 12} ${-wide} ${y}Z`,
        '#fff6f2',
        {shadow: 4},
      );
    cut(circle(0, -38, 10), c.accent, {glow: 7});
    cut(stroke(xy([28, 58, 12, 84, -6, 90]), 2.4), GOLD, flat); // a watch that has stopped
  },
  /** A sleeve that is puffed at the shoulder. */
  shoulder(cut, c) {
    cut('M36 -66C56 -86 104 -76 108 -38C110 -12 92 -2 76 -2C62 -2 52 -10 50 -20C50 -38 46 -54 36 -66Z', c.middle, {
      shadow: 7,
    });
    const slash = (from, to, low) => ribbon(xy([from, -70, to, -42, low, -8]), 2, 11, 3);
    cut(slash(58, 66, 62) + slash(76, 88, 80) + slash(92, 106, 96), c.accent, flat);
    cut(ribbon(xy([50, -12, 72, 4, 100, -14]), 7, 8, 7), GOLD, {shadow: 4});
  },
};

/** A smith's leather apron. The arms are bare. */
export const apron = {
  leans: 0.12,
  dress(cut, c) {
    const leather = '#8a5438';
    cut(
      'M-44 -72C-112 -72 -138 -30 -124 12C-108 60 -92 90 -94 126L-128 312H128L94 126C92 90 108 60 124 12C138 -30 112 -72 44 -72C20 -48 -20 -48 -44 -72Z',
      c.middle,
      {shadow: 12, strands: [['M-150 -80H-72C-90 40 -80 120 -92 320H-160Z', NIGHT, 0.26]]},
    );
    cut('M-60 -36C-20 -24 20 -24 60 -36C62 20 92 60 92 112L120 312H-120L-92 112C-92 60 -62 20 -60 -36Z', leather, {
      shadow: 9,
      strands: folds([-40, 120, -70, 8, 0, 130, 0, 8, 40, 120, 70, 8], '#3a1a18', 0.4),
    });
    cut(both(ribbon(xy([30, -74, 44, -50, 50, -26]), 14, 14, 14)), '#5a3024', {shadow: 5});
    cut(circle(-50, -22, 6) + circle(50, -22, 6), GOLD, {shadow: 3});
    cut('M-38 2H38L34 50C12 60 -12 60 -34 50Z', '#6e3f2a', {shadow: 5});
    cut(ribbon(xy([-14, 30, -16, -10, -18, -30]), 8, 7, 7), '#d8dcec', {shadow: 4});
    cut(ribbon(xy([14, 30, 16, 0, 24, -22]), 7, 6, 6) + star(26, -28, 13, 8, 6), '#d8dcec', {shadow: 4});
    cut('M-38 14H38L34 50C12 60 -12 60 -34 50Z', '#7c4930', {shadow: 3});
    cut('M-95 98C-40 120 40 120 95 98L98 124C40 146 -40 146 -98 124Z', '#4a2420', {shadow: 6});
    cut(circle(0, 128, 21), GOLD, {shadow: 5});
    cut('M0 112C10 122 11 130 7 138C3 144 -5 144 -8 137C-11 129 -4 124 0 112Z', '#d8502c', flat);
  },
  shoulder(cut) {
    cut('M38 -74C70 -98 116 -76 118 -36C102 -22 80 -26 54 -20C54 -42 48 -62 38 -74Z', '#6a3a28', {shadow: 7});
    cut('M78 -72C84 -92 96 -106 114 -114C112 -94 108 -76 100 -60Z', '#ffe8c0', {shadow: 5});
    cut(circle(64, -40, 5) + circle(84, -38, 5) + circle(103, -40, 5), GOLD, {shadow: 3});
  },
};

/** Trousers and boots. */
const legs = (cut, tone, wide) => {
  for (const s of [-1, 1]) cut(ribbon(xy([s * 26, 110, s * 34, 210, s * 38, 330]), wide, wide * 0.9, wide * 0.8), tone);
};
/** An engineer's overalls, full of tools. */
export const overalls = {
  leans: 0.6,
  dress(cut, c) {
    const cloth = '#2f7484';
    const dark = blend(cloth, NIGHT, 0.5);
    legs(cut, cloth, 70);
    cut('M-32 -68C-72 -64 -86 -30 -76 6C-74 50 -76 80 -72 116H72C76 80 74 50 76 6C86 -30 72 -64 32 -68Z', c.light, {
      shadow: 10,
      strands: [0, 1, 2, 3, 4, 5].map((i) => [
        ribbon(xy([-90, -50 + i * 24, 0, -40 + i * 24, 90, -50 + i * 24]), 8, 8),
        '#d8743c',
        0.7,
      ]),
    });
    cut('M-46 -20H46C48 30 76 50 82 96C84 150 60 176 0 176C-60 176 -84 150 -82 96C-76 50 -48 30 -46 -20Z', cloth, {
      shadow: 8,
      strands: [['M-90 -30H-40C-40 40 -66 90 -50 180H-100Z', dark, 0.4]],
    });
    cut(both(ribbon(xy([28, -74, 38, -44, 38, -8]), 13, 13, 13)), dark, {shadow: 5});
    cut(circle(-38, -8, 8) + circle(38, -8, 8), GOLD, {shadow: 3});
    cut(star(0, 18, 25, 18, 9), GOLD, {shadow: 5});
    cut(circle(0, 18, 9), dark, flat);
    cut('M-84 84C-40 106 40 106 84 84L86 106C40 128 -40 128 -86 106Z', '#6a4028', {shadow: 6});
    for (const [x, tone] of [
      [-52, '#c87848'],
      [-4, '#a85c3c'],
      [46, '#c87848'],
    ]) {
      cut(ribbon(xy([x + 4, 130, x + 6, 96, x + 8, 78]), 7, 6, 6), '#d8dcec', {shadow: 4});
      cut(`M${x - 19} 108H${x + 19}L${x + 15} 146C${x + 4} 152 ${x - 4} 152 ${x - 15} 146Z`, tone, {shadow: 6});
    }
  },
  shoulder(cut, c) {
    cut('M30 -70C58 -78 92 -58 96 -26C84 -18 66 -18 52 -22C50 -42 42 -58 30 -70Z', c.light, {shadow: 5});
    cut(
      ribbon(xy([44, -66, 60, -46, 64, -22]), 6, 7, 7) + ribbon(xy([66, -64, 80, -46, 84, -24]), 6, 7, 7),
      '#d8743c',
      {alpha: 0.8, ...flat},
    );
  },
};

/** A jacket that is too large, and a scarf that is too long. */
export const jacket = {
  dress(cut, c) {
    const shade = blend(c.middle, NIGHT, 0.5);
    legs(cut, '#5a4468', 50);
    cut(
      'M-30 -66C-74 -60 -88 -20 -90 20C-100 90 -112 140 -110 176C-60 196 60 196 110 176C112 140 100 90 90 20C88 -20 74 -60 30 -66Z',
      c.middle,
      {
        shadow: 12,
        strands: [
          ['M-120 -70H-60C-84 40 -90 100 -80 200H-120Z', shade, 0.4],
          ['M-3 -60H3V200H-3Z', shade, 0.9],
        ],
      },
    );
    for (const s of [-1, 1]) {
      cut(`M${s * 26} 84H${s * 84}L${s * 88} 138H${s * 28}Z`, blend(c.middle, c.light, 0.24), {shadow: 5});
      cut(`M${s * 24} 78H${s * 86}V96H${s * 24}Z`, shade, {shadow: 4});
    }
    cut([10, 46, 150].map((y) => circle(14, y, 8)).join(''), GOLD, {shadow: 4});
    cut(ribbon(xy([-26, -40, -44, 20, -34, 80, -48, 130]), 32, 30, 32, 36), c.accent, {
      shadow: 8,
      strands: [0, 30, 60, 90, 120].map((y) => [ribbon(xy([-80, y, 0, y + 4]), 9, 9), c.light, 0.8]),
    });
  },
  /** The scarf goes around twice. */
  shoulder(cut, c) {
    cut('M0 -62C40 -68 76 -58 78 -38C70 -18 34 -12 0 -14Z', blend(c.accent, NIGHT, 0.2), {shadow: 7});
    cut('M0 -84C36 -92 66 -82 68 -62C60 -42 30 -38 0 -40Z', c.accent, {shadow: 7});
    cut(ribbon(xy([30, -86, 36, -64, 32, -42]), 8, 9, 8), c.light, {alpha: 0.8, ...flat});
  },
};

/** A patched cloth with a hole for the head, over a traveller's long coat. */
export const poncho = {
  dress(cut, c) {
    const coat = '#5a4a78';
    cut('M-17 -120H17L24 -56H-24Z', blend(c.skin, '#8a3a4a', 0.26), {shadow: 4});
    cut('M-26 -64C-60 -50 -66 10 -62 60L-92 312H92L62 60C66 10 60 -50 26 -64Z', coat, {
      shadow: 12,
      strands: folds([-24, 80, -46, 8, 24, 80, 46, 8, 0, 90, 0, 6], NIGHT, 0.4),
    });
    cut('M-76 60C-40 104 -14 134 0 156C14 134 40 104 76 60L40 -60H-40Z', c.middle, {shadow: 9});
    cut(ribbon(xy([-36, -44, 10, 40, 66, 110]), 12, 12, 12), '#8a5a3c', {shadow: 5});
    cut('M44 92L96 84L104 148C90 160 66 164 52 158Z', '#a8703c', {shadow: 8});
    cut('M44 92L96 84L98 108C80 120 62 122 48 116Z', '#c08a50', {shadow: 4});
  },
  shoulder(cut, c) {
    cut(
      'M0 -76C50 -80 96 -50 122 34L106 40L104 52L88 52L84 66L68 66L62 80L46 82L38 96L22 100L14 116L0 126Z',
      c.middle,
      {shadow: 9},
    );
    cut(ribbon(xy([112, 16, 70, 44, 34, 70, 0, 96]), 7, 7, 7), '#ffd9a0', {alpha: 0.9, ...flat});
    cut(ribbon(xy([104, -4, 64, 24, 30, 48, 0, 72]), 4, 4, 4), '#ffd9a0', {alpha: 0.7, ...flat});
    cut('M46 -40L74 -34L70 -6L42 -12Z', '#c88a4c', {shadow: 4});
    cut(stroke(xy([42, -34, 50, -35]), 2.4) + stroke(xy([68, -8, 74, -14]), 2.4) + stroke(xy([40, -16, 47, -14]), 2.4), '#fff0d0', flat); // prettier-ignore
    cut('M0 -84C26 -88 50 -80 56 -62C40 -50 20 -48 0 -50Z', blend(c.middle, NIGHT, 0.4), {shadow: 6});
  },
};

/** A lamplighter's short tunic with a small cape. */
export const lamplighter = {
  dress(cut, c) {
    const blue = '#3c5cc0';
    legs(cut, '#38447c', 44);
    cut(
      'M-26 -66C-60 -58 -68 -20 -54 20C-58 66 -90 110 -104 152C-60 174 60 174 104 152C90 110 58 66 54 20C68 -20 60 -58 26 -66L0 -26Z',
      c.light,
      {shadow: 11, strands: folds([-28, 30, -130, 9, 28, 30, 130, 9, -8, 40, -30, 7, 8, 40, 30, 7], '#8a7ac0', 0.4)},
    );
    cut('M-104 140C-60 162 60 162 104 140L106 154C60 178 -60 178 -106 154Z', GOLD, {shadow: 4});
    cut('M-24 -20H24L32 120L0 140L-32 120Z', blue, {shadow: 6});
    cut(star(0, 82, 17, 7, 5), '#fff0b0', {shadow: 3});
    belt(cut, 12, 57, 14, '#8a5a3c');
    cut(circle(0, 28, 9), GOLD, {shadow: 3});
  },
  /** A cape with a hem of gold, whose halves meet below a linen collar. */
  shoulder(cut) {
    cut(
      'M-2 -32L22 -72C50 -80 84 -68 102 -38C113 -16 118 12 118 33C107 43 94 36 81 42C66 48 53 39 40 43C25 46 10 39 -2 33Z',
      '#3c5cc0',
      {shadow: 13, strands: folds([18, -60, 24, 30, 9, 46, -66, 62, 36, 9, 68, -58, 92, 30, 8], NIGHT, 0.5)},
    );
    cut(ribbon(xy([117, 32, 101, 37, 81, 39, 62, 41, 40, 40, 19, 39, -2, 31]), 5, 5, 5), GOLD, {shadow: 2});
    cut(star(72, -4, 11, 4.6, 5) + star(36, 8, 5.6, 2.4, 5), '#fff0b0', {shadow: 3});
    cut('M21 -87C36 -82 46 -72 48 -59C37 -44 20 -33 0 -27C8 -46 17 -64 21 -87Z', '#fff2e0', {shadow: 5});
    cut(ribbon(xy([48, -59, 37, -44, 20, -33, 0, -27]), 3, 3, 3), GOLD, flat);
    cut(circle(0, -27, 8), GOLD, {shadow: 3});
  },
};
