// What the deck viewer offers for decks of others: which cards the player lacks, what those cost, and a copy of his own.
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
    // Before its cards are there. isIntroduction: the game shows the deck, not another player.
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
    bool _isEnableShortageCardVisible = false, IsConventionDeckIntroduction = false;
};

// Which cards a copy takes, and whether it becomes a deck for a rotation.
class DeckIntroductionCopyDialog : public engine::Component {
public:
    // Its first button copies. None while a blocking error is up.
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

// Finds an empty place among the player's decks and opens the editor there with a copy of this one.
void CopyIntoOwnDecks(const DeckData& deck, bool isToMyRotation);
}  // namespace quivel
