// What bots do by themselves, so that players aren't alone: they answer and send requests, and join the player's guild.
// This is worked out when the player's client sends a request.
import {MOST_FRIENDS} from '../api/friends.mjs';
import {DAY} from '../base/time.mjs';
import {CONDITIONS, MOST_MEMBERS, ROLES} from '../guild/guild.mjs';
import {invitesOf} from '../guild/invitations.mjs';

const SHORTEST_WAIT = 12; // seconds until a bot answers
const MOST_HESITATION = 12; // seconds that some wait longer
const MOST_OPEN = 3; // open requests to the player at a time
// The times of requests, in seconds after the player first reached home, or founded the guild. Later, one follows each
// day.
const BEFRIEND = [60, 300, 1500];
const INVITE = [90, 900];
const JOIN = [150, 240, 600, 1800, 3600];
const MOST_JOINING = 14; // with so many members, no more bots join

/** How many requests are due so many seconds after the beginning. */
const dueAfter = (seconds, times) =>
  times.filter((time) => seconds >= time).length + Math.max(0, Math.floor(seconds / DAY));

export const botRequests = ({act, clock, players, store}) => {
  const isBot = (id) => !players.hasDevice(id);
  const hasWaited = ({viewer_id: id}, time) => clock.now() - time >= SHORTEST_WAIT + (id % MOST_HESITATION);
  /** Lets a bot do something, another one each time. Does nothing if none is suitable. */
  const letSomeone = (player, count, isSuitable, ...request) => {
    const list = players.bots().filter(isSuitable);
    if (list.length) act(list[(player.viewer_id + count * 37) % list.length], ...request);
  };

  // ---- answers to the player's requests
  const acceptFriendship = (player) => {
    for (const id of player.friends.asked) {
      const bot = players.get(id);
      const request = isBot(id) && bot.friends.asking.find((other) => other.id === player.viewer_id);
      if (request && hasWaited(bot, request.time)) act(bot, 'friend/approve_apply', {apply_id: player.viewer_id});
    }
  };
  const acceptIntoGuild = (player) => {
    const guild = player.guild.applied && store.get('guild', player.guild.applied);
    const request = guild && guild.requests.find(({viewer_id: id}) => id === player.viewer_id);
    const leader = guild && players.get(guild.members.find(({role}) => role === ROLES.leader).viewer_id);
    if (request && isBot(leader.viewer_id) && hasWaited(leader, request.time))
      act(leader, 'guild/join_request_accept', {request_viewer_id: player.viewer_id});
  };
  const acceptInvitations = (guild) => {
    for (const [, invite] of invitesOf({store}, guild.invites)) {
      const bot = players.get(invite.viewer_id);
      if (isBot(invite.viewer_id) && hasWaited(bot, invite.time))
        act(bot, 'guild/join', {guild_id: guild.id, from_invite: true});
    }
  };

  // ---- requests to the player
  const offerFriendship = (player) => {
    const {friends, people, viewer_id: playerId} = player;
    const due = dueAfter(clock.now() - people.since, BEFRIEND);
    if (people.befriended >= due) return;
    people.befriended = due;
    const isStranger = ({viewer_id: id}) =>
      !friends.ids.includes(id) && !friends.asked.includes(id) && !friends.asking.some((other) => other.id === id);
    if (friends.ids.length < MOST_FRIENDS && friends.asking.length < MOST_OPEN)
      letSomeone(player, due, isStranger, 'friend/send_apply', {friend_id: playerId});
  };
  const inviteToGuild = (player) => {
    const {guild, people, viewer_id: playerId} = player;
    const due = dueAfter(clock.now() - people.since, INVITE);
    if (people.invited >= due || guild.id) return;
    people.invited = due;
    const canInvite = ({viewer_id: id, guild: {id: guildId}}) => {
      const {members} = (guildId && store.get('guild', guildId)) || {members: []};
      const isLeader = members.some((member) => member.viewer_id === id && member.role === ROLES.leader);
      return isLeader && members.length < MOST_MEMBERS;
    };
    if (guild.invites.length < MOST_OPEN)
      letSomeone(player, due, canInvite, 'guild/invite', {invited_viewer_id: playerId});
  };
  const joinGuild = (player, guild) => {
    const due = guild.since ? dueAfter(clock.now() - guild.since, JOIN) : 0;
    if ((guild.came ?? 0) >= due) return;
    guild.came = due;
    if (
      guild.condition === CONDITIONS.onlyInvited ||
      guild.members.length >= MOST_JOINING ||
      guild.requests.length >= MOST_OPEN
    )
      return;
    letSomeone(player, due, (bot) => !bot.guild.id && !bot.guild.applied, 'guild/join', {
      guild_id: guild.id,
      from_invite: false,
    });
  };

  return (player, path) => {
    if (path === 'mypage/index') player.people.since ||= Math.floor(clock.now());
    if (!player.people.since) return;
    for (const work of [acceptFriendship, acceptIntoGuild, offerFriendship, inviteToGuild]) work(player);
    const guild = player.guild.id && store.get('guild', player.guild.id);
    if (!guild) return;
    acceptInvitations(guild);
    joinGuild(player, guild);
  };
};
