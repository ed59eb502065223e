// Counts a vote, and shows the result on a page.
export const POINTS = [3, 2, 1]; // for a player's first, second and third neutral card
const TITLE = {Eng: 'Result of the Vote', Jpn: '投票の結果'};
const NOT_YET = {
  Eng: '<p>The votes are counted when all are in. If you voted, you can then see the result here for a week.</p>',
  Jpn: '<p>投票が終わると集計されます。投票した人は、それから1週間、ここで結果を見られます。</p>',
};

/** The cards that a player has chosen in this vote. */
export const choiceOf = ({votes}, kind, {id}) => (votes[kind]?.id === id ? votes[kind].cards : []);

/** A bot's choice, which is always the same for the same vote. */
const choiceOfBot = ({cards}, {viewer_id: id}, kind, {id: vote}) => {
  const {leader, neutral} = cards().votes;
  const pick = (list, n) => list[(id + vote * 7 + n * n) % list.length];
  if (kind === 'leader') return Object.values(leader).map(pick);
  const first = id + vote * 7;
  return POINTS.map((_, i) => neutral[(first + i * (1 + (id % 3))) % neutral.length].id);
};
/** The best cards with their points. groups: lists of cards that compete with each other. */
const count = (server, kind, event, groups) => {
  const {players} = server;
  const points = new Map();
  const pointsOf = (id) => points.get(id) ?? 0;
  const choices = [
    ...players.withDevice().map((player) => choiceOf(player, kind, event)),
    ...players.bots().map((bot) => choiceOfBot(server, bot, kind, event)),
  ];
  for (const choice of choices)
    choice.forEach((id, i) => points.set(id, pointsOf(id) + (kind === 'leader' ? 1 : POINTS[i])));
  return groups.map((ids) =>
    [...ids]
      .sort((a, b) => pointsOf(b) - pointsOf(a))
      .slice(0, POINTS.length)
      .map((id) => [id, pointsOf(id)]),
  );
};
const tablesIn = (language, result, names) =>
  result
    .map((best) => {
      const rows = best.map(([id, points]) => `<tr><td>${names[id][language]}<td>${points}`);
      return `<table>${rows.join('')}</table><br>`;
    })
    .join('');
/** event(): the latest vote of this kind; isOver(event): whether it can be counted. */
export const resultPage = (server, kind, {event: latest, isOver}) => ({
  title: TITLE,
  get text() {
    return server.store.change(() => {
      const event = latest();
      const {shop, votes} = server.cards();
      if (!event.id || !isOver(event)) return NOT_YET;
      const groups = kind === 'leader' ? Object.values(votes.leader) : [votes.neutral.map(({id}) => id)];
      event.result ??= count(server, kind, event, groups);
      return {Eng: tablesIn('Eng', event.result, shop.names), Jpn: tablesIn('Jpn', event.result, shop.names)};
    });
  },
});
