// Costs that are paid before an effect: sigils, cards of the cemetery, and followers in the hand. Trial runs (isPseudo)
// bury nothing, and ResetPreprocess gives back what they paid.
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/skill_effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
namespace {
using Timing = AIScriptTokenArgType;

// The count methods only work out what is due, and the Pay functions below spend it. It holds
// references, so it must not outlive the card, situation and field it was made from.
struct CostPayment {  // what one card pays at one time
    AIVirtualCard& Activator;
    AISituationInfo& Situation;
    AIVirtualField& Field;
    Timing When;
    bool IsPseudo;

    AISinglePreprocessRecord Record() const { return {&Activator, Situation.OriginalCard, When}; }
    // Calls `act(argument)` for each cost of this type that is due now, until `act` returns true.
    template <class F>
    void EachDue(AIPlayTagType type, const PlayPtn& playPtn, F&& act) const {
        Activator.Tags.EachTag(type, [&](const AIPlayTag& tag) {
            auto const& argument = *tag.ArgumentExpressions;
            // EarthRite has its timing as the last argument, after one or more numbers; the other
            // types have it as the second. An EarthRite tag with arguments 1, 3, WHEN_PLAY is thus
            // read at index 2, and one with a timing but no number is passed over.
            int const at = type == AIPlayTagType::EarthRite ? argument.Count() - 1 : 1;
            return at >= 1 && at < argument.Count() &&
                   AIScriptArgumentExpressions::GetFirstTokenArgType(argument._exprList[std::size_t(at)]) == When &&
                   tag.CheckCondition(&Activator, playPtn, Field, &Situation) && act(argument);
        });
    }
    int ValueOf(const AIScriptArgumentExpressions& argument, int at, const PlayPtn& playPtn) const {
        return ToInt(argument.EvalArg(at, &Activator, playPtn, Field, &Situation));
    }

    // The highest number in the text that can still be paid.
    int SigilsOf(const AIScriptArgumentExpressions& argument, int stacks) const {
        // The last argument is the timing and is left out. Arguments 1, 3, WHEN_PLAY give 1 with
        // two stacks and 3 with four, while ALL takes whatever is there. If no number can be paid,
        // the result is 0.
        int most = 0;
        for (int i = 0; i + 1 < argument.Count(); ++i) {
            if (argument._exprList[std::size_t(i)].IsCertainArgumentTypeExpress(Timing::ALL)) return stacks;
            int const count = ValueOf(argument, i, Field.BestPlayPtn);
            if (count > most && count <= stacks) most = count;
        }
        return most;
    }
    // Adds up what the due tags take, in tag order, each from what the earlier ones left. With 3
    // stacks and two tags that want 2 each, the first takes 2, the second gets nothing and the sum
    // is 2.
    int SigilCount() const {
        int stacks = 0, spent = 0;
        for (auto const& card : Field.InplayCards(Activator.IsAlly))
            if (!card.IsDead) stacks += card.WhiteRitualCount;
        EachDue(AIPlayTagType::EarthRite, Field.BestPlayPtn, [&](auto const& argument) {
            int const count = SigilsOf(argument, stacks - spent);
            spent += count;
            return stacks - spent < 1;
        });
        return spent;
    }
    int CemeteryCount() const {
        // A dead card pays only at WHEN_DESTROY, and a living one only at other times.
        if (Activator.IsDead != (When == Timing::WHEN_DESTROY)) return 0;
        int count = 0;
        EachDue(AIPlayTagType::Necromance, Field.BestPlayPtn, [&](auto const& argument) {
            count = ValueOf(argument, 0, Field.BestPlayPtn);
            // It is all or nothing: a cost of 4 with 3 cards in the cemetery counts as 0. The
            // search ends at this first due tag either way, so a cheaper one after it is not
            // tried.
            if (count > Field.VirtualCemetery.GetCemeteryCount(Activator.IsAlly)) count = 0;
            return true;
        });
        return count;
    }
    int BurialCount(const PlayPtn& playPtn) const {
        int count = 0;
        if (When == Timing::WHEN_PLAY || When == Timing::WHEN_EVO)
            EachDue(AIPlayTagType::BurialRite, playPtn, [&](auto const& argument) {
                count += ValueOf(argument, 0, playPtn);
                // Unlike the cemetery cost, burial costs add up over the due tags, so the search
                // goes on.
                return false;
            });
        return count;
    }
};
void SpendCemetery(const CostPayment& payment, int count) {
    auto& field = payment.Field;
    field.VirtualCemetery.ExecuteNecromance(count, payment.Activator.IsAlly, payment.IsPseudo);
    // A trial run stops here, because the tags that react to the payment would change the field,
    // and ResetPreprocess gives back just the cost.
    if (payment.IsPseudo) return;
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::WhenNecromance))
        RegisterWhenNecromanceTags(holder, field.BestPlayPtn, payment.Situation);
    // Walks a copy, so that the loop is not upset if removing tags changes the list of holders.
    for (auto& holder : AICardList(field.CardListSet.GetTagHolders(AITagHolder::RemoveTag)))
        if (!holder.IsDead)
            ExecuteRemoveTag(holder, AIScriptTokenArgType::WHEN_NECROMANCE, *field.AllyClass, payment.Situation);
}
// Buried followers lose their skills, enter play and are destroyed at once.
void Bury(AISituationInfo& situation, AIVirtualField& field, const AISelectedTargetInfo& buried) {
    // The skills have to go first, before the cards enter play and are destroyed.
    for (auto& card : buried.Targets) card.RemoveAllSkills(&situation);
    AIEffectCall call{.Owner = *situation.Actor,
                      .Field = field,
                      .Pattern = EmptyPlayPtn,
                      .Situation = &situation,
                      .Candidates = buried.Targets};
    // From here on the candidates are what SummonTargets returned, so a follower that did not come
    // into play is not destroyed. The burial itself is still noted for each of the chosen cards
    // below.
    call.Candidates = SummonTargets(call);
    DestroyTargets(call);
    for (auto& card : buried.Targets) field.CardListSet.AddBurialCard(card);
}

