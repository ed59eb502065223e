// For tests that move an account by signing in to an outside service. It accepts every account without a check, so no
// server for players may use it.
export default ({players, store}) => {
  const keyOf = ({social_account_type: type, social_account_id: id}) => `${type} ${id}`;
  const rank = {1: 'RankName_01', 2: 'RankName_01'};
  const LINK = 1;
  const UNLINK = 2;
  return {
    requests: {
      'account/get_by_social_account': (player, asked) => {
        const id = store.get('social account', keyOf(asked));
        return {
          ...(id && {chained_viewer_id: String(id), name: players.get(id).account.name, rank}),
          now_name: player.account.name,
          now_rank: rank,
        };
      },
      'account/chain_by_social_account': (player, asked, _, device) => {
        const {connect_type: does, social_account_type: type} = asked;
        const key = keyOf(asked);
        if (does === LINK) store.put('social account', key, player.viewer_id);
        if (does === UNLINK) store.remove('social account', key);
        if (does === LINK || does === UNLINK)
          return {connect_type: does, social_account_type: type, chained_viewer_id: ''};
        const id = store.get('social account', key);
        players.join(device, players.get(id));
        return {connect_type: does, social_account_type: type, chained_viewer_id: id};
      },
    },
  };
};
