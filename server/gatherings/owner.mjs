// What the owner of a gathering can do.
import {KINDS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';

import {describeFor} from './describe.mjs';
import {CODE, memberOf} from './gathering.mjs';

const LONGEST_DESCRIPTION = 200;

export const ownersRequests = (server, {dissolve, invitations, timeline}) => ({
  'gathering/interrupt': (player) => {
    dissolve(timeline.needOwned(player));
  },
  'gathering/kick_member': (player, {target_viewer_id: target, is_restrict: isForGood}) => {
    const gathering = timeline.needOwned(player);
    const id = Number(target);
    if (id === player.viewer_id || !memberOf(gathering, id)) throw new Refused(CODE.noMember);
    if (Number(isForGood)) gathering.barred.push(id);
    timeline.leave(gathering, server.players.get(id), KINDS.removeFromGathering);
  },
  'gathering/update_description': (player, {description}) => {
    timeline.needOwned(player).description = [...String(description ?? '')].slice(0, LONGEST_DESCRIPTION).join('');
  },

  'gathering/friend_list': (player) => {
    const gathering = timeline.needOwned(player);
    const invited = invitations.invited(gathering);
    return player.friends.ids.map((id) => ({
      ...describeFor(server, player, id),
      is_join_gathering: Boolean(memberOf(gathering, id)),
      is_invited: invited.has(id),
    }));
  },
});
