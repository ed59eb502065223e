// Invitations to a gathering. The owner sends them, and they are valid until it begins.
import {Refused} from '../base/refused.mjs';

import {describeFor} from './describe.mjs';
import {CODE, INVITATION, memberOf} from './gathering.mjs';

export function gatheringInvitations(server, timeline) {
  const {clock, players, store} = server;
  const invitations = () => store.list(INVITATION);
  /** The player's valid invitations: [[id, invitation]]. */
  const received = (player) =>
    invitations().filter(([, {gathering, to}]) => to === player.viewer_id && !timeline.find(gathering)?.hasBegun);
  const invite = (player, {target_viewer_id: target}) => {
    const gathering = timeline.needOwned(player);
    const to = Number(target);
    if (gathering.hasBegun) throw new Refused(CODE.gone);
    if (!store.get('viewer', to)) throw new Refused(CODE.noPlayer);
    if (to === player.viewer_id || memberOf(gathering, to)) throw new Refused(CODE.alreadyMember);
    if (invitations().some(([, invitation]) => invitation.to === to && invitation.gathering === gathering.id))
      throw new Refused(CODE.alreadyInvited);
    gathering.barred = gathering.barred.filter((id) => id !== to);
    store.put(INVITATION, store.newId(INVITATION), {gathering: gathering.id, to, time: clock.now()});
    if (!players.hasDevice(to)) timeline.expect(gathering, to);
  };
  const withdraw =
    (mayDo) =>
    (player, {invite_id: id}) => {
      const invitation = store.get(INVITATION, Number(id));
      if (!mayDo(player, invitation) || !invitation) throw new Refused(CODE.inviteGone);
      store.remove(INVITATION, Number(id));
      const gathering = timeline.find(invitation.gathering);
      if (gathering) timeline.expectNoMore(gathering, invitation.to);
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
          .map(([id, {to}]) => ({id, user_info: describeFor(server, player, to)})),
      }),
      'gathering/cancel_invite': withdraw(
        (player, invitation) => timeline.needOwned(player).id === invitation?.gathering,
      ),
      'gathering/reject_invite': withdraw(({viewer_id: id}, invitation) => id === invitation?.to),
      'gathering/receive_invite_list': (player) => ({
        invite_list: received(player).map(([id, {gathering}]) => ({
          id,
          gathering: {id: gathering, master_user: describeFor(server, player, timeline.find(gathering).owner)},
        })),
      }),
    },
  };
}
