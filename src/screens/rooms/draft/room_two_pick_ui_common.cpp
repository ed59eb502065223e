/*
 * Runs the draft inside a room, from the button in the room to the finished deck. Starting one
 * resets the old deck on the server, drops it here, asks for a new draft and opens it over the
 * hidden room; the draft then reports its choices through the DraftOwner methods.
 * Data::RoomTwoPickInfo is the state they share, and it must be filled before a draft opens. A
 * complete deck becomes the player's selected deck, which moves the room on to the ready step.
 * Spectators replay the owner's steps and picks from Update, and a recovered room enters the same
 * path from the server's answer.
 */
#include "screens/rooms/draft/room_two_pick_ui_common.h"

#include "game/formats/class_info.h"
#include "game/player/data_mgr.h"
#include "masterdata/class_character.h"
#include "net/requests/rooms/room_recovery.h"
#include "net/rooms/watch/player_controller_for_watching.h"
#include "screens/arena/draft/two_pick_card_select.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using engine::GameObject, engine::Ref;

// ---- display

void RoomTwoPickUICommon::UpdateUIBody() {
    RoomStepsUI::UpdateUIBody();
    auto const &own = Room().Own(), &opponent = Room().Opponent();
    ShowDeck(*own_, own);
    // While a friend is invited, the empty seat shows that friend, and drawing a deck here would
    // cover it.
    if (!opponent.IsFriendInviting) ShowDeck(*opponent_, opponent);
    bool const isOver = IsSeriesOver();
    // Drafting again needs an existing deck, an unfinished series and the permission that
    // SetDeckData withdraws and SetupFinish can give back. Spectators don't get the button.
    reCreateButton_->gameObject().SetActive(!Room().IsWatch() && own.SelectedDeck() && !isOver &&
                                            opponent.IsTwoPickDeckCreateEnable);
    UIManager::SetObjectToGrey(reCreateButton_->gameObject(), IsReady());
    if (isOver) return ShowRematch();
    if (own.SelectedDeck()) return ShowReady();
    // The button is blocked while a request is under way, so a second click can't start another
    // draft.
    ShowStep("RoomBattle_0052", opponent.IsValid() && !isBeginning_, [this] {
        if (!Room().Own().SelectedDeck()) MoveFromRoomToClassSelect();  // otherwise its pictures are still loading
    });
}
void RoomTwoPickUICommon::ShowDeck(RoomPlayerDisplayBase& seat, const Player& player) const {
    auto& place = *seat.Decks.at(0);
    place.Setup(player.IsValid() ? DeckOf(player) : std::nullopt, IsOwnSeat(player));
    // The count belongs to the player who drafts this deck, who may be the one in the other seat.
    place.SetHint(IsSeriesOver()
                      ? ""
                      : Text("RoomBattle_DraftedCards", {DrafterFor(player).DeckCreateNumber, TwoPickDeck::CardCount}));
    seat.ShowSeries(player.MultiDeckWinClassList, IsWinner(player));
}
// Collects the decks that both players hold, without asking who will play them: swapping decks
// between the seats leaves the set of pictures the same.
void RoomTwoPickUICommon::AddFiles(Names& files) const {
    for (auto const* const player : {&Room().Own(), &Room().Opponent()})
        if (auto const& deck = player->SelectedDeck())
            for (auto& file : RoomDeckDisplay::GetDeckTexturePath(*deck)) files.push_back(std::move(file));
}

// ---- the player's deck

