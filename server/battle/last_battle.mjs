// What a player's last battle means for that player, until the device knows its result. All questions about it are
// answered here: is the player still playing, on which device, is a result pending?
//
// What becomes of a battle that the player has left:
// - The player resumes it after a restart of the program: it goes on.
// - The player declines that, goes home, or reports the battle though it still runs: lost.
// - The player begins a search, a room or a run on another device: lost, unless that request is refused.
// - The battle ends meanwhile: the result waits for the player's next request that needs it.
// - New cards have come: an absent player hasn't lost, though the opponent has won.
import {seenBy, sidesOf} from './history.mjs';
import {isLostByAbsence, OUTCOME, outcomeOf, RESULT} from './results.mjs';

const ALREADY_REPORTED = 3502;
const EXPERIENCE = {[OUTCOME.lost]: 50, [OUTCOME.won]: 150, [OUTCOME.noContest]: 0};

// `state`, and what leads to the next one:
// - none: there is no battle, or the device knows its result. Next: coming, with an opponent or the computer.
// - coming: the battle hasn't begun. Next: running, if both devices are ready; calledOff, if a player leaves or is late.
// - running. Next: over.
// - over: the result is pending. Next: none, if the device reports the battle or the player begins something else.
// - calledOff: the battle never began, and counts for nothing.
export class LastBattle {
  constructor(battles, player, battle = player.battle) {
    const {server} = battles;
    const {id, kind, answer} = battle;
    const {viewer_id: viewerId, device: shortId} = player;
    const row = id && !answer ? server.store.get('battle', id) : undefined;
    const live = row && battles.live(id);
    const seat = row && (live?.seats ?? server.lines.seats(id)).find((candidate) => candidate.viewerId === viewerId);
    const hasBegun = row?.isBegun || live?.hasBegun;
    const isOver = live ? live.results : row?.results;
    Object.assign(this, {battles, server, player, battle, row, live, kind});
    this.state = !row ? 'none' : hasBegun ? (isOver ? 'over' : 'running') : isOver ? 'calledOff' : 'coming';
    this.isPlaying = !isOver && seat?.status === 'ONLINE'; // or on the way into the battle
    this.isOnThisDevice =
      live && seat.udid ? seat.udid === server.players.device(shortId)?.udid : (row?.device ?? shortId) === shortId;
  }
  get isPending() {
    return this.state === 'running' || this.state === 'over';
  }
  get isOnOtherDevice() {
    return this.isPlaying && !this.isOnThisDevice;
  }
  /** Can the device resume it after a restart of the program? Another device of the player may have an older battle. */
  get canResume() {
    return this.state === 'running' && this.isOnThisDevice;
  }
  /**
   * May this device report it, though the player has signed in on another one since? Only this device knows how a battle
   * against the computer has ended. And a player who has finished a battle here waits for the result here.
   */
  get canReport() {
    return this.isOnThisDevice && Boolean(this.row?.isOnDevice || this.live?.results);
  }
  /** Is it being played on this line, such as a room's? */
  isAt(line) {
    return Boolean(this.live && !this.live.results && this.live.seats[0].battleId === line);
  }

  /** The opponent wins, if the battle still runs. */
  forfeit() {
    const {
      live,
      player: {viewer_id: id},
    } = this;
    if (live && !live.results) live.Leave(live.sides.findIndex(({viewerId}) => viewerId === id));
  }
  /**
   * The player won't go on with it. A battle that still runs is lost. But if new cards have come, no device could go on
   * with it, so then it isn't. Returns the result, or nothing if no battle was pending.
   */
  settle() {
    this.forfeit();
    if (!this.isPending) return undefined;
    const {row, kind, server} = this;
    if (row.isOnDevice && row.cards && row.cards !== server.cards().hash) row.results ??= [RESULT.noContest];
    // The opponent has won all the same. In a room, both players share one score, so there it stays a defeat.
    if (row.hasOldCards && kind !== 'room')
      row.results = row.results.map((result) => (isLostByAbsence(result) ? RESULT.noContest : result));
    return this.#count(0, false).battle_result;
  }
  /**
   * Call this in each request that begins something else, or gives up a run. A finished battle counts from now on. One
   * that runs on another device is forfeited. If the request is refused, all of this is undone, so call it at any point.
   * Returns the kind of the forfeited battle.
   */
  leaveOtherDevice() {
    const {kind, player, state} = this;
    const isForfeited = !this.isOnThisDevice && (state === 'coming' || state === 'running');
    if (!player.device || (!isForfeited && state !== 'over')) return undefined;
    this.settle();
    player.hasForfeited ||= isForfeited;
    return isForfeited ? kind : undefined;
  }

