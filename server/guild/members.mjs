// The members of a guild: their roles, and how they leave.
import {chats, KINDS} from '../base/chats.mjs';
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

import {CODE, ledGuild, memberOf, ROLES, room, say, STATUS, without} from './guild.mjs';
import {dropInvite} from './invitations.mjs';
import {stopAsking} from './joining.mjs';

export const MOST_SUB_LEADERS = 3;

/** Members as this player sees them. */
export const memberRows = ({players}, player, guild) =>
  guild.members.map(({viewer_id: id, role}) =>
    describe(players.get(id), {
      role,
      is_official_mark_displayed: 0,
      is_friend: player.friends.ids.includes(id),
      is_friend_apply: player.friends.asked.includes(id),
    }),
  );

const changeRole = (server, player, {target_viewer_id: id, role_id: roleId}) => {
  const guild = ledGuild(server, player, ROLES.leader);
  const leader = memberOf(guild, player.viewer_id);
  const target = memberOf(guild, Number(id));
  const role = Number(roleId);
  if (!target || target === leader) throw new Refused(CODE.noMember);
  if (!Object.values(ROLES).includes(role)) throw new Refused();
  const count = guild.members.filter((row) => row.role === ROLES.subLeader && row !== target).length;
  if (role === ROLES.subLeader && count >= MOST_SUB_LEADERS) throw new Refused(CODE.tooManySubLeaders);
  if (role === ROLES.leader) leader.role = ROLES.regular;
  target.role = role;
  const kind = {[ROLES.leader]: KINDS.changeLeader, [ROLES.subLeader]: KINDS.changeSubLeader}[role];
  if (kind) say(server, guild, server.players.get(target.viewer_id), kind);
  return {members: memberRows(server, player, guild)};
};

const leaveGuild = (player, guild, status) => {
  guild.members = without(guild.members, player.viewer_id);
  Object.assign(player.guild, {id: 0, status});
};
const breakUp = (server, guild) => {
  const {players, store} = server;
  for (const id of [...guild.invites]) dropInvite(server, id);
  for (const {viewer_id: id} of [...guild.requests]) stopAsking(server, players.get(id), STATUS.brokenUp);
  for (const {viewer_id: id} of [...guild.members]) leaveGuild(players.get(id), guild, STATUS.brokenUp);
  chats(server).forget(room(guild));
  store.remove('guild', guild.id);
};
/** For players who leave in any case, for example by deleting their data. Another member becomes the leader. */
export const leaveForGood = (server, player, guild, status) => {
  const member = memberOf(guild, player.viewer_id);
  const others = guild.members.filter((row) => row !== member);
  const heir = others.find(({role}) => role === ROLES.subLeader) ?? others[0];
  if (!heir) return void breakUp(server, guild);
  if (member.role === ROLES.leader) {
    heir.role = ROLES.leader;
    say(server, guild, server.players.get(heir.viewer_id), KINDS.changeLeader);
  }
  leaveGuild(player, guild, status);
};

export const guildMembers = (server) => ({
  change_role: (player, parameters) => changeRole(server, player, parameters),
  leave: (player) => {
    const guild = ledGuild(server, player, ROLES.regular, ROLES.subLeader); // a leader has to hand over the guild first
    say(server, guild, player, KINDS.leave);
    leaveGuild(player, guild, STATUS.left);
  },
  remove: (player, {remove_viewer_id: id}) => {
    const guild = ledGuild(server, player, ROLES.leader);
    const target = memberOf(guild, Number(id));
    if (!target || target.viewer_id === player.viewer_id) throw new Refused(CODE.noMember);
    const removed = server.players.get(target.viewer_id);
    say(server, guild, removed, KINDS.remove);
    leaveGuild(removed, guild, STATUS.removed);
  },
  breakup: (player) => breakUp(server, ledGuild(server, player, ROLES.leader)),
});
