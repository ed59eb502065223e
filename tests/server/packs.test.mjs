import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { Device } from './device.mjs';
import { start } from './harness.mjs';
import { countOnce } from './once.mjs';

let server;
before(async () => { server = await start(); });
after(() => server.stop());
const bought = { parent_gacha_id: 10001, gacha_type: 1, pack_number: 2, exclude_card_ids: [] };

test('packs are paid and their cards kept, whatever way is chosen', async () => {
  const device = await new Device(server).signUp();
  await device.signIn();
  const { data: { pack_config_list: packs } } = await device.ask('pack/info');
  const pack = packs.find((one) => one.parent_gacha_id === 10001);
  const worth = async () => {
    const { data } = await device.ask('load/index', { card_master_hash: '' });
    return { 2: data.user_crystal_count.total_crystal, 7: data.user_crystal_count.rupy, 5: data.user_item_list.find(({ item_id: id }) => id === 10001).number, cards: data.user_card_list.reduce((sum, { number }) => sum + number, 0) };
  };
  for (const { gacha_id, type_detail: way, cost } of pack.child_gacha_info) {
    const old = await worth(), { code, data } = await device.ask('pack/open', { ...bought, gacha_id });
    assert.equal(code, 1);
    assert.equal(data.pack_list.length, 16);
    assert.ok(data.pack_list[7].rarity > 1 && data.pack_list[15].rarity > 1);
    assert.deepEqual(await worth(), { ...old, [way]: old[way] - 2 * cost, cards: old.cards + 16 });
  }
  const old = await worth(), [way] = pack.child_gacha_info;
  for (const wrong of [{ pack_number: 0 }, { pack_number: -1 }, { pack_number: 11 }, { pack_number: 1.5 }, { gacha_id: 5 }, { parent_gacha_id: 5 }, { parent_gacha_id: 'constructor' }])
    assert.notEqual((await device.ask('pack/open', { ...bought, gacha_id: way.gacha_id, ...wrong })).code, 1, JSON.stringify(wrong));
  await server.admin('POST', 'give', { type: 2, number: 150 - old[2], viewer_id: device.viewerId });
  assert.notEqual((await device.ask('pack/open', { ...bought, gacha_id: way.gacha_id })).code, 1, 'too few crystals');
  assert.deepEqual(await worth(), { ...old, 2: 150 });
});

test('packs are opened once', () => countOnce({ 'pack/open': { ...bought, gacha_id: 100017 } },
  ({ server: one }) => one.admin('POST', 'packs', { cards: [101111010, 101241010, 101241011] })));
