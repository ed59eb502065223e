// The Grand Prix: its rules, stages and rounds.
//   event   one Grand Prix, with a rule of its own
//   stage   1 and 2 are played before the final, which is stage 3. Between stages there is a day without battles.
//   round   what a player plays in a stage. Stages 2 and 3 have two rounds, for groups A and B.
//   run     a player's battles in a round, with one deck. It ends with a box.
import {isOpenTo} from '../base/events.mjs';
import {say, textIn} from '../base/languages.mjs';
import {DAY} from '../base/time.mjs';

import {HALL_OF_FAME, WINDFALL} from './decks.mjs';

export const KIND = 'colosseum';
export const RULE = {rotation: 1, unlimited: 2, twoPick: 3, chaos: 4, hallOfFame: HALL_OF_FAME, windfall: WINDFALL};
/** The rules of the events that follow each other. */
const RULES = [RULE.rotation, RULE.twoPick, RULE.hallOfFame, RULE.unlimited, RULE.chaos, RULE.windfall];
const SPECIAL_EVERY = 3; // every third event looks special
const NAMES = [say('Lantern Cup', '灯火杯'), say('Harbor Cup', '港町杯'), say('Ember Cup', '残り火杯')];
/** Days of the event on which each stage begins and has ended. */
export const STAGES = [
  [0, 5],
  [6, 9],
  [10, 12],
];
export const LENGTH = 14; // days until the next event
/**
 * By id, as clients know it. tries: a day, or for the final in all. goal(wins): the round that a player with so many
 * wins has reached; 0: none yet. losses: so many end the run early.
 */
export const ROUNDS = {
  1: {stage: 1, battles: 5, wins: 3, tries: 2, goal: (wins) => (wins >= 3 ? 3 : 0)},
  2: {stage: 2, group: 'B', battles: 5, wins: 3, tries: 2, goal: (wins) => (wins >= 3 ? 4 : 0)},
  3: {stage: 2, group: 'A', battles: 5, wins: 4, tries: 2, goal: (wins) => (wins >= 4 ? 5 : wins >= 3 ? 4 : 0)},
  4: {stage: 3, group: 'B', battles: 3, wins: 3, tries: 1, losses: 1, goal: () => 0},
  5: {stage: 3, group: 'A', battles: 3, wins: 3, tries: 1, losses: 1, goal: () => 0},
};
export const FINAL = 3;
export const GROUP_B = 2; // round 2: for players who haven't reached group A
export const LOSSES = 1; // that end a run in the final
const GROUPS = {A: say('Group A', 'Aグループ'), B: say('Group B', 'Bグループ')};
/** Before the first event, it is as if one had ended long ago. */
const NONE = {id: 0, day: 0, rule: RULE.rotation};

export const isDraft = ({rule}) => rule === RULE.twoPick || rule === RULE.chaos;
export const nameOfGroup = (group, language) => (group ? textIn(GROUPS[group], language) : '');
export const nameOf = ({id}, language) => textIn(NAMES[(id - 1) % NAMES.length], language);

const latest = ({store}) => store.get('server', KIND) ?? NONE;
export const latestFor = (server, player) => (isOpenTo(player, latest(server)) ? latest(server) : NONE);
export const begin = (server, turn) => server.store.put('server', KIND, {id: latest(server).id + 1, ...turn});
/** Begins the next event, unless the last one still runs. */
export const beginNext = (server, turn) => {
  const {id, day} = latest(server);
  if (turn.day < day + STAGES.at(-1)[1]) return;
  const isSpecial = (id + 1) % SPECIAL_EVERY === 0;
  begin(server, {...turn, rule: RULES[id % RULES.length], isSpecial});
};
/**
 * The event, and the stage that is on or comes next; 0 after the last one. isOn: false between stages. begin, end: of
 * this stage.
 */
export const timeFor = (server, player) => {
  const event = latestFor(server, player);
  const day = server.clock.today() - event.day;
  const stage = STAGES.findIndex(([, end]) => day < end) + 1;
  const [first, end] = STAGES[(stage || FINAL) - 1];
  return {
    event,
    stage,
    isOn: stage > 0 && day >= first,
    isLastDay: day === end - 1,
    begin: (event.day + first) * DAY,
    end: (event.day + end) * DAY,
  };
};
/** True if the run's round isn't played now. time: see timeFor(). */
export const isLate = (run, {event, isOn, stage}) =>
  run.event !== event.id || !isOn || stage !== ROUNDS[run.round].stage;
