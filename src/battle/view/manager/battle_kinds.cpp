/*
 * Finds the BattleKind of a setup and builds its manager. CreateBattleMgr takes the setup that
 * waits in the player data, adds cards, seed and the kind's phases, and hands the contents to
 * MakeBattleMgr, which stores the manager before Init. Contents given directly to MakeBattleMgr
 * keep the phases they came with.
 */
#include "battle/view/manager/battle_kinds.h"

#include "battle/lessons/lesson.h"
#include "battle/view/manager/shown_battle.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"

namespace battle {
// Mode and lesson win over the type of battle: a watched puzzle is still a puzzle, but a replayed
// lesson counts as watched.
const BattleKind& KindOf(const BattleSetup& setup) {
    if (setup.Mode.IsPuzzleQuest) return setup.Is(BattleTraits::Quests) ? QuestPuzzleKind : PuzzleKind;
    if (setup.Mode.IsReplayBattle || setup.Mode.IsWatchBattle) return WatchedKind;
    if (setup.Lesson) return LessonOf(setup.Lesson).IsStoryTutorial() ? ClassLessonsKind : FirstLessonsKind;
    switch (setup.Kind) {
#define KIND(name, number, traits, kind) \
    case BattleType::name:               \
        return kind;
#include "battle/model/battle_kinds.inc"
    }
    throw std::logic_error("no kind of battle has the number " + std::to_string(int(setup.Kind)));
}

ShownBattle& MakeBattleMgr(BattleContents contents) {
    auto& game = *quivel::GameMgr::GetIns();
    auto made = KindOf(contents.SetUp).Make(std::move(contents));
    auto& battle = *made;
    game.SetBattleMgr(std::move(made));
    battle.Init();
    return battle;
}
ShownBattle& CreateBattleMgr() {
    auto& game = *quivel::GameMgr::GetIns();
    auto* held = dynamic_cast<ShownBattle*>(game.GetBattleMgr());
    if (held && !held->IsDisposed()) return *held;
    game.SetBattleMgr(nullptr);  // a battle that has ended can't be reused
    // Taking the setup out means that it starts one battle at most.
    auto coming = std::exchange(game.GetDataMgr().Coming, std::nullopt);
    if (!coming) throw std::logic_error("nobody has begun a battle");
    // Looked up before the setup is moved away.
    auto const& kind = KindOf(*coming);
    auto contents = StandardBattleContents(std::move(*coming));
    contents.Phases = kind.Phases;
    return MakeBattleMgr(std::move(contents));
}
}  // namespace battle
