// Battles between players that are over: the list of the latest ones, and one of them as the player saw it. Of each
// player only those are kept that he is shown.
import {BATTLE_TYPES, seenBy} from '../battle/history.mjs';

const LATEST = 30, DAYS = 30;
const NO_SUB_CLASS = 10, NO_CONTEST = 2;

const placeOf = ({sides}, id) => sides.findIndex(({viewerId}) => viewerId === id);
/** A battle as a list tells it, from one player's side. */
export const describeReplay = (battleId, {kind, format, rule, begun, outcomes, sides}, viewerId) => {
  const at = placeOf({sides}, viewerId), self = sides[at].info, other = sides[1 - at].info;
  return {
    battle_id: battleId,
    battle_type: rule?.battle_type ?? BATTLE_TYPES[kind] ?? BATTLE_TYPES.free,
    deck_format: rule?.deck_format ?? format,
    two_pick_type: rule?.two_pick_type ?? 0,
    battle_start_time: begun,
    class_id: self.classId,
    sub_class_id: self.subclassId ?? NO_SUB_CLASS,
    is_win: Number(outcomes[at] === 1),
    opponent_name: other.userName,
    opponent_class_id: other.classId,
    opponent_sub_class_id: other.subclassId ?? NO_SUB_CLASS,
    opponent_country_code: other.country_code,
    opponent_emblem_id: String(other.emblemId),
    opponent_degree_id: String(other.degreeId),
    rotation_id: self.rotationId ?? null,
    opponent_rotation_id: other.rotationId ?? null,
  };
};
/**
 * All of it, as he saw it; {} if it is over too long ago, or cards have changed since, with which it would be another
 * battle: his device tells him that it can't be seen.
 */
export const replayOf = (battles, battleId, viewerId) => {
  const history = battles.history(battleId), at = history ? placeOf(history, viewerId) : -1;
  const {master = battles.server.cards().hash} = history ?? {};
  return at < 0 || master !== battles.server.cards().hash ? {} : seenBy(history, at, true);
};

export default ({battles, clock, players, store}) => {
  /** The numbers of his battles, the latest last. Earlier versions have kept no lists. */
  const listOf = ({replays, viewer_id: id}) =>
      (replays.ids ??=
           store.list('replay').filter(([, battle]) => placeOf(battle, id) >= 0).map(([battleId]) => battleId));
  const remove = (id) => {
    for (const kind of ['replay', 'history']) store.remove(kind, id);
  };
  /** It joins the lists of those who have played it. What stands in none any more goes. */
  const add = (name) => {
    const id = Number(name);
    const playersOf = (battle) => (store.get('replay', battle)?.sides ?? [])
                                      .map(({viewerId}) => viewerId)
                                      .filter((viewerId) => players.hasDevice(viewerId))
                                      .map((viewerId) => players.get(viewerId));
    for (const player of playersOf(id)) {
      const all = [...listOf(player).filter((one) => one !== id), id];
      player.replays.ids = all.slice(-LATEST);
      for (const old of all.slice(0, -LATEST))
        if (!playersOf(old).some((one) => listOf(one).includes(old))) remove(old);
    }
  };
  return {
    newcomer: () => ({}),
    replays: {add},  // for battles
    requests: {
      'replay/info': (player) => {
        // One that nobody has won doesn't count, and the list would call it a defeat.
        const counts = ([, battle]) => battle && !battle.outcomes.includes(NO_CONTEST),
              own = listOf(player).map((id) => [id, store.get('replay', id)]).filter(counts).reverse();
        own.sort(([, {begun: a}], [, {begun: b}]) => (a < b) - (a > b));
        return {
          replay_list:
              own.slice(0, LATEST).map(([battleId, battle]) => describeReplay(battleId, battle, player.viewer_id)),
          feature_maintenance_list: [],
        };
      },
      'replay/detail': ({viewer_id: id}, {battle_id: battleId}) => replayOf(battles, battleId, id),
    },
    dayEnds: () => {
      for (const [id, {day}] of store.list('replay'))
        if (day < clock.today() - DAYS) remove(id);
    },
    admin: {
      // One that a device has recorded elsewhere joins his list; or, with has_played, one that others have played, as
      // if he had been the first.
      'POST replay': ({
        viewer_id: id,
        battle_id: battleId,
        class_id: own = 1,
        opponent_class_id: other = 2,
        name = 'Veerle',
        is_win: isWon = 1,
        has_played: isReal
      }) => {
        if (isReal) {
          const kept = store.get('replay', battleId), history = battles.history(battleId);
          kept.sides[0].viewerId = history.sides[0].viewerId = id;
          store.put('replay', battleId, {...kept, begun: clock.text()});
          store.put('history', battleId, history);
          return add(battleId);
        }
        const info = {
          userName: name,
          country_code: 'NLD',
          emblemId: 100000000,
          degreeId: 300001,
          charaId: other,
          sleeveId: 3000011,
          rank: 1
        };
        store.put('replay', battleId, {
          kind: 'free',
          format: 1,
          begun: clock.text(),
          day: clock.today(),
          outcomes: [isWon, 1 - isWon],
          sides: [{viewerId: id, info: {...info, classId: own}}, {viewerId: 1, info: {...info, classId: other}}],
        });
        return add(battleId);
      },
    },
  };
};
