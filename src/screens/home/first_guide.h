// Guides a new player through home: only one button is enabled, and a hand points at it. It leads to the gifts, to the
// first card pack, and on the first visit to the story. Other screens continue the guide from there.
#pragma once
#include <functional>
#include <string>

#include "engine/core/component.h"
#include "framework/assets/resources_manager.h"

namespace quivel {
class DialogBase;
class Footer;

class FirstGuide : public engine::Component {
public:
    static constexpr engine::Vec3 TUTORIAL_OFFSET_FOOTER{0, 19, 0};  // above a button of the footer
    static FirstGuide* Get();                                        // null while home isn't open

    static bool IsFirstGuid();  // the tutorial isn't finished
    bool IsStoryFirstTips = false, isLedToDecks = false;

    void LoadHand();  // loads the hand in the background
    // Shows the hand at one place. rotation: in degrees; at 0 it points up.
    void SetGuideEffect(engine::GameObject& parent, engine::Vec3 localPosition, float rotation);
    // Points at the button of this name in `part`, if there is one. aside: distance that keeps the button's text
    // visible.
    void PointAt(engine::GameObject& part, std::string_view name, float aside);
    void ResetFirstGuide();  // hides the hand

    // Opens a dialog whose only button must be pressed. The hand points at it. onClose is always called.
    void OpenDialogForTutorial(std::string title, std::string text, std::function<void()> onClose);
    void SetGuideToOkOnlyDialog(DialogBase&);

    void SetTutorialMode();         // disables the whole footer
    void FinishFirstTips();         // enables everything again
    void LeadTo(int footerButton);  // enables only this button
    void LeadToStory(bool isOn);    // until the player has opened the story
    void LeadToDecks(bool isOn);    // until the player has opened the decks or left the tab

private:
    static Footer* FooterMenu();
    void Lead(bool& where, bool isOn);
    void ShowHand();
    engine::Ref<engine::GameObject> FirstGuidEffect, hand_, target_;
    engine::Vec3 place_{0};
    float rotation_ = 0;
    bool isAsked_ = false;
    AssetGroup files_;
};
}  // namespace quivel
