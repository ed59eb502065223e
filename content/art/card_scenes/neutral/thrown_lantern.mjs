// Thrown Lantern: a lantern flies through the night, and its flame enjoys it.
import {eyes, mouth} from '../../fighters/faces.mjs';
import {blend, circle, line, rect, ring} from '../../fighters/kit.mjs';
import {tin} from '../../fighters/materials.mjs';
import {stars} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';
import {flat} from '../kit.mjs';

const METAL = '#5c4c94';

function trail(cut) {
  for (const [wide, tone] of [[250, '#e8502c'], [180, '#ff9430'], [104, '#ffdc6c']]) // prettier-ignore
    cut(line([-70, 20, -10, 36, 60, 116, 130, 150, 204, 232], wide * 0.05, wide * 0.42, wide * 0.56, wide * 0.94, wide), tone, {glow: 16, glowColor: '#ff7a2a', ...flat}); // prettier-ignore
}

function lantern(own) {
  own(ring(0, -176, 40, 20), METAL, {shadow: 8, holes: true});
  own('M-96 -96H96L116 104H-116Z', '#ffa428', {shadow: 12});
  own(
    'M-14 -96C-60 -50 -98 -30 -96 28C-92 84 -50 102 0 102C56 102 96 80 96 26C94 -30 34 -36 -14 -96Z',
    '#fff0a8',
    flat,
  );
  mouth(own, {at: [10, 56], size: 0.84, kind: 'laughs'});
  eyes(own, {at: [-36, -6, 50, -8], r: [37, 36], look: [0.6, 0.7], anger: 0.8, brow: '#c8481c', iris: '#e8702c'});
  for (const side of [-1, 1])
    own(rect(-9, -100, 18, 206, 8), METAL, {at: [side * 107, 0], turn: -side * 0.1, shadow: 6});
  tin(own, 'M-132 -82C-96 -130 -50 -156 0 -160C50 -156 96 -130 132 -82C50 -98 -50 -98 -132 -82Z', METAL, 11);
  tin(own, 'M-134 92C-60 108 60 108 134 92L112 134H-112Z', blend(METAL, '#ffffff', 0.06), 9);
  own(circle(0, 114, 9), '#ffc84c', flat);
}

function flight(cut) {
  trail(cut);
  lantern(cut.in({at: [204, 222], turn: -0.5, size: 0.92}));
}

export default closeUp(flight, {
  face: {x: 206, y: 224, radius: 92},
  light: {tint: '#ffe0a0', shade: '#1c1050'},
  sky: ['#14184c', '#34408c', '#7c78b8'],
  behind(cut, next) {
    stars(cut, next, 50, 340);
    lightBehind(cut, next, '#ffb060', {at: [204, 222], rays: 0});
    hills(cut, [410, '#2c3478'], [450, '#1c205c']);
  },
});
