// Gives and takes abilities. One table says which cards can have an ability and how it is shown, so abilities need no
// functions of their own.
#include <algorithm>

#include "battle/moves/damage.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_triggers.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// Keeps a count and a flag per ability for each card and turns changes of them into visual
// effects. Give and Deprive look up the ability's row, change the count through AbilityKeeper,
// store or remove the record, and then ask ShowStart or ShowStop what to display. ForceDeprive
// drops all grants at once, so a Deprive that arrives later must cope with a record that is gone.
// Attack bans, attack counts, changed classes and repeated skills have their own pairs of
// functions. Rarely used data lives in a SkillMemory that is created on the first write.
static_assert(sizeof(SkillApplyInformation) <= 64, "every card carries one");

SkillApplyInformation::SkillApplyInformation(const SkillApplyInformation& o)
    : GrantInfos(o.GrantInfos),
      OffenseModifierList(o.OffenseModifierList),
      LifeModifierList(o.LifeModifierList),
      ChantCountModifierList(o.ChantCountModifierList),
      WhiteRitualCount(o.WhiteRitualCount),
      flags_(o.flags_),
      counts_(o.counts_) {
    // The memory is reached through a pointer, so the copy gets an object of its own, made in the
    // battle this object belongs to. Sharing it would let changes on one card show up on the
    // other. Without a memory in the source, none is made.
    if (o.memory_) memory_ = Battle::Of(this).Make<SkillMemory>(*o.memory_);
}
// The list is short and unsorted, so it is searched. An ability without an entry counts as 0.
int SkillApplyInformation::Count(Ability a) const {
    for (auto& entry : counts_)
        if (entry.Kind == a) return entry.Count;
    return 0;
}
// One shared empty memory stands in for cards that have none, so readers need no null check. Its
// address also matters: the reset below compares against it to find out whether a card has a
// memory.
const SkillMemory& SkillApplyInformation::Nothing() {
    static SkillMemory const nothing;
    return nothing;
}
const SkillMemory& SkillApplyInformation::Memory() const { return memory_ ? *memory_ : Nothing(); }
// For writing only, because it creates the memory if there is none. Readers use Memory(), which
// leaves the card as it is.
SkillMemory& SkillApplyInformation::Remember() {
    if (!memory_) memory_ = Battle::Of(this).Make<SkillMemory>();
    return *memory_;
}

static constexpr EnumSet<Ability> DamageCuts{Ability::ShieldAll,    Ability::ShieldSkill, Ability::ShieldSpell,
                                             Ability::ShieldAttack, Ability::DamageCut,   Ability::DamageMaxClipping};
// Asks the flags and not the counts, so it also works for cards in replays, whose flags are set
// without counts.
bool SkillApplyInformation::IsDamageCutProtection() const { return flags_.Meets(DamageCuts); }

// The only place that changes counts. A card has an ability while its count is above 0.
struct AbilityKeeper {
    using Store = SkillApplyInformation;
    // Keeps flag and count in step: the flag is on exactly when the new count is above 0. A count
    // below 0 is stored as it is, so after -1 one more grant gives 0 and the flag stays off.
    static int Set(Store& store, Ability a, int count) {
        if (count > 0)
            store.flags_.Add(a);
        else
            store.flags_.Remove(a);
        // An existing entry is overwritten even with 0 and stays in the list, to be used again by
        // the next grant.
        for (auto& entry : store.counts_)
            if (entry.Kind == a) return entry.Count = std::int16_t(count);
        // A 0 for an ability without an entry isn't stored, since Count returns 0 for it anyway.
        // This keeps the list short when a reset touches abilities the card never had.
        if (count) store.counts_.Add(a, std::int16_t(count));
        return count;
    }
    // Leaves the count alone, so that grants still open can be taken back one by one. The next Set
    // with a count above 0 turns the flag on again.
    static void DropFlag(Store& store, Ability a) { store.flags_.Remove(a); }
    // For replays, which record whether a card has an ability, but not the count.
    static bool HasAll(const Store& store, EnumSet<Ability> abilities) {
        // Adds the abilities to a copy of the flags. If the copy is still equal to the original,
        // none of them was missing.
        auto with = store.flags_;
        return (with |= abilities) == store.flags_;
    }
    // Counts stay untouched, so Has and Count may disagree afterwards.
    static void SetFlags(Store& store, EnumSet<Ability> abilities, bool is) {
        for (int a = 0; a < int(Ability::Count); ++a)
            if (abilities.Has(Ability(a))) is ? store.flags_.Add(Ability(a)) : store.flags_.Remove(Ability(a));
    }
};

