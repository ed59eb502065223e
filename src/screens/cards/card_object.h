// One card in an area of a card screen, with its number of copies. It lies face down until its face is loaded. Taps and
// drags arrive at its object (EventListener).
#pragma once
#include <memory>

#include "game/formats/format_behavior.h"
#include "screens/cards/card_creator.h"

namespace quivel {
struct CardLook {  // the templates of a card's face, and of what is said about the card
    std::string_view face = CardListTemplate::USUAL, info = "UI/layoutParts/CardUseInfo";
    int tagHeight = CardListTemplate::TagHeight;  // of what hangs below the frame
    int aside = 0;                                // how far the area for touches reaches beyond each side
};
// On screens with two lists: copies that were taken, and copies that can still be taken. The name is inside the frame.
inline constexpr CardLook CHOSEN_CARD{"Prefab/Cards/ChosenCard", "UI/layoutParts/ChosenUseInfo", 0},
    STOCK_CARD{"Prefab/Cards/StockCard", "UI/layoutParts/StockUseInfo", 30, 15};

struct CardObjectOptions {
    float scale = 1;
    std::shared_ptr<const IFormatBehavior> rules;  // count the copies
    bool isDisplaySpotCardNum = false;             // shows the number of spot cards separately,
    bool isHideZeroSpotCardNum = false;            // unless it is 0
    bool isNonPossessionCard = false;              // represents copies that the player doesn't own
    CardLook look;
};

// Lies over a card: a text, a dark cover if no further copy can be taken, and a frame if the card is selected.
class CardUseInfo : public engine::Component {
public:
    engine::Ref<engine::Widget> Info, BlackoutPanel, Cursor;
    engine::Ref<engine::Label> Text;
    void Fields(engine::Binder& b) override {
        b("Info", Info), b("Text", Text), b("BlackoutPanel", BlackoutPanel), b("Cursor", Cursor);
    }
};

class CardObject : public engine::Component {
public:
    static constexpr float FADE_DURATION = 0.18f, ROTATE_DURATION = 0.125f, SCALE_DURATION = 0.1f, SELECT_SCALE = 1.06f,
                           INFO_FADE = 0.3f;
    static constexpr int Width = 150, Height = 200;
    static CardObject& Create(engine::GameObject& parent, int cardId, CardObjectOptions);

    int CardId() const { return data_.ids; }
    const CardParameter& Card() const { return *card_; }
    const CardObjectOptions& Options() const { return options_; }
    bool IsNonPossessionCard() const { return options_.isNonPossessionCard; }
    void SetNonPossession(bool);

    // ---- copies: the player's own, and spot cards
    int MainCardNum() const { return main_; }
    int SubCardNum() const { return sub_; }
    int TotalCardNum() const { return main_ + sub_; }
    void SetNum(int main, int sub);
    void VisibleCardNumLabel(bool isVisible);

    // ---- face and back
    bool IsAttachedCardObjData() const { return bool(data_.face); }
    void AttachCardObjData(CardObjData);
    CardObjData Detach();  // gives up its face
    CardListTemplate* Face() const { return data_.face.Get(); }
    const AssetGroup& Files() const { return data_.files; }
    void ShowSleeve(engine::Texture*);
    void TakeOffSleeve();
    bool IsVisibleSleeve() const { return _sleeve && _sleeve->ActiveSelf(); }
    void RotateAnim(float delay, std::function<void()> on90Degree);
    bool IsWaitingRotateAnimation() const { return isTurning_; }

    // ---- marks and numbers on the card
    struct Use {  // for cards of the collection while a deck is edited
        int haveNum = 0, haveNumWithFoil = 0, usedNum = 0, usedNumWithFoil = 0, sameKindNumMax = 3;
        bool isMaintenance = false;
    };
    void UpdateCardInfo(const Use&);
    void UpdateCardInfoDestruct(int haveNum, int destructNum, bool isMaintenance, bool isOnlySpotCard);
    void SetCardToMaintenance();
    void SetCardToBanCard();
    void UpdateSameKindNumMaxCard(bool isOverNum);
    void HideCardInfo();
    void AttachColorShader();  // grey for cards that the player doesn't own
    void AttachRedShader();

    void ChangeSelectingState(bool isSelect);
    void ActiveCursorEffect(bool isActive);
    bool IsVisibleCursorEffect() const { return _info && _info->Cursor->gameObject().ActiveSelf(); }

    void OnDestroy() override { data_.Destroy(); }

private:
    CardUseInfo& Info();
    void ShowInfo(std::string text);
    void FadeInfo(bool isShown);
    void Darken(bool isDark);
    void UpdateCardNumLabel();
    void Raise(bool isRaised);
    CardObjectOptions options_;
    CardObjData data_;
    std::shared_ptr<CardMaster> master_;
    const CardParameter* card_ = nullptr;
    int main_ = 0, sub_ = 0;
    bool isTurning_ = false, isNumShown_ = true, isInfoShown_ = false, isRaised_ = false;
    engine::Ref<engine::GameObject> _sleeve;
    engine::Ref<CardUseInfo> _info;
};
}  // namespace quivel
