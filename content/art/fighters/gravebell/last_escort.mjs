// Last Escort: a fine old lady charges behind her open umbrella. Evolved, a skeleton has taken her arm.
import {fighter} from '../kit.mjs';
import {blend, boot, cheeks, eyes, fist, GOLD, limb, line, mouth, nose, of, star} from '../parts.mjs';

import {bone, skull} from './things.mjs';

const SKIN = '#b46c44';
const HAIR = '#f8f2ff';
const COAT = '#5850ec';
const PINK = '#ff3c8c';

/** It opens upwards, and is 320 wide. Its stick is 220 long. */
function umbrella(own) {
  of(own, 'paper');
  own(line([0, -30, 0, 210], 18, 18), '#ffc46c', {shadow: 6});
  own('M-170 10C-170 -90 -90 -140 0 -140C90 -140 170 -90 170 10C130 -20 90 -20 56 6C20 -22 -20 -22 -56 6C-90 -20 -130 -20 -170 10Z', PINK, {shadow: 10}); // prettier-ignore
  own('M-56 6C-56 -70 -30 -120 0 -140C30 -120 56 -70 56 6C20 -22 -20 -22 -56 6Z', '#ff8cbc', {shadow: 4});
  own(line([0, -136, 0, -160], 18, 12), GOLD, {shadow: 4});
}

function head(own, {isEvolved, isHurt}) {
  of(own, 'hair');
  own('M-98 70C-130 0 -120 -90 0 -96C110 -96 134 0 108 60C60 90 -60 100 -98 70Z', HAIR, {shadow: 8});
  of(own, 'skin');
  own('M-74 -34C-70 -80 80 -82 92 -34C98 34 62 84 14 86C-44 84 -80 30 -74 -34Z', SKIN, {shadow: 8});
  cheeks(own, [[-46, 24], [78, 20]]); // prettier-ignore
  mouth(own, {at: [22, 52], size: 0.78, kind: isEvolved ? 'laughs' : 'grits'}, {isHurt});
  eyes(
    own,
    {
      at: [
        [-22, -16],
        [54, -20],
      ],
      r: [30, 27],
      anger: isEvolved ? -0.2 : 0.8,
      brow: HAIR,
    },
    {isHurt},
  );
  nose(own, [20, 12], [16, 13], SKIN);
  of(own, 'hat');
  own('M-74 -60L-66 -136C-30 -150 50 -150 84 -138L88 -64Z', COAT, {shadow: 7});
  own(line([-74, -66, 6, -80, 88, -70], 24, 26, 24), '#ff5ca0', {shadow: 4});
  own(line([-120, -42, 6, -66, 132, -50], 24, 32, 24), blend(COAT, '#ffffff', 0.12), {shadow: 7});
  own(star(62, -78, 26, 12, 5), '#ffe47c', {shadow: 4});
}

const coat = (own) => {
  of(own, 'paper');
  own('M-66 20H66C84 90 100 150 104 200H-104C-100 150 -84 90 -66 20Z', COAT, {shadow: 10});
  own('M-14 20H50L22 84Z', '#fffaff', {shadow: 4});
};

export default fighter((cut, how) => {
  const own = cut.in(how.isEvolved ? {at: [10, 24], size: 0.9} : {at: [-40, 0]});
  const light = blend(COAT, '#ffffff', 0.14);
  if (how.isEvolved) {
    umbrella(own.in({at: [4, -140], size: 1.1}));
    boot(own, {at: [-130, 240], tone: '#ff3c8c'});
    boot(own, {at: [-60, 240], tone: '#ff3c8c'});
    coat(own.in({at: [-90, 0]}));
    bone(own, [90, 180, 84, 226], 30);
    bone(own, [136, 180, 142, 226], 30);
    of(own, 'paper');
    own('M50 40H160C176 100 176 160 166 206H56C46 160 40 100 50 40Z', '#1c8cc4', {shadow: 9});
    own('M104 76L66 52V102ZM104 76L142 52V102Z', '#ff3c50', {shadow: 5, holes: true});
    skull(own.in({at: [104, -46], size: 0.9, turn: 0.08}), {jaw: 24, anger: 0}, how);
    head(own.in({at: [-92, -40], size: 0.92, turn: -0.04}), how);
    limb(own, [-50, 70, -10, 130, 20, 110], [48, 46, 40], light);
    fist(own, {at: [24, 90], turn: -1, skin: SKIN});
    return;
  }
  boot(own, {at: [-104, 226], tone: '#ff3c8c', turn: 0.3});
  boot(own, {at: [20, 240], tone: '#ff3c8c'});
  coat(own.in({at: [-40, 0], turn: 0.08}));
  umbrella(own.in({at: [124, 76], turn: 1.36}));
  head(own.in({at: [-30, -74], turn: 0.08, size: 1.16}), how);
  limb(own, [-80, 70, -70, 140, 10, 120], [52, 50, 42], light);
  fist(own, {at: [30, 112], turn: -0.2, skin: SKIN, size: 1.05});
});