void PayEarthRite(const CostPayment& payment) {
    auto record = payment.Record();
    // The count is worked out once, before anything is spent, and the same number goes into the
    // record, so that a reset gives back exactly what was taken. Without a payable cost there is
    // no record.
    if ((record.EarthRiteCount = payment.SigilCount()) < 1) return;
    payment.Field.ExecuteEarthRite(payment.Activator.IsAlly, record.EarthRiteCount, &payment.Situation,
                                   payment.IsPseudo);
    payment.Situation.PreprocessRecorder.AddRecord(record);
}
void PayNecromance(const CostPayment& payment) {
    auto record = payment.Record();
    if ((record.NecromanceCount = payment.CemeteryCount()) < 1) return;
    SpendCemetery(payment, record.NecromanceCount);
    payment.Situation.PreprocessRecorder.AddRecord(record);
}
void PayBurialRite(const CostPayment& payment) {
    if (payment.When != Timing::WHEN_PLAY && payment.When != Timing::WHEN_EVO) return;
    auto record = payment.Record();
    auto const* buried = payment.IsPseudo ? nullptr : payment.Situation.GetBurialRiteTarget();
    // A real run needs followers that were already chosen. Without them nothing is buried or
    // noted.
    if (!payment.IsPseudo && !buried) return;
    // A real run counts the chosen cards, a trial run what the tags ask for. A trial's record is
    // added even if that is 0, so readers must test the count, as ExecuteRecordingToPlayedCardInfo
    // does.
    record.BurialRiteCount = buried ? buried->Targets.Count() : payment.BurialCount(EmptyPlayPtn);
    payment.Situation.PreprocessRecorder.AddRecord(record);
    // Passes a copy, since the chosen targets belong to the situation, which is handed on to the
    // effects of the burial.
    if (buried) Bury(payment.Situation, payment.Field, AISelectedTargetInfo(*buried));
}
}  // namespace

