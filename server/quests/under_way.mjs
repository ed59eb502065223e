// The battles of quests that a player has begun: one on each of his devices, as each can go on with its own.

/** Earlier versions kept only the last one, and not where. */
const all = ({underWay}) => [underWay ?? []].flat();
const isHere = (player) => ({device}) => (device ?? player.device) === player.device;
const isBoss = ({kind}) => kind === 'boss';

export const battleHere = (player, mine) => all(mine).find(isHere(player));
export const endHere = (player, mine) => {
  mine.underWay = all(mine).filter((one) => !isHere(player)(one));
};
export const isAtBoss = (mine) => all(mine).some(isBoss);
export const endBoss = (mine) => {
  mine.underWay = all(mine).filter((one) => !isBoss(one));
};
export const beginHere = (player, mine, battle) => {
  endHere(player, mine);
  if (isBoss(battle)) endBoss(mine);  // a run goes on where he has fought last
  mine.underWay.push({...battle, device: player.device});
};
