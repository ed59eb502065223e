// Invitations to a gathering. The owner sends them, and they are valid until it begins.
import {Refused} from '../base/refused.mjs';

import {memberOf} from './gathering.mjs';

const INVITATION = 'gathering invitation';
const INVITE_GONE = 4475;
const NOBODY = 1557;
const TOO_LATE = 5319;
const INVITED_ALREADY = 4468;
const THERE_ALREADY = 5322;

export function gatheringInvitations({clock, players, store}, {find, needOwned, person, time}) {
  const invitations = () => store.list(INVITATION);
  /** The player's valid invitations: [[id, invitation]]. */
  const received = (player) =>
    invitations().filter(([, {gathering, to}]) => to === player.viewer_id && !find(gathering)?.hasBegun);
  const invite = (player, {target_viewer_id: target}) => {
    const gathering = needOwned(player);
    const to = Number(target);
    if (gathering.hasBegun) throw new Refused(TOO_LATE);
    if (!store.get('viewer', to)) throw new Refused(NOBODY);
    if (to === player.viewer_id || memberOf(gathering, to)) throw new Refused(THERE_ALREADY);
    if (invitations().some(([, invitation]) => invitation.to === to && invitation.gathering === gathering.id))
      throw new Refused(INVITED_ALREADY);
    gathering.barred = gathering.barred.filter((id) => id !== to);
    store.put(INVITATION, store.newId(INVITATION), {gathering: gathering.id, to, time: clock.now()});
    if (!players.hasDevice(to)) time.expect(gathering, to);
  };
  const withdraw =
    (mayDo) =>
    (player, {invite_id: id}) => {
      const invitation = store.get(INVITATION, Number(id));
      if (!mayDo(player, invitation) || !invitation) throw new Refused(INVITE_GONE);
      store.remove(INVITATION, Number(id));
      const gathering = find(invitation.gathering);
      if (gathering) time.expectNoMore(gathering, invitation.to);
    };
  const drop = (isIt) => {
    for (const [id, invitation] of invitations()) if (isIt(invitation)) store.remove(INVITATION, id);
  };
  return {
    received,
    dropTo: ({viewer_id: id}) => drop(({to}) => to === id),
    dropOf: ({id}) => drop(({gathering}) => gathering === id),
    invited: ({id}) =>
      new Set(
        invitations()
          .filter(([, {gathering}]) => gathering === id)
          .map(([, {to}]) => to),
      ),
    requests: {
      'gathering/send_invite': invite,
      'gathering/send_invite_list': (player) => ({
        invite_list: invitations()
          .filter(([, {gathering}]) => gathering === player.gatherings.id)
          .map(([id, {to}]) => ({id, user_info: person(player)(to)})),
      }),
      'gathering/cancel_invite': withdraw((player, invitation) => needOwned(player).id === invitation?.gathering),
      'gathering/reject_invite': withdraw(({viewer_id: id}, invitation) => id === invitation?.to),
      'gathering/receive_invite_list': (player) => ({
        invite_list: received(player).map(([id, {gathering}]) => ({
          id,
          gathering: {id: gathering, master_user: person(player)(find(gathering).owner)},
        })),
      }),
    },
  };
}
