// Accounts: sign-up, name, title and emblem.
import {classList} from '../api/classes.mjs';
import {rankedWins, rankList} from '../api/ranks.mjs';
import {countryOf, textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';
import {TUTORIAL} from '../base/tutorial.mjs';
import {visibleText} from '../base/visible_text.mjs';

import {agree, consents, publish} from './agreements.mjs';
import {accountDeletion} from './deletion.mjs';

const NAMES = {Jpn: '旅人', Eng: 'Traveler'};
const UNKNOWN = '0'; // birth month: the client asks for it before the first purchase
const SERVICES = {feature_maintenance_list: []};
/** Requests that need nothing but an answer. */
const IGNORED = [
  'account/update_region_code',
  'check/special_title',
  'download_time/end',
  'npc_battle/client_cache_clear',
  'report/battle_report',
  'tutorial/update_action',
];

export default (server) => {
  const {clock, goods, hasPrologue, players} = server;
  const deletion = accountDeletion(server);
  const signUp = ({account}, _, {language}, {sid}) => {
    if (sid) return; // repeated sign-up: the player's data must stay
    account.name = textIn(NAMES, language);
    account.country_code = countryOf(language) ?? '';
    if (hasPrologue) Object.assign(account, {name: '', tutorial_step: TUTORIAL.prologue}); // the prologue asks for a name
  };
  const signIn = ({account, transfer}, _, {language}) => {
    // for texts that others send to this player
    account.language = Object.hasOwn(NAMES, language) ? language : 'Eng';
    return {
      now_tutorial_step: account.tutorial_step,
      transition_account_data: [{social_account_type: 1}],
      is_set_transition_password: Boolean(transfer.hash),
      ...consents(server, transfer),
    };
  };
  const updateBirth = ({account}, {birth}) => {
    const isMonth = /^(19|20)\d\d(0[1-9]|1[0-2])$/.test(birth);
    const now = clock.text().slice(0, 7).replace('-', '');
    if (!isMonth || birth > now || account.birth !== UNKNOWN) throw new Refused();
    account.birth = birth;
  };

  return {
    newcomer: () => ({
      name: NAMES.Eng,
      country_code: '',
      tutorial_step: TUTORIAL.end,
      emblem_id: 100000000,
      degree_id: 300003,
      birth: UNKNOWN,
    }),
    requests: {
      ...Object.fromEntries(IGNORED.map((path) => [path, () => ({})])),
      ...deletion.requests,
      'tool/signup': signUp,
      'check/game_start': signIn,
      'check/accept_agreement': (player, parameters) => agree(server, player, parameters),
      'account/update_name': ({account}, {name}) => {
        const wish = visibleText(name, 24);
        if (!wish) throw new Refused();
        account.name = wish;
      },
      'account/update_birth': updateBirth,
      'config/update_country_code': ({account}, {country_code: code}) => {
        account.country_code = visibleText(code, 3);
      },
      'emblem/update_emblem': ({account, belongings}, {emblem_id: id}) => {
        if (!belongings.emblems.includes(Number(id))) throw new Refused();
        account.emblem_id = Number(id);
      },
      'degree/update_degree': ({account, belongings}, {degree_id: id}) => {
        if (!belongings.degrees.includes(Number(id))) throw new Refused();
        account.degree_id = Number(id);
      },
      // A finished tutorial can't be entered again, because its card packs would bring more cards.
      'tutorial/update': ({account}, {tutorial_step: step}) => {
        if (account.tutorial_step < TUTORIAL.end) account.tutorial_step = Number(step);
        return {tutorial_step: account.tutorial_step};
      },
      // The player may have won on another device since this client was started.
      'profile/index': (player) => ({
        user_rank_match_total_win: rankedWins(player),
        user_class_list: classList(player),
        user_rank_match_list: rankList(player).user_rank_match_list,
      }),
      'download_time/start': () => ({image_type: 'card'}),
    },
    load: ({account}) => ({
      user_info: {
        name: account.name,
        birth: account.birth,
        selected_emblem_id: account.emblem_id,
        selected_degree_id: account.degree_id,
        country_code: account.country_code,
        is_official: 0,
        is_official_mark_displayed: 0,
      },
      user_tutorial: {tutorial_step: account.tutorial_step},
      default_setting: {default_emblem_id: 100000000, default_degree_id: 300003},
      ...SERVICES,
    }),
    home: (player) => {
      players.comesHome(player);
      return {user_info: {name: player.account.name}, ...SERVICES};
    },
    dayEnds: deletion.dayEnds,
    admin: {
      'GET players': () =>
        players
          .withDevice()
          .map((player) => ({
            viewer_id: player.viewer_id,
            ...player.account,
            ...Object.fromEntries(players.parts.map((name) => [name, player[name]])),
          })),
      // Without a viewer_id, this changes the first player with a device.
      'POST tutorial': ({viewer_id: id, step, name}) => {
        const {account} = players.named(id);
        Object.assign(account, {tutorial_step: Number(step), name: name ?? account.name});
      },
      // {"tos": 2}: publishes a new version, which players are asked to agree to
      'POST documents': (versions) => publish(server, versions),
      'POST give': ({viewer_id: id, ...what}) => goods.give(players.named(id), what),
    },
  };
};
