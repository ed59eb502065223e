// The bingo that runs now, and a player's progress in it.
import {isOpenTo} from '../base/events.mjs';

import {MISSIONS} from './missions.mjs';
import {newSheet} from './sheet.mjs';

export const DAYS = 14;
export const DAYS_WITH_MISSIONS = 10;
/** Before the first bingo, it is as if one had ended long ago. size: squares in a row. */
const NONE = {id: 0, day: 0, size: 3};

export const latest = ({store}) => store.get('server', 'bingo') ?? NONE;
export const begin = (server, turn) => server.store.put('server', 'bingo', {id: latest(server).id + 1, ...turn});
/** What the player can do now: {event, isOver, hasMissions}. */
export const timeFor = (server, player) => {
  const event = latest(server);
  const day = server.clock.today() - event.day;
  const isOver = day < 0 || day >= DAYS || !isOpenTo(player, event);
  return {event, isOver, hasMissions: !isOver && day < DAYS_WITH_MISSIONS};
};
/** Adds `mine`, the player's progress. Missions count even before the player has a sheet. */
export const withProgress = (server, player) => {
  const time = timeFor(server, player);
  const {bingo: mine} = player;
  const {id} = time.event;
  if (mine.id !== id) {
    const counts = MISSIONS.map(() => 0);
    Object.assign(mine, {id, sheet: 0, counts, day: -1, isWelcome: false, isTold: false});
  }
  return {...time, mine};
};
/** The same, after the player has got the first sheet. */
export const withSheet = (server, player) => {
  const state = withProgress(server, player);
  const {event, mine} = state;
  if (!mine.sheet) Object.assign(mine, {sheet: 1, ...newSheet(event.size)});
  return state;
};
