// Friends. Somebody without a device likes everybody who asks; others have to ask, too.
import { Refused } from '../base/refused.mjs';

const GONE = 1559;

/** A person as lists tell him. */
export const describe = ({ viewer_id, account, ranks }, more = {}) => ({
  viewer_id, name: account.name, country_code: account.country_code, emblem_id: account.emblem_id, degree_id: account.degree_id, rank: ranks.formats[1].rank, ...more,
});

export default ({ players, store }) => {
  const befriend = (one, other) => {
    for (const [player, { viewer_id: id }] of [[one, other], [other, one]]) {
      if (!player.friends.ids.includes(id)) player.friends.ids.push(id);
      player.friends.asked = player.friends.asked.filter((asked) => asked !== id);
    }
  };
  const find = (id) => {
    if (!store.get('viewer', id)) throw new Refused();
    return players.get(Number(id));
  };
  return {
    newcomer: () => ({ ids: [], asked: [] }),  // asked: whom he wants to be friends with
    requests: {
      'friend/send_apply': (player, { friend_id: id }) => {
        const other = find(id), isPerson = players.people().some(({ viewer_id: one }) => one === other.viewer_id);
        if (other.viewer_id === player.viewer_id) throw new Refused();
        if (isPerson || other.friends.asked.includes(player.viewer_id)) befriend(player, other);
        else if (!player.friends.asked.includes(other.viewer_id)) player.friends.asked.push(other.viewer_id);
      },
      // Who asks is known by whom he has asked.
      'friend/cancel_apply': ({ friends }, { apply_id: id }) => {
        if (!friends.asked.includes(Number(id))) throw new Refused(GONE);
        friends.asked = friends.asked.filter((asked) => asked !== Number(id));
      },
      'friend/search_user': (player, { search_viewer_id: id }) => ({ user_info: store.get('viewer', Number(id)) ? describe(players.get(Number(id)), { is_friend: player.friends.ids.includes(Number(id)) }) : {} }),
    },
    admin: {
      'POST friends': ({ viewer_ids: [one, other] }) => befriend(find(one), find(other)),
    },
  };
};
