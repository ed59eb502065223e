// Landmarks in the lands of the classes. Their foot is at 0, 0, and each is about 260 wide and 320 high. The deck's cards
// cover their lower half.
import {flat, FLAME, GOLD, many, ribbon} from '../art/card_scenes/kit.mjs';
import {blend, circle, down, polygon, rect, star, stroke, xy} from '../lib/draw.mjs';

const both = [-1, 1];
const triples = (list) => Array.from({length: list.length / 3}, (_, i) => list.slice(3 * i, 3 * i + 3));
/** From the left to the right, because the evening's light is in the middle of the land. */
const round = (x, wide, tone, dark = '#2a1450') => ({
  from: [x - wide / 2, 0],
  to: [x + wide / 2, 0],
  stops: xy([0, blend(tone, '#fff0c0', 0.4), 0.4, tone, 1, blend(tone, dark, 0.6)]),
});
const lit = (own, shape, tone = '#ffe9a0', glowColor = FLAME) => own(shape, tone, {glow: 9, glowColor, ...flat});
/** A window with a round top. */
const arch = (x, y, wide, high) => {
  const r = wide / 2;
  return `M${x - r} ${y}V${y - high + r}C${x - r} ${y - high - r * 0.3} ${x + r} ${y - high - r * 0.3} ${x + r} ${y - high + r}V${y}Z`;
};

const PENNANT = 'M1 -34C16 -42 22 -26 44 -34L36 -23L42 -12C24 -6 16 -20 1 -12Z';
export function castle(own) {
  const [stone, shade] = ['#ecb4b4', '#5a3a88'];
  const tower = (x, wide, high, roof) => {
    const top = -high - wide * 1.25;
    own(rect(x - wide / 2, -high, wide, high + 60), round(x, wide, stone), {shadow: 8});
    own(rect(x - wide * 0.58, -high - 2, wide * 1.16, 12, 3), stone, {shadow: 4});
    own(`M${x - wide * 0.7} ${-high + 2}L${x} ${top}L${x + wide * 0.7} ${-high + 2}Z`, round(x, wide * 1.3, roof), {
      shadow: 6,
    });
    own(stroke(xy([x, top + 4, x, top - 34]), 4), '#7a4a34', {shadow: 2});
    own.in({at: [x, top]})(PENNANT, '#f03848', {shadow: 4});
    lit(own, arch(x, -high + 48, 12, 24));
  };
  tower(-84, 46, 150, '#3a78c8');
  tower(84, 52, 176, '#3a78c8');
  tower(0, 64, 226, '#e0583c');
  own(rect(-122, -92, 246, 152), down(-92, 60, stone, shade), {shadow: 8});
  for (let i = 0; i < 7; i++) own(rect(-122 + i * 37.5, -108, 21, 22), stone, {shadow: 3});
}

export function toadstools(own) {
  const house = (x, size, tone, lean) => {
    const one = own.in({at: [x, 10], size, turn: lean});
    one('M-34 20C-26 -40 -30 -90 -20 -150H20C30 -90 26 -40 34 20Z', round(0, 66, '#fff0d0', '#3c5068'), {shadow: 8});
    one('M-112 -132C-112 -226 -50 -262 0 -262C50 -262 112 -226 112 -132C60 -112 -60 -112 -112 -132Z', round(0, 200, tone), {shadow: 12}); // prettier-ignore
    one('M-112 -132C-60 -112 60 -112 112 -132C80 -100 30 -96 0 -96C-30 -96 -80 -100 -112 -132Z', '#e8c8a8', {shadow: 4}); // prettier-ignore
    one(
      circle(-50, -190, 17, 14) + circle(8, -222, 20, 15) + circle(58, -184, 15, 13) + circle(-4, -164, 13, 10),
      '#fff6e0',
      {shadow: 3},
    );
    lit(one, arch(0, -56, 18, 26));
    one(arch(0, 18, 28, 48), '#a85c34', {shadow: 4});
    one(circle(8, -6, 2.6), GOLD, flat);
  };
  house(-92, 0.62, '#f09c3c', -0.08);
  house(96, 0.52, '#e86c8c', 0.1);
  house(0, 1, '#e84c44', 0);
}

