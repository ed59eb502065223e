// Shows one card in detail, above everything that is open: its texts, help for keywords, its evolved side and its
// related cards. The player can page through the list from which the card was opened.
//     CardDetailUI::Open({.cardIds = ids, .cardId = id, .OnClose = [] { … }});
#pragma once
#include <functional>
#include <map>
#include <vector>

#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/formats/format_behavior.h"
#include "game/sound/se_type.h"
#include "game/widgets/page_flick.h"
#include "screens/cards/card_host.h"
#include "screens/cards/card_make.h"
#include "screens/cards/card_voices.h"
#include "screens/cards/front_window.h"
#include "screens/cards/large_card.h"

namespace quivel {
struct CardDetailOptions {
    std::vector<int> cardIds;    // the player can page through these
    int cardId = 0;              // shown first
    std::map<int, int> numbers;  // copies in the shown deck, by card id; if empty, the copies that the player owns
    bool IsShowFlavorTextButton = true, IsShowEvolutionButton = true;
    bool IsShowVoiceButton = true;
    bool IsShowFavoriteButton = false, IsShowCraftButtons = false, IsShowPremiumCardConversionButton = false;
    bool IsPopularityVote = false;  // shows everything, even for cards that the player doesn't own
    CardMaster::CardMasterId cardMasterId = CardMaster::CardMasterId::Default;
    // If set, copies are counted by these rules instead of the player's collection.
    std::shared_ptr<const IFormatBehavior> formatBehaviorForCardPoolChange;
    std::function<void()> OnClose, OnChangeCardFavoriteState, OnCardNumChange;
    // Lets the caller update the list, which must still contain the card.
    std::function<void(std::vector<int>& cardIds, int cardId)> BeforeTurn;
    std::function<void(int cardId)> OnDetailCardUpdate;  // called when another card is shown
};

class CardDetailUI : public engine::Component {
public:
    static CardDetailUI* Open(CardDetailOptions);  // null while an error dialog blocks others
    void CloseDefault(bool playSe);                // closes the enlarged view first, if it is open
    int CardId() const { return card_ ? card_->CardId : 0; }
    bool IsEnableShowDetail() const;  // false while something moves or loads
    bool IsRelationCardViewing() const { return isRelated_; }
    bool IsEvolCard() const { return _isEvolCard; }

    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void Wire();
    void ShowCardDetail(int cardId, bool isUpdateRelation);  // waits until the card's picture is loaded
    void SetCardDetail(int cardId, bool isUpdateRelation);
    void PlayOpening();
    void Turn(int by);
    void UpdateIndex(int cardId);
    int GetPossessionCardNum(bool isIncludingSpotCard) const;
    bool HasCraftPanel() const { return options_.IsShowCraftButtons && !isRelated_; }
    bool IsSeen() const { return options_.IsPopularityVote || GetPossessionCardNum(true) > 0; }

    void UpdateCardImage();
    void UpdateFacts();
    bool IsFollower() const { return CardBasePrm::IsFollowerCard(card_->CharType); }
    bool CanShowBothForms() const;
    std::string_view Story() const { return _isEvolCard ? card_->EvoDescription() : card_->Description(); }
    void UpdateCardText();
    void ShowRules();
    void ShowIntroduction();
    void ShowStory();
    struct FormWidths {
        static constexpr int Whole = 590;
        int unevolved, evolved;
    };
    std::vector<FormWidths> PossibleWidths() const;
    float ArrangeRules(int letters, FormWidths);
    void MergeCommonRules() const;
    void PlaceNumbers(FormWidths) const;
    struct PageHeights {
        static constexpr float Gap = 28, Ornament = 40;
        float rules = 0, story = 0, notes = 0;
        float Sum() const { return rules + story + notes; }
    };
    void FitPage(std::vector<std::string> notes);
    void CenterRules() const;
    void PlaceOnPage(const PageHeights&);
    void UpdateCardNum();
    void UpdateButtonState();
    void ArrangeTray() const;
    void OnClickEvolutionButton();
    void OpenKeywords();
    engine::Routine ArrangeTexts();

    void OnPushRelationCardButton();
    void OnPushRelationBackButton();
    void OnOpenCardViewMode();
    void CloseCardViewMode();
    void ChangeFavoriteState();
    bool IsAbleToCraft() const;
    bool IsAbleToDestruct() const { return GetPossessionCardNum(false) > 0; }
    void AskToTrade(bool isCrafting);
    void Trade(bool isCrafting);
    engine::Routine ShowTrade(bool isCrafting);
    void AskToConvert();
    void Convert(bool isFavorite);
    engine::Routine ShowConversion(int premium);
    static double Now();
    static void PlaySe(SeType);

    struct TextBlock {  // texts of the normal or the evolved form
        engine::Ref<engine::GameObject> root, heading;
        engine::Ref<engine::Widget> area;  // invisible: keeps the room that the table must leave for this form
        engine::Ref<engine::Label> title, attack, life, text;
        void Show(std::string_view text) const;  // without a heading, for cards that have only one form
        void Show(std::string_view title, int attack, int life, std::string_view text) const;
        float Wrap(int width) const;  // returns the height of heading and text
        void CenterText(int width) const;
    };
    engine::Ref<engine::GameObject> cardRoot, page, _cardNumRoot, _cardSetLabelRoot, _cardVoiceLabelRoot, tribeRoot,
        viewBack, rules, story, ornament, pageHead, pageFoot, ether;
    engine::Ref<engine::Label> DialogTitleLabel, nameLabel, classLabel, tribeLabel, cardNumCaption, _cardNumLabel,
        _cardSetValueLabel, _cardVoiceValueLabel, introductionLabel, CardIntroductionButtonLabel, evolutionButtonLabel,
        favoriteMark, storyLabel, notesLabel, kindLabel, traitsLabel, rarityLabel;
    engine::Ref<engine::Picture> classSign;
    engine::Ref<engine::Sprite> board, ground, notesLine, raritySign, tray;
    engine::Ref<CardHost> host_;
    engine::Ref<engine::Button> closeButton, LeftButton, RightButton, CardIntroductionButton, evolutionButton,
        RelationCardButton, RelationBackButton, _favoriteButton, _premiumCardConversionButton, QuestionMark,
        voiceButton;
    engine::Ref<CardCraftPanel> _craftPanel;
    engine::Ref<engine::ScrollView> textView;
    engine::Ref<engine::Table> textTable, facts;
    TextBlock normal_, evolved_;

    CardDetailOptions options_;
    FrontWindow window_;
    AssetGroup files_;
    CardVoiceManager voices_;
    engine::Ref<LargeCard> face_;
    engine::Ref<engine::GameObject> ViewCardObject;  // the enlarged card
    const CardParameter* card_ = nullptr;
    std::shared_ptr<CardMaster> master_;  // the master that contains the card
    std::size_t index_ = 0;               // in the list of cards
    std::vector<int> _relationCardIds;
    int _originalCardId = 0, _relationIndex = 0;
    bool isRelated_ = false, _isEvolCard = false, _isShowCardAblityText = true, isCardViewMode = false;
    bool isTrading_ = false;               // until the animation of making or breaking up ends
    double readyAt_ = 0, favoriteAt_ = 0;  // taps are ignored until these times
    PageFlick flick_;
};
}  // namespace quivel
