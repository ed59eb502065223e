// The battle pass: battles and missions bring points, and points raise the level. Many levels bring a reward, and the
// premium pass adds one at each level. content/battle_pass defines the rewards and seasons.
import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';
import {crystals, rewardRow} from '../base/rewards.mjs';
import {DAY, WEEK} from '../base/time.mjs';

import {countPoints} from './points.mjs';
import {FRESH, gauge, giveRewards, levelAt, passOf, raise, seasonNow, tableOf} from './season.mjs';

const OFFER_CHANGED = 4305; // since the player saw it
export default (server) => {
  const {clock, goods, players} = server;
  const points = countPoints(server);
  const table = () => tableOf(server);
  const info = (player, _, {language}) => {
    const season = seasonNow(server);
    const pass = passOf(player, season);
    const level = levelAt(server, pass.points);
    const {levels, weeks, appeals} = table();
    const track = (list, isOpen) => ({
      reward: list.map((reward) => {
        const isReceived = isOpen && reward.level <= level;
        const due = goods.due(player, reward, isReceived, season.begins);
        return {...rewardRow(due), reward_level: reward.level, is_received: isReceived};
      }),
    });
    return {
      season_info: {
        id: season.id,
        season_name: textIn(season.name, language),
        max_level: levels.length,
        can_purchase: !pass.isPremium,
        start_date: clock.text(season.begins * DAY),
        end_date: clock.text((season.begins + weeks * WEEK) * DAY - 1),
      },
      reward_info: {normal: track(season.normal, true), premium: track(season.premium, pass.isPremium)},
      gauge_info: gauge(server, pass),
      premium_appeal_level: appeals,
    };
  };
  const products = (player, _, {language}) => {
    const season = seasonNow(server);
    const say = (text) => textIn(text, language);
    return {
      premium_pass_description: say(table().description),
      products: passOf(player, season).isPremium
        ? []
        : table().products.map(({id, price, name, description}) => ({
            id,
            season_id: season.id,
            name: say(name),
            description: say(description),
            price_crystal: price,
            sales_period_info: {},
          })),
    };
  };
  /** Refused if the player owns the pass already, as when a client was killed after its request and tries again. */
  const buy = (player, {season_id: wanted, id}) => {
    const season = seasonNow(server);
    const pass = passOf(player, season);
    const product = table().products.find((product) => product.id === Number(id));
    if (!product || pass.isPremium || season.id !== Number(wanted)) throw new Refused(OFFER_CHANGED);
    goods.take(player, crystals(product.price));
    pass.isPremium = true;
    const given = giveRewards(server, player, [season.premium], 0, levelAt(server, pass.points));
    return {achieved_info: {battle_pass_reward_list: given}};
  };

  return {
    newcomer: () => ({...FRESH, season: 0}),
    requests: {'battle_pass/info': info, 'battle_pass/item_list': products, 'battle_pass/buy': buy},
    load: () => ({
      is_battle_pass_period: true,
      battle_pass_level_info: Object.fromEntries(
        table().levels.map((points, i) => [i + 1, {level: i + 1, required_point: points}]),
      ),
    }),
    home: () => ({is_battle_pass_period: true}),
    battleEnds: points.countBattle,
    passPoints: points.countMissions,
    admin: {
      // Adds points, without the weekly limit.
      'POST battle_pass': ({viewer_id: id, points}) => ({
        rewards: raise(server, players.named(id), seasonNow(server), points),
      }),
    },
  };
};
