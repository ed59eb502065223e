// The pages about news, help and legal documents, which the game shows in its own window.
import {codeOf, languageOf, say, textIn} from '../base/languages.mjs';
import {escape, page} from '../base/pages.mjs';
import {DAY} from '../base/time.mjs';

// Newest first. day: days before the server's first day.
export const NEWS = [
  {
    id: 4,
    day: 1,
    title: say('Letters from the Sea are here', '「海からの手紙」が届きました'),
    text: say(
      '<p>A new card set has come ashore. Its packs are in the shop, with new cards for all eight classes.</p><table><tr><th>What<th>Where<tr><td>Packs<td>Shop<tr><td>New cards<td>Cards</table>',
      '<p>新しいカードセットが岸に流れ着きました。パックはショップに並び、八つのクラスすべてに新しいカードがあります。</p><table><tr><th>内容<th>場所<tr><td>カードパック<td>ショップ<tr><td>新しいカード<td>カード一覧</table>',
    ),
  },
  {
    id: 3,
    day: 6,
    title: say('Lamps for every evening', '毎晩の灯り'),
    text: say(
      '<p>Come home in the evening and you’ll find a lamp lit. <b>Daily missions</b> start over at midnight (UTC) and earn you rupies again.</p>',
      '<p>夕方に帰ると、灯りがともっています。達成した<b>デイリーミッション</b>は毎日0時（UTC）に新しくなり、またルピがもらえます。</p>',
    ),
  },
  {
    id: 2,
    day: 13,
    title: say('The Grand Prix of the Lantern Road', '灯火の道グランプリ'),
    text: say(
      '<p>Every other week: two rounds, then the final. When it begins, you will find it in the arena, with its rules.</p><ol><li>Enter in the arena.<li>Win three of five.<li>Meet the others in the final.</ol>',
      '<p>隔週開催。予選は二回、そして決勝。始まるとアリーナに現れ、ルールもそこで読めます。</p><ol><li>アリーナで参加する。<li>五戦三勝。<li>決勝へ。</ol>',
    ),
  },
  {
    id: 1,
    day: 30,
    title: say('Welcome', 'ようこそ'),
    text: say(
      '<p>The road is open. Take a lamp and begin.</p>',
      '<p>道は開かれました。灯りを手に、旅をはじめましょう。</p>',
    ),
  },
];
const HELP = [
  {
    title: say('How do I win?', 'どうすれば勝てますか'),
    text: say('Bring the enemy leader’s defense to 0.', '相手リーダーの体力を0にしてください。'),
  },
  {
    title: say('Where do cards come from?', 'カードはどこで手に入りますか'),
    text: say(
      'From packs in the shop, from rewards, and from red ether.',
      'ショップのパック、報酬、そしてレッドエーテルから手に入ります。',
    ),
  },
  {
    title: say('My connection broke during a battle', 'バトル中に通信が切れました'),
    text: say(
      'The battle goes on by itself as soon as the connection is back. If it doesn’t, restart the game right away: you can pick up where you left off. In matches against others, your time keeps running.',
      '通信が戻ると、バトルは自動的に再開します。再開しないときは、すぐにゲームを起動しなおすと、続きから遊べます。対人戦では、その間も時間が進みます。',
    ),
  },
];
const DOCUMENTS = {
  copyright: [
    say('Copyright', '権利表記'),
    say('Everything in this sample was made for it.', 'このサンプルの内容はすべて、このために作られました。'),
  ],
  tos: [
    say('Terms of Service', '利用規約'),
    say('Play fairly, and let others play.', '公正に遊び、ほかの人の楽しみを守ってください。'),
  ],
  policy: [
    say('Privacy Policy', 'プライバシーポリシー'),
    say(
      'This server runs on your own machine. It keeps your cards and battles there, and tells nobody.',
      'このサーバーはあなたの端末で動き、カードと対戦の記録はそこにだけ残ります。',
    ),
  ],
  kor_authority: [say('Permissions', 'アクセス権限'), say('None are needed.', '必要な権限はありません。')],
  legalrequirements: [
    say('Telecommunications', '電気通信事業法に基づく表示'),
    say('Nothing leaves your machine.', '通信は端末の外に出ません。'),
  ],
  // These pages open in the player's browser.
  guide: [
    say('Game Guide', 'ゲームガイド'),
    say(
      'Bring the enemy leader’s defense to 0, and you win.<p>Cards cost play points. You gain one more each turn, up to ten.<p>Followers can attack from the turn after they have come into play. One that has just evolved can attack enemy followers at once.<p>While a follower with Ward is in play, it must be attacked first.<p>Whoever goes second can evolve earlier, and gets one extra evolution.<p>Losaria’s lessons show you all this. Find them under Story, and play them again at any time.',
      '相手リーダーの体力を0にすれば勝ちです。<p>カードはPPを使ってプレイします。PPは毎ターン1つずつ増え、10が上限です。<p>フォロワーは、場に出た次のターンから攻撃できます。進化したフォロワーは、その場ですぐに相手のフォロワーを攻撃できます。<p>守護を持つフォロワーがいる間は、先にそれを攻撃しなければなりません。<p>後攻は先に進化でき、進化の回数も1回多くなります。<p>くわしくは「ロサリアの手ほどき」で。ストーリーから、いつでももう一度プレイできます。',
    ),
  ],
  support: [
    say('Support', 'お問い合わせ'),
    say(
      'This is a sample: nobody answers letters here. For answers, see “Help” in the game.',
      'これはサンプルのため、お問い合わせへの返答はありません。ゲーム内の「ヘルプ」をご覧ください。',
    ),
  ],
  devices: [
    say('Supported Devices', '推奨端末一覧'),
    say('The game runs on computers with Linux.', 'Linuxのパソコンで遊べます。'),
  ],
};
const BACK = say('All news', 'お知らせ一覧');

