/*
 * Plays touches through the engine's input and checks what InputMgr makes of them. Each case
 * presses at the same point, moves, waits, and lets go, while the drag checks are asked before the
 * release and the flick after it. Switching the input off and on again keeps a flick from reaching
 * the next case.
 */
#include "game/input_mgr.h"
#include "game_world.h"

namespace quivel {
TEST_F(GameTest, TouchesBecomeFlicksAndDrags) {
    using Event = engine::InputEvent;
    auto& touch = game->GetInputMgr();
    // A way of 40 is a flick after 0.1 seconds but not after 0.3, and 30 is too short even when
    // quick. Angles run from 0 at the right through 90 at the top.
    struct Drag {
        engine::Vec2 way;
        float seconds;
        bool isFlick, isPlay, isInPlay, isMulligan;
        float angle;
    } const cases[] = {
        {{40, 0}, 0.1f, true, false, false, false, 0},   {{40, 0}, 0.3f, false, false, false, false, 0},
        {{30, 0}, 0.1f, false, false, false, false, 0},  {{0, 60}, 0.1f, false, true, true, true, 90},
        {{0, -99}, 0.1f, false, false, true, true, 270}, {{-30, 30}, 0.1f, false, false, false, true, 135},
        {{-50, 0}, 0.1f, true, false, true, true, 180}};
    for (auto& c : cases) {
        engine::Vec2 const from(300, 300);
        engine::Input::Get().Push({.type = Event::Type::Down, .position = from});
        // One frame passes between the events, so that the press is seen by itself.
        Wait(1 / 60.0f);
        EXPECT_TRUE(touch.IsDown());
        engine::Input::Get().Push({.type = Event::Type::Move, .position = from + c.way});
        Wait(c.seconds);
        EXPECT_EQ(touch.IsOverDragDistanceHandPlay(), c.isPlay) << c.way.x << ' ' << c.way.y;
        EXPECT_EQ(touch.IsOverDragDistanceInPlay(), c.isInPlay) << c.way.x << ' ' << c.way.y;
        EXPECT_EQ(touch.IsOverDragDistanceMulligan(), c.isMulligan) << c.way.x << ' ' << c.way.y;
        // Whole turns are taken out, as the angle is only compared within one.
        EXPECT_NEAR(std::fmod(touch.GetAngle(), 360), c.angle, 0.1f);
        engine::Input::Get().Push({.type = Event::Type::Up, .position = from + c.way});
        Wait(1 / 60.0f);
        EXPECT_TRUE(touch.IsUp());
        EXPECT_EQ(touch.IsFlick(), c.isFlick) << c.way.x << ' ' << c.seconds;
        touch.SetInputEnable(false);  // disabling input ends a flick
        Wait(1 / 60.0f);
        EXPECT_FALSE(touch.IsFlick());
        touch.SetInputEnable(true);
        Wait(0.1f);
    }
}
}  // namespace quivel
