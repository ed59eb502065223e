// The shop for sleeves.
import {Refused} from '../base/refused.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {pay} from '../base/sales.mjs';

import {findProduct, giveContents, isOwned, pricesAs, seriesOnSale} from './shop.mjs';

export function sleeveShop(server) {
  /** Also true if the player has got all of its contents elsewhere, because buying it would bring nothing. */
  const hasProduct = (player, {product, more}) =>
    player.series.sleeves.includes(product) || more.every(isOwned(server, player));
  const hasNews = (player, {isNew, products}) => isNew && products.some((product) => !hasProduct(player, product));
  const sleeveRow = (player) => (product) => ({
    product_id: product.product,
    name: product.name,
    is_purchased_product: hasProduct(player, product),
    sales_period_info: {},
    rewards: product.more.map(rewardRow),
    ...pricesAs(product.price, {crystal: 'price_crystal', rupy: 'price_rupy'}),
  });
  return {
    hasNews,
    requests: {
      'sleeve/info': (player) => ({
        sleeve_list: seriesOnSale(server, 'sleeves').map((series) => ({
          series_id: series.id,
          is_new: hasNews(player, series),
          product_info: series.products.map(sleeveRow(player)),
        })),
      }),
      'sleeve/buy': (player, {product_id: id, sales_type: way}) => {
        const product = findProduct(server, 'sleeves', id);
        if (!product || hasProduct(player, product)) throw new Refused();
        pay(server.goods, player, product.price, way);
        player.series.sleeves.push(product.product);
        giveContents(server, player, product.more);
      },
      'sleeve/sleeve_list': ({belongings}) => belongings.sleeves.map((id) => ({sleeve_id: id})),
    },
  };
}
