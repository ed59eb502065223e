// What both devices of a battle have said and heard, kept once: for who comes back to it, for replays and for those who
// watch.
//     {id, kind, format, fieldId, seed, first, begun, master, sides: [{viewerId, classId, info, cards, seed}],
//      messages}
// `master` is the hash of all cards at that time: with others the same messages are another battle.
// Each of `messages` is {at, isOwn, time, message}: said by the device of player `at`, or, unless isOwn, heard by it.
// What one of them has heard of the other one is all that may be shown of him. What is only for those who look on is
// marked `isForOnlookers`; `whole` is for those of them who may see both hands.
export const BATTLE_TYPES = {free: 3, rank: 4, room: 6, two_pick: 11, colosseum: 21, sealed: 32, competition: 42};
const CATEGORY = 1;
const CARD_MASTER = 1; // of messages of a battle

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

/** Who plays whom, where and what for. own, other: what is told of both. */
export const sidesOf = ({id, kind, format, seed, fieldId, own, other}) => ({
  battleId: Number(id),
  battle_type: BATTLE_TYPES[kind],
  deck_format: format,
  card_master_id: CARD_MASTER,
  seed: seed ?? own.seed,
  fieldId: fieldId ?? own.fieldId,
  ...side(own, 1),
  ...side(other, 2),
});

/**
 * The battle as the device of player `at` saw it, and nothing that was hidden from it, unless he may see both hands.
 */
export function seenBy(history, at, isOnlooker = false, seesBoth = false) {
  const {first, messages, sides} = history;
  const own = sides[at];
  const other = sides[1 - at];
  return {
    ...sidesOf({
      ...history,
      own: {...own.info, viewerId: own.viewerId},
      other: {...other.info, viewerId: other.viewerId},
    }),
    firstTurn: sides[first].viewerId,
    deck1: own.cards.map((cardId, i) => ({idx: i + 1, cardId})),
    oppoDeckCount: other.cards.length,
    idxChangeSeed: own.seed,
    playlist: messages
      .filter((one) => one.at === at && (isOnlooker || !one.isForOnlookers))
      .map(({isOwn, time, whole, message: {uri, ...said}}, i) => ({
        uri,
        ...said, // first, as a device may say what it likes
        seq: i + 1,
        cat: CATEGORY,
        vid: (isOwn ? own : other).viewerId,
        time,
        ...(seesBoth && whole && {value: whole}),
        // New cards in a deck change numbers with others there, by this seed.
        ...(seesBoth && uri === 'Ready' && {oppoIdxChangeSeed: other.seed}),
      })),
  };
}
