// What the rest of the planned plays will do to the enemy, predicted without playing them. The searches for targets and
// wins are in search/ai_target_select.cpp and search/ai_lethal.cpp.
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// ---- which cards survive the planned plays
static bool MayPlaysRemove(AIVirtualField& field) {
    // If no card may hold such tags, the plan cannot change a life total by prediction, and
    // callers skip the whole simulation.
    auto const& lists = field.CardListSet;
    return lists.MayHold(AITagFamily::Fanfare) || lists.MayHold(AITagFamily::Play) ||
           lists.MayHold(AITagFamily::OtherPlay);
}
// `played` is the card in the hand, `actor` the card that it becomes.
static void PredictLifeAfterPlay(AIVirtualCard& actor, AIVirtualCard& played, AIVirtualCard& target, LifeRecord& life,
                                 const PlayPtn& playPtn, AISituationInfo& situation) {
    auto& field = target.SelfField();
    // The card's own effects come first, then those of cards that react to the play. `life`
    // carries the result from one step to the next, and once it is used up no further card is
    // asked, so a later heal cannot bring the target back.
    PredictWhenPlayTags(actor, target, life, playPtn, &situation);
    if (field.CardListSet.MayHold(AITagFamily::OtherPlay))
        for (auto& holder : field.CardListSet.BothClassAndInplayCards)
            if (life.CurrentLife > 0 && !holder.IsSameCard(played))
                PredictOtherPlayTags(holder, actor, target, life, playPtn, &situation);
}
// Starts from the card's present life and applies the planned plays in order. With 3 life and two
// plays that each deal 2, life is 1 after the first and below 1 after the second, so the answer is
// true. Without a valid plan, only the present life decides.
bool WillDieBySkillPrediction(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo& situation,
                              bool isHandTagValid) {
    auto& field = card.SelfField();
    LifeRecord life{card.MaxLife(), card.Life()};
    if (isHandTagValid && !playPtn.Empty() && MayPlaysRemove(field))
        for (int const at : playPtn) {
            if (life.CurrentLife < 1) break;
            // No changed form is known here, so the hand card stands for both the actor and the
            // played card. Positions past the end of the hand are skipped.
            if (at < field.AllyHandCards.Count())
                PredictLifeAfterPlay(field.AllyHandCards[at], field.AllyHandCards[at], card, life, playPtn, situation);
        }
    return life.CurrentLife < 1;
}

// ---- damage to the enemy leader this turn
namespace {
// Works out one plan and is then thrown away, because it gathers the cards without Ward and the
// best evolution as it goes. Calculate first settles whether a Ward still blocks the leader, which
// decides if attacks count at all.
class PlayOutDamage {
public:
    PlayOutDamage(AIVirtualField& field, AISinglePlayptnRecord& record) : field_(field), record_(record) {}
    // RemoveGuards changes the real cards of the field. The destructor restores them whichever
    // return Calculate takes.
    ~PlayOutDamage() {
        for (auto* guard : unguarded_) guard->IsGuard = true;
    }
    int Calculate() {
        RemoveGuards();
        AICardList defenders = field_.EnemyInplayCards;
        // The costly prediction of who survives is needed only while a Ward is left. One surviving
        // Ward stops all attacks, so then only damage from other sources counts.
        if (field_.IsEnemyHasGuard()) {
            defenders = Survivors(defenders);
            for (auto const& card : defenders)
                if (card.IsGuard) return DirectDamage();
        }
        if (field_.EnemyClass->IsAllShield()) return 0;
        int const sum = OfCardsInPlay(defenders) + OfPlayedCards();
        // A separate statement, because both calls in the sum above can raise `mostByEvolution_`,
        // and it must be final when it is read. Only the best gain is added: if evolving one
        // attacker adds 2 and another 3, the total rises by 3.
        return sum + mostByEvolution_ + OfLeadersAndEnemies();
    }

private:
    int Bonus(AIVirtualCard& card, AISituationInfo* situation) const {
        return GetAllPlayoutDamageBonus(card, record_.PlayPtn, situation);
    }
    int OfLeadersAndEnemies() const {
        int sum = Bonus(*field_.AllyClass, nullptr);
        for (auto& card : field_.CardListSet.EnemyClassAndInplayCards) sum += Bonus(card, nullptr);
        return sum;
    }
    int DirectDamage() const {  // the damage that Wards don't stop
        int sum = 0;
        for (auto& card : field_.GetPlayptnCards(record_.PlayPtn)) sum += Bonus(card, nullptr);
        for (auto& card : field_.CardListSet.AllyClassAndInplayCards)
            if (!card.IsLeader) sum += Bonus(card, nullptr);
        for (auto& card : field_.CardListSet.EnemyClassAndInplayCards) sum += Bonus(card, nullptr);
        return sum;
    }

