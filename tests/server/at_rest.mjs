// For tests of the whole program. Missions and the battle pass don't react to battles, because they would disturb other
// tests; the admin request "missions" switches them on again. The calendar rests, too. So events that players otherwise
// meet one after the other take place from the first day on. Campaigns only begin with admin requests.
const EVENTS = {bingo: [0, 21], card_vote: [0, 21], colosseum: [0, 14], leader_skin_vote: [0, 21], lottery: [0, 21]};

export default ({clock, rows, store}) => {
  /** day: counted from the first one. */
  const beginEvents = (day) => {
    for (const [name, [first, every]] of Object.entries(EVENTS))
      if (day >= first && (day - first) % every === 0) rows('events')[name]({day: clock.today() + Number(day > 0)});
  };
  return {
    begins: () => {
      if (store.get('server', 'missions')) return;
      store.put('server', 'missions', {rest: true});
      beginEvents(0);
    },
    dayEnds: (day) => beginEvents(day + 1 - store.get('server', 'calendar').day),
  };
};