// ---- the table: which cards can have an ability, and how it is shown
namespace {
// Which cards an ability can be given to. CanHold turns this into a test of the card, and Give,
// Deprive and ForceDeprive do nothing for a card that fails it.
enum class Holder : std::uint8_t { Anyone, Leader, Follower };
enum class Shown : std::uint8_t {
    Nothing,
    Aura,             // shown while the count is above 0
    AuraOfFirst,      // starts only when the count was exactly 0, and stops only when it was exactly 1
    Protection,       // one common aura for all abilities that prevent damage
    ProtectionAlways  // the same, updated every time the ability is given
};
// The defaults describe an ability that any card can have, that shows nothing, and that is lost on
// death and on a reset. A row names only what differs.
struct Row {
    Ability ability;
    Holder holder = Holder::Anyone;
    Shown shown = Shown::Nothing;
    battle::Aura aura = battle::Aura::None;
    bool isKeptWhenDead = false;  // ForceDeprive doesn't take it from dead cards
    bool isKeptByReset = false;   // stays when the card loses all skills
};
// The rows stand in the order of the enum, because the functions use the ability as an index into
// this table. A new ability needs its row at the same position.
constexpr Row rows[] = {
    {.ability = Ability::Buff, .isKeptByReset = true},
    {.ability = Ability::BuffLife, .isKeptByReset = true},
    {.ability = Ability::Debuff, .isKeptByReset = true},
    {.ability = Ability::Guard, .shown = Shown::Aura, .aura = Aura::Guard, .isKeptWhenDead = true},
    {.ability = Ability::Drain, .shown = Shown::Aura, .aura = Aura::Drain, .isKeptWhenDead = true},
    {.ability = Ability::Killer, .shown = Shown::Aura, .aura = Aura::Killer, .isKeptWhenDead = true},
    {Ability::ShieldAll, Holder::Anyone, Shown::Protection},
    {Ability::ShieldSkill, Holder::Anyone, Shown::Protection},
    {Ability::ShieldSpell, Holder::Anyone, Shown::Protection},
    {Ability::ShieldAttack, Holder::Anyone, Shown::Protection},
    {.ability = Ability::Quick, .holder = Holder::Follower, .isKeptWhenDead = true},
    {.ability = Ability::Rush, .holder = Holder::Follower, .isKeptWhenDead = true},
    {Ability::Sneak, Holder::Anyone, Shown::Aura, Aura::Sneak},
    {Ability::DamageCut, Holder::Anyone, Shown::Protection},
    {Ability::DamageMaxClipping, Holder::Anyone, Shown::Protection},
    {Ability::NotBeAttacked, Holder::Anyone, Shown::Aura, Aura::NotBeAttacked},
    {Ability::Untouchable, Holder::Anyone, Shown::Aura, Aura::Untouchable},
    {.ability = Ability::UntouchableBySpell, .shown = Shown::Aura, .aura = Aura::Untouchable, .isKeptByReset = true},
    {Ability::IgnoreGuard},
    {Ability::AttackByLifeTypeAttack},
    {Ability::AttackByLifeTypeBeAttacked},
    {Ability::SkillCantAtkClass},
    {Ability::SkillCantAtkUnit},
    {Ability::SkillCantAtkUnitNotHasGuard},
    {Ability::ReflectionClass, Holder::Anyone, Shown::Protection},
    {Ability::ReflectionDamageOwner},
    {Ability::InfiniteAttack},
    {Ability::Indestructible, Holder::Anyone, Shown::ProtectionAlways},
    {Ability::ForceBerserk, Holder::Leader},
    {Ability::ForceAvarice, Holder::Leader},
    {Ability::ForceWrath, Holder::Leader},
    {Ability::CantActivateFanfareUnit, Holder::Leader},
    {Ability::CantActivateFanfareField, Holder::Leader},
    {Ability::ForceSkillTarget},
    {Ability::AttractSkillTarget},
    {Ability::Independent, Holder::Anyone, Shown::AuraOfFirst, Aura::HeavenlyAegis},
    {Ability::ForceAttackUnit},
    {Ability::TurnStartFixedPP},
    {Ability::Trigger},
    {Ability::NotConsumeEp},
    {Ability::ShortageDeckWin},
    {Ability::ReturnByBanish},
    {Ability::DestroyByBanish},
    {Ability::BanishByDestroy},
    {Ability::RandomAttack},
    {Ability::NotDecreasePP},
    {Ability::LifeZeroActivateZadeSkill},
    {Ability::CantPlay, Holder::Leader},
    {Ability::CantSummon},
    {Ability::CantEvolution},
    {Ability::RepeatSkill, Holder::Leader},
    {Ability::AddDamage},
    {.ability = Ability::HealModifier, .isKeptByReset = true},
    {Ability::AddTarget, Holder::Leader},
    {Ability::DecreaseTurnStartPP, Holder::Leader},
    {Ability::TokenDrawModifier, Holder::Leader},
};
// Together with the next check, this guarantees that rows[int(a)] is the row of a. Without it, a
// missing or swapped row would give an ability the rules of its neighbour.
static_assert(std::size(rows) == std::size_t(Ability::Count));
static_assert([] {
    for (int i = 0; i < int(std::size(rows)); ++i)
        if (int(rows[i].ability) != i) return false;
    return true;
}());

// The null card is ruled out first, before its type is asked for.
bool CanHold(const BattleCardBase& card, const Row& row) {
    if (card.IsNull()) return false;
    return row.holder == Holder::Anyone || (row.holder == Holder::Leader ? card.IsClass() : card.IsUnit());
}

// Must run after the count has changed, since the protection aura is chosen from the card's
// current flags.
Vfx ShowStart(BattleCardBase& card, const Row& row, int before, int now) {
    auto& creator = card.GetBattle().context->VfxCreator(card);
    switch (row.shown) {
        case Shown::Aura:
            // Here, now is before + 1. Going from 0 to 1 starts the aura, going from 1 to 2
            // doesn't, as it is already shown.
            return now < 2 ? creator.CreateAura(card, row.aura, true) : Vfx();
        case Shown::AuraOfFirst:
            return before == 0 ? creator.CreateAura(card, row.aura, true) : Vfx();
        case Shown::Protection:
            return now < 2 ? CreateVfxSkillProtection(card, false) : Vfx();
        case Shown::ProtectionAlways:
            return CreateVfxSkillProtection(card, false);
        default:
            return {};
    }
}
// The counterpart of ShowStart. Going from 2 to 1 leaves the aura on, going from 1 to 0 stops it.
Vfx ShowStop(BattleCardBase& card, const Row& row, int before, int now) {
    auto& creator = card.GetBattle().context->VfxCreator(card);
    switch (row.shown) {
        case Shown::Aura:
            return now < 1 ? creator.CreateAura(card, row.aura, false) : Vfx();
        case Shown::AuraOfFirst:
            return before == 1 ? creator.CreateAura(card, row.aura, false) : Vfx();
        case Shown::Protection:
            // Despite the name of this function, the result may be another protection aura: if the
            // card still has Indestructible, for example, the call picks that one.
            return now < 1 ? CreateVfxSkillProtection(card, false) : Vfx();
        case Shown::ProtectionAlways:
            return CreateVfxSkillProtection(card, false);
        default:
            return {};
    }
}

// ---- leaders only: abilities that concern their whole side
Vfx RefreshHand(BattleCardBase& leader) {
    return InstantVfx::Create([side = Ptr<BattlePlayerBase>(leader.Self())] { UpdateHandCardsPlayability(*side); });
}
// While one of these is forced, Berserk, Avarice or Wrath is active, whatever its own condition says.
void SetForced(BattleCardBase& leader, Ability a, int count, SkillProcessor* queue) {
    // The count is set first, so that triggered skills and event listeners already find the new
    // state. Only Berserk can trigger skills here, and only if the caller passes a queue.
    auto& events = leader.GetBattle().context->events.card;
    AbilityKeeper::Set(leader.SkillApplyInformation, a, count);
    if (a == Ability::ForceBerserk) {
        if (queue) StartSkillWhenChangeClassLife(leader.Self(), *queue);
        events.OnForceBerserkChange(leader, count);
    } else if (a == Ability::ForceAvarice) {
        events.OnForceAvariceChange(leader, count);
    } else {
        events.OnForceWrathChange(leader, count);
    }
}
Vfx CheckForced(BattleCardBase& leader, Ability a, bool isNew) {
    auto& events = leader.GetBattle().context->events.card;
    return a == Ability::ForceBerserk   ? events.OnBerserkCheck(leader, isNew)
           : a == Ability::ForceAvarice ? events.OnAvariceCheck(leader, isNew)
                                        : events.OnWrathCheck(leader, isNew);
}
bool IsForcedState(Ability a) {
    return a == Ability::ForceBerserk || a == Ability::ForceAvarice || a == Ability::ForceWrath;
}
Vfx GiveForced(BattleCardBase& leader, Ability a, SkillProcessor* queue) {
    int const count = leader.SkillApplyInformation.Count(a) + 1;
    SetForced(leader, a, count, queue);
    // Avarice and Wrath are compared the wrong way round, so their notice appears when the state was active before.
    // This is known behaviour, and only the notice depends on it.
    bool const wasNatural = a == Ability::ForceBerserk   ? leader.Life() <= 10
                            : a == Ability::ForceAvarice ? leader.Self().TurnDrawCards.Count() <= 2
                                                         : leader.DamagedCounter.GetDamageCount(true) <= 7;
    // The notice needs both the first grant and a state that wasn't natural. A leader with 15 life
    // who gets ForceBerserk has count 1 and wasNatural false, so it appears. With 8 life, or on a
    // second grant, it doesn't.
    Vfx check = CheckForced(leader, a, count == 1 && !wasNatural);
    // The refresh of the hand is played at once, while the check is returned for the caller to
    // place among its own effects.
    leader.GetBattle().context->PlayNow(RefreshHand(leader));
    return check;
}
// Unlike GiveForced, this plays the check and then the refresh itself, in that order, and returns
// an empty effect. The count is the new total: one less for Deprive, 0 for ForceDeprive.
Vfx TakeForced(BattleCardBase& leader, Ability a, int count, SkillProcessor* queue) {
    SetForced(leader, a, count, queue);
    Sequence now = CheckForced(leader, a, false);
    now.Add(RefreshHand(leader));
    leader.GetBattle().context->PlayNow(std::move(now));
    return {};
}

// ---- followers only: Storm and Rush let them attack in their first turn
Vfx UpdateCanAttack(BattleCardBase& card) {
    return InstantVfx::Create(
        [card = Ptr<BattleCardBase>(card)] { card->GetBattle().context->View(*card).UpdateCanAttackEffect(); });
}
Vfx AfterSpeedGiven(BattleCardBase& card) {
    // Summoning sickness is lifted only in the card's own turn.
    if (card.IsSummonDrunkenness && card.IsSelfTurn()) card.IsSummonDrunkenness = false;
    return card.GetBattle().context->VfxCreator(card).CreateQuick(card);
}
// Call it after the count has changed. Storm and Rush each lift summoning sickness, so it comes
// back only when neither is left and the card is still in its first turn. A follower with both
// that loses Rush can go on attacking.
Vfx AfterSpeedTaken(BattleCardBase& card) {
    auto const& store = card.SkillApplyInformation;
    if (!store.Has(Ability::Rush) && !store.Has(Ability::Quick) && card.IsFirstTurn) card.IsSummonDrunkenness = true;
    return UpdateCanAttack(card);
}
bool IsSpeed(Ability a) { return a == Ability::Quick || a == Ability::Rush; }
}  // namespace

