// The areas of the deck editor: the deck above, and below it the collection for its format.
#pragma once
#include "screens/cards/card_areas.h"
#include "screens/deck_editor/deck_save.h"

namespace quivel {
class CardBundleController : public CardBundleControllerBase {
public:
    struct Deck {
        std::string DeckName;
        int DeckId = 1;
        bool IsNewDeck = false;
        DeckRules rules;
        int rawSkinId = 0;
        bool isRandomLeaderSkin = false;
        std::vector<int> leaderSkinIdList;
        std::int64_t sleeveId = DeckData::DEFAULT_SLEEVE_ID;
        std::shared_ptr<ConventionDeckList> conventionDeckList;
    };
    using CardBundleControllerBase::CardBundleControllerBase;
    Deck deck;

    engine::Event<void()> OnCreateDeckSleeve, OnCreateDeckCard;  // called when card backs, or faces, are shown
    engine::Event<void(bool isBuilt)> OnCreateAutoDeck;          // isBuilt: false if the deck didn't change
    engine::Event<void(int cardId)> OnInsertDeckCard, OnRemoveDeckCard;

    void Setup(Deck newDeck, std::vector<int> cards);  // IsReady is set when everything is loaded
    static constexpr float NoLimit = std::numeric_limits<float>::max();
    // cardRotateDelayTimeMax: seconds until the last card turns over.
    void LoadDeckCard(std::vector<int> idList, bool isSkipSameDeckCheck = false,
                      float cardRotateDelayTimeMax = NoLimit);
    bool CreateDeckAddCard(const std::vector<int>& addIdList);  // returns false if the deck would be too large
    void ChangeCraftMode(bool isCraft);
    void CreateAutoDeck(bool forceClear);
    void SaveDeck(bool needsClearSkin, std::function<void(bool isUsable, const AchievedInfo&)> onSaved);
    void DisplayAttentionMessageOnRestrictedCard();
    void UpdateCardDisplay();

    int InsertToSelectionArea(CardObject& card) override;
    int RemoveFromSelectionArea(CardObject& card) override;
    void UpdateCardInfo(CardObject&) override;
    int GetSelectableCardNum(int cardId) const override;
    void AccordCardInfoInSelectionArea() override;

protected:
    void OnCreateSelectionEachCard(CardObject&) override;

private:
    int MostCopies(const CardParameter&) const;
    std::shared_ptr<bool> alive_ = std::make_shared<bool>(true);
};
}  // namespace quivel
