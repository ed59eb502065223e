// River Trader: "Two fish for one!" An opponent that doesn't buy gets the fish anyway. Evolved, it opens its wing like
// a coat.
import {leaning, poseOf} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const GREY = '#a8c4ff';
const WING = '#5a74e0';
const LINING = '#8a2cb0';
const BILL = '#ff9a1c';
const PINK = '#ff4a8a';
const FISH = '#ffb82a';

/** An old fish. Its beard points down. */
function fish(own, how) {
  own('M0 -50C-10 -70 -50 -90 -56 -116C-30 -116 -10 -106 0 -92C10 -106 30 -116 56 -116C50 -90 10 -70 0 -50Z', '#ff7a1c', {shadow: 8}); // prettier-ignore
  own('M0 -76C50 -60 66 -10 50 50C30 90 -30 90 -50 50C-66 -10 -50 -60 0 -76Z', FISH, {shadow: 9});
  own('M-46 44C-20 30 20 30 46 44C44 90 20 120 0 140C-20 120 -44 90 -46 44Z', '#ffffff', {shadow: 6});
  eyes(own, {at: [-20, 12, 22, 12], r: [18, 18], look: [0.2, 0.3], anger: null}, how);
}

function head(own, how) {
  const {isEvolved} = how;
  own(circle(0, 0, 92, 82), GREY, {shadow: 11});
  const isOpen = isEvolved || how.strikes || how.isHurt;
  if (isOpen) own('M36 24C80 40 110 60 148 98C110 100 60 92 24 70Z', blend(BILL, '#a01c2c', 0.35), {shadow: 8});
  own('M30 -12C80 -24 140 0 198 48C140 60 80 64 28 50C16 30 16 4 30 -12Z', BILL, {shadow: 9});
  const lids = isEvolved ? 0 : 0.4;
  eyes(
    own,
    {
      kind: 'wild',
      at: [-26, -18, 50, -24],
      r: [36, 33],
      look: [0.6, 0.1],
      anger: 0.3,
      brow: '#2c2a7a',
      iris: '#ffd24a',
      lids,
      skin: '#7a94f0',
    },
    how,
  );
  own('M-70 -62C-80 -150 -30 -160 4 -144C40 -164 84 -140 76 -66Z', PINK, {shadow: 10});
  own(line([-72, -84, 0, -92, 76, -86], 22, 24, 22), '#7a1c6a', {shadow: 4});
  own('M-136 -50C-80 -88 80 -92 144 -60C80 -40 -70 -34 -136 -50Z', PINK, {shadow: 9});
}

/** It stands, or kicks. */
function legs(own, {isHurt}) {
  const foot = (place) => {
    const put = own.in(place);
    put(line([0, 0, -6, 96], 22, 20), BILL, {shadow: 8});
    put('M-42 110C-36 84 14 80 42 110Z', BILL, {shadow: 6});
  };
  foot({at: [-24, 130], turn: isHurt ? -0.7 : 0});
  foot({at: [34, 130], turn: isHurt ? -1.3 : 0});
}

/** The fish, the ends of both wings, and the head. */
const SWINGS = {
  stands: {
    fishAt: {at: [-150, -112], turn: -0.34},
    rear: [-136, 60, -136, -20],
    front: [60, 150, 140, 110],
    skull: {at: [24, -86], turn: 0.04},
  },
  strikes: {
    fishAt: {at: [262, -6], turn: 1.5, size: 1.36},
    rear: [100, 70, 190, 10],
    front: [-70, 150, -150, 110],
    skull: {at: [40, -96], turn: 0.1},
  },
  falls: {
    fishAt: {at: [-180, -80], turn: -0.9},
    rear: [-150, 40, -170, -10],
    front: [100, 130, 180, 50],
    skull: {at: [4, -92], turn: -0.2},
  },
};
function swings(all, how) {
  const {fishAt, rear, front, skull} = poseOf(SWINGS, how);
  const cut = how.strikes ? all.in({at: [-100, 0]}) : all;
  const own = how.strikes ? leaning(cut, 0.24) : cut;
  const swing = () => {
    fish(own.in({size: 1.16, ...fishAt}), how);
    limb(own, [how.strikes ? 0 : -50, 70, ...rear], [80, 66, 46], WING);
  };
  legs(cut, how);
  own('M-70 40C-110 40 -150 80 -176 140C-120 190 60 190 80 110C90 60 60 10 20 10Z', GREY, {shadow: 12});
  if (!how.strikes) swing();
  limb(own, [20, 100, 50, 40, 20, -50], [100, 84, 78], GREY);
  head(own.in(skull), how);
  limb(own, [-20, 96, ...front], [84, 70, 44], blend(WING, '#ffffff', 0.14));
  if (how.strikes) swing();
}

/** The neck, the head, the wing that is full of fish, and the end of the other one. */
const SELLS = {
  stands: {neck: [-10, 40, -60, -50], skull: {at: [-62, -100], turn: -0.1}, coat: {}, rear: [-150, 100, -180, 10]},
  strikes: {
    neck: [40, 20, 110, -30],
    skull: {at: [136, -70], turn: 0.3, size: 1.16},
    coat: {at: [-20, 30], turn: 0.5, flip: -1},
    rear: [-160, 60, -200, -30],
  },
  falls: {
    neck: [-20, 40, -70, -50],
    skull: {at: [-72, -100], turn: -0.2},
    coat: {at: [0, 10], turn: -0.4},
    rear: [-160, 60, -200, -30],
  },
};
/** Its wing is full of fish. An opponent that doesn't buy gets its bill. */
function sells(all, how) {
  const {neck, skull, coat, rear} = poseOf(SELLS, how);
  const own = how.strikes ? all.in({at: [-30, 0]}) : all;
  legs(own, how);
  own('M-70 30C-110 40 -130 90 -110 140C-60 190 60 190 80 110C90 60 60 10 20 10Z', GREY, {shadow: 12});
  const wing = own.in(coat);
  wing('M0 40C80 10 200 -10 290 -20C310 60 300 130 270 200C240 180 226 186 200 216C176 190 160 190 130 214C110 186 80 170 30 160Z', LINING, {shadow: 12}); // prettier-ignore
  for (const [x, y, turn] of [[128, 74, 0.1], [232, 62, -0.06]]) fish(wing.in({at: [x, y], turn, size: 0.88}), how); // prettier-ignore
  limb(own, [-10, 100, ...neck], [110, 90, 78], GREY);
  head(own.in(skull), how);
  limb(own, [-70, 90, ...rear], [84, 70, 44], blend(WING, '#ffffff', 0.14));
}

export default fighter((cut, how) => (how.isEvolved ? sells : swings)(cut, how));
