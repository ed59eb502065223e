// Replays of battles between players: the list and the recordings. Only the latest ones of each player are stored.
import {BATTLE_TYPES, seenBy} from '../battle/history.mjs';

const MOST_REPLAYS = 30;
const MOST_DAYS = 30;
const NO_SUB_CLASS = 10;
const NO_CONTEST = 2;

const placeOf = ({sides}, id) => sides.findIndex(({viewerId}) => viewerId === id);
/** A battle as lists show it to one of its players. */
export const describeReplay = (battleId, {kind, format, rule, begun, outcomes, sides}, viewerId) => {
  const at = placeOf({sides}, viewerId);
  const self = sides[at].info;
  const opponent = sides[1 - at].info;
  return {
    battle_id: battleId,
    battle_type: rule?.battle_type ?? BATTLE_TYPES[kind] ?? BATTLE_TYPES.free,
    deck_format: rule?.deck_format ?? format,
    two_pick_type: rule?.two_pick_type ?? 0,
    battle_start_time: begun,
    class_id: self.classId,
    sub_class_id: self.subclassId ?? NO_SUB_CLASS,
    is_win: Number(outcomes[at] === 1),
    opponent_name: opponent.userName,
    opponent_class_id: opponent.classId,
    opponent_sub_class_id: opponent.subclassId ?? NO_SUB_CLASS,
    opponent_country_code: opponent.country_code,
    opponent_emblem_id: String(opponent.emblemId),
    opponent_degree_id: String(opponent.degreeId),
    rotation_id: self.rotationId ?? null,
    opponent_rotation_id: opponent.rotationId ?? null,
  };
};
/**
 * The full recording as the player saw it. Returns {} if it is too old, or if cards have changed since, because they
 * would change the battle. The client then says that the replay isn't available.
 */
export const replayOf = (battles, battleId, viewerId) => {
  const history = battles.history(battleId);
  const at = history ? placeOf(history, viewerId) : -1;
  const {master = battles.server.cards().hash} = history ?? {};
  return at < 0 || master !== battles.server.cards().hash ? {} : seenBy(history, at, true);
};

export default ({battles, clock, players, store}) => {
  /** Ids of the player's battles, latest last. Earlier versions stored no lists. */
  const listOf = ({replays, viewer_id: id}) =>
    (replays.ids ??= store
      .list('replay')
      .filter(([, battle]) => placeOf(battle, id) >= 0)
      .map(([battleId]) => battleId));
  const remove = (id) => {
    for (const kind of ['replay', 'history']) store.remove(kind, id);
  };
  /** Adds a battle to the lists of its players, and deletes battles that are in no list any more. */
  const add = (name) => {
    const id = Number(name);
    const playersOf = (battle) =>
      (store.get('replay', battle)?.sides ?? [])
        .map(({viewerId}) => viewerId)
        .filter((viewerId) => players.hasDevice(viewerId))
        .map((viewerId) => players.get(viewerId));
    for (const player of playersOf(id)) {
      const all = [...listOf(player).filter((battleId) => battleId !== id), id];
      player.replays.ids = all.slice(-MOST_REPLAYS);
      for (const old of all.slice(0, -MOST_REPLAYS))
        if (!playersOf(old).some((player) => listOf(player).includes(old))) remove(old);
    }
  };
  return {
    newcomer: () => ({}),
    replays: {add}, // used by server/battle
    requests: {
      'replay/info': (player) => {
        // A no-contest is left out, because the list would call it a defeat. So is a battle that `admin/replay` has given
        // to another player.
        const counts = ([, battle]) =>
          battle && placeOf(battle, player.viewer_id) >= 0 && !battle.outcomes.includes(NO_CONTEST);
        const recorded = listOf(player)
          .map((id) => [id, store.get('replay', id)])
          .filter(counts)
          .reverse();
        recorded.sort(([, {begun: a}], [, {begun: b}]) => (a < b) - (a > b));
        return {
          replay_list: recorded
            .slice(0, MOST_REPLAYS)
            .map(([battleId, battle]) => describeReplay(battleId, battle, player.viewer_id)),
          feature_maintenance_list: [],
        };
      },
      'replay/detail': ({viewer_id: id}, {battle_id: battleId}) => replayOf(battles, battleId, id),
    },
    dayEnds: () => {
      for (const [id, {day}] of store.list('replay')) if (day < clock.today() - MOST_DAYS) remove(id);
    },
    admin: {
      // Adds a battle to the player's list: one that was recorded elsewhere, or with has_played a battle of others, as
      // if the player had been the first of them.
      'POST replay': ({
        viewer_id: id,
        battle_id: battleId,
        class_id: classId = 1,
        opponent_class_id: opponentClass = 2,
        name = 'Veerle',
        is_win: isWon = 1,
        has_played: isReal,
      }) => {
        if (isReal) {
          const replay = store.get('replay', battleId);
          const history = battles.history(battleId);
          replay.sides[0].viewerId = history.sides[0].viewerId = id;
          store.put('replay', battleId, {...replay, begun: clock.text()});
          store.put('history', battleId, history);
          return add(battleId);
        }
        const info = {
          userName: name,
          country_code: 'NLD',
          emblemId: 100000000,
          degreeId: 300001,
          charaId: opponentClass,
          sleeveId: 3000011,
          rank: 1,
        };
        store.put('replay', battleId, {
          kind: 'free',
          format: 1,
          begun: clock.text(),
          day: clock.today(),
          outcomes: [isWon, 1 - isWon],
          sides: [
            {viewerId: id, info: {...info, classId: classId}},
            {viewerId: 1, info: {...info, classId: opponentClass}},
          ],
        });
        return add(battleId);
      },
    },
  };
};
