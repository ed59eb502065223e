// What people without a device say in chats: each in his own language, and rather to those who share it.
import { KINDS } from '../base/chats.mjs';

const SAID = {  // [Japanese, others]
  greeting: [['こんばんは！', 'Good evening!'], ['おつかれさまです', 'Hello there!'], ['やあ、待ってましたよ', 'Ah, there you are.']],
  question: [['いいですね、やりましょう', 'Sure, why not?'], ['うーん、まだ迷っています', "Hm, I'm still thinking about it."], ['たぶん明日なら', 'Tomorrow, maybe.'], ['わたしもそれが知りたいです', "I'd like to know that, too."]],
  deck: [['おお、いいデッキ！', 'Oh, a fine deck!'], ['一枚だけ変えたくなりますね', "I'd change a single card."], ['今度まねさせてください', 'May I try that one, too?']],
  replay: [['最後のターンがすごい', 'What a last turn!'], ['あとで見ます', "I'll watch it later."]],
  other: [['わかります', 'So true.'], ['今日はランタンがきれいですね', 'The lanterns are lovely tonight.'], ['あと一勝で上がれそう', 'One more win and I move up.'], ['のんびりいきましょう', "Let's take it easy."], ['ははは', 'Ha!']],
};
const isJapanese = (text) => /[\u3040-\u30ff\u4e00-\u9fff]/.test(text);
const topicOf = ({ type, message = '' }) => {
  if (type === KINDS.deck) return 'deck';
  if (type === KINDS.replay) return 'replay';
  if (/[?？]/.test(message)) return 'question';
  return /^(hello|hi|hey|good (morning|evening)|こんにちは|こんばんは|おはよう|やあ)/i.test(message) ? 'greeting' : 'other';
};

/** Who of them answers that message, and how: {person, parameters}; none if nobody is there. */
export function answerTo([id, message], people, stamps) {
  const alike = people.filter(({ account }) => (account.country_code === 'JPN') === isJapanese(message.message ?? '')), list = alike.length ? alike : people;
  const person = list[id % list.length];
  if (!person) return undefined;
  if (message.type === KINDS.stamp || id % 4 === 3) return { person, parameters: { type: KINDS.stamp, message: String(stamps[(id * 5) % stamps.length]) } };
  const said = SAID[topicOf(message)], words = said[id % said.length][person.account.country_code === 'JPN' ? 0 : 1];
  return { person, parameters: { type: KINDS.text, message: words } };
}
