// Battles between players that are over: the list of the latest ones, and what one of them was made from.
import { Refused } from '../base/refused.mjs';
import { BATTLE_TYPES, seenBy } from '../battle/history.mjs';

const LATEST = 30, DAYS = 30;
const NOT_THERE = 3404, NO_SUB_CLASS = 10;

const ownFirst = ({ sides }, viewerId) => (sides[0].viewerId === viewerId ? sides : [...sides].reverse());

export default ({ battles, clock, store }) => ({
  requests: {
    'replay/info': ({ viewer_id: id }) => {
      const own = store.list('replay').filter(([, { sides }]) => sides.some(({ viewerId }) => viewerId === id));
      own.sort(([, a], [, b]) => (a.begun < b.begun ? 1 : -1));
      return {
        replay_list: own.slice(0, LATEST).map(([battleId, battle]) => {
          const [self, other] = ownFirst(battle, id).map(({ info }) => info);
          return {
            battle_id: battleId, battle_type: BATTLE_TYPES[battle.kind], deck_format: battle.format, battle_start_time: battle.begun,
            class_id: self.classId, sub_class_id: self.subclassId ?? NO_SUB_CLASS, is_win: Number(battle.outcomes[battle.sides.findIndex(({ viewerId }) => viewerId === id)] === 1),
            opponent_name: other.userName, opponent_class_id: other.classId, opponent_sub_class_id: other.subclassId ?? NO_SUB_CLASS,
            opponent_country_code: other.country_code, opponent_emblem_id: String(other.emblemId), opponent_degree_id: String(other.degreeId),
          };
        }),
        feature_maintenance_list: [],
      };
    },
    // What was said is forgotten before the list is.
    'replay/detail': ({ viewer_id: id }, { battle_id: battleId }) => {
      const history = battles.history(battleId), at = history?.sides.findIndex(({ viewerId }) => viewerId === id) ?? -1;
      if (at < 0) throw new Refused(NOT_THERE);
      return seenBy(history, at);
    },
  },
  dayEnds: () => {
    for (const [id, { day }] of store.list('replay')) if (day < clock.today() - DAYS) store.remove('replay', id);
  },
  admin: {
    // One that a device has recorded elsewhere joins his list.
    'POST replay': ({ viewer_id: id, battle_id: battleId, class_id: own = 1, opponent_class_id: other = 2, name = 'Veerle', is_win: isWon = 1 }) => {
      const info = { userName: name, country_code: 'NLD', emblemId: 100000000, degreeId: 300001, charaId: other, sleeveId: 3000011, rank: 1 };
      store.put('replay', battleId, {
        kind: 'free', format: 1, begun: clock.text(), day: clock.today(), outcomes: [isWon, 1 - isWon],
        sides: [{ viewerId: id, info: { ...info, classId: own } }, { viewerId: 1, info: { ...info, classId: other } }],
      });
    },
  },
});
