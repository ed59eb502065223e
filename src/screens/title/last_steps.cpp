/*
 * Restores the story for an interrupted battle and then opens the first screen. StoryRecovery runs
 * the recovery as a routine and finishes with it. NextSceneSwitcher begins with the battle or
 * MyPage, then lets an unfinished tutorial and finally a room override that choice. A network
 * battle takes another path: its screen is opened from a callback once it has been resumed.
 */
#include "last_steps.h"

#include "engine/data/json.h"
#include "game/game_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/engine/network_host.h"
#include "net/requests/account/load_detail.h"
#include "screens/home/next_match.h"
#include "screens/shared/prologue.h"
#include "title_battle_recovery.h"

namespace quivel {
// Takes the recovery by value, so the routine keeps it alive while it waits.
static engine::Routine Recover(std::shared_ptr<ISingleBattleRecovery> battle, std::function<void()> finish) {
    co_await battle->RecoverStory();
    finish();
}
void StoryRecovery::Start() {
    auto const& battle = _battleRecovery->SingleBattleRecoveryContentsCreator;
    // Without a single battle, or with one of another type, there is nothing to restore and the
    // step finishes at once.
    isFinished = !battle || IRecoveryRecords::Current().GetRecoveryBattleType() != DataMgr::BattleType::Story;
    if (!isFinished) _coroutineObj->StartRoutine(Recover(battle, Finishing()));
}

// A player in the tutorial continues there, even if something else was interrupted. MyPage is used once they can
// explore home.
static ViewScene TutorialScreen(UserTutorial& tutorial, ChangeViewSceneParam& param) {
    if (tutorial.tutorial_step == UserTutorial::TUTORIAL_STEP0) {
        // Runs on the new view before it opens, so the prologue already knows that AreaSelect
        // follows it.
        param.BeforeOpening = [](engine::GameObject& view) {
            auto* prologue = view.GetComponent<Prologue>();
            if (prologue) prologue->nextScene = ViewScene::AreaSelect, prologue->isUseClassChar = false;
        };
        return ViewScene::Prologue;
    }
    int const step = tutorial.TutorialStep();
    if (step == UserTutorial::TUTORIAL_STEP_RECEIVE_GIFT || step == UserTutorial::TUTORIAL_STEP_BUY_CARD_PACK)
        return ViewScene::MyPage;
    BeginFirstSteps();
    param.IsSimpleChange = false;
    return ViewScene::AreaSelect;
}

void NextSceneSwitcher::Start() {
    auto& ui = *UIManager::GetInstance();
    auto& player = *Data::Load->data;
    std::shared_ptr<ISingleBattleRecovery> battle;
    // Reads and clears the flag in one go, so a later pass through the title doesn't resume the
    // same battle again.
    if (std::exchange(ui.isBattleRecovery, false)) {
        auto& records = IRecoveryRecords::Current();
        auto& next = GameMgr::GetIns()->GetDataMgr().Next;
        next.Kind = records.GetRecoveryBattleType();
        if (next.Mode.IsAINetwork && next.Kind == DataMgr::BattleType::None)
            next.Kind = DataMgr::BattleType::RankBattle;  // older files don't contain the type
        if (next.Is(battle::BattleTraits::Network))
            return records.ResumeNetworkBattle([self = engine::Ref(this)] {
                if (self) self->Open(ViewScene::Battle, {.IsSimpleChange = true});
            });
        battle = _battleRecovery->SingleBattleRecoveryContentsCreator;
    }
    if (!battle) INetworkHost::Current().DeleteRecoveryFile();

    ChangeViewSceneParam param;
    param.IsSimpleChange = true;
    auto first = battle ? ViewScene::Battle : ViewScene::MyPage;
    if (player.userTutorial.tutorial_step != UserTutorial::TUTORIAL_END)
        first = TutorialScreen(player.userTutorial, param);
    // The last override is the strongest: with a battle, an unfinished tutorial and a room all
    // present, the room opens. The login bonus replaces nothing but MyPage.
    if (ui.IsRoomRecovery)
        first = ViewScene::Room, param.IsSimpleChange = false;
    else if (first == ViewScene::MyPage && player.IsExistLoginBonusData())
        first = ViewScene::LoginBonus;
    // `battle` can't be null here, because this screen is chosen above only if it exists.
    if (first == ViewScene::Battle && !battle->CreateBattleMgr()) return;

    Open(first, std::move(param));
}
void NextSceneSwitcher::Open(ViewScene first, ChangeViewSceneParam param) {
    auto& ui = *UIManager::GetInstance();
    // Read before `param` is moved into the call below.
    bool const isSimple = param.IsSimpleChange;
    if (first == ViewScene::Battle || first == ViewScene::Room) NextMatchNotice::AwaitWithoutHome();
    ui.ChangeViewScene(first, std::move(param));
    if (isSimple) ui.Increment_LockCountChangeView();  // this change takes no lock, but the screen releases one
    isFinished = true;
    m_rootSceneObj->SetActive(false);
}
}  // namespace quivel
