// What people without a device say in chats: each in his own language, and rather to those who share it.
import {KINDS} from '../base/chats.mjs';

const SAID = {
  // [Japanese, others]
  welcome: [
    ['ようこそ！', 'Welcome!'], ['はじめまして、よろしくお願いします', 'Nice to have you here!'],
    ['お、新しい方ですね。ゆっくりしていってください', 'Somebody new! Make yourself at home.']
  ],
  greeting: [
    ['こんばんは！', 'Good evening!'], ['おつかれさまです', 'Hello there!'],
    ['やあ、待ってましたよ', 'Ah, there you are.']
  ],
  question: [
    ['いいですね、やりましょう', 'Sure, why not?'], ['うーん、まだ迷っています', 'Hm, I\'m still thinking about it.'],
    ['たぶん明日なら', 'Tomorrow, maybe.'], ['わたしもそれが知りたいです', 'I\'d like to know that, too.']
  ],
  deck: [
    ['おお、いいデッキ！', 'Oh, a fine deck!'], ['一枚だけ変えたくなりますね', 'I\'d change a single card.'],
    ['今度まねさせてください', 'May I try that one, too?']
  ],
  replay: [['最後のターンがすごい', 'What a last turn!'], ['あとで見ます', 'I\'ll watch it later.']],
  other: [
    ['わかります', 'So true.'], ['今日はランタンがきれいですね', 'The lanterns are lovely tonight.'],
    ['あと一勝で上がれそう', 'One more win and I move up.'], ['のんびりいきましょう', 'Let\'s take it easy.'],
    ['ははは', 'Ha!']
  ],
};
const COMES = [KINDS.join, KINDS.joinGathering], TALK = [KINDS.text, KINDS.stamp, KINDS.deck, KINDS.replay, ...COMES];
const isJapanese = (text) => /[\u3040-\u30ff\u4e00-\u9fff]/.test(text);
const topicOf = ({type, message = ''}) => {
  if (COMES.includes(type)) return 'welcome';
  if (type === KINDS.deck) return 'deck';
  if (type === KINDS.replay) return 'replay';
  if (/[?？]/.test(message)) return 'question';
  return /^(hello|hi|hey|good (morning|evening)|こんにちは|こんばんは|おはよう|やあ)/i.test(message) ?
      'greeting' :
      'other';
};

/** What was said last, newest first: what they would answer, if somebody with a device has said it. */
export const lastOf = (said, hasDevice) =>
    said.find(([, {type, viewer_id: id}]) => TALK.includes(type) && (hasDevice(id) || !COMES.includes(type)));

/**
 * Who of them answers that message, and how: {person, parameters}; none if nobody is there. language: of its author.
 */
export function answerTo([id, message], people, stamps, language) {
  const hasWords = message.type === KINDS.text,
        speaksJapanese = hasWords ? isJapanese(message.message) : language === 'Jpn';
  const alike = people.filter(({account}) => (account.country_code === 'JPN') === speaksJapanese),
        list = alike.length ? alike : people;
  const person = list[id % list.length];
  if (!person) return undefined;
  if (message.type === KINDS.stamp || id % 4 === 3)
    return {person, parameters: {type: KINDS.stamp, message: String(stamps[(id * 5) % stamps.length])}};
  const said = SAID[topicOf(message)], words = said[id % said.length][person.account.country_code === 'JPN' ? 0 : 1];
  return {person, parameters: {type: KINDS.text, message: words}};
}
