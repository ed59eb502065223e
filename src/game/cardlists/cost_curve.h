// A small chart of the costs of a deck's cards.
#pragma once
#include <span>
#include <vector>

#include "engine/ui/controls.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
class CostCurveUI : public engine::Component {
public:
    // the number of cards for a full bar; the number of bars; the cost of the first bar
    int m_maxBarValue = 15, m_barNum = 8, m_minCost = 1;
    float m_barWidth = 25;

    void Initialize(CardMaster::CardMasterId cardMasterId) { _cardMasterId = cardMasterId; }
    void Refresh(std::span<const int> cardIds = {});
    void Add(int cardId, bool isAnimated) { ChangeValue(1, cardId, isAnimated); }
    void Sub(int cardId, bool isAnimated) { ChangeValue(-1, cardId, isAnimated); }
    void ChangeValue(int amount, int cardId, bool isAnimated);
    int CountOf(int bucket) const { return counts_[std::size_t(bucket)]; }

    void Fields(engine::Binder&) override;

private:
    struct Bar {
        engine::Ref<engine::Label> cost, count;
        engine::Ref<engine::ProgressBar> gauge;
    };
    void Build();
    void ShowCount(std::size_t bucket);
    engine::Ref<engine::GameObject> original;
    engine::Ref<engine::ProgressBar> m_barAdditiveEffect;
    std::vector<Bar> bars_;
    std::vector<int> counts_;
    CardMaster::CardMasterId _cardMasterId = CardMaster::CardMasterId::Default;
};
}  // namespace quivel
