// Chats. Each message is a row of its own, so that one more costs the same however many there are. Whatever has a chat
// says things in it with `say(room, …)`; api/chat.mjs answers the devices.
const PAGE = 30, MOST_NEW = 100;  // who has been away for long catches up in few steps

export const KINDS = {
  text: 0,
  stamp: 1,
  deck: 2,
  join: 3,
  leave: 4,
  replay: 5,
  changeLeader: 6,
  changeSubLeader: 7,
  createGuild: 8,
  remove: 9,
  room: 10,
  description: 11,
  createGathering: 12,
  joinGathering: 13,
  leaveGathering: 14,
  removeFromGathering: 15,
  battleStart: 16,
  battleEnd: 17,
  matchRoom: 18,
};

export const chats = ({clock, store}) => ({
  /** Its number. more: `message`, or whatever else its kind shows. */
  say(room, {viewer_id: id}, type,
      more = {}) { return store.add(`chat ${room}`, {viewer_id: id, type, time: Math.floor(clock.now()), ...more});},
  get: (room, id) => store.get(`chat ${room}`, Number(id)),
  latest: (room, count) => store.list(`chat ${room}`, {newest: count}),  // [[id, message]], newest first
  /** Both [[id, message]], oldest first, and no more than a page. */
  older(room, below) { return store.list(`chat ${room}`, {...(below && {below}), newest: PAGE}).reverse();},
  newer: (room, id) => store.list(`chat ${room}`, {from: id + 1, oldest: MOST_NEW}),
  /** Whoever it belonged to is no more: nobody else shall find what was said there. */
  forget(room) {
    for (const kind of [`chat ${room}`, `decks ${room}`])
      for (const [id] of store.list(kind)) store.remove(kind, id);
  },
  isMore: (list) => list.length === MOST_NEW,  // or may be
});
