// Attacks, damage, healing, and evolutions by skills. All numbers come from the record.
#include "battle/moves/damage.h"
#include "battle/moves/leaving_play.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/replay/replay_handlers.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/attack_select_control.h"

namespace battle::replayed {
// ---- attacks
namespace {
struct Fighters {  // some attacks hit random targets, even of their own side
    // Without card names, the target is the first index on the side opposite the attacker: isSelf
    // = true, CardIndex 3 and TargetIndexList {7} mean that own card 3 attacks card 7 of the
    // opponent. With names, the first named card is the target, whichever side it is on. An empty
    // index list makes at(0) throw.
    explicit Fighters(const Record& now)
        : Attacker(now.Find(now.Data.isSelf, now.Data.CardIndex)),
          Target(now.Data.CardNameList.empty() ? now.Find(!now.Data.isSelf, now.Data.TargetIndexList.at(0))
                                               : now.Targets()[0]) {}
    Card &Attacker, &Target;
};
}  // namespace
Vfx AttackStart(const Record& now) {
    Fighters const attack(now);
    auto *attacker = now.Replay.FindCardView(attack.Attacker), *target = now.Replay.FindCardView(attack.Target);
    // Without both views there is nothing to pair, and nothing has been changed yet.
    if (!attacker || !target) return {};
    attacker->HideFrameEffect();
    AttackPair pair;
    pair._attackInitiator._battleCardView = attacker;
    pair._attackTarget._battleCardView = target;
    pair._attackTarget._isReady = attack.Target.IsClass();  // leaders don't float
    now.Replay.SideView(now.Side()).AttackSelectControl().RegisterAttackPair(pair);
    return {};
}
// For attacks that didn't happen, because one of the two was destroyed before.
static Vfx BreakOff(const Record& now, const Fighters& attack) {
    Parallel all;
    // A card goes back to its place only if the record doesn't call it dead and it is still in
    // play. The cards that leave come after these resets.
    for (auto [card, isDead] :
         {std::pair(&attack.Attacker, now.Data.IsAttackerDead), {&attack.Target, now.Data.IsTargetDead}})
        if (!isDead && card->IsInplay()) all.Add(now.Replay.VfxCreator(*card).CreateResetAfterAttack(*card));
    all.Add(now.Leave());
    return all;
}
static Vfx Drain(const Record& now, int healed) {
    auto& leader = now.Side().Class();
    auto& creator = now.Replay.VfxCreator(leader);
    // The life changes now, while the healing is shown after 0.3 seconds and the drain after the
    // healing.
    HealLife(leader, healed);
    Sequence all = WaitVfx::Create(0.3f);
    all.Add(creator.CreateHealing(leader, healed));
    all.Add(creator.CreateDrain(leader));
    return all;
}
Vfx Attack(const Record& now) {
    auto const& [replay, record] = now;
    Fighters const attack(now);
    auto& [attacker, target] = attack;
    // This is read before any damage is dealt, so an attack that kills a leader itself still plays
    // in full, and only attacks after it are broken off.
    bool const isOver = replay.SideOf(true).Class().IsDead() || replay.SideOf(false).Class().IsDead();
    if (record.IsAttackerDead || record.IsTargetDead || isOver || !attacker.IsInplay() || !target.IsInplay())
        return BreakOff(now, attack);
    // The -1 stands for a record without healing, so a recorded healing of 0 is still shown. A
    // missing damage entry throws, because an attack that takes place needs one.
    int const dealt = record.DealDamageList.at(0), received = record.ReceiveDamage, healed = At(record.HealList, 0, -1);
    DamageLife(target, dealt);
    // Only units strike back. Both lives change before any effect is made, and the test for Life()
    // further down depends on that.
    if (target.IsUnit()) DamageLife(attacker, received);

    // Strike and counter run in parallel, and the wait makes the counter start 0.4 seconds later.
    // Against a leader it holds no blow, just a possible drain, whose own 0.3 seconds put the
    // healing about 0.7 seconds after the start of the strike.
    Sequence strike, counter = WaitVfx::Create(0.4f);
    // Sneak is lost before the blow is shown, so the attacker is no longer hidden when it strikes.
    if (attacker.SkillApplyInformation.Has(Ability::Sneak)) strike.Add(ForceDeprive(attacker, Ability::Sneak));
    strike.Add(replay.VfxCreator(attacker).CreateAttack(attacker, target));
    strike.Add(replay.VfxCreator(target).CreateDamage(target, dealt, false, false));
    Parallel hurt;
    if (target.IsUnit()) {
        counter.Add(replay.VfxCreator(target).CreateAttack(target, attacker));
        hurt.Add(replay.VfxCreator(attacker).CreateDamage(attacker, received, false, false));
    }
    if (healed != -1) hurt.Add(Drain(now, healed));
    counter.Add(std::move(hurt));
    Parallel exchange(std::move(strike));
    exchange.Add(std::move(counter));

    auto const fallen = now.Cards(record.DestroyCardNameList), banished = now.Cards(record.BanishCardNameList);
    Parallel resets;
    // Each card is looked at once, with the other one as its opponent.
    for (auto [card, other] : {std::pair(&attacker, &target), {&target, &attacker}}) {
        if (!fallen.Has(*card) && !banished.Has(*card)) {
            resets.Add(replay.VfxCreator(*card).CreateResetAfterAttack(*card));
            continue;
        }
        // A card can leave with life to spare: with 5 life and 2 damage it still has 3, yet the
        // record lists it as destroyed or banished. Such a card has to be flagged, since its life
        // doesn't show that it is gone.
        if (card->Life() > 0) FlagCardAsDestroyedByKiller(*card);
        // If both are destroyed, only the target is heard. The attacker speaks if it leaves while
        // the target isn't destroyed.
        if (card == &target || !fallen.Has(target)) replay.View(*card).PlayVoiceOnDeath(*other);
    }
    Sequence all = replay.VfxCreator(attacker).CreatePrepareAttack(attacker, target);
    all.Add(std::move(exchange));
    // Skills come after the blows but before the resets and departures, so both fighters are still
    // shown while the skills appear.
    all.Add(now.ShowSkills());
    all.Add(std::move(resets));
    all.Add(now.Leave());
    // Without CardInfo the earlier values stay. They are written before QuickVfx reads them below.
    if (record.CardInfo) {
        attacker.AttackableOnReplay = record.CardInfo->Attackable;
        attacker.IsCantAttackClassOnReplay = record.CardInfo->IsCantAttackClass;
        attacker.AttackableCount = record.CardInfo->AttackableCount;
    }
    all.Add(QuickVfx(attacker, attacker.AttackableOnReplay, attacker.IsCantAttackClassOnReplay));
    all.Add(InstantVfx::Create([&replay = replay] { replay.DetailMgr->UpdateCardDescription(); }));  // "has attacked"
    return all;
}

// ---- damage and healing by skills
Vfx Damage(const Record& now) {
    Parallel hurt, each;
    CardList targets;
    // The index i ties each target to its own entries in the damage lists, so the lists must be in
    // the order of the targets.
    now.EachTarget([&](Card& card, std::size_t i) {
        int const dealt = At(now.Data.DealDamageList, i);
        DamageLife(card, dealt);
        targets.Add(card);
        Vfx shown = now.Replay.VfxCreator(card).CreateDamage(card, dealt, At(now.Data.IsReflectionDamage, i), true);
        // Without IsOldestOption, all targets share one effect and then take their damage
        // together. With it, three targets give three parallel sequences, each with an effect
        // followed by its damage.
        if (!now.Data.IsOldestOption) return hurt.Add(std::move(shown));
        Sequence one = now.Effect({&card});  // each target has an effect of its own, and all play at the same time
        one.Add(std::move(shown));
        each.Add(std::move(one));
    });
    auto* owner = now.Replay.GetOwnerCard(now.Data.OwnerCardName);
    // Just one of the two carries the record's effect. With IsOldestOption, hurt stays empty and
    // adds nothing.
    Sequence all = now.Data.IsOldestOption ? Vfx(std::move(each)) : now.Effect(targets);
    all.Add(std::move(hurt));
    all.Add(now.ShowSkills());
    all.Add(now.Leave());
    // The owner may be missing, which matters only here: a hidden owner loses Sneak after
    // everything else has been shown.
    if (owner && owner->SkillApplyInformation.Has(Ability::Sneak)) all.Add(ForceDeprive(*owner, Ability::Sneak));
    return all;
}
Vfx Heal(const Record& now) {
    Parallel healed, unfocused;
    CardList targets;
    now.EachTarget([&](Card& card, std::size_t i) {
        int const amount = At(now.Data.HealList, i);
        HealLife(card, amount);
        targets.Add(card);
        healed.Add(now.Replay.VfxCreator(card).CreateHealing(card, amount));
        // If a leader is healed, the hand of that side is unfocused first, before the effect and
        // the healing play.
        if (card.IsClass()) unfocused.Add(now.Replay.BattleView(card.Self()).HandUnfocus());
    });
    Sequence all(std::move(unfocused));
    all.Add(now.Effect(targets));
    all.Add(std::move(healed));
    return all;
}

// ---- evolutions
Vfx Evolve(const Record& now) {
    auto const& record = now.Data;
    auto const& info = record.CardInfo.value();
    // The side comes from the card's info, not from the record's isSelf. IsNotConsumeEp is turned
    // round, because Evolve asks whether a point is used. A record without CardInfo throws above.
    return now.Replay.ReplaySide(info.IsSelf)
        .Evolve(now.Find(info.IsSelf, info.Index), !record.IsNotConsumeEp, record.TransformCardId, info,
                record.CardInfoList);
}
Vfx SkillEvolve(const Record& now) {
    Parallel together;
    float wait = 0;
    for (auto const& info : now.Data.CardInfoList) {
        auto& card = now.Find(info.IsSelf, info.Index);
        now.Replay.View(card).HideFrameEffect();
        // std::exchange gives the old wait and stores the next one, so the cards start after 0,
        // 0.05 and 0.1 seconds, and so on. This delays only what is shown; the cards themselves
        // all evolve while the loop runs.
        Sequence one = WaitVfx::Create(std::exchange(wait, wait + 0.05f));
        one.Add(now.Effect({&card}));
        // The lasting effects are stopped while the card still has its old form. They are
        // restarted below, after the evolution has been shown and the effects have been updated
        // from the info.
        one.Add(AllSkillEffectStop(card, {.isEvolve = true}));
        TakeEvolvedForm(card);
        card.AttackableOnReplay = info.Attackable;
        card.IsCantAttackClassOnReplay = info.IsCantAttackClass;
        one.Add(now.Replay.VfxCreator(card).CreateEvolve(card, true));
        one.Add(now.Replay.UpdateAllSkillEffect(card, info));
        one.Add(AllSkillEffectRestart(card));
        one.Add(QuickVfx(card, info.Attackable, info.IsCantAttackClass));
        one.Add(now.Replay.View(card).InitializeBattleCardIcon(card));
        together.Add(std::move(one));
    }
    return together;
}
}  // namespace battle::replayed
