// What skills ask the screen to show.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
// Records what running skills ask of the screen and compares it as one string. Screen stands in
// for the effect creator, the card view and the voice source; the requests it records are joined
// in said in the order they arrive. Shown connects it to a board with use(), which has to come
// before after(); after() clears the string, fires the card's when_pp_healing skills and returns
// what was recorded. The tests point the skills at the fixture's presentation, so a changed field
// counts from the next run on.
struct Screen : ICardVfxCreator, IBattleCardView, IReadOnlyVoiceInfo {
    VfxWithLoading CreateSingleVfx(const SkillBase&, const CardList& targets, bool) override {
        return Say("single " + std::to_string(targets.Count()));
    }
    VfxWithLoading CreateAreaVfx(const SkillBase&, quivel::EffectTargetType area) override {
        return Say("area " + std::to_string(int(area)));
    }
    Vfx CreateSkillInduction(const SkillBase&, std::string_view voice) override {
        return Say("voice:" + std::string(voice));
    }
    Vfx CreateShowLog(const SideLogLine& line) override { return Say("log:" + line.Description); }
    const IReadOnlyVoiceInfo& VoiceInfo() const override { return *this; }
    // The text for index 0 holds two voices: "first" is heard before evolution and "later" from
    // the same skill once the card has evolved.
    std::string GetSkillVoice(bool isEvolution, int index) const override {
        if (isEvolution) return "evolved_" + std::to_string(index);
        return index == 0 ? "first|later" : index == 1 ? "second" : "card_none";
    }
    // The text is added when an effect is created, not when it is played, so after() needs no
    // PlayToEnd.
    Vfx Say(const std::string& what) {
        said += (said.empty() ? "" : ", ") + what;
        return InstantVfx::Create([] {});
    }
    std::string said;
};

struct Shown : testing::Test {
    void use(const Board& made) {
        board = made;
        board.Context().creator = &screen;
        board.Context().view = &screen;
        screen.said.clear();
    }
    // Starts the when_pp_healing skills of the whole card, not just the one passed in, so a card
    // with three of them can answer three times.
    std::string after(SkillBase& skill) {
        screen.said.clear();
        SkillProcessor queue(*board);
        StartSkillWhenPpHealing(skill.Self(), queue);
        queue.Process(skill.Self());
        return screen.said;
    }
    Board board;
    Screen screen;
    SkillPresentation presentation;
};
// Damage of 0 leaves both sides' units alive and unhurt, so one board serves many runs with the
// same number of targets.
std::string Hits(std::string_view more = "") {
    return "(skill:damage)(timing:when_pp_healing)(condition:character=me)(target:both.inplay.unit)(option:damage=0)" +
           std::string(more);
}
}  // namespace

TEST_F(Shown, EffectsAppearAtTheirTargets) {
    using enum quivel::EffectTargetType;
    use(Board().Mine({Follower(1, 1).Skill(Hits())}).Foes({Follower(1, 1)}));
    auto& skill = board.My(0).Skills()[0];
    skill.BuildInfo->Presentation = &presentation;
    EXPECT_EQ(after(skill), "");
    presentation.effectPath = "fire";
    // SINGLE counts the units of both sides (2), SINGLE_ONLY_OPPONENT just the foe (1). The area
    // types pass on their enum number. NONE suppresses the log line as well as the effect.
    for (auto const& [type, said] : std::initializer_list<std::pair<quivel::EffectTargetType, const char*>>{
             {NONE, ""},
             {SINGLE, "single 2, log:"},
             {SINGLE_ONLY_OPPONENT, "single 1, log:"},
             {AREA_SELF, "area 3, log:"},
             {AREA_ALL, "area 5, log:"}}) {
        presentation.effectTargetType = type;
        EXPECT_EQ(after(skill), said);
    }
    // The type is still AREA_ALL, which has just given "area 5, log:", so the silence comes from
    // recovery alone.
    board->IsRecovery = true;
    EXPECT_EQ(after(skill), "");
}

