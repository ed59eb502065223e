// How players and guilds find each other: search, requests and invitations.
import {KINDS} from '../base/chats.mjs';
import {letters} from '../base/letters.mjs';
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

import {CODE, CONDITIONS, LEADERS, LONGEST_NAME, MOST_MEMBERS, ROLES, room, STATUS, without} from './guild.mjs';

const FOUND = 30;
const RANGES = [
  [0, MOST_MEMBERS],
  [1, 10],
  [11, 20],
  [21, MOST_MEMBERS],
]; // numbers of members that the search offers

const isIn = (list, id) => list.some(({viewer_id: viewerId}) => viewerId === id);

export function guildJoining({players, store}, {appliedTo, detail, find, existing, guildOf, leads, now, talk}) {
  const invitesOf = (ids) => ids.map((id) => [id, store.get('guild invite', id)]).filter(([, invite]) => invite);
  const dropInvite = (id) => {
    const invite = store.get('guild invite', id);
    if (!invite) return;
    for (const holder of [find(invite.guild), players.get(invite.viewer_id).guild])
      if (holder) holder.invites = holder.invites.filter((inviteId) => inviteId !== id);
    store.remove('guild invite', id);
  };
  /** Ends the player's request to join. */
  const stopAsking = (player, status) => {
    const guild = appliedTo(player);
    if (guild) guild.requests = without(guild.requests, player.viewer_id);
    Object.assign(player.guild, {applied: 0, status});
  };
  /** Ends the player's request and all invitations. */
  const settle = (player, status) => {
    stopAsking(player, status);
    for (const id of [...player.guild.invites]) dropInvite(id);
  };
  const enter = (player, guild) => {
    if (guildOf(player)) throw new Refused(CODE.otherIsMember);
    if (guild.members.length >= MOST_MEMBERS) throw new Refused(CODE.full);
    const [invite] = invitesOf(player.guild.invites).find(([, {guild: by}]) => by === guild.id) ?? [];
    settle(player, STATUS.joining);
    guild.members.push({viewer_id: player.viewer_id, role: ROLES.regular, invite});
    player.guild.id = guild.id;
    talk.say(room(guild), player, KINDS.join);
  };
  const join = (player, {guild_id: id, from_invite: isInvited}) => {
    const guild = existing(id);
    const invite = invitesOf(player.guild.invites).find(([, {guild: by}]) => by === guild.id);
    if (guildOf(player)) throw new Refused(CODE.isMember);
    if (isInvited && !invite) throw new Refused(CODE.inviteGone);
    if (invite || guild.condition === CONDITIONS.free) enter(player, guild);
    else if (guild.condition === CONDITIONS.onlyInvited) throw new Refused(CODE.onlyInvited);
    else if (appliedTo(player) && player.guild.applied !== guild.id) throw new Refused(CODE.askedOther);
    else if (guild.members.length >= MOST_MEMBERS) throw new Refused(CODE.full);
    else if (!isIn(guild.requests, player.viewer_id)) {
      guild.requests.push({viewer_id: player.viewer_id, time: now()});
      player.guild.applied = guild.id;
    }
    return {guild_status: player.guild.id ? STATUS.joining : STATUS.applying};
  };
  /** The player who has sent this request to join. */
  const applicant = (guild, id) => {
    const player = players.get(Number(id));
    if (!isIn(guild.requests, player.viewer_id))
      throw new Refused(guildOf(player) ? CODE.otherIsMember : CODE.requestGone);
    return player;
  };
  const invite = (player, {invited_viewer_id: invitedId}) => {
    const guild = leads(player, ...LEADERS);
    const id = Number(invitedId);
    if (!store.get('viewer', id)) throw new Refused(CODE.noPlayer);
    const other = players.get(id);
    if (guildOf(other)) throw new Refused(CODE.otherIsMember);
    if (invitesOf(guild.invites).some(([, sent]) => sent.viewer_id === id)) throw new Refused(CODE.alreadyInvited);
    if (guild.members.length >= MOST_MEMBERS) throw new Refused(CODE.full);
    const number = store.newId('guild invite');
    store.put('guild invite', number, {guild: guild.id, viewer_id: id, by: player.viewer_id, time: now()});
    guild.invites.push(number);
    other.guild.invites.push(number);
  };
  /** key: the name of the time in this answer. */
  const rowsWithTime = (list, key) => ({
    list: list.map(({viewer_id: id, time: at, ...more}) =>
      describe(players.get(id), {is_official_mark_displayed: 0, [key]: at, ...more}),
    ),
  });

  return {
    dropInvite,
    enter,
    invitesOf,
    settle,
    stopAsking,
    requests: {
      join,
      invite,
      search_guild: (_, {guild_name: name, activity, join_condition: condition, member_condition_range: range}) => {
        const [least, most] = RANGES[Number(range)] ?? RANGES[0];
        const wanted = letters(name, LONGEST_NAME).toLowerCase();
        const isWanted = ({name: guildName, activity: does, condition: joins, members}) =>
          guildName.toLowerCase().includes(wanted) &&
          members.length >= least &&
          members.length <= most &&
          (!Number(activity) || does === Number(activity)) &&
          (!Number(condition) || joins === Number(condition));
        const place = ({condition: joins, members}) =>
          2 * Number(joins === CONDITIONS.onlyInvited) + Number(members.length >= MOST_MEMBERS); // guilds that can be joined come first
        return {
          list: store
            .list('guild')
            .map(([, guild]) => guild)
            .filter(isWanted)
            .sort((a, b) => place(a) - place(b) || b.id - a.id)
            .slice(0, FOUND)
            .map(detail),
        };
      },
      cancel_join_request: (player) => {
        if (!appliedTo(player)) throw new Refused(guildOf(player) ? CODE.isMember : CODE.noRequest);
        stopAsking(player, STATUS.takenBack);
      },
      join_request_list: (player) => rowsWithTime([...leads(player, ...LEADERS).requests].reverse(), 'request_time'),
      join_request_accept: (player, {request_viewer_id: id}) => {
        const guild = leads(player, ...LEADERS);
        enter(applicant(guild, id), guild);
      },
      reject_join_request: (player, {request_viewer_id: id}) =>
        stopAsking(applicant(leads(player, ...LEADERS), id), STATUS.refused),
      cancel_invite: (player, {invite_id: id}) => {
        const {invites, members} = leads(player, ...LEADERS);
        const number = Number(id);
        // the player has accepted it already
        if (members.some(({invite: inviteId}) => inviteId === number)) throw new Refused(CODE.otherIsMember);
        if (!invites.includes(number)) throw new Refused(CODE.inviteGone);
        dropInvite(number);
      },
      invite_user_list: (player) =>
        rowsWithTime(
          invitesOf(leads(player, ...LEADERS).invites)
            .map(([id, {viewer_id, time: at}]) => ({viewer_id, time: at, invite_id: id}))
            .reverse(),
          'invite_time',
        ),
      friend_list: (player) =>
        player.friends.ids
          .map((id) => describe(players.get(id), {is_friend: true, is_join_guild: Boolean(guildOf(players.get(id)))}))
          // players who can be invited come first
          .sort((a, b) => Number(a.is_join_guild) - Number(b.is_join_guild)),
      invited_guild_list: (player) => ({
        list: invitesOf(player.guild.invites)
          .map(([id, {guild}]) => ({invite_id: id, ...detail(find(guild))}))
          .reverse(),
      }),
      reject_invite: (player, {invite_id: id}) => {
        if (!player.guild.invites.includes(Number(id))) throw new Refused(CODE.inviteGone);
        dropInvite(Number(id));
      },
    },
  };
}
