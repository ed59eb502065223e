// Moving things on the bay of a table: boats with a lantern on the mast, and a distant whale.
import {circle} from '../../lib/draw.mjs';

const across = (w, ...tones) => ({
  from: [0, 0],
  to: [w, 0],
  stops: tones.map((tone, i) => [i / (tones.length - 1), tone]),
});

const boat = [
  160,
  168,
  (p, w) => {
    p.fill('M36 138H126L104 164H60Z', '#ffe0a0', {alpha: 0.2});
    p.fill('M80 8V106L134 100Q120 44 80 8Z', across(w, '#fff8e4', '#fff0d4', '#e8b894'), {shadow: 5});
    p.fill('M74 22V106L32 100Q40 56 74 22Z', across(w, '#d84c44', '#f0705a'), {shadow: 5});
    p.fill('M92 52L98 66L113 68L102 78L105 93L92 85Z', '#f0a050', {alpha: 0.8});
    p.fill('M75 4H80V116H75Z', '#4a2a3a');
    p.fill('M20 108H140Q132 140 108 142H52Q28 138 20 108Z', across(w, '#a8603e', '#5c2c3c'), {shadow: 6});
    p.fill('M20 108H140L138 116H23Z', '#f0c080');
    p.fill(circle(134, 94, 8, 10), '#fffbe0', {glow: 15, glowColor: '#ff9b3d'});
  },
];
const whale = [
  176,
  128,
  (p, w) => {
    p.fill(
      'M76 116C80 84 74 66 58 52C34 58 14 44 8 20C34 12 64 18 84 40C104 16 136 10 164 20C156 46 134 60 112 54C98 68 96 88 104 116Z',
      across(w, '#8c9ce0', '#5a68b8', '#3c4690'),
      {shadow: 7},
    );
    p.fill('M8 20C34 12 64 18 84 40C104 16 136 10 164 20C136 16 106 26 86 50C66 28 38 18 8 20Z', '#ffe4c4', {
      alpha: 0.5,
    });
    for (const [x, y, r] of [
      [90, 117, 58],
      [84, 110, 36],
    ])
      p.fill(`M${x - r} ${y}Q${x} ${y - 8} ${x + r} ${y}Q${x} ${y + 9} ${x - r} ${y}Z`, '#ffe8d0', {alpha: 0.55});
  },
];
export const AFLOAT = {boat, whale};

/** Layouts of all boats and the whale, in the table's space. paper: makes a part of a layout from a picture. */
export function fleet(paper) {
  const sail = (name, from, to, height, duration, turn) => {
    const [w, h] = AFLOAT[name];
    return {
      name,
      position: from,
      PositionTween: {from, to, duration, style: 'PingPong', ease: 'InOutSine'},
      children: [
        {
          name: 'it',
          RotationTween: {from: [0, 0, -turn], to: [0, 0, turn], duration: 2.6, style: 'PingPong', ease: 'InOutSine'},
          children: [
            {name: 'picture', position: [0, height / 2, 0], ...paper([(w * height) / h, height], [w, h], name)},
          ],
        },
      ],
    };
  };
  return [
    sail('boat', [580, -176, 18], [490, -170, 18], 92, 24, 2.5),
    sail('whale', [-400, -72, 18], [-380, -78, 18], 84, 7, 5),
    sail('boat', [400, 216, 18], [470, 212, 18], 62, 19, 3),
  ];
}
