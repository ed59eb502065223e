// The bosses of the boss rush, and the abilities that players can choose. All skills belong to leaders.
import {GOODS} from '../base/goods.mjs';
import {say} from '../base/languages.mjs';
import {item, rupies} from '../base/rewards.mjs';

export const skill = (keyword, timing, target, option) =>
  `(skill:${keyword})(timing:${timing})(condition:character=me)(target:${target})(option:${option})`;
export const END = 'self_turn_end';
export const LEADER = 'character=me&target=inplay&card_type=class';
const START = 'self_turn_start';
const ALL = 'character=me&target=inplay&card_type=unit';
const OTHER = 'character=op&target=inplay&card_type=class';
const OTHERS = 'character=op&target=inplay&card_type=unit';
const ONE = '&random_count=1';
// without a card whose cost depends on the form that is played
const PRICED = 'character=me&target=hand&card_type=all&base_card_id!=101811030';
const recruit = skill('summon_token', END, 'none', 'summon_token=900211010');

/** recovery: defense that the player gets back for the win. */
export const BOSSES = [
  {
    stage: 101,
    chara: 500024,
    clan: 4,
    name: say('Brisa, Downpour', '土砂降りのブリサ'),
    life: 14,
    recovery: 4,
    field: 21,
    skill: skill('heal', END, LEADER, 'healing=1'),
    text: say(
      'At the end of their turn, restore 1 defense to their leader.',
      '相手のターン終了時、相手のリーダーを1回復。',
    ),
  },
  {
    stage: 102,
    chara: 500022,
    clan: 2,
    name: say('Halvard, Gate Shut', '門を閉ざすハルヴァルド'),
    life: 16,
    recovery: 4,
    field: 2,
    skill: recruit,
    text: say(
      'At the end of their turn, summon a Banner Recruit.',
      '相手のターン終了時、相手の場に「旗の新兵」1体を出す。',
    ),
  },
  {
    stage: 103,
    chara: 500011,
    clan: 3,
    name: say('Quilla, Final Draft', '最終稿のクイラ'),
    life: 18,
    recovery: 5,
    field: 6,
    skill: skill('damage', END, OTHER, 'damage=1'),
    text: say(
      'At the end of their turn, deal 1 damage to your leader.',
      '相手のターン終了時、自分のリーダーに1ダメージ。',
    ),
  },
  {
    stage: 104,
    chara: 500002,
    clan: 2,
    name: say('Hollow Talva', 'うつろなタルヴァ'),
    life: 20,
    recovery: 5,
    field: 4,
    skill: skill('powerup', END, ALL, 'add_offense=1'),
    text: say(
      'At the end of their turn, give their followers +1/+0.',
      '相手のターン終了時、相手のフォロワーすべてを+1/+0する。',
    ),
  },
  {
    stage: 105,
    chara: 500010,
    clan: 6,
    name: say('The Hollow Wanderer', 'うつろな旅人'),
    life: 24,
    recovery: 0,
    field: 15,
    skill: skill('damage', END, OTHERS, 'damage=1'),
    text: say(
      'At the end of their turn, deal 1 damage to your followers.',
      '相手のターン終了時、自分のフォロワーすべてに1ダメージ。',
    ),
  },
];

export const MORE_LIFE = 117031020; // the client knows this id and explains its additional defense
/** By id. card: its picture stands for the ability. */
export const ABILITIES = {
  1: {
    card: 101211010,
    skill: skill('heal', END, LEADER, 'healing=2'),
    text: say(
      'At the end of your turn, restore 2 defense to your leader.',
      '自分のターン終了時、自分のリーダーを2回復。',
    ),
  },
  2: {
    card: 101211020,
    skill: skill('powerup', START, ALL, 'add_offense=1'),
    text: say(
      'At the start of your turn, give your followers +1/+0.',
      '自分のターン開始時、自分のフォロワーすべてを+1/+0する。',
    ),
  },
  3: {
    card: 100014010,
    skill: skill('damage', END, OTHERS + ONE, 'damage=2'),
    text: say(
      'At the end of your turn, deal 2 damage to a random enemy follower.',
      '自分のターン終了時、相手のフォロワーをランダムに1体選び、2ダメージ。',
    ),
  },
  4: {
    card: 101021010,
    skill: skill('draw', END, `character=me&target=deck&card_type=all${ONE}`, 'none'),
    text: say('At the end of your turn, draw a card.', '自分のターン終了時、カードを1枚引く。'),
  },
  5: {
    card: 101223010,
    skill: recruit,
    text: say('At the end of your turn, summon a Banner Recruit.', '自分のターン終了時、「旗の新兵」1体を出す。'),
  },
  6: {
    card: 100111010,
    skill: skill('cost_change', END, PRICED + ONE, 'add=-1'),
    text: say(
      'At the end of your turn, a random card in your hand costs 1 less.',
      '自分のターン終了時、自分の手札のカードをランダムに1枚選び、コストを-1する。',
    ),
  },
  7: {
    card: 100211020,
    skill: skill('powerup', END, ALL, 'add_life=1'),
    text: say(
      'At the end of your turn, give your followers +0/+1.',
      '自分のターン終了時、自分のフォロワーすべてを+0/+1する。',
    ),
  },
  8: {
    card: 101021020,
    skill: skill('damage', END, OTHER, 'damage=1'),
    text: say(
      'At the end of your turn, deal 1 damage to the enemy leader.',
      '自分のターン終了時、相手のリーダーに1ダメージ。',
    ),
  },
  9: {
    card: 101241010,
    skill: skill('powerup', START, ALL + ONE, 'add_offense=2&add_life=2'),
    text: say(
      'At the start of your turn, give a random follower of yours +2/+2.',
      '自分のターン開始時、自分のフォロワーをランダムに1体選び、+2/+2する。',
    ),
  },
  10: {
    card: 101722010,
    skill: skill('heal', END, 'character=me&target=inplay&card_type=unit_and_class', 'healing=1'),
    text: say(
      'At the end of your turn, restore 1 defense to all allies.',
      '自分のターン終了時、自分のリーダーとフォロワーすべてを1回復。',
    ),
  },
  11: {
    card: 101324010,
    skill: skill('damage', END, OTHERS, 'damage=1'),
    text: say(
      'At the end of your turn, deal 1 damage to all enemy followers.',
      '自分のターン終了時、相手のフォロワーすべてに1ダメージ。',
    ),
  },
  [MORE_LIFE]: {
    card: 100011040,
    skill: skill('heal', END, LEADER, 'healing=1'),
    text: say(
      'Your leader has 5 more defense. At the end of your turn, restore 1 defense to it.',
      '自分のリーダーの体力は5多くなる。自分のターン終了時、自分のリーダーを1回復。',
    ),
  },
};
export const CHOICES = 3;
export const FIRST_LIFE = 20;
export const FOIL_EVERY = 5;

/** Grade and contents of the box. */
export const BOX_GRADE = 4;
export const BOX = [rupies(300), item(10007, 3), {type: GOODS.sleeve, id: 3000018, number: 1}];