DeckData RoomTwoPickUICommon::GetDeckData() const {
    // Must not be called before the draft info exists, as it is read without a check.
    auto const& draft = *Data::RoomTwoPickInfo;
    auto deck = *ToDeckData(draft.deckData, Room().SelfSleeveIdForTwoPick);
    auto const& chosen = draft.Candidates;
    // With no chaos chosen, the id is 0 and the deck keeps the name and skin from the conversion.
    // Otherwise the name comes from the chaos, and the skin changes only if the chosen leader is
    // found in the master data.
    if (!chosen.SelectedChaosId) return deck;
    deck.SetDeckName(ChaosUtil::GetDeckName(chosen.SelectedChaosId));
    if (auto const* const leader = DataMgr::GetCharaPrmByCharaId(chosen.SelectedCharaId))
        deck.SetSkinId(leader->skin_id);
    return deck;
}
void RoomTwoPickUICommon::SetDeckData(const DeckData& deck) {
    auto& own = Room().Own();
    own.SetSelectedDeck(deck);
    own.DeckCreateNumber = TwoPickDeck::CardCount;
    // A new deck uses up the permission to draft again. Callers that want to keep it must set it
    // after this call.
    Room().Opponent().IsTwoPickDeckCreateEnable = false;
    UpdateUI();
}
void RoomTwoPickUICommon::DropDeck(Player& player) {
    player.SetSelectedDeck({});
    player.DeckCreateNumber = 0;
    UpdateUI();
}
void RoomTwoPickUICommon::DeckCreateCheckDialog() {
    CreateDialog({.title = Text("RoomBattle_0052"),
                  .text = Text(IsForOther() ? "RoomBattle_0092" : "RoomBattle_0055"),
                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                  .button1 = Text("RoomBattle_0097"),
                  .onPushButton1 = [self = Ref(*this)] {
                      // The dialog can stay open while the room changes, so readiness is checked
                      // again at the moment of the click.
                      if (!self || self->IsReady()) return;
                      self->Room().OwnCtrl->EmitRetry2PickDeckCreate();
                      self->Room().OwnCtrl->SelectDeckClose();
                      self->MoveFromRoomToClassSelect();
                  }});
}

// ---- the draft, which covers the whole screen; if the server refuses a request, it leads back to the button that
// starts the draft

void RoomTwoPickUICommon::MoveFromRoomToClassSelect() {
    // Nothing starts while another start is under way, while a draft is open or without an
    // opponent.
    if (isBeginning_ || draft_ || !Room().Opponent().IsValid()) return;
    isBeginning_ = true;
    UpdateUI();
    auto const failed = [self = Ref(*this)] {
        if (!self) return;
        self->isBeginning_ = false;
        self->UpdateUI();
    };
    auto const begun = [self = Ref(*this)] {
        // The flag is taken and cleared in one step. If the opponent left in the meantime,
        // BackRoomScene has already cleared it, and a late answer opens no draft.
        if (self && std::exchange(self->isBeginning_, false)) self->OpenDraft();
    };
    auto const reset = [self = Ref(*this), begun, failed] {
        // The local deck is dropped only after the reset has succeeded. If the server refuses the
        // reset, the player still has the old deck.
        if (!self || !self->isBeginning_) return;
        self->DropDeck(self->Room().Own());
        self->Room().OwnCtrl->Send2PickBeginDeckCreateAPIAfterEmit(begun, failed);
    };
    Room().OwnCtrl->SendDeckReset(reset, failed);
}
void RoomTwoPickUICommon::OpenDraft() {
    CloseAllDialog();
    SetInsideVisible(false);
    notices_->SetActive(true);
    UIBase::Ui().ShowFooterMenu(false);
    draft_ = Draft::Make(gameObject(), *this);
}
// Also called when no draft is open, for example when the opponent leaves during the request, so
// each step here must work without one.
void RoomTwoPickUICommon::BackRoomScene() {
    isBeginning_ = false;
    if (draft_) draft_->gameObject().Destroy();
    draft_ = {};
    notices_->SetActive(false);
    SetInsideVisible(true);
    UIBase::Ui().ShowFooterMenu(true);
    UpdateUI();
}
void RoomTwoPickUICommon::ChooseLeader(const CandidateClass::Leader& leader, Then done, Then failed) {
    // One request serves both kinds of leader: a chaos id other than 0 is sent, and otherwise the
    // class id.
    Room().OwnCtrl->Send2PickSelectClassAPIAfterEmit(leader.ChaosId ? leader.ChaosId : leader.ClassId, std::move(done),
                                                     std::move(failed));
}
void RoomTwoPickUICommon::ChooseCards(int pairId, Then done, Then failed) {
    Room().OwnCtrl->Send2PickSelectCardAPIAfterEmit(pairId, std::move(done), std::move(failed));
}
void RoomTwoPickUICommon::OnDeckComplete() {
    // The deck is read and stored before the draft is destroyed, so the room is already at its
    // next step when it becomes visible.
    SetDeckData(GetDeckData());
    BackRoomScene();
}
std::string RoomTwoPickUICommon::DeckTypeName() const {
    int const chaos = Leaders().SelectedChaosId;
    return chaos ? ChaosUtil::GetDeckName(chaos) : "";
}
std::string RoomTwoPickUICommon::DeckDesc(int chaosId) const { return ChaosUtil::GetRoomDeckDesc(chaosId); }

