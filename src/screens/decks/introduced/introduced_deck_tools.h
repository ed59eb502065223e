// Tools of the deck viewer for decks of others: they show the missing cards and their cost, and copy the deck.
#pragma once
#include <map>

#include "engine/ui/controls.h"
#include "game/decks/deck_data.h"
#include "game/settings/setting_items.h"

namespace quivel {
class DialogBase;
class UICardList;

class IntroducedDeckTools : public engine::Component {
public:
    // Call this before the cards are shown. isIntroduction: the game recommends the deck, so it isn't from another
    // player.
    static void Offer(UICardList&, bool isIntroduction);
    bool IsEnableShortageCardVisible() const { return _isEnableShortageCardVisible; }
    void Fields(engine::Binder&) override;

private:
    void UpdateShortageRedEther();
    void SetShortageCardVisible(bool visible);
    void OnClickDeckCopy();

    engine::Ref<UICardList> list_;
    engine::Ref<engine::Button> _copyButton, _redEtherOffButton, _redEtherOnButton;
    engine::Ref<engine::GameObject> _redEtherRoot;
    engine::Ref<engine::Label> _useRedEther, _haveRedEther, _redEtherState;
    std::map<int, int> _shortageBasicCardIdList;  // missing copies by base card
    bool _isEnableShortageCardVisible = false;
    bool IsConventionDeckIntroduction = false;  // the game recommends the deck
};

// Asks which versions of the cards to copy, and whether to make a deck for a custom rotation.
class DeckIntroductionCopyDialog : public engine::Component {
public:
    // The first button starts the copy. Returns null while an error dialog blocks others.
    static DialogBase* Create(const DeckData& deck, bool isIntroduction);
    bool IsCopyToMyRotation() const;
    void Fields(engine::Binder&) override;

private:
    static constexpr float GRID_Y_WITH_MY_ROTATION = -15, HINT_Y_WITH_MY_ROTATION = 53;
    bool DisplayCopyToMyRotation() const;
    void SetUp();
    engine::Ref<engine::Label> _labelCopyConfirm, _labelHint;
    engine::Ref<Dialog::Setting::ItemToggle> _copyToMyRotation, _premium, _prize;
    engine::Ref<engine::Grid> _grid;
    bool IsMyRotationDeck = false, IsDisableMyRotation = false;
};

// Opens the editor with a copy of this deck at the player's first empty place.
void CopyIntoOwnDecks(const DeckData& deck, bool isToMyRotation);
}  // namespace quivel
