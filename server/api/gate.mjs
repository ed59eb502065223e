// Every request of the game's API passes here: who asks, is it signed by them, then the answer in its envelope.
import { Decoder, encode } from '@msgpack/msgpack';
import { decipher, decodeId, encipher, saltedMd5, signature } from './cipher.mjs';

const decoder = new Decoder();
const refuse = (why) => Object.assign(new Error(why), { status: 403 });
export const RESULT = { success: 1, session: 201, removed: 5607 };

// Requests that a device makes before it has a session, or to get one.
const OPEN = ['tool/signup', 'check/special_title', 'check/game_start'];
// The title's menu asks for these before the player has signed in.
const FROM_TITLE = ['npc_battle/client_cache_clear', 'account/delete_user_data'];

export class Gate {
  /** requests: path to a function of (player, parameters, headers) that answers the data, or {code, data, headers}. */
  constructor({ players, requests, settings }) {
    Object.assign(this, { players, requests, settings });
    this.resourceVersion = '1';
    this.results = [];  // answers that were asked for: {match, code, times, data, headers}
  }

  routes() {
    return [['POST', /^vantrel\/(.+)$/, (request) => this.answer(request)]];
  }

  answer({ match: [, path], url, headers, body }) {
    const handler = Object.hasOwn(this.requests, path) ? this.requests[path] : undefined;
    if (!handler) return { status: 404, body: 'no such request' };
    const id = (name) => decodeId(String(headers[name] ?? ''), this.settings.udid_offset);
    const known = this.players.byShortId(Number(id('short_udid')));
    const udid = OPEN.indexOf(path) < 2 && headers.udid ? id('udid') : known?.udid;
    if (!udid || !/^[0-9a-f-]{36}$/.test(udid)) throw refuse('unknown device');

    let packed;
    let parameters;
    let viewerId;
    try {
      packed = decipher(body, udid);
      parameters = decoder.decode(packed);
      viewerId = Number(decipher(Buffer.from(parameters.viewer_id, 'base64'), udid).toString());
    } catch {
      throw refuse('unreadable request');
    }
    if (signature(udid, url.pathname, packed, viewerId) !== headers.param) throw refuse('wrong signature');
    if (viewerId && viewerId !== known?.viewer_id) throw refuse('another player');

    const player = path === 'tool/signup' ? this.players.signUp(udid, headers.language) : known;
    if (!player && path !== 'check/special_title') throw refuse('unknown player');
    const { code, data, more } = this.result(path, player, parameters, headers);
    const envelope = {
      data_headers: { result_code: code, servertime: Math.floor(Date.now() / 1000), ...(player?.sid && { sid: player.sid }), ...more },
      data,
    };
    return { type: 'text/plain', body: encipher(Buffer.from(encode(envelope)), udid).toString('base64') };
  }

  result(path, player, parameters, headers) {
    const asked = this.results.find((r) => path.includes(r.match ?? ''));
    if (asked) {
      if (--asked.times <= 0) this.results.splice(this.results.indexOf(asked), 1);
      return { code: asked.code, data: asked.data ?? {}, more: asked.headers };
    }
    if (player?.removed && ![...FROM_TITLE, 'check/special_title'].includes(path)) return { code: path === 'check/game_start' ? RESULT.removed : RESULT.session, data: {} };
    if (path === 'check/game_start') this.players.newSession(player);
    else if (!OPEN.includes(path) && !this.isSession(path, player, headers.sid)) return { code: RESULT.session, data: {} };
    const more = path === 'tool/signup' ? { viewer_id: player.viewer_id, short_udid: player.short_udid, udid: player.udid }
      : path !== 'check/special_title' && headers.res_ver !== this.resourceVersion ? { required_res_ver: this.resourceVersion } : {};
    const answer = this.requests[path](player, parameters, headers) ?? {};
    return Number.isInteger(answer.code) && 'data' in answer ? { ...answer, more } : { code: RESULT.success, data: answer, more };
  }

  isSession(path, player, sid) {
    const known = FROM_TITLE.includes(path) ? [player.sid, `${player.viewer_id}${player.udid}`] : [player.sid];
    return known.some((session) => sid === saltedMd5(session, this.settings.md5_salt));
  }

  adminRoutes() {
    return {
      'POST result': (result) => {
        if (!Number.isInteger(result.code)) throw Object.assign(new Error('a result needs its code'), { status: 400 });
        this.results.push({ ...result, times: result.times === 'always' ? Infinity : result.times ?? 1 });
      },
      'DELETE result': () => { this.results.length = 0; },
      'POST resource_version': ({ version }) => { this.resourceVersion = String(version); },
      'GET players': () => this.players.list.filter((player) => !player.removed).map(({ udid, sid, ...player }) => player),
    };
  }
}