// ---- giving and taking
Vfx Give(BattleCardBase& card, Ability a, GrantInfo* info, SkillProcessor* queue) {
    auto const& row = rows[int(a)];
    // Nothing is stored for a card that can't have the ability, not even the record.
    if (!CanHold(card, row)) return {};
    auto& store = card.SkillApplyInformation;
    // Forced states return before the record is stored, so they work by count alone. Deprive and
    // ForceDeprive match this and leave the records alone too.
    if (IsForcedState(a)) return GiveForced(card, a, queue);
    // A switch rather than a counter: any number of grants gives 1, and a single Deprive sets it
    // back to 0.
    if (a == Ability::LifeZeroActivateZadeSkill) {
        AbilityKeeper::Set(store, a, 1);
        return {};
    }
    // A grant without a record only raises the count. Kind is filled in here because RemoveAbility
    // finds the records of an ability by it.
    if (info) {
        info->Kind = a;
        store.GrantInfos.Add(*info);
    }
    int const before = store.Count(a), now = AbilityKeeper::Set(store, a, before + 1);
    // Only buffs gained in play are entered in this list. GiveBuff bypasses this function when a
    // buff should count without being entered.
    if (a == Ability::Buff && card.IsInplay()) store.Remember().TurnBuffCountList.Add(card.GetBattle().Stamp(-1));
    // The rows of Storm, Rush and CantPlay show nothing. What they change is whether the card can
    // attack or which hand cards are playable, so they return their own updates.
    if (IsSpeed(a)) return AfterSpeedGiven(card);
    if (a == Ability::CantPlay) return RefreshHand(card);
    return ShowStart(card, row, before, now);
}

