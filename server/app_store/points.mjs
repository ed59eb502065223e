// The shop for PCs holds no purchases. Accounts have points there, and each order is paid once.
const FIRST_POINTS = 10000;

export function pointsIn(store) {
  const purseOf = (account) => store.get('points', account, () => ({left: FIRST_POINTS, orders: []}));
  return {
    points: (account) => store.change(() => purseOf(account).left),
    hasPaid: (account, order) => store.change(() => purseOf(account).orders.includes(order)),
    /** Returns false if the account has too few points. */
    spend: (account, order, price) =>
      store.change(() => {
        const purse = purseOf(account);
        if (purse.orders.includes(order)) return true;
        if (purse.left < price) return false;
        purse.left -= price;
        purse.orders.push(order);
        return true;
      }),
    set: (account, points) =>
      store.change(() => {
        purseOf(account).left = points;
      }),
  };
}
