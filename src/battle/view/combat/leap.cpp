#include "battle/view/combat/leap.h"

#include <algorithm>
#include <cmath>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/free_figure.h"
#include "battle/view/combat/hidden_auras.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/tween/tween.h"
#include "game/game_assets.h"

namespace battle {
using engine::GameObject, engine::Ref, engine::Vec3;
namespace tween = engine::tween;

namespace {
struct LeapingFigure : engine::Component {
    // In the card's units: how high it jumps, how tall it may become, and how much higher it is before it strikes.
    static constexpr float hop = 34, tallest = 540, lifts = 40;
    static constexpr float swingTime = 0.08f, timeAfterHit = 0.2f;  // seconds
    static constexpr float drawsBack = 15, overshoots = 7;          // degrees, before and after it has struck
    static constexpr float bends = 0.16f;      // how far its head is before its feet, as a part of its height
    static constexpr float stretches = 0.14f;  // towards its target, by this part of its size
    static constexpr float tumbles = 32;       // degrees, when it was hit

    void Begin(BattleCardView& attacker, BattleCardView& target, FreeFigure& figure, const Leap& leap) {
        view_ = attacker, target_ = target, figure_ = figure, leap_ = leap;
        middle_ = figure.Middle();
        size_ = std::min(leap.grows, tallest / figure.Height());
        RaiseDust(attacker);
        auras_.HideInRows(attacker.Battle());
        auras_.Hide([&](const GameObject& followed) {  // only a leader who is hit stays in sight
            auto const* const card = target.Battle().FindCard(&followed);
            return card && card->IsClass() && card != &target.Card();
        });
    }
    // It flies to its target with its weapon raised, and then strikes.
    void Update() override {
        age_ += engine::World::Get().clock().deltaTime;
        // These go from 0 to 1, one after the other.
        float const there = std::min(age_ / (leap_.there - swingTime), 1.0f);
        float const swing = std::clamp((age_ - leap_.there) / swingTime + 1, 0.0f, 1.0f);
        float const back = std::clamp((age_ - leap_.there - leap_.stay) / leap_.back, 0.0f, 1.0f);
        if (back == 1 || !view_ || !figure_ || view_->GetForm() != BattleCardView::Form::InPlay) return Land();
        ChangePose(swing > 0 && back == 0);
        float const stays = 1 - back * back * (3 - 2 * back);
        float const far = there * there * (3.2f * there - 2.2f) * stays;  // below 0 at first: it takes a run-up
        float const inAir = std::sin(3.1415927f * (back > 0 ? back : there));
        float const sinceBlow = std::max(age_ - leap_.there, 0.0f);
        float const past = std::exp(-12 * sinceBlow) * std::cos(22 * sinceBlow);  // 1 when it strikes, then it settles
        float const struck = swing * swing, raised = there * (1 - struck);
        float const leans = leap_.side * (leap_.degrees * struck + overshoots * struck * past - drawsBack * raised);
        if (!IsHit()) figure_->Bend(bends * (struck * (1 + past / 2) - raised) * stays);
        auto const turned = engine::FromEuler({0, 0, leans * stays + tumble_ * inAir}),
                   atGoal = engine::FromEuler({0, 0, leap_.side * leap_.degrees * there * stays});
        float const size = 1 + (size_ - 1) * there * stays, longer = stretches * struck * past * stays;
        Vec3 const fromFeet(0, size * figure_->Height() / 2, 0);  // they stay where they are while it swings
        Vec3 const at = glm::mix(middle_, leap_.place, far) + Vec3(0, hop * inAir + lifts * raised, 0) +
                        (IsHit() ? Vec3(0) : turned * fromFeet - atGoal * fromFeet);
        Vec3 const scale = size * Vec3(1 + longer, 1 - longer / 2, 1);
        gameObject().SetLocalPosition(at - turned * (scale * figure_->Middle()));
        gameObject().SetLocalRotation(turned);
        gameObject().SetLocalScale(scale);
    }
    void FallBack() {
        leap_.stay = std::min(leap_.stay, std::max(age_ - leap_.there, 0.0f) + timeAfterHit);
        tumble_ = RightOfTarget() > 0 ? -tumbles : tumbles;
    }
    Vec3 FromStand() const { return gameObject().TransformPoint(middle_) - view_->GameObject->TransformPoint(middle_); }
    float RightOfTarget() const {  // how far; below 0 if it leaps from the left
        return gameObject().TransformPoint(middle_).x - (target_ ? target_->CardWrapObject().Position().x : 0);
    }
    bool IsAt(const BattleCardView& target) const { return target_.Get() == &target; }
    bool Strikes() const { return strikes_ && !IsHit(); }
    Weapon WeaponWhenItHasStruck() const {
        auto const turned = engine::FromEuler({0, 0, leap_.side * leap_.degrees});
        Vec3 const fromMiddle = turned * (size_ * (figure_->Tip(bends) - figure_->Middle()));
        return {gameObject().Parent()->TransformPoint(leap_.place + fromMiddle), figure_->Shown().gameObject()};
    }
    void End() {
        auras_.Show();
        if (auto const figure = std::exchange(figure_, {})) figure->Return();
        gameObject().Destroy();
    }
    void OnDisable() override { End(); }

private:
    // It stays where the figure has left its card.
    static void RaiseDust(const BattleCardView& attacker) {
        static constexpr int belowNumbers = 5;
        auto& card = attacker.CardWrapObject();
        auto& dust = GameObject::Create("Dust", &card);
        dust.SetLayer(card.layer, false);
        dust.SetLocalPosition({0, -52, 0});
        auto& picture = dust.AddComponent<engine::Picture>();
        picture.mainTexture = quivel::GameAssets::Load<engine::Texture>("Effect/Images/Textures/cmn_card_attack_1");
        picture.depth = belowNumbers;
        picture.SetSize(200, 81);
        tween::ScaleFrom(dust, {.vector = Vec3(0.3f), .time = 0.3f});
        tween::AlphaTo(dust, {.to = 0, .time = 0.25f, .delay = 0.3f, .onComplete = [dust = Ref(dust)] {
                                  if (dust) dust->Destroy();
                              }});
    }
    bool IsHit() const { return tumble_ != 0; }
    void ChangePose(bool strikes) {
        if (IsHit()) return;  // KnockOver shows how it falls
        if (std::exchange(strikes_, strikes) == strikes) return;
        if (strikes)
            figure_->Strike(*view_);
        else
            figure_->Stand();
    }
    void Land() {
        End();
        // Otherwise it would fall when it is played again.
        bool const isInPlay = view_ && view_->GameObject && view_->GetForm() == BattleCardView::Form::InPlay;
        if (isInPlay && IsHit()) KnockOver(*view_);
    }
    Ref<BattleCardView> view_, target_;
    Ref<FreeFigure> figure_;
    HiddenAuras auras_;
    Leap leap_{};
    Vec3 middle_{0};  // of the figure on its stand
    float age_ = 0, size_ = 1;
    float tumble_ = 0;  // in degrees, while it returns; 0: it wasn't hit
    bool strikes_ = false;
};
}  // namespace

static LeapingFigure* LeapingFrom(const BattleCardView& view) {
    return view.GameObject ? view.GameObject->GetComponentInChildren<LeapingFigure>() : nullptr;
}
bool LeapOut(BattleCardView& attacker, BattleCardView& target, const Leap& leap) {
    if (auto* const earlier = LeapingFrom(attacker)) earlier->End();
    auto& card = *attacker.GameObject;
    auto& object = GameObject::Create("Leap", &card);
    object.SetLayer(card.layer, false);
    object.AddComponent<engine::Panel>().depth = leap.order;
    auto* const figure = FreeFigure::StepOff(attacker, object, 0);
    if (!figure) {
        object.Destroy();
        return false;
    }
    object.AddComponent<LeapingFigure>().Begin(attacker, target, *figure, leap);
    return true;
}
bool IsLeaping(const BattleCardView& view) { return LeapingFrom(view); }
Vec3 FigureFromStand(const BattleCardView& view) {
    auto const* const leaping = LeapingFrom(view);
    return leaping ? leaping->FromStand() : Vec3(0);
}
int SideOfRival(const BattleCardView& view) {
    if (auto const* const leaping = LeapingFrom(view)) return leaping->RightOfTarget() < 0 ? 1 : -1;
    for (auto const* figure : engine::FindComponents<LeapingFigure>())
        if (figure->IsAt(view)) return figure->RightOfTarget() < 0 ? -1 : 1;
    return 0;
}
std::optional<Weapon> WeaponAt(const BattleCardView& target) {
    for (auto const* figure : engine::FindComponents<LeapingFigure>())
        if (figure->IsAt(target) && figure->Strikes()) return figure->WeaponWhenItHasStruck();
    return {};
}
void KnockBack(const BattleCardView& hit) {
    if (auto* const leaping = LeapingFrom(hit)) leaping->FallBack();
}
}  // namespace battle
