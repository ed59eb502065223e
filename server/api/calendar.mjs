// Events that begin by themselves: each week one of them, in turn, and it lasts six days. The server's first week has
// none, as everybody is new then.
import {areAtRest} from '../missions/mission.mjs';

const DAY = 86400;
const WEEK = 7;
const DAYS = 6;
/** By the names with which `admin` begins them. */
const EVENTS = ['login_campaign', 'treasure_box', 'win_campaign', 'crossover'];

export default ({rows, store}) => ({
  dayEnds: (day) => {
    const first = store.get('server', 'calendar') ?? store.put('server', 'calendar', {day});
    const next = day + 1;
    const weeks = (next - first.day) / WEEK;
    if (!Number.isInteger(weeks) || areAtRest(store)) return;
    rows('admin')[`POST ${EVENTS[(weeks - 1) % EVENTS.length]}`]({days: DAYS, begin: next * DAY});
  },
});
