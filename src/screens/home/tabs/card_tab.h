// Home's fifth tab: the player's decks by format, and the collection.
#pragma once
#include "engine/ui/lists.h"
#include "masterdata/cards/format.h"
#include "screens/home/tabs/panel_tab.h"

namespace quivel {
class MyPageItemCard final : public MyPagePanelItem {
public:
    void Initialize(MyPageMenu& parent) override;
    void Show(bool skipCardAnimation) override;
    void OnClose() override;
    // Public because HomePlaces::DeckMenu hands it to IntoMenu. It must therefore work without a
    // press on the card before it.
    void GoToCardDeck();  // opens the menu of formats
    void Fields(engine::Binder&) override;

private:
    static bool IsEnableSpecialFormat(Format);
    static bool HasDeckIntroduction(bool isSpecialFormatOpen);
    void SetupDeckMenu();
    void OnPushDeckButton();
    void LeadToDecks();
    void OnPushCardListButton();
    engine::Ref<MyPageCardPanel> _deckButton, _cardListButton;
    engine::Ref<engine::GameObject> _deckEditMenuRoot;
    engine::Ref<engine::Grid> formats;
    // Each opens the deck list for one format, except _deckIntroductionButton, which opens the
    // introduction. SetupDeckMenu shows or hides the last four and leaves the first two alone.
    engine::Ref<engine::Button> _deckRotationButton, _deckUnlimitedButton, _deckPreRotationButton, _deckCrossoverButton,
        _deckMyRotationButton, _deckIntroductionButton;
    engine::Ref<engine::Label> _preReleaseTimeLimitLabel;
};
}  // namespace quivel
