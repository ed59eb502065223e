// All cards that were in the packs, in a dialog: the rarest first, each once with its number.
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
    // Each rarity begins a row.
    static std::vector<Page> DivideIntoPages(const std::vector<CardPack>& ordered);

    static DialogBase* Create(const PackOpenDetail&);  // none while a blocking error is up
    void ViewCardList(int page);                       // from 0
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

    std::array<engine::Ref<engine::GameObject>, 4> groups;  // bronze to legend
    std::array<engine::Ref<engine::Grid>, 4> grids;
    std::array<engine::Ref<engine::Label>, 4> headings;  // beside their cards
    engine::Ref<engine::GameObject> row1, row2, cardObjPool, dragPanel;
    engine::Ref<engine::Button> m_buttonNext, m_buttonPrev;
    engine::Ref<engine::Label> pageLabel;
    engine::Ref<GachaLayoutEffect> _particleTexture;
    engine::Ref<CardDetailUI> detail_;
    std::unique_ptr<CardCreator> creator_;
    std::vector<Page> pages_;
    std::map<int, std::vector<CardObjData>> loaded_;  // by page; empty: on its way
    std::map<int, int> numbers_;                      // of copies
    PageFlick flick_;
    int currentPage = 0;
    bool isLoadingShown_ = false;
};
}  // namespace quivel