// ---- spectators see the owner's draft

void RoomTwoPickUICommon::Update() {
    RoomStepsUI::Update();
    if (Room().IsWatch() && IsInitializeDone()) FollowDraft();
}
void RoomTwoPickUICommon::FollowDraft() {
    auto const& now = Room().Watching->TwoPickData();
    auto const& draft = *Data::RoomTwoPickInfo;
    // The new step is stored before anything else, so each change is handled once even if the code
    // below returns early.
    if (auto const before = std::exchange(watchedStep_, now.Step); before != now.Step) {
        bool const isGoingOn = !draft.Candidates.Leaders.empty() && !draft.deckData.isSelectCompleted;
        // Only a single step forward can be shown as a choice inside the open draft. From 1 to 2
        // it may be followed; from 1 to 3 something was missed, so the draft is closed and built
        // again from the current data. The same happens if FollowChoice declines.
        bool const isChoice = draft_ && isGoingOn && draft.Candidates.IsSelected() && now.Step == before + 1;
        if (isChoice && draft_->FollowChoice()) return;
        if (draft_) BackRoomScene();
        if (isGoingOn) OpenDraft();
    }
    // The owner's deck is complete but not yet shown in the seat. The check for a selected deck
    // keeps this from running on each frame.
    if (!draft_ && draft.deckData.isSelectCompleted && !Room().Own().SelectedDeck()) return SetDeckData(GetDeckData());
    auto* const cards = draft_ ? draft_->Cards() : nullptr;
    // At most one pick is replayed per frame. If the screen is at pick 1 and the owner has made 3,
    // this call decides the pick with index 1, and later frames catch up.
    if (cards && cards->Pick() < now.Picks())
        cards->CardDecide(now.IsLeft(cards->Pick()) ? TwoPickCardSelectBase::LEFT : TwoPickCardSelectBase::RIGHT);
}

// ---- the opponent

void RoomTwoPickUICommon::AttachPlayerEvent() {
    RoomStepsUI::AttachPlayerEvent();
    OnClick(*reCreateButton_, [this] { DeckCreateCheckDialog(); });
    Room().Opponent().EventHolder.OnTwoPickDeckReset.Set([this] { UpdateUI(); });
}
// A deck belongs to the pairing it was drafted in, so a new opponent means a new draft.
void RoomTwoPickUICommon::OnOpponentComes() { DropDeck(Room().Own()); }
void RoomTwoPickUICommon::OnOpponentGoes() {
    DropDeck(Room().Own());
    BackRoomScene();
}
// The second notice stands above the first.
static void SetAliveCheck(GameObject& notice, GameObject& other, bool disp) {
    constexpr float bottom = -280, above = -213;
    auto const place = [](GameObject& one, float y) { one.SetLocalPosition({0, y, 0}); };
    notice.SetActive(disp);
    // If the first notice is alone, it stands at -280. A second one then goes to -213. When the
    // first disappears, the remaining one moves down to -280, so no gap is left.
    place(notice, disp && other.ActiveSelf() ? above : bottom);
    if (!disp) place(other, bottom);
}
void RoomTwoPickUICommon::SetPlayerAliveCheckDisp(bool disp) {
    RoomStepsUI::SetPlayerAliveCheckDisp(disp);
    SetAliveCheck(*mineAliveCheck_, *enemyAliveCheck_, disp);
}
void RoomTwoPickUICommon::SetOpponentAliveCheckDisp(bool disp) {
    RoomStepsUI::SetOpponentAliveCheckDisp(disp);
    SetAliveCheck(*enemyAliveCheck_, *mineAliveCheck_, disp);
}

