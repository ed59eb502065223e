// A private room: who sits in it, by which rules they play, and how their series stands. Requests and messages change the same record.
export const RULES = { bo1: 1, bo3: 2, bo5: 3, bo3Ban: 4, bo5Ban: 5 };
export const OPEN_ROOM = 6, ROOM_TWO_PICK = 13, SERIES = [RULES.bo3, RULES.bo5, RULES.bo3Ban, RULES.bo5Ban], BANS = [RULES.bo3Ban, RULES.bo5Ban];
const WINS = { [RULES.bo3]: 2, [RULES.bo5]: 3, [RULES.bo3Ban]: 2, [RULES.bo5Ban]: 3 };

/** What a newcomer's player record says of rooms, and what a room begins with. */
export const newRoom = ({ owner, rules }) => ({
  owner, visitor: 0, ...rules, turn: 1, battles: 0, series: 0,
  deck: {},     // by viewer id: the one that plays next
  lists: {},    // of a series: all that were entered
  bans: {},     // by who has banned: the place in the other one's list
  ready: [], results: {}, drafts: {}, battle: '', told: '',
});
export const others = (room, id) => (room.owner === id ? room.visitor : room.owner);
export const isSeries = (room) => SERIES.includes(room.battle_rule);
export const hasBans = (room) => BANS.includes(room.battle_rule);
export const wins = (room, id) => (room.results[id] ?? []).filter(({ battle_result: result }) => result === 1).length;
export const isDecided = (room) => isSeries(room) && [room.owner, room.visitor].some((id) => wins(room, id) >= WINS[room.battle_rule]);

/** Whoever comes or goes: nobody is ready any more, and nobody's lists and bans hold. */
export const forgetAgreements = (room) => Object.assign(room, { ready: [], lists: {}, bans: {}, deck: {} });
/** A new series. Both players ask for it; only the first one counts. */
export const newSeries = (room, who) => {
  if (room.resetBy && room.resetBy !== who) {
    room.resetBy = 0;
    return;
  }
  Object.assign(forgetAgreements(room), { results: {}, series: room.series + 1, resetBy: who });
};
