// Invitations of friends to a room. One is valid while a place there is free.
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

import {roomRules} from './describe.mjs';
import {isFull} from './presence.mjs';
import {findRoom, needRoom} from './room.mjs';

const INVITE_GONE = 4475;
const INVITED_BY_FRIEND = 4476;
const NO_FRIEND = 1557;
const OFFLINE_AFTER = 600; // seconds since the friend's last request

export const invitations = (server) => {
  const {ask, battles, clock, players, rows} = server;
  const heardAt = new Map(); // by viewer id: time of the last request
  /** By the friend's settings. */
  const mayBeInvited = (friend) => {
    const {options, viewer_id: id} = friend;
    const isPlaying = battles.last(friend).isPlaying;
    const isOnline = isPlaying || clock.now() < heardAt.get(id) + OFFLINE_AFTER * clock.speed;
    return (
      options.receive_invitation &&
      (options.receive_invitation_in_battle || !isPlaying) &&
      (options.receive_invitation_in_offline || isOnline)
    );
  };
  const open = (player) =>
    Object.entries(player.rooms.invitations).filter(([by, id]) => {
      const room = findRoom(server, id);
      return room?.people[by] && !isFull(room, clock.now());
    });
  const withdraw = ({rooms: {invitations: received}, viewer_id: to}, by) => {
    const room = findRoom(server, received[by]);
    delete received[by];
    if (room?.invited === to) delete room.invited;
  };
  const count = (player) => ({friend_battle_invite_count: open(player).length});
  return {
    count,
    /** The player's account is deleted. */
    forget: (player) => {
      for (const by of Object.keys(player.rooms.invitations)) withdraw(player, by);
    },
    hear: ({viewer_id: id}) => void heardAt.set(id, clock.now()),
    requests: {
      'mypage/refresh': (player) => ({
        ...count(player),
        gathering_notification: rows('gatherings').notice(player),
        ...ask('refresh', player),
      }),
      'friend_battle/friend_list': (player) => ({
        friends: player.friends.ids
          .map((id) => players.get(id))
          .filter(mayBeInvited)
          .map((friend) => describe(friend, {is_friend: true})),
      }),
      'friend_battle/invite': (player, {friend_viewer_id: id}) => {
        const room = needRoom(server, player);
        const friend = players.get(Number(id));
        if (!player.friends.ids.includes(friend.viewer_id)) throw new Refused(NO_FRIEND);
        if (open(player).some(([by]) => by === String(friend.viewer_id)))
          // else both would wait, each in a room of their own
          throw new Refused(INVITED_BY_FRIEND);
        friend.rooms.invitations[player.viewer_id] = room.id;
        Object.assign(room, {invited: friend.viewer_id, invitedAt: clock.now()});
      },
      'friend_battle/cancel': (player, {receive_viewer_id: to, invite_viewer_id: from}) => {
        if (![Number(to), Number(from)].includes(player.viewer_id)) throw new Refused();
        withdraw(players.get(Number(to)), from);
      },
      'friend_battle/invitation_list': (player) =>
        open(player).map(([by]) =>
          describe(players.get(Number(by)), {is_friend: player.friends.ids.includes(Number(by))}),
        ),
      'friend_battle/accept': (player, {friend_viewer_id: by}) => {
        const [, id] = open(player).find(([sender]) => sender === String(by)) ?? [];
        if (!id) throw new Refused(INVITE_GONE);
        delete player.rooms.invitations[by];
        return {room_id: id, ...roomRules(server, findRoom(server, id), player)};
      },
    },
  };
};
