// Small boards for testing skills. A case names a skill and the value that it changes:
//     EachDoes({{"heals", S("heal", "when_play", "me.inplay.class", "healing=3"), MyLife, 10, 13}});
#pragma once
#include <gtest/gtest.h>

#include <functional>

#include "battle/board.h"
#include "battle/flow/action_processor.h"
#include "battle/flow/battle_flow.h"
#include "battle/moves/damage.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
inline std::string S(std::string_view skill, std::string_view timing, std::string_view target,
                     std::string_view option = "none", std::string_view more = "",
                     std::string_view condition = "character=me") {
    return "(skill:" + std::string(skill) + ")(timing:" + std::string(timing) +
           ")(condition:" + std::string(condition) + ")(target:" + std::string(target) +
           ")(option:" + std::string(option) + ")" + std::string(more);
}
inline TestCard Named(TestCard card, std::string_view name) {
    card.row.CardNameId = name;
    return card;
}
inline std::string Values(const CardList& cards) {
    std::string all;
    for (auto& card : cards) {
        if (!all.empty()) all += " ";
        if (card.IsClass())
            all += "leader " + std::to_string(card.Life());
        else
            all += std::to_string(card.Atk()) + "/" + std::to_string(card.Life());
    }
    return all;
}
inline std::string MyPlay(const Board& board) { return Values(board.Me().InPlayCards()); }
inline std::string TheirPlay(const Board& board) { return Values(board.Foe().InPlayCards()); }
inline int MyHand(const Board& board) { return board.Me().HandCardList.Count(); }
inline Vfx Play(const Board& board, int hand = 0, const CardList& selected = {}) {
    Vfx shown = ActionProcessor(board.Me()).PlayCard(board.InHand(hand), selected);
    PlayToEnd(shown);
    return shown;
}

// ---- tables of cases: each has one skill and a value that it changes
// The player has a 2/2, the opponent a 2/3 and a 3/4. Both leaders have 10 life, a deck of 10 and one card in hand.
inline Board UsualBoard() {
    auto board = Board().Mine({Follower(2, 2)}).Foes({Follower(2, 3), Follower(3, 4)}).Deck(10);
    for (auto* side : {&board.Me(), &board.Foe()}) {
        side->Class().BaseLife = 20;
        side->Class().Refold();
        side->Class().ApplyDamage({side->Class().Life() - 10, &side->Class()}, {});
    }
    return board;
}
struct SkillCase {
    const char* name;
    std::string skill;  // skill of the played card, a 1/1 follower that costs 1
    std::function<int(const Board&)> number;
    int before, after;
    std::function<void(Board&)> first = {};       // changes the usual board before the play
    std::function<void(const Board&)> then = {};  // runs after the play
};
inline void EachDoes(std::initializer_list<SkillCase> cases) {
    for (auto const& c : cases) {
        SCOPED_TRACE(c.name);
        auto board = UsualBoard();
        board.Hand({Follower(1, 1).Skill(c.skill), Follower(1, 1)}).FoesHand({Follower(1, 1)});
        if (c.first) c.first(board);
        EXPECT_EQ(c.number(board), c.before) << "before";
        Play(board);
        if (c.then) c.then(board);
        EXPECT_EQ(c.number(board), c.after) << "after";
        for (auto& line : board.Context().log)
            if (!line.starts_with("drawDeck")) ADD_FAILURE() << line;
    }
}
inline int MyLife(const Board& board) { return board.Me().Class().Life(); }
inline int TheirLife(const Board& board) { return board.Foe().Class().Life(); }
}  // namespace battle
