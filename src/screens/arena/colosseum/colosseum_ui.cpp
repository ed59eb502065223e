// A run in the colosseum: its deck (drafted here if the rules say so), its battles and its reward box. Before the
// final, the end also says which round comes next. The server stores the run, so the screen always continues from
// there.
#include <algorithm>

#include "framework/util/local_log.h"
#include "game/decks/last_deck.h"
#include "game/dialog/dialog_base.h"
#include "game/formats/class_info.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/network_define.h"
#include "net/ask_server.h"
#include "net/requests/account/trace_log.h"
#include "net/requests/arena/colosseum_tasks.h"
#include "screens/arena/colosseum/colosseum_detail.h"
#include "screens/arena/colosseum/colosseum_skin.h"
#include "screens/arena/colosseum/colosseum_texts.h"
#include "screens/arena/entry/arena_ui_base.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/confirm/deck_decision_ui.h"
#include "screens/shared/dressed_screen.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"
#include "screens/shop/opening/show_effects.h"

namespace quivel {
namespace {
class ColosseumUI : public ArenaUIBase, DraftOwner {
public:
    ColosseumUI() : ArenaUIBase("Colosseum_0001") {}
    void onFirstStart() override {
        if (TaskManager::IsMyPageSend()) SendLastTraceLog({});
        ArenaUIBase::onFirstStart();
    }
    void onClose() override {
        UndressScreen(gameObject());
        TakeGroundEffect();
        ArenaUIBase::onClose();
    }
    void Fields(engine::Binder& b) override {
        ArenaUIBase::Fields(b);
        b("groundEffect", _bgEffectRoot), b("infoLabel", _colosseumInfoLabel), b("statusLabel", _colosseumStatusLabel);
    }

private:
    using Rule = ArenaColosseum::eRule;
    using Status = ArenaColosseum::eEntryStatus;
    static ArenaColosseum& Now() { return Data::ArenaData->ColosseumData; }
    static Status StatusNow() { return Now().IsTwoPickRule() ? Now().EntryStatus : Status::SetUpComplete; }

    std::string_view GroundName() const override {
        constexpr std::string_view BG_TEXTURE_NAME_TABLE[][2] = {{"bg_colosseum_01", "bg_colosseum_02"},
                                                                 {"bg_gp_special_01", "bg_gp_special_02"}};
        return BG_TEXTURE_NAME_TABLE[Now().IsSpecialMode][Now().IsFinalRound()];
    }
    void AddFiles(Names& files) override {
        ArenaUIBase::AddFiles(files);
        if (Now().IsSpecialMode) files.push_back(ColosseumSkin::Atlas(false));
    }
    ChangeViewSceneParam WayBack() const override { return HomePlaces::Colosseum(); }
    std::vector<TaskPtr> Ask() override {
        if (StatusNow() == Status::TwoPickClassSelect) return {ColosseumTwoPickClassInitTask()};
        if (StatusNow() == Status::TwoPickCardSelect) return {ColosseumTwoPickCardGetTask()};
        return {ColosseumTopTask()};
    }
    void ShowRun() override {
        isAsking_ = false;
        if (Now().IsSpecialMode) ColosseumSkin::PutOn(gameObject());
        bool const isDraft = StatusNow() != Status::SetUpComplete;
        for (auto const& label : {_colosseumInfoLabel, _colosseumStatusLabel}) label->gameObject().SetActive(!isDraft);
        if (isDraft)
            ShowDraft(*this);
        else
            ShowBattles();
        ShowEffectsOfRound();
    }

    // ---- the draft
    const CandidateClass& Leaders() const override { return Now().TwoPickData.CandidateClass; }
    const TwoPickDeck& Deck() const override { return Now().TwoPickData.DeckData; }
    const CandidateCardInfo& OfferedCards() const override { return Now().TwoPickData.CandidateCard; }
    void ChooseLeader(const CandidateClass::Leader& leader, Then done, Then failed) override {
        TaskPtr const task = leader.ChaosId ? TaskPtr(ColosseumTwoPickClassSetTaskForChaos(leader.ChaosId))
                                            : ColosseumTwoPickClassSetTask(leader.ClassId);
        AskServer(task, std::move(done), std::move(failed));
    }
    void ChooseCards(int pairId, Then done, Then failed) override {
        AskServer(ColosseumTwoPickCardSetTask(pairId), std::move(done), std::move(failed));
    }
    std::string DeckTypeName() const override {
        int const chaos = Leaders().SelectedChaosId;
        return chaos ? ChaosUtil::GetDeckName(chaos) : "";
    }
    void OnDeckComplete() override {
        AskServer(
            ColosseumTopTask(),
            [self = engine::Ref(*this)] {
                if (self) self->ShowRun();
            },
            [self = engine::Ref(*this)] {
                if (self) self->GiveUp();
            });
    }

