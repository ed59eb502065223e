// Deleting accounts. A player asks for it, and can cancel it for 30 days.
import {DAY} from '../base/time.mjs';

const TIME_TO_CANCEL = 30 * DAY;
const STATUS = {canBeCancelled: 1, isDone: 2}; // "account_delete_reservation_status"

export function accountDeletion({ask, clock, players, rows}) {
  const remove = (player) => {
    for (const forget of Object.values(rows('forgets'))) forget(player);
    players.remove(player);
  };
  /** Also unregisters the device that asked for the deletion. */
  const removeAt = (player, device) => {
    device.removed = true;
    if (players.isThere(player.viewer_id)) remove(player); // otherwise the client repeats its request
  };
  /** If the account is to be deleted, the answer only says so. */
  const load = (player, parameters, client, device) => {
    const {deletion} = player.account;
    if (!deletion) return ask('load', player, parameters, client, device);
    const isDone = clock.now() >= deletion;
    if (isDone) removeAt(player, device);
    return {
      account_delete_reservation_status: isDone ? STATUS.isDone : STATUS.canBeCancelled,
      account_delete_reservation_cancelable_deadline: clock.text(deletion),
    };
  };
  return {
    requests: {
      'load/index': load,
      'account/delete_user_data': (player, _, __, device) => {
        if (players.hasLeft(device, player))
          device.removed = true; // the player has moved to another device
        else removeAt(player, device);
      },
      'account_delete_reservation/reserve': ({account}) => {
        account.deletion ??= clock.now() + TIME_TO_CANCEL;
      },
      'account_delete_reservation/cancel': ({account}) => {
        delete account.deletion;
      },
    },
    /**
     * Deletes players whose time to cancel is over, even if they never come back. Their device stays registered, because
     * another player may use it by now.
     */
    dayEnds: () => {
      for (const player of players.withDevice()) if (clock.now() >= player.account.deletion) remove(player);
    },
  };
}
