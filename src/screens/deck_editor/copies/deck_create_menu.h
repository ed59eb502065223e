// The menu to create a deck, and the import of decks from outside the game. Other screens open the menu with
// ShowDeckCreateMenu (screens/shared/deck_create_menu.h).
#pragma once
#include "engine/ui/controls.h"
#include "game/settings/setting_items.h"
#include "net/requests/decks/deck_tasks.h"

namespace quivel {
class DialogBase;

class DeckCreateMenuUI : public engine::Component {
public:
    static constexpr int DECK_CODE_LENGTH_MIN = 4;
    void Init(DialogBase& parentDialog, std::function<void()> chooseClass);
    void Fields(engine::Binder&) override;

    // Takes a deck from outside the game. If it is incomplete or not allowed, the player sees why, and it isn't taken.
    enum class DeckCopyCodeType { QRCode, DeckCode };
    static void OnSuccessCodeDeckInfo(DeckDataFromCode deck, DeckCopyCodeType = DeckCopyCodeType::DeckCode);

private:
    engine::Ref<engine::Button> btnCreateNew, btnCopy, btnDeckCode, btnAutoDeck, btnCamera, btnLibrary;
    engine::Ref<Dialog::Setting::ItemToggle> _foilPreferred, _isPrizePreferred;
};
}  // namespace quivel
