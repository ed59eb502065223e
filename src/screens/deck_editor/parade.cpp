#include "screens/deck_editor/parade.h"

#include <algorithm>
#include <cmath>

#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/input/picking.h"

namespace quivel {
using engine::Vec3;

// How hard it is to carry a card, from 0 to 1.
static float WeightOf(const CardObject& card) { return std::clamp(float(card.Card().Cost - 1) * 0.25f, 0.f, 1.f); }

// ---- the row
float ParadeRow::FromMiddle(float x) const {
    constexpr float halfScreen = 569;
    return (gameObject().Parent()->LocalPosition().x + x) / halfScreen;
}
Vec3 ParadeRow::GetPositionAtIndex(int idx) const {
    auto place = CardSelectListUI_Positioning::GetPositionAtIndex(idx);
    float const side = FromMiddle(place.x);
    place.y -= drop * side * side;
    auto const& object = Cards()[std::size_t(idx)];
    if (auto* const card = object ? object->GetComponent<CardObject>() : nullptr)
        place.y += lift * (1 - 2 * WeightOf(*card)) + (idx % 2 ? lift : -lift) / 2;
    return place;
}
void ParadeRow::LateUpdate() {
    if (float const now = gameObject().Parent()->LocalPosition().x; std::exchange(scrolled_, now) != now) StartAnim();
    CardSelectListUI_Positioning::LateUpdate();
    auto const time = engine::World::Get().clock().time;
    for (auto const& card : Cards()) {
        auto* const shown = card ? card->GetComponent<CardObject>() : nullptr;
        if (!shown || shown->IsWaitingRotateAnimation()) continue;
        int const own = shown->Card().SortIndex;
        float const held = float(own * 7 % 5 - 2) * 0.4f;  // nobody holds a card exactly upright
        float const sway = 0.5f * float(std::sin(time * 2.5 + own));
        card->SetLocalEuler({0, 0, held + sway - tilt * FromMiddle(card->LocalPosition().x)});
    }
}
// A card's face has this height already, but not its back and its area for touches.
void ParadeRow::Stretch(CardObject& card) const {
    auto& object = card.gameObject();
    object.GetComponent<engine::Widget>()->height = cardHeight;
    object.GetComponent<engine::BoxCollider>()->size.y = float(cardHeight);
    if (auto* const back = object.Find("Sleeve")) back->GetComponent<engine::Picture>()->height = cardHeight - 10;
}
void ParadeRow::Fields(engine::Binder& b) {
    b("cardHeight", cardHeight), b("drop", drop), b("tilt", tilt), b("lift", lift);
}

// ---- the carriers
// Each class has ten poses, from those who play with a card to those who break down, and two carriers for each. A card's
// weight allows five of the poses.
static constexpr int POSES = 10, CHOICE = 5;

void Carriers::Lift(CardObject& card, int classId) {
    auto* carriers = card.gameObject().GetComponentInChildren<Carriers>(true);
    if (!carriers) {
        auto& object = engine::MakeTemplate("UI/layoutParts/CardCarriers", &card.gameObject());
        object.SetLayer(card.gameObject().layer, true);
        object.SetActive(true);
        carriers = object.GetComponent<Carriers>();
        carriers->card_ = card;
    }
    card.gameObject().GetComponentInParent<ParadeRow>()->Stretch(card);
    carriers->Dress(classId);
}
void Carriers::Dress(int classId) {
    classId_ = classId;
    auto const atlas = engine::LoadResource<engine::Atlas>("Atlas/DeckCarriers_" + std::to_string(classId));
    int const lightest = card_ ? int(std::lround(WeightOf(*card_) * (POSES - CHOICE))) : 0;
    int place = place_;
    for (auto* const one : gameObject().Children()) {
        int const number = place / CHOICE % 2 * POSES + lightest + place % CHOICE + 1;
        auto const show = [&](engine::GameObject& part, std::string const& kind) {
            auto& sprite = part.NeedComponent<engine::Sprite>();
            sprite.atlas = atlas;
            sprite.spriteName = kind + std::to_string(number);
            sprite.flip = place % 3 ? engine::Sprite::Flip::None : engine::Sprite::Flip::Horizontally;
        };
        show(*one, "carrier_");
        show(*one->Find("hands"), "hands_");
        ++place;
    }
}
// When a card joins or leaves the row, the carriers stay and hand the others on. So neighbours always look different.
void Carriers::KeepPlace() {
    auto* const row = card_->gameObject().GetComponentInParent<ParadeRow>();
    if (!row) return;  // the card is dragged
    auto const& cards = row->Cards();
    auto const own = std::ranges::find(cards, &card_->gameObject(), [](auto const& card) { return card.Get(); });
    if (own == cards.end()) return;
    int const place = int(own - cards.begin());
    if (std::exchange(place_, place) != place) Dress(classId_);
}
void Carriers::LateUpdate() {
    if (card_) KeepPlace();
    constexpr float pi = 3.14159f;
    float const weight = card_ ? WeightOf(*card_) : 0;
    double const steps = engine::World::Get().clock().time * (1.8 - 0.8 * weight);
    double phase = place_ * 0.7;  // nobody is in step
    for (auto* const one : gameObject().Children()) {
        auto place = one->LocalPosition();
        auto const swing = float(std::sin(steps * pi + phase));
        phase += 1.3;
        place.y = step * (1 - 0.7f * weight) * std::abs(swing);
        one->SetLocalPosition(place);
        one->SetLocalEuler({0, 0, 1.5f * swing});
    }
}
void Carriers::Fields(engine::Binder& b) { b("step", step); }
}  // namespace quivel
