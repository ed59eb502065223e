#include "battle/view/combat/struck_figure.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/core/world.h"

namespace battle {
using engine::GameObject, engine::Picture, engine::Ref, engine::Vec2, engine::Vec3;

namespace {
struct Struck : engine::Component {
    static constexpr float bends = 0.05f, hangs = 0.4f, returns = 0.25f;  // seconds
    static constexpr float tilts = 20, tumbles = 12;                      // degrees, at once and while it hangs
    static constexpr float flies = 40;                                    // how far meanwhile, in the table's units
    Vec3 weapon{0};
    float away = 1;  // -1: it is pushed to the left
    std::vector<Ref<GameObject>> hidden;

    void Begin() {
        picture_ = gameObject().GetComponent<Picture>();
        rest_ = gameObject().LocalPosition();
        for (auto& object : hidden)
            if (object) object->SetActive(false);
        // In its picture, it looks to the right. Parents may mirror it.
        mirrored_ = gameObject().LossyScale().x < 0 ? -1.0f : 1.0f;
        size_ = Vec2(picture_->mainTexture->width, picture_->mainTexture->height);
        LateUpdate();
    }
    void LateUpdate() override {
        float const bent = std::clamp(age_ / bends, 0.0f, 1.0f), hung = std::clamp(age_ / hangs, 0.0f, 1.0f);
        float const back = std::clamp((age_ - hangs) / returns, 0.0f, 1.0f), stays = 1 - back * back * (3 - 2 * back);
        age_ += engine::World::Get().clock().deltaTime;
        if (back > 0) ShowHidden();
        auto& object = gameObject();
        object.SetLocalPosition(rest_);
        object.SetLocalEuler(Vec3(0));
        if (back == 0) touched_ = PlaceOnBody();
        static constexpr float pushes = 0.2f, reaches = 0.24f;  // parts of its width and height
        auto const& solid = picture_->mainTexture->solid;
        picture_->dent = {.at = touched_,
                          .push = {pushes * size_.x * solid.width * bent * stays * away * mirrored_, 0},
                          .reach = reaches * size_.y * solid.height};
        object.SetLocalEuler({0, 0, -away * mirrored_ * (tilts * bent + tumbles * hung) * stays});
        Vec3 const apart =
            weapon + Vec3(away * flies * hung, 0, 0) - object.TransformPoint({picture_->dent.Moved(touched_), 0});
        object.SetPosition(object.Position() + Vec3(Vec2(apart) * stays, 0));
        object.SetPosition(object.Position() - Vec3(0, AboveScreen() * stays, 0));
    }
    void OnDisable() override { ShowHidden(); }
    // At its legs, away from the blow. It moves with the figure.
    Vec3 PlaceOfNumber() const {
        static constexpr float part = 0.16f;  // of its height
        // From the weapon: beside the star there, even if the figure is narrow, but not at the end of a long tail
        static constexpr float nearest = 205, farthest = 330;
        auto const& texture = *picture_->mainTexture;
        auto const& slice = texture.slices[std::size_t(part * float(texture.slices.size()))];
        float const edge = slice.x + (away * mirrored_ > 0 ? slice.width : 0),
                    height = texture.solid.y + part * texture.solid.height;
        Vec3 at = gameObject().TransformPoint({(Vec2(edge, height) - 0.5f) * size_, 0});
        at.x = weapon.x + away * std::clamp(away * (at.x - weapon.x), nearest, farthest);
        return at;
    }

private:
    // Returns how far its head is above the screen's upper edge.
    float AboveScreen() const {
        static constexpr float margin = 12, step = 100;  // units of the interface, and of the table
        auto const* const battle = ShownBattle::GetIns();
        if (!battle) return 0;
        CameraAtRest const rest(battle->_battleCamera.get());
        Vec3 top = gameObject().Position();
        for (auto const& part : picture_->mainTexture->slices)
            for (float const x : {part.x, part.x + part.width}) {
                Vec3 const at = gameObject().TransformPoint({(Vec2(x, part.y + part.height) - 0.5f) * size_, 0});
                if (at.y > top.y) top = at;
            }
        auto const heightOf = [&](Vec3 at) { return battle->Scene.BattleCamera->WorldToScreenPoint(at).y; };
        float const over = heightOf(top) + margin * PixelsOfUnit() - engine::ScreenSize().y;
        return over <= 0 ? 0 : over * step / (heightOf(top) - heightOf(top - Vec3(0, step, 0)));
    }
    // At the weapon's height, but neither at its feet nor at its head. The blow lifts it.
    Vec2 PlaceOnBody() const {
        static constexpr float lowest = 0.22f, highest = 0.42f;  // parts of its height
        static constexpr float lifts = 150;                      // in the table's units
        static constexpr float inside = 0.14f;  // of its width there, because arms and legs reach further
        auto const& texture = *picture_->mainTexture;
        auto const& solid = texture.solid;
        float const height = gameObject().InverseTransformPoint(weapon - Vec3(0, lifts, 0)).y / size_.y + 0.5f,
                    part = std::clamp((height - solid.y) / solid.height, lowest, highest);
        auto const& slice = texture.slices[std::size_t(part * float(texture.slices.size()))];
        bool const isLeftEdge = away * mirrored_ > 0;
        return (Vec2(slice.x + slice.width * (isLeftEdge ? inside : 1 - inside), solid.y + part * solid.height) -
                0.5f) *
               size_;
    }
    void ShowHidden() {
        for (auto& object : std::exchange(hidden, {}))
            if (object) object->SetActive(true);
    }
    Ref<Picture> picture_;
    Vec3 rest_{0};
    Vec2 touched_{0}, size_{0};  // in the picture's units
    float mirrored_ = 1, age_ = 0;
};
}  // namespace

std::optional<Vec3> PlaceOfNumberOn(const BattleCardView& hit) {
    auto const* const struck = hit.GameObject->GetComponentInChildren<Struck>();
    return struck ? std::optional(struck->PlaceOfNumber()) : std::nullopt;
}
void BendAround(Picture& figure, Vec3 weapon, bool isPushedRight, std::vector<Ref<GameObject>> hidden) {
    auto& struck = figure.gameObject().AddComponent<Struck>();
    struck.weapon = weapon;
    struck.away = isPushedRight ? 1.0f : -1.0f;
    struck.hidden = std::move(hidden);
    struck.Begin();
}
}  // namespace battle
