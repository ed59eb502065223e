// The second step of a draft: the player chooses one of two pairs of cards, until the deck is complete. The server
// decides, so each round starts with the deck and the offer that the owner has by then.
#pragma once
#include <array>
#include <functional>
#include <optional>

#include "engine/ui/controls.h"
#include "game/cardlists/cost_curve.h"
#include "game/formats/class_info.h"
#include "screens/arena/draft/draft_owner.h"
#include "screens/cards/card_creator.h"
#include "screens/shop/opening/show_effects.h"

namespace quivel {
class TwoPickCardSelectBase : public engine::Component {  // "UI/layoutParts/Arena/CardSelect"
public:
    enum PICK_SIDE { LEFT, RIGHT, PICK_SIDE_NUM };
    static constexpr int PICK_CARD_NUM = 2;

    static TwoPickCardSelectBase& Make(engine::GameObject& parent);
    void Init(DraftOwner&, std::function<void()> CardSelectEndAction);
    // For spectators: chooses as if the player had pressed the button. Returns false if the pair isn't on offer yet.
    bool CardDecide(PICK_SIDE);
    int Pick() const { return pick_; }  // number of the current round

    void Update() override {
        if (creator_) creator_->Tick();
    }
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    static constexpr float MOVE_TIME = 0.5f;
    using Self = engine::Ref<TwoPickCardSelectBase>;
    static engine::Routine RunRounds(Self);
    static engine::Routine RunCardOut(Self, PICK_SIDE);
    bool IsComplete() const;
    void ShowLeader();
    void ShowDeck();
    void RequestCards();
    void RunCardIn(std::vector<CardObjData>);
    void AppearCard(CardListTemplate&, PICK_SIDE, int index);
    void OpenCardDetail(int cardId) const;
    void ShowButtons(bool areShown);
    void RemoveData();

    DraftOwner* owner_ = nullptr;
    std::function<void()> CardSelectEndAction_;
    engine::Ref<engine::GameObject> BaseObj, TitlePanel, DeckInfoObjs;
    engine::Ref<engine::Picture> leader_;
    engine::Ref<engine::Button> DeckBtnObj;
    std::array<engine::Ref<engine::Button>, PICK_SIDE_NUM> SelectBtnObjs;
    std::array<engine::Ref<engine::GameObject>, PICK_SIDE_NUM> CardContainer;
    engine::Ref<ClassIconName> className_;
    engine::Ref<engine::Label> DeckTypeNameLabel, cardNum_, followerNum_, spellNum_, amuletNum_;
    engine::Ref<CostCurveUI> CostCurveClass;
    std::vector<CardObjData> cards_;  // the current offer
    std::unique_ptr<CardCreator> creator_;
    std::shared_ptr<ShowEffects> effects_;
    engine::Ref<engine::GameObject> sparks_;  // finished effects; they are removed before the next round
    std::optional<PICK_SIDE> chosen_;
    bool areCardsThere_ = false;
    int pick_ = 0;
    AssetGroup files_;
    std::shared_ptr<void> cover_;
};
}  // namespace quivel
