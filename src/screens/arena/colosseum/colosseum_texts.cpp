#include "screens/arena/colosseum/colosseum_texts.h"

#include <algorithm>

#include "game/formats/format_behavior.h"
#include "screens/shared/texts.h"

namespace quivel {
std::string ColosseumTexts::StageName(Stage stage) {
    return stage == Stage::FinalStage ? Text("Colosseum_0008") : Text("Colosseum_0007", {int(stage)});
}
std::string ColosseumTexts::RuleName() const {
    using enum ArenaColosseum::eRule;
    switch (now.Rule) {
        case TwoPick:
            return Text("Colosseum_0105") + " " + Text("Colosseum_0093");
        case TwoPickChaos:
            return Text("Chaos_FormatName");
        case HOF:
            return Text("Colosseum_0108");
        case WindFall:
            return Text("Colosseum_0116");
        default:
            return FormatBehaviorManager::GetFormatName(now.DeckFormat) + Text("Colosseum_0093");
    }
}
std::string ColosseumTexts::DetailRuleName() const {
    using enum ArenaColosseum::eRule;
    bool const isNameAlone = now.Rule == Crossover || now.Rule == MyRotation || now.Rule == WindFall;
    return isNameAlone ? FormatBehaviorManager::GetFormatName(now.FormatOfDeck()) : RuleName();
}

// ---- at home

std::string ColosseumTexts::PlaysIn(Round round) { return Text("Colosseum_0100", {Group(round)}); }
std::string ColosseumTexts::ReachedFinal() const {
    if (IsFinal(now.NextRound)) return Text("Colosseum_0037_Group", {Group(now.NextRound)});
    return now.NextRound == Undecided ? Text("Colosseum_0052") : "";
}
std::string ColosseumTexts::ReachedRound2() const {
    return IsRound2(now.NextRound) ? Text("Colosseum_0048", {Group(now.NextRound)}) : "";
}
std::string ColosseumTexts::MenuStatus() const {
    if (now.StageNo == Stage::FinalStage) {
        if (now.Round == Lose) return "";
        if (now.IsClear) return Text("Colosseum_0038", {now.Name});
        if (now.IsFinalRoundTry) return "";
        if (now.IsRoundPeriod) return IsFinal(now.Round) ? PlaysIn(now.Round) : "";
        if (now.NextRound == Lose) return "";
        return (IsFinal(now.NextRound) ? PlaysIn(now.NextRound) : "") + "\n" + Text("Colosseum_0037");
    }
    if (now.StageNo == Stage::Stage2 && now.IsRoundPeriod) {
        auto const reached = ReachedFinal();
        auto const plays = IsRound2(now.Round) ? PlaysIn(now.Round) : "";
        return reached.empty() ? plays : plays + "\n" + reached;
    }
    return ReachedRound2();
}
std::string ColosseumTexts::DetailStatus() const {
    if (now.IsClear) return Text("Colosseum_0038", {now.Name});
    if (now.IsFinalRound()) return "";
    if (now.IsRoundPeriod) return now.Round == Round1 ? ReachedRound2() : IsRound2(now.Round) ? ReachedFinal() : "";
    if (now.StageNo == Stage::FinalStage) return now.NextRound == Lose ? Text("Colosseum_0052") : ReachedFinal();
    return now.StageNo == Stage::Stage2 ? ReachedRound2() : "";
}
std::string ColosseumTexts::TriesLeft() const {
    return Text(now.IsLastDay ? "Colosseum_0050" : "Colosseum_0047", {now.RetryRemainingNum});
}
std::string ColosseumTexts::WhyNoEntry() const {
    if (now.IsClear || now.IsFinalRoundTry) return Text("Colosseum_0086");
    if (now.Round == Lose) return Text("Colosseum_0022");
    if (now.IsRoundPeriod) return now.IsRetry ? "" : Text(now.IsLastDay ? "Colosseum_0068" : "Colosseum_0067");
    if (now.StageNo == Stage::Stage1) return Text("Colosseum_0064");
    return Text(now.NextRound == Lose ? "Colosseum_0022" : "Colosseum_0056");
}

// ---- a run

std::string ColosseumTexts::RoundName() const {
    auto const stage = StageName(ArenaColosseum::GetStageNoFromRoundId(now.Round));
    return now.Round == Round1 ? stage : Text("Colosseum_0040", {stage, Group(now.Round)});
}
std::string ColosseumTexts::RunStatus() const {
    int const missing = now.ClearWinNum - now.WinBattleNum;
    int const left = now.IsFinish ? 0 : now.BattleMax - int(now.BattleResultList.size());  // a round may end early
    bool const isOutOfReach = left < missing;
    if (now.IsFinalRound())
        return now.IsClear ? Text("Colosseum_0038", {now.Name})
                           : Text("Colosseum_0095", {now.FinalRoundEliminateCount});
    bool const isOut = now.NextRound == Lose || (now.NextRound == Undecided && now.StageNo == Stage::FinalStage);
    if (isOut) return Text("Colosseum_0022");
    bool const isElsewhere = missing <= 0;  // the wins were for a Grand Prix that has ended
    if (now.Round == Round1) {
        if (now.NextRound == Round2A) return Text("Colosseum_0034");
        if (isElsewhere) return "";
        return isOutOfReach ? Text("Colosseum_0096", {now.ClearWinNum})
                            : Text("Colosseum_0035", {missing, Group(Round2A)});
    }
    auto const group = Group(now.Round);
    bool const isOpen = now.NextRound == Undecided || (now.NextRound != FinalA && now.Round == Round2A);
    if (!isOpen) return Text("Colosseum_0037_Group", {group});
    if (isElsewhere) return "";
    return isOutOfReach ? Text("Colosseum_0097_Group", {group, now.ClearWinNum})
                        : Text("Colosseum_0036_Group", {missing, group});
}
// The last two battles are called semifinal and final. In a final that allows a defeat, they only have numbers after
// the player has lost once.
std::string ColosseumTexts::BattleTitle(int battle) const {
    if (!now.IsFinalRound()) return Text("Common_0103", {battle + 1});
    auto const& results = now.BattleResultList;
    auto const before = results.begin() + std::clamp(now.BattleMax - 1, 0, int(now.BattleResultList.size()));
    bool const mayLose = now.FinalRoundEliminateCount >= 2;
    if (!mayLose || std::find(results.begin(), before, false) == before) {
        if (battle == now.BattleMax - 1) return Text("Colosseum_0066");
        if (battle == now.BattleMax - 2) return Text("Colosseum_0082");
    }
    return Text("Colosseum_0083", {battle + 1});
}

std::string ColosseumTexts::RunResult() const {
    auto text = now.IsRetry ? TriesLeft() : Text(now.IsLastDay ? "Colosseum_0068" : "Colosseum_0049");
    std::string goal, suffix;
    if (now.Round == Round1 && now.NextRound == Round2B)
        goal = Group(Round2A);
    else if (now.NextRound == Undecided)
        goal = Text("Colosseum_0008");
    else if (now.Round == Round2A && now.NextRound != FinalA)
        goal = Group(Round2A), suffix = "_Group";
    if (!goal.empty() && (now.IsRetry || !now.IsLastDay))
        text += "\n" + Text((now.IsRetry ? "Colosseum_0098" : "Colosseum_0099") + suffix, {goal});
    auto const reached = now.Round == Round1 ? ReachedRound2() : ReachedFinal();
    return reached.empty() ? text : text + "\n\n" + Golden(reached);
}
}  // namespace quivel
