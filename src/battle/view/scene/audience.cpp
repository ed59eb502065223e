// The audience before the stage. It hops, more so in the player's turn. At attacks it cheers, and the blow lights it.
#include <algorithm>
#include <cmath>
#include <vector>

#include "battle/model/side/battle_player_base.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/core/game_object.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/render/scene_renderer.h"
#include "stage_tint.h"

namespace battle {
using engine::GameObject, engine::Ref, engine::Vec3;

namespace {
float Smooth(float t) {
    t = std::clamp(t, 0.0f, 1.0f);
    return t * t * (3 - 2 * t);
}

struct Audience : engine::Component {
    static constexpr float Calm = 0.1f, Eager = 0.4f, Cheering = 1;  // values of `joy`
    static constexpr float ArmsDown = 300;                           // how far lowered arms are below raised ones

    struct Spectator {
        Ref<GameObject> whole, arms;
        Vec3 place, armsRaised;  // where it sits, and where its raised arms are
    };
    struct Lit {
        Ref<engine::SpriteRenderer> picture;
        engine::Color color;  // in full light
        float nearness;       // to the middle of the stage, from 0 to 1
    };
    std::vector<Spectator> spectators;
    std::vector<Lit> pictures;
    float joy = Calm;
    float beat = 0;  // the time of all movements, which runs faster with more joy

    void Start() override {
        for (auto* picture : gameObject().GetComponentsInChildren<engine::SpriteRenderer>(true))
            pictures.push_back({*picture, picture->color, Nearness(*picture)});
        for (auto* whole : gameObject().Children()) {
            if (auto* arms = whole->Find("arms"))
                spectators.push_back({whole, arms, whole->LocalPosition(), arms->LocalPosition()});
        }
    }
    void Update() override {
        float const step = engine::World::Get().clock().deltaTime;
        joy += std::clamp(JoyNow() - joy, -0.4f * step, 6 * step);
        beat += (1.5f + 4 * joy) * step;
        for (std::size_t i = 0; i < spectators.size(); ++i) Move(spectators[i], 2.4f * float(i));
        Light();
    }
    static float Nearness(const engine::SpriteRenderer& picture) {
        static constexpr float dark = 1400;  // how far from the middle
        return 1 - Smooth(std::abs(picture.gameObject().Parent()->LocalPosition().x) / dark);
    }
    void Light() const {
        static constexpr float inTheDark = 0.2f, farAway = 0.7f;
        auto const* const battle = ShownBattle::GetIns();
        float const blow = battle ? ShadeOfFight(*battle) : 0;
        for (auto const& [picture, color, nearness] : pictures) {
            float const light = std::lerp(inTheDark, std::lerp(farAway, 1.0f, nearness), blow);
            if (picture) picture->color = color * engine::Color{light, light, light};
        }
    }
    /** The value that `joy` approaches. */
    static float JoyNow() {
        auto const* const battle = ShownBattle::GetIns();
        if (!battle) return Calm;
        if (IsFightShown(*battle)) return Cheering;
        auto const& player = battle->GetBattle().BattlePlayer;
        return player && player->IsSelfTurn ? Eager : Calm;
    }
    /** phase: differs for each, so that they don't move alike. */
    void Move(Spectator const& who, float phase) const {
        if (!who.whole || !who.arms) return;
        who.whole->SetLocalPosition(who.place + Vec3(0, (4 + 26 * joy) * std::abs(std::sin(beat + phase)), 0));
        who.whole->SetLocalEuler({0, 0, (2 + 4 * joy) * std::sin(beat / 2 + phase)});

        float const raised = Smooth(3 * joy - 1.6f);
        who.arms->SetActive(raised > 0.05f);  // the opening flight would see lowered ones
        who.arms->SetLocalPosition(who.armsRaised - Vec3(0, ArmsDown * (1 - raised), 0));
    }
    void Fields(engine::Binder&) override {}
};
}  // namespace

void AddAudience() {
    static const engine::ComponentRow rows[] = {{"Audience", &engine::TypeOf<Audience>()}};
    engine::AddComponentRows(rows);
}
}  // namespace battle
