// Asks what to copy before a deck is copied.
#pragma once
#include <vector>

#include "game/decks/deck_data.h"
#include "game/formats/class_info.h"
#include "game/settings/setting_items.h"

namespace quivel {
class DialogBase;

class DeckCopyDialog : public engine::Component {
public:
    // The first button starts the copy. Returns null while an error dialog blocks others.
    static DialogBase* CreateDeckCopyDialog(const DeckData& source, bool canCopySubClass, bool canCopyLook = true);
    void SetText(std::string text) { _textLabel->text = std::move(text); }
    void Fields(engine::Binder& b) override {
        b("textLabel", _textLabel), b("selectClassInfo", _selectClassInfo),
            b("sleeveAndLeaderSkinToggle", _sleeveAndLeaderSkinToggle);
        b("subClassToggle", _subClassToggle);
    }

private:
    engine::Ref<engine::Label> _textLabel;
    engine::Ref<ClassInfoParts> _selectClassInfo;
    engine::Ref<Dialog::Setting::ItemToggle> _sleeveAndLeaderSkinToggle, _subClassToggle;
};

// Toggles to prefer premium cards and cards with alternative art. The server stores both.
void SetUpPreferences(Dialog::Setting::ItemToggle& foil, Dialog::Setting::ItemToggle& prize);
}  // namespace quivel
