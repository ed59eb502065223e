// The two-pick arena: a drafted deck, a few battles, and a box that gets better with each win. The server stores the
// run, so the screen always continues from there. Players without a run are sent home.
#include "framework/util/local_log.h"
#include "game/ui/ui_manager.h"
#include "masterdata/network_define.h"
#include "net/ask_server.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/arena/two_pick_tasks.h"
#include "screens/arena/entry/arena_ui_base.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/decks/confirm/deck_decision_ui.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
class TwoPickUI : public ArenaUIBase, DraftOwner {
public:
    TwoPickUI() : ArenaUIBase("Arena_0002") {}

private:
    static TwoPickInfo& Run() { return *Data::TwoPickInfo; }
    std::vector<TaskPtr> Ask() override { return {TwoPickTopTask(0)}; }
    void ShowRun() override {
        using enum TwoPickInfo::PREPARE_STATE;
        isAsking_ = false;
        auto const state = Run().GetPrepareState();
        if (state == NO_ENTRY) return GiveUp();  // the run has ended on another device
        if (state == SETTING_COMPLETED) return ShowBattles();
        ShowDraft(*this);
    }

    // ---- the draft
    const CandidateClass& Leaders() const override { return Run().classInfo; }
    const TwoPickDeck& Deck() const override { return *Run().deckInfo; }
    const CandidateCardInfo& OfferedCards() const override { return Run().candidateCardInfo; }
    void ChooseLeader(const CandidateClass::Leader& leader, Then done, Then failed) override {
        AskServer(TwoPickClassCharaChooseTask(leader.ClassId), std::move(done), std::move(failed));
    }
    void ChooseCards(int pairId, Then done, Then failed) override {
        AskServer(TwoPickCardChooseTask(pairId), std::move(done), std::move(failed));
    }
    void OnDeckComplete() override { ShowBattles(); }

    // ---- the battles
    void ShowBattles() {
        auto const deck = ToDeckData(Deck(), Data::Load->data->challengeConfig.TwoPickSleeveId);
        ArenaCommonLobbyInitParam const run{
            .Deck = deck,
            .BattleMaxNum = Run().entryInfo->maxBattleCount,
            .BattleResultList = Run().battleResult,
            .BattleButtonClickCallback = [deck] { Fight(*deck); },
            .RewardReceiveButtonClickCallback = [this] { ReceiveRewards(TwoPickFinishTask()); },
            .BattleMaintenanceType = NetworkDefine::ARENA_TWOPICK_BATTLE_MAINTENANCE,
            .IsOver = Run().entryInfo->isRetire};
        auto& lobby = ShowLobby(run);
        auto const retire = [this] { ReceiveRewards(TwoPickRetireTask()); };
        auto& button = lobby.AddButton("retire", Text("Common_0051"),
                                       [retire] { ArenaCommonLobby::OpenRetireConfirmDialog(retire); });
        UIManager::SetObjectToGrey(button.gameObject(), !run.IsBattleLeft());
        lobby.AddDeckButtons();
        lobby.AddButton("stage", Text("TwoPick_Stage"), [] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            StageSelect::CreateStageSelectDialog();
        });
    }
    static void Fight(const DeckData& deck) {
        Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        LocalLog::AccumulateTraceLog("TwoPickForRankMatch");
        TakeIntoBattle(deck, battle::BattleType::TwoPick);
        Ui().ChangeViewScene(ViewScene::RankMatch);
    }
    void ReceiveRewards(const RunRewardsTask& task) {
        if (std::exchange(isAsking_, true)) return;
        auto const self = engine::Ref(*this);
        AskServer(
            task,
            [self, raw = task.get()] {
                if (self && self->Lobby()) self->Lobby()->ReceiveRewards(raw->answer);
            },
            [self] {
                if (self) self->isAsking_ = false;
            });
    }
    bool isAsking_ = false;
};
}  // namespace
const engine::ComponentType& TwoPickUIType() { return engine::TypeOf<TwoPickUI>(); }
}  // namespace quivel
