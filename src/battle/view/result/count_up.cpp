/*
 * Counts a gain from 0 with a tween on the host and hands each new whole number to a callback,
 * while an optional label shows what is left. CountUp returns at once and the tween does the rest,
 * so a caller that has to wait also runs PlayGaugeUpSe, which uses the same start delay.
 */
#include "battle/view/result/count_up.h"

#include "battle/view/manager/shown_battle.h"
#include "engine/tween/tween.h"
#include "game/sound/sound_mgr.h"

namespace battle {
using engine::Vec3;
namespace tween = engine::tween;

constexpr float GAUGEUP_DURATION = 0.5f, GAUGEUP_DELAY = 0.5f, GAUGEUP_LABEL_DURATION = 0.3f,
                GAUGEUP_LABEL_MOVE_DISTANCE = 10, GAUGEUP_LABEL_DISAPPEAR_DURATION = 0.5f,
                GAUGEUP_LABEL_DISAPPEAR_DELAY = 0.5f;
constexpr engine::Color Plus{1, 0.75f, 0}, Minus{0.5f, 0.75f, 1};

// The text for the points that are still to count. Empty for 0; negative numbers already have a sign.
static std::string Gain(int points) { return points ? (points < 0 ? "" : "+") + std::to_string(points) : ""; }

void CountUp(engine::GameObject& host, engine::Ref<engine::Label> gainLabel, int gain,
             std::function<void(int)> counted) {
    // This lambda is copied into both tween callbacks, so the last number is shared through a
    // pointer. It starts at 0, which is why a count of 0 isn't reported, and a gain already
    // reached by an update isn't reported again on completion.
    auto const show = [gainLabel, gain, counted = std::move(counted), last = std::make_shared<int>(0)](int now) {
        if (std::exchange(*last, now) == now) return;
        if (gainLabel) gainLabel->text = Gain(gain - now);
        counted(now);
    };
    auto const fade = [gainLabel] {
        if (gainLabel)
            tween::AlphaTo(gainLabel->gameObject(),
                           {.to = 0, .time = GAUGEUP_LABEL_DISAPPEAR_DURATION, .delay = GAUGEUP_LABEL_DISAPPEAR_DELAY});
    };
    // Updates cut off the fraction, so 4.9 counts as 4. The completion passes the exact gain.
    tween::ValueTo(host, {.from = 0,
                          .to = float(gain),
                          .time = GAUGEUP_DURATION,
                          .delay = GAUGEUP_DELAY,
                          .ease = engine::Ease::OutQuad,
                          .onComplete =
                              [show, gain, fade] {
                                  show(gain);
                                  fade();
                              },
                          .onUpdate = [show](float value) { show(int(value)); }});
    if (!gainLabel) return;
    auto& label = gainLabel->gameObject();
    gainLabel->text = Gain(gain);
    gainLabel->color = gain < 0 ? Minus : Plus;
    Vec3 const rest = label.LocalPosition();
    label.SetLocalPosition(rest - Vec3(0, GAUGEUP_LABEL_MOVE_DISTANCE, 0));
    tween::AlphaTo(label, {.to = 1, .time = GAUGEUP_LABEL_DURATION});
    tween::MoveTo(label, {.vector = rest, .time = GAUGEUP_LABEL_DURATION, .isLocal = true});
}
// Lasts 0.5 + 10 * 0.05 + 0.5 = 1.5 seconds. The count ends after 1 second, so half a second
// remains to read the final number.
engine::Routine PlayGaugeUpSe() {
    co_await engine::Seconds(GAUGEUP_DELAY);
    for (int i = 0; i < 10; ++i) {
        ShownBattle::Sound().PlaySe(quivel::SeType::SYS_RESULT_GAUGEUP);
        co_await engine::Seconds(0.05f);
    }
    co_await engine::Seconds(0.5f);
}
}  // namespace battle
