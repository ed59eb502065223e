// Chats. Each message is a row of its own, so posting costs the same however long a chat is. Subjects post with
// `say(room, …)`; chat/index.mjs answers the clients.
const PAGE = 30;
const MOST_NEW = 100; // older and newer messages per answer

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

/** The ids of all stamps. content/chat draws them. */
export const STAMPS = Array.from({length: 12}, (_, i) => 100001 + i);

export const chats = ({clock, store}) => ({
  /** Posts a message and returns its id. more: `message`, or other members that its type needs. */
  say(room, {viewer_id: id}, type, more = {}) {
    return store.add(`chat ${room}`, {viewer_id: id, type, time: Math.floor(clock.now()), ...more});
  },
  get: (room, id) => store.get(`chat ${room}`, Number(id)),
  latest: (room, count) => store.list(`chat ${room}`, {newest: count}), // [[id, message]], newest first
  /** Both return a limited number of [[id, message]], oldest first. */
  older(room, below) {
    return store.list(`chat ${room}`, {...(below && {below}), newest: PAGE}).reverse();
  },
  newer: (room, id) => store.list(`chat ${room}`, {from: id + 1, oldest: MOST_NEW}),
  /** Deletes a chat whose owner was deleted, so that nobody else can read it. */
  forget(room) {
    for (const kind of [`chat ${room}`, `decks ${room}`]) for (const [id] of store.list(kind)) store.remove(kind, id);
  },
  isMore: (list) => list.length === MOST_NEW, // true if there may be more
});
