#include "game/cardlists/cost_curve.h"

#include <algorithm>

#include "engine/tween/tween.h"

namespace quivel {
void CostCurveUI::Build() {
    if (!bars_.empty()) return;
    counts_.assign(std::size_t(m_barNum), 0);
    for (int i = 0; i < m_barNum; ++i) {
        auto& bar = i ? engine::AddChild(*original->Parent(), *original) : *original;
        bar.SetLocalPosition(original->LocalPosition() + engine::Vec3(m_barWidth * float(i), 0, 0));
        bars_.push_back({bar.At("cost").GetComponent<engine::Label>(), bar.At("count").GetComponent<engine::Label>(),
                         bar.GetComponentInChildren<engine::ProgressBar>(true)});
        bars_.back().cost->text = std::to_string(i + m_minCost) + (i == m_barNum - 1 ? "⁺" : "");
        ShowCount(std::size_t(i));
    }
    m_barAdditiveEffect->gameObject().SetActive(false);
}
void CostCurveUI::ShowCount(std::size_t bucket) {
    bars_[bucket].count->text = std::to_string(counts_[bucket]);
    bars_[bucket].gauge->SetValue(float(counts_[bucket]) / float(m_maxBarValue));
}
void CostCurveUI::Refresh(std::span<const int> cardIds) {
    Build();
    std::ranges::fill(counts_, 0);
    for (std::size_t i = 0; i < bars_.size(); ++i) ShowCount(i);
    for (int const id : cardIds) Add(id, false);
}
void CostCurveUI::ChangeValue(int amount, int cardId, bool isAnimated) {
    Build();
    auto const master = CardMaster::GetInstance(_cardMasterId);
    auto const* card = master ? master->GetCardParameterFromId(cardId) : nullptr;
    if (!card) return;
    auto const bucket = std::size_t(std::min(std::max(card->Cost, m_minCost), m_barNum) - m_minCost);
    counts_[bucket] += amount;
    if (!isAnimated) return ShowCount(bucket);

    auto const& bar = bars_[bucket];
    float const beyond = float(counts_[bucket] + amount) / float(m_maxBarValue);
    auto& flash = m_barAdditiveEffect->gameObject();
    flash.SetActive(true);
    bar.gauge->SetValue(beyond);
    m_barAdditiveEffect->SetValue(beyond);
    flash.SetPosition(bar.gauge->gameObject().Position());
    if (auto* look = flash.GetComponentInChildren<engine::Widget>(true)) {
        look->alpha = 0.8f;
        engine::tween::AlphaTo(look->gameObject(), {.to = 0, .time = 0.4f});
    }
    auto& count = bar.count->gameObject();
    engine::tween::Stop(count);
    engine::tween::AlphaTo(count, {.to = 0, .time = 0.2f});
    engine::tween::ScaleTo(
        count, {.vector = engine::Vec3(1.2f), .time = 0.2f, .onComplete = [self = engine::Ref(this), bucket] {
                    if (!self) return;
                    self->ShowCount(bucket);
                    auto& number = self->bars_[bucket].count->gameObject();
                    number.SetLocalScale(engine::Vec3(0.8f));
                    engine::tween::ScaleTo(number, {.vector = engine::Vec3(1), .time = 0.2f});
                    engine::tween::AlphaTo(number, {.to = 1, .time = 0.2f});
                }});
}
void CostCurveUI::Fields(engine::Binder& b) {
    b("m_maxBarValue", m_maxBarValue), b("m_barNum", m_barNum), b("m_minCost", m_minCost), b("m_barWidth", m_barWidth);
    b("original", original), b("barAdditiveEffect", m_barAdditiveEffect);
}
}  // namespace quivel
