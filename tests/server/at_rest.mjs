// For tests that are about something else: battles bring neither missions nor the battle pass forward, until admin
// wakes them up.
export default ({store}) => ({
  begins: () => {
    if (!store.get('server', 'missions')) store.put('server', 'missions', {rest: true});
  },
});
