// A sample of the stores on phones, which sells crystals for money. It knows nothing of the game except the players'
// ids and sessions. It has its own database file and holds each purchase, signed, until the client has consumed it. Its
// answers are the messages that the code of such a store sends to the game: {message, text}.
import {pointsIn} from './points.mjs';
import {purchasesIn, STATE} from './purchases.mjs';

const RESPONSE = {cancelled: 1, unavailable: 4, error: 6, owned: 7, notOwned: 8};
const CURRENCY = 'JPY';
const LATE = 10; // seconds
/** What admin requests can plan for a call. */
const DOES = ['sell', 'cancel', 'refuse', 'pending'];
const ANSWERS = ['now', 'late', 'never'];
const json = (value) => ({type: 'application/json', body: JSON.stringify(value)});
const tell = (message, text = '') => ({message, text: typeof text === 'string' ? text : JSON.stringify(text)});
const failed = (response, result = 'refused') => tell('PurchaseFailed', {result, response: String(response)});
const wait = (seconds) =>
  new Promise((done) => {
    setTimeout(done, seconds * 1000).unref();
  });
const detail = ({store: id, price, name}) => ({
  productId: id,
  type: 'inapp',
  itemType: 'inapp',
  price: `¥${price.toLocaleString('en-US')}`,
  price_amount_micros: price * 1e6,
  price_currency_code: CURRENCY,
  title: name.Eng,
  description: name.Eng,
});

export default ({cards, clock, lines, newStore, players, store: main}) => {
  const store = newStore('store'); // its name stays, because players have such a file
  const {all, held, isGenuine, sell} = purchasesIn(store, clock);
  const accounts = pointsIn(store);
  /**
   * An account with the id of a player needs that player's session, so that nobody else gets what the player has paid
   * for.
   */
  const maySpeakFor = ({account, session}) =>
    !main.change(() => players.isThere(Number(account))) || Boolean(lines.deviceOf(Number(account), session));
  const goods = () => [...cards().shop.crystals, ...cards().shop.gifts];
  const find = (id) => goods().find((product) => product.store === id);

  /** What each call does, and its answer if an admin request makes it fail. */
  const CALLS = {
    init: [() => tell('BillingSupported'), () => tell('BillingNotSupported', 'refused')],
    query: [
      ({account, products = []}) =>
        tell('QueryInventorySucceeded', {
          purchases: held(account).map(({purchase}) => purchase),
          skus: products.map(find).filter(Boolean).map(detail),
        }),
      () => tell('QueryInventoryFailed', 'refused'),
    ],
    purchase: [
      ({account, product}, {does, seconds = 60}) => {
        // Gifts end with ".rew". They can't be bought.
        if (!find(product) || product.endsWith('.rew')) return failed(RESPONSE.unavailable);
        if (held(account).some((purchase) => purchase.product === product)) return failed(RESPONSE.owned);
        if (does === 'cancel') return tell('PurchaseCancelled');
        if (does !== 'pending') return tell('PurchaseSucceeded', sell(account, product).purchase);
        sell(account, product, STATE.pending, seconds);
        return failed(`Received a pending purchase of SKU: ${product}`);
      },
      ({response = RESPONSE.error}) => failed(response),
    ],
    consume: [
      ({account, product, order}) => {
        const purchase = held(account).find(
          (candidate) => candidate.product === product && (!order || candidate.purchase.orderId === order),
        );
        if (!purchase) return tell('ConsumePurchaseFailed', String(RESPONSE.notOwned));
        purchase.state = STATE.consumed;
        return tell('ConsumePurchaseSucceeded', purchase.purchase);
      },
      () => tell('ConsumePurchaseFailed', String(RESPONSE.error)),
    ],
  };
  /** What an admin request has planned for the next call, or {}. */
  const planFor = (call) => {
    const {list} = store.get('plan', 'next', () => ({list: []}));
    const place = list.findIndex((plan) => plan.call === call);
    if (place < 0) return {};
    const plan = list[place];
    if (plan.times !== 'always' && --plan.times <= 0) list.splice(place, 1);
    return plan;
  };
  const answer = async ({match: [, call], body}) => {
    const request = JSON.parse(body.toString() || '{}') ?? {};
    if (typeof request.account !== 'string' || !request.account) return {status: 400, body: 'whose account?'};
    if (call !== 'init' && !maySpeakFor(request)) return {status: 403, body: 'another player'};
    const [message, {answers, seconds = LATE}] = store.change(() => {
      const plan = planFor(call);
      const [work, refuse] = CALLS[call];
      return [plan.does === 'refuse' ? refuse(plan) : work(request, plan), plan];
    });
    if (answers === 'never') await new Promise(() => {});
    if (answers === 'late') await wait(seconds);
    return json(message);
  };
  const plan = ({call = 'purchase', does = 'sell', answers = 'now', times = 1, seconds, response}) => {
    if (!CALLS[call] || !DOES.includes(does) || !ANSWERS.includes(answers))
      throw Object.assign(new Error("the store can't do that"), {status: 400});
    store.change(() => {
      store.get('plan', 'next', () => ({list: []})).list.push({call, does, answers, times, seconds, response});
    });
  };

  return {
    routes: [['POST', /^store\/(init|query|purchase|consume)$/, answer]],
    stores: {sample: {...accounts, isGenuine: (text, signature) => store.change(() => isGenuine(text, signature))}},
    admin: {
      'POST store': plan,
      'DELETE store': () => {
        store.change(() => {
          store.put('plan', 'next', {list: []});
        });
      },
      'GET store': () =>
        store.change(() =>
          all().map(({account, product, purchase, state}) => ({order: purchase.orderId, account, product, state})),
        ),
      // Sets the points of an account in the shop for PCs. The account is called "player ID".
      'POST store_points': ({account, points}) => {
        accounts.set(account, points);
      },
      // A gift for players who collect the store's own points.
      'POST store_gift': ({account, product = 'lantern.rew'}) => {
        store.change(() => {
          sell(account, product);
        });
      },
    },
  };
};
