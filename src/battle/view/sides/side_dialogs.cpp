// Dialogs that ask the player something, and how they close if the game continues without an answer.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/watch/others_hand.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_host.h"

namespace battle {
static std::string AskedText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }

// Does nothing if the dialog is gone or already closed, so it may be called on an old entry.
void BattleDialog::Close() const {
    if (Dialog && Dialog->IsOpen()) Dialog->CloseWithoutSelect();
}
// Entries of closed dialogs are dropped here, on the next addition, and not when a dialog closes.
// A null dialog adds nothing but still causes this cleanup.
void BattlePlayerViewBase::AddPopUpPanel(quivel::DialogBase* dialog, BattleDialogItem item) {
    std::erase_if(PopUpPanelList, [](const BattleDialog& entry) { return !entry.Dialog || !entry.Dialog->IsOpen(); });
    if (dialog) PopUpPanelList.push_back({*dialog, item});
}
// The kinds in deselectionItem are the ones that stay; the others are closed. With Retire in the
// list and a retire and a fusion dialog open, the fusion dialog closes and the retire dialog
// stays. The battle menu isn't an entry in PopUpPanelList, so it is hidden separately, and only by
// the player's side.
void BattlePlayerViewBase::ClearDifferentiatePopUp(std::initializer_list<BattleDialogItem> deselectionItem) {
    bool const isMenuKept = std::ranges::find(deselectionItem, BattleDialogItem::Menu) != deselectionItem.end();
    if (!isMenuKept && Side().IsPlayer && battle_.BattleUIContainer)
        battle_.BattleUIContainer->ButtonControl->HideBattleMenu(true);
    std::vector<BattleDialog> kept, closed;
    for (auto const& entry : PopUpPanelList)
        (std::ranges::find(deselectionItem, entry.Item) == deselectionItem.end() ? closed : kept).push_back(entry);
    // The member gets its new content before anything is closed. Code that runs because of a
    // closing dialog can then change PopUpPanelList without disturbing the loop below, which uses
    // a local list.
    PopUpPanelList = std::move(kept);
    for (auto const& entry : closed) entry.Close();
}

quivel::DialogBase* BattlePlayerView::ShowRetireConfirmPanel() {
    struct Texts {
        const char *title, *body, *button;
    };
    auto const& battle = battle_.GetBattle();
    // The first match wins, so the order matters: a battle that is both a replay and watched gets
    // the replay's text.
    auto const texts = battle.IsReplayBattle  ? Texts{"Common_0021", "Battle_0471", "Dia_Battle_003_Button_2"}
                       : battle.IsWatchBattle ? Texts{"Common_0021", "Battle_0462", "Dia_Battle_003_Button_2"}
                       : battle.IsPuzzleQuest ? Texts{"Battle_0099", "Puzzle_Retire", "Dia_Battle_003_Button"}
                       : battle_.SetUp().BossRush
                           ? Texts{"Battle_0099", "BossRush_RetireBattle", "Dia_Battle_003_Button"}
                           : Texts{"Battle_0099", "Battle_0100", "Dia_Battle_003_Button"};
    // This runs when the button is pressed, possibly long after the dialog was opened. The test of
    // alive_ must come first, because the other captures may refer to destroyed objects once this
    // view is gone. If either leader has died in the meantime, the battle is already decided and
    // nothing is retired.
    auto const confirm = [this, &battle, isThere = std::weak_ptr(alive_)] {
        if (isThere.expired() || battle.BattlePlayer->Class().IsDead() || battle.BattleEnemy->Class().IsDead()) return;
        OnRetire();
        battle_.PlayRetire();
    };
    auto* dialog = quivel::UiHost::Get().OpenDialog({.title = AskedText(texts.title),
                                                     .text = AskedText(texts.body),
                                                     .layout = quivel::DialogButtonLayout::RedBtn,
                                                     .button1 = AskedText(texts.button),
                                                     .onPushButton1 = confirm});
    // The entry lets ClearDifferentiatePopUp close the dialog if the game goes on, unless the
    // caller lists Retire.
    AddPopUpPanel(dialog, BattleDialogItem::Retire);
    return dialog;
}
quivel::DialogBase* BattlePlayerView::ShowFusionCardPlayDialog(std::function<void()> onClickOk,
                                                               std::function<void()> onClose) {
    ShownBattle::Sound().PlaySe(quivel::SeType::SYS_TURN_END_CONFIRM);
    auto* const dialog = quivel::UiHost::Get().OpenDialog({.title = AskedText("Battle_0510"),
                                                           .text = AskedText("Battle_0511"),
                                                           .layout = quivel::DialogButtonLayout::BlueBtn_CancelBtn,
                                                           .button1 = AskedText("Battle_0512"),
                                                           .onPushButton1 = std::move(onClickOk),
                                                           .onClose = std::move(onClose)});
    AddPopUpPanel(dialog, BattleDialogItem::FusionCardPlay);
    return dialog;
}

