// Guilds of bots, so that new players find some.
import {chats, KINDS} from '../base/chats.mjs';
import {spokenIn, textIn} from '../base/languages.mjs';
import {CONDITIONS, FIRST_GUILD, ROLES, room} from '../guild/guild.mjs';

const {free, approval, onlyInvited} = CONDITIONS;
/** Language, name, activity, who can join, emblem, number of members, description. */
const GUILDS = [
  ['Jpn', '灯台の会', 1, free, 1, 16, 'のんびり続けています。初めての方も、ひさしぶりの方もどうぞ。'],
  ['Jpn', '夜ふかし同盟', 3, approval, 6, 30, '二十二時からが本番です。'],
  ['Jpn', 'はじめの一枚', 2, free, 12, 7, 'ルールから一緒に覚えましょう。質問はいつでもどうぞ。'],
  ['Jpn', '茨の庭', 6, approval, 17, 4, '茨の民のデッキを語る会です。'],
  [
    'Eng',
    'Saltmarsh Lamps',
    1,
    free,
    2,
    14,
    'Beginners, veterans and everyone in between. Say hello when you come in.',
  ],
  ['Eng', 'The Long Table', 3, free, 14, 9, 'We play after supper and share every deck we build.'],
  [
    'Eng',
    'Second Turn Society',
    4,
    approval,
    9,
    12,
    'Ranked every evening. Tell us what you play, and we tell you what beats it.',
  ],
  ['Eng', 'Cogs & Kettles', 13, approval, 22, 6, 'Cogwrought decks only. Tea is welcome.'],
  ['Eng', 'Old Friends Only', 5, onlyInvited, 27, 5, 'We invite people we know. Everyone else: good luck out there!'],
  ['Eng', '[b] Team', 15, free, 30, 3, 'The [a] team was full, so we are the [b] team.'],
  [
    'Jpn',
    '夜が明けるまで灯を守りながら遊ぶ人たちの集い',
    14,
    approval,
    20,
    3,
    '決まりは三つだけです。あいさつをする、負けても笑う、灯を消さない。毎週末に大会を開き、勝った人も負けた人も、最後はみんなで使ったデッキを見せ合います。',
  ],
];
const FIRST_MEMBER = 12; // bots before this one belong to no guild and can be invited
const HOUR = 3600;
const SAID = {
  // the first messages in each chat
  Eng: [
    'Evening, all!',
    "That new deck works better than I'd hoped.",
    'Good games today, thank you!',
    'Anybody up for another one?',
  ],
  Jpn: ['こんばんは', '新しいデッキ、いい感じです', '今日もありがとうございました！', 'だれか一戦どうですか？'],
};

/** The guilds as the server stores them. people: {id, country} */
export function guildsOf(people) {
  const unbound = people.slice(FIRST_MEMBER);
  return GUILDS.map(([language, name, activity, condition, emblem, count, description], place) => {
    const next = () =>
      unbound.splice(
        unbound.findIndex(({country}) => spokenIn(country) === language),
        1,
      )[0].id;
    const members = Array.from({length: count}, (_, i) => ({
      viewer_id: next(),
      role: [ROLES.leader, ROLES.subLeader][i] ?? ROLES.regular,
    }));
    return {
      id: FIRST_GUILD + 417 + place * 1009,
      name,
      activity,
      condition,
      description,
      emblem: 100000100 + emblem,
      members,
      requests: [],
      invites: [],
      since: 0,
    };
  });
}

/** Creates those that don't exist yet. */
export function found(guilds, {clock, players, store}) {
  const talk = chats({clock, store});
  guilds.forEach((guild, place) => {
    if (store.get('guild', guild.id)) return;
    const members = guild.members.filter(({viewer_id: id}) => players.get(id).guild.id === guild.id);
    const said = textIn(SAID, GUILDS[place][0]);
    if (!members.length) return; // all members have joined other guilds
    store.put('guild', guild.id, {...guild, members});
    const say = (at, type, more) =>
      talk.say(room(guild), players.get(members[at % members.length].viewer_id), type, {
        time: Math.floor(clock.now()) - (said.length + 1 - at) * HOUR,
        ...more,
      });
    say(0, KINDS.createGuild);
    said.forEach((message, i) => say(i + 1, KINDS.text, {message}));
  });
}
