// Guilds: players who belong together, how they find each other, and their chat.
import {chats, KINDS} from '../base/chats.mjs';
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

export const ROLES = {
  regular: 0,
  leader: 1,
  subLeader: 2
},
             CONDITIONS = {
               free: 1,
               approval: 2,
               onlyInvited: 3
             };
const STATUS = {
  none: 0,
  applying: 1,
  joining: 2,
  left: 3,
  refused: 4,
  brokenUp: 5,
  takenBack: 6,
  removed: 7
};
export const MOST_MEMBERS = 30, FIRST_GUILD = 100000000;
const MOST_SUB_LEADERS = 3, FOUND = 30, SHORTEST = 2, LONGEST = 24, LONGEST_DESCRIPTION = 120, ACTIVITIES = 16;
const STAMPS = Array.from({length: 12}, (_, i) => 100001 + i),
      EMBLEMS = Array.from({length: 30}, (_, i) => 100000101 + i);
const RANGES = [[0, MOST_MEMBERS], [1, 10], [11, 20], [21, MOST_MEMBERS]];  // of members, as the search offers them
const NO_PLAYER = 1557, ASKED_ANOTHER = 4451, NO_GUILD = 4452, IN_ONE = 4453, FULL = 4454, ONLY_INVITED = 4455,
      NOT_ALLOWED = 4456, TOO_MANY_SUB_LEADERS = 4457, NO_MEMBER = 4458, IN_ONE_HIMSELF = 4459, NOT_IN_ONE = 4467,
      INVITED_ALREADY = 4468, NOT_ASKED = 4469, REQUEST_GONE = 4470, INVITE_GONE = 4475;

const letters = (text, most) => [...String(text ?? '').trim()].slice(0, most).join('');
const isIn = (list, id) => list.some(({viewer_id: one}) => one === id);
const without = (list, id) => list.filter(({viewer_id: one}) => one !== id);

/** Leaders and those who help them ask others into their guild, also in a room. */
export const mayInvite = (store, {guild, viewer_id: own}) => {
  const {members = []} = (guild.id && store.get('guild', guild.id)) || {};
  return members.some(({viewer_id: id, role}) => id === own && role !== ROLES.regular);
};

const room = (guild) => `guild ${guild.id}`;
const memberOf = (guild, id) => guild?.members.find(({viewer_id: one}) => one === id);
const LEADERS = [ROLES.leader, ROLES.subLeader];
const isLeader = (guild, player) => LEADERS.includes(memberOf(guild, player.viewer_id)?.role);
const part = (player, guild, status) => {
  guild.members = without(guild.members, player.viewer_id);
  Object.assign(player.guild, {id: 0, status});
};
const described = ({guild_name: name, activity, join_condition: condition}) => {
  const wish = {name: letters(name, LONGEST), activity: Number(activity), condition: Number(condition)};
  if (wish.name.length < SHORTEST || !(wish.activity >= 1 && wish.activity <= ACTIVITIES) ||
      !Object.values(CONDITIONS).includes(wish.condition))
    throw new Refused();
  return wish;
};

