// The matches of a tournament. In `players` of a match: an id, 0 for nobody (who comes there has won), none while it
// isn't known. Byes are matches that are decided from the beginning. With a second chance, the last row of the winners'
// bracket is the final against the best of those who have lost once; if he wins it, a return match follows where the
// rule says so.
export const SIDES = {winners: 1, losers: 2, extra: 3};
const DECIDED = 5;
const OPEN = 1;

/**
 * ids: in the order in which they are drawn. Rows of matches by their bracket, and all matches: that number n stands
 * at n - 1.
 */
export function draw(ids, {isDouble, isReset}) {
  const matches = [];
  const rounds = Math.max(1, Math.ceil(Math.log2(ids.length)));
  const row = (side, count) =>
    Array.from({length: count}, () => {
      matches.push({id: matches.length + 1, side, players: [null, null], winner: null, missed: [false, false]});
      return matches.at(-1);
    });
  const lead = (from, key, to, place) => {
    from[key] = {match: to.id, place};
  };
  const winners = Array.from({length: rounds}, (_, i) => row(SIDES.winners, 2 ** (rounds - 1 - i)));
  const losers = [];
  const pairUp = (list, next, key = 'to') => list.forEach((match, i) => lead(match, key, next[i >> 1], i % 2));
  winners.slice(1).forEach((next, i) => pairUp(winners[i], next));
  if (isDouble) {
    const [last] = winners.at(-1);
    const [final] = row(SIDES.winners, 1);
    for (let i = 1; i < rounds; i++) {
      const among = row(SIDES.losers, winners[i].length);
      const against = row(SIDES.losers, winners[i].length);
      if (i === 1) pairUp(winners[0], among, 'fallsTo');
      else pairUp(losers.at(-1), among);
      among.forEach((match, place) => lead(match, 'to', against[place], 0));
      winners[i].forEach((match, place) => lead(match, 'fallsTo', against[winners[i].length - 1 - place], 1)); // not against the same one again
      losers.push(among, against);
    }
    lead(last, 'to', final, 0);
    if (losers.length) lead(losers.at(-1)[0], 'to', final, 1);
    else lead(last, 'fallsTo', final, 1);
    winners.push([final]);
  }
  const bracket = {
    isDouble,
    isReset: Boolean(isDouble && isReset),
    matches,
    rows: [winners, losers].map((rows) => rows.map((list) => list.map(({id}) => id))),
  };
  // Whoever has no opponent meets nobody; these places lie as far apart as they can.
  const order = winners[0].map((_, i) => i).sort((a, b) => reversed(a, rounds - 1) - reversed(b, rounds - 1));
  winners[0].forEach((match, i) => {
    match.players[0] = ids[i] ?? 0;
  });
  order.forEach((place, i) => {
    winners[0][place].players[1] = ids[winners[0].length + i] ?? 0;
  });
  for (const match of winners[0]) settle(bracket, match);
  return bracket;
}
const reversed = (number, bits) =>
  Array.from({length: bits}, (_, i) => (number >> i) & 1).reduce((all, bit) => all * 2 + bit, 0);

const find = (bracket, id) => bracket.matches[id - 1];
export const isReady = ({players: [one, other], winner}) => winner === null && Boolean(one && other);
export const readyMatches = (bracket) => bracket.matches.filter(isReady);
export const matchOf = (bracket, player) => readyMatches(bracket).find(({players}) => players.includes(player));
const lastMatch = ({matches, rows: [winners]}) => matches[winners.at(-1)[0] - 1];
/** None before all is decided; 0: nobody came to the last match. */
export const champion = (bracket) => lastMatch(bracket).winner ?? undefined;

/** winner: 0 if nobody goes on from there. missed: who of both has not come. */
export function decide(bracket, match, winner, missed = [false, false]) {
  Object.assign(match, {winner, missed});
  const loser = (winner && match.players.find((player) => player && player !== winner)) || 0;
  const isFinal = bracket.isDouble && match === lastMatch(bracket);
  if (isFinal && bracket.isReset && match.side !== SIDES.extra && winner && winner === match.players[1]) {
    const again = {
      id: bracket.matches.length + 1,
      side: SIDES.extra,
      players: [...match.players],
      winner: null,
      missed: [false, false],
    };
    bracket.matches.push(again);
    bracket.rows[0].push([again.id]);
    return settle(bracket, again);
  }
  for (const [way, player] of [
    [match.to, winner],
    [match.fallsTo, loser],
  ]) {
    if (!way) continue;
    const next = find(bracket, way.match);
    next.players[way.place] = player;
    settle(bracket, next);
  }
}
/** Nobody waits for somebody who will not come. */
function settle(bracket, match) {
  const [one, other] = match.players;
  if (match.winner === null && one !== null && other !== null && !(one && other)) decide(bracket, match, one || other);
}

/**
 * As devices read it: {"1": the winners' rows, "2": the others'}. describe(id): a person. roomOf(match): where one can
 * look on.
 */
export function tell(bracket, describe, roomOf) {
  const row = (ids) =>
    ids.map((id) => {
      const match = find(bracket, id);
      const {
        to,
        players: [one, other],
        winner,
        missed,
        side,
      } = match;
      const isFinal = side === SIDES.winners && !to;
      return {
        matching_id: id,
        winner_parent_matching_id: to?.match ?? 0,
        winner_parent_matching_viewer_id_suffix: (to?.place ?? -1) + 1,
        status: winner === null ? OPEN : DECIDED,
        viewer_id1: one ?? 0,
        viewer_id2: other ?? 0,
        winner_viewer_id: winner ?? 0,
        display_room_id: Number(roomOf(match) ?? 0),
        is_force_lose1: Number(missed[0]),
        is_force_lose2: Number(missed[1]),
        side_type: side,
        is_show_one_more_win: Number(bracket.isReset && isFinal),
        user1: one ? describe(one) : null,
        user2: other ? describe(other) : null,
      };
    });
  const rows = (list) => Object.fromEntries(list.map((ids, i) => [i + 1, row(ids)]));
  const [winners, losers] = bracket.rows;
  return {1: rows(winners), ...(losers.length && {2: rows(losers)})};
}
