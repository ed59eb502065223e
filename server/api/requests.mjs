// The game's requests, one row each: path, and what it does for a player and answers.
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { ORB, cardBook, heldCards, orbsOf } from './cards.mjs';
import { FORMATS, deckBook } from './decks.mjs';
import { puzzleBook } from './puzzles.mjs';

const LEADERS = [1, 2, 3, 4, 5, 6, 7, 8];
const TUTORIAL_END = 100;
const SWITCHES = ['receive_invitation', 'receive_invitation_in_battle', 'receive_invitation_in_offline', 'receive_friend_apply'];

/** What the packed content holds for the API: the card master, the collection, the sample's decks, and all stages. */
export class Cards {
  constructor(folder) {
    const read = (name) => readFileSync(join(folder, 'api', name), 'utf8');
    const master = read('card_master.csv'), text = JSON.stringify({ 1: master });
    const rows = master.trim().split('\n').map((line) => line.split(','));
    this.neutral = rows.filter((row) => row[8] === 'ALL' && row[0] === row[1]).map((row) => Number(row[0]));
    this.hash = createHash('sha1').update(text).digest('hex');
    this.master = gzipSync(text).toString('base64');
    Object.assign(this, JSON.parse(read('cards.json')));  // sets, collection, decks
    this.stages = JSON.parse(read('stages.json'));
  }
}

export function newcomer(language) {
  return {
    name: language === 'Jpn' ? '旅人' : 'Traveller',
    country_code: 'JPN',
    tutorial_step: TUTORIAL_END,
    crystal: 1500, free_crystal: 1500, rupy: 3000, red_ether: 5000,
    emblem_id: 100000000,
    degree_id: 300003,
    protected: [],
    collects: true,
  };
}

const rankTable = Array.from({ length: 26 }, (_, i) => {
  const necessary = i < 24 ? 100 + 50 * Math.floor(i / 4) * 4 : 5000;
  return {
    rank_id: i + 1, rank_name: `RankName_${String(i + 1).padStart(2, '0')}`, necessary_point: necessary,
    match_count: i % 4 === 3 && i < 24 ? 5 : 0, necessary_win: i % 4 === 3 && i < 24 ? 3 : 0, reset_lose: 3,
    accumulate_master_point: i < 24 ? 0 : (i - 23) * 5000,
  };
});
rankTable.reduce((sum, row) => (row.accumulate_point = sum + row.necessary_point), 0);

const classLevels = Array.from({ length: 100 }, (_, i) => ({ level: i + 1, necessary_exp: 200 + i * 50 }));
classLevels.reduce((sum, row) => (row.accumulate_exp = sum + row.necessary_exp), 0);
classLevels.at(-1).necessary_exp = -1;

