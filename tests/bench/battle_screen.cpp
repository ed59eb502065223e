// Measures a battle's frames without drawing, with a full board and full hands: at rest, while the player aims, and
// while all followers attack. More than 2 ms is too much for a phone. Also measures how long it takes to record a move.
// Run it from the project's folder.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <thread>

#include "app/played_game.h"
#include "battle/moves/drawing.h"
#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/opponent/solo_battle_enemy_ai.h"
#include "battle/view/sides/battle_player_view.h"
#include "clock.h"
#include "engine/core/random.h"
#include "engine/render/renderer.h"

using namespace quivel;
using battle::ShownBattle, bench::Now;

// Plays into a battle, fills both sides and measures several situations in a row, each starting
// from what the one before left behind. FillBoard queues the effects of its summons and draws, so
// main lets them end before the first measurement. A phase that main adds to the world draws the
// frame and stores the time for it in the shared variable drawing, which Frame subtracts. The
// opponent's turns come last, because they change the board that the other measurements need.
static void FillBoard(ShownBattle& battle) {
    for (bool isPlayer : {true, false}) {
        auto& side = battle.GetBattle().GetBattlePlayer(isPlayer);
        battle::SkillProcessor queue(battle.GetBattle());
        battle::SummonInfo info{.SummonType = battle::SUMMON_TYPE::DECK};
        battle::CardList followers = side.DeckCardList;
        followers.Keep([](const battle::BattleCardBase& card) { return card.IsUnit(); });
        // i is both the number of cards in play and the position among the deck's units: with 2
        // cards in play, followers 2, 3 and 4 join. Fewer join if the deck has fewer than five
        // units.
        for (int i = side.InPlayCards().Count(); i < 5 && i < followers.Count(); ++i)
            info.SummonedCards.summonedCards.Add(followers[i]);
        auto entered = SummonCardManagement(side, info, queue, nullptr);
        // Sequential effects play in the order in which they're registered, so the loading has to
        // come before the entrance.
        battle.VfxMgr->RegisterSequentialVfx(std::move(entered.loading));
        battle.VfxMgr->RegisterSequentialVfx(std::move(entered.main));
        int const missing = 9 - side.HandCardList.Count();
        if (missing > 0) battle.VfxMgr->RegisterSequentialVfx(RandomCardDraw(side, missing, queue).Vfx);
        // Lets the cards attack at once, because main makes them aim and attack without waiting
        // for another turn.
        for (auto& card : side.InPlayCards())
            card.AttackableCount = 1, card.IsSummonDrunkenness = card.IsFirstTurn = false;
    }
}

static double drawing = 0;  // drawing time of this frame in milliseconds

static double Frame(Played& game) {
    // Without this, the value of an earlier frame would be subtracted again if the draw phase
    // didn't run in this step.
    drawing = 0;
    double const start = Now();
    game.world.Step(1 / 60.0f);
    return Now() - start - drawing;
}
static void Print(const char* what, std::vector<double> times) {
    // An empty list has no entries to read below. The others are read by position after sorting:
    // of 300 times, entry 150 is the median, entry 270 the limit of the slowest tenth and entry
    // 297 that of the slowest hundredth.
    if (times.empty()) return;
    std::ranges::sort(times);
    std::printf(
        "%-20s %6.3f ms a frame (median), 10%% over %6.3f ms, 1%% over %6.3f ms, longest %6.3f ms (%zu frames)\n", what,
        times[times.size() / 2], times[times.size() * 9 / 10], times[times.size() * 99 / 100], times.back(),
        times.size());
}
static void Measure(Played& game, const char* what, int frames) {
    std::vector<double> times;
    for (int i = 0; i < frames; ++i) times.push_back(Frame(game));
    Print(what, std::move(times));
}
// Runs in real time, because the AI thinks in another thread.
static void MeasureOpponent(Played& game, ShownBattle& battle) {
    std::vector<double> times[2];
    // The cast to a reference throws if the battle has another kind of opponent.
    auto& opponent = dynamic_cast<battle::SoloBattleEnemyAI&>(*battle.EnemyAI);
    for (int turn = 0; turn < 3 && !battle.GetBattle().IsBattleEnd(); ++turn) {
        game.Until([&] { return battle.VfxMgr->IsEnd() && battle.GetBattle().BattlePlayer->IsSelfTurn; }, 60);
        battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->PlayerTurnEnd(false));
        while (!battle.GetBattle().IsBattleEnd() && !battle.GetBattle().BattlePlayer->IsSelfTurn) {
            // The time of the next frame is set before this one runs, so the frame's own duration
            // is part of the 16.667 ms. That keeps the pace at about 60 frames a second.
            auto const next = std::chrono::steady_clock::now() + std::chrono::microseconds(16'667);
            // Asked before the step, because the answer can change while the frame runs. It also
            // picks the list: 1 while thinking, 0 otherwise.
            bool const isThinking = opponent.IsThinking();
            times[isThinking].push_back(Frame(game));
            std::this_thread::sleep_until(next);
        }
    }
    Print("the opponent thinks", times[true]);
    Print("the opponent acts", times[false]);
}

