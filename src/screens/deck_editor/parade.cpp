#include "screens/deck_editor/parade.h"

#include <algorithm>
#include <cmath>

#include "engine/core/templates.h"
#include "engine/core/world.h"

namespace quivel {
using engine::Vec3;

// ---- the row
float ParadeRow::FromMiddle(float x) const {
    constexpr float halfScreen = 569;
    return (gameObject().Parent()->LocalPosition().x + x) / halfScreen;
}
Vec3 ParadeRow::GetPositionAtIndex(int idx) const {
    auto place = CardSelectListUI_Positioning::GetPositionAtIndex(idx);
    float const side = FromMiddle(place.x);
    place.y -= drop * side * side;
    return place;
}
void ParadeRow::LateUpdate() {
    if (float const now = gameObject().Parent()->LocalPosition().x; std::exchange(scrolled_, now) != now) StartAnim();
    CardSelectListUI_Positioning::LateUpdate();
    for (auto const& card : Cards()) {
        auto* const shown = card ? card->GetComponent<CardObject>() : nullptr;
        if (shown && !shown->IsWaitingRotateAnimation())
            card->SetLocalEuler({0, 0, -tilt * FromMiddle(card->LocalPosition().x)});
    }
}
void ParadeRow::Fields(engine::Binder& b) { b("drop", drop), b("tilt", tilt); }

// ---- the carriers
static constexpr int LOOKS = 6;  // of each class's carriers

void Carriers::Lift(CardObject& card, int classId) {
    auto* carriers = card.gameObject().GetComponentInChildren<Carriers>(true);
    if (!carriers) {
        auto& object = engine::MakeTemplate("UI/layoutParts/CardCarriers", &card.gameObject());
        object.SetLayer(card.gameObject().layer, true);
        object.SetActive(true);
        carriers = object.GetComponent<Carriers>();
        carriers->card_ = card;
    }
    carriers->Dress(classId, card.Card().SortIndex);  // so that neighbours look different
}
void Carriers::Dress(int classId, int first) {
    for (int look = first; auto* const one : gameObject().Children())
        one->GetComponent<engine::Sprite>()->spriteName =
            "carrier_" + std::to_string(classId) + "_" + std::to_string(look++ % LOOKS + 1);
}
void Carriers::FollowCopies() {
    auto const all = gameObject().Children();
    int const shown = std::clamp(card_->TotalCardNum(), 1, int(all.size()));
    for (int i = 0; i < int(all.size()); ++i) {
        auto& one = *all[std::size_t(i)];
        one.SetActive(i < shown);
        one.SetLocalPosition({apart * (float(i) - float(shown - 1) / 2), one.LocalPosition().y, 0});
    }
}
void Carriers::LateUpdate() {
    if (card_) FollowCopies();
    constexpr float stepsPerSecond = 1.6f, pi = 3.14159f;
    auto const time = engine::World::Get().clock().time;
    double phase = card_ ? card_->gameObject().LocalPosition().x : 0;  // neighbours aren't in step
    for (auto* const one : gameObject().Children()) {
        auto place = one->LocalPosition();
        place.y = step * float(std::abs(std::sin(time * stepsPerSecond * pi + phase++)));
        one->SetLocalPosition(place);
    }
}
void Carriers::Fields(engine::Binder& b) { b("apart", apart), b("step", step); }
}  // namespace quivel
