// Gatherings: players who meet at a set time, to fight as they like or for a tournament. What happens by itself (others
// come, the battles begin, matches are played or missed, it ends) is worked out when somebody asks: `timeline.mjs`. Its
// rooms are those of server/rooms.
import {randomInt} from 'node:crypto';

import {chats, KINDS} from '../base/chats.mjs';
import {describe as describePerson} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

import {gatheringDecks} from './decks.mjs';
import {FREE_BATTLE, isTournament, KIND, memberOf, room, stateOf, TYPES} from './gathering.mjs';
import {hosts} from './hosts.mjs';
import {gatheringInvitations} from './invitations.mjs';
import {gatheringMatches} from './matches.mjs';
import {timeline} from './timeline.mjs';

const TOO_SOON = 5317;
const FULL = 5318;
const NOT_THERE = 5319;
const NOT_IN_ONE = 5320;
const NO_MEMBER = 5321;
const LEAST_AHEAD = 600;
const MOST_AHEAD = 7 * 86400;
const MOST = {1: 128, 2: 64};
const HOURS = [1, 2, 3, 4, 8, 12, 24, 48];
const MOST_LETTERS = 200;
const KEPT_DAYS = 3;
const STAMPS = Array.from({length: 12}, (_, i) => 100001 + i);

/** What a new one is like, as its owner asks for it. */
const wished = (asked, now) => {
  const number = (name) => Number(asked[name] ?? 0);
  const type = number('gathering_type');
  const isFree = type === TYPES.free;
  const begins = number('battle_begin_timestamp');
  const hours = number('battle_hours');
  const limit = number('join_member_limit');
  const isKnown = (value, least, most) => value >= least && value <= most;
  if (!(begins >= now + LEAST_AHEAD && begins <= now + MOST_AHEAD)) throw new Refused(TOO_SOON);
  const isSound =
    isKnown(limit, 2, MOST[type] ?? 0) &&
    isKnown(number('battle_type'), 1, 5) &&
    isKnown(number('watch_type'), 1, 3) &&
    (isFree ? HOURS.includes(hours) : isKnown(number('tournament_format'), 1, 2));
  if (!isSound) throw new Refused();
  return {
    type,
    format: isFree ? 0 : number('tournament_format'),
    isReset: !isFree && number('is_reset') === 1,
    limit,
    isOwnerPlaying: number('is_master_joined') === 1,
    isDeckEntry: !isFree || number('is_deck_entry') === 1,
    deck_format: number('deck_format'),
    battle_rule: number('battle_type'),
    watch: number('watch_type'),
    begins,
    ...(isFree && {ends: begins + hours * 3600}),
    description: '',
    members: [],
    barred: [],
    made: now,
  };
};