// ---- returning to the room

void RoomTwoPickUICommon::SetupFinish(bool isBattleEnd) {
    if (!isBattleEnd || Room().IsWatch()) return;
    // After a single game, both may draft again. In a series this stays off.
    Room().Opponent().IsTwoPickDeckCreateEnable = !Room().Rule().IsMultiDeck;
    auto const &own = Room().Own(), &maker = DrafterFor(own);
    if (!own.SelectedDeck()) return;
    std::vector<DeckData> decks{*own.SelectedDeck()};
    // If the opponent drafts the player's deck, there are two decks to report, with the one
    // drafted here first. Comparing addresses works because DrafterFor returns references to the
    // room's own players.
    if (&maker != &own && maker.SelectedDeck()) decks.push_back(*maker.SelectedDeck());
    Room().OwnCtrl->SendDraftChoiceDeckForWatch(decks);
}
void RoomTwoPickUICommon::RecoveryRoom(const RoomRecoveryAnswer& told) {
    Room().Opponent().DeckCreateNumber = told.OpponentCardCount;
    // Without candidates there is no draft to restore, and only the opponent's progress is taken
    // over.
    if (!told.Candidates) return;
    auto& draft = Data::RoomTwoPickInfo.Set({.Candidates = *told.Candidates,
                                             .candidateCards = told.CandidateCards.value_or(CandidateCardInfo()),
                                             .deckData = told.TwoPickSelectedDeck.value_or(TwoPickDeck())});
    draft.deckData.classId = draft.Candidates.SelectedClassId;
    // An unfinished draft continues where it stopped, because the answer has just filled the state
    // that it reads.
    if (!draft.deckData.isSelectCompleted) return OpenDraft();
    if (told.IsTwoPickFinishBattle && Room().Rule().IsMultiDeck) return;  // the next game needs a new deck
    SetDeckData(GetDeckData());
    // This has to follow SetDeckData, which sets the same flag to false.
    Room().Opponent().IsTwoPickDeckCreateEnable = told.IsTwoPickFinishBattle;
    Room().OwnCtrl->SendDraftChoiceDeckForWatch({GetDeckData()});
}
// After a restart, the owner sends the step that the server knows but the others in the room haven't received.
void RoomTwoPickUICommon::OnCaughtUp() {
    if (!Room().IsOwner() || !Data::RoomTwoPickInfo) return;
    using Heard = PlayerControllerForOpponent::RecoveryReSendCheckData;
    // The scene that the others last received decides what is sent, and at most one of these
    // messages fits.
    auto const& heard = Room().OppoCtrl->RecoveryReSendCheckDataInstance;
    auto const& draft = *Data::RoomTwoPickInfo;
    bool const isSelected = draft.Candidates.IsSelected();
    if (heard.ReceiveScene == Heard::NOT_RECEIVE && !isSelected) Room().OwnCtrl->Emit2PickBeginDeckCreate();
    if (heard.ReceiveScene == Heard::RECEIVE_BEGIN_CREATE_DECK && isSelected) Room().OwnCtrl->Emit2PickSelectClass();
    if (heard.ReceiveScene == Heard::RECEIVE_SELECT_CLASS &&
        2 * heard.ReceiveSelectCardNum < int(draft.deckData.cardIds.size()))
        Room().OwnCtrl->Emit2PickSelectCard();
}

void RoomTwoPickUICommon::Fields(engine::Binder& b) {
    RoomStepsUI::Fields(b);
    b("reCreateButton", reCreateButton_), b("draftNotices", notices_);
    b("mineAliveCheck", mineAliveCheck_), b("enemyAliveCheck", enemyAliveCheck_);
}

// The standard mode: one game, in which both play the deck that they drafted.
class RoomTwoPickUI final : public RoomTwoPickUICommon {};
const engine::ComponentType& RoomTwoPickUIType() { return engine::TypeOf<RoomTwoPickUI>(); }
}  // namespace quivel::RoomMatch
