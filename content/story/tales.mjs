// The stories: sections, their chapters, and all texts that players read before a chapter begins. The scenes are in
// scenes/*.txt, those of the road in road/*.txt.
//
//   next                 the chapters that follow this one
//   past, before, after  its summary: what happened earlier, and what happens before and after its battle
//   choice               the player's words for this path at a fork. Only the chosen path opens
//   way, column          the name of its path, and its column on the chart
//   lock                 the chapter opens when all paths to it are finished; this text tells the player so
//   parts                its episodes
//   story                its id, if the chart shall get dark there: the client does that from 604 to 613
import {ROAD} from './road.mjs';
import {SIDE_TALES} from './side_tales.mjs';

const RUPIES = 9;
const SLEEVE = 6;

/** A traveller carries a light that has lost its name. */
const NAMELESS = {
  id: 20,
  number: {Eng: 'Tale One', Jpn: '第一夜'},
  title: {Eng: 'The Nameless Light', Jpn: '名もなき灯'},
  picture: 'section_20',
  isChart: true,
  background: 1,
  about: {
    Eng: 'A light falls at your feet and has forgotten its own name. You have until dawn to carry it home, and three strangers who each know another way.',
    Jpn: '足もとに落ちてきた灯は、自分の名前を忘れていた。夜明けまでに届けなければならない。道を知る者は三人。道も、三つ。',
  },
  farewell: {
    Eng: 'The light has its name again.\nThere are more tales along the road: read on whenever you like.',
    Jpn: '灯は名前を取りもどしました。\n道の先には、まだいくつもの物語があります。',
  },
  chapters: [
    {
      id: '1',
      next: ['2'],
      title: {Eng: 'A Lamp Goes Out', Jpn: '灯がひとつ消えた夜'},
      rewards: [[RUPIES, 0, 50]],
      hasFilm: true,
      past: {
        Eng: 'On the Lantern Road every light is a memory, and every memory has a keeper.',
        Jpn: '灯火の道では、どの灯も誰かの記憶。そして記憶には、かならず守り手がいる。',
      },
      before: {
        Eng: 'A light falls from the sky and lands at your feet. Losaria, who keeps the road, can read any lamp. This one she can’t: it has forgotten its own name. By dawn it will go out, unless somebody carries it to the Hall of Names.',
        Jpn: '空から灯がひとつ、足もとに落ちてきた。道の守り手ロサリアは、どんな灯でも読める。なのに、この灯だけは読めない。自分の名前を忘れてしまったのだ。夜明けまでに「名の間」へ届けなければ、灯は消えてしまう。',
      },
    },
    {
      id: '2',
      next: ['3a', '3b', '3c'],
      title: {Eng: 'Three Voices in the Fog', Jpn: '霧のなかの三つの声'},
      rewards: [[RUPIES, 0, 50]],
      past: {Eng: 'You carry a light that has forgotten its name.', Jpn: '名前を忘れた灯を運んでいる。'},
      before: {
        Eng: 'Fog has eaten the signs at the crossroads. Three strangers offer to lead you: a soldier with a drum, a ringer who has lost her bell, and a child made of cogs. You can follow only one.',
        Jpn: '十字路の道しるべは、霧に食べられていた。案内しようと言う者が三人。太鼓を負った兵士、鐘をなくした鐘つき、そして歯車でできた子ども。ついて行けるのは、ひとりだけ。',
      },
    },
    {
      id: '3a',
      next: ['4'],
      column: 1,
      title: {Eng: 'The Hill That Never Falls Back', Jpn: '退くことを知らない丘'},
      rewards: [[RUPIES, 0, 80]],
      choice: {Eng: 'Follow the drum', Jpn: '太鼓の音について行く'},
      way: {Eng: 'The Drum', Jpn: '太鼓'},
      past: {Eng: 'You follow Halvard and his drum.', Jpn: '太鼓を負ったハルヴァルドについて行く。'},
      before: {
        Eng: 'Halvard leads you over the hill where his company stands guard. But the one who holds it now wears a friend’s face and knows nobody: a Hollow, emptied of every memory.',
        Jpn: 'ハルヴァルドは、仲間が守る丘へと案内する。だがそこに立っていたのは、友の顔をした、誰のことも覚えていない者。記憶をすべて失った「うつろ」だった。',
      },
      after: {
        Eng: 'The Hollow lays down its banner. For a moment it remembers a song, and the light in your hands hums along.',
        Jpn: 'うつろは旗を置いた。ほんの一瞬、歌をひとつ思い出す。手のなかの灯が、いっしょに口ずさんだ。',
      },
      battle: {enemy: 500002, stage: 21},
    },
    {
      id: '3b',
      next: ['4'],
      column: 2,
      title: {Eng: 'Bells under Water', Jpn: '水底の鐘'},
      rewards: [[RUPIES, 0, 80]],
      choice: {Eng: 'Follow the ringer', Jpn: '鐘つきについて行く'},
      way: {Eng: 'The Bell', Jpn: '鐘'},
      past: {Eng: 'You follow Iwen, who has lost her bell.', Jpn: '鐘をなくしたイウェンについて行く。'},
      before: {
        Eng: 'Iwen’s village lies at the bottom of a lake, and on still nights it rings. She asks you to listen, not to answer. Whoever answers stays.',
        Jpn: 'イウェンの村は湖の底にあり、風のない夜には鐘が鳴る。聞くだけにして、答えないで、と彼女は言う。答えた者は、帰れない。',
      },
    },
    {
      id: '3c',
      next: ['4'],
      column: 3,
      title: {Eng: 'The Clock That Dreamed', Jpn: '夢を見た時計'},
      rewards: [[RUPIES, 0, 80]],
      choice: {Eng: 'Follow the child', Jpn: '歯車の子について行く'},
      way: {Eng: 'The Clock', Jpn: '時計'},
      past: {Eng: 'You follow Tolly, who is made of cogs.', Jpn: '歯車でできたトリーについて行く。'},
      before: {
        Eng: 'Tolly knows a shortcut: through the inside of a clock tower. Its hands stand still, because the clock has fallen asleep and is having a lovely dream.',
        Jpn: 'トリーは近道を知っている。時計塔のなかを抜ける道だ。針は止まったまま。時計が眠りこんで、すてきな夢を見ているから。',
      },
    },
    {
      id: '4',
      next: [],
      title: {Eng: 'What the Light Was Called', Jpn: '灯の名前'},
      rewards: [
        [RUPIES, 0, 150],
        [SLEEVE, 3000012, 1],
      ],
      past: {Eng: 'All three roads meet at the Hall of Names.', Jpn: 'すべての道は、名の間の前で出会う。'},
      before: {
        Eng: 'The Hall of Names has one door, and somebody sits in front of it: a Wanderer without a face, who has waited here for so long that he no longer knows for what.',
        Jpn: '名の間の扉はひとつ。その前に、顔のない旅人が座っている。あまりに長く待ったので、何を待っていたのかも忘れてしまった。',
      },
      after: {
        Eng: 'The light speaks its name at last, and it is his. Dawn comes up over the road, and one more lamp is burning there.',
        Jpn: '灯はついに名前を告げた。それは、旅人の名だった。道に夜が明け、灯がひとつ増えている。',
      },
      battle: {enemy: 500010, stage: 15},
    },
  ],
};

