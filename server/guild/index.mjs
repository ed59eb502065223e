// Guilds: founding, members, roles and chat.
import {chats, KINDS} from '../base/chats.mjs';
import {letters} from '../base/letters.mjs';
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

import {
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
const LATEST = 5;
const STAMPS = Array.from({length: 12}, (_, i) => 100001 + i);
const EMBLEMS = Array.from({length: 30}, (_, i) => 100000101 + i);
const NO_GUILD = 4452;
const NOT_ALLOWED = 4456;
const TOO_MANY_SUB_LEADERS = 4457;
const NO_MEMBER = 4458;
const IN_ONE_HIMSELF = 4459;
const TOO_SHORT = 4460;
const NOT_IN_ONE = 4467;

const isLeader = (guild, player) => LEADERS.includes(memberOf(guild, player.viewer_id)?.role);
const part = (player, guild, status) => {
  guild.members = without(guild.members, player.viewer_id);
  Object.assign(player.guild, {id: 0, status});
};
const described = ({guild_name: name, activity, join_condition: condition}) => {
  const wish = {name: letters(name, LONGEST_NAME), activity: Number(activity), condition: Number(condition)};
  if (wish.name.length < SHORTEST_NAME) throw new Refused(TOO_SHORT); // letters() has removed the spaces around it
  if (!(wish.activity >= 1 && wish.activity <= ACTIVITIES) || !Object.values(CONDITIONS).includes(wish.condition))
    throw new Refused();
  return wish;
};

export default (server) => {
  const {clock, players, store} = server;
  const talk = chats(server);
  const now = () => Math.floor(clock.now());
  const find = (id) =>
    id && store.get('guild', id) ? store.get('guild', id, () => ({requests: [], invites: [], since: 0})) : undefined;
  const guildOf = (player) => find(player.guild.id);
  const askedBy = (player) => find(player.guild.applied);
  const needGuild = (player) => {
    const guild = guildOf(player);
    if (!guild) throw new Refused(NOT_IN_ONE);
    return guild;
  };
  const found = (id) => {
    const guild = find(Number(id));
    if (!guild) throw new Refused(NO_GUILD);
    return guild;
  };
  /** The player's guild. Refused if the player has none of these roles in it. */
  const leads = (player, ...roles) => {
    const guild = needGuild(player);
    if (!roles.includes(memberOf(guild, player.viewer_id).role)) throw new Refused(NOT_ALLOWED);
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
  } = guildJoining(server, {askedBy, detail, find, found, guildOf, leads, now, talk});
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
    const own = guildOf(player);
    const guild = own ?? askedBy(player);
    return {
      max_member_num: MOST_MEMBERS,
      max_sub_leader_num: MOST_SUB_LEADERS,
      usable_stamp_list: STAMPS,
      guild_status: own ? STATUS.joining : guild ? STATUS.applying : player.guild.status,
      join_request_count: own && isLeader(own, player) ? own.requests.length : 0,
      invite_count: own ? 0 : invitesOf(player.guild.invites).length,
      ...(guild && {guild: {detail: detail(guild), members: guild.members.map(member(player))}}),
    };
  };

  /** The id of the newest message. Rooms that the player has opened don't count as news. */
  const newsFor = ({viewer_id: own}, guild) =>
    talk.latest(room(guild), LATEST).find(([, {type, viewer_id: id}]) => type !== KINDS.room || id !== own)?.[0];

  // ---- founding
  const create = (player, asked) => {
    if (guildOf(player)) throw new Refused(IN_ONE_HIMSELF);
    const wish = described(asked);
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
  const changeRole = (player, {target_viewer_id: id, role_id: asked}) => {
    const guild = leads(player, ROLES.leader);
    const own = memberOf(guild, player.viewer_id);
    const other = memberOf(guild, Number(id));
    const role = Number(asked);
    if (!other || other === own) throw new Refused(NO_MEMBER);
    if (!Object.values(ROLES).includes(role)) throw new Refused();
    const count = guild.members.filter((one) => one.role === ROLES.subLeader && one !== other).length;
    if (role === ROLES.subLeader && count >= MOST_SUB_LEADERS) throw new Refused(TOO_MANY_SUB_LEADERS);
    if (role === ROLES.leader) own.role = ROLES.regular;
    other.role = role;
    const kind = {[ROLES.leader]: KINDS.changeLeader, [ROLES.subLeader]: KINDS.changeSubLeader}[role];
    if (kind) talk.say(room(guild), players.get(other.viewer_id), kind);
    return {members: guild.members.map(member(player))};
  };
  const breakUp = (guild) => {
    for (const id of [...guild.invites]) dropInvite(id);
    for (const {viewer_id: id} of [...guild.requests]) stopAsking(players.get(id), STATUS.brokenUp);
    for (const {viewer_id: id} of [...guild.members]) part(players.get(id), guild, STATUS.brokenUp);
    talk.forget(room(guild));
    store.remove('guild', guild.id);
  };

  /** For players who leave in any case, for example by deleting their data. Another member becomes the leader. */
  const goAway = (player, guild, status) => {
    const own = memberOf(guild, player.viewer_id);
    const others = guild.members.filter((one) => one !== own);
    const heir = others.find(({role}) => role === ROLES.subLeader) ?? others[0];
    if (!heir) return void breakUp(guild);
    if (own.role === ROLES.leader) {
      heir.role = ROLES.leader;
      talk.say(room(guild), players.get(heir.viewer_id), KINDS.changeLeader);
    }
    part(player, guild, status);
  };

  const requests = {
    info,
    create,
    ...joining,
    update: (player, asked) => ({guild: detail(Object.assign(leads(player, ROLES.leader), described(asked)))}),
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
    others_info: (_, {guild_id: id}) => ({guild: {detail: detail(found(id))}}),
    change_role: changeRole,
    leave: (player) => {
      const guild = leads(player, ROLES.regular, ROLES.subLeader);
      talk.say(room(guild), player, KINDS.leave);
      part(player, guild, STATUS.left);
    },
    remove: (player, {remove_viewer_id: id}) => {
      const guild = leads(player, ROLES.leader);
      const other = memberOf(guild, Number(id));
      if (!other || other.viewer_id === player.viewer_id) throw new Refused(NO_MEMBER);
      talk.say(room(guild), players.get(other.viewer_id), KINDS.remove);
      part(players.get(other.viewer_id), guild, STATUS.removed);
    },
    breakup: (player) => breakUp(leads(player, ROLES.leader)),
  };

  return {
    // applied: the guild to which the player has sent a request
    newcomer: () => ({id: 0, applied: 0, status: STATUS.none, invites: []}),
    requests: Object.fromEntries(Object.entries(requests).map(([name, answer]) => [`guild/${name}`, answer])),
    chats: {
      guild: {
        notInOne: NOT_IN_ONE,
        notAllowed: NOT_ALLOWED,
        roomOf: (player) => (guildOf(player) ? room(guildOf(player)) : undefined),
        peopleIn: (player) => needGuild(player).members.map(({viewer_id: id}) => id),
        stampsOf: () => STAMPS,
        mayDelete: (player) => memberOf(needGuild(player), player.viewer_id).role !== ROLES.regular,
      },
    },
    forgets: {
      guild: (player) => {
        const guild = guildOf(player);
        if (guild) goAway(player, guild, STATUS.left);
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
        if (former) goAway(player, former, STATUS.left);
        enter(player, needGuild(players.get(of)));
      },
    },
  };
};
