// Things that a player can own only once: leaders, sleeves, emblems, titles and home backgrounds. `first` lists what
// new players own.
import {GOODS} from '../base/goods.mjs';

import {CLASSES, DEFAULT_SLEEVE, sleeveOf} from './classes.mjs';

const KINDS = {
  leaders: {
    type: GOODS.leader,
    first: CLASSES, // the default leader of each class
    listName: 'user_leader_skin_list',
    row: (id) => ({leader_skin_id: id, is_owned: true}),
  },
  sleeves: {
    type: GOODS.sleeve,
    first: [DEFAULT_SLEEVE, ...CLASSES.map(sleeveOf)],
    listName: 'user_sleeve_list',
    row: (id) => ({sleeve_id: id}),
  },
  emblems: {
    type: GOODS.emblem,
    first: [100000000, 100000001, 100000002],
    listName: 'user_emblem_list',
    row: (id) => ({emblem_id: id}),
  },
  degrees: {type: GOODS.degree, first: [300001, 300003], listName: 'user_degree_list', row: (id) => ({degree_id: id})},
  backgrounds: {type: GOODS.background, first: [1, 2, 3], listName: 'user_mypage_list', row: String},
};
const kinds = Object.entries(KINDS);

export default ({clock}) => ({
  newcomer: () => Object.fromEntries(kinds.map(([name, {first}]) => [name, first])),
  goods: Object.fromEntries(
    kinds.map(([name, {type}]) => [
      type,
      {
        count: ({belongings}, id) => Number(belongings[name].includes(id)),
        set: ({belongings}, id, number) => {
          if (!belongings[name].includes(id))
            belongings.since = {...belongings.since, [`${type} ${id}`]: clock.today()};
          belongings[name] = belongings[name].filter((other) => other !== id);
          if (number) belongings[name].push(id);
        },
        /** The day on which the player got it, or 0 if it is unknown. */
        since: ({belongings}, id) => belongings.since?.[`${type} ${id}`] ?? 0,
      },
    ]),
  ),
  load: ({belongings}) =>
    Object.fromEntries(
      kinds.map(([name, {first, listName, row}]) => {
        belongings[name] = [...new Set([...first, ...belongings[name]])]; // older players may lack some of `first`
        return [listName, belongings[name].map(row)];
      }),
    ),
});