export function bookTower(own) {
  const shifts = [0, 9, -7, 5, -10, 6]; // it isn't piled up straight
  const tones = ['#5c3c9c', '#2c6cb0', '#a84c8c', '#2c9098', '#7c58d0', '#c87c4c'];
  tones.forEach((tone, i) => {
    const [x, y, wide] = [shifts[i], -i * 33, 196 - i * 15];
    own(rect(x - wide / 2, y - 32, wide, 32, 4), round(x, wide, tone), {shadow: 7});
    own(rect(x - wide / 2 + 8, y - 27, wide - 2, 22, 2), '#fff4dc', {shadow: 2});
    own(rect(x - wide / 2, y - 32, wide * 0.5, 32, 4), round(x, wide, tone), {shadow: 2});
    own(rect(x - wide / 2 + 14, y - 32, 5, 32) + rect(x - 12, y - 32, 5, 32), GOLD, flat);
  });
  own(arch(26, -8, 24, 42), '#3c2470', {shadow: 3});
  lit(own, arch(20, -70, 14, 22) + arch(26, -138, 13, 22), '#d8f8ff', '#40c8f0');
  own('M-46 -196C-46 -262 46 -262 46 -196Z', round(0, 92, '#8cd0f0'), {shadow: 8});
  own('M-12 -196C-12 -226 -4 -246 4 -246L20 -242C14 -228 12 -210 12 -196Z', '#2c1c6c', flat);
  const telescope = own.in({at: [6, -222], turn: 0.62});
  telescope(rect(-9, -68, 18, 70, 3), '#e0a848', {shadow: 5});
  telescope(rect(-12, -78, 24, 18, 3), '#f8d078', {shadow: 4});
  own(rect(-54, -200, 108, 9, 4), GOLD, {shadow: 4});
}

export function volcano(own) {
  own('M-190 40C-120 -40 -90 -130 -62 -196H62C90 -130 120 -40 190 40Z', round(0, 300, '#b8504c'), {shadow: 12});
  for (const [way, from, to] of [
    [xy([-30, -200, -36, -150, -58, -110, -62, -40]), 20, 12],
    [xy([16, -200, 20, -160, 6, -120, 18, -60, 10, 20]), 26, 16],
    [xy([46, -198, 56, -150, 82, -100]), 14, 8],
  ])
    own(ribbon(way, from, to, to), '#ffc040', {glow: 12, glowColor: '#ff6a1a', ...flat});
  own('M-66 -192C-40 -208 40 -208 66 -192C40 -178 -40 -178 -66 -192Z', '#fff0a0', {glow: 20, glowColor: FLAME, ...flat}); // prettier-ignore
  // it boils like a kettle, so it wears a lid
  for (const [x, y, r] of triples([
    -60, -236, 26, -92, -262, 34, -60, -288, 30, 66, -240, 24, 96, -270, 32, 70, -300, 28,
  ]))
    own(circle(x, y, r), '#ffe0c0', {alpha: 0.8, ...flat});
  const lid = own.in({at: [0, -222], turn: -0.13});
  lid('M-72 4C-66 -30 -30 -42 0 -42C30 -42 66 -30 72 4C40 14 -40 14 -72 4Z', round(0, 140, '#d89048'), {shadow: 9});
  lid(circle(0, -52, 13), '#ffcf78', {shadow: 4});
  lid('M-56 -8C-48 -24 -26 -32 -6 -34C-24 -26 -38 -16 -44 -6Z', '#fff0c8', {alpha: 0.7, ...flat});
}

export function bellTower(own) {
  const stone = '#a8b4d8';
  own('M-66 40L-46 -150H46L66 40Z', round(0, 110, stone), {shadow: 10});
  own(
    many(12, (i) => rect(-40 + (i % 3) * 28 + (i % 2) * 8, -128 + Math.floor(i / 3) * 34, 18, 9, 3)),
    '#5c6ca0',
    {alpha: 0.4, ...flat},
  );
  own(rect(-60, -160, 120, 14, 4), '#d0dcf0', {shadow: 5});
  for (const x of [-46, 46]) own(rect(x - 7, -236, 14, 80), stone, {shadow: 5});
  own('M-84 -228L0 -318L84 -228C40 -240 -40 -240 -84 -228Z', round(0, 160, '#5c4c9c'), {shadow: 9});
  own(stroke(xy([0, -314, 0, -346]), 4) + stroke(xy([-11, -334, 11, -334]), 4), GOLD, {shadow: 3});
  const bell = own.in({at: [0, -232], turn: 0.3, size: 1.1});
  bell('M0 0C20 2 22 26 28 44L38 56H-38L-28 44C-22 26 -20 2 0 0Z', '#f0c050', {shadow: 7});
  bell(circle(0, 60, 9), '#b07838', {shadow: 3});
  lit(own, arch(0, -60, 24, 44), '#d0ffe8', '#40d8a0');
  // somebody looks out
  own(arch(0, -60, 17, 30), '#ffffff', flat);
  own(circle(-3.5, -76, 2, 3) + circle(4, -76, 2, 3), '#24345c', flat);
}