// Ends one grant. Pass the same record that Give received, or null if there was none.
Vfx Deprive(BattleCardBase& card, Ability a, GrantInfo* info, SkillProcessor* queue) {
    auto const& row = rows[int(a)];
    if (!CanHold(card, row)) return {};
    auto& store = card.SkillApplyInformation;
    int const before = store.Count(a);
    if (IsForcedState(a)) return TakeForced(card, a, before - 1, queue);
    if (a == Ability::LifeZeroActivateZadeSkill) {
        AbilityKeeper::Set(store, a, 0);
        return {};
    }
    // If the record is missing, ForceDeprive has already removed it and reset the count.
    bool const isTaken = !info || store.GrantInfos.Remove(*info);
    // With two grants the count is 2. ForceDeprive sets it to 0, and when the first skill ends
    // later, its record isn't found and the count stays 0 instead of falling to -1.
    int const now = isTaken ? AbilityKeeper::Set(store, a, before - 1) : before;
    if (IsSpeed(a)) return AfterSpeedTaken(card);
    if (a == Ability::CantPlay) return RefreshHand(card);
    return ShowStop(card, row, before, now);
}

static void RemoveAbility(SkillApplyInformation& store, Ability a) {
    // The records go first, because Set clears the flag that Has asks for.
    if (store.Has(a)) store.GrantInfos.RemoveAll([a](auto& info) { return info.Kind == a; });
    AbilityKeeper::Set(store, a, 0);
}
Vfx ForceDeprive(BattleCardBase& card, Ability a, SkillProcessor* queue) {
    auto const& row = rows[int(a)];
    if (!CanHold(card, row)) return {};
    auto& store = card.SkillApplyInformation;
    if (IsForcedState(a)) return TakeForced(card, a, 0, queue);
    // Some abilities stay on a dead card. For them neither count nor records change, but the
    // display is still updated below.
    if (!row.isKeptWhenDead || !card.IsDead()) {
        RemoveAbility(store, a);
        // Both kinds of reflection are lost together when the leader reflection is taken by force.
        if (a == Ability::ReflectionClass) RemoveAbility(store, Ability::ReflectionDamageOwner);
        if (IsSpeed(a)) return AfterSpeedTaken(card);
    } else if (IsSpeed(a)) {
        return UpdateCanAttack(card);
    }
    if (a == Ability::CantPlay) return RefreshHand(card);
    // The real count may have been 3, for example. Passing 1 and 0 makes every kind of aura stop,
    // including the kind that stops only when the count was exactly 1.
    return ShowStop(card, row, 1, 0);
}

// A replacing buff raises the count but isn't entered in TurnBuffCountList. There is no difference
// in display, since the row of Buff shows nothing.
Vfx GiveBuff(BattleCardBase& card, bool isReplace) {
    if (!isReplace) return Give(card, Ability::Buff);
    AbilityKeeper::Set(card.SkillApplyInformation, Ability::Buff, card.SkillApplyInformation.Count(Ability::Buff) + 1);
    return {};
}

