// Guilds: founding, members, roles and chat.
import {chats, KINDS} from '../base/chats.mjs';
import {letters} from '../base/letters.mjs';
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

import {
  CODE,
  CONDITIONS,
  FIRST_GUILD,
  LEADERS,
  LONGEST_NAME,
  memberOf,
  MOST_MEMBERS,
  ROLES,
  room,
  STATUS,
  without,
} from './guild.mjs';
import {guildJoining} from './joining.mjs';

const MOST_SUB_LEADERS = 3;
const SHORTEST_NAME = 2;
const LONGEST_DESCRIPTION = 120;
const ACTIVITIES = 16;
const LATEST = 5; // messages among which the newest one of others is searched
const STAMPS = Array.from({length: 12}, (_, i) => 100001 + i);
const EMBLEMS = Array.from({length: 30}, (_, i) => 100000101 + i);

const isLeader = (guild, player) => LEADERS.includes(memberOf(guild, player.viewer_id)?.role);
const leaveGuild = (player, guild, status) => {
  guild.members = without(guild.members, player.viewer_id);
  Object.assign(player.guild, {id: 0, status});
};
const descriptionOf = ({guild_name: name, activity, join_condition: condition}) => {
  const wish = {name: letters(name, LONGEST_NAME), activity: Number(activity), condition: Number(condition)};
  if (wish.name.length < SHORTEST_NAME) throw new Refused(CODE.nameTooShort); // letters() has removed the spaces around it
  if (!(wish.activity >= 1 && wish.activity <= ACTIVITIES) || !Object.values(CONDITIONS).includes(wish.condition))
    throw new Refused();
  return wish;
};

