// Additional steps and buttons in the result of quests and boss rushes.
#include "battle/view/result/quest/quest_steps.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/quest/boss_rush_total_result.h"
#include "battle/view/result/quest/quest_special_battle_result.h"
#include "battle/view/result/reporters.h"
#include "battle/view/result/room_below_class.h"
#include "battle/view/result/ways_on.h"
#include "game/prefab_mgr.h"

namespace battle {
using quivel::SeType, quivel::ViewScene;

// Without a finish record no area is made. ShowQuestPoints then finds none and does nothing, so
// the two steps need no common flag.
static engine::Routine ShowQuestArea(engine::Ref<BattleResultUIController> result) {
    auto const* const finish = RecordIn<quivel::Data::QuestFinish>();
    if (!finish) co_return;
    auto& area = QuestSpecialBattleResult::Make(*result, *finish);
    MakeRoomBelowClass(*result);
    area.ComeIn();
}
const ResultStep QuestAreaStep{ResultMoment::WithClass, ShowQuestArea};

// Depends on ShowQuestArea having run at the earlier moment, since it looks up the area made
// there. It waits for the whole count, so what follows this step doesn't overlap the counting.
static engine::Routine ShowQuestPoints(engine::Ref<BattleResultUIController> result) {
    if (auto* const area = QuestSpecialBattleResult::Of(*result)) co_await area->ShowPoints();
}
const ResultStep QuestPointsStep{ResultMoment::AfterClassExperience, ShowQuestPoints};

// The record is passed on by value, so the panel has its own copy while it waits for loading and
// for the tap.
static engine::Routine ShowBossRushTotal(engine::Ref<BattleResultUIController> result) {
    auto const* const finish = RecordIn<quivel::Data::QuestFinish>();
    if (finish && BossRushTotalResult::IsBossRushTotalResult(result->Battle(), result->IsWin))
        co_await BossRushTotalResult::Show(result, *finish);
}
const ResultStep BossRushTotalStep{ResultMoment::AfterClassExperience, ShowBossRushTotal};

// ---- buttons: back to the list, and play again
namespace {
// Chooses the buttons by the kind of quest. The way home goes to the quest list, or to MyPage if
// there is no template for the list.
struct QuestNextSceneSelector final : RowOfButtons {
    explicit QuestNextSceneSelector(BattleResultUIController& result)
        : RowOfButtons(result,
                       IsThere(ViewScene::QuestSelectionPage) ? ViewScene::QuestSelectionPage : ViewScene::MyPage) {}
    // A screen counts as present if a template with its name exists below "UI/".
    static bool IsThere(ViewScene scene) { return quivel::IsTemplate("UI/" + std::string(ViewSceneName(scene))); }
    void Setup(bool isWin) override {
        auto const& battle = result_.Battle().SetUp();
        // The button is missing if the screens don't provide the action.
        auto const offer = [this](BattleResultUIController::ButtonParts& button, std::string_view text,
                                  ResultActions::Action ResultActions::*action) {
            // Takes a pointer to a member, so one helper serves several actions. The action is
            // tested now and read again when the button is pressed.
            if (ResultActions::Get().*action)
                result_.SetButton(button, text, [this, action] { Ask(ResultActions::Get().*action); });
        };
        result_.SetButton(result_.HomeBtnObj, "Quest_0016", [this] { MoveHome(); });
        // Puzzles and boss rushes leave early, so they get neither the mission button nor the
        // normal replay button.
        if (battle.Mode.IsPuzzleQuest)
            return offer(result_.RetryBtnObj, "Puzzle_QuestSelect_Button", &ResultActions::chooseOtherQuestPuzzle);
        if (battle.BossRush) {
            // A boss rush uses the retry button to return to its lobby instead of repeating the
            // battle.
            if (IsThere(ViewScene::BossRushLobby))
                result_.SetButton(result_.RetryBtnObj, "Battle_0203",
                                  [this] { MoveTo(ViewScene::BossRushLobby, SeType::SYS_BTN_CANCEL_TRANS); });
            return;
        }
        if (auto const& open = ResultActions::Get().questMissions)
            result_.SetButton(result_.MissionBtnObj, "Quest_0005", [this, &open] {
                // Adapts two callback forms: the missions report a closed dialog, while Ask
                // expects a call without arguments. The dialog itself isn't needed here.
                Ask([&open](const ResultActions::Leave&, std::function<void()> done) {
                    open([done = std::move(done)](quivel::DialogBase*) { done(); });
                });
            });
        // An extra quest can be repeated after a defeat, but not after a win. Other quests offer
        // it in both cases.
        if (!isWin || !battle.IsExtraQuest) offer(result_.RetryBtnObj, "Battle_0204", &ResultActions::questAgain);
    }
};
}  // namespace
std::unique_ptr<INextSceneSelector> MakeQuestWaysOn(BattleResultUIController& result) {
    return std::make_unique<QuestNextSceneSelector>(result);
}
}  // namespace battle
