// Gatecrasher Boar: he runs head first through everything, most of all through walls. Evolved, he wears the gate.
import {fighter} from '../kit.mjs';
import {blend, circle, eyes, limb, many, mouth, of, polygon, rect} from '../parts.mjs';

const FUR = '#c4502c';
const DARK = blend(FUR, '#2a0a40', 0.4);
const HAIR = '#4a1c3c';
const PINK = '#ffa89c';

const leg = (own, points, tone) => {
  limb(own, points, [76, 56, 46], tone, 'skin');
  limb(own, points.slice(-4), [40, 50], HAIR, 'paper');
};

function head(own, {isEvolved, isHurt}) {
  of(own, 'skin');
  for (const [x, turn] of [
    [-90, -0.5],
    [84, 0.3],
  ]) {
    // prettier-ignore
    const ear = own.in({at: [x, -84], turn});
    ear('M-36 30C-50 -20 -20 -70 6 -80C40 -50 50 0 36 34Z', FUR, {shadow: 9});
    ear('M-18 20C-24 -10 -6 -40 6 -50C24 -30 28 0 20 22Z', PINK, {shadow: 4});
  }
  own('M-136 10C-144 -70 -80 -116 0 -116C84 -116 140 -70 138 6C140 80 80 116 0 116C-84 116 -134 84 -136 10Z', FUR, {shadow: 13}); // prettier-ignore
  of(own, 'hair');
  own('M-70 -92L-60 -150L-24 -120L4 -172L34 -120L70 -146L74 -92C30 -66 -30 -66 -70 -92Z', HAIR, {shadow: 8});
  mouth(own, {at: [36, 84], size: 0.9, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(own, {at: [[-46, -26], [78, -30]], r: [36, 33], anger: 1.1, brow: HAIR}, {isHurt}); // prettier-ignore
  of(own, 'skin');
  own(circle(38, 34, 74, 46), PINK, {shadow: 10});
  own(circle(14, 34, 13, 20) + circle(66, 34, 13, 20), '#8a2448', {shadow: 0});
  of(own, 'paper');
  own('M-30 84C-70 90 -90 50 -80 4C-60 40 -40 50 -6 56Z', '#fffaf0', {shadow: 8});
  own('M104 84C146 90 166 50 156 4C136 40 116 50 82 56Z', '#fffaf0', {shadow: 8});
}

/** An arch of large stones. */
function gate(own) {
  of(own, 'paper');
  const at = (part, r) => [-Math.cos((Math.PI * part) / 7) * r, -Math.sin((Math.PI * part) / 7) * r];
  for (let i = 0; i < 7; i++)
    own(polygon([at(i, 216), at(i + 1, 216), at(i + 1, 150), at(i, 150)]), i === 3 ? '#ffc83c' : ['#9a94e8', '#7c74d0'][i % 2], {shadow: 6}); // prettier-ignore
  for (const x of [-216, 150])
    own(
      many(3, (i) => rect(x, 4 + i * 66, 66, 62, 6)),
      '#9a94e8',
      {shadow: 6},
    );
}

export default fighter((all, how) => {
  const cut = all.in({at: [0, -10], turn: 0.12});
  leg(cut, [-110, 100, -180, 100, -214, 160], DARK);
  leg(cut, [70, 110, 140, 140, 180, 130], DARK);
  of(cut, 'skin');
  cut('M-190 60C-190 -40 -100 -80 0 -60C100 -50 130 60 90 140C40 190 -190 180 -190 60Z', FUR, {shadow: 12});
  leg(cut, [-110, 120, -130, 180, -176, 214], FUR);
  leg(cut, [20, 130, 80, 180, 130, 176], FUR);
  if (how.isEvolved) gate(all.in({at: [24, -10], turn: 0.05}));
  head(cut.in({at: [36, -34], size: 1.08}), how);
});
