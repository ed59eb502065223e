// Counts the deck's cards by type and class. Also swaps the two classes of a deck.
#include "engine/tween/tween.h"
#include "game/decks/class_chara_prm.h"
#include "game/decks/deck_util.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "screens/deck_editor/deck_card_edit_ui.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// The format switches each warning on separately, and the limits themselves aren't red. If both
// are on and both limits are 40, then 39 and 41 are red.
bool DeckCardEditUI::IsDeckCardNumToRed(int num) const {
    auto const& rules = FormatBehavior();
    return (rules.IsEmphasizeDeckCardShortage() && num < rules.DeckCardNumMin()) ||
           (rules.IsEmphasizeDeckCardOverage() && num > rules.DeckCardNumMax());
}
static engine::Color CountColor(bool isRed) {
    return isRed ? LabelDefine::TEXT_COLOR_RED : LabelDefine::TEXT_COLOR_NORMAL;
}
void DeckCardEditUI::ShowKinds() {
    auto const kinds = SelectionAreaList().CountEachType();
    labelCharCardNum->text = Text("Card_DeckEdit_Followers", {kinds.followers});
    labelSpellCardNum->text = Text("Card_DeckEdit_Spells", {kinds.spells});
    labelFieldCardNum->text = Text("Card_DeckEdit_Amulets", {kinds.amulets});
    // An empty deck greys the save button. Both ways of updating the counts pass through here, so
    // the button follows each of them.
    UIManager::SetObjectToGrey(saveButton->gameObject(), SelectionAreaList().CountSum() < 1);
}
// Ends PlayCardNumAnimation. Otherwise, its number would replace a newer one.
static void EndAnimation(const engine::Label& label) {
    auto& object = label.gameObject();
    engine::tween::Stop(object);
    for (auto* const fadingIn : object.Parent()->Children()) {
        // PlayCardNumAnimation gives its copy this name, so the two places must build it in the
        // same way.
        if (fadingIn->name != "newNumber" + object.name) continue;
        engine::tween::Stop(*fadingIn);
        fadingIn->Destroy();
    }
}
void DeckCardEditUI::CountDeckCardNum() {
    ShowKinds();
    int const count = SelectionAreaList().CountSum();
    for (auto const& label : {labelDeckCardNum, _mainClassCardNumLabel, _subClassCardNumLabel}) {
        EndAnimation(*label);
        // An interrupted fade can leave the label partly transparent, so stopping it isn't enough.
        label->alpha = 1;
    }
    labelDeckCardNum->text = std::to_string(count);
    labelDeckCardNum->color = CountColor(IsDeckCardNumToRed(count));
    _mainClassCardNumLabel->text = std::to_string(SelectionAreaList().CountClassCard(Rules().classes.mainClass));
    _subClassCardNumLabel->text = std::to_string(SelectionAreaList().CountClassCard(Rules().classes.subClass));
    // The curve is rebuilt from the whole list here, so this also works after many cards have
    // changed at once.
    costCurve->Refresh(SelectionAreaList().IdList());
}
void DeckCardEditUI::DeckCardNumAnim() {
    ShowKinds();
    int const count = SelectionAreaList().CountSum();
    PlayCardNumAnimation(*labelDeckCardNum, count, IsDeckCardNumToRed(count));
    // In a format with one class, the two class counts don't take part in the animation.
    if (!FormatBehavior().UseSubClass()) return;
    for (auto const& [label, classId] : {std::pair(_mainClassCardNumLabel, Rules().classes.mainClass),
                                         std::pair(_subClassCardNumLabel, Rules().classes.subClass)})
        PlayCardNumAnimation(*label, SelectionAreaList().CountClassCard(classId), false);
}
// The new number fades in while the old one fades out.
void DeckCardEditUI::PlayCardNumAnimation(engine::Label& label, int num, bool isRed) {
    // A second change can come within the 0.3 s of a fade. The earlier copy has to go first, or
    // two new numbers would overlap.
    EndAnimation(label);
    auto& object = label.gameObject();
    auto& copy = engine::Instantiate(label, object.Parent());
    copy.gameObject().name = "newNumber" + object.name;
    copy.gameObject().SetLocalPosition(object.LocalPosition());
    copy.text = std::to_string(num);
    copy.color = CountColor(isRed);
    copy.alpha = 0;
    // Both numbers are in the same place during the fade, so the copy gets a different depth.
    ++copy.depth;
    engine::tween::AlphaTo(object, {.to = 0, .time = FadeOutTime, .ease = engine::Ease::Linear});
    engine::tween::AlphaTo(
        copy.gameObject(),
        {.to = 1, .time = FadeInTime, .ease = engine::Ease::Linear, .onComplete = [old = Ref(label), now = Ref(copy)] {
             // Either object can be destroyed before the fade ends, which is why the handler holds
             // Refs and tests them.
             if (!old || !now) return;
             engine::tween::Stop(old->gameObject());
             // The original label takes over the text, color and full alpha before the copy goes,
             // so the Refs to it in the class stay valid for the next change.
             old->text = now->text, old->color = now->color, old->alpha = 1;
             now->gameObject().Destroy();
         }});
}
void DeckCardEditUI::ChangedBy(int cardId, int copies) {
    _hasChanged = true;
    // The curve gets just the change of this card, in contrast to the full Refresh in
    // CountDeckCardNum.
    costCurve->ChangeValue(copies, cardId, true);
    DeckCardNumAnim();
    UpdateCraftShortageButton();
}

