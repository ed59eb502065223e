// Hound of the Long Road: it brings its opponent a stick, at full speed and crosswise. Evolved, it has fetched the
// moon, and wants to play ball.
import {poseOf} from '../acting.mjs';
import {happyEyes, panting} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, INK, line} from '../kit.mjs';
import {fur} from '../materials.mjs';

const COAT = '#6c7cf0';
const FAR_COAT = blend(COAT, '#1c0c58', 0.35);
const WHITE = '#fdfaff';
const MINT = '#2ce4ac';

function leg(own, points, tone) {
  own(line(points, 58, 46, 38), tone, {shadow: 8});
  const [x, y] = points.slice(-2);
  own(`M${x - 26} ${y + 20}C${x - 32} ${y - 18} ${x + 44} ${y - 18} ${x + 48} ${y + 20}Z`, WHITE, {shadow: 6});
}

function moon(own) {
  own(circle(0, 0, 104), '#fff2a0', {shadow: 10});
  for (const [x, y, r] of [[30, 50, 20], [62, 2, 15], [-8, 72, 13]]) own(circle(x, y, r), '#f4cc5c', flat); // prettier-ignore
}
const stick = (own) => {
  own(line([-150, 24, 0, 0, 150, -20], 36, 40, 36), '#ff9c3c', {shadow: 8});
  own(line([70, -10, 116, -60], 26, 22), '#ff9c3c', {shadow: 6});
};

function head(own, how) {
  own('M-20 -70C-90 -130 -150 -130 -176 -90C-150 -70 -120 -50 -60 -30Z', FAR_COAT, {shadow: 8});
  fur(own, 'M-110 0C-120 -90 -40 -122 20 -112C90 -100 100 -60 150 -30C200 -16 200 40 150 50C90 60 70 70 10 76C-60 84 -104 60 -110 0Z', COAT, {from: [120, 0]}); // prettier-ignore
  own('M30 -110C76 -104 96 -62 150 -32C204 -16 200 36 156 44C110 40 70 -20 30 -110Z', WHITE, {shadow: 4});
  if (how.isHurt) mouth(own, {at: [84, 44], size: 0.8}, how);
  else panting(own, {at: [66, 48], size: how.strikes ? 1 : 0.8, turn: 0.1});
  const both = {at: [-22, -28, 66, -44], r: [38, 30]};
  if (how.strikes) happyEyes(own, both, '#342c84');
  else eyes(own, {kind: 'wild', ...both, look: [0.7, 0], iris: '#7cf4c4', anger: -0.3, brow: '#342c84'}, how);
  own(circle(178, -10, 34, 28), INK, {shadow: 5});
  own(circle(186, -20, 10, 7), '#ffffff', flat);
  own('M-50 -80C-110 -130 -190 -110 -206 -50C-170 -50 -130 -10 -84 -16Z', blend(COAT, '#ffffff', 0.16), {shadow: 8});
}

/** Its legs on the far side and on the near one, hind legs first. */
const LEGS = {
  stands: {far: [[-110, 100, -170, 140, -206, 186], [70, 110, 140, 150, 196, 150]], near: [[-110, 100, -90, 170, -120, 220], [50, 110, 90, 170, 120, 220]]}, // prettier-ignore
  strikes: {far: [[-110, 100, -200, 100, -240, 160], [70, 90, 160, 120, 250, 120]], near: [[-110, 110, -150, 170, -190, 226], [50, 110, 130, 170, 220, 190]]}, // prettier-ignore
  falls: {far: [[-110, 100, -60, 190, 0, 210], [70, 100, 160, 60, 190, -10]], near: [[-110, 110, -130, 200, -90, 250], [60, 120, 160, 130, 220, 80]]}, // prettier-ignore
};
/** How the body is turned, and where its prey is. */
const POSES = {
  stands: {body: {}, stick: {at: [124, 2], turn: 0.06}, moon: {at: [228, 132], size: 0.96}},
  strikes: {body: {at: [-60, 10], turn: -0.5}, stick: {at: [220, 0], turn: 1.6}, moon: {at: [286, 120], size: 0.98}},
  falls: {body: {turn: -0.3}, stick: {at: [-60, -180], turn: 0.3}, moon: {at: [-90, -190], size: 0.9}},
  evolved: {stands: {body: {turn: -0.18, at: [0, -10]}}},
};

export const draw = (cut, how) => {
  const {isEvolved, isHurt} = how;
  const {body, stick: stickAt, moon: moonAt} = poseOf(POSES, how);
  const own = cut.in(body);
  const {far, near} = poseOf(LEGS, how);
  const prey = () => (isEvolved ? moon(own.in(moonAt)) : stick(own.in(stickAt)));
  own(line([-130, 60, -196, 30, -220, -50], 44, 40, 26), COAT, {shadow: 7});
  for (const points of far) leg(own, points, FAR_COAT);
  fur(own, 'M-160 70C-140 0 -40 30 60 0C130 10 130 130 70 150C0 150 -40 130 -90 140C-150 140 -170 110 -160 70Z', COAT, {from: [200, 0]}); // prettier-ignore
  for (const points of near) leg(own, points, COAT);
  own('M20 30C60 60 110 50 130 20C140 90 110 140 76 150C40 130 20 80 20 30Z', WHITE, {shadow: 5});
  if (!isHurt && !isEvolved) prey();
  head(own.in({at: [40, -90], turn: 0.06}), how);
  if (isHurt || isEvolved) prey();
  own(line([-50, 0, 20, 26, 90, 4], 26, 30, 26), MINT, {shadow: 6});
  own(circle(26, 40, 22), '#ffc42c', {shadow: 5});
};
export default fighter(draw);
