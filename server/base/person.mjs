/** A person as lists tell him. */
export const describe = ({viewer_id, account, ranks}, more = {}) => ({
  viewer_id,
  name: account.name,
  country_code: account.country_code,
  emblem_id: account.emblem_id,
  degree_id: account.degree_id,
  rank: ranks.formats[1].rank,
  ...more,
});