/** The first steps. Their chapters are the lessons. */
export const LESSONS = {
  id: 0,
  number: {Eng: 'First Steps', Jpn: 'はじめに'},
  title: {Eng: 'Losaria’s Lessons', Jpn: 'ロサリアの手ほどき'},
  leaders: [
    {
      clan: 7,
      chapters: [
        {
          id: '1',
          title: {Eng: 'Followers and Attacks', Jpn: 'フォロワーと攻撃'},
          past: {Eng: 'Losaria lays the first cards on the table.', Jpn: 'ロサリアが最初のカードを机に並べる。'},
          before: {
            Eng: '"A card remembers whoever plays it," says Losaria. "Play one, and I’ll show you how it fights."',
            Jpn: '「カードは、使った人を覚えているの」とロサリア。「一枚出してみて。戦いかたを教えてあげる」',
          },
        },
        {
          id: '2',
          title: {Eng: 'Amulets, Spells, Evolution', Jpn: 'アミュレット、スペル、進化'},
          past: {Eng: 'You know how followers fight.', Jpn: 'フォロワーの戦いかたを覚えた。'},
          before: {
            Eng: '"Some cards stay, some burn up, and some become more than they were." Losaria lights a second lamp.',
            Jpn: '「残るカード、燃えつきるカード、そして姿を変えるカード」。ロサリアが二つ目の灯をともす。',
          },
        },
        {
          id: '3',
          title: {Eng: 'A Whole Battle', Jpn: 'はじめての真剣勝負'},
          past: {Eng: 'You know all that Losaria can tell you.', Jpn: 'ロサリアに教わることは、もうない。'},
          before: {Eng: '"The rest you learn by playing."', Jpn: '「あとは、戦って覚えるだけ」'},
        },
      ],
    },
  ],
};
export const SECTIONS = [ROAD, NAMELESS, SIDE_TALES];