// ---- bans on attacking leaders, followers, or followers without Ward
namespace {
constexpr std::pair<int, Ability> attackBans[] = {
    {1, Ability::SkillCantAtkClass}, {2, Ability::SkillCantAtkUnit}, {8, Ability::SkillCantAtkUnitNotHasGuard}};
// Each set bit changes its ban by the given amount, so 3 changes the bans on leaders and on
// followers. Bits that aren't in the table have no effect.
void ChangeBans(SkillApplyInformation& store, int bits, int by) {
    for (auto [bit, ban] : attackBans)
        if (bits & bit) AbilityKeeper::Set(store, ban, store.Count(ban) + by);
}
// Not while the turn ends: nobody can attack any more, so the frame would only flash up.
Vfx UpdateCanAttackWithinTurn(BattleCardBase& card) {
    return InstantVfx::Create([card = Ptr<BattleCardBase>(card)] {
        auto& context = *card->GetBattle().context;
        if (!context.VfxCreator(card->Self()).IsNowTurnEnd(card->Self())) context.View(*card).UpdateCanAttackEffect();
    });
}
// The frame is refreshed only if the card can attack now, in its own turn. The aura of the full
// ban is stopped in either case. The caller chooses whether the refresh is skipped at the end of
// the turn.
Vfx StopCantAttack(BattleCardBase& card, Vfx (*refresh)(BattleCardBase&)) {
    Parallel all;
    if (card.Attackable() && card.IsSelfTurn()) all.Add(refresh(card));
    all.Add(card.GetBattle().context->VfxCreator(card).CreateAura(card, Aura::ForceCantAttack, false));
    return all;
}
}  // namespace
Vfx GiveCantAttack(BattleCardBase& card, int bit_flag) {
    auto& store = card.SkillApplyInformation;
    bool const before = store.IsSkillCantAtkAll();
    ChangeBans(store, bit_flag, 1);
    // The frame is hidden and the aura started only on the step from a partial or no ban to a full
    // one. In the other cases a refresh of the frame is enough.
    if (before || !store.IsSkillCantAtkAll()) return UpdateCanAttack(card);
    Parallel all = InstantVfx::Create(
        [card = Ptr<BattleCardBase>(card)] { card->GetBattle().context->View(*card).HideFrameEffect(); });
    all.Add(card.GetBattle().context->VfxCreator(card).CreateAura(card, Aura::ForceCantAttack, true));
    return all;
}
// Takes the same bits that GiveCantAttack received, since each ban is counted separately. While
// another skill keeps the ban complete, nothing is shown.
Vfx DepriveCantAttack(BattleCardBase& card, int bit_flag) {
    ChangeBans(card.SkillApplyInformation, bit_flag, -1);
    return card.SkillApplyInformation.IsSkillCantAtkAll() ? Vfx() : StopCantAttack(card, UpdateCanAttack);
}
Vfx ForceDepriveCantAttack(BattleCardBase& card) {
    for (auto [bit, ban] : attackBans) AbilityKeeper::Set(card.SkillApplyInformation, ban, 0);
    return StopCantAttack(card, UpdateCanAttackWithinTurn);
}

// ---- attacks per turn
Vfx GiveAttackCount(BattleCardBase& card, SkillBase& skill, int count, bool isSet) {
    int const before = card.MaxAttackableCount();
    card.attackCountinfo.Add(&skill, count, isSet);
    int const now = card.MaxAttackableCount();
    // A higher maximum adds the difference to the attacks left: from 1 to 2 with 0 left gives 0 +
    // 2 - 1 = 1. A lower one only caps them: from 2 to 1 with 2 left gives 1.
    card.AttackableCount = now > before ? card.AttackableCount + now - before : std::min(now, card.AttackableCount);
    return card.Attackable() ? UpdateCanAttack(card) : Vfx();
}
Vfx DepriveAttackCount(BattleCardBase& card, SkillBase& skill) {
    int const before = card.MaxAttackableCount();
    // Entries are recognised by the skill object, so all entries of this skill go at once and
    // those of other skills stay.
    card.attackCountinfo.RemoveAll([&](auto& info) { return info.Skill.Get() == &skill; });
    int const now = card.MaxAttackableCount();
    card.AttackableCount = std::min(now, card.AttackableCount);
    // The aura starts only if the card could attack before and has now lost its last attack per
    // turn.
    if (before < 1 || now > 0) return {};
    return card.GetBattle().context->VfxCreator(card).CreateAura(card, Aura::ForceCantAttack, true);
}

void ForceDepriveAttackCount(BattleCardBase& card) { card.attackCountinfo.Clear(); }

