// Keeps missions and the battle pass from reacting to battles, because they would disturb other tests. The admin
// request "missions" switches them on again.
export default ({store}) => ({
  begins: () => {
    if (!store.get('server', 'missions')) store.put('server', 'missions', {rest: true});
  },
});
