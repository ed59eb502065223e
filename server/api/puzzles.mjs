// Practice puzzles: their groups, and which of them a player has solved.
const GROUPS = [
  { id: 1, title: 'Puzzle_Group_0001', puzzles: [{ id: 1, difficulty: 0, clan: 2 }, { id: 2, difficulty: 1, clan: 7 }] },
  { id: 2, title: 'Puzzle_Group_0002', puzzles: [{ id: 3, difficulty: 2, clan: 5 }] },
];
const DIFFICULTIES = { Jpn: ['やさしい', 'ふつう', 'むずかしい', '超難問'], Eng: ['Easy', 'Normal', 'Hard', 'Master'] };
// Missions count the puzzles that a player has solved.
const RUPY = 9, MISSIONS = [{ count: 1, rupy: 50 }, { count: 2, rupy: 50 }, { count: 3, rupy: 100 }];
const NAMES = { Jpn: (count) => `パズルを${count}問クリアする`, Eng: (count) => (count === 1 ? 'Solve a puzzle' : `Solve ${count} puzzles`) };
const nameOf = (language, { count }) => (NAMES[language] ?? NAMES.Eng)(count);
export const PUZZLES = GROUPS.flatMap(({ puzzles }) => puzzles);

/** learn(player, class, gained): what a battle adds to a class. */
export function puzzleBook({ saved, learn }) {
  const offered = (player, { puzzles }) => puzzles.map(({ id, difficulty }) => ({
    puzzle_id: id, puzzle_difficulty: difficulty, is_cleared: Boolean(player.puzzles?.includes(id)), is_additional: false, is_playable: true,
  }));
  const solved = (player) => player.puzzles?.length ?? 0;
  return {
    'basic_puzzle/info': (player) => GROUPS.map((group) => ({
      puzzle_master_id: group.id, is_mission_target: group.puzzles.some(({ id }) => !player.puzzles?.includes(id)), basic_title_text_id: group.title, puzzle_data: offered(player, group),
    })),
    'basic_puzzle/open_puzzle_dialog': (player, { puzzle_master_id: id }, { language }) => {
      const group = GROUPS.find((one) => one.id === Number(id)) ?? GROUPS[0];
      const names = DIFFICULTIES[language] ?? DIFFICULTIES.Eng;
      return {
        is_display_badge: false, is_display_puzzle_new: false, puzzle_quest: offered(player, group),
        puzzle_difficulty_name_list: Object.fromEntries(names.map((name, difficulty) => [name, difficulty])),
      };
    },
    'basic_puzzle/start': () => ({}),
    'basic_puzzle/mission': (player, _, { language }) => MISSIONS.map((mission) => ({
      mission_name: nameOf(language, mission), total_count: solved(player), require_number: mission.count, is_achieved: solved(player) >= mission.count,
      reward_list: [{ reward_type: RUPY, reward_detail_id: 0, reward_number: mission.rupy }],
    })),
    'basic_puzzle/finish': saved((player, { puzzle_id: id, is_win: isWin }, { language }) => {
      const puzzle = PUZZLES.find((one) => one.id === Number(id));
      const isFirst = Boolean(Number(isWin)) && puzzle && !player.puzzles?.includes(puzzle.id);
      if (isFirst) (player.puzzles ??= []).push(puzzle.id);
      const answer = learn(player, puzzle?.clan, isFirst ? 100 : 0);
      const mission = isFirst && MISSIONS.find(({ count }) => count === solved(player));
      if (!mission) return answer;
      player.rupy += mission.rupy;
      return {
        ...answer,
        reward_list: [{ reward_type: RUPY, reward_id: 0, reward_num: player.rupy }],
        achieved_info: {
          achieved_mission_list: [{ achieved_message: nameOf(language, mission) }],
          achieved_mission_reward_list: [{ mission_reward_type: RUPY, mission_reward_detail_id: 0, mission_reward_number: mission.rupy }],
        },
      };
    }),
  };
}
