// Cards with their numbers, eight to a page, for dialogs that ask about them.
#pragma once
#include <map>

#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"
#include "game/widgets/page_flick.h"
#include "screens/cards/card_detail.h"

namespace quivel {
class CardSelectListConfirmPagerView : public engine::Component {
public:
    static constexpr int CARD_NUM_PER_PAGE = 8;
    static constexpr float CARD_SCALE = 0.7f;
    using Copies = std::map<int, int>;  // by card id

    // detail: options for showing a tapped card.
    void Init(Copies cards, CardMaster::CardMasterId, CardDetailOptions detail);
    void DecrementCardNum(int cardId, int num);  // a card without copies disappears from its page
    void IncrementCardNum(int cardId, int num);  // adds the card again if it had disappeared
    const Copies& DictCardIdNum() const { return _dictCardIdNum; }
    int PageCount() const { return std::max(1, (int(order_.size()) + CARD_NUM_PER_PAGE - 1) / CARD_NUM_PER_PAGE); }

    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    void Sort();
    void CreateFaces();
    void HearSwipes(engine::EventListener&);
    void Turn(int by);
    void ViewCardList(int page);  // page: from 0
    void ShowIndicators();
    void ShowDetail(int cardId);
    const CardParameter* Card(int id) const { return master_ ? master_->GetCardParameterFromId(id) : nullptr; }

    engine::Ref<engine::Button> _buttonNext, _buttonPrev;
    engine::Ref<engine::GameObject> _pagingDragPanel;
    engine::Ref<engine::Grid> _gridCardList, indicators;
    engine::Ref<engine::Sprite> _indicatorBase;
    std::vector<engine::Ref<engine::Sprite>> _indicatorList;
    std::map<int, engine::Ref<CardListTemplate>> faces_;
    std::vector<int> order_;  // card ids in the order of the pages
    Copies _dictCardIdNum;
    std::shared_ptr<CardMaster> master_;
    CardDetailOptions detail_;
    engine::Ref<CardDetailUI> _cardDetailUI;
    AssetGroup files_;
    int _currentPage = 0;
    PageFlick flick_;
    bool _isInit = false;
};
}  // namespace quivel