// ---- changed classes and tribes
Vfx GiveChangeAffiliation(BattleCardBase& card, int clan, const TribeInfo* tribes) {
    // NONE and a null tribes pointer each mean that this part isn't changed. The effect is created
    // in either case.
    auto& memory = card.SkillApplyInformation.Remember();
    if (clan != int(quivel::ClanType::NONE)) memory.ClanSkinInfo.Add(clan);
    if (tribes) {
        auto& kept = memory.TribeSkinInfo.Add();
        kept.TribeTypeList = tribes->TribeTypeList;
        kept.IsAdd = tribes->IsAdd;
    }
    return card.GetBattle().context->VfxCreator(card).CreateChangeAffiliation(card, clan);
}
Vfx DepriveChangeAffiliation(BattleCardBase& card, int clan, const TribeInfo* tribes) {
    auto& memory = card.SkillApplyInformation.Remember();
    // Only the first equal entry is removed. If two skills gave the same class, the other one's
    // entry must survive.
    if (clan != int(quivel::ClanType::NONE)) memory.ClanSkinInfo.RemoveFirst([&](int c) { return c == clan; });
    if (tribes)
        memory.TribeSkinInfo.RemoveFirst([&](const TribeInfo& t) {
            // Two entries match only with the same mode and the same tribes in the same order. The
            // counts are compared first, which keeps the loop below within both lists.
            if (t.IsAdd != tribes->IsAdd || t.TribeTypeList.Count() != tribes->TribeTypeList.Count()) return false;
            for (int i = 0; i < t.TribeTypeList.Count(); ++i)
                if (t.TribeTypeList[i] != tribes->TribeTypeList[i]) return false;
            return true;
        });
    return {};
}

void ForceDepriveChangeAffiliation(BattleCardBase& card) {
    if (card.IsDead()) return;
    auto& memory = card.SkillApplyInformation.Remember();
    memory.ClanSkinInfo.Clear();
    memory.TribeSkinInfo.Clear();
}

// ---- repeated skills, stored on the leader
Vfx DepriveRepeatSkill(BattleCardBase& leader, std::string_view repeatTiming, std::string_view repeatTarget,
                       bool reservation, bool isProcess, SkillProcessor* queue) {
    auto& store = leader.SkillApplyInformation;
    // The records are collected before any is removed, because Deprive changes the list that
    // EachInfo walks through.
    std::vector<RepeatSkillInfo*> fitting;
    bool isReserved = false;
    store.EachInfo<RepeatSkillInfo>(Ability::RepeatSkill, [&](auto& info) {
        if (!(info.Timing == repeatTiming) || !(info.Target == repeatTarget)) return;
        fitting.push_back(&info);
        isReserved |= info.IsRemoveReservation;
    });
    Sequence all;
    for (auto* info : fitting) {
        // A reservation only marks the records. They are removed by a later call, or by
        // ReservationAllDepriveRepeatSkill.
        if (reservation) {
            info->IsRemoveReservation = true;
            continue;
        }
        // One reserved record holds back all that fit, including those not marked themselves,
        // unless isProcess is set.
        if (!isProcess && isReserved) continue;
        // The skill is stopped while its record is still on the leader. The effect of Deprive can
        // be dropped, as the row of RepeatSkill shows nothing.
        all.Add(info->Skill->Stop(queue).main);
        Deprive(leader, Ability::RepeatSkill, info);
    }
    return all;
}
Vfx ReservationAllDepriveRepeatSkill(BattleCardBase& leader) {
    std::vector<RepeatSkillInfo*> reserved;
    leader.SkillApplyInformation.EachInfo<RepeatSkillInfo>(Ability::RepeatSkill, [&](auto& info) {
        if (info.IsRemoveReservation) reserved.push_back(&info);
    });
    Sequence all;
    // All reserved skills are stopped before the first record is removed.
    for (auto* info : reserved) all.Add(info->Skill->Stop(nullptr).main);
    for (auto* info : reserved) Deprive(leader, Ability::RepeatSkill, info);
    return all;
}

void SetCantActivateFanfareCount(BattleCardBase& leader, int count) {
    // Sets both counts to the given total instead of adding to them. CanHold isn't asked here, so
    // the caller must pass a leader.
    for (auto a : {Ability::CantActivateFanfareUnit, Ability::CantActivateFanfareField})
        AbilityKeeper::Set(leader.SkillApplyInformation, a, count);
}

