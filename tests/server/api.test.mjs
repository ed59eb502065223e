import assert from 'node:assert/strict';
import { createCipheriv, createDecipheriv, createHash, randomUUID } from 'node:crypto';
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { gunzipSync } from 'node:zlib';
import { root, start } from './harness.mjs';

const { Decoder, encode } = createRequire(join(root, 'server/'))('@msgpack/msgpack');
const settings = JSON.parse(readFileSync(join(root, 'content/package/server.json')));
const md5 = (text) => createHash('md5').update(text + settings.md5_salt).digest('hex');

/** A device that speaks to the server the way the game does. */
class Device {
  constructor(server, udid = randomUUID()) {
    Object.assign(this, { server, udid, viewerId: 0, shortUdid: 0, session: '', resourceVersion: '1', language: 'Eng' });
  }
  iv = () => Buffer.from(this.udid.replaceAll('-', '')).subarray(0, 16);
  encipher(data) {
    const key = Buffer.from(createHash('sha256').update(String(Math.random())).digest('hex').slice(0, 32));
    const cipher = createCipheriv('aes-256-cbc', key, this.iv());
    return Buffer.concat([cipher.update(data), cipher.final(), key]);
  }
  id(text) {
    const middle = [...text].map((c) => `12${String.fromCharCode(c.charCodeAt(0) + settings.udid_offset)}3`).join('');
    return text.length.toString(16).padStart(4, '0') + middle + '1'.repeat(32);
  }
  prepare(path, parameters = {}) {
    const body = Buffer.from(encode({ ...parameters, viewer_id: this.encipher(Buffer.from(String(this.viewerId))).toString('base64') }));
    const signed = `${this.udid}/vantrel/${path}${body.toString('base64')}${this.viewerId || ''}`;
    return {
      method: 'POST',
      body: this.encipher(body),
      headers: {
        ...(/signup|special_title/.test(path) && { UDID: this.id(this.udid) }), SHORT_UDID: this.id(String(this.shortUdid)),
        SID: md5(this.session || `${this.viewerId}${this.udid}`), PARAM: createHash('sha1').update(signed).digest('hex'),
        RES_VER: this.resourceVersion, LANGUAGE: this.language,
      },
    };
  }
  async send(path, prepared) {
    const response = await fetch(`${this.server.url}vantrel/${path}`, prepared);
    if (response.status !== 200) return { status: response.status };
    const data = Buffer.from(await response.text(), 'base64');
    const cipher = createDecipheriv('aes-256-cbc', data.subarray(-32), this.iv());
    const answer = new Decoder().decode(Buffer.concat([cipher.update(data.subarray(0, -32)), cipher.final()]));
    if (answer.data_headers.sid) this.session = answer.data_headers.sid;
    return { status: 200, headers: answer.data_headers, code: answer.data_headers.result_code, data: answer.data };
  }
  ask = (path, parameters) => this.send(path, this.prepare(path, parameters));
  async signUp() {
    const { headers } = await this.ask('tool/signup', { device_name: 'test' });
    assert.equal(headers.udid, this.udid);
    Object.assign(this, { viewerId: headers.viewer_id, shortUdid: headers.short_udid, session: '' });
    return this;
  }
  async signIn() {
    const answer = await this.ask('check/game_start', { app_type: 0, campaign_data: '' });
    assert.equal(answer.code, 1);
    return answer;
  }
}

let server;
before(async () => { server = await start(); });
after(() => server.stop());

test('a new device signs up, signs in and gets its player, cards and decks', async () => {
  const device = new Device(server);
  assert.equal((await device.ask('check/special_title')).code, 1, 'the title asks before there is a player');
  await device.signUp();
  const { data: check } = await device.signIn();
  assert.equal(check.now_tutorial_step, 100);
  assert.equal(check.transition_account_data.length, 1);
  const { data } = await device.ask('load/index', { carrier: '', card_master_hash: '' });
  assert.equal(data.user_info.name, 'Traveller');
  assert.equal(data.rank_info.length, 26);
  assert.equal(data.user_class_list.length, 8);
  assert.equal(data.class_exp.at(-1).necessary_exp, -1);
  const { data: master } = await device.ask('immutable_data/card_master', { card_master_hash: data.card_master_hash });
  const cards = JSON.parse(gunzipSync(Buffer.from(master.card_master, 'base64')));
  assert.equal(cards[1].trim().split('\n')[0].split(',').length, 77);
  assert.ok(!('card_master_hash' in (await device.ask('load/index', { card_master_hash: data.card_master_hash })).data), 'the same card master is not asked for again');
  const { data: decks } = await device.ask('deck/info', { deck_format: 1 });
  assert.ok(decks.user_deck_list.length >= 3);
  const { data: all } = await device.ask('deck/info', { deck_format: 0 });
  assert.equal(all.user_deck_unlimited.length, decks.user_deck_list.length);
});

