// Connects two clients that enter the same battle, and forwards their messages. It listens to names that clients
// normally never send, so it doesn't interfere with the server's own battles.
export default ({lines}) => ({
  messages: {
    ReplayFinish(seat) {
      const [first, second] = lines.seats(seat.battleId);
      if (!second) return;
      first.opponent = second;
      second.opponent = first;
      for (const each of [first, second]) each.send({uri: 'Matched', bid: seat.battleId});
    },
    BattleFinish: (seat, {n}) => seat.opponent.send({uri: 'PlayActions', n}),
  },
});
