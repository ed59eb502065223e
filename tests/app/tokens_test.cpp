// New cards that fan out, returned cards that line up, cards taken from a deck, the deck's end, and what a forecast
// would show.
#include "battle/flow/action_processor.h"
#include "battle/moves/card_movements.h"
#include "battle/view/tokens/prediction.h"
#include "battle/view/tokens/return_effects.h"
#include "battle/view/tokens/spread_effects.h"
#include "touched_battle.h"

namespace quivel {
using battle::Prediction, battle::ForecastIcon;
using engine::Vec3;

TEST(Tokens, FanOutInAnArc) {
    auto const fan = battle::GetSortTransforms(5, true, 12);
    float const x[] = {-350, -175, 0, 175, 350}, y[] = {-50, -16.25f, -5, -16.25f, -50};
    for (std::size_t i = 0; i < 5; ++i) {
        EXPECT_NEAR(fan[i].sortPosition.x, x[i], 0.01f) << i;
        EXPECT_NEAR(fan[i].sortPosition.y, y[i], 0.01f) << i;
    }
    auto const three = battle::GetSortTransforms(3, true, 12), hidden = battle::GetSortTransforms(3, false, 12);
    EXPECT_FLOAT_EQ(three[0].sortRotation.z, 4.5f);
    EXPECT_FLOAT_EQ(hidden[0].sortRotation.z, -4.5f);
    EXPECT_FLOAT_EQ(hidden[0].sortRotation.y, 180) << "nobody reads them";
    EXPECT_EQ(battle::GetSortTransforms(1, true, 0)[0].sortPosition, Vec3(0, -50, -330));
    EXPECT_FLOAT_EQ(battle::GetSparkAlpha(3), 1);
    EXPECT_NEAR(battle::GetSparkAlpha(4), 0.99f, 0.01f);
    EXPECT_FLOAT_EQ(battle::GetSparkAlpha(50), 0.3f);
    // Returned cards: alone in the middle, or one row a side.
    EXPECT_EQ(battle::GetLineUpPosition(0, 1, true, false), Vec3(0, 55, -135));
    EXPECT_EQ(battle::GetLineUpPosition(0, 2, true, true), Vec3(-100, -40, -80));
    EXPECT_EQ(battle::GetLineUpPosition(0, 3, false, true), Vec3(200, -40, -130));
}

TEST(Tokens, LOOK) {
    Folder const device;
    TouchedBattle game(device.path);
    auto& side = game.Side(true);
    auto const look = [&](const std::string& name, int count, int step) {
        for (int i = 0; i < count; ++i) game.Frames(step), game.Play("capture /tmp/look/dt_" + name + std::to_string(i) + ".png");
    };
    auto const play = [&](int id, const std::string& name, int count, int step) {
        side.Pp = side.PpTotal = 10;
        while (side.HandCardList.Count() > 5) { auto& c = side.HandCardList[0]; battle::SkillProcessor q(game.Battle().GetBattle()); game.Battle().VfxMgr->RegisterSequentialVfx(BanishManagement(c, q)); }
        auto& card = game.Draw(id);
        game.Rest();
        auto const from = game.Place(card);
        game.Point(Event::Type::Down, from);
        for (int i = 1; i <= 8; ++i) game.Point(Event::Type::Move, from + (engine::Vec2(640, 400) - from) * (float(i) / 8));
        game.Point(Event::Type::Up, {640, 400});
        look(name, count, step);
        game.Rest();
        game.Play("capture /tmp/look/dt_" + name + "_end.png");
    };
    play(101814020, "draw", 14, 8);
    play(101814030, "special", 16, 8);
    play(101814040, "deck", 14, 8);
    play(101611070, "hostess", 30, 12);
}
}  // namespace quivel
