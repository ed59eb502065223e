// The calendar begins events, for all players at once. A player who comes every day meets each of them within 30 days,
// but none in the first three days, and never two new ones on the same day. Therefore an event skips players who are
// new when it begins. They meet its next turn. An event that still runs, as after an admin request, isn't replaced.
import {areAtRest} from '../missions/mission.mjs';

const SETTLING_DAYS = 3; // after which a new player is ready for events
/**
 * [first, every]: an event first begins so many days after the server's first day, and then every so many days. No two
 * events may ever begin on the same day. calendar.test.mjs checks this for each day on which a player can join.
 */
const EVENTS = {
  login_campaign: [3, 21],
  lottery: [5, 21],
  colosseum: [8, 14],
  treasure_box: [9, 21],
  leader_skin_vote: [11, 21],
  win_campaign: [14, 21],
  bingo: [16, 21],
  card_vote: [18, 21],
  crossover: [19, 21],
  competition: [20, 14], // on the day after the colosseum's final
};

export default ({clock, rows, store}) => ({
  begins: () => {
    if (!store.get('server', 'calendar')) store.put('server', 'calendar', {day: clock.today()});
  },
  dayEnds: (day) => {
    if (areAtRest(store)) return;
    const tomorrow = day + 1;
    const {day: serversFirst} = store.get('server', 'calendar');
    for (const [name, [first, every]] of Object.entries(EVENTS)) {
      const since = tomorrow - serversFirst - first;
      const turn = {day: tomorrow, onlyBefore: tomorrow - SETTLING_DAYS + 1};
      if (since >= 0 && since % every === 0) rows('events')[name](turn);
    }
  },
  admin: {
    // {"name": "bingo"}: the event's next turn begins today, for all players, unless the last one still runs.
    'POST event': ({name}) => rows('events')[name]({day: clock.today()}),
  },
});
