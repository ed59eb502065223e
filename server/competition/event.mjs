// The championships that follow each other, and their rules.
import {isOpenTo} from '../base/events.mjs';
import {FORMATS} from '../base/formats.mjs';
import {say, textIn} from '../base/languages.mjs';
import {DAY} from '../base/time.mjs';

export const KIND = 'competition';
const DAYS = 2;
const DAYS_WITH_ENTRY = 1;
/** Wins that make a champion. These and the formats alternate from event to event. */
export const WINS = [7, 8];
export const EVENT_FORMATS = [FORMATS.rotation, FORMATS.unlimited];
const NAMES = [say('Lumen Championship', 'ルーメン杯'), say('Moonrise Championship', '月の出杯')];
/** Before the first championship, it is as if one had ended long ago. */
const NONE = {id: 0, day: 0, wins: WINS[0]};

export const latest = ({store}) => store.get('server', KIND) ?? NONE;
export const latestFor = (server, player) => (isOpenTo(player, latest(server)) ? latest(server) : NONE);
/** Begins the next championship on this day, unless the last one still runs. */
export const beginNext = (server, turn) => {
  const {id, day} = latest(server);
  if (turn.day >= day + DAYS) server.store.put('server', KIND, {...turn, id: id + 1, wins: WINS[id % WINS.length]});
};
const isWithin = ({clock}, {day}, days) => clock.today() >= day && clock.today() < day + days;
export const isOn = (server, event) => isWithin(server, event, DAYS);
export const isEntryOpen = (server, event) => isWithin(server, event, DAYS_WITH_ENTRY);
export const formatOf = ({id}) => EVENT_FORMATS[(id + 1) % EVENT_FORMATS.length];
export const nameOf = ({id}, language) => textIn(NAMES[(id + 1) % NAMES.length], language);
/** Members of answers. */
export const scheduleOf = ({clock}, {day}) => ({
  start_time: clock.text(day * DAY),
  end_time: clock.until((day + DAYS) * DAY),
  entry_start_time: clock.text(day * DAY),
  entry_end_time: clock.until((day + DAYS_WITH_ENTRY) * DAY),
});