    // ---- Wards
    void RemoveGuards() {
        if (!field_.CardListSet.HeldTypes.Has(AIPlayTagType::FanfareRemoveGuard)) return;
        for (auto& card : field_.GetPlayptnCards(record_.PlayPtn)) {
            // A planned card whose Fanfare won't act cannot take Ward away.
            if (!AreFanfaresActing(card, record_.PlayPtn)) continue;
            AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
            card.Tags.EachTag(AIPlayTagType::FanfareRemoveGuard, [&](const AIPlayTag& tag) {
                if (!tag.CheckCondition(&card, record_.PlayPtn, field_, &play)) return;
                // Only enemy cards that have Ward at this moment are recorded. The destructor
                // therefore gives Ward to no card that lacked it, and a second Fanfare on the same
                // card records nothing.
                for (auto& target : EffectArgumentOf(tag)->GetTargets(card, record_.PlayPtn, &play))
                    if (target.IsGuard && !target.IsAlly) {
                        target.IsGuard = false;
                        unguarded_.push_back(&target);
                    }
            });
        }
    }
    AICardList Survivors(const AICardList& cards) {
        if (!MayPlaysRemove(field_)) return cards;
        AICardList survivors;
        for (auto& card : cards) {
            // Each defender goes through the whole plan alone, starting from its present life.
            LifeRecord life{card.Life(), card.Life()};
            for (auto& info : record_.PlayedCardList) {
                if (life.CurrentLife < 1) break;
                // A card that changes form when played acts as that form, while the hand card is
                // still passed along as the one that was played.
                auto& actor = info.TransformCard ? *info.TransformCard : *info.Card;
                AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, actor, info.Card));
                PredictLifeAfterPlay(actor, *info.Card, card, life, record_.PlayPtn, play);
            }
            if (life.CurrentLife > 0) survivors.Add(card);
        }
        return survivors;
    }

    // ---- attackers
    // An attacker that dies before its hit does no damage.
    int Hit(AISituationInfo& attack, int power) const {
        auto& attacker = *attack.Actor;
        auto const buffs = GetBuffInfoListWhenCertainAttack(field_, attack);
        int life = attacker.Life();
        // The comma makes both additions depend on this condition. An attacker that gets no buff
        // keeps its power and life.
        if (auto const own = GetBuffInfoToCertainCard(buffs, attacker))
            power += own->TotalAttackBuff, life += own->TotalLifeBuff;
        life -= GetAttackDamageToCertainCard(field_, attack, attacker);
        // An attacker with power 3 and life 2 that gets +1/+0 and takes 1 damage hits for 4. If it
        // takes 2, its life is 0 and it hits for nothing.
        return power < 1 || life < 1 ? 0 : power;
    }
    // The extra attack goes through the leader's damage simulation, so what counts is the damage
    // that would arrive, not the printed gain.
    void ConsiderEvolution(const AIVirtualCard& card) {
        mostByEvolution_ = std::max(mostByEvolution_, field_.EnemyClass->SimulateDamageAmount(
                                                          card.CardParameter().EvoAttackPlus, AIDamageBy::Attack));
    }
    int OfCardsInPlay(const AICardList& defenders) {
        bool const canEvolve = field_.AI->ALLY->IsEvolve();
        int sum = 0;
        for (auto& card : field_.AllyInplayCards) {
            // Built even for cards that cannot attack, because their bonus below is also evaluated
            // with it.
            AISituationInfo attack(AIVirtualActionInfo::AttackOn(card, *field_.EnemyClass));
            if (card.IsUnit && IsAttackPossible(field_, card, *field_.EnemyClass, &defenders)) {
                // Comes before Hit and before the attack value is read, so that changes made by
                // this step are counted.
                SimulatePreprocess(card, attack, field_, AIScriptTokenArgType::WHEN_ATTACK, true);
                sum += Hit(attack, card.Attack());
                if (canEvolve) ConsiderEvolution(card);
            }
            sum += Bonus(card, &attack);
        }
        return sum;
    }
    int OfPlayedCards() {
        auto const& lists = field_.CardListSet;
        // Without a plan or any tag that could add damage, played cards give 0. Returning here,
        // before the loop, also means that the field needs no reset.
        if (record_.PlayPtn.Empty() ||
            (!lists.MayHold(AITagFamily::PlayoutBonus) && !lists.HasTagHolders(AITagHolder::AllyPlayoutDamageBonus)))
            return 0;
        bool const canEvolve = field_.AI->ALLY->IsEvolve();
        int sum = 0;
        for (auto& info : record_.PlayedCardList) {
            auto& card = *info.Card;
            AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, card));
            // Each card is recorded, valued and then applied to the field, in the order of the
            // plan, so that later cards are valued with the earlier ones taken into account.
            ExecuteRecordingToPlayedCardInfo(info, card, field_, play, true);
            int hit = 0;
            if (int const power = field_.IsNoInstantAttack ? 0 : GetPlayoutAttackBonus(&card, record_.PlayPtn, &play);
                power > 0) {
                AISituationInfo attack(AIVirtualActionInfo::AttackOn(card, *field_.EnemyClass));
                hit = Hit(attack, power);
            }
            // Evolving helps only a unit that really hits, since the gain is added on top of that
            // hit.
            if (canEvolve && hit > 0 && card.IsUnit) ConsiderEvolution(card);
            sum += hit + Bonus(card, &play);
            field_.UpdateVirtualFieldWhenEvaluation(card, play);
        }
        // Takes back the updates that the loop made, so it must come after the last card and
        // before the field is used for anything else.
        field_.ResetVirtualFieldAfterEvaluation();
        return sum;
    }

    AIVirtualField& field_;
    AISinglePlayptnRecord& record_;
    std::vector<AIVirtualCard*> unguarded_;  // lose Ward through planned plays; the destructor gives it back
    int mostByEvolution_ = 0;
};
}  // namespace
int CalculatePlayOutDamageProspected(AIVirtualField& field, AISinglePlayptnRecord& record) {
    // A style can switch this check off for a plan. The result is then 0, the same as for a plan
    // that does no damage.
    if (field.AI->StyleQuery.IsDisableLethalCheck(field, record.PlayPtn)) return 0;
    return PlayOutDamage(field, record).Calculate();
}
}  // namespace battle::ai
