// A run with a sealed deck: the choice of a leader, then the battles. The server stores the run. Its data is also kept
// here while the player looks at the packs or edits the deck, and deleted when the player leaves in any other way.
#include "framework/util/local_log.h"
#include "game/decks/deck_util.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/network_define.h"
#include "net/ask_server.h"
#include "net/requests/arena/sealed_tasks.h"
#include "screens/arena/entry/arena_ui_base.h"
#include "screens/arena/sealed/card_pages.h"
#include "screens/arena/sealed/sealed_class_select.h"
#include "screens/arena/sealed/sealed_moves.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using engine::Ref;

// ShowRun picks the step from the run's data: no entry ends it, a chosen class leads to the
// battles, anything else to the choice of a leader. The end goes from End through the box to
// ChooseCard, Confirm and Take. Where the card choice is dropped or Take fails, PutBack shows the
// lobby again so the end can be started anew.
class SealedController : public ArenaUIBase {
public:
    SealedController() : ArenaUIBase("Sealed_0001") {}
    void onClose() override {
        ArenaUIBase::onClose();
        if (_classSelect) _classSelect->gameObject().Destroy();
        // GoToSealedDeckEdit and GoToSealedCardPackOpen set IsKept before they change the scene,
        // so the run outlives this screen only on those ways out.
        if (!Run().IsKept) SealedData::Forget();
    }
    void Fields(engine::Binder& b) override {
        ArenaUIBase::Fields(b);
        b("incompleteDeckIcon", _incompleteDeckIcon), b("incompleteText", incompleteText_);
    }

private:
    static SealedData& Run() { return *Data::SealedData; }
    std::vector<TaskPtr> Ask() override {
        std::vector<TaskPtr> tasks;
        // The exchange comes first so that the flag is used up in either case; a later close then
        // deletes the run unless a move sets it again. Back from the editor, with IsKept set and
        // an entry id there, nothing is asked.
        if (!std::exchange(Run().IsKept, false) || !Run().EntryId) tasks.push_back(SealedTopTask());
        return tasks;
    }
    std::vector<TaskPtr> AskMore() override {
        std::vector<TaskPtr> tasks;
        // Without a chosen leader ShowRun doesn't get to ShowBattles, which is where the deck is
        // checked for closed cards.
        if (Run().SelectedClassId) tasks.push_back(SealedGetMaintCardListTask());
        return tasks;
    }
    void ShowRun() override {
        isAsking_ = false;
        // The choice of a leader has no use for the icon. ShowBattles sets it anew.
        _incompleteDeckIcon->SetActive(false);
        if (!Run().EntryId) return GiveUp();  // the run has ended on another device
        if (Run().SelectedClassId) return ShowBattles();
        _classSelect = SealedClassSelect::Make(gameObject());
        if (FirstTips::IsUnseen(FirstTips::Sealed)) Ui().StartFirstTips({FirstTips::Sealed});
    }

    // ---- the battles
    void ShowBattles() {
        auto& run = Run();
        // Empty lists also tell SealedDeckEdit that the player comes from the lobby, so it doesn't
        // list the packs' cards again.
        run.GachaCardList.clear();  // the player has already seen them
        run.GachaSupplyList.clear();
        ArenaCommonLobbyInitParam const shown{
            .Deck = run.Deck,
            .BattleMaxNum = SealedData::BATTLE_MAX_NUM,
            .BattleResultList = run.BattleResultList,
            .BattleButtonClickCallback = [] { Fight(); },
            .RewardReceiveButtonClickCallback = [this] { End(SealedFinishTask(), false); },
            .BattleMaintenanceType = NetworkDefine::ARENA_SEALED_BATTLE_MAINTENANCE,
            .IsOver = run.IsRetired};
        auto& lobby = ShowLobby(shown);
        // A run that is over counts as ready even with an incomplete deck, so its decision button
        // isn't dark and no missing cards are reported.
        bool const isOver = !shown.IsBattleLeft(), isReady = isOver || run.IsCompletedDeck;
        // Adds a button that makes its sound and then acts, greyed if it isn't usable. The object
        // is returned so that the caller can still move it, as for deckEdit.
        auto const add = [&](std::string_view name, std::string_view text, bool isUsable,
                             std::function<void()> action) {
            auto& button = lobby.AddButton(name, Text(text), [action = std::move(action)] {
                Ui().PlaySe(SeType::SYS_BTN_DECIDE);
                action();
            });
            UIManager::SetObjectToGrey(button.gameObject(), !isUsable);
            return Ref(button.gameObject());
        };
        add("retire", "Common_0051", !isOver,
            [this] { ArenaCommonLobby::OpenRetireConfirmDialog([this] { End(SealedRetireTask(), true); }); });
        add("stage", "Colosseum_0119", !isOver, [] { StageSelect::CreateStageSelectDialog(); });
        // SelectedClassId can be read without a test because ShowRun comes here only when it is
        // set.
        DeckCodeParam code{.clan = *run.SelectedClassId, .deck_format = SubmitDeckType::SEALED};
        // Splits the deck into ordinary and phantom cards. The emplace creates the second list,
        // which has to exist before it can be filled.
        SealedData::GroupByPhantomCard(*run.Deck->GetCardIdList(), code.cardID, code.phantomCardID.emplace());
        UIManager::SetObjectToGrey(lobby.AddDeckButtons(code).gameObject(), !run.IsCompletedDeck);
        add("deckEdit", "Sealed_Lobby_0001", !isOver, GoToSealedDeckEdit)->SetLocalPosition({0, -60, 0});
        lobby.SetDecisionButtonToDark(!isReady);
        // Has to run before IsMaintenanceDeck is read in the next line.
        run.Deck->MaintenanceCardCheack();
        bool const isClosed = run.Deck->IsMaintenanceDeck;
        _incompleteDeckIcon->SetActive(!isReady || isClosed);
        // Missing cards come before closed ones: a deck with both problems gets the text with the
        // minimum number.
        incompleteText_->text = isReady ? Text("Sealed_Lobby_0003")
                                        : Text("Sealed_Lobby_0002", {CardRules::Current().sealed.DeckCardNumMin});
    }
    // Battles need real card ids.
    static void Fight() {
        Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        LocalLog::AccumulateTraceLog("SealedLobbyForRankMatch");
        // The ids are replaced in a clone, so the run's own deck keeps its ids for the lobby and
        // the editor.
        auto deck = Run().Deck->Clone();
        deck.SetCardIdList(std::make_shared<DeckData::CardIds>(Run().SortedDeckOriginalCardList()));
        TakeIntoBattle(deck, battle::BattleType::Sealed);
        Ui().ChangeViewScene(ViewScene::RankMatch);
    }

