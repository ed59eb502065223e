/*
 * Flies a second camera from low and far away to the resting place of the battle's camera. Begin
 * finds the point on the table to look at and calls Show(0), so the view is right before the first
 * Update. Update then turns the age into a part from 0 to 1 for Show, and at 1 it brings back the
 * hidden objects and destroys the flight's own object.
 */
#include "battle/view/opening/stage_flight.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/core/world.h"

namespace battle {
using engine::Camera, engine::GameObject, engine::Ref, engine::Vec3;

namespace {
struct StageFlight : engine::Component {
    static constexpr float TIME = 3.4f, TABLE_HEIGHT = 20, FARTHEST = 2100;
    static constexpr float FIRST_ANGLE = -81, MORE_SKY = 7;  // degrees; -90 is horizontal

    void Begin(const GameObject& stage, const Camera& camera, Vec3 position, Vec3 angles) {
        battleCamera_ = camera;
        restAngles_ = angles;
        // Brings the angle near FIRST_ANGLE: 330 becomes -30, so the pitch runs from -81 to -30
        // and not the long way to 330.
        if (restAngles_.x > 180) restAngles_.x -= 360;
        Vec3 const down = Way(restAngles_.x);
        // Distance along the line of sight to the table's plane. From z = -980 with angle 0 it is
        // (20 + 980) / 1 = 1000. The resting view mustn't be horizontal, because down.z would be
        // 0.
        nearest_ = (TABLE_HEIGHT - position.z) / down.z;
        middle_ = position + down * nearest_;
        Collect(stage);
        Show(0);
    }
    void Update() override {
        age_ += engine::World::Get().clock().deltaTime;
        float const t = std::min(age_ / TIME, 1.0f);
        if (battleCamera_)  // it fits each new shape of the window
            gameObject().GetComponent<Camera>()->fieldOfView = battleCamera_->fieldOfView;
        Show(t * t * (3 - 2 * t));
        if (t < 1) return;
        for (auto& hidden : aloft_)
            if (hidden) hidden->SetActive(true);
        gameObject().Destroy();
    }

private:
    static Vec3 Way(float degrees) {
        float const angle = glm::radians(degrees);
        return {0, -std::sin(angle), std::cos(angle)};
    }
    void Collect(const GameObject& object) {
        for (auto* child : object.Children()) {
            if (child->tag == "Page") pages_.emplace_back(child);
            if (child->tag == "Aloft") {
                aloft_.emplace_back(child);
                child->SetActive(false);
            }
            Collect(*child);
        }
    }
    void Show(float part) {  // starts low and far away, then rises and comes closer
        // The distance shrinks fast at first, while the angle changes slowly. With part 0.5 and
        // nearest_ 1000, risen is about 0.35 and left is 0.25, so the distance is 750 + 525 =
        // 1275.
        float const risen = part * std::sqrt(part), left = (1 - part) * (1 - part);
        float const angle = glm::mix(FIRST_ANGLE, restAngles_.x, risen);
        gameObject().SetPosition(middle_ - Way(angle) * glm::mix(nearest_, FARTHEST, left));
        // The extra tilt fades with the rise, from -81 - 7 = -88 degrees to exactly the resting
        // angles.
        auto const facing = engine::FromEuler({angle - MORE_SKY * (1 - risen), restAngles_.y, restAngles_.z});
        gameObject().SetRotation(facing);
        for (auto& page : pages_)
            if (page) page->SetRotation(facing);
    }
    Ref<const Camera> battleCamera_;
    std::vector<Ref<GameObject>> pages_, aloft_;
    Vec3 restAngles_{0}, middle_{0};
    float nearest_ = 0, age_ = 0;
};
}  // namespace

void BeginStageFlight(GameObject& stage, const Camera& camera, Vec3 restPosition, Vec3 restAngles) {
    auto& eye = GameObject::Create("flight", &stage);
    auto& view = eye.AddComponent<Camera>();
    view.cullingMask = camera.cullingMask;
    view.depth = camera.depth + 0.5f;  // drawn after the battle's camera, so it covers it
    view.fieldOfView = camera.fieldOfView;
    view.nearClipPlane = camera.nearClipPlane, view.farClipPlane = camera.farClipPlane;
    view.clearFlags = Camera::Clear::SolidColor;
    view.backgroundColor = camera.backgroundColor;
    eye.AddComponent<StageFlight>().Begin(stage, camera, restPosition, restAngles);
}
}  // namespace battle
