// Professor of Eight Pens: the octopus aims its pens like spears, to correct the opponent. Evolved, it has passed, and
// throws its hat.
import {cheeks, eyes, glasses, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, polygon, xy} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const SKIN = '#a06af0';
const SHADE = '#7440c8';
const HAT = '#2c3a9a';

/** It points to the right. */
function pen(own) {
  own(line([-20, 0, 104, 0], 13, 13) + 'M92 -15L150 0L92 15Z', '#ffb82a', {shadow: 5});
  own('M60 0C30 -50 -60 -60 -130 -26C-110 -12 -110 8 -130 24C-60 50 30 40 60 0Z', '#ffffff', {shadow: 9});
  own('M60 0C30 40 -60 50 -130 24C-116 14 -114 6 -116 0Z', '#f0485c', flat);
}
const arm = (own, way, tone = SKIN) => limb(own, way, [66, 56, 48, 34], tone);

function hat(own) {
  own('M-76 0H76V44C30 60 -30 60 -76 44Z', blend(HAT, '#0c0830', 0.4), {shadow: 8});
  own(polygon(xy([-140, -14, 10, -58, 146, -10, -6, 36])), HAT, {shadow: 10});
  own(line([4, -12, -110, 4, -116, 60], 9, 9, 10), GOLD, {shadow: 5});
  own('M-128 52H-104L-92 96H-140Z', GOLD, {shadow: 5});
}

function head(own, how) {
  const {isEvolved} = how;
  own('M-84 110C-140 40 -140 -120 0 -124C146 -120 144 40 88 110C50 140 -50 140 -84 110Z', SKIN, {shadow: 12});
  brush(own)(circle(54, -74, 44, 26), '#ffe4ff', 14, 0.7);
  cheeks(own, [-70, 48, 104, 44], 24);
  mouth(
    own,
    {at: [26, 78], size: isEvolved ? 1 : 0.8, kind: isEvolved ? 'laughs' : how.strikes ? 'roars' : 'smirks'},
    how,
  );
  const look = {at: [-30, -4, 74, -8], r: [43, 40]};
  eyes(own, {...look, anger: isEvolved ? 0 : 0.7, brow: '#4a1c98', iris: '#ffb02a'}, how);
  if (!how.isHurt) glasses(own, look);
}

function aims(own, how) {
  const {isEvolved} = how;
  arm(own, [-60, 110, -140, 90, -180, 0, -150, isEvolved ? -110 : -60], SHADE);
  if (isEvolved) {
    hat(own.in({at: [-140, -176], turn: -0.5}));
    arm(own, [50, 90, 140, 60, 186, -30, 166, -100], SHADE);
    pen(own.in({at: [176, -140], turn: -1.1}));
  } else pen(own.in({at: [-164, -116], turn: -1.2}));
  arm(own, [-40, 130, -100, 160, -140, 230, -190, 206], SHADE);
  arm(own, [40, 130, 80, 190, 130, 230, 178, 210], SHADE);
  head(own.in({at: [0, -56]}), how);
  if (!isEvolved) hat(own.in({at: [0, -186], turn: 0.04}));
  arm(own, [-40, 100, -90, 170, -60, 226, -10, 212]);
  pen(own.in({at: [116, 110], turn: -0.14, size: 1.08}));
  arm(own, [20, 110, 16, 176, 70, 196, 116, 166, 112, 116]);
}

/** It stabs with all its pens, evolved also with the hat. */
function stabs(cut, how) {
  const own = cut.in({at: [-76, 0], turn: 0.2});
  arm(own, [-60, 110, -120, 130, -150, 180, -200, 196], SHADE);
  arm(own, [-20, 130, -40, 180, -90, 230, -140, 250], SHADE);
  arm(own, [40, 0, 130, -110, 190, -130, 236, -110], SHADE);
  if (how.isEvolved) hat(own.in({at: [280, -110], turn: 1.1}));
  else pen(own.in({at: [256, -110], turn: 0.1}));
  head(own.in({at: [0, -56]}), how);
  if (!how.isEvolved) hat(own.in({at: [-14, -186], turn: -0.2}));
  arm(own, [60, 60, 130, 60, 170, -20, 220, -14]);
  pen(own.in({at: [244, -10], turn: -0.1, size: 1.08}));
  arm(own, [40, 120, 70, 200, 110, 210, 150, 200], SHADE);
  arm(own, [50, 100, 120, 140, 170, 110, 220, 90]);
  pen(own.in({at: [240, 84], turn: -0.3, size: 1.08}));
}

function falls(own, how) {
  arm(own, [-60, 100, -140, 100, -190, 50, -220, -20], SHADE);
  arm(own, [60, 60, 140, 20, 180, -60, 230, -90], SHADE);
  pen(own.in({at: [226, -90], turn: -1.3, size: 0.8}));
  arm(own, [-40, 130, -90, 190, -60, 240, -10, 250], SHADE);
  arm(own, [40, 110, 130, 110, 190, 60, 240, 70], SHADE);
  hat(own.in({at: [-40, -190], turn: -0.5}));
  head(own.in({at: [0, -56]}), how);
  arm(own, [20, 120, 70, 190, 140, 160, 190, 170]);
  arm(own, [-20, 120, 0, 200, 60, 230, 110, 220]);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.strikes ? stabs : aims)(cut, how));