export function requests({ cards, players }) {
  const saved = (change) => (player, parameters, request) => {
    const answer = change(player, parameters, request);
    players.save();
    return answer;
  };
  const book = deckBook({ cards, players });
  const flag = (value) => Boolean(Number(value));
  // Of each class three who play better and better.
  const levels = [['Easy', 300001], ['Normal', 300003], ['Hard', 300004]];
  const opponents = [1, 2, 3, 4, 5, 6, 7, 8].flatMap((id) => levels.map(([name, degree], level) => ({
    practice_id: id * 10 + level, text_id: `Practice_${name}`, class_id: id, chara_id: id, degree_id: degree, ai_deck_level: level + 1,
    ai_logic_level: level, ai_max_life: 20, is_campaign_practice: 0, battle3dfield_id: String(id), is_maintenance: 0,
  })));

  return {
    'tool/signup': () => ({}),
    'check/special_title': () => ({}),
    'check/game_start': (player) => ({
      now_tutorial_step: player.tutorial_step,
      transition_account_data: [{ social_account_type: 1 }],
      is_set_transition_password: true,
      tos_state: 0, policy_state: 0, kor_authority_state: 0,
      tos_id: 1, policy_id: 1, kor_authority_id: 1,
    }),
    'load/index': (player, { card_master_hash: hash }, { language }) => load(player, hash, cards(), (format) => book.list(player, format, language)),
    'immutable_data/card_master': () => ({ card_master: cards().master }),
    ...book.requests,
    ...cardBook({ cards, players }),
    'account/update_name': saved((player, { name }) => { player.name = [...String(name)].slice(0, 24).join(''); }),
    'account/update_region_code': () => ({}),
    'config/update_country_code': saved((player, { country_code: code }) => { player.country_code = String(code).slice(0, 3); }),
    'config/update_foil_preferred': saved((player, { is_foil_preferred: isFirst }) => { (player.config ??= {}).is_foil_preferred = Number(isFirst); }),
    'config/update_prize_preferred': saved((player, { is_prize_preferred: isFirst }) => { (player.config ??= {}).is_prize_preferred = Number(isFirst); }),
    'mypage/index': home,
    'mypage/finish_battle': () => ({ check_unfinished_battle: 0 }),  // battles against others, the only ones that can be left, aren't offered
    'mypage/refresh': () => ({ friend_battle_invite_count: 0 }),
    'user_mypage/update': saved((player, { select_type: type, mypage_id: id, mypage_id_list: ids }) => {
      player.background = { select_type: Number(type), mypage_id: String(id ?? ''), mypage_id_list: Array.isArray(ids) ? ids.map(String) : [] };
    }),
    'profile/index': (player) => ({ user_rank_match_total_win: 0, user_class_list: classList(player) }),
    'leader_skin/set': saved((player, { class_id: id, leader_skin_id: skin, is_random_leader_skin: isRandom, leader_skin_id_list: skins }) => {
      const list = isRandom ? (Array.isArray(skins) ? skins.map(Number) : []) : [];
      (player.leaders ??= {})[id] = { skin: list[0] ?? Number(skin), list };
      return { is_random_leader_skin: list.length > 0, leader_skin_id: list[0] ?? Number(skin), leader_skin_id_list: list };
    }),
    'deck/image': () => ({}),
    'practice/deck_list': (player, _, { language }) => ({ ...book.requests['deck/info']?.(player, { deck_format: 0 }, { language }), maintenance_card_list: [] }),
    'practice/info': () => opponents,
    'practice/start': () => ({ mission_parameter: {} }),
    'practice/finish': saved((player, { class_id: id, is_win: isWin, total_turn: turns }) => learn(player, Number(id), (flag(isWin) ? 120 : 40) + 5 * Math.min(20, Number(turns)))),
    ...puzzleBook({ saved, learn }),
    'config/update_config': saved((player, sent) => {
      player.config = Object.fromEntries(SWITCHES.map((key) => [key, Number(sent[key])]));
    }),
    'adjust/update_adjust_config': saved((player, { is_allow_send_adjust: isAllowed }) => { player.sends_usage = flag(isAllowed); }),
    'report/battle_report': () => ({}),
    'campaign/regist_serial_code': () => ({ is_complete: false }),
    'account_delete_reservation/reserve': () => ({}),
    'check/accept_agreement': () => ({}),
    'tutorial/update': saved((player, { tutorial_step: step }) => { player.tutorial_step = Number(step); }),
    'tutorial/update_action': () => ({}),
    'download_time/start': () => ({ image_type: 'card' }),
    'download_time/end': () => ({}),
    'npc_battle/client_cache_clear': () => ({}),
    'account/delete_user_data': (player) => players.remove(player),
    'account_delete_reservation/cancel': () => ({}),
    ...Object.fromEntries(['add_all_client_log', 'add_client_log', 'add_last_turn_log'].map((log) => [`rank_battle/${log}`, () => ({})])),
    'emblem/update_emblem': saved((player, { emblem_id: id }) => { player.emblem_id = Number(id); }),
    'degree/update_degree': saved((player, { degree_id: id }) => { player.degree_id = Number(id); }),
  };
}

/** Home's news. Gifts, missions, guilds and announcements are features that this server doesn't have. */
const home = (player) => ({
  user_info: { name: player.name },
  user_config: { ...Object.fromEntries(SWITCHES.map((key) => [key, 0])), is_foil_preferred: 0, is_prize_preferred: 0, ...player.config, is_allow_send_adjust: player.sends_usage ? 1 : 0 },
  user_item_list: items(player),
  user_mypage_info: { user_mypage_setting: player.background ?? { select_type: 0, mypage_id: '', mypage_id_list: [] } },
  unread_present_count: 0, unreceived_mission_reward_count: 0, receive_friend_apply_count: 0, friend_battle_invite_count: 0,
  last_announce_id: 0, last_announce_update_time: '',
  unfinished_battle_exists: false, is_joined_room: false, can_give_daily_login_bonus: false,
  basic_puzzle: { is_display_badge: false }, quest: { is_open: false, is_display_badge: false, name: '', end_time: '' },
  feature_maintenance_list: [], is_battle_pass_period: false,
});