    // ---- the battles
    static bool IsPlayersRoundOn() {
        auto const& now = Now();
        return now.IsRoundPeriod && now.StageNo == ArenaColosseum::GetStageNoFromRoundId(now.Round);
    }
    void ShowRound(bool isWaiting) {
        auto const& now = Now();
        ColosseumTexts const texts(now);
        _colosseumInfoLabel->text = isWaiting
                                        ? texts.StageName(now.StageNo)
                                        : texts.RoundName() + (IsPlayersRoundOn() ? "   " + now.NowRoundTimeText : "");
        _colosseumStatusLabel->text = texts.Golden(isWaiting ? now.NowRoundTimeText : texts.RunStatus());
    }
    void ShowBattles() {
        auto const& now = Now();
        ColosseumTexts const texts(now);
        bool const isFinalWithoutPlayer =
            now.StageNo == ArenaColosseum::eStageNo::FinalStage && now.NextRound == ArenaColosseum::eRound::Lose;
        // If the player entered but hasn't played yet, the entry outlasts its round.
        bool const isWaiting = !now.IsRoundPeriod && !now.IsFinish && !isFinalWithoutPlayer;
        ShowRound(isWaiting);
        int const played = int(now.BattleResultList.size()), wins = int(std::ranges::count(now.BattleResultList, true));
        ArenaCommonLobbyInitParam const run{
            .Deck = now.DeckList.at(0),
            .BattleMaxNum = now.BattleMax,
            .BattleResultList = now.BattleResultList,
            .BattleButtonClickCallback = [] { Fight(); },
            .RewardReceiveButtonClickCallback = [this] { ReceiveRewards(ColosseumFinishAttachedRewardTask()); },
            .BattleMaintenanceType = NetworkDefine::COLOSSEUM_BATTLE,
            .IsOver = now.IsFinish,
            .BoxGradeList = now.BoxGradeList,
            .OwnBoxText = Text(!now.IsFinish && played < now.BattleMax       ? "Colosseum_0089"
                               : now.IsFinalRound() && wins == now.BattleMax ? "Colosseum_0091"
                                                                             : "Arena_0028"),
            .NextBoxText = Text(now.IsFinalRound() && played + 1 == now.BattleMax && wins == played ? "Colosseum_0091"
                                                                                                    : "Colosseum_0090"),
            .BattleButtonText = Text("Colosseum_0087", {texts.BattleTitle(played)})};
        auto& lobby = ShowLobby(run);
        if (!now.IsFinish && !IsPlayersRoundOn()) lobby.SetDecisionButtonToDark(true);
        for (int i = 0; i < now.BattleMax; ++i) lobby.Chart().Orb(i).SetTitleText(texts.BattleTitle(i));
        // If the player has lost too often, no further battle is shown, even if the server calls the final unfinished.
        bool const isLost =
            now.IsFinalRound() && now.FinalRoundEliminateCount > 0 && played - wins >= now.FinalRoundEliminateCount;
        if (isLost && played < now.BattleMax) lobby.Chart().Orb(played).ChangeState(BattleOrb::eState::None);
        if (now.IsSpecialMode) {
            ColosseumSkin::Colour(lobby.Chart(), now.BattleMax);
            lobby.Box().openSe = SeType::SYS_BOX_OPEN_SP;
        }
        if (!now.IsFinalRound()) {
            auto const retire = [this] { ReceiveRewards(ColosseumRetireTask()); };
            auto& button = lobby.AddButton("retire", Text("Common_0051"),
                                           [retire] { ArenaCommonLobby::OpenRetireConfirmDialog(retire); });
            UIManager::SetObjectToGrey(button.gameObject(), !run.IsBattleLeft());
        }
        lobby.AddButton("deck", Text("Arena_0009"), ShowDeck);
        lobby.AddButton("rounds", Text("Common_0022"), [] {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            OpenColosseumDetail();
        });
        lobby.AddButton("stage", Text("Colosseum_0119"), [] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            StageSelect::CreateStageSelectDialog();
        });
    }
    static void ShowDeck() {
        UICardList::Viewer viewer{.canShowQRCode = Now().Rule != Rule::HOF};
        viewer.customize = [](UICardList& cards) {
            if (Now().IsSpecialDeckSelectRule()) cards.SetShareButtonUse(false);
            if (Now().Rule == Rule::TwoPickChaos) cards.submitDeckType = SubmitDeckType::Chaos;
        };
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        UICardList::Open(Now().DeckList.at(0), std::move(viewer));
    }
    static battle::BattleType BattleTypeNow() {
        using enum battle::BattleType;
        auto const rule = Now().Rule;
        return Now().IsTwoPickRule()    ? ColosseumTwoPick
               : rule == Rule::HOF      ? ColosseumHof
               : rule == Rule::WindFall ? ColosseumWindFall
                                        : ColosseumNormal;
    }
    // The deck belongs to the run, not to the player's deck list, so it isn't remembered as the last deck used.
    static void Fight() {
        Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        LocalLog::AccumulateTraceLog("ColosseumForRankMatch");
        auto& data = Game().GetDataMgr();
        data.Prepare(BattleTypeNow());
        data.Load();
        LastDeck::DataMgrSaveLastSelectDeckData(*Now().DeckList.at(0));
        data.SetSelectDeckId(Now().DeckEntryId);
        data.SetEnemySleeveId(DeckData::DEFAULT_SLEEVE_ID);
        Data::SetCurrentFormat(Now().DeckFormat);
        CardMaster::SetBattleCardMasterId(CardMaster::CardMasterId::Default);
        Now().IsRankMatching = false;
        Ui().ChangeViewScene(ViewScene::RankMatch);
    }

