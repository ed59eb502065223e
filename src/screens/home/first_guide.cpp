/*
 * Shows a hand at the button the player should press and limits the footer to that button. The
 * hand needs a loaded template and a target, which can arrive in either order, so both LoadHand()
 * and SetGuideEffect() end in ShowHand(), and the later one creates the copy. LeadToStory() and
 * LeadToDecks() each switch a flag that home can read, and change the footer along with it.
 */
#include "screens/home/first_guide.h"

#include "game/dialog/dialog_base.h"
#include "game/effects/effect_set_up.h"
#include "game/player/player_state.h"
#include "game/ui/ui_manager.h"
#include "screens/home/footer.h"
#include "screens/home/my_page_menu.h"

namespace quivel {
using engine::GameObject, engine::Ref;

FirstGuide* FirstGuide::Get() {
    auto* const home = MyPageMenu::GetInstance();
    return home ? &home->gameObject().NeedComponent<FirstGuide>() : nullptr;
}
bool FirstGuide::IsFirstGuid() { return PlayerState::Current().IsInTutorial(); }
Footer* FirstGuide::FooterMenu() { return dynamic_cast<Footer*>(UIBase::Ui().Footer()); }

// ---- the pointing hand; each button gets a new copy, which is destroyed with it
void FirstGuide::LoadHand() {
    // The template is requested once per component; later calls return here and use what has been
    // loaded.
    if (std::exchange(isAsked_, true)) return;
    auto take = [self = Ref(this)](GameObject* made, const Effects2d::Names& files) {
        // The component can be destroyed while the files are loading, so the callback holds a
        // reference that it checks first.
        if (!self || !made) return;
        self->files_.Load(files);
        made->SetParent(&self->gameObject(), false);
        self->FirstGuidEffect = made;
        self->ShowHand();
    };
    UiHost::Get().Run(Effects2d::LoadAndInstantiate2dEffectCoroutine("cmn_guide_tap_1", std::move(take)));
}
void FirstGuide::SetGuideEffect(GameObject& parent, engine::Vec3 localPosition, float rotation) {
    // This clears target_ as well, so it must come before the new target is set.
    ResetFirstGuide();
    LoadHand();
    target_ = parent, place_ = localPosition, rotation_ = rotation;
    ShowHand();
}
void FirstGuide::ShowHand() {
    // Does nothing until template and target both exist, or if a copy is already there. A target
    // that disappeared during loading gets no hand.
    if (!FirstGuidEffect || !target_ || hand_) return;
    hand_ = engine::AddChild(*target_, *FirstGuidEffect);
    hand_->SetLocalPosition(place_);
    hand_->SetLocalRotation(engine::Quat(engine::Vec3(0, 0, glm::radians(rotation_))));
    // On its target's layer, the hand is drawn by the same cameras as the button.
    hand_->SetLayer(target_->layer, true);
    hand_->SetActive(true);
}
// Compares the names of the objects, not the visible texts, and takes the first match. Without a
// match, the hand stays where it was.
void FirstGuide::PointAt(GameObject& part, std::string_view name, float aside) {
    for (auto* const button : part.GetComponentsInChildren<engine::Button>(true))
        if (button->gameObject().name == name) return SetGuideEffect(button->gameObject(), {aside, 0, 0}, 0);
}
void FirstGuide::ResetFirstGuide() {
    if (hand_) hand_->Destroy();
    hand_ = target_ = nullptr;
}

// ---- dialogs
void FirstGuide::SetGuideToOkOnlyDialog(DialogBase& dialog) {
    auto* const button = dialog.Btn1GameObject();
    if (!button) return;
    SetGuideEffect(*button, {58, 0, 0}, 0);  // beside the button's text
    dialog.OnCloseStart.Add([self = Ref(this), button = Ref(*button)] {
        if (self && self->target_ == button) self->ResetFirstGuide();  // the hand may already point elsewhere
    });
}
void FirstGuide::OpenDialogForTutorial(std::string title, std::string text, std::function<void()> onClose) {
    auto* const dialog = UiHost::Get().OpenDialog({.title = std::move(title),
                                                   .text = std::move(text),
                                                   .isWrapText = true,
                                                   .onClose = onClose,
                                                   .tier = DialogTier::Notice,
                                                   .canCloseBeside = false});
    if (dialog)
        SetGuideToOkOnlyDialog(*dialog);
    else
        onClose();
}

// ---- enabling buttons
void FirstGuide::SetTutorialMode() {
    auto* const footer = FooterMenu();
    if (!footer) return;
    footer->SetAllButtonEnableColorChange(false);
    footer->UpdateBadges();
}
// Everything is disabled first, then the one button is enabled again. The hand sits 19 units above
// it and is turned by 180 degrees, so it points down.
void FirstGuide::LeadTo(int footerButton) {
    SetTutorialMode();
    auto* const footer = FooterMenu();
    if (!footer) return;
    footer->SetButtonEnableColorChange(footerButton, true);
    SetGuideEffect(footer->ButtonObject(footerButton), TUTORIAL_OFFSET_FOOTER, 180);
}
void FirstGuide::FinishFirstTips() {
    ResetFirstGuide();
    auto* const footer = FooterMenu();
    if (!footer) return;
    footer->SetAllButtonEnableColorChange(true);
    footer->UpdateBadges();
}
void FirstGuide::Lead(bool& where, bool isOn) {
    // Repeating the current state changes nothing, so a second LeadToStory(true) doesn't touch the
    // footer or the hand. The flag is set before the calls below, which therefore run with the new
    // state.
    if (std::exchange(where, isOn) == isOn) return;
    isOn ? SetTutorialMode() : FinishFirstTips();
    if (auto* const home = MyPageMenu::GetInstance()) home->FollowGuide();
}
void FirstGuide::LeadToStory(bool isOn) { Lead(IsStoryFirstTips, isOn); }
void FirstGuide::LeadToDecks(bool isOn) { Lead(isLedToDecks, isOn); }
}  // namespace quivel