  /** The device reports the battle. It counts once. The server only believes its result against the computer. */
  report({total_turn: turns, battle_result: isWon, is_retire: isRetired}) {
    const {answer, changed = []} = this.battle;
    if (!answer) return this.#count(Number(turns), Number(isWon) && !Number(isRetired));
    // A second report gets the same answer, with the player's goods as they are now.
    this.server.goods.give(this.player, ...changed.map((goods) => ({...goods, number: 0})));
    return {code: ALREADY_REPORTED, data: answer};
  }
  #count(turns, hasWonOnDevice) {
    const {battle, battles, row, kind, live, player} = this;
    this.forfeit(); // a device that reports a running battle has left it
    if (live) row.results ??= live.results;
    if (row?.isOnDevice)
      row.results ??= [(battles.planned.shift() ?? hasWonOnDevice) ? RESULT.retireWin : RESULT.retireWin + 1];
    const outcome = outcomeOf(row?.results?.[row.players.indexOf(player.viewer_id)] ?? RESULT.noContest);
    battle.answer = {
      battle_result: outcome,
      ...this.server.battleEnds(player, {
        kind,
        format: battle.format,
        classId: battle.class_id,
        isWon: outcome === OUTCOME.won,
        isNoContest: outcome === OUTCOME.noContest,
        isAgainstComputer: Boolean(row?.isOnDevice),
        isInArena: Boolean(row?.isInArena),
        turns,
        experience: kind === 'room' ? 0 : EXPERIENCE[outcome],
      }),
    };
    battle.changed = [...player.changed.values()];
    return battle.answer;
  }

  /** What the device needs to resume the battle after a restart of the program; nothing if the battle is over. */
  resumeData(client) {
    if (this.state !== 'running') return undefined;
    const {
      battles,
      battle: {id, kind, format, start},
      live,
      player,
      server,
    } = this;
    const {viewer_id: viewerId} = player;
    const at = live?.sides.findIndex((side) => side.viewerId === viewerId);
    const seat = live ? live.seats[at] : server.lines.seat(id, {viewerId});
    const {received, sent} = seat;
    seat.hangUp();
    const self = {...start?.self_info, viewerId};
    const opponent = {...start?.oppo_info, viewerId: self.oppoId};
    return {
      ...(live ? seenBy(live.history, at) : sidesOf({id, kind, format, self, opponent})),
      ...battles.rules[kind]?.(player),
      turn_state: live ? Number(live.first !== at) : start.turnState,
      node_server_url: client.host,
      pubSeq1: received,
      playSeq1: sent.length,
      mission_parameter: server.rows('counted'),
    };
  }
}

/**
 * Makes `next` the player's last battle. A late request of an earlier search may have led to it, and then the device
 * never comes to it. So the previous battle is kept, too.
 */
export function beginNext({battle}, next) {
  const {id, kind, format, class_id: classId, answer} = battle;
  const before = {id, kind, format, class_id: classId};
  Object.assign(battle, {before: answer ? undefined : before, answer: undefined}, next);
}
/** The battle that the device has played: the previous one, if the device never came to the last one. */
export function playedBattle(battles, player) {
  const {battle} = player;
  const {before, answer} = battle;
  const last = new LastBattle(battles, player);
  if (!before || answer || last.isPending || !new LastBattle(battles, player, before).isPending) return last;
  last.forfeit();
  return new LastBattle(battles, player, Object.assign(battle, before));
}
