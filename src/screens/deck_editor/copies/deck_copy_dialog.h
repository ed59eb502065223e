// Asks before a deck is copied, and what of it.
#pragma once
#include <vector>

#include "game/decks/deck_data.h"
#include "game/formats/class_info.h"
#include "game/settings/setting_items.h"

namespace quivel {
class DialogBase;

class DeckCopyDialog : public engine::Component {
public:
    // Its first button copies. None while a blocking error is up.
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

// Premium cards first, cards with another picture first: the server keeps both.
void SetUpPreferences(Dialog::Setting::ItemToggle& foil, Dialog::Setting::ItemToggle& prize);
}  // namespace quivel
