// When players meet events for the first time. api/calendar.mjs begins the events.
import {dayOf} from './time.mjs';

/** The day on which a player's game first started, or 0 for bots, who have always been there. */
const firstDay = ({newcomers: {begin}}) => dayOf(begin);
/** 0 on the player's first day. */
export const daysSinceFirst = (player, clock) => clock.today() - firstDay(player);

/**
 * False if the player was new when this event began. onlyBefore: the event is only for players who came before this
 * day. After an admin request it is missing, and the event is for everybody.
 */
export const isOpenTo = (player, {onlyBefore}) => onlyBefore === undefined || firstDay(player) < onlyBefore;