    // ---- the end
    void ReceiveRewards(const TaskPtr& task) {
        if (std::exchange(isAsking_, true)) return;
        AskServer(
            task,
            [self = engine::Ref(*this)] {
                if (self && self->Lobby()) self->Lobby()->ReceiveRewards(Now().RewardList, [] { TellResult(); });
            },
            [self = engine::Ref(*this)] {
                if (self) self->isAsking_ = false;
            });
    }
    static void GoHome() { Ui().ChangeViewScene(ViewScene::MyPage, HomePlaces::Colosseum()); }
    static void TellResult() {
        if (Now().IsFinalRound()) return GoHome();
        auto* const dialog = Ui().OpenDialog({.size = DialogSize::M,
                                              .title = Text("Colosseum_0001"),
                                              .text = ColosseumTexts(Now()).RunResult(),
                                              .isWrapText = true,
                                              .layout = DialogButtonLayout::OkBtn});
        if (dialog)
            dialog->OnClose.Add(GoHome);
        else
            GoHome();
    }
    // Sparks drift over the ground, and the box of a special Grand Prix opens with an effect of its own. The screen
    // doesn't wait until they are loaded.
    void ShowEffectsOfRound() {
        constexpr const char* BG_EFFECT_NAME_TABLE[][2] = {{"cmn_bg_colosseum_1", "cmn_bg_colosseum_2"},
                                                           {"cmn_bg_gp_special_01", "cmn_bg_gp_special_02"}};
        std::string const name = BG_EFFECT_NAME_TABLE[Now().IsSpecialMode][Now().IsFinalRound()];
        TakeGroundEffect();
        sparks_ = engine::GameObject::Create("sparks", _bgEffectRoot.Get());
        sparks_->SetLayer(gameObject().layer, true);
        effects_ = std::make_shared<ShowEffects>(*sparks_);
        std::vector<std::string> names{name};
        if (Now().IsSpecialMode && Lobby())
            names.push_back("cmn_arena_treasure_gp_" + std::to_string(Lobby()->Box().Grade() + 1));
        effects_->Load(names, [self = engine::Ref(*this), names] {
            if (!self || !self->effects_) return;
            self->effects_->Add(names[0], *self->sparks_);
            if (names.size() > 1 && self->Lobby()) self->effects_->Add(names[1], self->Lobby()->Box().Light());
        });
    }
    void TakeGroundEffect() {
        effects_ = nullptr;
        if (sparks_) sparks_->Destroy();
    }

    engine::Ref<engine::GameObject> _bgEffectRoot, sparks_;
    std::shared_ptr<ShowEffects> effects_;
    engine::Ref<engine::Label> _colosseumInfoLabel, _colosseumStatusLabel;
    bool isAsking_ = false;
};
}  // namespace
const engine::ComponentType& ColosseumUIType() { return engine::TypeOf<ColosseumUI>(); }
}  // namespace quivel
