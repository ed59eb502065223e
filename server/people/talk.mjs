// What bots say in chats. Each has their own language, and those who share the author's language answer
// first.
import {KINDS} from '../base/chats.mjs';
import {knownLanguage, say, spokenIn, textIn, writtenIn} from '../base/languages.mjs';

const SAID = {
  welcome: [
    say('Welcome!', 'ようこそ！'),
    say('Nice to have you here!', 'はじめまして、よろしくお願いします'),
    say('Somebody new! Make yourself at home.', 'お、新しい方ですね。ゆっくりしていってください'),
  ],
  greeting: [
    say('Good evening!', 'こんばんは！'),
    say('Hello there!', 'おつかれさまです'),
    say('Ah, there you are.', 'やあ、待ってましたよ'),
  ],
  question: [
    say('Sure, why not?', 'いいですね、やりましょう'),
    say("Hm, I'm still thinking about it.", 'うーん、まだ迷っています'),
    say('Tomorrow, maybe.', 'たぶん明日なら'),
    say("I'd like to know that, too.", 'わたしもそれが知りたいです'),
  ],
  deck: [
    say('Oh, a fine deck!', 'おお、いいデッキ！'),
    say("I'd change a single card.", '一枚だけ変えたくなりますね'),
    say('May I try that one, too?', '今度まねさせてください'),
  ],
  replay: [say('What a last turn!', '最後のターンがすごい'), say("I'll watch it later.", 'あとで見ます')],
  other: [
    say('So true.', 'わかります'),
    say('The lanterns are lovely tonight.', '今日はランタンがきれいですね'),
    say('One more win and I move up.', 'あと一勝で上がれそう'),
    say("Let's take it easy.", 'のんびりいきましょう'),
    say('Ha!', 'ははは'),
  ],
};
const COMES = [KINDS.join, KINDS.joinGathering];
const TALK = [KINDS.text, KINDS.stamp, KINDS.deck, KINDS.replay, ...COMES];
const topicOf = ({type, message = ''}) => {
  if (COMES.includes(type)) return 'welcome';
  if (type === KINDS.deck) return 'deck';
  if (type === KINDS.replay) return 'replay';
  if (/[?？]/.test(message)) return 'question';
  return /^(hello|hi|hey|good (morning|evening)|こんにちは|こんばんは|おはよう|やあ)/i.test(message)
    ? 'greeting'
    : 'other';
};

/**
 * The latest message that they would answer if a real player has written it. When bots join, that is
 * ignored.
 */
export const lastOf = (said, hasDevice) =>
  said.find(([, {type, viewer_id: id}]) => TALK.includes(type) && (hasDevice(id) || !COMES.includes(type)));

/** Who answers this message, and how: {bot, parameters}, or undefined if there is nobody. language: the author's. */
export function answerTo([id, message], people, stamps, language) {
  const own = message.type === KINDS.text ? writtenIn(message.message) : knownLanguage(language);
  const alike = people.filter(({account}) => spokenIn(account.country_code) === own);
  const list = alike.length ? alike : people;
  const bot = list[id % list.length];
  if (!bot) return undefined;
  if (message.type === KINDS.stamp || id % 4 === 3)
    return {bot, parameters: {type: KINDS.stamp, message: String(stamps[(id * 5) % stamps.length])}};
  const said = SAID[topicOf(message)];
  const words = textIn(said[id % said.length], spokenIn(bot.account.country_code));
  return {bot, parameters: {type: KINDS.text, message: words}};
}
