// Widow's Walk: against every storm, she holds her lantern into her opponent's face. Evolved, her ghost is back.
import {fighter} from '../kit.mjs';
import {blend, boot, cheeks, circle, eyes, fist, GOLD, limb, line, many, mouth, nose, of, palm} from '../parts.mjs';

const flat = {shadow: 0};
const SKIN = '#b46838';
const HAIR = '#fbf6ff';
const RED = '#ff3c34';
const BLUE = '#2c6cf0';
const GHOST = '#4ce4bc';

/** It hangs from 0, 0. */
function lantern(own) {
  of(own, 'paper');
  own('M-62 44L0 -10L62 44Z', '#443078', {shadow: 6});
  own('M-50 44H50L58 140H-58Z', '#ffe05c', {shadow: 8});
  own(circle(0, 94, 26, 34), '#fffdea', flat);
  own('M-68 134H68V158H-68Z', '#443078', {shadow: 6});
}

function head(own, {isEvolved, isHurt}) {
  of(own, 'hair');
  own('M-96 70C-126 0 -100 -70 0 -76C100 -70 126 0 100 56C60 80 -60 96 -96 70Z', HAIR, {shadow: 8});
  of(own, 'skin');
  own('M-72 -34C-68 -80 80 -82 90 -34C98 34 64 84 14 86C-44 84 -80 30 -72 -34Z', SKIN, {shadow: 8});
  cheeks(own, [[-44, 24], [76, 20]]); // prettier-ignore
  mouth(own, {at: [22, 52], size: 0.84, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(
    own,
    {
      at: [
        [-22, -14],
        [54, -18],
      ],
      r: [31, 28],
      anger: isEvolved ? -0.3 : 0.7,
      brow: HAIR,
    },
    {isHurt},
  );
  nose(own, [20, 14], [19, 15], SKIN);
  of(own, 'paper');
  own('M-96 -34C-120 -170 130 -176 110 -44C60 -80 -40 -78 -96 -34Z', GOLD, {shadow: 9});
  own(
    many(4, (i) => circle(-56 + i * 42, -84 - Math.sin((i * Math.PI) / 3) * 14, 14)),
    RED,
    {shadow: 3},
  );
}

function sailor(own, {isHurt}) {
  of(own, 'paper');
  own('M-80 250C-116 -204 116 -204 84 250Z', GHOST, {shadow: 10});
  mouth(own, {at: [-4, 46], size: 0.8}, {isHurt});
  eyes(own, {at: [[-36, -12], [34, -14]], r: [28, 28], anger: -0.4, brow: '#0c8c7c'}, {isHurt}); // prettier-ignore
  own(line([-70, -56, 0, -76, 72, -56], 30, 34, 30), BLUE, {shadow: 6});
  own('M-64 -66C-60 -130 60 -130 66 -66C30 -84 -30 -84 -64 -66Z', '#fffaff', {shadow: 6});
}

export default fighter((own, how) => {
  const {isEvolved} = how;
  const light = blend(BLUE, '#ffffff', 0.14);
  if (isEvolved) sailor(own.in({at: [-180, -8], turn: -0.08}), how);
  const her = own.in({at: [isEvolved ? -8 : -20, 0]});
  if (!isEvolved) {
    of(her, 'cloth');
    her('M-30 20C-80 -10 -110 36 -166 0C-158 50 -176 70 -186 100C-130 130 -80 90 -30 70Z', RED, {shadow: 9});
  }
  boot(her, {at: [-70, 240], tone: '#8444e0'});
  boot(her, {at: [36, 240], tone: '#8444e0'});
  of(her, 'paper');
  her('M-66 24H66C96 90 110 150 118 210C60 224 -60 224 -118 210C-110 150 -96 90 -66 24Z', BLUE, {shadow: 10});
  her('M-50 24H60C74 70 78 110 76 140C40 152 -20 152 -60 140C-62 110 -60 70 -50 24Z', RED, {shadow: 6});
  head(her.in({at: [4, -82], turn: isEvolved ? -0.08 : 0.06, size: 1.1}), how);
  of(her, 'paper');
  her(line([-58, 26, 4, 48, 64, 22], 30, 34, 30), RED, {shadow: 7});
  if (!isEvolved) lantern(her.in({at: [172, 16], turn: -0.12}));
  limb(her, isEvolved ? [56, 66, 150, 40, 176, -50] : [56, 70, 110, 86, 158, 26], [52, 48, 40], light);
  if (isEvolved) lantern(her.in({at: [190, -70], turn: -0.2, size: 1.1}));
  fist(her, {at: isEvolved ? [184, -72] : [172, 10], turn: isEvolved ? -1.3 : -0.6, skin: SKIN});
  limb(her, [-60, 66, -100, 130, -50, 150], [52, 48, 42], light);
  if (isEvolved) palm(her, {at: [-112, 132], turn: -0.9, skin: SKIN});
  else fist(her, {at: [-34, 150], turn: -0.1, skin: SKIN});
});