export default (server) => {
  const {clock, players, store} = server;
  const talk = chats(server);
  const time = timeline(server);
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

  // ---- as answers tell them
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
  const describe = (gathering, player) => {
    const {
      id,
      owner,
      type,
      members,
      limit,
      isOwnerPlaying,
      watch,
      description,
      deck_format,
      battle_rule,
      begins,
      ends,
      isDeckEntry,
      format,
      isReset,
      isOver,
    } = gathering;
    return {
      gathering: {
        id,
        status: stateOf(gathering),
        master_viewer_id: owner,
        master_user: person(player)(owner),
        join_member_count: members.length,
        join_member_limit: limit,
        is_master_joined: Number(isOwnerPlaying),
        watch_type: watch,
        gathering_type: type,
        battle_type: FREE_BATTLE,
        deck_format,
        battle_rule,
        two_pick_type: 0,
        is_deck_confirmable: 0,
        battle_begin_time: clock.text(begins),
        ...(ends && {battle_end_time: clock.text(ends)}),
        is_battle_finished: Number(Boolean(isOver)),
        description,
      },
      gathering_config: {
        is_deck_entry: Number(isDeckEntry),
        ...(isTournament(gathering) && {format, is_reset: Number(isReset)}),
      },
      members: members.map(({viewer_id: one}) => person(player)(one)),
    };
  };
  /** Whoever is invited elsewhere finds the way there, once he has seen how his own one has ended. */
  const nextOf = (player) => {
    const gathering = gatheringOf(player);
    const hasSeen = gathering?.isOver && player.gatherings.seen === gathering.id;
    return hasSeen && invitations.received(player).length ? undefined : gathering;
  };
  const self = (player, gathering) => {
    if (!gathering) return {has_invite: Number(invitations.received(player).length > 0)};
    return {...describe(gathering, player), usable_stamp_list: STAMPS, hash_tag: '#Quivel', has_invite: 0};
  };

  // ---- coming and going
  const freeId = () => {
    for (;;) {
      const id = String(randomInt(1, 1000000)).padStart(6, '0');
      if (!store.get(KIND, id)) return id;
    }
  };
  /** One that is over keeps nobody from another one. */
  const isBound = (player) => {
    const gathering = gatheringOf(player);
    return Boolean(gathering) && !gathering.isOver;
  };
  const create = (player, asked) => {
    if (isBound(player)) throw new Refused();
    const gathering = {id: freeId(), owner: player.viewer_id, ...wished(asked, clock.now())};
    if (gathering.isOwnerPlaying)
      gathering.members.push({
        viewer_id: player.viewer_id,
        wins: 0,
        ...(gathering.isDeckEntry && {decks: decks.entered(gathering, player, asked.deck_list)}),
      });
    store.put(KIND, gathering.id, gathering);
    player.gatherings.id = gathering.id;
    invitations.dropTo(player);
    talk.say(room(gathering), player, KINDS.createGathering);
    time.expectGuests(gathering);
  };
  const join = (player, {gathering_id: id, deck_list: list}) => {
    const gathering = find(id);
    if (!gathering || gathering.barred.includes(player.viewer_id)) throw new Refused(NOT_THERE);
    if (isBound(player) || gathering.hasBegun) throw new Refused(NOT_THERE);
    if (!time.makeRoom(gathering)) throw new Refused(FULL);
    time.enter(gathering, player, gathering.isDeckEntry ? decks.entered(gathering, player, list) : undefined);
    invitations.dropTo(player);
  };
  const dissolve = (gathering) => {
    for (const id of new Set([gathering.owner, ...gathering.members.map(({viewer_id: one}) => one)])) {
      if (players.get(id).gatherings.id === gathering.id) players.get(id).gatherings.id = '';
    }
    invitations.dropOf(gathering);
    talk.forget(room(gathering));
    store.remove(KIND, gathering.id);
  };

  const ranking = (player) => {
    const list = [...need(player).members].sort((a, b) => b.wins - a.wins);
    return {
      ranking: list.map(({viewer_id: id, wins}) => ({
        user: person(player)(id),
        rank: 1 + list.findIndex((one) => one.wins === wins),
        score: wins,
      })),
    };
  };

  return {
    begins: time.begins,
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
        const gathering = nextOf(player);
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
        roomOf: (player) => (gatheringOf(player) ? room(gatheringOf(player)) : undefined),
        peopleIn: (player) => {
          // once it is over, some have gone on to another one
          const {id, owner, members} = need(player);
          const all = new Set([owner, ...members.map((one) => one.viewer_id)]);
          return [...all].filter((one) => players.get(one).gatherings.id === id);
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
    /** His own gathering ends with him; in another one he has lost his next match. */
    forgets: {
      gatherings: (player) => {
        const gathering = gatheringOf(player);
        invitations.dropTo(player);
        if (gathering?.owner === player.viewer_id) dissolve(gathering);
        else if (gathering) time.leave(gathering, player);
      },
    },
    battleEnds: (player) => {
      // whatever he has played while he waited for it
      const notice = matches.notice(player);
      return notice.matching_established_message ? {gathering_notification: notice} : {};
    },
    home: (player) => {
      const gathering = nextOf(player);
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
      // some days later nobody talks there any more
      for (const [, gathering] of store.list(KIND)) {
        time.catchUp(gathering);
        if (gathering.isOver && clock.now() > gathering.ends + KEPT_DAYS * 86400) dissolve(gathering);
      }
    },
    admin: {
      'GET gatherings': () =>
        store.list(KIND).map(([, gathering]) => {
          time.catchUp(gathering);
          return {...gathering, state: stateOf(gathering)};
        }),
      // {"of": its owner, "come": 5}: so many people are there at once. {"quiet": true}: nobody else comes by himself.
      'POST gathering': ({of, come, quiet}) => time.obey(need(players.get(Number(of))), {come, quiet}),
    },
  };
};
