// Each day, another bot makes a gathering, and invites a player who looks for one.
const AHEAD = 45 * 60; // seconds until it begins
const QUARTER = 900;
const SIZE = 16;

export function hosts({act, clock, players}, {isFree}) {
  const rules = (day) =>
    day % 2
      ? {gathering_type: 2, tournament_format: 1, is_reset: 0}
      : {gathering_type: 1, tournament_format: 0, battle_hours: 2, is_deck_entry: 0};
  return {
    /** received: the player's invitations. */
    invite(player, received) {
      const {gatherings, viewer_id: id} = player;
      const day = clock.today();
      if (gatherings.id || received.length || gatherings.invited === day || !players.hasDevice(id)) return;
      gatherings.invited = day;
      const free = players.bots().filter(isFree);
      const host = free[(id + day) % free.length];
      if (!host) return;
      const begins = Math.ceil((clock.now() + AHEAD) / QUARTER) * QUARTER;
      const {code} = act(host, 'gathering/create', {
        ...rules(id + day),
        join_member_limit: SIZE,
        is_master_joined: 1,
        deck_format: 1,
        battle_type: 1,
        watch_type: 2,
        battle_begin_timestamp: begins,
        deck_list: {0: {deck_no: 1, deck_name: ''}},
      });
      if (code === 1) act(host, 'gathering/send_invite', {target_viewer_id: id});
    },
  };
}
