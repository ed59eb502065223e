// All battles between devices: who looks for somebody, who plays whom, and how it ended. Whatever kind of battle it is, its
// subject takes `matching` and `finish` as its requests.
import { randomInt, randomUUID } from 'node:crypto';
import { deckOf } from '../api/decks.mjs';
import { saltedMd5 } from '../base/cipher.mjs';
import { Battle, RESULT } from './battle.mjs';
import { Referees } from './referees.mjs';

const MATCHING = { illegal: 3001, waiting: 3003, found: 3004, foundAsOwner: 3007 };
const SEARCH = 60, RETRY = 2, GONE = 10;       // seconds: a search, between two requests, until nobody asks any more
const KEPT = 120;                              // seconds for which a device may still ask how it ended
const ALREADY = 3502, UNMATCHED = 30211;
const CARD_MASTER = 1;
const TOLD = { lost: 0, won: 1, noContest: 2 };
const EXPERIENCE = { [TOLD.lost]: 50, [TOLD.won]: 150, [TOLD.noContest]: 0 };
const FORMATS_WITH_RANKS = [1, 2, 4, 5];

const toldOf = (result) => (result <= RESULT.invalid ? TOLD.noContest : result % 2 && result !== 999 ? TOLD.won : TOLD.lost);

export class Battles {
  #live = new Map();
  #searching = new Map();  // viewer id: {pool, deck, hiddenStages, seen, battle}

  constructor(server, content) {
    this.server = server;
    this.referees = new Referees(content);
  }

