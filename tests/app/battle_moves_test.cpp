// How cards move during a battle: out of the hand, into the play queue, into the row in play.
#include "battle/model/card/card_creator.h"
#include "battle/moves/summoning.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/parameter_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/core/random.h"
#include "game/global/colours.h"
#include "played_game.h"

namespace quivel {
using battle::BattleCardView;
using battle::ShownBattle;

TEST(BattleMoves, LoseNoCardOnItsWay) {
    FullDevice const device;
    Played game(device.path);
    engine::SeedRandom(4);
    ASSERT_EQ(game.Play(FirstBattle + "battle 9 4"), "");
    game.Frames(60);
    auto& battle = *ShownBattle::GetIns();
    auto& player = battle.PlayerView();
    auto& queue = player.PlayQueueView();
    ASSERT_GT(player.HandView().Cards().size(), 2u) << "try another seed";
    auto &first = *player.HandView().Cards()[0], &second = *player.HandView().Cards()[1];
    auto const place = [](BattleCardView& view) { return view.GameObject->LocalPosition(); };
    auto const rest = place(first);

    // A card that is taken back while it flies returns to the hand.
    battle.PlayNow(queue.AddCardToViewVfx(first, false, false));
    game.Frames(5);
    EXPECT_TRUE(first._hasCardEnteredPlayQueue);
    EXPECT_GT(glm::distance(place(first), rest), 50);
    player.CancelPlayCard(first.Card());
    game.Frames(60);
    EXPECT_LT(glm::distance(place(first), rest), 1);
    EXPECT_FALSE(first._isCardQueuedToBePlayed) << "its animation continues without the card";

    // Queued cards form a column at the left edge, and the next one to play is at the top.
    for (auto* view : {&first, &second}) battle.PlayNow(queue.AddCardToViewVfx(*view, true, false));
    EXPECT_EQ(queue.QueueCount(), 2);
    EXPECT_FALSE(first._isCardQueuedToBePlayed) << "true only when the card has arrived";
    game.Frames(60);
    EXPECT_TRUE(first._isCardQueuedToBePlayed);
    EXPECT_LT(first.GameObject->Position().x, -300);
    EXPECT_LT(second.GameObject->Position().y, first.GameObject->Position().y - 150);
    player.CancelPlayCard(second.Card());
    game.Frames(2);
    EXPECT_EQ(queue.QueueCount(), 1) << "even if another card is in front of it";
    player.CancelPlayCard(first.Card());
    game.Frames(60);
    EXPECT_EQ(queue.QueueCount(), 0);
    EXPECT_LT(glm::distance(place(first), rest), 1);

    // A card that an effect hides keeps its place in the row.
    auto& row = player.InPlayView();
    ASSERT_FALSE(row.Cards().empty()) << "try another seed";
    int const count = int(row.Cards().size());
    row.Cards()[0]->isHiddenFromInPlayView = true;
    row.AddCardToView(first, 0);
    row.AddCardToView(first, 0);
    ASSERT_EQ(int(row.Cards().size()), count + 1) << "once";
    EXPECT_FLOAT_EQ(place(first).x, 215 * float(count) / 2);
    row.RemoveCardFromView(first, 0);
    row.Settle();
    EXPECT_FALSE(row.Cards()[0]->isHiddenFromInPlayView);

    // A new amulet immediately shows its countdown.
    auto& side = *battle.GetBattle().BattlePlayer;
    battle::SummonInfo info{.SummonType = battle::SUMMON_TYPE::TOKEN};
    auto& amulet = *CreateNextIndexCard(side, 100713010);
    info.SummonedCards.summonedCards.Add(amulet);
    battle::SkillProcessor processes(battle.GetBattle());
    battle.VfxMgr->RegisterSequentialVfx(SummonCardManagement(side, info, processes, nullptr).main);
    game.Until([&] { return battle.VfxMgr->IsEnd(); }, 20);
    game.Frames(10);
    auto const* icon = battle.CardView(amulet).GetChild("ChantCountIcon");
    ASSERT_TRUE(icon && icon->ActiveInHierarchy());
    EXPECT_EQ(icon->GetComponentInChildren<engine::Label>()->text, "2");
}

TEST(BattleMoves, NumbersTellWhatHasChangedThem) {
    using Colors = battle::ParameterColors;
    struct Case {
        int printed, now, most;
        engine::Color text, frame;
    };
    for (auto const& [printed, now, most, text, frame] :
         {Case{2, 2, 2, Global::CARD_DEFAULT_COLOR, Global::CARD_LABEL_FRAME_HEALTH_COLOR},
          {2, 3, 3, Global::CARD_BLESS_EFFECT_COLOR, Global::CARD_LABEL_FRAME_HEALTH_COLOR},
          {2, 1, 1, Global::CARD_POWERDOWN_EFFECT_COLOR, Global::CARD_LABEL_FRAME_LESS_THAN_BASE_COLOR},
          {2, 3, 4, Global::CARD_PASSIVE_COLOR, Global::CARD_LABEL_FRAME_LESS_THAN_MAX_COLOR}}) {
        EXPECT_TRUE(Colors::Text(printed, now, most) == text) << now;
        EXPECT_TRUE(Colors::HealthFrame(printed, now, most) == frame) << now;
    }
}
}  // namespace quivel
