// Each player of a match has a clock, as in chess: ten minutes for a game. It runs while the match waits for that
// player. A player whose clock runs out has lost.
//
// What starts and stops the clocks:
// - The match is ready: both run.
// - A player enters its room: that player's clock stops. The player leaves, or has no line: it runs.
// - The opponent has done more for the next game (decks, bans, ready): it runs.
// - A game begins: both stop. It ends: with a winner, both start again from ten minutes, else they go on.
// - A game is called off: two minutes less for the player who has caused it.
//
// Members of a match:
// - runningSince: by player, for clocks that run
// - usedSeconds: by player, the time that the clock has run before
// - since: when the match was ready, or its last game over
// - due: when the match will be decided; nothing during a game
import {hasBothPlayers} from './gathering.mjs';

// Seconds.
const GAME_TIME = 600;
const NEARLY_LATE = 120; // a player with less time left is late, too, when the opponent's clock runs out
const PENALTY = 120; // for a game that doesn't begin because of a player
const LONGEST_PAUSE = 3600; // after which a match is decided though no clock runs

const dueOf = ({runningSince, since, usedSeconds}) => {
  const ends = Object.entries(runningSince).map(([id, from]) => from + GAME_TIME - (usedSeconds[id] ?? 0));
  return ends.length ? Math.min(...ends) : since + LONGEST_PAUSE;
};

/** The match is ready, or the server was restarted. players: those with a device, because bots come by themselves. */
export function startClocks(gathering, match, players, now) {
  Object.assign(match, {usedSeconds: {}, runningSince: {}}); // matches of earlier versions don't have these yet
  if (!players.length || !hasBothPlayers(gathering, match)) return;
  Object.assign(match, {since: now, runningSince: Object.fromEntries(players.map((id) => [id, now]))});
  match.due = dueOf(match);
}
/** awaitedSince(id): since when the match waits for the player, or nothing if it doesn't. Leave it out during a game. */
export function updateClocks(gathering, match, now, awaitedSince) {
  const {players, runningSince: before = {}, since} = match;
  const runningSince = {};
  const usedSeconds = (match.usedSeconds ??= {});
  for (const id of players) {
    const from = awaitedSince?.(id);
    if (from !== undefined) runningSince[id] = before[id] ?? Math.max(from, since);
    else if (before[id]) usedSeconds[id] = (usedSeconds[id] ?? 0) + now - before[id];
  }
  match.runningSince = runningSince;
  match.due = !awaitedSince ? undefined : hasBothPlayers(gathering, match) ? dueOf(match) : now;
}
/** A game is over. With a winner, both players have ten minutes again. */
export function stopClocks(match, now, hasWinner) {
  Object.assign(match, {since: now, runningSince: {}}, hasWinner && {usedSeconds: {}});
}
export function penalize(match, id) {
  match.usedSeconds[id] = (match.usedSeconds[id] ?? 0) + PENALTY;
}
/** Is this player too late, now that the match is due? */
export const isLate = ({runningSince, usedSeconds}, id, now) =>
  now - runningSince[id] + (usedSeconds[id] ?? 0) >= GAME_TIME - NEARLY_LATE;
