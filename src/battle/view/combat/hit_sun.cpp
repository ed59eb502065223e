#include "battle/view/combat/hit_sun.h"

#include <utility>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/leap.h"
#include "battle/view/loaded_effects.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"

namespace battle {
using engine::Ease, engine::Vec3;
namespace tween = engine::tween;

namespace {
struct BehindFigure : engine::Component {
    static constexpr float toRival = 60, toBodies = 80;  // where followers meet
    engine::Ref<const BattleCardView> hit;
    void OnEnable() override { side_ = float(SideOfRival(*hit)), Update(); }
    void Update() override {
        if (hit && hit->GameObject)
            gameObject().SetPosition(hit->CardWrapObject().Position() + FigureFromStand(*hit) +
                                     Vec3(toRival * side_, hit->Card().IsUnit() ? toBodies : 0, 0));
    }

private:
    float side_ = 0;
};
}  // namespace

HitSun::~HitSun() {
    if (object_) object_->Destroy();
}
Vfx HitSun::Load(const std::shared_ptr<HitSun>& sun) {
    return MakeVfx<WaitLoadEffectVfx>("cmn_card_hit_sun", [sun](engine::GameObject& object) { sun->object_ = object; });
}
void HitSun::Burst(const BattleCardView& hit) {
    static constexpr float bursts = 0.12f, stays = 0.3f, closes = 0.2f;
    auto* const sun = object_ ? object_->Find("Sun") : nullptr;
    if (!sun) return;
    LendTexture(*object_, *sun);
    bool const isLeader = hit.Card().IsClass();
    if (isLeader) sun->NeedComponent<engine::Panel>().depth = hit.CardTemplate().CardPanel->depth - 1;
    float const size = isLeader ? 1.3f : 1.05f;
    object_->NeedComponent<BehindFigure>().hit = hit;
    object_->SetActive(true);
    sun->SetLocalScale(Vec3(0.5f * size));
    tween::ScaleTo(*sun, {.vector = Vec3(size), .time = bursts, .ease = Ease::OutBack});
    tween::RotateTo(*sun, {.vector = {0, 0, 24}, .time = bursts + stays + closes, .ease = Ease::OutCubic});
    tween::ScaleTo(*sun, {.vector = Vec3(0.2f),
                          .time = closes,
                          .delay = bursts + stays,
                          .ease = Ease::InQuad,
                          .onComplete = [object = std::exchange(object_, {})] {
                              if (object) object->Destroy();
                          }});
}
}  // namespace battle
