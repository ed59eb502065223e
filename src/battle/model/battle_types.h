// Enumerations and small records that all parts of the battle use. It needs none of the model's classes.
#pragma once
#include <array>
#include <cstdint>
#include <string_view>

#include "battle/memory/vec.h"

namespace quivel {
struct CardParameter;  // a row of the card master; never changes, outlives every battle
struct BossRushSpecialSkill;
}  // namespace quivel

namespace battle {
using quivel::BossRushSpecialSkill;
using quivel::CardParameter;
struct Battle;
class BattleCardBase;
class BattlePlayerBase;
template <class T>
class CardListOf;
using CardList = CardListOf<BattleCardBase>;
class SkillBase;
class SkillCollectionBase;
class SkillProcessor;
enum class SkillGainType : std::uint8_t;  // battle_log.h
struct BuffInfoContainer;
struct CallParameter;
struct ConditionLeaveOut;
struct IBattleContext;
struct IBattleLog;
struct PreprocessDeclaration;
struct SkillBuildInfo;
struct SkillConditionCheckerOption;
using Happened = SkillConditionCheckerOption;  // an event, as the skills that react to it see it
struct SkillDeclaration;
struct SkillFilterVariable;
struct SkillPreprocessBase;
class StateHash;
using Cards = Vec<Link<BattleCardBase>>;
inline constexpr int DUMMY_CARD_ID = 100011010;  // stands for a card that this client can't see

// A set of enumeration members, stored as bits.
template <class E, int Size = int(E::Count)>
struct EnumSet {
    std::array<std::uint64_t, (Size + 63) / 64> bits{};
    constexpr EnumSet() = default;
    constexpr EnumSet(std::initializer_list<E> members) {
        for (E e : members) Add(e);
    }
    constexpr void Add(E e) { bits[unsigned(e) / 64] |= Bit(e); }
    constexpr void Remove(E e) { bits[unsigned(e) / 64] &= ~Bit(e); }
    constexpr bool Has(E e) const { return (bits[unsigned(e) / 64] & Bit(e)) != 0; }
    constexpr bool Meets(const EnumSet& other) const {
        std::uint64_t common = 0;
        for (std::size_t i = 0; i < bits.size(); ++i) common |= bits[i] & other.bits[i];
        return common != 0;
    }
    constexpr bool Empty() const { return !Meets(*this); }
    constexpr EnumSet& operator|=(const EnumSet& other) {
        for (std::size_t i = 0; i < bits.size(); ++i) bits[i] |= other.bits[i];
        return *this;
    }
    constexpr bool operator==(const EnumSet&) const = default;
    static constexpr std::uint64_t Bit(E e) { return std::uint64_t{1} << (unsigned(e) % 64); }
};

// The events that trigger skills, named like the timing flags of skills.
// clang-format off
enum class Timing : std::uint8_t {
    OnWhenPlayStart, OnWhenHandToNotPlayStart, OnWhenDestroyStart, OnWhenDestroyOtherStart, OnWhenReturnStart,
    OnWhenReturnOtherStart, OnWhenReturnSkillActivateStart, OnWhenNecromance, OnBeforeAttackStart,
    OnBeforeAttackSelfAndOtherStart, OnAfterAttackStart, OnAfterAttackSelfAndOtherStart, OnSelfTurnStartStart,
    OnSelfTurnEndStart, OnOpponentTurnStartStart, OnOpponentTurnEndStart, OnDisCardStart, OnDisCardOtherStart,
    OnWhenEvolveStart, OnWhenEvolveOtherStart, OnWhenEvolveSelfAndOtherStart, OnWhenEvolveBeforeStart,
    OnWhenPlayOtherStart, OnWhenSummonStart, OnWhenSummonOtherStart, OnWhenSummonSelfAndOtherStart,
    OnWhenSpellChargeStart, OnInHandStart, OnInHandStopStart, OnWhenHealingSelfAndOtherStart, OnWhenHealOtherStart,
    OnWhenDamageStart, OnWhenDamageSelfAndOtherStart, OnWhenFightStart, OnWhenBuffStart, OnWhenAddToDeckStart,
    OnWhenEnhanceStart, OnWhenAccelerateStart, OnWhenCrystallizeStart, OnWhenBurialRiteOther, OnWhenChoicePlayStart,
    OnWhenChoiceEvolveStart, OnWhenBanish, OnWhenBanishOther, OnWhenResonanceStart, OnWhenAccelerate,
    OnWhenCrystallize, OnWhenLeave, OnWhenDraw, OnWhenDrawOtherStart, OnWhenPpHealStart, OnWhenFusion,
    OnWhenFusioned, OnAfterFightStart, OnWhenChantCountChangeStart, OnWhenFusionOtherStart, OnWhenGetOnStart,
    OnWhenGetOff, OnWhenLeaveOther, OnWhenAttachAbility, OnWhenBuffSelfAndOther, OnWhenDebuffSelfAndOther,
    OnWhenHealing, OnWhenShortageDeck, OnWhenChangeInPlayImmediate, OnWhenChangeInPlay, OnWhenChangeInplaySelfhand,
    OnWhenChangeClassLifeInplay, OnWhenChangeClassLifeSelfhand, OnWhenChangePPTotal, OnWhenDrawPriority,
    OnWhenAddToHand, OnSelfTurnStartPriority, OnWhenBattleStart, Count
};
using TimingMask = EnumSet<Timing>;

// What skills can give to a card: a count, or records that are taken back one by one. See the table in
// abilities/ability_store.cpp.
enum class Ability : std::uint8_t {
    Buff, BuffLife, Debuff, Guard, Drain, Killer, ShieldAll, ShieldSkill, ShieldSpell, ShieldAttack, Quick, Rush,
    Sneak, DamageCut, DamageMaxClipping, NotBeAttacked, Untouchable, UntouchableBySpell, IgnoreGuard,
    AttackByLifeTypeAttack, AttackByLifeTypeBeAttacked, SkillCantAtkClass, SkillCantAtkUnit,
    SkillCantAtkUnitNotHasGuard, ReflectionClass, ReflectionDamageOwner, InfiniteAttack, Indestructible, ForceBerserk,
    ForceAvarice, ForceWrath, CantActivateFanfareUnit, CantActivateFanfareField, ForceSkillTarget, AttractSkillTarget,
    Independent, ForceAttackUnit, TurnStartFixedPP, Trigger, NotConsumeEp, ShortageDeckWin, ReturnByBanish,
    DestroyByBanish, BanishByDestroy, RandomAttack, NotDecreasePP, LifeZeroActivateZadeSkill, CantPlay, CantSummon,
    CantEvolution, RepeatSkill, AddDamage, HealModifier, AddTarget, DecreaseTurnStartPP, TokenDrawModifier, Count
};
// clang-format on
static_assert(int(Ability::Count) <= 64);

// The zones whose cards react to events.
enum class Zone : std::uint8_t { Hand, ClassAndInPlay, DeckSkill, Count };
using ZoneMask = EnumSet<Zone>;
inline constexpr ZoneMask Everywhere{Zone::Hand, Zone::ClassAndInPlay, Zone::DeckSkill};

// A counter for one turn of one player. IsSelfTurn: it was a turn of this client's player, even if the record belongs
// to the opponent's side.
struct TurnAndIntValue {
    static constexpr int NONE_TURN = -1;
    int Value = 0, Turn = NONE_TURN;
    bool IsSelfTurn = false;
    void Increment() { ++Value; }
    void AddValue(int count) { Value += count; }
    bool IsSpecificTurn(int turn, bool isSelfTurn) const {
        return turn != NONE_TURN && turn == Turn && isSelfTurn == IsSelfTurn;
    }
    void Fields(StateHash&) const;
};
struct TurnAndCard {
    int Turn = 0;
    bool IsSelfTurn = false;
    Link<BattleCardBase> Card;
    bool IsTurnEnd = false;
    void Fields(StateHash&) const;
};

// Which turns a question about the past means, for example "me:1" or "op:all".
struct TurnPlayerInfo {
    enum class Player : std::uint8_t { None, Me, Op, Other } TargetPlayer = Player::None;
    bool IsAllTurn = false;
    int TurnOffset = -1;
    bool IsSelfPlayer() const { return TargetPlayer == Player::Me; }
    bool IsOpponentPlayer() const { return TargetPlayer == Player::Op; }
    bool IsOther() const { return TargetPlayer == Player::Other; }
};
}  // namespace battle
