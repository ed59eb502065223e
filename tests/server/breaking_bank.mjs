// For a test of payments: kills the server when points have been paid, before it has stored the purchase.
export default ({rows}) => ({
  begins: () => {
    const bank = rows('stores').sample;
    const {spend} = bank;
    bank.spend = (...order) => {
      spend(...order);
      process.kill(process.pid, 'SIGKILL');
    };
  },
});
