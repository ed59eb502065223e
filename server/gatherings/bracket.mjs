// The kinds of tournaments, and their brackets. draw() makes the matches, decide() sends their players to the next ones,
// and champion() finds the winner.
//
// `players` of a match has two viewer ids. null: not known yet; 0: nobody, so the other player goes on without a match.
// With a second chance, losers go on in a bracket of their own. Its winner meets the winner of the main bracket in the
// final. If the player with a defeat wins that, a return match follows, if the rules say so.

/** By `tournament_format`, which the client calls eTournamentType. isDouble: with a second chance. */
export const TOURNAMENTS = {1: {isDouble: false}, 2: {isDouble: true}};
export const SIDES = {winners: 1, losers: 2, extra: 3};
const DECIDED = 5;
const OPEN = 1;

/**
 * ids: the players, in random order; format: a key of TOURNAMENTS; isReset: a return match can follow the final. Match
 * number n is matches[n - 1]. rows: numbers of matches, by bracket and round.
 */
export function draw(ids, {format, isReset}) {
  const {isDouble} = TOURNAMENTS[format];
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
      winners[i].forEach((match, place) => lead(match, 'fallsTo', against[winners[i].length - 1 - place], 1)); // so that players don't meet again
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
  // Players without an opponent are spread evenly over the bracket.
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
export const isReady = ({players, winner}) => winner === null && players.every(Boolean);
export const readyMatches = (bracket) => bracket.matches.filter(isReady);
export const matchOf = (bracket, player) => readyMatches(bracket).find(({players}) => players.includes(player));
const lastMatch = ({matches, rows: [winners]}) => matches[winners.at(-1)[0] - 1];
/** The winner of the tournament. Nothing until the last match is decided; 0 if nobody came to it. */
export const champion = (bracket) => lastMatch(bracket).winner ?? undefined;

/** winner: 0 if neither player goes on. missed: has each player missed the match? */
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
/** If one of the places stays empty, the other player goes on without a match. */
function settle(bracket, match) {
  const {players, winner} = match;
  if (winner === null && !players.includes(null) && players.includes(0))
    decide(bracket, match, players.find(Boolean) ?? 0);
}

/**
 * The bracket as devices read it, by SIDES. describe(id): a player; roomOf(match): the room in which it can be watched.
 */
export function describeBracket(bracket, describe, roomOf) {
  const row = (ids) =>
    ids.map((id) => {
      const match = find(bracket, id);
      const {
        to,
        players: [first, second],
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
        viewer_id1: first ?? 0,
        viewer_id2: second ?? 0,
        winner_viewer_id: winner ?? 0,
        display_room_id: Number(roomOf(match) ?? 0),
        is_force_lose1: Number(missed[0]),
        is_force_lose2: Number(missed[1]),
        side_type: side,
        is_show_one_more_win: Number(bracket.isReset && isFinal),
        user1: first ? describe(first) : null,
        user2: second ? describe(second) : null,
      };
    });
  const rows = (list) => Object.fromEntries(list.map((ids, i) => [i + 1, row(ids)]));
  const [winners, losers] = bracket.rows;
  return {1: rows(winners), ...(losers.length && {2: rows(losers)})};
}
