import {textIn} from './languages.mjs';

/**
 * The player's rank in a format. For formats without ranks, the game shows the better one of Rotation and Unlimited.
 */
export const placeIn = ({formats}, format) => {
  const {1: rotation, 2: unlimited} = formats;
  const best = unlimited.rank > rotation.rank ? unlimited : rotation;
  return {1: rotation, 2: unlimited, 3: rotation, 4: formats[4]}[format] ?? best;
};

/** A player as lists contain them. */
export const describe = ({viewer_id, account, ranks}, more = {}) => ({
  viewer_id,
  name: account.name,
  country_code: account.country_code,
  emblem_id: account.emblem_id,
  degree_id: account.degree_id,
  rank: placeIn(ranks).rank,
  ...more,
});

const FORMER_PLAYER = {Eng: 'Former player', Jpn: '退会したプレイヤー'};
/** Shown beside what a player has said or played, even after they have deleted their data. */
export const signOf = (players, id, language) => {
  const {name, emblem_id, degree_id} = players.get(id).account;
  return {viewer_id: id, name: players.isThere(id) ? name : textIn(FORMER_PLAYER, language), emblem_id, degree_id};
};