void SimulatePreprocess(AIVirtualCard& activator, AISituationInfo& situation, AIVirtualField& field, Timing timing,
                        bool isPseudo) {
    if (!activator.Tags.HasAnyTag(AITagFamily::Preprocess)) return;
    // The three costs are paid in a fixed order, so the cemetery is counted before the buried
    // followers are destroyed.
    CostPayment const payment{activator, situation, field, timing, isPseudo};
    PayEarthRite(payment);
    PayNecromance(payment);
    PayBurialRite(payment);
}
void ResetPreprocess(AISituationInfo& situation, AIVirtualField& field) {
    // Burials have nothing to give back, as a trial run only notes their number. The side is that
    // of the card in the record, so records of both sides can be mixed.
    for (auto const& record : situation.PreprocessRecorder.RecordList) {
        bool const isAlly = record.RealActor->IsAlly;
        if (record.EarthRiteCount > 0) field.ResetEarthRite(isAlly, record.EarthRiteCount);
        if (record.NecromanceCount > 0) field.VirtualCemetery.ResetNecromance(isAlly, record.NecromanceCount);
    }
    // Emptying the recorder keeps a second call from giving the same costs back twice.
    situation.PreprocessRecorder = {};
}
// Pays the costs again that were noted when the play was planned, and takes its planned targets.
void ExecuteRecordingToPlayedCardInfo(PlayedCardInfo& info, AIVirtualCard& activator, AIVirtualField& field,
                                      AISituationInfo& situation, bool isPseudo) {
    auto& recorder = situation.PreprocessRecorder;
    for (auto const& record : info.PreprocessRecorder.RecordList) {
        // The amounts come from the record and the tags are not evaluated again, so the play costs
        // what the plan assumed even if conditions have changed since.
        CostPayment const payment{activator, situation, field, record.Timing, isPseudo};
        if (record.EarthRiteCount > 0) {
            field.ExecuteEarthRite(activator.IsAlly, record.EarthRiteCount, &situation, isPseudo);
            recorder.AddRecord(record);
        }
        if (record.NecromanceCount > 0) {
            SpendCemetery(payment, record.NecromanceCount);
            recorder.AddRecord(record);
        }
        if (record.BurialRiteCount < 1) continue;
        auto const* target = situation.GetSituationTarget(Timing::TARGET_SELECT);
        // The selected target can belong to another kind of choice, so its type is checked before
        // anything is buried. A real run without a burial target leaves this record out.
        bool const isBuried = !isPseudo && target && target->Type == TargetSelectType::BurialRite;
        if (isBuried) Bury(situation, field, AISelectedTargetInfo(*target));
        if (isPseudo || isBuried) recorder.AddRecord(record);
    }
    // A plan without existing targets leaves those of the situation as they are.
    if (info.PreDecidedSelectTargets && info.PreDecidedSelectTargets->IsAnyTargetExists())
        situation.SelectedTargets = *info.PreDecidedSelectTargets;
}

