// How gatherings are made, joined and dissolved.
import {randomInt} from 'node:crypto';

import {chats, KINDS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';
import {DAY} from '../base/time.mjs';

import {TOURNAMENTS} from './bracket.mjs';
import {chatOf, CODE, KIND, TYPES} from './gathering.mjs';

// Seconds from now until a new gathering begins.
const LEAST_AHEAD = 600;
const MOST_AHEAD = 7 * DAY;
const MOST_MEMBERS = {[TYPES.free]: 128, [TYPES.tournament]: 64};
const HOURS = [1, 2, 3, 4, 8, 12, 24, 48];

/** Checks the rules that the owner has chosen. */
const rulesOf = (request, now) => {
  const number = (name) => Number(request[name] ?? 0);
  const type = number('gathering_type');
  const isFree = type === TYPES.free;
  const begins = number('battle_begin_timestamp');
  const hours = number('battle_hours');
  const limit = number('join_member_limit');
  const isKnown = (value, least, most) => value >= least && value <= most;
  if (!(begins >= now + LEAST_AHEAD && begins <= now + MOST_AHEAD)) throw new Refused(CODE.wrongTime);
  const isSound =
    isKnown(limit, 2, MOST_MEMBERS[type] ?? 0) &&
    isKnown(number('battle_type'), 1, 5) &&
    isKnown(number('watch_type'), 1, 3) &&
    (isFree ? HOURS.includes(hours) : number('tournament_format') in TOURNAMENTS);
  if (!isSound) throw new Refused();
  return {
    type,
    format: isFree ? 0 : number('tournament_format'),
    isReset: !isFree && number('is_reset') === 1,
    limit,
    isOwnerPlaying: number('is_master_joined') === 1,
    isDeckEntry: !isFree || number('is_deck_entry') === 1,
    deck_format: number('deck_format'),
    battle_rule: number('battle_type'), // this request calls the rule a type
    watch: number('watch_type'),
    begins,
    ...(isFree && {ends: begins + hours * 3600}),
    description: '',
    members: [],
    barred: [],
    made: now,
  };
};

export function membership(server, {decks, invitations, timeline}) {
  const {clock, players, store} = server;
  const talk = chats(server);
  const freeId = () => {
    for (;;) {
      const id = String(randomInt(1, 1000000)).padStart(6, '0');
      if (!store.get(KIND, id)) return id;
    }
  };
  /** Members of a finished gathering can join another one. */
  const isBound = (player) => {
    const gathering = timeline.gatheringOf(player);
    return Boolean(gathering) && !gathering.isOver;
  };
  const create = (player, request) => {
    if (isBound(player)) throw new Refused();
    const gathering = {id: freeId(), owner: player.viewer_id, ...rulesOf(request, clock.now())};
    if (gathering.isOwnerPlaying)
      gathering.members.push({
        viewer_id: player.viewer_id,
        wins: 0,
        ...(gathering.isDeckEntry && {decks: decks.entered(gathering, player, request.deck_list)}),
      });
    store.put(KIND, gathering.id, gathering);
    player.gatherings.id = gathering.id;
    invitations.dropTo(player);
    talk.say(chatOf(gathering), player, KINDS.createGathering);
    timeline.expectGuests(gathering);
  };
  const join = (player, {gathering_id: id, deck_list: list}) => {
    const gathering = timeline.find(id);
    if (!gathering || gathering.barred.includes(player.viewer_id)) throw new Refused(CODE.gone);
    if (isBound(player) || gathering.hasBegun) throw new Refused(CODE.gone);
    if (!timeline.makeRoom(gathering)) throw new Refused(CODE.full);
    timeline.enter(gathering, player, gathering.isDeckEntry ? decks.entered(gathering, player, list) : undefined);
    invitations.dropTo(player);
  };
  const dissolve = (gathering) => {
    for (const id of new Set([gathering.owner, ...gathering.members.map((member) => member.viewer_id)])) {
      if (players.get(id).gatherings.id === gathering.id) players.get(id).gatherings.id = '';
    }
    invitations.dropOf(gathering);
    talk.forget(chatOf(gathering));
    store.remove(KIND, gathering.id);
  };

  return {create, dissolve, isBound, join};
}
