// Glass Golem: "Handle with care" is on its chest, and it punches. Evolved, a rainbow shines between its fists.
import {eyes, mouth} from '../faces.mjs';
import {blend, fighter, flat, line, polygon, rect, xy} from '../kit.mjs';

const GLASS = '#5ac8f8';
const DEEP = '#3a8ae8';
const RAINBOW = ['#ff4a5a', '#ff9a2a', '#ffe03a', '#4ad870', '#4a8aff'];
const GLINTS = [0.5, 0.12, 0.3, 0.2];

/** A cut stone. numbers: its corners; middle: where its facets meet */
function gem(own, numbers, middle, tone) {
  const corners = xy(numbers);
  own(polygon(corners), tone, {shadow: 10});
  corners.forEach((corner, i) => {
    const facet = polygon([corner, corners[(i + 1) % corners.length], middle]);
    own(facet, blend(tone, i % 2 ? '#ffffff' : '#2048c0', GLINTS[i % 4]), {shadow: 0});
  });
}
function fist(own, place) {
  const put = own.in(place);
  gem(put, [-64, -36, -24, -62, 30, -62, 30, 62, -24, 62, -64, 38], [-20, -8], GLASS);
  for (const y of [-42, 0, 42]) {
    put(polygon(xy([-2, y - 24, 52, y - 24, 70, y, 52, y + 24, -2, y + 24])), GLASS, {shadow: 6});
    put(polygon(xy([4, y - 20, 50, y - 20, 64, y - 2, 4, y - 2])), '#b4f0ff', flat);
  }
  put(polygon(xy([-40, 0, -6, -20, 30, -6, 22, 20, -30, 30])), '#8ae0ff', {shadow: 6});
}
const arm = (own, numbers) =>
  gem(
    own,
    numbers,
    [0, 1].map((k) => (numbers[k] + numbers[k + 4]) / 2),
    DEEP,
  );

function label(own) {
  own(rect(-50, -42, 100, 84, 8), '#fffaf0', {shadow: 6});
  own('M-26 -30H26C28 0 16 10 6 12V24H22V34H-22V24H-6V12C-16 10 -28 0 -26 -30Z', '#f03a4a', flat);
}

function head(own, how) {
  gem(own, [-104, -40, -60, -100, 20, -112, 96, -70, 112, 10, 70, 88, -10, 100, -86, 66], [10, -30], GLASS);
  mouth(
    own,
    {at: [34, 48], size: 0.9, turn: -0.06, kind: how.isEvolved ? 'laughs' : how.strikes ? 'roars' : 'smirks'},
    how,
  );
  eyes(
    own,
    {
      kind: 'lamp',
      at: [-30, -20, 62, -26],
      r: [38, 35],
      anger: how.isEvolved ? 0.4 : 0.9,
      brow: '#1c3a9a',
      iris: '#8af4ff',
    },
    how,
  );
}

const feet = (own) => {
  gem(own, [-96, 150, -30, 146, -24, 240, -112, 240], [-66, 190], DEEP);
  gem(own, [20, 150, 90, 146, 120, 240, 26, 240], [66, 190], DEEP);
};
const chest = (own) => gem(own, [-130, 20, -60, -20, 70, -20, 134, 20, 96, 160, 0, 184, -92, 160], [0, 50], GLASS);

/** The fist in front is huge. When it strikes, there is hardly anything else. */
function punches(cut, how) {
  const {strikes} = how;
  feet(strikes ? cut.in({at: [-130, 0]}) : cut);
  const own = strikes ? cut.in({at: [-110, 0], turn: 0.26}) : cut;
  arm(own, [-120, 10, -80, 50, -150, 130, -176, 84]);
  fist(own, {at: [-146, 62], size: 0.84, turn: -0.3});
  chest(own);
  head(own.in({at: [6, -108], size: 1.08, turn: strikes ? -0.1 : 0}), how);
  label(own.in({at: [-30, 86], turn: -0.1}));
  if (strikes) {
    arm(own, [60, 10, 240, -30, 240, 40, 70, 90]);
    fist(own, {at: [280, -10], size: 2, turn: -0.2});
    return;
  }
  arm(own, [60, 20, 150, 10, 150, 70, 70, 96]);
  fist(own, {at: [168, 44], size: 1.5, turn: -0.06});
}

/** Half a circle around 0, 0. */
const rainbow = (own) =>
  RAINBOW.forEach((tone, i) => {
    const r = 236 - i * 25;
    const arc = Array.from({length: 9}, (_, k) => (Math.PI * k) / 8).flatMap((a) => [
      -r * Math.cos(a),
      -0.95 * r * Math.sin(a),
    ]);
    own(line(arc, 30, 30), tone, flat);
  });

function shines(own, how) {
  rainbow(own.in({at: [0, -60]}));
  arm(own, [-130, 20, -90, 60, -170, 60, -230, -50]);
  arm(own, [130, 20, 90, 60, 170, 60, 230, -50]);
  feet(own);
  chest(own);
  head(own.in({at: [0, -64], size: 0.94}), how);
  label(own.in({at: [0, 104], turn: -0.1}));
  fist(own, {at: [-200, -40], turn: -1.57, flip: -1});
  fist(own, {at: [200, -40], turn: -1.57});
}

/** It hits the opponent with the rainbow's end. */
function swings(cut, how) {
  feet(cut.in({at: [-110, 0]}));
  const own = cut.in({at: [-100, 0], turn: 0.24});
  rainbow(own.in({at: [50, 20], turn: 0.3}));
  arm(own, [-130, 20, -90, 60, -170, 60, -210, -30]);
  chest(own);
  head(own.in({at: [0, -64], size: 0.94}), how);
  label(own.in({at: [0, 104], turn: -0.1}));
  fist(own, {at: [-176, -30], turn: -1.57, flip: -1});
  arm(own, [90, 20, 210, 0, 210, 60, 90, 90]);
  fist(own, {at: [250, 30], size: 1.5, turn: 0.2});
}

function falls(own, how) {
  arm(own, [-120, 10, -80, 60, -190, 50, -210, -10]);
  fist(own, {at: [-206, 0], turn: -2.2});
  gem(own, [-60, 150, 10, 140, 80, 220, 0, 250], [10, 190], DEEP);
  gem(own, [50, 110, 160, 90, 190, 170, 80, 180], [120, 140], DEEP);
  chest(own);
  arm(own, [80, 0, 100, 70, 190, 20, 200, -50]);
  fist(own, {at: [196, -60], turn: -1.2});
  head(own.in({at: [0, -100]}), how);
  label(own.in({at: [0, 92], turn: 0.7}));
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  (isHurt ? falls : !isEvolved ? punches : strikes ? swings : shines)(cut, how);
});
