// Changes by skills: costs, attack and life, counters, abilities.
#include "battle/moves/card_actions.h"
#include "battle/moves/copying_skills.h"
#include "battle/moves/turn_flow.h"
#include "battle/view/replay/replay_handlers.h"

namespace battle::replayed {
// ---- costs
static Vfx ShowCosts(const Record& now) {
    Parallel all;
    // Both hands are refreshed, whichever side the record belongs to.
    for (bool const isSelf : {true, false}) all.Add(UpdateHandCardsCost(now.Replay.SideOf(isSelf)));
    return all;
}
// effects on cards in the opponent's hand fly to the leader
static CardList SeenTargets(const Record& now, const CardList& targets) {
    auto const& shown = now.Data.EffectInfo;
    if (!shown || shown->EffectMoveType != int(quivel::EffectMoveType::DIRECT_HAND)) return targets;
    // With this move type, a skill of the player aims at the opponent's leader, and a skill of the
    // opponent gets an empty list, so no card is marked as a target.
    return now.Owner().IsPlayer() ? CardList{&now.Replay.SideOf(false).Class()} : CardList();
}
Vfx CostChange(const Record& now) {
    auto& replay = now.Replay;
    auto const& record = now.Data;
    auto& battle = now.Battle();
    // One kind of change is used per record: halving wins over added costs, and added costs win
    // over set ones. The list may stay empty; then the effect still plays but no cost changes.
    std::vector<ICardCostModifier*> changes;
    if (record.IsHalf)
        changes = {&battle.Make<CostHalfRoundUpModifier>()};
    else if (!record.AddCostList.empty())
        for (int const add : record.AddCostList) changes.push_back(&battle.Make<CostAddModifier>(add));
    else
        for (int const set : record.SetCostList) changes.push_back(&battle.Make<CostSetModifier>(set));
    CardList targets;
    now.EachTarget([&](Card& card, std::size_t i) {
        targets.Add(card);
        // When there are more targets than modifiers, the rest share the last one: two modifiers
        // and four targets give indexes 0, 1, 1, 1. Halving has a single modifier, so all targets
        // share it.
        if (!changes.empty()) card.AddCostModifier(*changes[std::min(i, changes.size() - 1)]);
    });
    Sequence all = now.Effect(SeenTargets(now, targets));
    // Built after the modifiers are in place, so the refreshed costs include them.
    all.Add(ShowCosts(now));
    if (record.IsOpenCard && !targets.Empty()) all.Add(replay.ReplaySide(true).OpenCard(targets[0], 0, false));
    return all;
}
Vfx RemoveCostChange(const Record& now) {
    // find all modifiers before removing one, because the indexes would change
    std::vector<std::pair<Card*, ICardCostModifier*>> taken;
    // If one card is listed twice with positions 0 and 1, taking out 0 at once would move the
    // third modifier to position 1. An entry of -1 or one past the end removes nothing.
    now.EachTarget([&](Card& card, std::size_t i) {
        int const at = At(now.Data.RemoveCostChangeList, i, -1);
        if (at >= 0 && at < card.CostModifierList.Count()) taken.emplace_back(&card, &card.CostModifierList[at]);
    });
    for (auto [card, modifier] : taken) card->RemoveCostModifier(*modifier);
    return ShowCosts(now);
}

// ---- attack and life
static Vfx ChangeValues(const Record& now, ICardOffenseModifier* offense, ICardLifeModifier* life) {
    SkillProcessor unheard(now.Battle());
    Parallel given;
    CardList seen;
    for (auto& card : now.Targets()) {
        // Either modifier may be null, which leaves that value alone. With both null the card is
        // not changed, but it can still be shown as a target.
        if (offense || life) given.Add(GiveCombatValueModifier(card, offense, life, &unheard));
        // Checked after the change, so a card now in the cemetery is left out. Cards in the
        // opponent's hand are left out too, as they are hidden.
        if (!card.IsInCemetery() && (card.IsPlayer() || !card.IsInHand())) seen.Add(card);
    }
    given.Add(now.Leave());
    // The values have already changed by now; the sequence only sets what the viewer sees: the
    // effect, then the skills, then the new numbers together with the cards that leave.
    Sequence all = now.Effect(seen);
    all.Add(now.ShowSkills());
    all.Add(std::move(given));
    return all;
}
Vfx PowerUp(const Record& now) {
    auto& battle = now.Battle();
    auto const& r = now.Data;
    ICardOffenseModifier* offense;
    // -1 marks an unused multiplier, and a plain addition wins over it. Attack 0 with multiplier 2
    // multiplies, Attack 2 adds 2, and Attack 0 with -1 adds 0.
    if (r.Attack == 0 && r.MultiplyAttack != -1)
        offense = &battle.Make<OffenseMultiplyModifier>(r.MultiplyAttack);
    else
        offense = &battle.Make<OffenseAddModifier>(r.Attack);
    ICardLifeModifier* life;
    // Life is chosen in the order multiply, maximum, add, and a Life other than 0 goes straight to
    // the addition.
    if (r.Life == 0 && r.MultiplyLife != -1)
        life = &battle.Make<LifeMultiplyModifier>(r.MultiplyLife);
    else if (r.Life == 0 && r.MaxLife != -1)
        life = &battle.Make<MaxLifeAddModifier>(r.MaxLife);
    else
        life = &battle.Make<LifeAddModifier>(r.Life);
    return ChangeValues(now, offense, life);
}
Vfx GainPowerDown(const Record& now) {
    auto& battle = now.Battle();
    auto const& r = now.Data;
    ICardLifeModifier* life = nullptr;
    // In this record 0 means no change, and a change of the maximum takes the place of one of
    // Life. With both at 0 the modifier stays null.
    if (r.MaxLife)
        life = &battle.Make<MaxLifeAddModifier>(r.MaxLife);
    else if (r.Life)
        life = &battle.Make<LifeAddModifier>(r.Life);
    return ChangeValues(now, r.Attack ? &battle.Make<OffenseAddModifier>(r.Attack) : nullptr, life);
}
Vfx SetPowerDown(const Record& now) {
    auto& battle = now.Battle();
    auto const& r = now.Data;
    ICardLifeModifier* life = nullptr;
    // Here -1 means no change, since 0 is a value that can be set. Life comes before MaxLife when
    // both are given.
    if (r.Life != -1)
        life = &battle.Make<LifeSetModifier>(r.Life);
    else if (r.MaxLife != -1)
        life = &battle.Make<MaxLifeSetModifier>(r.MaxLife);
    return ChangeValues(now, r.Attack != -1 ? &battle.Make<OffenseSetModifier>(r.Attack) : nullptr, life);
}
Vfx DepriveBuff(const Record& now) {
    struct Taken {
        Card* card;
        ICardOffenseModifier* offense;
        ICardLifeModifier* life;
    };
    // Gives null for a position outside the list, so a target can lose just its attack buff or
    // just its life buff.
    auto const pick = [](auto& list, int at) { return at >= 0 && at < list.Count() ? &list[at] : nullptr; };
    std::vector<Taken> taken;
    // Pointers are gathered for all targets before the first removal, because the recorded
    // positions refer to the lists as they are now.
    now.EachTarget([&](Card& card, std::size_t i) {
        auto& store = card.SkillApplyInformation;
        taken.push_back({&card, pick(store.OffenseModifierList, At(now.Data.DepriveOffenseBuffList, i, -1)),
                         pick(store.LifeModifierList, At(now.Data.DepriveLifeBuffList, i, -1))});
    });
    Parallel all;
    for (auto const& one : taken) all.Add(DepriveCombatValueModifire(*one.card, one.offense, one.life));
    return all;
}

// ---- counters
Vfx SpellCharge(const Record& now) {
    Parallel charged;
    now.EachTarget([&](Card& card, std::size_t i) {
        // The count is added for each target, even if its effect is dropped below; the opponent's
        // cards and cards in the deck change without being shown.
        Vfx shown = AddSpellChargeCount(card, At(now.Data.AddSpellChargeList, i));
        if (card.HasSpellCharge() && card.IsPlayer() && !card.IsInDeck()) charged.Add(std::move(shown));
    });
    Sequence all = now.Effect(now.Targets());
    all.Add(std::move(charged));
    return all;
}
Vfx ChantCountChange(const Record& now) {
    Sequence all = now.Effect(now.Targets());
    for (auto& card : now.Targets()) {
        GiveChantCount(card, now.Battle().Make<ICardChantCountModifier>(now.Data.ChangeCount));
        // ChantCount is read after the modifier is given, so the new number is shown.
        all.Add(now.Replay.VfxCreator(card).CreateChantCount(card, card.ChantCount()));
    }
    return all;
}
Vfx ChangeWhiteRitualStack(const Record& now) {
    Sequence all;
    for (auto& card : now.Targets()) {
        card.SkillApplyInformation.WhiteRitualCount += now.Data.ChangeCount;
        // The effect gets the change and not the new total; the icon is then rebuilt from the
        // card, which already holds the total.
        all.Add(now.Replay.VfxCreator(card).CreateWhiteRitualCount(card, now.Data.ChangeCount));
        all.Add(now.Replay.View(card).InitializeBattleCardIcon(card));
    }
    return all;
}
Vfx ChangeMaxAttackableCount(const Record& now) {
    for (auto& card : now.Targets()) card.attackCountinfo.Add(nullptr, now.Data.ChangeCount, true);
    return {};
}

// ---- abilities
static Vfx CountCantActivateFanfare(const Record& now, int change) {
    Parallel all;
    for (auto& card : now.Targets())
        SetCantActivateFanfareCount(
            card, std::max(card.SkillApplyInformation.Count(Ability::CantActivateFanfareUnit) + change, 0));
    all.Add(ShowCosts(now));
    return all;
}
Vfx GiveCantActivateFanfare(const Record& now) {
    Sequence all = now.Effect(now.Targets());
    all.Add(CountCantActivateFanfare(now, 1));
    return all;
}
Vfx DepriveCantActivateFanfare(const Record& now) { return CountCantActivateFanfare(now, -1); }
Vfx LoseSkill(const Record& now) {
    Parallel lost;
    // The namespace is written out to call the battle function and not this handler of the same
    // name.
    for (auto& card : now.Targets()) lost.Add(battle::LoseSkill(card, nullptr, nullptr));
    Sequence all(std::move(lost));
    all.Add(now.Effect(now.Targets()));
    return all;
}
Vfx ChangeAffiliation(const Record& now) {
    auto const& record = now.Data;
    // One TribeInfo is shared by all targets. It stays null when the record has no tribe, and then
    // only the clan is passed on.
    TribeInfo* tribes = nullptr;
    if (record.Tribe) {
        tribes = &now.Battle().Make<TribeInfo>();
        for (int const tribe : record.Tribe->Types) tribes->TribeTypeList.Add(tribe);
        tribes->IsAdd = record.Tribe->ChangeType != 0;
    }
    CardList seen;
    Parallel given;
    for (auto& card : now.Targets()) {
        // The opponent's cards are shown as targets only in play, but the change below is given to
        // hidden ones too.
        if (card.IsPlayer() || card.IsInplay()) seen.Add(card);
        given.Add(GiveChangeAffiliation(card, record.Clan, tribes));
    }
    Sequence all = now.Effect(seen);
    all.Add(std::move(given));
    return all;
}
}  // namespace battle::replayed
