// The offers for crystals. A special offer lasts some days, and then starts again. content/shop defines them.
import {textIn} from '../base/languages.mjs';
import {DAY} from '../base/time.mjs';

export const findProduct = ({cards}, id) => cards().shop.crystals.find((product) => product.store === id);

const turnOf = ({special}, day) => (special ? Math.floor(day / special) : 0);
/** Under this key, the player's purchases of a product are counted. */
export const countKey = (product, day) => `${product.id} ${turnOf(product, day)}`;
export const boughtTimes = ({clock}, {payments}, product) => payments.bought[countKey(product, clock.today())] ?? 0;
const endOf = ({clock}, product) =>
  clock.text(product.special ? (turnOf(product, clock.today()) + 1) * product.special * DAY : clock.now() + 365 * DAY);

export const productRow = (server, player, language) => (product) => ({
  id: String(product.id),
  store_product_id: product.store,
  name: textIn(product.name, language),
  text: '',
  purchase_limit: String(product.limit ?? 0),
  image_name: product.image,
  end_time: endOf(server, product),
  special_shop_flag: Number(Boolean(product.special)),
  ...(product.limit && {number_of_product_purchased: String(boughtTimes(server, player, product))}),
});
/** Members of answers: the special offers that the player can still buy. */
export const specialOffers = (server, player, language) => ({
  special_crystal_info: server
    .cards()
    .shop.crystals.filter((product) => product.special && boughtTimes(server, player, product) < product.limit)
    .map((product) => ({
      product_id: product.store,
      available_purchase_num: product.limit - boughtTimes(server, player, product),
      end_time: endOf(server, product),
      dialog_top_title: textIn(product.title, language),
      dialog_top_img: product.picture,
      status_id: String(product.id),
      ...(product.then && {
        ex_dialog_img: product.then.picture,
        ex_dialog_condtion_available_purchase_num: product.then.left,
        ex_dialog_click: product.then.click,
        ex_dialog_status: product.then.status,
      }),
    })),
});
