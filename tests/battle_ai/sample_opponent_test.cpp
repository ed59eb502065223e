// What the opponent thinks of the sample's cards.
#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "battle/ai/player/ai_player.h"
#include "battle/sample_board.h"
#include "engine/assets/container.h"
#include "engine/data/json.h"

namespace battle::ai {
namespace {
AIDataLibrary PackedTables() {
    std::string const content = SOURCE_DIR "/build/content";
    std::stringstream text;
    text << std::ifstream(content + "/index.json").rdbuf();
    auto const index = engine::Json::Parse(text.str());
    AIDataLibrary tables;
    LoadAIData(tables, [&](const std::string& name) -> std::optional<std::string> {
        auto const bundle = "master_" + name.substr(name.find('/') + 1) + ".pakrel";
        for (auto const& entry : index["files"].Items()) {
            if (entry["name"].ToText() != bundle) continue;
            engine::Container const packed(content + "/files/" + entry["hash"].ToText());
            if (auto const* table = packed.Find("Master/" + name)) return packed.Read(*table);
        }
        return {};
    });
    return tables;
}
constexpr int Plank = 100011020, Giant = 100011050, Cog = 900811060, Cart = 101811090, Boar = 101411030, Fox = 101811070;

struct OpponentsBoard : SampleBoard {
    OpponentsBoard(const std::vector<int>& hand, const std::vector<int>& mine, const std::vector<int>& theirs) {
        Put(me, me.HandCardList, hand);
        Put(me, me.ClassAndInPlayCardList, mine);
        Put(me.Opponent(), me.Opponent().ClassAndInPlayCardList, theirs);
        for (auto& card : me.InPlayCards()) {
            card.IsSummonDrunkenness = card.IsFirstTurn = false;
            card.AttackableCount = card.MaxAttackableCount();
        }
    }
    void PlayTurn() {
        static auto const tables = PackedTables();
        AISetUpData setUp;
        setUp.deckName = "ai/ai_deck_1";
        setUp.styleName = "ai/ai_style_sample";
        EnemyAI thinker(tables, setUp, true, 2);
        while (!state->IsBattleEnd() && me.IsSelfTurn) ASSERT_TRUE(RunOperation(*state, thinker.Think(state)));
    }
};

// Each time it holds two copies, and there is something to do for one.
TEST(SampleOpponent, NoSpellIsSpentOnWhomItDoesNothingFor) {
    struct {
        int spell;
        std::vector<int> mine, theirs;
    } const cases[] = {
        {101414030, {}, {Boar, Plank}},  // Headwind
        {101114030, {}, {Boar, Plank}},  // The Wood Forgets
        {101224010, {}, {Boar, Giant}},  // Decisive Order
        {101814010, {}, {Boar, Plank}},  // Wrong Instructions
        {101414040, {}, {Fox}},          // Heavy Noon
        {101524010, {Plank}, {Fox}},     // Safe Conduct
    };
    for (auto const& [spell, mine, theirs] : cases) {
        OpponentsBoard board({spell, spell}, mine, theirs);
        board.PlayTurn();
        EXPECT_EQ(board.me.HandCardList.Count(), 1) << spell;
    }
}

TEST(SampleOpponent, TheCartsRiderMayWin) {
    OpponentsBoard board({Cog, Cart}, {Plank}, {});
    auto& foe = board.me.Opponent().Class();
    foe.AddLifeModifier(board.state->Make<DamageCardParameterModifier>(board.state->Stamp(16)));  // four are left
    board.PlayTurn();
    EXPECT_TRUE(foe.IsDead());
}
}  // namespace
}  // namespace battle::ai