// ---- decks with two classes
void DeckCardEditUI::InitUseSubClassDisplay() {
    bool const isUsed = FormatBehavior().UseSubClass();
    _useSubClassRoot->SetActive(isUsed);
    // The class name is for formats with one class, except MyRotation. With two classes, the icons
    // below are set instead.
    labelClassName->gameObject().SetActive(!isUsed && edit_.EditDeckFormat != Format::MyRotation);
    if (!isUsed) return;
    _mainClassIconSprite->spriteName = ClassCharaPrm::GetIconSpriteName(Rules().classes.mainClass);
    _subClassIconSprite->spriteName = ClassCharaPrm::GetIconSpriteName(Rules().classes.subClass);
}
void DeckCardEditUI::OnClickSwapClassButton() {
    if (IsLoading()) return;
    Ui().OpenDialog({.title = Text("Card_0274"),
                     .text = Text("Card_0275"),
                     .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                     .button1 = Text("Card_0276"),
                     .onPushButton1 = [self = Ref(this)] {
                         if (self) self->SwapClass();
                     }});
}
void DeckCardEditUI::SwapClass() {
    auto& deck = Deck().deck;
    // This has to be asked before the swap: the default name depends on the classes, and
    // afterwards the old name would be compared with the wrong ones.
    bool const isDefault =
        DeckUtil::IsDefaultDeckName(deck.rules.classes, true, deck.DeckName, deck.rules.Format, _myRotationInfo.get());
    std::swap(deck.rules.classes.mainClass, deck.rules.classes.subClass);
    edit_.ClassSet = deck.rules.classes;
    // A second swap brings back the earlier main class, so the flag is flipped and not just set.
    _needsClearSkin = !_needsClearSkin;  // the deck's leader belongs to the class that was the main one before
    _hasChanged = true;
    InitUseSubClassDisplay();
    int const chosen = Deck().filter.Class;  // keeps the class filter that the panel still shows
    StartFilters();
    Deck().filter.Class = chosen;
    // The display is updated after the class filter has been put back, so it doesn't use the value
    // left by StartFilters.
    Deck().UpdateCardDisplay();
    FetchPagingCard();
    // Only a default name is replaced. A name chosen by the player survives the swap.
    if (isDefault)
        deck.DeckName = DeckUtil::CreateDefaultDeckName(deck.rules.classes, true, _otherDeckNames, deck.rules.Format,
                                                        _myRotationInfo.get());
    SetupDeckViewerAndText();
    // The totals for the main and the second class have changed places, so they are set again,
    // without a fade.
    CountDeckCardNum();
}
}  // namespace quivel
