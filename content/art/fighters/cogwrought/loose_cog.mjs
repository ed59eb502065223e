// Loose Cog: a small cogwheel rolls up to the opponent, and boxes. Evolved, it has won, and weeps for joy.
import {poseOf} from '../acting.mjs';
import {brush, fighter, line} from '../kit.mjs';
import {arm, leg} from '../limbs.mjs';
import {BRICK, cog} from './things.mjs';

const LIMBS = '#d8701c';
const GLOVE = '#f03c34';

/** A tear that runs down from 0, 0. */
function tear(own) {
  own('M0 -20C16 6 24 20 22 36C18 58 -18 58 -22 36C-24 20 -14 6 0 -20Z', '#3cb4f8', {shadow: 0});
  brush(own)(line([-8, 26, -6, 40], 5, 5), '#ffffff', 1, 0.9);
}

const LEGS = {tone: LIMBS, shoe: BRICK, wide: 38};
const ARMS = {sleeve: LIMBS, skin: GLOVE, wide: 36, size: 1.3};

/** The leg that kicks, and both arms. */
const WINS = {
  stands: {kick: [50, 100, 110, 140], rear: [-130, 0, -186, -30, -180, -90], front: [130, 0, 186, -30, 184, -90]},
  strikes: {
    kick: [50, 90, 150, 70, 246, 50],
    rear: [-130, 0, -190, 30, -210, 90],
    front: [130, 0, 180, -50, 170, -110],
  },
  falls: {kick: [50, 100, 130, 110], rear: [-130, 0, -190, 10, -210, -50], front: [130, 0, 190, -10, 204, -70]},
};
function wins(cut, how) {
  const {kick, rear, front} = poseOf(WINS, how);
  leg(cut, [-40, 110, -66, 190], LEGS);
  leg(cut, kick, how.strikes ? {...LEGS, size: 1.6, turn: -1.3} : {...LEGS, turn: -0.5});
  arm(cut, rear, ARMS);
  arm(cut, front, ARMS);
  const own = cut.in({at: [0, -40], turn: how.strikes ? -0.4 : -0.1, size: 1.55});
  cog(own, {anger: -0.4}, how);
  if (!how.isHurt) for (const x of [-54, 68]) tear(own.in({at: [x, 14], size: 0.6}));
}

/** Both legs and how far their boots are turned, both arms, and how far it has rolled. */
const BOXES = {
  stands: {
    legs: {rear: [-40, 100, -90, 180], front: [40, 100, 70, 190], turns: [0.3, 0]},
    arms: {rear: [-120, 10, -180, 50, -176, -20], front: [90, 90, 130, 120, 160, 80]},
    turn: 0.14,
  },
  strikes: {
    legs: {rear: [-50, 80, -110, 130, -160, 180], front: [50, 90, 120, 120, 100, 190], turns: [0.6, 0]},
    arms: {rear: [-120, 10, -190, 40, -200, -30], front: [90, 50, 170, 50, 250, 20]},
    turn: 0.6,
  },
  falls: {
    legs: {rear: [0, 100, 50, 160, 110, 150], front: [60, 80, 130, 90, 170, 40], turns: [-0.8, -1.3]},
    arms: {rear: [-120, 10, -190, 0, -200, -60], front: [110, 10, 170, -40, 170, -100]},
    turn: -0.2,
  },
};
function boxes(cut, how) {
  const {legs, arms, turn} = poseOf(BOXES, how);
  leg(cut, legs.rear, {...LEGS, turn: legs.turns[0]});
  leg(cut, legs.front, {...LEGS, turn: legs.turns[1]});
  arm(cut, arms.rear, ARMS);
  cog(
    cut.in({at: [how.strikes ? 10 : 0, -50], turn, size: 1.55}),
    {kind: how.strikes ? 'roars' : 'grits', anger: 0.9},
    how,
  );
  arm(cut, arms.front, how.strikes ? {...ARMS, wide: 44, size: 2} : ARMS);
}

export default fighter((cut, how) => {
  const own = how.strikes ? cut.in({at: [-70, 0]}) : cut;
  (how.isEvolved ? wins : boxes)(own, how);
});
