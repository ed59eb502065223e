// All messages of a battle. Players who come back, replays and spectators read them.
//
// {id, kind, format, fieldId, seed, first, begun, master, sides: [{viewerId, classId, info, cards, seed}], messages}
// - master: hash of all cards at that time. With other cards, the same messages would be another battle.
// - messages: {at, isOwn, time, message}. at: whose device, 0 or 1; isOwn: it has sent the message, else received it.
//   What a device has received is all that its player may know of the opponent.
// - isForOnlookers: only spectators get this message. whole: its value for spectators who may see both hands.
import {CARD_MASTER} from './codes.mjs';

export const BATTLE_TYPES = {free: 3, rank: 4, room: 6, two_pick: 11, colosseum: 21, sealed: 32, competition: 42};
const CATEGORY = 1;

const side = (info, place) =>
  Object.fromEntries(
    Object.entries({
      vid: info.viewerId,
      name: info.userName,
      charaId: info.charaId,
      classId: info.classId,
      subclassId: info.subclassId,
      rotationId: info.rotationId,
      chaosId: info.chaosId,
      emblemId: info.emblemId,
      degreeId: info.degreeId,
      countryCode: info.country_code,
      sleeveId: info.sleeveId,
      battlePoint: info.battlePoint,
      masterPoint: info.masterPoint,
      rank: info.rank,
      isMasterRank: Number(info.isMasterRank),
      isOfficial: Number(info.isOfficial),
    })
      .filter(([, value]) => value !== undefined)
      .map(([key, value]) => [`${key}${place}`, value]),
  );

/** What the game needs to show a battle before its first message. self, opponent: the infos of both players. */
export const sidesOf = ({id, kind, format, seed, fieldId, self, opponent}) => ({
  battleId: Number(id),
  battle_type: BATTLE_TYPES[kind],
  deck_format: format,
  card_master_id: CARD_MASTER,
  seed: seed ?? self.seed,
  fieldId: fieldId ?? self.fieldId,
  ...side(self, 1),
  ...side(opponent, 2),
});

/** The battle as the device of player `at` saw it. seesBoth: with what was hidden from that device. */
export function seenBy(history, at, isSpectator = false, seesBoth = false) {
  const {first, messages, sides} = history;
  const self = sides[at];
  const opponent = sides[1 - at];
  return {
    ...sidesOf({
      ...history,
      self: {...self.info, viewerId: self.viewerId},
      opponent: {...opponent.info, viewerId: opponent.viewerId},
    }),
    firstTurn: sides[first].viewerId,
    deck1: self.cards.map((cardId, i) => ({idx: i + 1, cardId})),
    oppoDeckCount: opponent.cards.length,
    idxChangeSeed: self.seed,
    playlist: messages
      .filter((entry) => entry.at === at && (isSpectator || !entry.isForOnlookers))
      .map(({isOwn, time, whole, message: {uri, ...said}}, i) => ({
        uri,
        ...said, // comes first, because a forged message may have members of the same names
        seq: i + 1,
        cat: CATEGORY,
        vid: (isOwn ? self : opponent).viewerId,
        time,
        ...(seesBoth && whole && {value: whole}),
        // Cards that are added to a deck swap numbers with others there, by this seed.
        ...(seesBoth && uri === 'Ready' && {oppoIdxChangeSeed: opponent.seed}),
      })),
  };
}