  // ---- the way into a battle
  /** What both devices are told of a player. */
  #describe(player, { deck, format }) {
    const { account, classes, ranks } = player, chosen = classes.leaders[deck.class_id];
    const { rank, is_master_rank: isMaster, battle_point: points, master_point: masterPoints } = ranks.formats[FORMATS_WITH_RANKS.includes(format) ? format : 1];
    return {
      viewerId: player.viewer_id, classId: deck.class_id, cards: deck.cards,
      info: {
        userName: account.name, country_code: account.country_code, emblemId: account.emblem_id, degreeId: account.degree_id, isOfficial: false,
        classId: deck.class_id, charaId: deck.leader_skin_id || chosen?.skin || deck.class_id, sleeveId: deck.sleeve_id,
        rank, isMasterRank: isMaster, battlePoint: points, masterPoint: masterPoints,
      },
    };
  }
  /** seats: [{player, deck}, …] of two players. Answers the battle's id. */
  pair(seats, { kind, format, hiddenStages = [], ...more }) {
    const { cards, clock, lines, store } = this.server;
    const players = seats.map(({ player, deck }) => this.#describe(player, { deck, format }));
    const id = String(store.add('battle', { players: players.map(({ viewerId }) => viewerId), day: clock.today() }));
    for (const { player, deck } of seats) Object.assign(player.battle, { id, kind, class_id: deck.class_id, answer: undefined });
    const wanted = cards().stages.filter((stage) => !hiddenStages.includes(Number(stage))), stages = wanted.length ? wanted : cards().stages;
    this.#live.set(id, new Battle({
      id, players, fieldId: Number(stages[randomInt(stages.length)]), clock, lines, referees: this.referees, ...more,
      onEnd: (results) => this.#ended(id, results),
    }));
    return id;
  }
  #ended(id, results) {
    const { clock, store } = this.server;
    store.change(() => {
      const kept = store.get('battle', id);
      if (kept) kept.results ??= results;
    });
    clock.after(KEPT, () => {
      this.#live.get(id)?.seats.forEach((seat) => seat.leave());
      this.#live.delete(id);
    });
  }
  /** He goes elsewhere: whoever he still plays with has won. */
  #leave(player) {
    const live = this.#live.get(player.battle.id), seat = live?.seats.find(({ viewerId }) => viewerId === player.viewer_id);
    if (seat) live.take(seat, 'Leave', {});
  }

  /** The request by which players look for each other. */
  matching({ kind, format }) {
    const pool = `${kind} ${format}`;
    return (player, { deck_no: number, need_init: isNew, excluded_field_id_list: hidden }, { host }) => {
      const { cards, clock, players } = this.server;
      const answer = (state, id) => ({
        matching_state: state, timeout_period: SEARCH, retry_period: RETRY,
        ...(id && { battle_id: id, node_server_url: host, card_master_id: CARD_MASTER }),
      });
      const own = this.#searching.get(player.viewer_id);
      if (own?.battle && !isNew) {
        this.#searching.delete(player.viewer_id);
        return answer(MATCHING.foundAsOwner, own.battle);
      }
      const deck = deckOf(cards(), player, format, number);
      if (!deck) return answer(MATCHING.illegal);
      if (isNew) this.#leave(player);
      const now = clock.now(), hiddenStages = [hidden ?? []].flat().map(Number);
      for (const [id, { seen }] of this.#searching) if (now - seen > GONE) this.#searching.delete(id);
      const [otherId, other] = [...this.#searching].find(([id, one]) => id !== player.viewer_id && one.pool === pool && !one.battle) ?? [];
      if (!other) {
        this.#searching.set(player.viewer_id, { pool, deck, hiddenStages, seen: now });
        return answer(MATCHING.waiting);
      }
      this.#searching.delete(player.viewer_id);
      other.battle = this.pair([{ player: players.get(otherId), deck: other.deck }, { player, deck }], {
        kind, format, hiddenStages: [...hiddenStages, ...other.hiddenStages],
      });
      return answer(MATCHING.found, other.battle);
    };
  }

  // ---- the end
  /** The request by which a device reports its last battle. It counts once; what it says of the result doesn't. */
  finish({ kind }) {
    return (player, { total_turn: turns }) => {
      const { battleEnds, store } = this.server, { id, kind: played, answer } = player.battle;
      if (played !== kind) return {};
      if (answer) return { code: ALREADY, data: answer };
      const kept = store.get('battle', id), live = this.#live.get(id);
      if (kept && !kept.results) live?.end(RESULT.noContest);
      const told = toldOf(kept?.results?.[kept.players.indexOf(player.viewer_id)] ?? RESULT.noContest);
      const { class_id: classId } = player.battle;
      player.battle.answer = {
        battle_result: told,
        ...battleEnds(player, { kind, classId, isWon: told === TOLD.won, turns: Number(turns), experience: EXPERIENCE[told] }),
      };
      return player.battle.answer;
    };
  }

  // ---- messages
  messages() {
    const take = (uri) => [uri, (seat, said) => {
      const live = this.#live.get(seat.battleId);
      if (live?.seats.includes(seat)) live.take(seat, uri, said);
      else this.#isOver(seat, uri);
    }];
    return {
      ...Object.fromEntries(['InitBattle', 'Loaded', 'Deal', 'Swap', 'TurnStart', 'PlayActions', 'TurnEndActions', 'TurnEnd', 'TurnEndFinal', 'Judge',
        'JudgeResult', 'Retire', 'Echo'].map(take)),
      Connected: (seat) => {
        if (!this.#live.has(seat.battleId)) this.#isOver(seat, 'Connected');
      },
      // What a leader says. Some devices send "-1" once they are back.
      ChatStamp: (seat, { stamp }) => {
        if (/^-?\d{1,4}$/.test(stamp)) seat.opponent?.say({ uri: 'ChatStamp', chatStamp: { stamp: Number(stamp) } });
      },
      hand: () => {},  // what a player points at is for those who watch, not for his opponent
    };
  }
  /** This server doesn't know the battle any more, or never has. */
  #isOver(seat, uri) {
    const kept = this.server.store.get('battle', seat.battleId), at = kept?.players.indexOf(seat.viewerId) ?? -1;
    if (at < 0) return void (uri === 'InitBattle' && seat.say({ uri, resultCode: UNMATCHED }));
    kept.results ??= [RESULT.noContest, RESULT.noContest];
    seat.say({ uri: 'JudgeResult', result: kept.results[at] });
  }

  // ---- for programs without a screen, and for tests
  /** {players: [{viewer_id, class_id}, …]}: two devices play without looking for each other. New ones are told who they are. deck: the
   * place of a deck among those of the sample and, behind them, those for trials. */
  pairDevices({ players: asked, ...more }) {
    const { cards, lines, players } = this.server;
    const seats = asked.map(({ viewer_id: known, class_id: classId, deck: place }) => {
      const device = known ? undefined : players.signUp(randomUUID());
      if (device) players.newSession(device);
      const player = players.get(known ?? device.viewer_id), all = [...cards().decks, ...cards().more_decks];
      const sample = all[place] ?? all.find((deck) => deck.class_id === classId) ?? all[0];
      return { player, device, deck: { sleeve_id: 3000011, leader_skin_id: 0, class_id: sample.class_id, cards: sample.cards } };
    });
    const id = this.pair(seats, { kind: 'free', format: 1, ...more });
    return {
      battle_id: id,
      players: seats.map(({ player, device }) => ({
        viewer_id: player.viewer_id, ...(device && { udid: device.udid, session_id: saltedMd5(device.sid, lines.settings.md5_salt) }),
      })),
    };
  }
  told() {
    return [...this.#live.values()].map(({ id, results, turns }) => ({ battle_id: id, results, turns }));
  }
}
