// A dialog with all cards from the opened packs. The rarest come first, and each card appears once with its number.
#pragma once
#include <map>

#include "engine/ui/lists.h"
#include "game/widgets/page_flick.h"
#include "net/requests/shop/pack_tasks.h"
#include "screens/cards/card_creator.h"
#include "screens/cards/card_detail.h"
#include "screens/shop/shared/layout_effect.h"

namespace quivel {
class DialogBase;

class GachaResultBuyCardPack : public engine::Component {  // "UI/layoutParts/PackResult"
public:
    static constexpr int MAX_ROW_IN_PAGE = 2, MAX_COLUMN_RARELITY = 8;
    static constexpr float CARD_SCALE = 0.84f;
    using Page = std::vector<CardPack>;
    // Each rarity starts a new row.
    static std::vector<Page> DivideIntoPages(const std::vector<CardPack>& ordered);

    static DialogBase* Create(const PackOpenDetail&);  // null while an error dialog blocks others
    void ViewCardList(int page);                       // page: from 0
    int PageCount() const { return int(pages_.size()); }

    void Awake() override;
    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void Init(const std::vector<CardPack>&);
    void Turn(int by);
    void LoadCardList(int page);
    void CompleteLoadCard();
    void AddCardObjToGrid(const CardPack&, const CardObjData&);
    void ShowGroups();
    void SetCenterLoading(bool isVisible);
    void HearSwipes(engine::EventListener&);

    std::array<engine::Ref<engine::GameObject>, 4> groups;  // from bronze to legendary
    std::array<engine::Ref<engine::Grid>, 4> grids;
    std::array<engine::Ref<engine::Label>, 4> headings;  // beside the cards
    engine::Ref<engine::GameObject> row1, row2, cardObjPool, dragPanel;
    engine::Ref<engine::Button> m_buttonNext, m_buttonPrev;
    engine::Ref<engine::Label> pageLabel;
    engine::Ref<GachaLayoutEffect> _particleTexture;
    engine::Ref<CardDetailUI> detail_;
    std::unique_ptr<CardCreator> creator_;
    std::vector<Page> pages_;
    std::map<int, std::vector<CardObjData>> loaded_;  // by page; an empty list means that it is loading
    std::map<int, int> numbers_;                      // copies by card id
    PageFlick flick_;
    int currentPage = 0;
    bool isLoadingShown_ = false;
};
}  // namespace quivel