// ---- details of cards
static bool IsPassiveRequest(ShowRequest request) {  // opened from a list or log, so it is allowed at any time
    using enum ShowRequest;
    return request == BATTLELOG || request == DESTROYLOG || request == DECK_SUMMON_CARD_LIST ||
           request == BUFF_DETAIL || request == FUSION_INFO_CARD_LIST;
}
// A card in play qualifies, and so does one in the player's own hand. One in the opponent's hand
// qualifies only in a watched battle, or during the mulligan for an admin spectator. The card's
// own conditions must be fulfilled in every case.
bool BattlePlayerView::isDetailAble(const BattleCardBase& card, ShowRequest request) const {
    bool const isOpen = card.IsInplay() ||
                        (card.IsInHand() && (card.IsPlayer() || battle_.GetBattle().IsWatchBattle)) ||
                        (request == ShowRequest::MULLIGAN && battle_.IsAdminWatch());
    return isOpen && card.AreCanShowDetailConditionsFulfilled();
}
void BattlePlayerView::ShowDetailPanel(BattleCardBase& card, ShowRequest request) {
    // This comes before the exception for watched battles, so spectators don't get details of a
    // private card without a face either.
    if (ShownBattle::IsCardPrivate(card) && !FaceOf(card)) return;  // only the card's back may be seen
    // In a watched battle no further test applies. Otherwise nothing opens while the player is
    // selecting. A request from a list or log then skips both IsTouchable and isDetailAble:
    // BATTLELOG opens even while the cards can't be touched, but a tap on a card in play doesn't.
    bool const isAllowed =
        battle_.GetBattle().IsWatchBattle ||
        (!IsSelecting && (IsPassiveRequest(request) || (IsTouchable() && isDetailAble(card, request))));
    if (isAllowed) ShowDetailPanelList(CardList{&card}, request);
}
// The tests of ShowDetailPanel aren't repeated here, so a caller that passes a list directly has
// to decide itself whether its cards may be shown.
void BattlePlayerView::ShowDetailPanelList(const CardList& cards, ShowRequest request) {
    if (cards.Empty()) return;
    OnOpenDetailPanel();
    battle_.DetailMgr->Show(cards, {.Request = request});
    // Show may leave the panel closed, so its state is asked again before cards are marked.
    // Requests from lists and logs, and the choice of an evolution, mark no cards on the table.
    if (!battle_.DetailMgr->IsShow() || IsPassiveRequest(request) || request == ShowRequest::EVOLUTION_SELECT) return;
    auto& effects = ShownBattle::Effects();
    // Marks left from the cards shown before are removed first. Then each card that has a view
    // gets its own mark; cards without one are passed over.
    effects.Stop(quivel::EffectType::CMN_CARD_TARGET_3);
    for (auto& card : cards)
        if (auto* view = battle_.FindCardView(card))
            effects.Start(quivel::EffectType::CMN_CARD_TARGET_3, view->CardWrapObject().Position(),
                          &view->CardWrapObject());
}
}  // namespace battle
