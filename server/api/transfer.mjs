// Moving an account to another device, with the player's id and a password that they have set before.
import {createHash, randomBytes, timingSafeEqual} from 'node:crypto';

import {Refused} from '../base/refused.mjs';

const MOST_TRIES = 20;
const MOST_FOR_ONE = 500; // wrong passwords per day: by one player, and for one account
const TOO_OFTEN = 516;
const WRONG = {code: 513, data: {}};
const digest = (salt, password) => createHash('sha256').update(`${salt} ${password}`).digest();
const EMAIL = /^[a-z0-9+_-]+(\.[a-z0-9+_-]+)*@([a-z0-9-]+\.)+[a-z]{2,6}$/i;

export default ({clock, players, store}) => {
  const rankOf = (player, format) => `RankName_${String(player.ranks.formats[format]?.rank ?? 1).padStart(2, '0')}`;
  const ranks = (player) => ({1: rankOf(player, 1), 2: rankOf(player, 2)});
  /** The player with this id and password, or undefined. */
  const find = (asking, {input_viewer_id: id, password}) => {
    const known =
      /^\d{1,9}$/.test(String(id)) && store.get('viewer', Number(id)) !== undefined
        ? players.get(Number(id))
        : undefined;
    const {salt, hash, tried} = known?.transfer ?? {};
    const today = clock.today();
    const before = tried?.day === today ? tried.times : 0;
    if (asking.transfer.tries >= MOST_TRIES || before >= MOST_FOR_ONE) throw new Refused(TOO_OFTEN);
    if (hash && timingSafeEqual(Buffer.from(hash, 'hex'), digest(salt, password))) return known;
    asking.transfer.tries++;
    if (hash) known.transfer.tried = {day: today, times: before + 1};
    return undefined;
  };
  return {
    newcomer: () => ({salt: '', hash: '', tries: 0, email: ''}),
    requests: {
      'account/publish_transition_code': ({transfer}, {password}) => {
        if (!/^[0-9a-f]{32}$/.test(String(password))) throw new Refused();
        const salt = randomBytes(16).toString('hex');
        Object.assign(transfer, {salt, hash: digest(salt, password).toString('hex')});
      },
      'account/get_by_transition_code': (player, parameters) => {
        const account = find(player, parameters);
        if (!account) return {};
        return {
          chained_viewer_id: String(account.viewer_id),
          password: parameters.password,
          name: account.account.name,
          rank: ranks(account),
          ...(player.account.name && {now_name: player.account.name}),
          now_rank: ranks(player),
        };
      },
      'account/chain_by_transition_code': (player, parameters, _, device) => {
        const account = find(player, parameters);
        if (!account) return WRONG; // not thrown, because the failed attempt must be stored
        players.join(device, account);
        return {chained_viewer_id: account.viewer_id};
      },
      'velkan_data_transaction/get_email_address': ({transfer}) => ({email_address: transfer.email}),
      'velkan_data_transaction/set_email_address': ({transfer}, {email_address: address}) => {
        if (!EMAIL.test(String(address))) throw new Refused();
        transfer.email = String(address);
      },
    },
    playersDayEnds: ({transfer}) => {
      if (transfer.tries) transfer.tries = 0;
    },
  };
};
