// What all files about guilds need: numbers of requests, how guilds are found, and who is in them.
import {chats} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';

export const ROLES = {regular: 0, leader: 1, subLeader: 2};
export const LEADERS = [ROLES.leader, ROLES.subLeader];
export const CONDITIONS = {free: 1, approval: 2, onlyInvited: 3};
/** A player's status in answers. */
export const STATUS = {none: 0, applying: 1, joining: 2, left: 3, refused: 4, brokenUp: 5, takenBack: 6, removed: 7};
/** Result codes. */
export const CODE = {
  noPlayer: 1557,
  askedOther: 4451, // the player has sent a request to another guild
  noGuild: 4452,
  otherIsMember: 4453, // the other player is
  full: 4454,
  onlyInvited: 4455,
  notAllowed: 4456,
  tooManySubLeaders: 4457,
  noMember: 4458,
  isMember: 4459, // the player is in a guild already
  nameTooShort: 4460,
  notMember: 4467, // the player is in no guild
  alreadyInvited: 4468,
  noRequest: 4469,
  requestGone: 4470,
  inviteGone: 4475,
};
export const MOST_MEMBERS = 30;
export const FIRST_GUILD = 100000000;
export const LONGEST_NAME = 24;

/** The name of the guild's chat. */
export const room = (guild) => `guild ${guild.id}`;
export const memberOf = (guild, id) => guild?.members.find((member) => member.viewer_id === id);
/** A list of members or requests without this player. */
export const without = (list, id) => list.filter((row) => row.viewer_id !== id);
/** Leaders and sub-leaders can invite others to their guild, also from a room. */
export const mayInvite = (store, {guild: {id}, viewer_id: viewerId}) =>
  LEADERS.includes(memberOf(id ? store.get('guild', id) : undefined, viewerId)?.role);

/** Earlier versions stored fewer members. */
const findGuild = ({store}, id) =>
  id && store.get('guild', id) ? store.get('guild', id, () => ({requests: [], invites: [], since: 0})) : undefined;
export const guildOf = (server, player) => findGuild(server, player.guild.id);
/** The guild to which the player has sent a request. */
export const appliedTo = (server, player) => findGuild(server, player.guild.applied);
export const invitingGuild = (server, {guild: id}) => findGuild(server, id);
/** The player's guild. Refused if there is none. */
export const needGuild = (server, player) => {
  const guild = guildOf(server, player);
  if (!guild) throw new Refused(CODE.notMember);
  return guild;
};
export const existingGuild = (server, id) => {
  const guild = findGuild(server, Number(id));
  if (!guild) throw new Refused(CODE.noGuild);
  return guild;
};
/** The player's guild. Refused if the player has none of these roles in it. */
export const ledGuild = (server, player, ...roles) => {
  const guild = needGuild(server, player);
  if (!roles.includes(memberOf(guild, player.viewer_id).role)) throw new Refused(CODE.notAllowed);
  return guild;
};

export const say = (server, guild, player, kind) => chats(server).say(room(guild), player, kind);

/** A guild as answers contain it. */
export const describeGuild = ({players}, guild) => {
  const leader = guild.members.find(({role}) => role === ROLES.leader);
  return {
    guild_id: guild.id,
    guild_name: guild.name,
    guild_emblem_id: guild.emblem,
    description: guild.description,
    join_condition: guild.condition,
    activity: guild.activity,
    member_num: guild.members.length,
    leader_name: players.get(leader.viewer_id).account.name,
    leader_viewer_id: leader.viewer_id,
  };
};
