// Measures the language of card texts: compiling all skills of a card master, and evaluating compiled conditions on a
// full board.
#include <cstdio>

#include "battle/board.h"
#include "clock.h"

using namespace battle;

static void BuildCards(int count) {
    std::vector<CardParameter> cards(std::size_t(count), CardParameter{});
    // Card i owns three texts in a row, from index 3 * i: its condition, target and option.
    std::vector<std::string> texts(std::size_t(count) * 3);
    for (int i = 0; i < count; ++i) {  // all texts differ, so that each is compiled
        auto const n = std::to_string(i);
        auto* const own = &texts[std::size_t(i) * 3];
        // The parts between commas belong to the skills at the same position in card.Skill, and
        // the part after // to the one that follows there. All columns must therefore keep three
        // parts before // and one after it.
        own[0] = "character=me&target=inplay_other_self&card_type=unit&status_cost<=" + n +
                 ",{me.hand_self.count}>0&{me.inplay.unit.count}>=" + n + ",character=me//character=me";
        own[1] = "character=op&target=inplay&card_type=unit&random_count=1,op.inplay.unit.cost<=" + n +
                 "&select_count=1,character=me//op.inplay.unit&random_count=1";
        own[2] = "damage={me.inplay.unit.count}*" + n + ",add_offense=1&add_life=" + n + ",summon_token=" + n +
                 "//damage=" + n;
        auto& card = cards[std::size_t(i)];
        card.CardId = i;
        card.Skill = "damage,powerup,summon_token//damage";
        card.SkillTiming = "when_play,when_change_inplay,when_destroy//when_evolve";
        card.SkillCondition = own[0];
        card.SkillTarget = own[1];
        card.SkillOption = own[2];
        // The empty second part holds the place of powerup. Without it, turn_end_stop would move
        // to the wrong skill.
        card.SkillPreprocess = "per_turn=1,,turn_end_stop=me//none";
    }
    std::size_t skills = 0, problems = 0;
    // Counts over both runs, and unlike the number of skills it is not halved when printed.
    auto const log = [&](int, std::string_view, std::string_view) { ++problems; };
    auto const build = [&] {
        // The 1 stands for the skill after //, of which each card has one.
        for (auto const& card : cards) skills += CreateBuildInfo(card, log).normalSkillBuildInfos.size() + 1;
    };
    // The two runs happen in this order, so the second one meets texts that have all been compiled
    // before.
    double const first = bench::Milliseconds(build), again = bench::Milliseconds(build);
    std::printf("%d cards, %zu skills: %.0f ms; the same texts again: %.0f ms; %zu problems\n", count, skills / 2,
                first, again, problems);
}

static void AskConditions() {
    // The board is the same for all conditions: five followers on each side, nine cards in hand
    // and thirty in the deck.
    auto const unit = Follower(2, 3, 2);
    Board board = Board()
                      .Mine({unit, unit, unit, unit, unit})
                      .Foes({unit, unit, unit, unit, unit})
                      .Hand({unit, unit, unit, unit, unit, unit, unit, unit, unit})
                      .Deck(30);
    SkillConditionCheckerOption const event;
    auto& owner = board.My(0);
    // The texts range from a single comparison to counts, sums and filters over whole zones. With
    // nine cards in hand, {me.hand.count}>9 is false, so that text has to go on to the sum of
    // offense.
    for (auto const* text :
         {"character=me", "character=me&pp_count>=7&turn=self",
          "character=op&target=inplay&card_type=unit&status_cost<=3", "{me.inplay.unit.count}>=3",
          "{me.hand.cost.max}>=3&{op.inplay.unit.count}>0&character=me",
          "{{me.hand.count}>9|{op.inplay.unit.offense.sum}>=10}", "{me.deck.unit.cost>=5.count}>0"}) {
        SkillTextProblems problems;
        // Compiled once, outside the timer, so that only the evaluation is measured.
        auto const condition = ParseCondition(text, problems);
        constexpr int Times = 1'000'000;
        int held = 0;
        double const time = bench::Milliseconds([&] {
            // Adding up the answers gives them a use, as held is read after the loop. It reaches a
            // million at most.
            for (int i = 0; i < Times; ++i) held += condition.Filtering({board.Me(), owner, event});
        });
        // Milliseconds times 1000, divided by the number of evaluations: 500 ms for a million
        // would be 0.5 us each.
        std::printf("%6.3f us  %s  %s\n", time * 1000 / Times, held ? "holds" : "fails", text);
    }
}

int main() {
    BuildCards(12'000);
    AskConditions();
}
