// Requests about gatherings: players who meet at a set time, for free battles or a tournament. timeline.mjs works out
// what happens by itself. Members play in rooms, see server/rooms.
import {chats, KINDS} from '../base/chats.mjs';
import {describe as describePerson} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';
import {DAY} from '../base/time.mjs';

import {gatheringDecks} from './decks.mjs';
import {describeGathering} from './describe.mjs';
import {chatOf, isTournament, KIND, memberOf, stateOf} from './gathering.mjs';
import {hosts} from './hosts.mjs';
import {gatheringInvitations} from './invitations.mjs';
import {gatheringMatches} from './matches.mjs';
import {membership} from './membership.mjs';
import {Timeline} from './timeline.mjs';

const NOT_THERE = 5319;
const NOT_IN_ONE = 5320;
const NO_MEMBER = 5321;
const MOST_LETTERS = 200;
const KEPT_DAYS = 3; // after the end, in which members can still talk
const STAMPS = Array.from({length: 12}, (_, i) => 100001 + i);

export default (server) => {
  const {clock, players, store} = server;
  const talk = chats(server);
  const time = new Timeline(server);
  const host = hosts(server, time);
  const find = (id) => {
    const gathering = id && store.get(KIND, String(id));
    if (gathering) time.catchUp(gathering);
    return gathering;
  };
  const gatheringOf = ({gatherings: {id}}) => find(id);
  const need = (player) => {
    const gathering = gatheringOf(player);
    if (!gathering) throw new Refused(NOT_IN_ONE);
    return gathering;
  };
  const needOwned = (player) => {
    const gathering = need(player);
    if (gathering.owner !== player.viewer_id) throw new Refused();
    return gathering;
  };

  /** Another player as this one sees that one. */
  const person = (player) => (id) =>
    describePerson(players.get(id), {
      ...(id !== player.viewer_id && {
        is_friend: player.friends.ids.includes(id),
        is_friend_apply: player.friends.asked.includes(id),
      }),
    });
  const decks = gatheringDecks(server, {need});
  const invitations = gatheringInvitations(server, {find, needOwned, person, time});
  const matches = gatheringMatches(server, {find, gatheringOf, need, time});
  const {create, dissolve, isBound, join} = membership(server, {decks, find, gatheringOf, invitations, time});
  const describe = (gathering, player) => describeGathering(gathering, clock, person(player));
  /** Hides a finished gathering if the player has seen its end and is invited to another one. */
  const shownTo = (player) => {
    const gathering = gatheringOf(player);
    const hasSeen = gathering?.isOver && player.gatherings.seen === gathering.id;
    return hasSeen && invitations.received(player).length ? undefined : gathering;
  };
  const self = (player, gathering) => {
    if (!gathering) return {has_invite: Number(invitations.received(player).length > 0)};
    return {...describe(gathering, player), usable_stamp_list: STAMPS, hash_tag: '#Quivel', has_invite: 0};
  };

  const ranking = (player) => {
    const list = [...need(player).members].sort((a, b) => b.wins - a.wins);
    return {
      ranking: list.map(({viewer_id: id, wins}) => ({
        user: person(player)(id),
        rank: 1 + list.findIndex((member) => member.wins === wins),
        score: wins,
      })),
    };
  };

  return {
    begins: () => time.begins(),
    newcomer: () => ({id: ''}),
    /** For rooms. */
    gatherings: {
      notice: matches.notice,
      stateOf: (player) => gatheringOf(player) && stateOf(gatheringOf(player)),
      describe: (id, player) => find(id) && describe(find(id), player),
      deckOf: (player, number, room) =>
        find(room.gathering) && decks.deckOf(find(room.gathering), player, number, room),
      ...matches.forRooms,
    },
    requests: {
      'gathering/create': create,
      'gathering/search': (player, {gathering_id: id}) => {
        const gathering = /^\d{6}$/.test(String(id)) && find(id);
        if (!gathering || gathering.barred.includes(player.viewer_id)) throw new Refused(NOT_THERE);
        return describe(gathering, player);
      },
      'gathering/info': (player) => {
        const gathering = shownTo(player);
        if (gathering?.isOver) player.gatherings.seen = gathering.id;
        return self(player, gathering);
      },
      'gathering/refresh': (player) => self(player, gatheringOf(player)),
      'gathering/join': join,
      'gathering/leave': (player) => {
        const gathering = need(player);
        if (gathering.owner === player.viewer_id) throw new Refused();
        time.leave(gathering, player);
      },
      'gathering/interrupt': (player) => {
        dissolve(needOwned(player));
      },
      'gathering/kick_member': (player, {target_viewer_id: target, is_restrict: isForGood}) => {
        const gathering = needOwned(player);
        const id = Number(target);
        if (id === player.viewer_id || !memberOf(gathering, id)) throw new Refused(NO_MEMBER);
        if (Number(isForGood)) gathering.barred.push(id);
        time.leave(gathering, players.get(id), KINDS.removeFromGathering);
      },
      'gathering/update_description': (player, {description}) => {
        needOwned(player).description = [...String(description ?? '')].slice(0, MOST_LETTERS).join('');
      },

      'gathering/friend_list': (player) => {
        const gathering = needOwned(player);
        const invited = invitations.invited(gathering);
        return player.friends.ids.map((id) => ({
          ...person(player)(id),
          is_join_gathering: Boolean(memberOf(gathering, id)),
          is_invited: invited.has(id),
        }));
      },
      ...invitations.requests,
      ...decks.requests,
      'gathering/ranking': ranking,
      'gathering/tournament_info': matches.bracket,
    },
    chats: {
      gathering: {
        notInOne: NOT_IN_ONE,
        roomOf: (player) => (gatheringOf(player) ? chatOf(gatheringOf(player)) : undefined),
        peopleIn: (player) => {
          // Some may have joined another gathering since the end.
          const {id, owner, members} = need(player);
          const all = new Set([owner, ...members.map((member) => member.viewer_id)]);
          return [...all].filter((viewerId) => players.get(viewerId).gatherings.id === id);
        },
        stampsOf: () => STAMPS,
        mayDelete: (player) => need(player).owner === player.viewer_id,
        ...matches.forChats,
      },
    },
    meanwhile: (player, path) => {
      if (path === 'gathering/info') host.invite(player, invitations.received(player));
      gatheringOf(player);
    },
    /** The owner's gathering ends. Other members lose their next match. */
    forgets: {
      gatherings: (player) => {
        const gathering = gatheringOf(player);
        invitations.dropTo(player);
        if (gathering?.owner === player.viewer_id) dissolve(gathering);
        else if (gathering) time.leave(gathering, player);
      },
    },
    battleEnds: (player) => {
      const notice = matches.notice(player);
      return notice.matching_established_message ? {gathering_notification: notice} : {};
    },
    home: (player) => {
      const gathering = shownTo(player);
      return {
        gathering_info: {
          is_entry: Number(Boolean(gathering)),
          has_invite: Number(!isBound(player) && invitations.received(player).length > 0),
          ...matches.notice(player),
          ...(gathering && {
            battle_begin_time: clock.text(gathering.begins),
            ...(gathering.ends &&
              (gathering.isOver || !isTournament(gathering)) && {battle_end_time: clock.text(gathering.ends)}),
          }),
        },
      };
    },
    dayEnds: () => {
      for (const [, gathering] of store.list(KIND)) {
        time.catchUp(gathering);
        if (gathering.isOver && clock.now() > gathering.ends + KEPT_DAYS * DAY) dissolve(gathering);
      }
    },
    admin: {
      'GET gatherings': () =>
        store.list(KIND).map(([, gathering]) => {
          time.catchUp(gathering);
          return {...gathering, state: stateOf(gathering)};
        }),
      'POST gathering': ({of, come, quiet}) => time.obey(need(players.get(Number(of))), {come, quiet}),
    },
  };
};
