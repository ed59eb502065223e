// Hermit of the Tide Pool: he was asleep, and now somebody is at his door. He has a nightcap, a house on his back, and a
// claw. Evolved, he has two of them, and sunglasses.
import {fighter} from '../kit.mjs';
import {blend, brush, circle, eyes, INK, limb, line, mouth, of, rect} from '../parts.mjs';

const flat = {shadow: 0};
const RED = '#ff5a34';
const HOUSE = '#f0a868';
const BLUE = '#3a78e8';

function house(own) {
  of(own, 'paper');
  own('M-34 -150V-236H24V-150Z', '#c0603c', {shadow: 7});
  own(rect(-44, -250, 78, 30, 8), '#e8804c', {shadow: 6});
  own('M-180 190C-220 40 -160 -170 0 -176C130 -176 190 -40 180 190Z', HOUSE, {shadow: 12});
  own(line([-150, 90, -150, -40, -60, -130], 20, 26, 16), '#d8804a', flat);
  own(circle(-92, 10, 52), '#8a3c34', {shadow: 6});
  own(circle(-92, 10, 38), '#ffe86a', flat);
  own(rect(-98, -30, 12, 80) + rect(-132, 4, 80, 12), '#8a3c34', flat);
}

/** A claw that opens upwards. */
function claw(own, place) {
  const put = own.in(place);
  of(own, 'paper');
  put('M10 -20C50 -20 90 -60 62 -146C50 -120 36 -110 6 -96Z', blend(RED, '#a01c3c', 0.25), {shadow: 8});
  put('M-50 20C-90 -30 -80 -120 -16 -152C-20 -110 -4 -90 16 -70C40 -50 44 -10 30 20C10 40 -30 40 -50 20Z', RED, {shadow: 8}); // prettier-ignore
  brush(put)(line([-50, -30, -52, -80, -34, -116], 8, 16, 6), '#ffd0a0', 4, 0.8);
}

function sunglasses(own) {
  of(own, 'paper');
  own(line([-60, -60, 90, -66], 16, 16), INK, {shadow: 4});
  for (const x of [-34, 64]) {
    own(`M${x - 48} -84H${x + 46}C${x + 50} -20 ${x + 26} -6 ${x} -6C${x - 28} -6 ${x - 52} -20 ${x - 48} -84Z`, '#2a2a5c', {shadow: 6}); // prettier-ignore
    brush(own)(line([x - 26, -30, x + 8, -72], 12, 12), '#8ad8ff', 1, 0.9);
  }
}

function head(own, how) {
  const {isEvolved, isHurt} = how;
  for (const [x, from] of [[-34, -30], [64, 40]]) limb(own, [from, 20, x, -50], [36, 34], RED, 'paper'); // prettier-ignore
  own('M-110 40C-100 -20 100 -24 116 40C120 110 60 130 4 130C-60 130 -114 110 -110 40Z', RED, {shadow: 11});
  if (isEvolved) mouth(own, {at: [14, 68], size: 1.1, kind: 'laughs'}, how);
  else mouth(own, {at: [14, 66], size: 0.96, kind: 'grits'}, how);
  if (isEvolved && !isHurt) return sunglasses(own);
  of(own, 'paper');
  own(circle(-34, -50, 48, 50) + circle(64, -54, 46, 48), RED, {shadow: 7});
  eyes(own, {at: [[-34, -50], [64, -54]], r: [38, 36], look: [0.7, 0.2], lids: 0.46, skin: '#ff8a54', anger: 0.9, brow: '#8a1c34'}, how); // prettier-ignore
}

function nightcap(own) {
  of(own, 'paper');
  own('M-76 -92C-60 -170 20 -190 110 -150C170 -120 190 -60 180 -20C150 -50 130 -70 100 -88Z', BLUE, {shadow: 9});
  own(line([-78, -94, 14, -108, 104, -92], 36, 40, 36), '#f4f8ff', {shadow: 7});
  own(circle(180, -14, 26), '#f4f8ff', {shadow: 6});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  house(cut.in({at: [-40, 10], turn: -0.1, size: 0.92}));
  for (const [x, to] of [[-90, -150], [-40, -70], [60, 84], [110, 160]]) limb(cut, [x, 180, to, 190, to + 6, 234], [34, 30, 18], blend(RED, '#a01c3c', 0.3), 'paper'); // prettier-ignore
  limb(cut, [-60, 150, -130, 170, -140, isEvolved ? 80 : 150], [42, 40, 40], RED, 'paper');
  claw(cut, {at: [-134, isEvolved ? 70 : 160], turn: isEvolved ? -0.4 : -0.9, size: isEvolved ? 1 : 0.7, flip: -1});
  const own = cut.in({at: [10, 66]});
  head(own, how);
  nightcap(own.in({at: [28, 0], flip: -1}));
  limb(cut, [100, 150, 150, 160, 160, 70], [46, 44, 44], RED, 'paper');
  claw(cut, {at: [166, 50], turn: 0.04, size: 1.04});
});
