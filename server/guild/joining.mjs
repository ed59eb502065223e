// How players find a guild and join it: search and requests. Invited players join at once.
import {KINDS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';
import {visibleText} from '../base/visible_text.mjs';

import {
  appliedTo,
  CODE,
  CONDITIONS,
  describeGuild,
  existingGuild,
  guildOf,
  LEADERS,
  ledGuild,
  LONGEST_NAME,
  MOST_MEMBERS,
  ROLES,
  say,
  STATUS,
  without,
} from './guild.mjs';
import {dropInvite, inviteTo, rowsWithTime} from './invitations.mjs';

const MOST_FOUND = 30;
/** Numbers of members that the search offers: [least, most]. */
const RANGES = [
  [0, MOST_MEMBERS],
  [1, 10],
  [11, 20],
  [21, MOST_MEMBERS],
];

const isIn = (list, id) => list.some(({viewer_id: viewerId}) => viewerId === id);
/** Ends the player's request to join. */
export const stopAsking = (server, player, status) => {
  const guild = appliedTo(server, player);
  if (guild) guild.requests = without(guild.requests, player.viewer_id);
  Object.assign(player.guild, {applied: 0, status});
};
/** Ends the player's request and all invitations. */
export const endRequests = (server, player, status) => {
  stopAsking(server, player, status);
  for (const id of [...player.guild.invites]) dropInvite(server, id);
};
export const enterGuild = (server, player, guild) => {
  if (guildOf(server, player)) throw new Refused(CODE.otherIsMember);
  if (guild.members.length >= MOST_MEMBERS) throw new Refused(CODE.full);
  const [invite] = inviteTo(server, player, guild) ?? [];
  endRequests(server, player, STATUS.joining);
  guild.members.push({viewer_id: player.viewer_id, role: ROLES.regular, invite});
  player.guild.id = guild.id;
  say(server, guild, player, KINDS.join);
};

export function guildJoining(server) {
  const {clock, players, store} = server;
  const join = (player, {guild_id: id, from_invite: isInvited}) => {
    const guild = existingGuild(server, id);
    const invite = inviteTo(server, player, guild);
    if (guildOf(server, player)) throw new Refused(CODE.isMember);
    if (isInvited && !invite) throw new Refused(CODE.inviteGone);
    if (invite || guild.condition === CONDITIONS.free) enterGuild(server, player, guild);
    else askToJoin(player, guild);
    return {guild_status: player.guild.id ? STATUS.joining : STATUS.applying};
  };
  const askToJoin = (player, guild) => {
    if (guild.condition === CONDITIONS.onlyInvited) throw new Refused(CODE.onlyInvited);
    if (appliedTo(server, player) && player.guild.applied !== guild.id) throw new Refused(CODE.askedOther);
    if (guild.members.length >= MOST_MEMBERS) throw new Refused(CODE.full);
    if (isIn(guild.requests, player.viewer_id)) return;
    guild.requests.push({viewer_id: player.viewer_id, time: Math.floor(clock.now())});
    player.guild.applied = guild.id;
  };
  /** The player who has sent this request to join. */
  const applicant = (guild, id) => {
    const player = players.get(Number(id));
    if (!isIn(guild.requests, player.viewer_id))
      throw new Refused(guildOf(server, player) ? CODE.otherIsMember : CODE.requestGone);
    return player;
  };
  const search = (_, {guild_name: name, activity, join_condition: condition, member_condition_range: range}) => {
    const [least, most] = RANGES[Number(range)] ?? RANGES[0];
    const wanted = visibleText(name, LONGEST_NAME).toLowerCase();
    const isWanted = ({name: guildName, activity: does, condition: joins, members}) =>
      guildName.toLowerCase().includes(wanted) &&
      members.length >= least &&
      members.length <= most &&
      (!Number(activity) || does === Number(activity)) &&
      (!Number(condition) || joins === Number(condition));
    /** Guilds that the player can join come first. */
    const placeOf = ({condition: joins, members}) =>
      2 * Number(joins === CONDITIONS.onlyInvited) + Number(members.length >= MOST_MEMBERS);
    const found = store
      .list('guild')
      .map(([, guild]) => guild)
      .filter(isWanted)
      .sort((a, b) => placeOf(a) - placeOf(b) || b.id - a.id);
    return {list: found.slice(0, MOST_FOUND).map((guild) => describeGuild(server, guild))};
  };
  return {
    join,
    search_guild: search,
    cancel_join_request: (player) => {
      if (!appliedTo(server, player)) throw new Refused(guildOf(server, player) ? CODE.isMember : CODE.noRequest);
      stopAsking(server, player, STATUS.takenBack);
    },
    join_request_list: (player) =>
      rowsWithTime(server, [...ledGuild(server, player, ...LEADERS).requests].reverse(), 'request_time'),
    join_request_accept: (player, {request_viewer_id: id}) => {
      const guild = ledGuild(server, player, ...LEADERS);
      enterGuild(server, applicant(guild, id), guild);
    },
    reject_join_request: (player, {request_viewer_id: id}) =>
      stopAsking(server, applicant(ledGuild(server, player, ...LEADERS), id), STATUS.refused),
  };
}