// ---- marks in replays
Vfx UpdateAllSkillEffectInReplay(BattleCardBase& card, EnumSet<InplaySkillEffect> shown) {
    using enum InplaySkillEffect;
    struct Mark {
        InplaySkillEffect effect;
        Aura aura;
        EnumSet<Ability> abilities;
    };
    static constexpr Mark marks[] = {
        {Guard, Aura::Guard, {Ability::Guard}},
        {Untouchable, Aura::Untouchable, {Ability::Untouchable}},
        {NotBeAttacked, Aura::NotBeAttacked, {Ability::NotBeAttacked}},
        {Independent, Aura::HeavenlyAegis, {Ability::Independent}},
        {Sneak, Aura::Sneak, {Ability::Sneak}},
        {SkillCantAtkAll, Aura::ForceCantAttack, {Ability::SkillCantAtkClass, Ability::SkillCantAtkUnit}},
    };
    auto& store = card.SkillApplyInformation;
    auto& creator = card.GetBattle().context->VfxCreator(card);
    Parallel all;
    for (auto const& mark : marks) {
        bool const is = shown.Has(mark.effect);
        // Marks that are already right are skipped, so their auras don't start again. A mark with
        // two abilities counts as present only if the card has both.
        if (AbilityKeeper::HasAll(store, mark.abilities) == is) continue;
        AbilityKeeper::SetFlags(store, mark.abilities, is);
        all.Add(creator.CreateAura(card, mark.aura, is));
    }
    static constexpr std::pair<InplaySkillEffect, Ability> protections[] = {
        {DamageCutProtection, Ability::DamageCut},
        {Indestructible, Ability::Indestructible},
        {ReflectionClass, Ability::ReflectionClass}};
    // The replay has one mark for the whole group of damage cuts, so any protection the card has
    // from that group is compared with it.
    auto const holds = [&](InplaySkillEffect effect, Ability a) {
        return effect == DamageCutProtection ? store.IsDamageCutProtection() : store.Has(a);
    };
    bool isChanged = false;
    for (auto [effect, ability] : protections) {
        if (holds(effect, ability) == shown.Has(effect)) continue;
        isChanged = true;
        // The whole group is cleared first, and then DamageCut alone stands for it if the mark is
        // shown. Otherwise a shield flag could outlast a mark that has gone.
        AbilityKeeper::SetFlags(store, effect == DamageCutProtection ? DamageCuts : EnumSet<Ability>{ability}, false);
        AbilityKeeper::SetFlags(store, {ability}, shown.Has(effect));
    }
    // One update after all flags are final, because the aura depends on their combination.
    if (isChanged) all.Add(CreateVfxSkillProtection(card, false));
    return all;
}

// ---- protection from damage: one aura for all kinds
Vfx CreateVfxSkillProtection(BattleCardBase& card, bool isForceStop) {
    // The order of the tests is the priority: reflection hides everything else, a damage cut
    // together with Indestructible has its own colour, and Indestructible alone comes last. With
    // none of them, the aura stops. Cards in hand show nothing, but a forced stop works there too.
    auto& creator = card.GetBattle().context->VfxCreator(card);
    if (isForceStop) return creator.CreateProtectionStop(card);
    if (card.IsInHand()) return {};
    auto const& store = card.SkillApplyInformation;
    bool const isIndestructible = store.Has(Ability::Indestructible);
    if (store.Has(Ability::ReflectionClass))
        return creator.CreateProtectionStart(card, ProtectionColorType::DamageReflection);
    if (store.IsDamageCutProtection())
        return creator.CreateProtectionStart(
            card, isIndestructible ? ProtectionColorType::MultiInvalid : ProtectionColorType::DamageCut);
    if (isIndestructible) return creator.CreateProtectionStart(card, ProtectionColorType::Indestructible);
    return creator.CreateProtectionStop(card);
}

// ---- losing all abilities
int GetInitialWhiteRitualStack(const BattleCardBase& card) {
    // Only fields of this tribe start with a stack. The first skill with the keyword decides: an
    // option of 3 gives 3, and an option that isn't a number gives 1, as does having no such
    // skill.
    if (!card.IsField() || !card.IsTribe(int(quivel::TribeType::WHITE_RITUAL))) return 0;
    for (auto& skill : card.Skills())
        if (skill.Declaration().Keyword == SkillKeyword::stack_white_ritual)
            return ParseInt32(skill.Declaration().Options.GetOption(ContentKeyword::white_ritual_stack)).value_or(1);
    return 1;
}
void InitializeInformationWithoutLifeOffenseModifier(BattleCardBase& card, bool isReturnCard) {
    auto& store = card.SkillApplyInformation;
    for (auto& row : rows) {
        if (!row.isKeptByReset) {
            // Asks the count and not the flag, so that a leftover negative count is set back to 0
            // as well.
            if (store.Count(row.ability)) RemoveAbility(store, row.ability);
        } else if (row.ability == Ability::UntouchableBySpell) {
            // The ability ends, but its count and records stay for the skills that will still take
            // their grants back.
            AbilityKeeper::DropFlag(store, row.ability);
        }
    }
    // Without a memory there is nothing to clear, and calling Remember would create one for
    // nothing. The stack must be set on this path too.
    if (&store.Memory() == &SkillApplyInformation::Nothing()) {
        store.WhiteRitualCount = GetInitialWhiteRitualStack(card);
        return;
    }
    auto& memory = store.Remember();
    memory.EpModifierList.Clear();
    memory.TroupeFlareCountModifierList.Clear();
    memory.AeroLanceCountModifierList.Clear();
    memory.SuperAeroLanceCountModifierList.Clear();
    memory.CausedDamageList.Clear();
    memory.TurnBuffCountList.Clear();
    memory.ClanSkinInfo.Clear();
    memory.TribeSkinInfo.Clear();
    for (auto* cards : {&memory.SavedTargetList, &memory.SavedBurialRiteTargetList, &memory.LastBurialRiteCardList,
                        &memory.RandomSelectedCardList, &memory.SkillDrewCardList})
        cards->Clear();
    memory.SavedTargetCardIdDict.Clear();
    memory.SkillRandomCount = -1;
    memory.HasSkillRandomArray = memory.HasSkillGenericValueArray = false;
    memory.SkillRandomArray.Clear();
    memory.SkillGenericValueArray.Clear();
    memory.SkillGenericKeyAndValue.Clear();
    memory.FusionIngredients.Clear();
    memory.AttachedSkillsInfo.Clear();
    // A card that returns keeps this list, while any other reset clears it.
    if (!isReturnCard) memory.GetOnCards.Clear();
    store.WhiteRitualCount = GetInitialWhiteRitualStack(card);
}
void ClearParameterModifier(BattleCardBase& card) {
    card.SkillApplyInformation.OffenseModifierList.Clear();
    card.SkillApplyInformation.LifeModifierList.Clear();
    // Comes after both lists are empty, so that it works without the old modifiers.
    card.Refold();
}
void InitializeInformation(BattleCardBase& card, bool isReturnCard) {
    InitializeInformationWithoutLifeOffenseModifier(card, isReturnCard);
    ClearParameterModifier(card);
}

