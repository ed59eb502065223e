// Shared by all files about guilds.
export const ROLES = {regular: 0, leader: 1, subLeader: 2};
export const LEADERS = [ROLES.leader, ROLES.subLeader];
export const CONDITIONS = {free: 1, approval: 2, onlyInvited: 3};
/** A player's status in answers. */
export const STATUS = {none: 0, applying: 1, joining: 2, left: 3, refused: 4, brokenUp: 5, takenBack: 6, removed: 7};
export const MOST_MEMBERS = 30;
export const FIRST_GUILD = 100000000;
export const LONGEST_NAME = 24;

/** The name of the guild's chat. */
export const room = (guild) => `guild ${guild.id}`;
export const memberOf = (guild, id) => guild?.members.find(({viewer_id: one}) => one === id);
export const without = (list, id) => list.filter(({viewer_id: one}) => one !== id);
/** Leaders and sub-leaders can invite others to their guild, also from a room. */
export const mayInvite = (store, {guild, viewer_id: own}) => {
  const {members = []} = (guild.id && store.get('guild', guild.id)) || {};
  return members.some(({viewer_id: id, role}) => id === own && role !== ROLES.regular);
};
