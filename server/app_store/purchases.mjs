// The purchases that the store holds, signed, until the client has consumed them.
import {generateKeyPairSync, randomBytes, randomUUID, sign, verify} from 'node:crypto';

const PACKAGE = 'quivel';
/** States of a purchase. pending: the store waits for the money. */
export const STATE = {pending: 'pending', held: 'held', consumed: 'consumed'};

export function purchasesIn(store, clock) {
  const keys = () =>
    store.get('keys', 'sample') ??
    store.put(
      'keys',
      'sample',
      generateKeyPairSync('ed25519', {
        publicKeyEncoding: {type: 'spki', format: 'pem'},
        privateKeyEncoding: {type: 'pkcs8', format: 'pem'},
      }),
    );
  const settle = (purchase) => {
    if (purchase.state === STATE.pending && clock.now() >= purchase.paidAt) purchase.state = STATE.held;
  };
  const all = () => {
    const purchases = store.list('purchase').map(([, purchase]) => purchase);
    purchases.forEach(settle);
    return purchases;
  };
  /** seconds: until it is paid. */
  const sell = (account, product, state = STATE.held, seconds = 0) => {
    const order = `SAMPLE.${randomUUID()}`;
    const purchaseToken = randomBytes(18).toString('hex');
    const purchaseTime = Math.floor(clock.now() * 1000);
    const originalJson = JSON.stringify({
      orderId: order,
      packageName: PACKAGE,
      productId: product,
      purchaseTime,
      purchaseState: 0,
      purchaseToken,
    });
    return store.put('purchase', order, {
      account,
      product,
      state,
      paidAt: clock.now() + seconds,
      purchase: {
        packageName: PACKAGE,
        orderId: order,
        productId: product,
        developerPayload: '',
        type: 'inapp',
        purchaseTime,
        purchaseState: 0,
        purchaseToken,
        originalJson,
        signature: sign(null, Buffer.from(originalJson), keys().privateKey).toString('base64'),
      },
    });
  };
  return {
    all,
    held: (account) => all().filter((purchase) => purchase.account === account && purchase.state === STATE.held),
    sell,
    isGenuine: (text, signature) =>
      verify(null, Buffer.from(text), keys().publicKey, Buffer.from(String(signature), 'base64')),
  };
}