// Measures how long it takes to record an operation, from the 101st to the 200th.
static void MeasureRecording(ShownBattle& battle) {
    // Parsed once, outside the timed part, so the times contain only the two calls below.
    auto const operation = battle::Operation::Parse("attack p1 > e0");
    std::vector<double> times;
    for (int i = 0; i < 200; ++i) {
        double const start = Now();
        battle.OperateMgr->OnOperate(operation);
        battle.OperateMgr->OnOperated(true);
        if (i >= 100) times.push_back(Now() - start);
    }
    Print("a move is recorded", std::move(times));
}

int main() {
    FullDevice const device;
    Played game(device.path, ServerAddress(), true);
    engine::SeedRandom(9);
    auto const problem = game.Play(FirstBattle + "battle 9 3");
    if (!problem.empty()) return std::fprintf(stderr, "%s\n", problem.c_str()), 1;
    auto const renderer = engine::Renderer::Make({.width = 160, .height = 90});  // drawing time is subtracted
    if (!renderer) return 1;
    game.world.AddPhase(engine::World::Phase::Draw, [&] {
        double const start = Now();
        renderer->Draw(game.world);
        // The renderer's preparation stays in the frame's time: if drawing takes 5 ms and 1.5 ms
        // of that are preparation, only 3.5 ms are subtracted.
        drawing = Now() - start - double(renderer->LastFrame().preparation);
    });
    auto& battle = *ShownBattle::GetIns();
    FillBoard(battle);
    game.Until([&] { return battle.VfxMgr->IsEnd(); }, 30);
    game.Frames(60);
    auto const& sides = battle.GetBattle();
    std::printf("%d and %d cards in play, %d and %d in hands\n", sides.BattlePlayer->InPlayCards().Count(),
                sides.BattleEnemy->InPlayCards().Count(), sides.BattlePlayer->HandCardList.Count(),
                sides.BattleEnemy->HandCardList.Count());
    Measure(game, "at rest", 300);
    MeasureRecording(battle);

    auto const place = [&](battle::BattleCardBase& card) {
        return engine::Vec2(
            battle.Scene.BattleCamera->WorldToScreenPoint(battle.CardView(card).GameObject->Position()));
    };
    auto const attackers = sides.BattlePlayer->InPlayCards(), targets = sides.BattleEnemy->InPlayCards();
    auto& input = engine::Input::Get();
    // The two frames after each event let the view react to the press on the attacker before the
    // pointer moves to the target.
    input.Push({.type = engine::InputEvent::Type::Down, .position = place(attackers[0])});
    game.Frames(2);
    input.Push({.position = place(targets[0])});
    game.Frames(2);
    Measure(game, "an arrow aims", 300);
    input.Push({.type = engine::InputEvent::Type::Up, .position = {10, 10}});
    game.Frames(60);

    // Cards are paired by position, so five against four make four attacks.
    for (int i = 0; i < std::min(attackers.Count(), targets.Count()); ++i)
        battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->Attack(attackers[i], targets[i], true));
    Measure(game, "everybody attacks", 600);
    MeasureOpponent(game, battle);
    return 0;
}