const levelOf = (exp) => classLevels.findIndex((row) => row.necessary_exp < 0 || exp < row.accumulate_exp) + 1;
/** What a battle adds to a class, and where that leads. */
function learn(player, id, gained) {
  if (!LEADERS.includes(id)) return { get_class_experience: 0, class_experience: 0, class_level: 1, achieved_info: {}, reward_list: [] };
  const before = player.experience?.[id] ?? 0, now = before + gained;
  (player.experience ??= {})[id] = now;
  const level = levelOf(now);
  const achieved = level > levelOf(before) ? { achieved_mission_list: [], achieved_achievement_list: [] } : {};
  return { get_class_experience: gained, class_experience: now, class_level: level, achieved_info: achieved, reward_list: [] };
}

const classList = (player) => LEADERS.map((id) => {
  const { skin, list } = player.leaders?.[id] ?? { skin: id, list: [] };
  const exp = player.experience?.[id] ?? 0;
  return { class_id: id, level: levelOf(exp), exp, leader_skin_id: skin, default_leader_skin_id: id, is_random_leader_skin: list.length > 0, leader_skin_id_list: list };
});

const items = (player) => [{ item_id: 1, number: 3 }, { item_id: ORB, number: orbsOf(player) }, { item_id: 10001, number: 5 }];

function load(player, hash, cards, decks) {
  const leaders = [...LEADERS, 500008, 500011];
  return {
    ...(hash !== cards.hash && { card_master_hash: cards.hash }),
    maintenance_card_list: [],
    unlimited_restricted_base_card_id_list: {},
    rotation_card_set_id_list: cards.sets.map((id) => ({ card_set_id: id })),
    reprinted_base_card_ids: cards.reprinted,
    red_ether_overwrite_list: [],
    loading_exclusion_card_list: [],
    user_info: {
      name: player.name, birth: '', selected_emblem_id: player.emblem_id, selected_degree_id: player.degree_id,
      country_code: player.country_code, is_official: 0, is_official_mark_displayed: 0,
    },
    loot_box_regulation: {},
    user_crystal_count: {
      total_crystal: player.crystal + player.free_crystal, free_crystal: player.free_crystal, crystal: player.crystal,
      red_ether: player.red_ether, rupy: player.rupy,
    },
    user_item_list: items(player),
    spot_point: 0,
    friend_battle_invite_count: 0,
    user_tutorial: { tutorial_step: player.tutorial_step },
    user_deck_rotation: { user_deck_list: decks(FORMATS.rotation) },
    user_deck_unlimited: { user_deck_list: decks(FORMATS.unlimited) },
    default_setting: { default_emblem_id: 100000000, default_degree_id: 300003 },
    user_emblem_list: [100000000, 100000001, 100000002].map((id) => ({ emblem_id: id })),
    user_degree_list: [300001, 300003].map((id) => ({ degree_id: id })),
    user_leader_skin_list: leaders.map((id) => ({ leader_skin_id: id, is_owned: true })),
    user_sleeve_list: [3000011, 3000012, 3000013].map((id) => ({ sleeve_id: id })),
    user_mypage_list: ['1'],
    user_card_list: [...heldCards(cards, player)].map(([id, number]) => ({ card_id: id, number, is_protected: player.protected.includes(id) ? 1 : 0 })),
    user_class_list: classList(player),
    user_rank_match_list: LEADERS.map((id) => ({ class_id: id, win: 0, match_count: 0 })),
    user_rank: [1, 2, 4, 5].map((format) => ({
      deck_format: format, rank: 1, battle_point: 0, master_point: 0, successive_win_number: 0, is_master_rank: 0, is_grand_master_rank: 0,
      is_promotion: 0, user_promotion_match: { match_count: 0, battle_result: 0, win: 0, lose: 0 },
    })),
    rank_info: rankTable,
    crossover_info: {
      schedules: {}, card_set_id_list: cards.sets, reprinted_base_card_ids: cards.reprinted,
      restricted_base_card_id_list: { main_class: {}, sub_class: {} }, rank_info: rankTable.slice(0, 4),
    },
    my_rotation_info: {
      setting: { 1: { rotation_id: '1', card_set_ids: cards.sets.join('|'), abilities: '' } },
      restricted_base_card_id_list: {}, reprinted_base_card_ids: {}, abilities: [], schedules: [],
    },
    class_exp: classLevels,
    battle_recovery_status: 0,
    room_recovery_status: 0,
    challenge_config: { use_challenge_two_pick_premium_card: 0, challenge_two_pick_sleeve_id: 3000011, challenge_sealed_sleeve_id: 3000011 },
    is_battle_pass_period: false,
    feature_maintenance_list: [],
    open_battle_field_id_list: cards.stages,
  };
}
