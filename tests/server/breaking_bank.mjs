// For a test of payments: the server dies as soon as points have been paid, before it has kept what for.
export default ({rows}) => ({
  begins: () => {
    const bank = rows('stores').sample, {spend} = bank;
    bank.spend = (...order) => {
      spend(...order);
      process.kill(process.pid, 'SIGKILL');
    };
  },
});