TEST_F(Shown, ATokenThatDoesNotFitHasItsEffectToo) {
    presentation.effectPath = "rune";
    presentation.effectTargetType = quivel::EffectTargetType::SINGLE;
    auto const token = std::to_string(TestCards::All().Add(Follower(1, 1)));
    auto const summoner = Follower(1, 1).Skill(
        "(skill:summon_token)(timing:when_pp_healing)(condition:character=me)"
        "(target:none)(option:summon_token=" +
        token + ":" + token + ":" + token + ")");
    // Three tokens are summoned onto a side with five places. Beside the summoner and 1 other, 3
    // fit; beside 3 others, 1 fits and one more is shown; beside 4 others none fits, yet one is
    // shown. Further tokens without a place add nothing.
    for (auto const& [others, said] : {std::pair{1, "single 3, log:"}, {3, "single 2, log:"}, {4, "single 1, log:"}}) {
        auto crowded = Board().Mine({summoner});
        for (int i = 0; i < others; ++i) crowded.Mine({Follower(1, 1)});
        use(crowded);
        auto& skill = board.My(0).Skills()[0];
        skill.BuildInfo->Presentation = &presentation;
        EXPECT_EQ(after(skill), said) << others;
    }
}

// Skills that react to an event have a voice. If several skills of a card react together, only the first one is heard.
TEST_F(Shown, OnlyTheFirstReactionHasAVoice) {
    auto const answers =
        "(skill:none)(timing:when_pp_healing)(condition:character=me)(target:character=me&target=self)";
    auto const use3 = [&](bool isEvolution) {
        use(Board().Mine({Follower(1, 1).Skill(answers).Skill(answers).Skill(answers).EvolveSkill(answers)}));
        auto& card = board.My(0);
        // Both flags change together, since the list of active skills and the choice of voice
        // depend on the card's form.
        card.IsEvolution = card.IsEvolveSkills = isEvolution;
        presentation.icon = "induction";
        for (auto* form : {&card.NormalSkills, &card.EvolveSkills})
            for (auto& skill : *form) skill.BuildInfo->Presentation = &presentation;
    };
    use3(false);
    EXPECT_EQ(after(board.My(0).Skills()[0]), "voice:first, voice:, voice:");
    std::string lines;
    for (auto& skill : board.My(0).NormalSkills) lines += skill.InductionSkillVoice() + " ";
    EXPECT_EQ(lines, "first second card_none ");
    auto& skills = board.My(0).NormalSkills;
    // The former second skill now stands at index 0 but keeps "second": its voice follows the
    // place it was created at, not its present one.
    skills.Remove(skills[0]);
    EXPECT_EQ(skills[0].InductionSkillVoice(), "second");
    use3(true);
    EXPECT_EQ(after(board.My(0).Skills()[0]), "voice:evolved_0");
    EXPECT_EQ(board.My(0).NormalSkills[0].InductionSkillVoice(), "later");
}

TEST_F(Shown, TheSideLogKeepsTheNumbersOfItsTime) {
    auto card = Follower(1, 1).Skill(Hits("(preprocess:wrapping_and_adding_skill_activated_count=9)"));
    // The placeholder is filled in when the log line is made, so the first line says 1 and the
    // second 2, although they come from the same skill.
    card.row.SkillDescriptionId = "Call <<{self.skill_activated_count}>>";
    use(Board().Mine({card}));
    auto& skill = board.My(0).Skills()[0];
    skill.BuildInfo->Presentation = &presentation;
    presentation.effectPath = "fire";
    presentation.effectTargetType = quivel::EffectTargetType::SINGLE;
    EXPECT_EQ(after(skill), "single 1, log:Call 1");
    EXPECT_EQ(after(skill), "single 1, log:Call 2");
}
}  // namespace battle
