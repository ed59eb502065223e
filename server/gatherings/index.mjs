// Requests about gatherings: players who meet at a set time, for free battles or a tournament. timeline.mjs works out
// what happens by itself. Members play in rooms, see server/rooms.
import {STAMPS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';
import {DAY} from '../base/time.mjs';

import {gatheringChat} from './chat.mjs';
import {gatheringDecks} from './decks.mjs';
import {describeGathering, describeRanking} from './describe.mjs';
import {CODE, isTournament, KIND, stateOf} from './gathering.mjs';
import {hosts} from './hosts.mjs';
import {gatheringInvitations} from './invitations.mjs';
import {gatheringMatches} from './matches.mjs';
import {membership} from './membership.mjs';
import {ownersRequests} from './owner.mjs';
import {Timeline} from './timeline.mjs';

const KEPT_DAYS = 3; // after the end, in which members can still talk

export default (server) => {
  const {clock, players, store} = server;
  const timeline = new Timeline(server);
  const host = hosts(server, timeline);
  const decks = gatheringDecks(server, timeline);
  const invitations = gatheringInvitations(server, timeline);
  const matches = gatheringMatches(server, timeline);
  const {create, dissolve, isBound, join} = membership(server, {decks, invitations, timeline});
  const describe = (gathering, player) => describeGathering(server, gathering, player);
  /** Hides a finished gathering if the player has seen its end and is invited to another one. */
  const shownTo = (player) => {
    const gathering = timeline.gatheringOf(player);
    const hasSeen = gathering?.isOver && player.gatherings.seen === gathering.id;
    return hasSeen && invitations.received(player).length ? undefined : gathering;
  };
  const self = (player, gathering) => {
    if (!gathering) return {has_invite: Number(invitations.received(player).length > 0)};
    return {...describe(gathering, player), usable_stamp_list: STAMPS, hash_tag: '#Quivel', has_invite: 0};
  };

  return {
    begins: () => timeline.begins(),
    newcomer: () => ({id: ''}),
    /** For rooms. */
    gatherings: {
      notice: matches.notice,
      stateOf: (player) => timeline.gatheringOf(player) && stateOf(timeline.gatheringOf(player)),
      describe: (id, player) => timeline.find(id) && describe(timeline.find(id), player),
      deckOf: (player, number, room) =>
        timeline.find(room.gathering) && decks.deckOf(timeline.find(room.gathering), player, number, room),
      ...matches.forRooms,
    },
    requests: {
      'gathering/create': create,
      'gathering/search': (player, {gathering_id: id}) => {
        const gathering = /^\d{6}$/.test(String(id)) && timeline.find(id);
        if (!gathering || gathering.barred.includes(player.viewer_id)) throw new Refused(CODE.gone);
        return describe(gathering, player);
      },
      'gathering/info': (player) => {
        const gathering = shownTo(player);
        if (gathering?.isOver) player.gatherings.seen = gathering.id;
        return self(player, gathering);
      },
      'gathering/refresh': (player) => self(player, timeline.gatheringOf(player)),
      'gathering/join': join,
      'gathering/leave': (player) => {
        const gathering = timeline.need(player);
        if (gathering.owner === player.viewer_id) throw new Refused();
        timeline.leave(gathering, player);
      },
      ...ownersRequests(server, {dissolve, invitations, timeline}),
      ...invitations.requests,
      ...decks.requests,
      'gathering/ranking': (player) => describeRanking(server, player, timeline.need(player)),
      'gathering/tournament_info': matches.bracket,
    },
    chats: {gathering: gatheringChat(server, {matches, timeline})},
    meanwhile: (player, path) => {
      if (path === 'gathering/info') host.invite(player, invitations.received(player));
      timeline.gatheringOf(player);
    },
    /** The owner's gathering ends. Other members lose their next match. */
    forgets: {
      gatherings: (player) => {
        const gathering = timeline.gatheringOf(player);
        invitations.dropTo(player);
        if (gathering?.owner === player.viewer_id) dissolve(gathering);
        else if (gathering) timeline.leave(gathering, player);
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
        timeline.catchUp(gathering);
        if (gathering.isOver && clock.now() > gathering.ends + KEPT_DAYS * DAY) dissolve(gathering);
      }
    },
    admin: {
      'GET gatherings': () =>
        store.list(KIND).map(([, gathering]) => {
          timeline.catchUp(gathering);
          return {...gathering, state: stateOf(gathering)};
        }),
      'POST gathering': ({of, come, quiet}) => timeline.obey(timeline.need(players.get(Number(of))), {come, quiet}),
    },
  };
};
