// What those who look on see of a player who chooses: told step by step, in the words of his device.
#include "battle/flow/operation.h"
#include "battle/memory/state_hash.h"
#include "battle/online/send/register_action.h"
#include "battle/view/watch/watched_gestures.h"
#include "battle/view/watch/watched_selection.h"
#include "game/effects/effect_mgr.h"
#include "touched_battle.h"

namespace quivel {
using battle::WatchedSelection, battle::OperationType;
using Step = SELECT_SKILL_OPERATION;

TEST(WatchedChoices, AreSeenAndEndWithTheMove) {
    FullDevice const device;
    TouchedBattle game(device.path);
    auto& battle = game.Battle();
    game.Side(true).Pp = 10;
    auto &crossroads = game.Draw(101024010), &furnace = game.Draw(101811040), &material = game.Draw(100011010);
    game.Rest();
    WatchedSelection watched(battle);
    auto const number = [](const BattleCardBase& card) { return std::to_string(card.Index); };
    auto const tell = [&](Step step, const std::string& what = "") {
        auto told = engine::Json::Array{engine::Json(std::to_string(int(step))), engine::Json("false")};
        if (!what.empty()) told.emplace_back(what);
        watched.SelectSkillOperation(battle::Member("value", std::move(told)));
        game.Rest();
    };
    auto const isChoosing = [&] { return battle.PlayerView().IsSelecting; };
    auto const play = [&](const battle::Operation& operation) {
        watched.Complete();
        auto shown = battle.OperateMgr->Perform(operation);
        ASSERT_TRUE(shown);
        battle.VfxMgr->RegisterSequentialVfx(std::move(*shown));
        game.Rest();
    };

    // A form: given up, then taken.
    auto const before = battle::StateHash::Of(battle.GetBattle());
    tell(Step::StartChoiceSelect, number(crossroads));
    EXPECT_TRUE(isChoosing());
    tell(Step::CancelChoiceSelect);
    EXPECT_FALSE(isChoosing());
    tell(Step::StartChoiceSelect, number(crossroads));
    tell(Step::CompleteChoiceSelect, "900014010");
    EXPECT_FALSE(isChoosing());
    EXPECT_EQ(battle::StateHash::Of(battle.GetBattle()), before) << "nothing has happened yet";
    play({.Type = OperationType::PLAY, .Card = NameOf(crossroads), .ChoiceIds = {900014010}});
    EXPECT_FALSE(crossroads.IsInHand());

    // Materials: one is ticked, and the card takes it up.
    tell(Step::StartFusionSelect, number(furnace));
    EXPECT_TRUE(isChoosing());
    tell(Step::SelectFusionIngredient, "1" + number(material));
    play({.Type = OperationType::FUSION, .Card = NameOf(furnace), .Selected = {NameOf(material)}});
    EXPECT_FALSE(isChoosing());
    EXPECT_FALSE(material.IsInHand());
    EXPECT_TRUE(furnace.IsInHand());

    // A card that he lifts, until he lets go of it; his last seconds.
    battle::WatchedGestures gestures(battle);
    auto const height = [&] { return battle.CardView(furnace).CardWrapObject().LocalPosition().y; };
    gestures.SelectObject(battle::Member("value", engine::Json::Array{engine::Json("11" + number(furnace))}), true);
    game.Frames(30);
    EXPECT_EQ(height(), 45);
    gestures.PutBack(true);
    game.Frames(30);
    EXPECT_EQ(height(), 0);
    gestures.TurnEndReady(battle::Member("time", std::int64_t()));
    gestures.Update();
    EXPECT_TRUE(ShownBattle::Effects().Stop(EffectType::CMN_UI_TURN_5));
    gestures.EndTurn();
}
}  // namespace quivel
