// Controls of the deck editor for custom rotations: they show the rotation, change it, or show the cards of all sets.
#include "game/decks/class_chara_prm.h"
#include "game/decks/deck_util.h"
#include "game/ui/ui_manager.h"
#include "screens/deck_editor/deck_card_edit_ui.h"
#include "screens/deck_editor/rotation/my_rotation_dialogs.h"

namespace quivel {
using engine::Ref;

// Without a rotation the result is None, whatever the toggle says.
MyRotationFilterType DeckCardEditUI::MyRotationFilterTypeCardPool() const {
    return !_myRotationInfo            ? MyRotationFilterType::None
           : _myRotationAllPackVisible ? MyRotationFilterType::CARD_POOL_ALL_PACK
                                       : MyRotationFilterType::CARD_POOL_SELECT_ONLY;
}
void DeckCardEditUI::InitializeMyRotation() {
    bool const isUsed = edit_.EditDeckFormat == Format::MyRotation;
    _myRotationRoot->SetActive(isUsed);
    if (!isUsed) return;
    _myRotationClassIcon->spriteName = ClassCharaPrm::GetIconSpriteName(Rules().classes.mainClass);
    ShowMyRotation();
}
void DeckCardEditUI::ShowMyRotation() {
    _myRotationInfoParts->SetMyRotationInfo(_myRotationInfo.get());
    _myRotationAllPackVisibleToggle->SetNormalSprite(_myRotationAllPackVisible ? "btn_common_02_s_off"
                                                                               : "btn_common_01_s_off");
}
void DeckCardEditUI::OnClickMyRotationChangeButton() {
    if (IsLoading() || CurrentState() != &EditState()) return;
    HideDetail();
    MyRotationPeriodSelectDialog::Create(_myRotationInfo, Rules().classes.mainClass, [self = Ref(this)](auto chosen) {
        // Deciding on the rotation that the deck already has changes nothing: the deck isn't
        // marked as changed, and the filters aren't reset.
        if (!self || (self->_myRotationInfo && self->_myRotationInfo->Id == chosen->Id)) return;
        self->_hasChanged = true;
        self->UpdateMyRotationInfo(std::move(chosen), false);
    });
}
void DeckCardEditUI::OnChangeMyRotationAllPackVisible() {
    if (IsLoading() || CurrentState() != &EditState()) return;
    _myRotationAllPackVisible = !_myRotationAllPackVisible;
    Ui().PlaySe(_myRotationAllPackVisible ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
    // The toggle is flipped before this call because the filters and the button's sprite are set
    // from it. The rotation stays the same, so the deck keeps its name, and the second argument is
    // what makes the filters reset.
    UpdateMyRotationInfo(_myRotationInfo, true);
}
// Puts a rotation into the deck and brings all that depends on it up to date: name, filters,
// displays and the pool of cards. Both the choice of another rotation and the toggle for all sets
// end here.
void DeckCardEditUI::UpdateMyRotationInfo(std::shared_ptr<const quivel::MyRotationInfo> info,
                                          bool isChangeAllCardView) {
    auto& deck = Deck().deck;
    auto const former = std::exchange(_myRotationInfo, std::move(info));
    bool const isOther = former != _myRotationInfo;
    // The name is compared with the default for the former rotation, since that is the one it was
    // made from.
    bool const isDefaultName =
        DeckUtil::IsDefaultDeckName(deck.rules.classes, false, deck.DeckName, deck.rules.Format, former.get());
    // The editor's data, the deck's rules and this screen share one object, so they have to change
    // together.
    edit_.MyRotationInfo = deck.rules.rotation = _myRotationInfo;
    // A default name follows the rotation, while a name that differs from the default stays.
    if (isOther && isDefaultName)
        deck.DeckName = DeckUtil::CreateDefaultDeckName(deck.rules.classes, false, _otherDeckNames, deck.rules.Format,
                                                        _myRotationInfo.get());
    if (_selectCardFilter)
        _selectCardFilter->SetMyRotationData(_myRotationInfo, MyRotationFilterType::DECK, _myRotationAllPackVisible);
    if (_pagingFilter) _pagingFilter->SetMyRotationData(_myRotationInfo, MyRotationFilterTypeCardPool(), false);
    // The filters are reset after they get the new data and before they are started again. Other
    // calls with the same rotation leave the player's settings alone.
    if (isChangeAllCardView || isOther)
        for (auto const& filter : {_selectCardFilter, _pagingFilter})
            if (filter) filter->Reset(false);
    StartFilters();
    ShowMyRotation();
    SetupDeckViewerAndText();
    Deck().UpdateCardDisplay();
    UpdateCraftShortageButton();
    if (_selectCardFilter) OnValidateSelectionAreaFilter();
    // Without a filter for the pool there is nothing to validate, so the cards are fetched
    // directly.
    if (_pagingFilter)
        OnValidatePagingFilter();
    else
        FetchPagingCard();
}
}  // namespace quivel