export default (server) => {
  const {clock, players, store} = server, talk = chats(server), now = () => Math.floor(clock.now());
  const find = (id) => (
      id && store.get('guild', id) ? store.get('guild', id, () => ({requests: [], invites: [], since: 0})) : undefined);
  const guildOf = (player) => find(player.guild.id), askedBy = (player) => find(player.guild.applied);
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
  /** His guild, if he may do there what only these do. */
  const leads = (player, ...roles) => {
    const guild = needGuild(player);
    if (!roles.includes(memberOf(guild, player.viewer_id).role)) throw new Refused(NOT_ALLOWED);
    return guild;
  };
  const invitesOf = (ids) => ids.map((id) => [id, store.get('guild invite', id)]).filter(([, invite]) => invite);

  // ---- as answers tell them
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
  const member = (player) => ({viewer_id: id, role}) => describe(players.get(id), {
    role,
    is_official_mark_displayed: 0,
    is_friend: player.friends.ids.includes(id),
    is_friend_apply: player.friends.asked.includes(id),
  });
  const info = (player) => {
    const own = guildOf(player), guild = own ?? askedBy(player);
    return {
      max_member_num: MOST_MEMBERS,
      max_sub_leader_num: MOST_SUB_LEADERS,
      usable_stamp_list: STAMPS,
      guild_status: own ? STATUS.joining :
          guild         ? STATUS.applying :
                          player.guild.status,
      join_request_count: own && isLeader(own, player) ? own.requests.length : 0,
      invite_count: own ? 0 : invitesOf(player.guild.invites).length,
      ...(guild && {guild: {detail: detail(guild), members: guild.members.map(member(player))}}),
    };
  };

  // ---- coming together
  const dropInvite = (id) => {
    const invite = store.get('guild invite', id);
    if (!invite) return;
    for (const one of [find(invite.guild), players.get(invite.viewer_id).guild])
      if (one) one.invites = one.invites.filter((other) => other !== id);
    store.remove('guild invite', id);
  };
  /** He asks no longer. */
  const stopAsking = (player, status) => {
    const guild = askedBy(player);
    if (guild) guild.requests = without(guild.requests, player.viewer_id);
    Object.assign(player.guild, {applied: 0, status});
  };
  const enter = (player, guild) => {
    if (guildOf(player)) throw new Refused(IN_ONE);
    if (guild.members.length >= MOST_MEMBERS) throw new Refused(FULL);
    stopAsking(player, STATUS.joining);
    for (const id of [...player.guild.invites]) dropInvite(id);
    guild.members.push({viewer_id: player.viewer_id, role: ROLES.regular});
    player.guild.id = guild.id;
    talk.say(room(guild), player, KINDS.join);
  };
  /** One that no guild has ever had: others may still know that of a guild which is no more. */
  const newNumber = () => {
    const last = store.get('guilds', 0, () => ({id: FIRST_GUILD}));
    last.id = Math.max(last.id, store.list('guild', {newest: 1})[0]?.[0] ?? 0) + 1;
    return last.id;
  };
  const create = (player, asked) => {
    if (guildOf(player)) throw new Refused(IN_ONE_HIMSELF);
    const wish = described(asked), id = newNumber();
    stopAsking(player, STATUS.joining);
    for (const invite of [...player.guild.invites]) dropInvite(invite);
    store.put('guild', id, {
      id,
      ...wish,
      description: '',
      emblem: EMBLEMS[0],
      members: [{viewer_id: player.viewer_id, role: ROLES.leader}],
      requests: [],
      invites: [],
      since: now()
    });
    player.guild.id = id;
    talk.say(`guild ${id}`, player, KINDS.createGuild);
  };
  const join = (player, {guild_id: id, from_invite: isInvited}) => {
    const guild = found(id), invite = invitesOf(player.guild.invites).find(([, {guild: by}]) => by === guild.id);
    if (guildOf(player)) throw new Refused(IN_ONE_HIMSELF);
    if (isInvited && !invite) throw new Refused(INVITE_GONE);
    if (invite || guild.condition === CONDITIONS.free)
      enter(player, guild);
    else if (guild.condition === CONDITIONS.onlyInvited)
      throw new Refused(ONLY_INVITED);
    else if (askedBy(player) && player.guild.applied !== guild.id)
      throw new Refused(ASKED_ANOTHER);
    else if (guild.members.length >= MOST_MEMBERS)
      throw new Refused(FULL);
    else if (!isIn(guild.requests, player.viewer_id)) {
      guild.requests.push({viewer_id: player.viewer_id, time: now()});
      player.guild.applied = guild.id;
    }
    return {guild_status: player.guild.id ? STATUS.joining : STATUS.applying};
  };
  /** Somebody who has asked to join. */
  const asking = (guild, id) => {
    if (!isIn(guild.requests, Number(id))) throw new Refused(REQUEST_GONE);
    return players.get(Number(id));
  };
  const invite = (player, {invited_viewer_id: asked}) => {
    const guild = leads(player, ...LEADERS), id = Number(asked);
    if (!store.get('viewer', id)) throw new Refused(NO_PLAYER);
    const other = players.get(id);
    if (guildOf(other)) throw new Refused(IN_ONE);
    if (invitesOf(guild.invites).some(([, one]) => one.viewer_id === id)) throw new Refused(INVITED_ALREADY);
    if (guild.members.length >= MOST_MEMBERS) throw new Refused(FULL);
    const number = store.add('guild invite', {guild: guild.id, viewer_id: id, by: player.viewer_id, time: now()});
    guild.invites.push(number);
    other.guild.invites.push(number);
  };

  // ---- members
  const changeRole = (player, {target_viewer_id: id, role_id: asked}) => {
    const guild = leads(player, ROLES.leader), own = memberOf(guild, player.viewer_id),
          other = memberOf(guild, Number(id)), role = Number(asked);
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

  /** Whoever goes in any case leaves no guild without a leader. */
  const goAway = (player, guild, status) => {
    const own = memberOf(guild, player.viewer_id), others = guild.members.filter((one) => one !== own);
    const heir = others.find(({role}) => role === ROLES.subLeader) ?? others[0];
    if (!heir) return void breakUp(guild);
    if (own.role === ROLES.leader) {
      heir.role = ROLES.leader;
      talk.say(room(guild), players.get(heir.viewer_id), KINDS.changeLeader);
    }
    part(player, guild, status);
  };

  const time = (list, key) => ({
    list: list.map(
        ({viewer_id: id, time: at, ...more}) =>
            describe(players.get(id), {is_official_mark_displayed: 0, [key]: at, ...more}))
  });
  const requests = {
    info,
    create,
    join,
    invite,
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
    search_guild: (_, {guild_name: name, activity, join_condition: condition, member_condition_range: range}) => {
      const [least, most] = RANGES[Number(range)] ?? RANGES[0], wanted = letters(name, LONGEST).toLowerCase();
      const isWanted = ({name: own, activity: does, condition: joins, members}) => own.toLowerCase().includes(wanted) &&
          members.length >= least && members.length <= most && (!Number(activity) || does === Number(activity)) &&
          (!Number(condition) || joins === Number(condition));
      const place = ({condition: joins, members}) => 2 * Number(joins === CONDITIONS.onlyInvited) +
          Number(members.length >= MOST_MEMBERS);  // first those where he can go
      return {
        list: store.list('guild')
                  .map(([, guild]) => guild)
                  .filter(isWanted)
                  .sort((a, b) => place(a) - place(b) || b.id - a.id)
                  .slice(0, FOUND)
                  .map(detail)
      };
    },
    others_info: (_, {guild_id: id}) => ({guild: {detail: detail(found(id))}}),
    cancel_join_request: (player) => {
      if (!askedBy(player)) throw new Refused(NOT_ASKED);
      stopAsking(player, STATUS.takenBack);
    },
    join_request_list: (player) => time([...leads(player, ...LEADERS).requests].reverse(), 'request_time'),
    join_request_accept: (player, {request_viewer_id: id}) => {
      const guild = leads(player, ...LEADERS);
      enter(asking(guild, id), guild);
    },
    reject_join_request: (player, {request_viewer_id: id}) =>
        stopAsking(asking(leads(player, ...LEADERS), id), STATUS.refused),
    cancel_invite: (player, {invite_id: id}) => {
      if (!leads(player, ...LEADERS).invites.includes(Number(id))) throw new Refused(INVITE_GONE);
      dropInvite(Number(id));
    },
    invite_user_list: (player) => time(
        invitesOf(leads(player, ...LEADERS).invites)
            .map(([id, {viewer_id, time: at}]) => ({viewer_id, time: at, invite_id: id}))
            .reverse(),
        'invite_time'),
    friend_list: (player) =>
        player.friends.ids
            .map((id) => describe(players.get(id), {is_friend: true, is_join_guild: Boolean(guildOf(players.get(id)))}))
            .sort((a, b) => Number(a.is_join_guild) - Number(b.is_join_guild)),  // first those who can be invited
    invited_guild_list: (player) => ({
      list: invitesOf(player.guild.invites).map(([id, {guild}]) => ({invite_id: id, ...detail(find(guild))})).reverse()
    }),
    reject_invite: (player, {invite_id: id}) => {
      if (!player.guild.invites.includes(Number(id))) throw new Refused(INVITE_GONE);
      dropInvite(Number(id));
    },
    change_role: changeRole,
    leave: (player) => {
      const guild = leads(player, ROLES.regular, ROLES.subLeader);
      talk.say(room(guild), player, KINDS.leave);
      part(player, guild, STATUS.left);
    },
    remove: (player, {remove_viewer_id: id}) => {
      const guild = leads(player, ROLES.leader), other = memberOf(guild, Number(id));
      if (!other || other.viewer_id === player.viewer_id) throw new Refused(NO_MEMBER);
      talk.say(room(guild), players.get(other.viewer_id), KINDS.remove);
      part(players.get(other.viewer_id), guild, STATUS.removed);
    },
    breakup: (player) => breakUp(leads(player, ROLES.leader)),
  };

  return {
    newcomer: () => ({id: 0, applied: 0, status: STATUS.none, invites: []}),  // applied: the guild that he has asked
    requests: Object.fromEntries(Object.entries(requests).map(([name, answer]) => [`guild/${name}`, answer])),
    chats: {
      guild: {
        notInOne: NOT_IN_ONE,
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
        stopAsking(player, STATUS.none);
        for (const id of [...player.guild.invites]) dropInvite(id);
      },
    },
    home: (player) => {
      const guild = guildOf(player);
      return {
        guild_notification: {
          guild_id: guild?.id ?? null,
          guild_room_message_id: guild ? talk.newest(room(guild))?.[0] ?? null : null,
          is_join_request: Boolean(guild && isLeader(guild, player) && guild.requests.length),
          is_invited: !guild && invitesOf(player.guild.invites).length > 0,
        },
      };
    },
    admin: {
      'GET guilds': () => store.list('guild').map(([, guild]) => guild),
      // Somebody joins another one's guild, whatever he has done before.
      'POST guild': ({viewer_id: id, of}) => {
        const player = players.get(id), former = guildOf(player);
        if (former) goAway(player, former, STATUS.left);
        enter(player, needGuild(players.get(of)));
      },
    },
  };
};
