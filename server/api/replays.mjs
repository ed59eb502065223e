// Battles between players that are over: the list of the latest ones, and what one of them was made from.
import { Refused } from '../base/refused.mjs';

const TYPES = { free: 3, rank: 4, two_pick: 11, colosseum: 21, sealed: 32, competition: 42 };
const LATEST = 30, DAYS = 30;
const NOT_THERE = 3404, NO_SUB_CLASS = 10;

const seenBy = ({ sides }, viewerId) => (sides[0].viewerId === viewerId ? sides : [...sides].reverse());

export default ({ clock, store }) => ({
  requests: {
    'replay/info': ({ viewer_id: id }) => {
      const own = store.list('replay').filter(([, { sides }]) => sides.some(({ viewerId }) => viewerId === id));
      own.sort(([, a], [, b]) => (a.started < b.started ? 1 : -1));
      return {
        replay_list: own.slice(0, LATEST).map(([battleId, battle]) => {
          const [self, other] = seenBy(battle, id).map(({ info }) => info);
          return {
            battle_id: battleId, battle_type: TYPES[battle.kind] ?? TYPES.free, deck_format: battle.format, battle_start_time: battle.started,
            class_id: self.classId, sub_class_id: self.subclassId ?? NO_SUB_CLASS, is_win: Number(battle.outcomes[battle.sides.findIndex(({ viewerId }) => viewerId === id)] === 1),
            opponent_name: other.userName, opponent_class_id: other.classId, opponent_sub_class_id: other.subclassId ?? NO_SUB_CLASS,
            opponent_country_code: other.country_code, opponent_emblem_id: String(other.emblemId), opponent_degree_id: String(other.degreeId),
          };
        }),
        feature_maintenance_list: [],
      };
    },
    'replay/detail': ({ viewer_id: id }, { battle_id: battleId }) => {
      const battle = store.get('replay', battleId);
      if (!battle?.sides.some(({ viewerId }) => viewerId === id)) throw new Refused(NOT_THERE);
      const side = ({ viewerId, cards, info }, at) => Object.fromEntries(Object.entries({
        vid: viewerId, name: info.userName, charaId: info.charaId, classId: info.classId, subclassId: info.subclassId ?? NO_SUB_CLASS, emblemId: info.emblemId,
        degreeId: info.degreeId, countryCode: info.country_code, sleeveId: info.sleeveId, rank: info.rank, battlePoint: info.battlePoint, masterPoint: info.masterPoint,
        deck: cards.map((cardId, idx) => ({ idx: idx + 1, cardId })),
      }).map(([key, value]) => [`${key}${at + 1}`, value]));
      return {
        battleId, seed: battle.seed, fieldId: battle.fieldId, firstTurn: battle.sides[battle.first].viewerId, deck_format: battle.format, card_master_id: 1,
        ...Object.assign({}, ...seenBy(battle, id).map(side)), playlist: battle.messages ?? [],
      };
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
        kind: 'free', format: 1, fieldId: 1, seed: 1, started: clock.text(), first: 0, day: clock.today(), outcomes: [isWon, 1 - isWon],
        sides: [{ viewerId: id, cards: [], info: { ...info, classId: own } }, { viewerId: 1, cards: [], info: { ...info, classId: other } }],
      });
    },
  },
});
