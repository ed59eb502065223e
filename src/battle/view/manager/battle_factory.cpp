/*
 * Chooses and starts the manager for the prepared battle by trying the rows of a table against the
 * flags of GameMgr, from top to bottom. A manager that is held and not disposed is returned as it
 * is, without another Init. A new one is first stored in GameMgr and then initialized.
 */
#include "battle/view/manager/battle_factory.h"

#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/puzzle/puzzle_battle_manager.h"
#include "engine/core/log.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"

namespace battle {
static std::unique_ptr<ShownBattle> MakePuzzle() { return std::make_unique<PuzzleBattleManager>(); }
static std::unique_ptr<ShownBattle> MakeSingle() { return std::make_unique<SingleBattleMgr>(StandardBattleContents()); }

// The flags of BattleMode don't tell a lesson, so this reads the player data and ignores the mode.
static bool IsLessonNext() {
    auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
    return data.m_BattleType == quivel::DataMgr::BattleType::Story && data.TutorialNumber > 0;
}

// The first row that fits. Kinds without a maker are still to be built.
struct FactoryRow {
    std::string_view name;
    bool (*fits)(const BattleMode&);
    std::unique_ptr<ShownBattle> (*make)();
};
// The order matters, since special rows stand before general ones. A network battle with both
// replay flags fits the second, third and fifth rows and gets the second. The last row fits
// everything.
static constexpr FactoryRow factoryRows[] = {
    {"AINetworkBattleManager", [](const BattleMode& m) { return m.IsNetworkBattle && m.IsAINetwork; }, nullptr},
    {"NewReplayBattleMgr",
     [](const BattleMode& m) { return m.IsNetworkBattle && m.IsReplayBattle && m.IsNewReplayBattle; }, nullptr},
    {"NetworkReplayBattleMgr", [](const BattleMode& m) { return m.IsNetworkBattle && m.IsReplayBattle; }, nullptr},
    {"NetworkWatchBattleMgr", [](const BattleMode& m) { return m.IsNetworkBattle && m.IsWatchBattle; }, nullptr},
    {"NetworkStandardBattleMgr", [](const BattleMode& m) { return m.IsNetworkBattle; }, nullptr},
    {"PuzzleBattleManager", [](const BattleMode& m) { return m.IsPuzzleQuest; }, MakePuzzle},
    {"TutorialBattleMgr", [](const BattleMode&) { return IsLessonNext(); }, MakeTutorialBattleMgr},
    {"SingleBattleMgr", [](const BattleMode&) { return true; }, MakeSingle},
};

ShownBattle& CreateBattleMgr() {
    auto& game = *quivel::GameMgr::GetIns();
    // These flags survive only while watching live. A replay clears them even if it also counts as
    // watching, and so does a call that returns the running battle.
    if (!game.IsWatchBattle || game.IsReplayBattle)
        game.IsAdmin = game.HasAuthAdmin = game.IsWatchHandInvisible = false;
    auto* held = dynamic_cast<ShownBattle*>(game.GetBattleMgr());
    if (held && !held->IsDisposed()) return *held;
    game.SetBattleMgr(nullptr);  // one that has ended is nobody's next
    for (auto const& row : factoryRows) {
        if (!row.fits(game)) continue;
        // The old manager has been given up by now, so after this GameMgr holds none.
        if (!row.make) throw std::runtime_error("this kind of battle is still to be built: " + std::string(row.name));
        auto made = row.make();
        // Taken before the move below, which leaves the pointer empty.
        auto& battle = *made;
        game.SetBattleMgr(std::move(made));
        battle.Init();
        return battle;
    }
    throw std::logic_error("no kind of battle fits");
}
}  // namespace battle
