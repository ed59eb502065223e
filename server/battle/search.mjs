// Finds opponents. A device asks every two seconds. After three requests in vain, the client plays against the computer.
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {isPlayed} from '../decks/formats.mjs';
import {deckOf} from '../decks/rules.mjs';

import {CARD_MASTER, MATCHING} from './codes.mjs';

const SUCCESS = 1;
// Seconds.
const RETRY = 2; // between two requests of a device
const LONGEST_SEARCH = 60; // after which a device gives up
const ABANDONED = 10; // without a request: the player has stopped searching
const ABSENT = 180; // for which nobody is paired with a player who hasn't come to two battles in a row

/** The stages that a player has switched off, if the player uses this choice at all. */
export const hiddenBy = ({excluded_field_id_list: hidden, use_stage_select: isUsed = 1}) =>
  Number(isUsed) ? [hidden ?? []].flat().map(Number) : [];

export class Search {
  questions = 3; // requests without an opponent, after which the computer plays
  #seekers = new Map(); // by viewer id: {pool, deck, hiddenStages, seen, questions, battle}; battle: set once found
  #absentUntil = new Map(); // by viewer id: a time, or 0 after the first battle to which the player hasn't come

  constructor(battles) {
    this.battles = battles;
  }

  /** The first absence has no effect, because the player may have stopped searching in that very moment. */
  noteAbsence(viewerId, isAbsent) {
    const until = this.#absentUntil.has(viewerId) ? this.battles.server.clock.now() + ABSENT : 0;
    if (isAbsent) this.#absentUntil.set(viewerId, until);
    else this.#absentUntil.delete(viewerId);
  }
  /** A deck from the player's own list. In a format that isn't played any more, ranks wouldn't count. */
  #listedDeck(format, player, number) {
    const {server} = this.battles;
    if (!isPlayed(server, format)) throw new Refused(EVENT_OVER);
    return deckOf(server, player, format, number);
  }

  /** Makes a request by which players search. Battles.matching describes the options. */
  request({
    kind,
    format,
    deckOf: findDeck = (...choice) => this.#listedDeck(format, ...choice),
    firstState = MATCHING.waiting,
    atStake = () => ({}),
  }) {
    const pool = `${kind} ${format}`;
    return (player, request, client) => {
      const {deck_no: number, need_init: isNew} = request;
      const id = player.viewer_id;
      const before = this.#seekers.get(id);
      const answer = (state, battleId) => ({
        matching_state: state,
        timeout_period: LONGEST_SEARCH,
        retry_period: RETRY,
        ...(battleId && {
          battle_id: battleId,
          node_server_url: client.host,
          card_master_id: CARD_MASTER,
          mission_parameter: this.battles.server.rows('counted'),
          ...atStake(player, client),
        }),
      });
      if (!isNew && before?.pool === pool && this.battles.live(before.battle)) {
        this.#seekers.delete(id);
        return answer(MATCHING.foundAsOwner, before.battle);
      }
      const forfeited = this.battles.last(player).leaveOtherDevice();
      const deck = findDeck(player, number);
      // Without a deck, the player can't search and so forfeits nothing: the request is refused. In a run, the battle on
      // the other device may have been the last one, which is why there is no deck.
      if (!deck && forfeited)
        throw new Refused(SUCCESS, answer(forfeited === kind ? MATCHING.inBattle : MATCHING.illegal));
      if (!deck) return answer(MATCHING.illegal);
      if (!this.#leaveLastBattle(player, isNew || before?.battle)) return answer(MATCHING.waiting);
      const questions = 1 + (isNew || before?.pool !== pool ? 0 : before.questions);
      const seeker = {pool, deck, hiddenStages: hiddenBy(request), seen: this.battles.server.clock.now(), questions};
      const opponent = this.#findFor(id, seeker);
      if (!opponent && questions < this.questions) {
        this.#seekers.set(id, seeker);
        return answer(questions === 1 ? firstState : MATCHING.waiting);
      }
      this.#seekers.delete(id);
      if (opponent) return answer(MATCHING.found, this.#pair(player, seeker, opponent, {kind, format}));
      const {hiddenStages} = seeker;
      return answer(MATCHING.computer, this.battles.againstComputer(player, deck, {kind, format, hiddenStages}));
    };
  }
  /**
   * A new search only begins once the device has closed the line to the last battle, which the player forfeits by that.
   * Returns false if the request belongs to an earlier search. It may arrive when its player already plays, or has been
   * found.
   */
  #leaveLastBattle(player, isNewSearch) {
    const last = this.battles.last(player);
    if (last.isPlaying || (last.live?.isRunning && !isNewSearch)) return false;
    if (last.live && isNewSearch) last.settle();
    return true;
  }
  #pair(player, {deck, hiddenStages}, [opponentId, opponent], rules) {
    const seats = [
      {player: this.battles.server.players.get(opponentId), deck: opponent.deck},
      {player, deck},
    ];
    // The opponent's next request asks for it.
    opponent.battle = this.battles.pair(seats, {...rules, hiddenStages: [...hiddenStages, ...opponent.hiddenStages]});
    return opponent.battle;
  }
  /** Returns [viewer id, seeker], or nothing. */
  #findFor(id, {pool, seen: now}) {
    for (const [seekerId, {battle, seen}] of this.#seekers)
      if (now - seen > (battle ? LONGEST_SEARCH : ABANDONED)) this.#seekers.delete(seekerId);
    const isAbsent = (viewerId) => this.#absentUntil.get(viewerId) > now;
    const isPlaying = (viewerId) => this.battles.last(this.battles.server.players.get(viewerId)).isPlaying;
    if (isAbsent(id)) return undefined;
    return [...this.#seekers].find(
      ([seekerId, seeker]) =>
        seekerId !== id && seeker.pool === pool && !seeker.battle && !isAbsent(seekerId) && !isPlaying(seekerId),
    );
  }
}