// ---- what to bury: cards that are the least useful this turn
static float Uselessness(const AIVirtualCard& card, const AIVirtualField& field) {
    // This is the distance between the card's cost and the total play points. With 5 points, a
    // card for 1 scores 4, one for 8 scores 3 and one for 5 scores 0, so the card for 1 is buried
    // first.
    return float(std::abs(field.AllyPpTotal - card.Cost));
}
CardList GetBurialSelectableCards(SkillBase& skill, BattleCardBase& card) {
    if (!skill.IsBurialRite()) return {};
    CardList followers = card.Self().HandCardList;
    // The card that asks for the burial can't be buried for its own cost.
    followers.Keep([&](const BattleCardBase& other) { return other.IsUnit() && &other != &card; });
    return followers;
}
AITargetSlot GetBurialSelectTargets(AISituationInfo& action, AIVirtualField& field,
                                    const AIVirtualTargetSelectInfo& select, const PlayPtn& playPtn) {
    auto& actor = *action.Actor;
    if (!actor.Tags.HasTag(AIPlayTagType::BurialRite) || select.Candidates.Empty()) return {};
    std::vector<AIVirtualCard*> chosen;
    for (auto& candidate : ExecuteTargetFilteringTags(actor, select.Candidates, playPtn, &action)) {
        if (candidate.IsSameCard(actor)) continue;
        auto* card = &candidate;
        if (int(chosen.size()) < select.Count) {
            chosen.push_back(card);
            continue;
        }
        // Each swap leaves the pushed-out card in hand for the next comparison, so in the end the
        // least useless one drops out. With 5 points, kept costs 4 and 1 and a new card for 8, the
        // 8 takes the place of the 4, which then loses against the 1.
        for (auto*& kept : chosen)
            if (Uselessness(*kept, field) < Uselessness(*card, field)) std::swap(kept, card);
    }
    // Too few cards count as no choice at all, since the cost can't be paid in part.
    if (chosen.empty() || int(chosen.size()) != select.Count) return {};
    AISelectedTargetInfo info({}, TargetSelectType::BurialRite);
    for (auto* card : chosen) info.AddTarget(card);
    return info;
}
AIVirtualCard* GetBestBurialRiteTarget(AIVirtualCard& actor, AIVirtualField& field, const PlayPtn& playPtn,
                                       AISituationInfo& situation, const AICardList& candidates) {
    auto const timing = situation.ActionType == AIOperationType::EVOLVE ? Timing::WHEN_EVO
                        : situation.ActionType == AIOperationType::PLAY ? Timing::WHEN_PLAY
                                                                        : Timing::NONE;
    // Any action other than playing or evolving gives the timing NONE, for which the count is 0,
    // so there is no target.
    if (CostPayment{actor, situation, field, timing, true}.BurialCount(playPtn) < 1) return nullptr;
    AIVirtualCard* best = nullptr;
    for (auto& card : candidates)
        if (!best || Uselessness(card, field) > Uselessness(*best, field)) best = &card;
    return best;
}
std::optional<AIVirtualTargetSelectInfo> GetBurialSelectInfo(AIVirtualCard& owner, AIVirtualField& field,
                                                             AISituationInfo& situation, bool) {
    // The number comes from the recorder, so the costs must have been noted in this situation
    // beforehand.
    int const count = situation.PreprocessRecorder.TotalBurialCount;
    // Buried followers enter play before they are destroyed, so there must be a free place for
    // each: two burials need two places.
    if (count < 1 || MaxInplayCards - field.InplayCards(owner.IsAlly).Count() < count) return {};
    AICardList followers = field.HandCards(owner.IsAlly);
    followers.Keep([&](const AIVirtualCard& card) { return card.IsUnit && !card.IsSameCard(owner); });
    if (followers.Count() < count) return {};
    AIVirtualTargetSelectInfo info;
    info.Count = count;
    // The filters run after the count was checked, so fewer candidates than needed may remain.
    // GetBurialSelectTargets then returns nothing.
    info.Candidates = ExecuteTargetFilteringTags(owner, followers, EmptyPlayPtn, &situation);
    info.Type = TargetSelectType::BurialRite;
    return info;
}

// ---- bans: stored ones, and those of cards in play
bool IsCannotPlayByTag(AIVirtualField& field, AISituationInfo& play, const PlayPtn& playPtn) {
    bool const isHeld = field.CardListSet.HeldTypes.Has(AIPlayTagType::CannotPlay);
    // The cheap tests come first, and only plays of the ally side can be banned. A PLAY situation
    // must have its OriginalCard set, as it is read here without a test.
    if ((!isHeld && field.CannotPlayInformationList.Empty()) || play.ActionType != AIOperationType::PLAY ||
        !play.OriginalCard->IsAlly)
        return false;
    auto const hand = AICardList(field.AllyHandCards);
    // A stored ban holds while its owner lives; it has no condition that is checked here, unlike
    // the tags below.
    for (auto const& ban : field.CannotPlayInformationList)
        if (!ban.Owner->IsDead &&
            CheckMatchTargetFiltering(*play.Actor, &hand, *ban.Filters, playPtn, ban.Owner.Get(), &play))
            return true;
    if (!isHeld) return false;
    // Cards of both sides are searched, so an enemy card can ban a play too. One matching tag is
    // enough.
    for (auto& holder : field.CardListSet.BothClassAndInplayCards)
        if (!holder.IsDead && holder.Tags.EachTag(AIPlayTagType::CannotPlay, [&](const AIPlayTag& tag) {
                auto const& argument = static_cast<const AIFiltersArgument&>(*tag.ArgumentExpressions);
                return tag.CheckCondition(&holder, field.BestPlayPtn, field, &play) &&
                       CheckMatchTargetFiltering(*play.Actor, &hand, argument.Filters, PlayPtn::None(), &holder, &play);
            }))
            return true;
    return false;
}
}  // namespace battle::ai
