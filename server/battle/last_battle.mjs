// What a player's last battle means for that player, until the result is told. All questions about it are answered
// here: is he playing, on which device, is a result pending? An earlier battle also ends here, before another begins.
import {seenBy, sidesOf} from './history.mjs';
import {isLostByAbsence, OUTCOME, outcomeOf, RESULT} from './results.mjs';

const ALREADY_REPORTED = 3502;
const EXPERIENCE = {[OUTCOME.lost]: 50, [OUTCOME.won]: 150, [OUTCOME.noContest]: 0};

// States, and the event that leads to the next one:
// - none: no battle, or its result is told. An opponent is found, or the computer plays: coming.
// - coming: the battle hasn't begun. Both devices are ready: running. A player leaves or is late: calledOff.
// - running: the battle ends: over.
// - over: the result is pending. The device reports the battle, or the player begins something else: none.
// - calledOff: it never began, and counts for nothing.
export class LastBattle {
  constructor(battles, player, battle = player.battle) {
    const {server} = battles;
    const {id, kind, answer} = battle;
    const {viewer_id: viewerId, device: shortId} = player;
    const kept = id && !answer ? server.store.get('battle', id) : undefined;
    const live = kept && battles.live(id);
    const seat = kept && (live?.seats ?? server.lines.seats(id)).find((one) => one.viewerId === viewerId);
    const hasBegun = kept?.isBegun || live?.hasBegun;
    const isOver = live ? live.results : kept?.results;
    Object.assign(this, {battles, server, player, battle, kept, live, kind});
    this.state = !kept ? 'none' : hasBegun ? (isOver ? 'over' : 'running') : isOver ? 'calledOff' : 'coming';
    this.isPlaying = !isOver && seat?.status === 'ONLINE'; // or on the way into the battle
    this.isOnThisDevice =
      live && seat.udid ? seat.udid === server.players.device(shortId)?.udid : (kept?.device ?? shortId) === shortId;
  }
  get isPending() {
    return this.state === 'running' || this.state === 'over';
  }
  get isOnOtherDevice() {
    return this.isPlaying && !this.isOnThisDevice;
  }
  /** After a restart of the program. Another device may have kept an older battle. */
  get canResume() {
    return this.state === 'running' && this.isOnThisDevice;
  }
  /**
   * Also after a sign-in on another device: only this device knows how a battle against the computer has ended, and
   * whoever has played to the end against a player waits for the result here.
   */
  get canReport() {
    return this.isOnThisDevice && Boolean(this.kept?.isOnDevice || this.live?.results);
  }
  /** Is it played on that line now? */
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
   * The player doesn't go on with it. A battle that still runs is lost, unless new cards have come: no device could go
   * on with it then. Answers the result; none if no battle was pending.
   */
  settle() {
    this.forfeit();
    if (!this.isPending) return undefined;
    const {kept, kind, server} = this;
    if (kept.isOnDevice && kept.cards && kept.cards !== server.cards().hash) kept.results ??= [RESULT.noContest];
    // The opponent has won all the same. In a room both have one score, so there it is a defeat.
    if (kept.hasOldCards && kind !== 'room')
      kept.results = kept.results.map((result) => (isLostByAbsence(result) ? RESULT.noContest : result));
    return this.#count(0, false).battle_result;
  }
  /**
   * For each request that begins something else, or gives up a run. A battle that is over counts now. One that is
   * played on another device is forfeited. If the request is refused, nothing of this has happened, so call it at any
   * point. Answers the kind of the battle that was forfeited.
   */
  leaveOtherDevice() {
    const {kind, player, state} = this;
    const isForfeited = !this.isOnThisDevice && (state === 'coming' || state === 'running');
    if (!player.device || (!isForfeited && state !== 'over')) return undefined;
    this.settle();
    player.hasForfeited ||= isForfeited;
    return isForfeited ? kind : undefined;
  }

  /** The device reports the battle. It counts once. The device's own result only counts against the computer. */
  report({total_turn: turns, battle_result: isWon, is_retire: isRetired}) {
    const {answer, changed = []} = this.battle;
    if (!answer) return this.#count(Number(turns), Number(isWon) && !Number(isRetired));
    // A second report gets the same answer, with the player's goods as they are now.
    this.server.goods.give(this.player, ...changed.map((one) => ({...one, number: 0})));
    return {code: ALREADY_REPORTED, data: answer};
  }
  #count(turns, hasWonOnDevice) {
    const {battle, battles, kept, kind, live, player} = this;
    this.forfeit(); // a device that reports a running battle has left it
    if (live) kept.results ??= live.results;
    if (kept?.isOnDevice)
      kept.results ??= [(battles.planned.shift() ?? hasWonOnDevice) ? RESULT.retireWin : RESULT.retireWin + 1];
    const outcome = outcomeOf(kept?.results?.[kept.players.indexOf(player.viewer_id)] ?? RESULT.noContest);
    battle.answer = {
      battle_result: outcome,
      ...this.server.battleEnds(player, {
        kind,
        format: battle.format,
        classId: battle.class_id,
        isWon: outcome === OUTCOME.won,
        isNoContest: outcome === OUTCOME.noContest,
        isAgainstComputer: Boolean(kept?.isOnDevice),
        isInArena: Boolean(kept?.isInArena),
        turns,
        experience: kind === 'room' ? 0 : EXPERIENCE[outcome], // friends' battles teach a class nothing
      }),
    };
    battle.changed = [...player.changed.values()];
    return battle.answer;
  }

  /** All that the device needs to go on after a restart of the program. None: the battle is over. */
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
    const own = {...start?.self_info, viewerId};
    const other = {...start?.oppo_info, viewerId: own.oppoId};
    return {
      ...(live ? seenBy(live.history, at) : sidesOf({id, kind, format, own, other})),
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
 * Makes `next` the player's last battle. A late question of an earlier search may have led to it, and then the device
 * never comes: so the battle before stays known.
 */
export function beginNext({battle}, next) {
  const {id, kind, format, class_id: classId, answer} = battle;
  const before = {id, kind, format, class_id: classId};
  Object.assign(battle, {before: answer ? undefined : before, answer: undefined}, next);
}
/** The battle that the device has played: the one before, if it never came to the last one. */
export function playedBattle(battles, player) {
  const {battle} = player;
  const {before, answer} = battle;
  const last = new LastBattle(battles, player);
  if (!before || answer || last.isPending || !new LastBattle(battles, player, before).isPending) return last;
  last.forfeit();
  return new LastBattle(battles, player, Object.assign(battle, before));
}
