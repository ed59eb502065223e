// Small tales of a few lines each. They cover what the large ones lack: a chapter that needs two paths, a chapter with
// episodes, a battle for two leaders of the same class, and a battle with its own rules.
const RUPIES = 9;

export const SIDE_TALES = {
  id: 21,
  kinds: ['main', 'limited', 'event'],
  number: {Eng: 'Side Tales', Jpn: '外伝'},
  title: {Eng: 'The Keeper’s Day Off', Jpn: '守り手の休日'},
  picture: 'section_21',
  isChart: true,
  background: 2,
  about: {
    Eng: 'Losaria takes one day off. The lamps promise to behave. They do not, and neither does anybody else.',
    Jpn: 'ロサリアが一日だけ休みをとった。灯たちは、いい子にしていると約束した。守られなかった。ほかのみんなも、同じこと。',
  },
  farewell: {
    Eng: 'Losaria is back at work.\nShe says she had a wonderful day off.',
    Jpn: 'ロサリアは仕事に戻りました。\nすてきな休日だったそうです。',
  },
  chapters: [
    {
      id: '1',
      next: ['2a', '2b'],
      header: 17,
      title: {Eng: 'Closed Today', Jpn: '本日休業'},
      rewards: [[RUPIES, 0, 30]],
      past: {Eng: 'A note hangs on the door of the lamp room.', Jpn: '灯の間の扉に、はり紙がある。'},
      before: {
        Eng: 'Losaria has hung up a note and gone. At noon the first lamp sneezes.',
        Jpn: 'ロサリアは、はり紙を残して出かけた。昼になって、最初の灯がくしゃみをした。',
      },
    },
    {
      id: '2a',
      next: ['3'],
      column: 1,
      header: 14,
      title: {Eng: 'Three Cups of Tea', Jpn: 'お茶を三杯'},
      way: {Eng: 'Teahouse', Jpn: '茶屋'},
      rewards: [[RUPIES, 0, 60]],
      past: {Eng: 'At the teahouse somebody has ordered for three.', Jpn: '茶屋で、誰かが三人分を頼んだ。'},
      before: {
        Eng: 'Three cups stand on the table. Each has a short tale to tell.',
        Jpn: '机の上にカップが三つ。どれにも、短い話がひとつずつ。',
      },
      parts: [
        {
          title: {Eng: 'The First Cup', Jpn: '一杯め'},
          past: {Eng: 'It is still too hot.', Jpn: 'まだ熱すぎる。'},
          before: {
            Eng: 'Iwen means to cool the tea with a story. It has to be one about snow.',
            Jpn: 'イウェンは、お茶をお話でさまそうとする。それには、雪の話がいい。',
          },
        },
        {
          title: {Eng: 'The Second Cup', Jpn: '二杯め'},
          past: {Eng: 'It is just right.', Jpn: 'ちょうどいい。'},
          before: {
            Eng: 'The second cup is for something that is far away, and used to ring.',
            Jpn: '二杯めは、遠くへ行ってしまったもののぶん。むかしは、よく鳴っていた。',
          },
        },
        {
          title: {Eng: 'The Third Cup', Jpn: '三杯め'},
          past: {Eng: 'It has been waiting for somebody.', Jpn: '誰かをずっと待っている。'},
          before: {
            Eng: 'Somebody who is not here at all would like the last cup.',
            Jpn: 'ここにいないはずの誰かが、最後の一杯をほしがっている。',
          },
        },
      ],
    },
    {
      id: '2b',
      next: ['3'],
      column: 2,
      header: 12,
      title: {Eng: 'One Hat, Two Captains', Jpn: '帽子はひとつ、隊長はふたり'},
      way: {Eng: 'Barracks', Jpn: '兵舎'},
      rewards: [[RUPIES, 0, 60]],
      past: {
        Eng: 'Talva and Halvard both want to lead today.',
        Jpn: 'タルヴァもハルヴァルドも、今日は自分が隊長だと言う。',
      },
      before: {
        Eng: 'There is one captain’s hat, and Kestor is sitting on it. Who goes to get it back?',
        Jpn: '隊長の帽子はひとつ。その上に、ケストルが座っている。取り返しに行くのは、どっち？',
      },
      after: {
        Eng: 'The hat is flat now. Nobody wants it anymore.',
        Jpn: '帽子は、ぺたんこになっていた。もう誰もほしがらない。',
      },
      battle: {enemy: 4, stage: 4, charas: [2, 500022]},
    },
    {
      id: '3',
      story: 604,
      next: ['4'],
      header: 16,
      title: {Eng: 'After Closing Time', Jpn: '店じまいのあと'},
      rewards: [[RUPIES, 0, 90]],
      lock: {Eng: 'Read both paths of chapter 2.', Jpn: 'チャプター2の道を、両方とも読むと開きます。'},
      past: {Eng: 'Dusk comes early when nobody lights the road.', Jpn: '灯す者のいない道には、夕やみが早く来る。'},
      before: {
        Eng: 'The Wanderer has found the road dark and everybody in a hurry. Tonight everyone begins with five play points.',
        Jpn: '旅人が来てみると、道は暗く、みんな急いでいた。今夜は、どちらもプレイポイント五つから始まる。',
      },
      after: {
        Eng: 'He lights a single lamp, just to see what he is doing. The others copy it.',
        Jpn: '彼は手もとを見ようと、灯をひとつともした。ほかの灯が、まねをした。',
      },
      battle: {
        enemy: 500010,
        stage: 22,
        rules: {player_first_turn: 1, player_start_pp: 4, enemy_start_pp: 4, player_start_life: 30},
      },
    },
    {
      id: '4',
      story: 605,
      next: [],
      header: 19,
      effect: 'scn_story_fireflies',
      title: {Eng: 'Open Again', Jpn: 'また明日から'},
      rewards: [[RUPIES, 0, 120]],
      past: {Eng: 'Every lamp is burning, a little crooked.', Jpn: '灯はみんな、少し曲がって燃えている。'},
      before: {
        Eng: 'Losaria comes home and asks whether anything has happened. All the lamps look the other way.',
        Jpn: '帰ってきたロサリアが、何かあった？と聞く。灯たちは、いっせいに目をそらした。',
      },
    },
  ],
};
