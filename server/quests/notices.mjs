// Pages about quests: how to earn points, and how the boss rush works.
export const ABOUT = {quests: 201, bosses: 202};

export const NOTICES = {
  [ABOUT.quests]: {
    title: {Eng: 'Points and Bonuses', Jpn: 'ポイントとボーナス'},
    text: {
      Eng: `<p>For two weeks, opponents wait on the road. Every battle earns points, and points earn rewards.</p>
<h2>More points</h2><ul><li>Win with a class or format shown beside your opponent.<li>Win three battles against the same opponent.<li>Complete missions: each counts once.</ul>
<h2>Extra</h2><p>Once a day, after a win, a special opponent appears at the end of the list.</p>
<p>Points start over with the next quests. Rewards you haven’t received are sent to your gifts.</p>`,
      Jpn: `<p>2週間のあいだ、道で相手が待っています。バトルをするとポイントがたまり、ポイントに応じて報酬をもらえます。</p>
<h2>ポイントを増やすには</h2><ul><li>相手ごとに表示されたクラスやフォーマットのデッキで勝つ。<li>同じ相手に最初の3勝をする。<li>ミッションを達成する（それぞれ1回）。</ul>
<h2>エクストラ</h2><p>どこかで1勝すると、1日1回、リストの最後に特別な相手が現れます。</p>
<p>ポイントは次のクエストで最初からになります。受け取らなかった報酬はプレゼントに届きます。</p>`,
    },
  },
  [ABOUT.bosses]: {
    title: {Eng: 'Boss Rush', Jpn: 'ボスラッシュ'},
    text: {
      Eng: `<p>Five bosses wait, one after another.</p><ul><li>You keep your deck, and what is left of your defense.<li>Before each battle, you choose an ability.<li>Each victory heals you a little.<li>A single defeat ends the run.</ul><p>Beat all five to open the box.</p>`,
      Jpn: `<p>5人のボスが順に待っています。</p><ul><li>デッキと残りの体力は、そのまま次のバトルへ引き継がれます。<li>バトルの前に、能力をひとつ選べます。<li>勝つたびに体力が少し回復します。<li>1敗で終了です。</ul><p>5人すべてに勝つと、宝箱が開きます。</p>`,
    },
  },
};
