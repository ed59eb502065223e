// The official events, one each week.
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {DAY, WEEK} from '../base/time.mjs';

/** entry: players register decks for the event. playing: its rooms are open. */
export const STATUS = {entry: 1, playing: 2};
const EVENTS = [
  {name: {Eng: 'Harbor Lantern Cup', Jpn: '港灯杯'}, deck_format: 1, battle_rule: 1},
  {name: {Eng: 'Masters of Midnight', Jpn: '真夜中マスターズ'}, deck_format: 2, battle_rule: 1},
];

/** The number of weeks since the first event, and the day on which that began. */
export const weeksNow = ({clock, store}) => {
  const begun = store.get('server', 'official_events') ?? store.put('server', 'official_events', {day: clock.today()});
  return {...begun, week: Math.floor((clock.today() - begun.day) / WEEK)};
};
/** Only the event that is being played and the next one can be found. */
export const findEvent = (server, id) => {
  const {day, week} = weeksNow(server);
  const number = Number(id);
  if (number !== week + 1 && number !== week + 2) throw new Refused(EVENT_OVER);
  return {
    id: String(number),
    ...EVENTS[(number - 1) % EVENTS.length],
    status: number === week + 1 ? STATUS.playing : STATUS.entry,
    begins: (day + (number - 1) * WEEK) * DAY,
  };
};
/** The event that is being played, and the next one. */
export const eventsNow = (server) => {
  const {week} = weeksNow(server);
  return [week + 1, week + 2].map((number) => findEvent(server, number));
};
