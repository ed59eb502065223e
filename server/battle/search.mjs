// Players who look for somebody to play with. Whoever has asked three times in vain meets the computer.
import {deckOf, FORMATS, isPlayed} from '../api/decks.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';

const STATE = {illegal: 3001, waiting: 3003, found: 3004, foundAsOwner: 3007, inBattle: 3009, computer: 3011};
const SUCCESS = 1;
const CARD_MASTER = 1;
const SEARCH = 60;
const RETRY = 2;
const GONE = 10; // seconds: a search, between two requests, until nobody asks any more
const AWAY = 180; // so long nobody else has to wait for who was found twice and came neither time

/** The stages that he has switched off, if he uses such a choice at all. */
export const hiddenBy = ({excluded_field_id_list: hidden, use_stage_select: isUsed = 1}) =>
  Number(isUsed) ? [hidden ?? []].flat().map(Number) : [];

export class Search {
  questions = 3; // whoever has asked so often meets the computer
  #asking = new Map(); // viewer id: {pool, deck, hiddenStages, seen, questions, battle}; battle: he has been found
  #absent = new Map(); // viewer id: until when nobody is paired with him; 0: he didn't come, but only once

  constructor(battles) {
    this.battles = battles;
  }

  /** Once, he may have stopped his search just as he was found. */
  noteAbsence(viewerId, isAbsent) {
    const until = this.#absent.has(viewerId) ? this.battles.server.clock.now() + AWAY : 0;
    if (isAbsent) this.#absent.set(viewerId, until);
    else this.#absent.delete(viewerId);
  }
  /** One of his list. His ranks in a format that isn't played would count for nothing any more. */
  #listed(format, player, number) {
    const {server} = this.battles;
    if (!isPlayed(server, format)) throw new Refused(EVENT_OVER);
    return deckOf(server, player, format, number);
  }

  /** The request by which players look for each other, as Battles.matching describes it. */
  request({
    kind,
    format,
    deckOf: findDeck = (...asked) => this.#listed(format, ...asked),
    patience = STATE.waiting,
    atStake = () => ({}),
  }) {
    const pool = `${kind} ${format}`;
    return (player, asked, client) => {
      const answer = (state, id) => ({
        matching_state: state,
        timeout_period: SEARCH,
        retry_period: RETRY,
        ...(id && {
          battle_id: id,
          node_server_url: client.host,
          card_master_id: CARD_MASTER,
          mission_parameter: this.battles.server.rows('counted'),
          ...atStake(player, client),
        }),
      });
      const {deck_no: number, need_init: isNew} = asked;
      const id = player.viewer_id;
      const own = this.#asking.get(id);
      if (!isNew && own?.pool === pool && this.battles.live(own.battle)) {
        this.#asking.delete(id);
        return answer(STATE.foundAsOwner, own.battle);
      }
      const forfeited = this.battles.last(player).leaveOtherDevice();
      const deck = findDeck(player, number);
      // Without a deck he can't search, so he forfeits nothing: the request is refused. In a run that may be because
      // the battle on the other device was its last one.
      if (!deck && forfeited) throw new Refused(SUCCESS, answer(forfeited === kind ? STATE.inBattle : STATE.illegal));
      if (!deck) return answer(STATE.illegal);
      // A question of an earlier search may come late, when he plays already, or may have found an opponent. A new
      // search only begins after the line to the last battle is closed, and forfeits it.
      const last = this.battles.last(player);
      const isAnother = isNew || own?.battle;
      if (last.isPlaying || (last.live?.isRunning && !isAnother)) return answer(STATE.waiting);
      if (last.live && isAnother) last.settle();
      const seeker = {pool, deck, hiddenStages: hiddenBy(asked), seen: this.battles.server.clock.now()};
      const found = this.#findFor(id, seeker);
      const questions = 1 + (isNew || own?.pool !== pool ? 0 : own.questions);
      if (!found && questions < this.questions) {
        this.#asking.set(id, {...seeker, questions});
        return answer(questions === 1 ? patience : STATE.waiting);
      }
      this.#asking.delete(id);
      const {hiddenStages} = seeker;
      if (!found)
        return answer(STATE.computer, this.battles.againstComputer(player, deck, {kind, format, hiddenStages}));
      const [otherId, other] = found;
      other.battle = this.battles.pair(
        [
          {player: this.battles.server.players.get(otherId), deck: other.deck},
          {player, deck},
        ],
        {kind, format, hiddenStages: [...hiddenStages, ...other.hiddenStages]},
      );
      return answer(STATE.found, other.battle);
    };
  }
  /** Whoever has been found has yet to hear it. */
  #findFor(id, {pool, seen: now}) {
    for (const [one, {battle, seen}] of this.#asking)
      if (now - seen > (battle ? SEARCH : GONE)) this.#asking.delete(one);
    const isThere = (one) => !(this.#absent.get(one) > now);
    const isPlaying = (one) => this.battles.last(this.battles.server.players.get(one)).isPlaying;
    return isThere(id)
      ? [...this.#asking].find(
          ([one, other]) => one !== id && other.pool === pool && !other.battle && isThere(one) && !isPlaying(one),
        )
      : undefined;
  }
}
