// Invitations to a guild. Both the guild and the player have a list of their ids.
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

import {CODE, describeGuild, guildOf, invitingGuild, LEADERS, ledGuild, MOST_MEMBERS} from './guild.mjs';

const KIND = 'guild invite';

/** [[id, invitation]] */
export const invitesOf = ({store}, ids) => ids.map((id) => [id, store.get(KIND, id)]).filter(([, invite]) => invite);
/** The player's invitation to this guild: [id, invitation]. */
export const inviteTo = (server, player, guild) =>
  invitesOf(server, player.guild.invites).find(([, invite]) => invite.guild === guild.id);
export const dropInvite = (server, id) => {
  const {players, store} = server;
  const invite = store.get(KIND, id);
  if (!invite) return;
  for (const holder of [invitingGuild(server, invite), players.get(invite.viewer_id).guild])
    if (holder) holder.invites = holder.invites.filter((inviteId) => inviteId !== id);
  store.remove(KIND, id);
};
/** Rows for players, with the time of their request or invitation under this key. */
export const rowsWithTime = ({players}, list, key) => ({
  list: list.map(({viewer_id: id, time: at, ...more}) =>
    describe(players.get(id), {is_official_mark_displayed: 0, [key]: at, ...more}),
  ),
});

export function guildInvitations(server) {
  const {clock, players, store} = server;
  const invite = (player, {invited_viewer_id: invitedId}) => {
    const guild = ledGuild(server, player, ...LEADERS);
    const id = Number(invitedId);
    if (!store.get('viewer', id)) throw new Refused(CODE.noPlayer);
    const other = players.get(id);
    if (guildOf(server, other)) throw new Refused(CODE.otherIsMember);
    if (invitesOf(server, guild.invites).some(([, sent]) => sent.viewer_id === id))
      throw new Refused(CODE.alreadyInvited);
    if (guild.members.length >= MOST_MEMBERS) throw new Refused(CODE.full);
    const inviteId = store.newId(KIND);
    const time = Math.floor(clock.now());
    store.put(KIND, inviteId, {guild: guild.id, viewer_id: id, by: player.viewer_id, time});
    guild.invites.push(inviteId);
    other.guild.invites.push(inviteId);
  };
  const cancel = (player, {invite_id: inviteId}) => {
    const {invites, members} = ledGuild(server, player, ...LEADERS);
    const id = Number(inviteId);
    if (members.some((member) => member.invite === id)) throw new Refused(CODE.otherIsMember); // the player has accepted it already
    if (!invites.includes(id)) throw new Refused(CODE.inviteGone);
    dropInvite(server, id);
  };
  const sentList = (player) => {
    const rows = invitesOf(server, ledGuild(server, player, ...LEADERS).invites).map(([id, {viewer_id, time}]) => ({
      viewer_id,
      time,
      invite_id: id,
    }));
    return rowsWithTime(server, rows.reverse(), 'invite_time');
  };
  const friendList = (player) =>
    player.friends.ids
      .map((id) => players.get(id))
      .map((friend) => describe(friend, {is_friend: true, is_join_guild: Boolean(guildOf(server, friend))}))
      // players who can be invited come first
      .sort((a, b) => Number(a.is_join_guild) - Number(b.is_join_guild));
  return {
    invite,
    cancel_invite: cancel,
    invite_user_list: sentList,
    friend_list: friendList,
    invited_guild_list: (player) => ({
      list: invitesOf(server, player.guild.invites)
        .map(([id, sent]) => ({invite_id: id, ...describeGuild(server, invitingGuild(server, sent))}))
        .reverse(),
    }),
    reject_invite: (player, {invite_id: id}) => {
      if (!player.guild.invites.includes(Number(id))) throw new Refused(CODE.inviteGone);
      dropInvite(server, Number(id));
    },
  };
}