export function manor(own) {
  const wall = '#8c4470';
  const roofed = (x, wide, high, tip) => {
    own(rect(x - wide / 2, -high, wide, high + 40), round(x, wide, wall), {shadow: 8});
    own(`M${x - wide * 0.66} ${-high + 4}C${x - wide * 0.2} ${-high - 20} ${x - 6} ${-high - tip * 0.6} ${x} ${-high - tip}C${x + 6} ${-high - tip * 0.6} ${x + wide * 0.2} ${-high - 20} ${x + wide * 0.66} ${-high + 4}Z`, round(x, wide * 1.3, '#48305c'), {shadow: 7}); // prettier-ignore
  };
  roofed(-86, 56, 168, 96);
  roofed(90, 50, 148, 84);
  roofed(0, 132, 140, 130);
  const pane = (x, y, size) => {
    lit(own, arch(x, y, 18 * size, 34 * size), '#ffd880', '#ff7a3c');
    own(rect(x - 1, y - 34 * size, 2, 34 * size) + rect(x - 9 * size, y - 14 * size, 18 * size, 2), '#5c2448', flat);
  };
  for (const [x, y, size] of triples([-86, -118, 1, 90, -98, 1, -36, -84, 1, 0, -84, 1.1, 36, -84, 1, 0, -152, 1]))
    pane(x, y, size);
  for (const [x, y] of xy([-86, -262, 90, -230, 0, -268])) own(circle(x, y, 5), GOLD, {shadow: 3});
  const weathercock = 'M0 -8C10 -26 30 -24 46 -12C36 -12 32 -6 30 2C22 -4 14 -2 8 6H-8C-14 -2 -22 -4 -30 2C-32 -6 -36 -12 -46 -12C-30 -24 -10 -26 0 -8Z'; // prettier-ignore
  own(stroke(xy([0, -268, 0, -300]), 3), GOLD, {shadow: 2});
  own.in({at: [0, -304], turn: 0.12})(weathercock, '#2c1038', {shadow: 4}); // a bat
}

export function lighthouse(own) {
  own('M-110 40C-100 -10 -40 -28 0 -28C50 -28 100 -10 120 40Z', '#6c7cb8', {shadow: 10});
  const side = (y) => 30 + ((y + 210) / 210) * 16;
  own('M-46 0L-30 -210H30L46 0Z', round(0, 84, '#fff6ec', '#5c70b8'), {shadow: 10});
  for (const y of [-44, -112, -180]) {
    const [a, b] = [side(y), side(y + 34)];
    own(polygon(xy([-a, y, a, y, b, y + 34, -b, y + 34])), round(0, 84, '#e85c54'), flat);
  }
  lit(own, arch(0, -118, 13, 22) + arch(4, -52, 14, 24));
  for (const s of both)
    own(`M${s * 12} -240L${s * 330} -316V-196Z`, {from: [0, 0], to: [s * 330, 0], stops: xy([0, '#fff4b0c0', 1, '#fff4b000'])}, flat); // prettier-ignore
  own(rect(-42, -218, 84, 12, 4), '#34488c', {shadow: 6});
  own(rect(-24, -262, 48, 46), '#fffbd0', {glow: 26, glowColor: '#ffc850', ...flat});
  own(rect(-26, -262, 5, 46) + rect(21, -262, 5, 46) + rect(-3, -262, 5, 46), '#34488c', flat);
  own('M-36 -258C-30 -290 -10 -300 0 -300C10 -300 30 -290 36 -258Z', round(0, 72, '#e85c54'), {shadow: 6});
  own(circle(0, -306, 7), GOLD, {shadow: 3});
}

const cog = (r, teeth) => star(0, 0, r, r * 0.84, teeth) + circle(0, 0, r * 0.88);
export function clockTower(own) {
  const copper = '#c87c48';
  own(rect(70, -170, 32, 210), round(86, 32, '#b06444'), {shadow: 7});
  own(rect(64, -180, 44, 16, 4), '#e0a468', {shadow: 4});
  for (const [x, y, r] of triples([92, -206, 18, 112, -232, 24, 144, -256, 28]))
    own(circle(x, y, r), '#fff0d8', {alpha: 0.75, ...flat});
  const wheel = (x, y, r, teeth, turn, tone) => {
    const one = own.in({at: [x, y], turn});
    const spokes = many(4, (i) => {
      const end = [Math.cos(i * 0.785) * r * 0.7, Math.sin(i * 0.785) * r * 0.7];
      return ribbon([end, end.map((v) => -v)], r * 0.14, r * 0.14);
    });
    one(cog(r, teeth), tone, {shadow: 7});
    one(circle(0, 0, r * 0.6), '#34606c', flat);
    one(spokes, tone, flat);
  };
  wheel(-84, -96, 54, 12, 0.1, '#e0a848');
  own(rect(-54, -210, 108, 250), round(0, 108, copper), {shadow: 10});
  own(rect(-64, -222, 128, 16, 4) + rect(-60, -92, 120, 10, 3), '#f0bc78', {shadow: 5});
  own('M-66 -220L0 -312L66 -220Z', round(0, 120, '#2c9498'), {shadow: 8});
  own(circle(0, -318, 8), GOLD, {shadow: 3});
  own(circle(0, -156, 44), GOLD, {shadow: 6});
  lit(own, circle(0, -156, 36), '#fff8dc');
  own(
    many(12, (i) => circle(Math.cos(i * 0.5236) * 29, -156 + Math.sin(i * 0.5236) * 29, i % 3 ? 1.8 : 3)),
    '#7a3c34',
    flat,
  );
  own(stroke(xy([0, -156, -12, -170]), 5) + stroke(xy([0, -156, 14, -178]), 3.5), '#4c2034', {shadow: 2});
  own(arch(0, 30, 40, 80), '#6c3434', {shadow: 4});
  wheel(50, -48, 30, 9, 0.2, '#d0683c');
}