// ---- questions
int GetDamageCutAmount(const BattleCardBase& card, DamageCutInfo::DamageType type) {
    int amount = 0;
    card.SkillApplyInformation.EachInfo<DamageCutInfo>(Ability::DamageCut, [&](auto& info) {
        // Cuts for ALL count for every question. With a cut of 2 for ALL and 1 for SKILL, asking
        // for SKILL gives 3 and asking for ALL gives 2.
        if (info.Type == type || info.Type == DamageCutInfo::DamageType::ALL) amount += info.CutAmount;
    });
    return amount;
}
int GetClippingDamage(const BattleCardBase& card, int damage) {
    int clipped = damage;
    card.SkillApplyInformation.EachInfo<DamageClippingInfo>(Ability::DamageMaxClipping, [&](auto& info) {
        // A record without a lower limit for life caps the damage. Its range is tested against the
        // original damage, so an earlier cap can't move the damage out of the range of a later
        // one.
        if (info.LifeLowerLimit < 1) {
            if (info.IsClipping(card, damage)) clipped = std::min(clipped, info.ClippingMax);
        } else if (card.Life() - clipped < info.LifeLowerLimit) {
            // Leaves the card with exactly the limit: with 5 life, a limit of 1 and 7 damage, 5 -
            // 7 is below 1, so the damage becomes 4.
            clipped = card.Life() - info.LifeLowerLimit;
        }
    });
    return clipped;
}
bool CheckNotConsumeEpCard(const BattleCardBase& holder, const BattleCardBase& evolving) {
    return holder.SkillApplyInformation.AnyInfo<NotConsumeEpModifierInfo>(
        Ability::NotConsumeEp, [&](auto& info) { return info.CheckNotConsumedCard(evolving); });
}
// The highest MultiplyCount wins instead of a sum, and the first record wins a tie. The result is
// null if none fits, and otherwise points to the record on the card.
const TokenDrawModifier* GetTokenDrawModifier(const BattleCardBase& card, int cardId) {
    const TokenDrawModifier* best = nullptr;
    card.SkillApplyInformation.EachInfo<TokenDrawModifier>(Ability::TokenDrawModifier, [&](auto& info) {
        if (info.CardId == cardId && (!best || info.MultiplyCount > best->MultiplyCount)) best = &info;
    });
    return best;
}
int GetFusionCount(const BattleCardBase& card) {  // the number of turns in which it fused
    auto const& fused = card.SkillApplyInformation.Memory().FusionIngredients;
    int count = 0;
    for (int i = 0; i < fused.Count(); ++i) {
        bool isNew = true;
        // An entry counts only if no earlier one has the same turn, so ingredients from turns 3, 3
        // and 5 give 2.
        for (int j = 0; j < i; ++j) isNew &= fused[j].FusionTurn != fused[i].FusionTurn;
        count += isNew;
    }
    return count;
}
void SetSkillGenericArray(BattleCardBase& card, std::span<const int> values) {
    auto& memory = card.SkillApplyInformation.Remember();
    // Set even if there are no values, so an empty array differs from one that was never set. The
    // values mustn't point into this card's own array, which is cleared before they are read.
    memory.HasSkillGenericValueArray = true;
    memory.SkillGenericValueArray.Clear();
    for (int const value : values) memory.SkillGenericValueArray.Add(value);
}
void AddSkillGenericValue(BattleCardBase& card, int value, int index) {
    auto& values = card.SkillApplyInformation.Remember().SkillGenericValueArray;
    // As unsigned, a negative index becomes a very large number, so one comparison rejects both
    // ends. An index out of range changes nothing.
    if (unsigned(index) < unsigned(values.Count())) values.At(index) += value;
}
void SetSkillGenericKeyAndValue(BattleCardBase& card, std::string_view key, int value) {
    auto& values = card.SkillApplyInformation.Remember().SkillGenericKeyAndValue;
    // A known key gets the new value in place, so each key is in the list only once.
    for (auto& known : values)
        if (known.Key == key) {
            known.Value = value;
            return;
        }
    auto& added = values.Add();
    added.Key = key;
    added.Value = value;
}
// Returns null for an unknown id and creates no memory. The result points into the card's memory,
// so don't keep it across a reset, which clears these lists.
Vec<int>* LoadTargetCardId(BattleCardBase& card, std::int64_t id) {
    for (auto& saved : card.SkillApplyInformation.Memory().SavedTargetCardIdDict)
        if (saved.Id == id) return &saved.CardIds;
    return nullptr;
}
}  // namespace battle