    // ---- the end
    // The run lasts until the player has chosen a card. Until then, the box can be opened again.
    void End(const std::shared_ptr<AnsweredTask<SealedEnd>>& task, bool isRetired) {
        // Drops further presses while a request or the card choice is under way.
        if (std::exchange(isAsking_, true)) return;
        AskServer(
            task,
            [self = Ref(*this), raw = task.get(), isRetired] {
                if (!self || !self->Lobby()) return;
                // Only ever turns the flag on. If the run was retired and the box is later opened
                // through the finish task, true stays true, and Take sends it with the chosen
                // card.
                Run().IsRetired |= isRetired;
                self->_incompleteDeckIcon->SetActive(false);
                auto const& [cards, rewards] = raw->answer;
                // Without cards to choose from, the rewards are shown at once. Otherwise the
                // rewards shown are those in the answer to Take.
                if (cards.empty()) return self->Lobby()->ReceiveRewards(rewards);
                // Copies the cards because the answer belongs to the task, which may be gone when
                // the box has opened.
                self->Lobby()->Box().Open([self, cards = cards] {
                    if (self) self->ChooseCard(cards);
                });
            },
            [self = Ref(*this)] {
                if (self) self->isAsking_ = false;
            });
    }
    // The lobby is rebuilt before isAsking_ is cleared, so End can start again only from a fresh
    // lobby.
    void PutBack() {
        if (!Lobby()) return;
        ShowBattles();
        isAsking_ = false;
    }
    void ChooseCard(std::vector<int> cards) {
        // Every way out without a card ends here: no dialog, button 1, or closing without a
        // choice. Otherwise isAsking_ would stay set and the end couldn't be started again.
        auto const putBack = [self = Ref(*this)] {
            if (self) self->PutBack();
        };
        auto* const dialog = CardSelectDialog::Open(std::move(cards), [self = Ref(*this)](DialogBase& choice, int id) {
            if (self) self->Confirm(choice, id);
        });
        if (!dialog) return putBack();
        dialog->onPushButton1.Set(putBack);
        dialog->onCloseWithoutSelect.Add(putBack);
    }
    // The choice stays open beneath this question, so cancelling leads back to it. Only button 1
    // closes it and takes the card.
    void Confirm(DialogBase& choice, int cardId) {
        auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
        auto const* const card = master ? master->GetCardParameterFromId(cardId) : nullptr;
        if (!card) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        Ui().OpenDialog({.title = Text("Sealed_RewardCardSelect_0003"),
                         .text = Text("Sealed_RewardCardSelect_0004", {std::string(card->CardName())}),
                         .isWrapText = true,
                         .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                         .button1 = Text("Common_0004"),
                         .onPushButton1 = [self = Ref(*this), choice = Ref(choice), cardId] {
                             if (choice) choice->Close();
                             if (self) self->Take(cardId);
                         }});
    }
    // If the server can't be asked, PutBack returns to the lobby, where the player can open the
    // box and choose again.
    void Take(int cardId) {
        auto const task = SealedSelectPhantomCardTask(cardId, Run().IsRetired);
        AskServer(
            task,
            [self = Ref(*this), raw = task.get()] {
                if (self && self->Lobby()) self->Lobby()->ShowRewards(raw->answer);
            },
            [self = Ref(*this)] {
                if (self) self->PutBack();
            });
    }

    Ref<SealedClassSelect> _classSelect;
    Ref<engine::GameObject> _incompleteDeckIcon;
    Ref<engine::Label> incompleteText_;
    // Set by End and kept after a success. It is cleared by a failed request, PutBack or ShowRun.
    bool isAsking_ = false;
};
}  // namespace
const engine::ComponentType& SealedControllerType() { return engine::TypeOf<SealedController>(); }
}  // namespace quivel
