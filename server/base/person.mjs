/** Where he stands in a format. Where nobody plays for ranks the game shows his best one. */
export const placeIn = ({formats}, format) => {
  const {1: rotation, 2: unlimited} = formats, best = unlimited.rank > rotation.rank ? unlimited : rotation;
  return {1: rotation, 2: unlimited, 3: rotation, 4: formats[4]}[format] ?? best;
};

/** A person as lists tell him. */
export const describe = ({viewer_id, account, ranks}, more = {}) => ({
  viewer_id,
  name: account.name,
  country_code: account.country_code,
  emblem_id: account.emblem_id,
  degree_id: account.degree_id,
  rank: placeIn(ranks).rank,
  ...more,
});
