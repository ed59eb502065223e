// Gatherings: players who meet at a set time, to fight as they like or for a tournament. What happens by itself (others
// come, the battles begin, matches are played or missed, it ends) is worked out when somebody asks: `timeline.mjs`. Its
// rooms are those of server/rooms.
import {randomInt} from 'node:crypto';

import {DECK_CHANGES, deckOf, decksOf, describeDeck, shortened} from '../api/decks.mjs';
import {describe as describePerson} from '../api/friends.mjs';
import {chats, KINDS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';

import {matchOf, tell} from './bracket.mjs';
import {decksFor, isTournament, KIND, memberOf, room, stateOf, STATES, TYPES} from './gathering.mjs';
import {hosts} from './hosts.mjs';
import {timeline} from './timeline.mjs';

const INVITATION = 'gathering invitation', FREE_BATTLE = 34, WATCH = {
  owner: 1,
  all: 2,
  none: 3
};
const TOO_SOON = 5317, FULL = 5318, NOT_THERE = 5319, NOT_IN_ONE = 5320, NO_MEMBER = 5321, INVITE_GONE = 4475,
      NO_DECKS = 5304, LEAST_AHEAD = 600, MOST_AHEAD = 7 * 86400, MOST = {
        1: 128,
        2: 64
      };
const ENDS = {
  removed: 32101,
  noTime: 32104,
  late: 32106,
  otherIsLate: 32107,
  over: 32108
};  // why somebody may not stay in one of its rooms
const HOURS = [1, 2, 3, 4, 8, 12, 24, 48], MOST_LETTERS = 200, KEPT_DAYS = 3;
const STAMPS = Array.from({length: 12}, (_, i) => 100001 + i);
const READY = {
  Eng: 'Your opponent in the tournament is waiting for you.',
  Jpn: 'トーナメントの対戦相手が待っています。'
};

/** Those with which he may fight there; none: any of his own. */
const ownDecks = (gathering, {viewer_id: id}) => memberOf(gathering, id)?.decks;
/** Nobody looks on at his own match, also while he is outside. match: its number, if it is one of a tournament. */
const mayWatch = ({viewer_id: own}, gathering, match) => {
  if (!gathering || (match && gathering.bracket.matches[match - 1].players.includes(own))) return false;
  const {watch, owner} = gathering;
  return (watch !== WATCH.none && owner === own) || (watch === WATCH.all && Boolean(memberOf(gathering, own)));
};

export default (server) => {
  const {cards, clock, players, store} = server, talk = chats(server);
  const time = timeline(server), host = hosts(server);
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
  const person = (player) => (id) => describePerson(players.get(id), {
    ...(id !== player.viewer_id &&
        {is_friend: player.friends.ids.includes(id), is_friend_apply: player.friends.asked.includes(id)}),
  });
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
      isOver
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
      gathering_config:
          {is_deck_entry: Number(isDeckEntry), ...(isTournament(gathering) && {format, is_reset: Number(isReset)})},
      members: members.map(({viewer_id: one}) => person(player)(one)),
    };
  };
  const invitations = () => store.list(INVITATION);
  /** Only to those that one can still join. */
  const received = (player) =>
      invitations().filter(([, {gathering, to}]) => to === player.viewer_id && !find(gathering)?.hasBegun);
  const self = (player) => {
    const gathering = gatheringOf(player);
    if (!gathering) return {has_invite: Number(received(player).length > 0)};
    const member = memberOf(gathering, player.viewer_id);
    if (member?.match) member.isTold = true;  // he comes to see who it is
    return {...describe(gathering, player), usable_stamp_list: STAMPS, hash_tag: '#Quivel', has_invite: 0};
  };

  // ---- decks
  /** Copies of his decks, as they are now. None if one of them can't be played, or it isn't the right number. */
  const entered = (gathering, player, list) => {
    const wanted = Object.values(list ?? {});
    const decks = wanted.map(({deck_no: number}) => deckOf(server, player, gathering.deck_format, number));
    if (decks.length !== decksFor(gathering) || decks.includes(undefined) || new Set(decks).size !== decks.length)
      throw new Refused(NO_DECKS);
    const nameOf = ({deck_name: name}) => (name ? {name: shortened(name)} : {});
    return decks.map((deck, i) => ({...structuredClone(deck), deck_no: i + 1, ...nameOf(wanted[i])}));
  };
  const shownDecks = (gathering, player, {language}) => {
    const {deck_format: format} = gathering, decks = ownDecks(gathering, player) ?? decksOf(cards(), player, format);
    return decks.map((deck) => describeDeck(server, deck, format, language));
  };
  const deckList = (player, _, client) => {
    const gathering = need(player), decks = shownDecks(gathering, player, client);
    if (!decks.length || !memberOf(gathering, player.viewer_id)) throw new Refused(NO_DECKS);
    return {
      deck_format: gathering.deck_format,
      deck_list: decks,
      trial_deck_list: [],
      default_deck_list: [],
      maintenance_card_list: []
    };
  };
  const changeDeck = (apply) => (player, asked, {language}) => {
    const gathering = need(player),
          deck = ownDecks(gathering, player)?.find(({deck_no: number}) => number === Number(asked.deck_no));
    if (!deck) throw new Refused();
    apply(deck, asked);
    return {user_deck: describeDeck(server, deck, gathering.deck_format, language)};
  };

  // ---- coming and going
  const dropInvitations = ({viewer_id: id}) => {
    for (const [invitation, {to}] of invitations())
      if (to === id) store.remove(INVITATION, invitation);
  };
  const freeId = () => {
    for (;;) {
      const id = String(randomInt(1, 1000000)).padStart(6, '0');
      if (!store.get(KIND, id)) return id;
    }
  };
  const create = (player, asked) => {
    if (gatheringOf(player)) throw new Refused();
    const number = (name) => Number(asked[name] ?? 0), type = number('gathering_type'),
          begins = number('battle_begin_timestamp'), now = clock.now();
    const isFree = type === TYPES.free, hours = number('battle_hours'), limit = number('join_member_limit'),
          isKnown = (value, least, most) => value >= least && value <= most;
    if (!(begins >= now + LEAST_AHEAD && begins <= now + MOST_AHEAD)) throw new Refused(TOO_SOON);
    const isSound = isKnown(limit, 2, MOST[type] ?? 0) && isKnown(number('battle_type'), 1, 5) &&
        isKnown(number('watch_type'), 1, 3) &&
        (isFree ? HOURS.includes(hours) : isKnown(number('tournament_format'), 1, 2));
    if (!isSound) throw new Refused();
    const id = freeId(), isOwnerPlaying = number('is_master_joined') === 1,
          isDeckEntry = !isFree || number('is_deck_entry') === 1;
    const gathering = {
      id,
      owner: player.viewer_id,
      type,
      format: isFree ? 0 : number('tournament_format'),
      isReset: !isFree && number('is_reset') === 1,
      limit,
      isOwnerPlaying,
      isDeckEntry,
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
    if (isOwnerPlaying)
      gathering.members.push({
        viewer_id: player.viewer_id,
        wins: 0,
        ...(isDeckEntry && {decks: entered(gathering, player, asked.deck_list)})
      });
    store.put(KIND, id, gathering);
    player.gatherings.id = id;
    dropInvitations(player);
    talk.say(room(gathering), player, KINDS.createGathering);
    time.expectGuests(gathering);
  };
  const join = (player, {gathering_id: id, deck_list: list}) => {
    const gathering = find(id);
    if (!gathering || gathering.barred.includes(player.viewer_id)) throw new Refused(NOT_THERE);
    if (gatheringOf(player) || gathering.hasBegun) throw new Refused(NOT_THERE);
    if (gathering.members.length >= gathering.limit) throw new Refused(FULL);
    time.enter(gathering, player, gathering.isDeckEntry ? entered(gathering, player, list) : undefined);
    dropInvitations(player);
  };
  const leave = (player, gathering, kind = KINDS.leaveGathering) => {
    gathering.members = gathering.members.filter(({viewer_id: id}) => id !== player.viewer_id);
    player.gatherings.id = '';
    talk.say(room(gathering), player, kind);
  };
  const dissolve = (gathering) => {
    for (const id of new Set([gathering.owner, ...gathering.members.map(({viewer_id: one}) => one)])) {
      if (players.get(id).gatherings.id === gathering.id) players.get(id).gatherings.id = '';
    }
    for (const [invitation, {gathering: id}] of invitations())
      if (id === gathering.id) store.remove(INVITATION, invitation);
    talk.forget(room(gathering));
    store.remove(KIND, gathering.id);
  };
  const invite = (player, {target_viewer_id: target}) => {
    const gathering = needOwned(player), to = Number(target);
    if (gathering.hasBegun || !store.get('viewer', to) || to === player.viewer_id || memberOf(gathering, to))
      throw new Refused();
    if (invitations().some(([, one]) => one.to === to && one.gathering === gathering.id)) throw new Refused();
    gathering.barred = gathering.barred.filter((id) => id !== to);
    store.add(INVITATION, {gathering: gathering.id, to, time: clock.now()});
    if (!players.hasDevice(to)) time.expect(gathering, to);
  };
  const withdraw = (mayDo) => (player, {invite_id: id}) => {
    const one = store.get(INVITATION, Number(id));
    if (!mayDo(player, one) || !one) throw new Refused(INVITE_GONE);
    store.remove(INVITATION, Number(id));
    const gathering = find(one.gathering);
    if (gathering) time.expectNoMore(gathering, one.to);
  };

  const ranking = (player) => {
    const list = [...need(player).members].sort((a, b) => b.wins - a.wins);
    return {
      ranking: list.map(
          ({viewer_id: id, wins}) =>
              ({user: person(player)(id), rank: 1 + list.findIndex((one) => one.wins === wins), score: wins}))
    };
  };
  const bracket = (player) => {
    const gathering = need(player);
    if (!gathering.bracket) return {code: 1, data: null};
    const user = (id) => {
      const {account} = players.get(id);
      return {viewer_id: id, name: account.name, emblem_id: account.emblem_id};
    };
    const isSeen = ({id, winner}) => winner === null && mayWatch(player, gathering, id);
    const roomOf = ({id}) => server.rows('gatheringRooms').ofMatch(gathering.id, id);
    return tell(gathering.bracket, user, (match) => (isSeen(match) ? roomOf(match) : 0));
  };
  const ownMatch = (player) => {
    const gathering = gatheringOf(player);
    return gathering?.bracket && !gathering.isOver ? matchOf(gathering.bracket, player.viewer_id) : undefined;
  };
  /** He hears of it until he has looked. */
  const notice = (player) => {
    const match = ownMatch(player), member = match && memberOf(gatheringOf(player), player.viewer_id);
    return member && !member.isTold ? {matching_established_message: READY[player.language] ?? READY.Eng} : {};
  };

  return {
    newcomer: () => ({id: ''}),
    /** For rooms. */
    gatherings: {
      notice,
      stateOf: (player) => gatheringOf(player) && stateOf(gatheringOf(player)),
      describe: (id, player) => describe(find(id), player),
      /** Whoever opens a room there, and where his match is played. */
      placeOf: (player) => {
        const gathering = need(player);
        if (stateOf(gathering) !== STATES.active || !memberOf(gathering, player.viewer_id)) throw new Refused(5311);
        return {gathering, match: gathering.bracket && matchOf(gathering.bracket, player.viewer_id)};
      },
      deckOf: (player, id, number) => {
        const gathering = find(id), decks = gathering && ownDecks(gathering, player);
        if (decks) return decks.find(({deck_no: one}) => one === Number(number));
        return gathering && deckOf(server, player, gathering.deck_format, number);
      },
      mayWatch: (player, id, match) => mayWatch(player, find(id), match),
      /** A battle, or a whole series, has been won there. */
      won: (id, match, winner) => {
        time.won(find(id), match, winner);
      },
      /** Why he has to leave a room where nobody fights. */
      whyNot: (id, match, player) => {
        const gathering = find(id);
        if (!gathering) return ENDS.noTime;
        if (!memberOf(gathering, player)) return ENDS.removed;
        if (!match) return gathering.isOver ? ENDS.noTime : 0;
        const {isPlayed, missed, players: both, winner} = gathering.bracket.matches[match - 1];
        if (winner === null) return gathering.isOver ? ENDS.over : 0;
        if (isPlayed) return 0;  // the room shows it
        return winner === player && missed[1 - both.indexOf(player)] ? ENDS.otherIsLate : ENDS.late;
      },
      isDecided: (id, match) => {
        const gathering = find(id);
        return !gathering || gathering.isOver || (match ? gathering.bracket.matches[match - 1].winner !== null : false);
      },
    },
    requests: {
      'gathering/create': create,
      'gathering/search': (player, {gathering_id: id}) => {
        const gathering = /^\d{6}$/.test(String(id)) && find(id);
        if (!gathering || gathering.barred.includes(player.viewer_id)) throw new Refused(NOT_THERE);
        return describe(gathering, player);
      },
      'gathering/info': self,
      'gathering/refresh': self,
      'gathering/join': join,
      'gathering/leave': (player) => {
        const gathering = need(player);
        if (gathering.owner === player.viewer_id) throw new Refused();
        leave(player, gathering);
      },
      'gathering/interrupt': (player) => {
        dissolve(needOwned(player));
      },
      'gathering/kick_member': (player, {target_viewer_id: target, is_restrict: isForGood}) => {
        const gathering = needOwned(player), id = Number(target);
        if (id === player.viewer_id || !memberOf(gathering, id)) throw new Refused(NO_MEMBER);
        if (Number(isForGood)) gathering.barred.push(id);
        leave(players.get(id), gathering, KINDS.removeFromGathering);
      },
      'gathering/update_description': (player, {description}) => {
        needOwned(player).description = [...String(description ?? '')].slice(0, MOST_LETTERS).join('');
      },

      'gathering/friend_list': (player) => {
        const gathering = needOwned(player),
              invited =
                  new Set(invitations().filter(([, one]) => one.gathering === gathering.id).map(([, {to}]) => to));
        return player.friends.ids.map((id) => ({
                                        ...person(player)(id),
                                        is_join_gathering: Boolean(memberOf(gathering, id)),
                                        is_invited: invited.has(id)
                                      }));
      },
      'gathering/send_invite': invite,
      'gathering/send_invite_list': (player) => ({
        invite_list: invitations()
                         .filter(([, {gathering}]) => gathering === player.gatherings.id)
                         .map(([id, {to}]) => ({id, user_info: person(player)(to)})),
      }),
      'gathering/cancel_invite': withdraw((player, one) => needOwned(player).id === one?.gathering),
      'gathering/reject_invite': withdraw(({viewer_id: id}, one) => id === one?.to),
      'gathering/receive_invite_list': (player) => ({
        invite_list: received(player).map(
            ([id, {gathering}]) =>
                ({id, gathering: {id: gathering, master_user: person(player)(find(gathering).owner)}})),
      }),

      'gathering/deck_list': deckList,
      'gathering/confirm_deck_list': deckList,
      ...Object.fromEntries([
        ['name', 'name'], ['sleeve', 'sleeve'], ['leader_skin', 'leader_skin'],
        ['random_leader_skin', 'random_leader_skin']
      ].map(([path, what]) => [`gathering/update_deck_${path}`, changeDeck(DECK_CHANGES[what])])),
      'gathering/ranking': ranking,
      'gathering/tournament_info': bracket,
    },
    chats: {
      gathering: {
        notInOne: NOT_IN_ONE,
        roomOf: (player) => (gatheringOf(player) ? room(gatheringOf(player)) : undefined),
        peopleIn: (player) => [...new Set([need(player).owner, ...need(player).members.map(({viewer_id: id}) => id)])],
        stampsOf: () => STAMPS,
        mayDelete: (player) => need(player).owner === player.viewer_id,
        /** Where his opponent waits. */
        tell: (player) => (gatheringOf(player)?.bracket ? {matched_room_id: String(ownMatch(player)?.id ?? 0)} : {}),
        /** The room of a match, as long as it isn't decided. */
        describe: (player, {type, match}) => {
          if (type !== KINDS.matchRoom) return {};
          const {bracket: {matches}, deck_format, battle_rule} = need(player);
          const {players: [viewer_id1, viewer_id2], winner} = matches[match - 1];
          const rules = {
            room_id: String(match),
            battle_type: FREE_BATTLE,
            deck_format,
            battle_rule,
            two_pick_type: 0,
            is_deck_confirmable: 0,
            is_watch_enabled: 0
          };
          return {viewer_id1, viewer_id2, room: winner === null ? rules : null};
        },
      },
    },
    meanwhile: (player, path) => {
      if (path === 'gathering/info') host.invite(player, received(player));
      gatheringOf(player);
    },
    /** His own gathering ends with him; in another one he has lost his next match. */
    forgets: {
      gatherings: (player) => {
        const gathering = gatheringOf(player);
        dropInvitations(player);
        if (gathering?.owner === player.viewer_id)
          dissolve(gathering);
        else if (gathering)
          leave(player, gathering);
      },
    },
    home: (player) => {
      const gathering = gatheringOf(player);
      return {
        gathering_info: {
          is_entry: Number(Boolean(gathering)),
          has_invite: Number(!gathering && received(player).length > 0),
          ...notice(player),
          ...(gathering && {
            battle_begin_time: clock.text(gathering.begins),
            ...(gathering.ends && (gathering.isOver || !isTournament(gathering)) &&
                {battle_end_time: clock.text(gathering.ends)})
          }),
        },
      };
    },
    dayEnds: () => {  // some days later nobody talks there any more
      for (const [, gathering] of store.list(KIND)) {
        time.catchUp(gathering);
        if (gathering.isOver && clock.now() > gathering.ends + KEPT_DAYS * 86400) dissolve(gathering);
      }
    },
    admin: {
      'GET gatherings': () => store.list(KIND).map(([, gathering]) => {
        time.catchUp(gathering);
        return {...gathering, state: stateOf(gathering)};
      }),
      /**
         {"of": its owner, "come": 5}: so many people are there at once. {"quiet": true}: nobody else comes by himself.
       */
      'POST gathering': ({of, come, quiet}) => time.obey(need(players.get(Number(of))), {come, quiet}),
    },
  };
};
