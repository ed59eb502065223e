// Leads a newcomer through home by the hand: all but one button are grey, and a finger points at that one. First to his
// gifts, then to his first card pack, and on his first visit to the story. Other screens go on where home has ended.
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
    static constexpr int TUTORIAL_DIALOG_DEPTH = 3000;
    static constexpr engine::Vec3 TUTORIAL_OFFSET_FOOTER{0, 19, 0};  // above a button of the footer
    static FirstGuide* Get();                                        // home's; none without a home

    static bool IsFirstGuid();  // the first steps aren't over
    bool IsStoryFirstTips = false, isLedToDecks = false;

    void LoadHand();  // it may come later than it is asked for
    // One at a time. rotation: in degrees; at 0 it points up.
    void SetGuideEffect(engine::GameObject& parent, engine::Vec3 localPosition, float rotation);
    // At the button of that name in it, if there is one; so far aside, its words stay free.
    void PointAt(engine::GameObject& part, std::string_view name, float aside);
    void ResetFirstGuide();  // nothing is pointed at

    // With one button, which must be pressed; the finger points at it. onClose comes in any case.
    void OpenDialogForTutorial(std::string title, std::string text, std::function<void()> onClose);
    void SetGuideToOkOnlyDialog(DialogBase&);

    void SetTutorialMode();         // nothing in the footer
    void FinishFirstTips();         // everything again
    void LeadTo(int footerButton);  // only that one
    void LeadToStory(bool isOn);    // until he has opened the story
    void LeadToDecks(bool isOn);    // until he has opened them, or left the tab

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