test('requests that are not what they say are refused', async () => {
  const device = await new Device(server).signUp();
  await device.signIn();
  const other = await new Device(server).signUp();
  const cases = {
    'a changed signature': () => { const p = device.prepare('load/index'); p.headers.PARAM = p.headers.PARAM.replace(/./, (c) => (c === 'a' ? 'b' : 'a')); return p; },
    'a changed body': () => { const p = device.prepare('load/index'); p.body[20] ^= 1; return p; },
    'the signature of another request': () => device.prepare('deck/info'),
    'another player\'s id': () => Object.assign(new Device(server, device.udid), { shortUdid: device.shortUdid, viewerId: other.viewerId }).prepare('load/index'),
    'an unknown device': () => Object.assign(new Device(server), { shortUdid: 5 }).prepare('load/index'),
    'no body': () => ({ ...device.prepare('load/index'), body: '' }),
  };
  for (const [name, make] of Object.entries(cases)) assert.equal((await device.send('load/index', make())).status, 403, name);
  assert.equal((await device.ask('no/such')).status, 404);
  assert.equal((await device.ask('constructor')).status, 404);
  assert.equal((await device.ask('load/index')).code, 1);
  device.session = 'old';
  assert.equal((await device.ask('load/index')).code, 201, 'an old session is a session error');
});

test('players survive a restart of the server, and a lost sign-up answer', async () => {
  const first = await start({ keep: true });
  const device = new Device(first);
  const lost = device.prepare('tool/signup');
  await first.admin('POST', 'faults', { match: 'signup', kind: 'drop' });
  await assert.rejects(device.send('tool/signup', lost));
  const { headers } = await device.send('tool/signup', lost);
  Object.assign(device, { viewerId: headers.viewer_id, shortUdid: headers.short_udid });
  assert.equal((await first.admin('GET', 'players')).length, 1);
  await device.signIn();
  assert.equal((await device.ask('account/update_name', { name: 'Maelin' })).code, 1);
  const sent = device.prepare('load/index');
  await first.stop();
  assert.deepEqual(readdirSync(first.data), ['players.json', 'players.json.copy']);
  device.server = await start({ data: first.data, keep: true });
  assert.equal((await device.send('load/index', sent)).data.user_info.name, 'Maelin', 'a request from before the restart still counts');
  await device.server.stop();

  const file = join(first.data, 'players.json');
  const good = readFileSync(file, 'utf8');
  for (const damaged of [good.slice(0, 100), good.replace(String(device.viewerId), '123456789'), '']) {
    for (const path of [file, `${file}.copy`]) {
      writeFileSync(path, damaged);
      device.server = await start({ data: first.data, keep: true });
      await device.signIn();
      await device.server.stop();
    }
  }
  for (const path of [file, `${file}.copy`]) writeFileSync(path, '[{');
  device.server = await start({ data: first.data });
  assert.equal((await device.send('check/game_start', device.prepare('check/game_start'))).status, 403, 'nobody is known any more');
  await device.server.stop();
});

test('results come as asked, and a new resource version is told', async () => {
  const device = await new Device(server).signUp();
  await device.signIn();
  for (const code of [100, 101, 201, 203, 204, 217, 2007, 5607]) {
    await server.admin('POST', 'result', { match: 'load/index', code, data: { maintenance_end_time: '2030-01-01 00:00:00' } });
    assert.equal((await device.ask('deck/info', { deck_format: 1 })).code, 1, 'other requests are left alone');
    const answer = await device.ask('load/index');
    assert.equal(answer.code, code);
    assert.equal(answer.data.maintenance_end_time, '2030-01-01 00:00:00');
  }
  assert.equal((await device.ask('load/index')).code, 1);
  await server.admin('POST', 'resource_version', { version: '2' });
  assert.equal((await device.ask('load/index')).headers.required_res_ver, '2');
  assert.equal((await device.ask('tool/signup')).headers.required_res_ver, undefined, 'signing up comes before it');
  device.resourceVersion = '2';
  assert.equal((await device.ask('load/index')).headers.required_res_ver, undefined);
  await server.admin('POST', 'resource_version', { version: '1' });
});
