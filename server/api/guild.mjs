// Guilds: players who belong together, and their chat.
import { KINDS, chats } from '../base/chats.mjs';
import { Refused } from '../base/refused.mjs';
import { describe } from './friends.mjs';

export const ROLES = { regular: 0, leader: 1, subLeader: 2 }, STATUS = { none: 0, applying: 1, joining: 2 };
const MOST_MEMBERS = 30, MOST_SUB_LEADERS = 3, FIRST_EMBLEM = 100000000, FIRST_GUILD = 100000000;
const STAMPS = Array.from({ length: 12 }, (_, i) => 100001 + i);

export default (server) => {
  const { players, store } = server, talk = chats(server);
  const guildOf = (player) => (player.guild.id ? store.get('guild', player.guild.id) : undefined);
  const room = (guild) => `guild ${guild.id}`;
  const memberOf = (guild, { viewer_id: id }) => guild?.members.find((member) => member.viewer_id === id);
  const needGuild = (player) => {
    const guild = guildOf(player);
    if (!guild) throw new Refused(4467);
    return guild;
  };

  // ---- as answers tell them
  const detail = (guild) => {
    const leader = guild.members.find(({ role }) => role === ROLES.leader);
    return {
      guild_id: guild.id, guild_name: guild.name, guild_emblem_id: guild.emblem, description: guild.description, join_condition: guild.condition,
      activity: guild.activity, member_num: guild.members.length, leader_name: players.get(leader.viewer_id).account.name, leader_viewer_id: leader.viewer_id,
    };
  };
  const member = (player) => ({ viewer_id: id, role }) => describe(players.get(id), {
    role, is_official_mark_displayed: 0, is_friend: player.friends.ids.includes(id), is_friend_apply: player.friends.asked.includes(id),
  });
  const info = (player) => {
    const guild = guildOf(player);
    return {
      max_member_num: MOST_MEMBERS, max_sub_leader_num: MOST_SUB_LEADERS, guild_status: guild ? STATUS.joining : STATUS.none, usable_stamp_list: STAMPS,
      ...(guild && { guild: { detail: detail(guild), members: guild.members.map(member(player)) } }),
    };
  };

  // ---- coming together
  const enter = (player, guild) => {
    if (guildOf(player) || guild.members.length >= MOST_MEMBERS) throw new Refused();
    guild.members.push({ viewer_id: player.viewer_id, role: ROLES.regular });
    player.guild.id = guild.id;
    talk.say(room(guild), player, KINDS.join);
  };
  const create = (player, { guild_name: name, activity, join_condition: condition }) => {
    if (guildOf(player) || !String(name ?? '').trim()) throw new Refused();
    const id = Math.max(store.list('guild', { newest: 1 })[0]?.[0] ?? 0, FIRST_GUILD) + 1;
    store.put('guild', id, {
      id, name: [...String(name)].slice(0, 24).join(''), activity: Number(activity), condition: Number(condition), description: '', emblem: FIRST_EMBLEM,
      members: [{ viewer_id: player.viewer_id, role: ROLES.leader }],
    });
    player.guild.id = id;
    talk.say(`guild ${id}`, player, KINDS.createGuild);
  };

  return {
    newcomer: () => ({ id: 0 }),
    requests: { 'guild/info': info, 'guild/create': create },
    chats: {
      guild: {
        roomOf: (player) => (guildOf(player) ? room(guildOf(player)) : undefined),
        stampsOf: () => STAMPS,
        mayDelete: (player) => memberOf(needGuild(player), player).role !== ROLES.regular,
      },
    },
    home: (player) => {
      const guild = guildOf(player);
      return { guild_notification: { guild_id: guild?.id ?? null, guild_room_message_id: guild ? talk.newest(room(guild)) ?? null : null, is_join_request: false, is_invited: false } };
    },
    admin: {
      // Somebody joins another one's guild.
      'POST guild': ({ viewer_id: id, of }) => enter(players.get(id), needGuild(players.get(of))),
    },
  };
};
