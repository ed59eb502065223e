// Pairs whoever comes to the same battle, and passes on what they play. What it listens to has names by which else only
// a server speaks, so it takes nothing from the server's own battles.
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
