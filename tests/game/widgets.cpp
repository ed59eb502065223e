// Small common controls.
#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "game/game_components.h"
#include "game/panels/notificaton_animation.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/marks.h"

namespace quivel {
using engine::GameObject;
using engine::Vec3;

TEST(ConvertTime, WritesTimesAsPlayersReadThem) {
    struct Case {
        DateFields at;
        std::string_view pattern, text;
    };
    for (auto const& [at, pattern, text] :
         {Case{{2026, 3, 7, 0, 0}, "MMM d, yyyy, h:mm tt", "Mar 7, 2026, 12 midnight"},
          Case{{2026, 3, 7, 12, 0}, "h:mm tt", "12 noon"}, Case{{2026, 3, 7, 0, 5}, "h:mm tt", "12:05 a.m."},
          Case{{2026, 11, 17, 21, 30}, "MMMM d h:mm tt", "November 17 9:30 p.m."},
          Case{{2026, 3, 7, 9, 5}, "yyyy年M月d日 H:mm", "2026年3月7日 9:05"},
          Case{{2026, 3, 7, 9, 5}, "yy/MM/dd HH:mm:ss", "26/03/07 09:05:00"}})
        EXPECT_EQ(ConvertTime::Format(at, pattern), text);
}

TEST(Marks, GlowFromTheSideThatIsAskedFor) {
    engine::World world;
    auto& object = GameObject::Create("mark");
    object.AddComponent<engine::Sprite>();
    auto& tween = object.AddComponent<engine::AlphaTween>();
    tween.from = 0.2f, tween.to = 0.8f;
    for (bool const isForward : {true, false})
        for (bool const isIncrease : {true, false}) {
            tween.Play(isForward);
            TweenAlphaExtension::PlayPingPong(tween, isIncrease);
            EXPECT_FLOAT_EQ(tween.Value(), isIncrease ? 0.2f : 0.8f) << isForward;
        }
}
}  // namespace quivel
