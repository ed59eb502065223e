// The quest battles that a player has begun: one per device, because each device can continue its own.

/** Earlier versions stored only the last one, without its device. */
const all = ({underWay}) => [underWay ?? []].flat();
const isHere =
  (player) =>
  ({device}) =>
    (device ?? player.device) === player.device;
const isBoss = ({kind}) => kind === 'boss';

export const battleHere = (player, mine) => all(mine).find(isHere(player));
export const endHere = (player, mine) => {
  mine.underWay = all(mine).filter((battle) => !isHere(player)(battle));
};
export const isAtBoss = (mine) => all(mine).some(isBoss);
export const endBoss = (mine) => {
  mine.underWay = all(mine).filter((battle) => !isBoss(battle));
};
export const beginHere = (player, mine, battle) => {
  endHere(player, mine);
  if (isBoss(battle)) endBoss(mine); // the boss rush continues on the device where the player fought last
  mine.underWay.push({...battle, device: player.device});
};
