// Guilds: founding, description and chat. Other files of this folder have the requests about members.
import {chats, KINDS, STAMPS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';
import {visibleText} from '../base/visible_text.mjs';

import {
  appliedTo,
  CODE,
  CONDITIONS,
  describeGuild,
  existingGuild,
  FIRST_GUILD,
  guildOf,
  LEADERS,
  ledGuild,
  LONGEST_NAME,
  memberOf,
  MOST_MEMBERS,
  needGuild,
  ROLES,
  room,
  say,
  STATUS,
} from './guild.mjs';
import {guildInvitations, invitesOf} from './invitations.mjs';
import {endRequests, enterGuild, guildJoining} from './joining.mjs';
import {guildMembers, leaveForGood, memberRows, MOST_SUB_LEADERS} from './members.mjs';

const SHORTEST_NAME = 2;
const LONGEST_DESCRIPTION = 120;
const ACTIVITIES = 16;
const LATEST = 5; // messages among which the newest one of others is searched
const EMBLEMS = Array.from({length: 30}, (_, i) => 100000101 + i);

const isLeader = (guild, player) => LEADERS.includes(memberOf(guild, player.viewer_id)?.role);
const descriptionOf = ({guild_name: name, activity, join_condition: condition}) => {
  const wish = {name: visibleText(name, LONGEST_NAME), activity: Number(activity), condition: Number(condition)};
  if (wish.name.length < SHORTEST_NAME) throw new Refused(CODE.nameTooShort); // visibleText() has removed the spaces around it
  if (!(wish.activity >= 1 && wish.activity <= ACTIVITIES) || !Object.values(CONDITIONS).includes(wish.condition))
    throw new Refused();
  return wish;
};

export default (server) => {
  const {clock, players, store} = server;
  const talk = chats(server);
  const info = (player) => {
    const joined = guildOf(server, player);
    const guild = joined ?? appliedTo(server, player);
    return {
      max_member_num: MOST_MEMBERS,
      max_sub_leader_num: MOST_SUB_LEADERS,
      usable_stamp_list: STAMPS,
      guild_status: joined ? STATUS.joining : guild ? STATUS.applying : player.guild.status,
      join_request_count: joined && isLeader(joined, player) ? joined.requests.length : 0,
      invite_count: joined ? 0 : invitesOf(server, player.guild.invites).length,
      ...(guild && {guild: {detail: describeGuild(server, guild), members: memberRows(server, player, guild)}}),
    };
  };
  /** The id of the newest message. Rooms that the player has opened don't count as news. */
  const newsFor = ({viewer_id: viewerId}, guild) =>
    talk.latest(room(guild), LATEST).find(([, {type, viewer_id: id}]) => type !== KINDS.room || id !== viewerId)?.[0];

  const create = (player, parameters) => {
    if (guildOf(server, player)) throw new Refused(CODE.isMember);
    const wish = descriptionOf(parameters);
    const id = store.newId('guild', FIRST_GUILD);
    endRequests(server, player, STATUS.joining);
    const guild = {
      id,
      ...wish,
      description: '',
      emblem: EMBLEMS[0],
      members: [{viewer_id: player.viewer_id, role: ROLES.leader}],
      requests: [],
      invites: [],
      since: Math.floor(clock.now()),
    };
    store.put('guild', id, guild);
    player.guild.id = id;
    say(server, guild, player, KINDS.createGuild);
  };

  const requests = {
    info,
    create,
    ...guildJoining(server),
    ...guildInvitations(server),
    ...guildMembers(server),
    update: (player, parameters) => {
      const guild = Object.assign(ledGuild(server, player, ROLES.leader), descriptionOf(parameters));
      return {guild: describeGuild(server, guild)};
    },
    update_description: (player, {description}) => {
      const guild = ledGuild(server, player, ROLES.leader);
      guild.description = visibleText(description, LONGEST_DESCRIPTION);
      say(server, guild, player, KINDS.description);
    },
    emblem_list: () => ({guild_emblem_list: EMBLEMS.map((id) => ({emblem_id: id}))}),
    update_emblem: (player, {emblem_id: id}) => {
      const guild = ledGuild(server, player, ROLES.leader);
      if (!EMBLEMS.includes(Number(id))) throw new Refused();
      guild.emblem = Number(id);
      return {guild: {detail: describeGuild(server, guild)}};
    },
    others_info: (_, {guild_id: id}) => ({guild: {detail: describeGuild(server, existingGuild(server, id))}}),
  };

  return {
    // applied: the guild to which the player has sent a request
    newcomer: () => ({id: 0, applied: 0, status: STATUS.none, invites: []}),
    requests: Object.fromEntries(Object.entries(requests).map(([name, answer]) => [`guild/${name}`, answer])),
    chats: {
      guild: {
        notInOne: CODE.notMember,
        notAllowed: CODE.notAllowed,
        roomOf: (player) => (guildOf(server, player) ? room(guildOf(server, player)) : undefined),
        peopleIn: (player) => needGuild(server, player).members.map(({viewer_id: id}) => id),
        stampsOf: () => STAMPS,
        mayDelete: (player) => memberOf(needGuild(server, player), player.viewer_id).role !== ROLES.regular,
      },
    },
    forgets: {
      guild: (player) => {
        const guild = guildOf(server, player);
        if (guild) leaveForGood(server, player, guild, STATUS.left);
        endRequests(server, player, STATUS.none);
      },
    },
    home: (player) => {
      const guild = guildOf(server, player);
      return {
        guild_notification: {
          guild_id: guild?.id ?? null,
          guild_room_message_id: (guild && newsFor(player, guild)) ?? null,
          is_join_request: Boolean(guild && isLeader(guild, player) && guild.requests.length),
          is_invited: !guild && invitesOf(server, player.guild.invites).length > 0,
        },
      };
    },
    admin: {
      'GET guilds': () => store.list('guild').map(([, guild]) => guild),
      // Moves a player into somebody else's guild, whatever they did before.
      'POST guild': ({viewer_id: id, of}) => {
        const player = players.get(id);
        const former = guildOf(server, player);
        if (former) leaveForGood(server, player, former, STATUS.left);
        enterGuild(server, player, needGuild(server, players.get(of)));
      },
    },
  };
};
