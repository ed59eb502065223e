// One card large, with all that it does, above whatever was open: its texts and the help with their words, its evolved
// side, the cards it brings along, and the others of the list it was chosen from.
//     CardDetailUI::Open({.cardIds = ids, .cardId = id, .OnClose = [] { … }});
#pragma once
#include <functional>
#include <map>
#include <vector>

#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"
#include "game/formats/format_behavior.h"
#include "game/sound/se_type.h"
#include "game/widgets/page_flick.h"
#include "screens/cards/card_make.h"
#include "screens/cards/card_voices.h"
#include "screens/cards/front_window.h"

namespace quivel {
struct CardDetailOptions {
    std::vector<int> cardIds;    // to be paged through
    int cardId = 0;              // the first one to be shown
    std::map<int, int> numbers;  // copies of each; without them, what the player has
    bool IsShowFlavorTextButton = true, IsShowEvolutionButton = true;
    bool IsShowVoiceButton = true;
    bool IsShowFavoriteButton = false, IsShowCraftButtons = false, IsShowPremiumCardConversionButton = false;
    bool IsPopularityVote = false;  // everything can be seen, also of cards that the player doesn't have
    CardMaster::CardMasterId cardMasterId = CardMaster::CardMasterId::Default;
    std::shared_ptr<const IFormatBehavior>
        formatBehaviorForCardPoolChange;  // whose cards count, in place of the player's
    std::function<void()> OnClose, OnChangeCardFavoriteState, OnCardNumChange;
    std::function<void(std::vector<int>& cardIds, int cardId)>
        BeforeTurn;                                      // the list may have changed; the card stays in it
    std::function<void(int cardId)> OnDetailCardUpdate;  // another one is shown
};

class CardDetailUI : public engine::Component {
public:
    static CardDetailUI* Open(CardDetailOptions);  // none while a blocking error is up
    void CloseDefault(bool playSe);                // or only the enlarged view
    int CardId() const { return card_ ? card_->CardId : 0; }
    bool IsEnableShowDetail() const;  // nothing moves or loads
    bool IsRelationCardViewing() const { return isRelated_; }
    bool IsEvolCard() const { return _isEvolCard; }

    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void Wire();
    void ShowCardDetail(int cardId, bool isUpdateRelation);  // as soon as its picture is there
    void SetCardDetail(int cardId, bool isUpdateRelation);
    void PlayOpening();
    void Turn(int by);
    void UpdatePlace(int cardId);
    int GetPossessionCardNum(bool isIncludingSpotCard) const;
    bool IsSeen() const { return options_.IsPopularityVote || GetPossessionCardNum(true) > 0; }

    void UpdateCardImage();
    void UpdateCardText();
    bool HasCraftPanel() const { return options_.IsShowCraftButtons && !isRelated_; }
    void FitTextView();
    void UpdateCardNum();
    void UpdateButtonState();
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

    struct TextBlock {  // of one form
        engine::Ref<engine::GameObject> root;
        engine::Ref<engine::Label> title, values, text;
        void Show(std::string_view title, std::string_view values, std::string_view text) const;
    };
    engine::Ref<engine::GameObject> cardRoot, backView, board, _cardNumRoot, _cardSetLabelRoot, _cardVoiceLabelRoot,
        viewBack;
    engine::Ref<engine::Label> DialogTitleLabel, nameLabel, classLabel, tribeLabel, _cardNumLabel, _cardSetValueLabel,
        _cardVoiceValueLabel, introductionLabel, CardIntroductionButtonLabel, evolutionButtonLabel, favoriteMark;
    engine::Ref<engine::Picture> classSign;
    engine::Ref<engine::Button> closeButton, LeftButton, RightButton, CardIntroductionButton, evolutionButton,
        RelationCardButton, RelationBackButton, _favoriteButton, _premiumCardConversionButton, QuestionMark,
        voiceButton;
    engine::Ref<CardCraftPanel> _craftPanel;
    engine::Ref<engine::ScrollView> textView;
    engine::Ref<engine::Table> textTable;
    TextBlock normal_, evolved_;

    CardDetailOptions options_;
    FrontWindow place_;
    AssetGroup files_;
    CardVoiceManager voices_;
    engine::Ref<CardListTemplate> face_;
    engine::Ref<engine::GameObject> ViewCardObject;  // the enlarged copy
    const CardParameter* card_ = nullptr;
    std::shared_ptr<CardMaster> master_;  // that the card belongs to
    std::size_t place = 0;                // in the list
    std::vector<int> _relationCardIds;
    int _originalCardId = 0, _relationIndex = 0;
    bool isRelated_ = false, _isEvolCard = false, _isShowCardAblityText = true, isCardViewMode = false;
    float addedTextRoom_ = 0;
    bool isTrading_ = false;               // until its lights have flown
    double readyAt_ = 0, favoriteAt_ = 0;  // until then, taps are ignored
    PageFlick flick_;
};
}  // namespace quivel