/** Their routes. firstDay(): the server's first day. */
export function newsPages({rows}, firstDay) {
  const dayOf = ({day}, language) =>
    new Date((firstDay() - day) * DAY * 1000).toLocaleDateString(codeOf(language), {
      dateStyle: 'medium',
      timeZone: 'UTC',
    });
  // Links keep the parameters of the current address, so that the server still knows the player.
  const at = (url, path, query = '') =>
    `${path}${url.search ? `${url.search.replace(/&id=[^&]*/g, '')}&` : '?'}${query}`
      .replace(/[&?]$/, '')
      .replaceAll('&', '&amp;');
  const list = (url) => {
    const language = languageOf(url);
    const row = (article) => {
      const link = at(url, 'info_detail', `id=${article.id}`);
      return `<tr><td><a href="${link}">${textIn(article.title, language)}</a><td>${dayOf(article, language)}`;
    };
    return page(textIn(say('News', 'お知らせ'), language), `<table>${NEWS.map(row).join('')}</table>`, language);
  };
  const detail = (url) => {
    const language = languageOf(url);
    const wanted = url.searchParams.get('id');
    const article =
      NEWS.find(({id}) => id === Number(wanted)) ?? Object.entries(rows('notices')).find(([id]) => id === wanted)?.[1];
    if (!article) return list(url);
    const title = textIn(article.title, language);
    const day = article.day ? `<p><small>${dayOf(article, language)}</small></p>` : '';
    return page(
      title,
      `<h1>${escape(title)}</h1>${day}${textIn(article.text, language)}<p><a href="${at(url, 'info')}">${textIn(
        BACK,
        language,
      )}</a></p>`,
      language,
    );
  };
  const help = (url) => {
    const language = languageOf(url);
    return page(
      textIn(say('Help', 'ヘルプ'), language),
      HELP.map(({title, text}) => `<h2>${textIn(title, language)}</h2><p>${textIn(text, language)}</p>`).join(''),
      language,
    );
  };
  return [
    [
      'GET',
      /^vantrel\/webview2\/index\/(info|info_detail|faq_index)$/,
      ({match: [, name], url}) => ({info: list, info_detail: detail, faq_index: help})[name](url),
    ],
    [
      'GET',
      new RegExp(`^vantrel/information/(${Object.keys(DOCUMENTS).join('|')})$`),
      ({match: [, name], url}) => {
        const language = languageOf(url);
        const [title, text] = DOCUMENTS[name];
        return page(textIn(title, language), `<p>${textIn(text, language)}</p>`, language);
      },
    ],
  ];
}
