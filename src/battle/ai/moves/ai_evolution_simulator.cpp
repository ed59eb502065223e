#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
static constexpr int EVOLUTION_ACTION_LENGTH_BONUS = 3;

static void CountEvolution(AISituationInfo& situation, AIVirtualCard& evolver, AIVirtualField& field) {
    situation.CountActivation(AIPlayTagType::EvoActivateCount, evolver, field.BestPlayPtn);
    ++field.CurrentIterationEvolvedCount;
}

void ManualEvolve(AISituationInfo& situation, AIVirtualField& field) {
    auto& evolver = *situation.Actor;
    field.AI->CountSimulatedMove();
    PreparateOtherToEvolve(evolver, field, situation);
    SimulatePreprocess(evolver, situation, field, AIScriptTokenArgType::WHEN_EVO, false);
    if (evolver.IsAlly) {
        field.EpValue = field.AI->StyleQuery.GetEpValue(situation, field.BestPlayPtn);
        field.EvoHandPlus = GetEvoHandPlusCount(evolver, field.BestPlayPtn, &situation);
        if (!evolver.IsNotConsumeEp) --field.AllyEvolutionCount, ++field.UsedEpCount;
    }
    evolver.EvolveStatusUp();
    field.IsLeftTurnEvol = false;
    EnqueueGiveSkill(evolver, situation, field);
    if (evolver.IsAlly && evolver.IsNotAttackYet)
        field.EvoBonus +=
            GetEvoBonus(evolver, field.BestPlayPtn, &situation) + GetAllOtherEvoBonus(situation, field.BestPlayPtn);
    ExecuteWhenChangeInplayTags(field, EmptyPlayPtn, &situation);
    if (evolver.Tags.HasAnyTag(AITagFamily::Evo)) ExecuteEvoTags(evolver, evolver, field, situation);
    situation.CombinePreprocessToProcessQueue();
    field.ApplyOtherEvolveTags(situation, evolver);
    if (evolver.Tags.HasAnyTag(AITagFamily::EvolvedResident)) ExecuteEvolvedResidentTags(evolver, field, situation);
    situation.ExecuteAllSkillProcess();
    CountEvolution(situation, evolver, field);
    if (evolver.IsAlly) field.ActionLength += EVOLUTION_ACTION_LENGTH_BONUS;
}

void AutoEvolve(AIVirtualCard& evolver, AIVirtualField& field, AISituationInfo& situation) {
    evolver.EvolveStatusUp();
    EnqueueGiveSkill(evolver, situation, field);
    ExecuteWhenChangeInplayTags(field, EmptyPlayPtn, &situation);
    field.ApplyOtherEvolveTags(situation, evolver);
    if (evolver.Tags.HasAnyTag(AITagFamily::EvolvedResident)) ExecuteEvolvedResidentTags(evolver, field, situation);
    CountEvolution(situation, evolver, field);
    if (evolver.IsNotAttackYet) field.EvoBonus += GetAllOtherEvoBonus(situation, field.BestPlayPtn);
}
}  // namespace battle::ai
