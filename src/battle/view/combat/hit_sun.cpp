#include "battle/view/combat/hit_sun.h"

#include <optional>
#include <utility>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/bystanders.h"
#include "battle/view/combat/empty_card.h"
#include "battle/view/combat/leap.h"
#include "battle/view/loaded_effects.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"

namespace battle {
using engine::Ease, engine::Vec2, engine::Vec3;
namespace tween = engine::tween;

namespace {
struct BehindFigure : engine::Component {
    static constexpr float toRival = 35, toBodies = 90;  // where followers meet
    engine::Ref<const BattleCardView> hit;
    std::optional<Weapon> weapon;            // if there is one, the burst stays at its end
    engine::Ref<engine::GameObject> impact;  // seen as long as the weapon
    void OnEnable() override {
        side_ = float(SideOfRival(*hit));
        bodies_ = hit->Card().IsUnit() ? toBodies : 0;
        Update();
    }
    void Update() override {
        if (impact && weapon && !weapon->in) impact->SetActive(false);
        if (weapon)
            gameObject().SetPosition(weapon->place);
        else if (hit && hit->GameObject)
            gameObject().SetPosition(hit->CardWrapObject().Position() + FigureFromStand(*hit) +
                                     Vec3(toRival * side_, bodies_, 0));
    }

private:
    float side_ = 0, bodies_ = 0;
};
}  // namespace

HitSun::~HitSun() {
    if (object_) object_->Destroy();
}
Vfx HitSun::Load(const std::shared_ptr<HitSun>& sun) {
    return MakeVfx<WaitLoadEffectVfx>("cmn_card_hit_sun", [sun](engine::GameObject& object) { sun->object_ = object; });
}
void HitSun::Burst(const BattleCardView& hit) {
    static constexpr float bursts = 0.12f, closes = 0.15f;
    static constexpr int belowHands = 97;
    // An attacker that is hit falls back to its stand at once, so its burst is small and short.
    bool const isAttacker = IsLeaping(hit);
    float const stays = isAttacker ? 0.08f : 0.3f;
    auto* const sun = object_ ? object_->Find("Sun") : nullptr;
    if (!sun) return;
    LendTexture(*object_, *sun);
    bool const isLeader = hit.Card().IsClass();
    // Without a fight, such as after a spell, the stage isn't dark. Several may be hit at once, and the hand stays in sight.
    bool const isInFight = IsInFight(hit);
    auto& depth = sun->NeedComponent<engine::Panel>().depth;
    if (isLeader)
        depth = hit.CardTemplate().CardPanel->depth - 1;
    else if (!isInFight)
        depth = belowHands;
    auto* const light = object_->Find("Light");
    if (light && isInFight && !isAttacker) {
        light->SetActive(true);
        tween::ScaleFrom(*light, {.vector = Vec3(0.3f), .time = bursts});
        tween::AlphaTo(*light, {.to = 0, .time = closes, .delay = bursts + stays});
    }
    if (!isAttacker && SideOfRival(hit)) AddEmptyCard(hit, *sun);  // a skill may hit others at the same time
    float const size = isAttacker ? 0.6f : !isInFight ? (hit.IsPlayer() ? 0.72f : 0.6f) : isLeader ? 1.1f : 1.15f;
    auto& place = object_->NeedComponent<BehindFigure>();
    place.hit = hit;
    place.weapon = WeaponAt(hit);
    auto* const impact = object_->Find("Impact");
    if (impact && place.weapon) {
        static constexpr float onLeader = 0.7f;  // the face stays visible
        place.impact = *impact;
        impact->SetActive(true);
        impact->SetLocalScale(Vec3(isLeader ? onLeader : 1));
        tween::ScaleFrom(*impact, {.vector = Vec3(0.3f), .time = bursts / 2});
        tween::AlphaTo(*impact, {.to = 0, .time = closes, .delay = bursts + stays});
    }
    object_->SetActive(true);
    if (place.weapon) {  // then it lies behind both fighters
        static constexpr float aboveWeapon = 110;
        Vec3 const weapon = place.weapon->place, leader = hit.CardWrapObject().Position();
        sun->SetPosition(isLeader ? Vec3(Vec2(weapon + leader) / 2.0f, weapon.z) : weapon + Vec3(0, aboveWeapon, 0));
    }
    sun->SetLocalScale(Vec3(0.5f * size));
    tween::ScaleTo(*sun, {.vector = Vec3(size), .time = bursts, .ease = Ease::OutBack});
    tween::RotateTo(
        *sun,
        {.vector = {0, 0, SideOfRival(hit) > 0 ? -24 : 24}, .time = bursts + stays + closes, .ease = Ease::OutCubic});
    tween::ScaleTo(*sun, {.vector = Vec3(0.2f),
                          .time = closes,
                          .delay = bursts + stays,
                          .ease = Ease::InQuad,
                          .onComplete = [object = std::exchange(object_, {})] {
                              if (object) object->Destroy();
                          }});
}
}  // namespace battle
