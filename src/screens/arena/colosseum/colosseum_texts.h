// Texts of the colosseum's screens about the event and the player's standing. They are "" if there is nothing to say.
//     label->text = ColosseumTexts(Data::ArenaData->ColosseumData).RunStatus();
#pragma once
#include "net/requests/arena/arena_colosseum.h"

namespace quivel {
class ColosseumTexts {
public:
    explicit ColosseumTexts(const ArenaColosseum& colosseum) : now(colosseum) {}
    static std::string Golden(std::string_view text) { return "[fcd24a]" + std::string(text) + "[-]"; }
    static std::string StageName(ArenaColosseum::eStageNo);
    std::string RuleName() const;
    std::string DetailRuleName() const;  // above the table of all rounds

    std::string MenuStatus() const;    // in the colosseum's menu at home
    std::string DetailStatus() const;  // below the table of all rounds
    std::string TriesLeft() const;
    std::string WhyNoEntry() const;

    // ---- during a run
    std::string RoundName() const;  // "Round 2, Group A"
    std::string RunStatus() const;  // how many wins are still needed
    std::string BattleTitle(int battle) const;
    std::string RunResult() const;  // when the run is over

private:
    using Round = ArenaColosseum::eRound;
    using Stage = ArenaColosseum::eStageNo;
    using enum ArenaColosseum::eRound;
    static bool IsRound2(Round round) { return round == Round2B || round == Round2A; }
    static bool IsFinal(Round round) { return round == FinalB || round == FinalA; }
    static std::string Group(Round round) { return ArenaColosseum::GetGroupText(round); }
    static std::string PlaysIn(Round);
    std::string ReachedRound2() const;
    std::string ReachedFinal() const;
    const ArenaColosseum& now;
};
}  // namespace quivel
