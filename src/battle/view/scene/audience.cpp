// The audience before the stage. It hops, more so in the player's turn, and cheers at attacks.
#include <algorithm>
#include <cmath>
#include <vector>

#include "battle/model/side/battle_player_base.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/core/game_object.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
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
    std::vector<Spectator> spectators;
    float joy = Calm;
    float beat = 0;  // the time of all movements, which runs faster with more joy

    void Start() override {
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
