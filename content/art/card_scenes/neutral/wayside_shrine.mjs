// Wayside Shrine: a light lives in a small shrine beside the road, and somebody has brought it flowers.
import {cheeks, eyes, mouth} from '../../fighters/faces.mjs';
import {circle, flat, line, many} from '../../fighters/kit.mjs';
import {stone} from '../../fighters/materials.mjs';
import {stars} from '../backdrops.mjs';
import {bushes, closeUp, hills, lightBehind} from '../closeups.mjs';
import {FLAME} from '../kit.mjs';

const ROOF = '#d8503c';
const WALL = '#a898c0';

/** Its place is the end of the stalk. */
function flower(own, tone) {
  own(line([0, 0, -4, -40, 2, -84], 9, 8, 7), '#3f9a5c', {shadow: 4});
  own(
    many(6, (i) => circle(2 + Math.cos(i * 1.047) * 24, -90 + Math.sin(i * 1.047) * 24, 17)),
    tone,
    {shadow: 7},
  );
  own(circle(2, -90, 15), '#ffd04c', {shadow: 3});
}

/** A heart of light that is pleased. */
function light(own) {
  own('M0 96C-90 34 -112 -20 -84 -60C-56 -92 -16 -78 0 -42C16 -78 56 -92 84 -60C112 -20 90 34 0 96Z', '#ff7a5c', {glow: 34, glowColor: FLAME, ...flat}); // prettier-ignore
  own('M0 74C-70 26 -88 -16 -68 -44C-46 -66 -14 -54 0 -20C14 -54 46 -66 68 -44C88 -16 70 26 0 74Z', '#ffb078', flat);
  cheeks(own, [-56, 14, 58, 14], 16);
  mouth(own, {at: [2, 28], size: 0.44, kind: 'laughs'});
  eyes(own, {at: [-32, -14, 34, -14], r: [25, 25], look: [0.2, 0.2], anger: null, iris: '#c8502c'});
}

function shrine(cut) {
  stone(cut, 'M52 408H340L360 470H32Z', '#8c80b0', 12);
  stone(cut, 'M72 190H320V412H72Z', WALL, 12);
  cut('M104 412V262C104 172 288 172 288 262V412Z', '#ffe0a0', {glow: 20, glowColor: FLAME, ...flat});
  cut('M104 412V350C150 330 240 330 288 350V412Z', '#f0984c', flat);
  light(cut.in({at: [196, 284], size: 0.94}));
  cut('M14 208C86 186 150 136 196 70C242 136 306 186 378 208C386 226 376 240 360 238C270 212 122 212 32 238C16 240 6 226 14 208Z', ROOF, {shadow: 14}); // prettier-ignore
  cut(line([34, 214, 120, 186, 196, 180, 272, 186, 358, 214], 8, 10, 10, 10, 8), '#ff9c74', flat);
  cut(circle(196, 74, 20), '#ffd04c', {shadow: 7});
  flower(cut.in({at: [70, 456], turn: -0.2, size: 1.1}), '#7c9cff');
  flower(cut.in({at: [112, 462], turn: 0.1, size: 0.9}), '#ffa0cc');
  flower(cut.in({at: [324, 458], turn: 0.16, size: 1.1}), '#fff0d8');
}

export default closeUp(shrine, {
  face: {x: 196, y: 280, radius: 84},
  light: {tint: '#ffe4b0', shade: '#1c1050'},
  sky: ['#2c2c74', '#6c58a4', '#d898ac'],
  behind(cut, next) {
    stars(cut, next, 40, 260);
    lightBehind(cut, next, '#ffc890');
    hills(cut, [340, '#5c4c98'], [400, '#3c3878']);
  },
  before: (cut) => bushes(cut, '#242460', 520),
});
