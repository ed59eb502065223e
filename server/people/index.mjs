// Bots: players without a device, so that nobody is alone. In all else they are like other players. people.csv defines
// them.
import {readFileSync} from 'node:fs';

import {CLASSES, sleeveOf} from '../api/classes.mjs';
import {isMaster, standing} from '../api/ranks.mjs';
import {dailyMasterPoints, winsOfBot} from '../rankings/bots.mjs';

import {found, guildsOf} from './guilds.mjs';
import {botRequests} from './requests.mjs';

const CARDS = 40;
const DAYS_BEFORE = 12; // they have played for so long when the server first starts
const OTHER_LEADERS = {3: 500011, 7: 500008};
const idOf = (place) => 123456789 + place * 5290001; // they look like the ids of real players and never change
const people = readFileSync(new URL('people.csv', import.meta.url), 'utf8')
  .trim()
  .split('\n')
  .slice(1)
  .map((line, place) => {
    const [name, country, classId, rank] = line.split(',');
    return {id: idOf(place), place, name, country, classId: Number(classId), rank: Number(rank)};
  });

const guilds = guildsOf(people);
const guildOf = new Map(guilds.flatMap(({id, members}) => members.map((member) => [member.viewer_id, id])));

export default (server) => {
  const {act, cards, players} = server;
  /** The sample deck of the player's class, with two copies of a neutral card that the player likes. */
  const deckOf = ({place, classId}) => {
    const owned = new Map(cards().starter);
    const neutral = cards()
      .ordinary.filter(({id, clan, premium}) => clan === 0 && !premium && owned.get(id) >= 2)
      .map(({id}) => id);
    const liked = neutral[place % neutral.length];
    const sample = cards().decks.findIndex((deck) => deck.class_id === classId);
    const deck = cards().decks[sample].cards;
    const baseOf = (id) => cards().about.get(id).base;
    const hasIt = deck.some((id) => baseOf(id) === baseOf(liked));
    return {sample, cards: hasIt ? deck : [liked, liked, ...deck].slice(0, CARDS)};
  };
  const partsOf = (bot) => {
    const {place, name, country, classId, rank} = bot;
    const leader = (place % 2 && OTHER_LEADERS[classId]) || classId;
    const sleeve = place % 3 ? sleeveOf(classId) : 3000014 + (place % 10); // some use bought sleeves
    return {
      account: () => ({
        name,
        country_code: country,
        emblem_id: 100000000 + (place % 3),
        degree_id: place % 2 ? 300001 : 300003,
      }),
      belongings: () => ({leaders: [...CLASSES, ...Object.values(OTHER_LEADERS)], sleeves: [sleeve]}),
      classes: () => ({experience: {[classId]: rank * 900}, leaders: {[classId]: {skin: leader, list: []}}}),
      guild: () => ({id: guildOf.get(bot.id) ?? 0}),
      rankings: () => winsOfBot(bot.id, DAYS_BEFORE),
      ranks: () => ({
        formats: {
          1: {
            ...standing(rank),
            ...(isMaster({rank}) && {
              master_point: standing(rank).master_point + DAYS_BEFORE * dailyMasterPoints(bot.id),
            }),
          },
          2: standing(Math.ceil(rank / 2)),
          4: standing(),
          5: standing(),
        },
      }),
      decks: () => {
        const deck = {deck_no: 1, class_id: classId, sleeve_id: sleeve, leader_skin_id: leader, ...deckOf(bot)};
        return {1: [deck], 2: [deck]};
      },
    };
  };
  for (const bot of people) players.addBot(bot.id, partsOf(bot));

  const find = ({viewer_id: id, name}) => {
    const known = id ?? people.find((bot) => bot.name === name)?.id;
    if (!known) throw Object.assign(new Error(`nobody is called ${name}`), {status: 400});
    return players.get(known);
  };
  return {
    begins: () => {
      for (const {id} of people) players.create(id);
      found(guilds, server);
    },
    // how many requests from bots were due so far
    newcomer: () => ({since: 0, befriended: 0, invited: 0}),
    meanwhile: botRequests(server),
    admin: {
      'GET people': () => players.bots().map((player) => ({viewer_id: player.viewer_id, name: player.account.name})),
      'POST act': ({path, parameters, ...wanted}) => act(find(wanted), path, parameters),
    },
  };
};
