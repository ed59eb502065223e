/*
 * Plays the two effects of lights that travel from one place to another, as routines that wait for
 * the lights to arrive. Both build a Flight, which stops the effects of an earlier run and copies
 * all it needs from the CraftLights. They differ in what appears at the start and at the arrival.
 */
#include "screens/cards/craft_lights.h"

#include "engine/core/random.h"
#include "engine/tween/tween.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/effects/motion_utils.h"
#include "game/game_mgr.h"

namespace quivel {
using engine::Vec3;
using enum EffectType;

// In order of the number of lights: index 0 is for one light, index 3 for four.
static constexpr EffectType splashes[] = {CMN_CRAFT_SPLASH_1, CMN_CRAFT_SPLASH_2, CMN_CRAFT_SPLASH_3,
                                          CMN_CRAFT_SPLASH_4};

namespace {
class Flight {
public:
    // Positions and layer are copied because CraftLights only refers to its objects. The routines
    // use this copy after their wait, so the objects need to exist only until it is made.
    explicit Flight(const CraftLights& lights)
        : effects_(GameMgr::GetIns()->GetEffectMgr()),
          layer_(lights.card.layer),
          color_(lights.color),
          card_(lights.card.Position()),
          from_(lights.from.Position()),
          to_(lights.to.Position()),
          number_(lights.number) {
        for (auto const type : {CMN_CRAFT_ICON_1, CMN_CRAFT_CARD_1, CMN_CRAFT_CARD_2}) effects_.Stop(type);
        for (int i = 0; i < number_; ++i) effects_.Stop(CMN_CRAFT_TRACK_1);
        for (auto const type : splashes) effects_.Stop(type);
    }
    void AtCard(EffectType type, bool isColored) const { Start(type, card_, isColored); }
    void AtStart(EffectType type) const { Start(type, from_); }
    void AtEnd(EffectType type) const { Start(type, to_); }
    void Fly() const {
        for (int i = 0; i < number_; ++i) {
            auto* const light = Start(CMN_CRAFT_TRACK_1, from_);
            // If no effect could be started, the remaining lights are given up too.
            if (!light) return;
            // The middle point of the curve is up to 1.5 away from the start in x and y, drawn
            // anew for each light, so that they spread out instead of flying as one.
            Vec3 const bend = from_ + Vec3(engine::RandomRange(-1.5f, 1.5f), engine::RandomRange(-1.5f, 1.5f), -1);
            // A movement still running on this object would compete with the new one.
            engine::tween::Stop(light->gameObject());
            engine::tween::MoveTo(light->gameObject(), {.vector = to_,
                                                        .time = CraftFlightTime,
                                                        .ease = engine::Ease::Linear,
                                                        .path = MotionUtils::GetBezierQuad(from_, bend, to_, 10)});
        }
    }
    // Three lights take splashes[2]. Numbers outside 2 to 4 take the first, which keeps the index
    // within the array.
    void Splash() const { AtEnd(splashes[number_ >= 2 && number_ <= 4 ? number_ - 1 : 0]); }

private:
    Effect* Start(EffectType type, Vec3 place, bool isColored = true) const {
        auto* const effect = effects_.Start(type, place, engine::Quat(1, 0, 0, 0), layer_);
        if (effect && isColored) effect->ChangeParticleColor(color_);
        return effect;
    }
    EffectMgr& effects_;
    int layer_;
    engine::Color color_;
    Vec3 card_, from_, to_;
    int number_;
};
}  // namespace

engine::Routine PlayCardCreateEffect(CraftLights lights) {
    Flight const flight(lights);
    flight.AtStart(CMN_CRAFT_ICON_1);
    flight.Fly();
    // The same constant times the movement in Fly, so the splash comes as the lights reach their
    // end.
    co_await engine::Seconds(CraftFlightTime);
    flight.AtCard(CMN_CRAFT_CARD_2, false);
    flight.Splash();
}
// Here the card's own effect comes first and in the color of the lights, and the icon waits at the
// end of the flight rather than at its start.
engine::Routine PlayCardLiquefyEffect(CraftLights lights) {
    Flight const flight(lights);
    flight.AtCard(CMN_CRAFT_CARD_1, true);
    flight.Fly();
    co_await engine::Seconds(CraftFlightTime);
    flight.AtEnd(CMN_CRAFT_ICON_1);
    flight.Splash();
}
}  // namespace quivel
