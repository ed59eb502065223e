// Battles between devices: their messages, and what the server keeps of them.
export default ({ battles, clock, store }) => ({
  newcomer: () => ({ id: '', kind: '', class_id: 0 }),  // his last battle
  messages: battles.messages(),
  dayEnds: () => {
    for (const [id, { day }] of store.list('battle')) if (day < clock.today() - 1) store.remove('battle', id);
  },
  admin: {
    'GET battles': () => battles.told(),
    'POST battle': (asked) => battles.pairDevices(asked),
    'DELETE referees': () => battles.referees.kill(),  // others take over
  },
});
