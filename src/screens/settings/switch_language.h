// Lets the player choose the languages of texts and voices, and smaller pictures. After a change, the caller must
// restart the game.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "game/dialog/dialog_base.h"

namespace quivel {

class SwitchLanguage : public engine::Component {
public:
    // decideCallback: called after confirmation, with whether a language has changed. decideCallbackWhenSameChoice:
    // called if the player presses OK without a change.
    static DialogBase* Create(bool isForceConfirmDialog, bool isTitle, std::function<void(bool)> decideCallback,
                              std::function<void()> decideCallbackWhenSameChoice = {});
    static std::string_view GetDefaultVoiceLanguage(std::string_view languageKey);

    void Fields(engine::Binder&) override;

private:
    void CreateSwitchLanguageDialog(DialogBase&);
    void CreateSwitchTextLanguageDialog();
    void CreateSwitchVoiceLanguageDialog();
    void OpenPicker(std::vector<std::string> texts, int index, std::string_view title, std::function<void(int)> decide);
    void UpdateSelectLanguageLabel();
    bool IsSameCurrentLanguage() const;
    void Decide();
    engine::Ref<engine::Label> _labelSelectTextLanguage, _labelSelectVoiceLanguage;
    engine::Ref<engine::GameObject> _myPageLayoutRoot, _titleLayoutRoot;
    engine::Ref<engine::Toggle> _useSmallResource;
    engine::Ref<engine::Button> textLanguageButton, voiceLanguageButton;
    engine::Ref<DialogBase> _switchLanguageDialog;
    std::string _selectTextLanguage, _selectVoiceLanguage;
    bool isForceConfirmDialog_ = false, isTitle_ = false, _isFirstCallUseSmallResourceToggleChange = true;
    std::function<void(bool)> decided_;
    std::function<void()> keptAll_;
};
}  // namespace quivel