export default (server) => {
  const {clock, players, store} = server;
  const talk = chats(server);
  const now = () => Math.floor(clock.now());
  /** Earlier versions stored fewer members. */
  const find = (id) =>
    id && store.get('guild', id) ? store.get('guild', id, () => ({requests: [], invites: [], since: 0})) : undefined;
  const guildOf = (player) => find(player.guild.id);
  /** The guild to which the player has sent a request. */
  const appliedTo = (player) => find(player.guild.applied);
  const needGuild = (player) => {
    const guild = guildOf(player);
    if (!guild) throw new Refused(CODE.notMember);
    return guild;
  };
  const existing = (id) => {
    const guild = find(Number(id));
    if (!guild) throw new Refused(CODE.noGuild);
    return guild;
  };
  /** The player's guild. Refused if the player has none of these roles in it. */
  const leads = (player, ...roles) => {
    const guild = needGuild(player);
    if (!roles.includes(memberOf(guild, player.viewer_id).role)) throw new Refused(CODE.notAllowed);
    return guild;
  };

  // ---- members of answers
  const detail = (guild) => {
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
  const {
    dropInvite,
    enter,
    invitesOf,
    settle,
    stopAsking,
    requests: joining,
  } = guildJoining(server, {appliedTo, detail, find, existing, guildOf, leads, now, talk});
  const member =
    (player) =>
    ({viewer_id: id, role}) =>
      describe(players.get(id), {
        role,
        is_official_mark_displayed: 0,
        is_friend: player.friends.ids.includes(id),
        is_friend_apply: player.friends.asked.includes(id),
      });
  const info = (player) => {
    const joined = guildOf(player);
    const guild = joined ?? appliedTo(player);
    return {
      max_member_num: MOST_MEMBERS,
      max_sub_leader_num: MOST_SUB_LEADERS,
      usable_stamp_list: STAMPS,
      guild_status: joined ? STATUS.joining : guild ? STATUS.applying : player.guild.status,
      join_request_count: joined && isLeader(joined, player) ? joined.requests.length : 0,
      invite_count: joined ? 0 : invitesOf(player.guild.invites).length,
      ...(guild && {guild: {detail: detail(guild), members: guild.members.map(member(player))}}),
    };
  };

  /** The id of the newest message. Rooms that the player has opened don't count as news. */
  const newsFor = ({viewer_id: viewerId}, guild) =>
    talk.latest(room(guild), LATEST).find(([, {type, viewer_id: id}]) => type !== KINDS.room || id !== viewerId)?.[0];

  // ---- founding
  const create = (player, parameters) => {
    if (guildOf(player)) throw new Refused(CODE.isMember);
    const wish = descriptionOf(parameters);
    const id = store.newId('guild', FIRST_GUILD);
    settle(player, STATUS.joining);
    store.put('guild', id, {
      id,
      ...wish,
      description: '',
      emblem: EMBLEMS[0],
      members: [{viewer_id: player.viewer_id, role: ROLES.leader}],
      requests: [],
      invites: [],
      since: now(),
    });
    player.guild.id = id;
    talk.say(`guild ${id}`, player, KINDS.createGuild);
  };

  // ---- members
  const changeRole = (player, {target_viewer_id: id, role_id: roleId}) => {
    const guild = leads(player, ROLES.leader);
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
    if (kind) talk.say(room(guild), players.get(target.viewer_id), kind);
    return {members: guild.members.map(member(player))};
  };
  const breakUp = (guild) => {
    for (const id of [...guild.invites]) dropInvite(id);
    for (const {viewer_id: id} of [...guild.requests]) stopAsking(players.get(id), STATUS.brokenUp);
    for (const {viewer_id: id} of [...guild.members]) leaveGuild(players.get(id), guild, STATUS.brokenUp);
    talk.forget(room(guild));
    store.remove('guild', guild.id);
  };

  /** For players who leave in any case, for example by deleting their data. Another member becomes the leader. */
  const leaveForGood = (player, guild, status) => {
    const member = memberOf(guild, player.viewer_id);
    const others = guild.members.filter((row) => row !== member);
    const heir = others.find(({role}) => role === ROLES.subLeader) ?? others[0];
    if (!heir) return void breakUp(guild);
    if (member.role === ROLES.leader) {
      heir.role = ROLES.leader;
      talk.say(room(guild), players.get(heir.viewer_id), KINDS.changeLeader);
    }
    leaveGuild(player, guild, status);
  };

  const requests = {
    info,
    create,
    ...joining,
    update: (player, parameters) => ({
      guild: detail(Object.assign(leads(player, ROLES.leader), descriptionOf(parameters))),
    }),
    update_description: (player, {description}) => {
      const guild = leads(player, ROLES.leader);
      guild.description = letters(description, LONGEST_DESCRIPTION);
      talk.say(room(guild), player, KINDS.description);
    },
    emblem_list: () => ({guild_emblem_list: EMBLEMS.map((id) => ({emblem_id: id}))}),
    update_emblem: (player, {emblem_id: id}) => {
      const guild = leads(player, ROLES.leader);
      if (!EMBLEMS.includes(Number(id))) throw new Refused();
      guild.emblem = Number(id);
      return {guild: {detail: detail(guild)}};
    },
    others_info: (_, {guild_id: id}) => ({guild: {detail: detail(existing(id))}}),
    change_role: changeRole,
    leave: (player) => {
      const guild = leads(player, ROLES.regular, ROLES.subLeader);
      talk.say(room(guild), player, KINDS.leave);
      leaveGuild(player, guild, STATUS.left);
    },
    remove: (player, {remove_viewer_id: id}) => {
      const guild = leads(player, ROLES.leader);
      const target = memberOf(guild, Number(id));
      if (!target || target.viewer_id === player.viewer_id) throw new Refused(CODE.noMember);
      talk.say(room(guild), players.get(target.viewer_id), KINDS.remove);
      leaveGuild(players.get(target.viewer_id), guild, STATUS.removed);
    },
    breakup: (player) => breakUp(leads(player, ROLES.leader)),
  };

  return {
    // applied: the guild to which the player has sent a request
    newcomer: () => ({id: 0, applied: 0, status: STATUS.none, invites: []}),
    requests: Object.fromEntries(Object.entries(requests).map(([name, answer]) => [`guild/${name}`, answer])),
    chats: {
      guild: {
        notInOne: CODE.notMember,
        notAllowed: CODE.notAllowed,
        roomOf: (player) => (guildOf(player) ? room(guildOf(player)) : undefined),
        peopleIn: (player) => needGuild(player).members.map(({viewer_id: id}) => id),
        stampsOf: () => STAMPS,
        mayDelete: (player) => memberOf(needGuild(player), player.viewer_id).role !== ROLES.regular,
      },
    },
    forgets: {
      guild: (player) => {
        const guild = guildOf(player);
        if (guild) leaveForGood(player, guild, STATUS.left);
        settle(player, STATUS.none);
      },
    },
    home: (player) => {
      const guild = guildOf(player);
      return {
        guild_notification: {
          guild_id: guild?.id ?? null,
          guild_room_message_id: (guild && newsFor(player, guild)) ?? null,
          is_join_request: Boolean(guild && isLeader(guild, player) && guild.requests.length),
          is_invited: !guild && invitesOf(player.guild.invites).length > 0,
        },
      };
    },
    admin: {
      'GET guilds': () => store.list('guild').map(([, guild]) => guild),
      // Moves a player into somebody else's guild, whatever they did before.
      'POST guild': ({viewer_id: id, of}) => {
        const player = players.get(id);
        const former = guildOf(player);
        if (former) leaveForGood(player, former, STATUS.left);
        enter(player, needGuild(players.get(of)));
      },
    },
  };
};
