// What the rules ask the screen for. The bodies here are the null objects: they show nothing.
#pragma once
#include <string>
#include <string_view>

#include "battle/model/battle_types.h"
#include "battle/model/vfx.h"
#include "masterdata/cards/effect_types.h"

namespace battle {
struct DeathTypeInformation;
struct ParameterChangeInformation;
struct SummonInfo;

struct SummonVoice {  // how cards that a skill summons speak
    bool IsIgnoreVoice = false, IsRandomVoice = false, IsEvoVoice = false;
    float VoiceWaitTime = -1;  // seconds; not given
};
struct SideLogLine {  // a skill that has acted, beside the field
    SkillBase* Skill;
    bool IsEvolve, IsDeckSelf, IsInHand;
    std::string Description;  // the card's text with the numbers of that moment; empty: as it reads when it is shown
};

// The lines of a card, by its skills.
struct IReadOnlyVoiceInfo {
    virtual ~IReadOnlyVoiceInfo() = default;
    virtual std::string GetSkillVoice(bool /*isEvolution*/, int /*skillIndex*/) const { return {}; }
    static bool IsInvalidFileName(std::string_view voice) {
        return voice.empty() || voice == "none" || voice.find("_none") != voice.npos;
    }
};

enum class ProtectionColorType : std::uint8_t { DamageCut, Indestructible, MultiInvalid, DamageReflection };
// Auras of the ability table: CreateGuardStart and CreateGuardStop are CreateAura(card, Aura::Guard, true or false).
enum class Aura : std::uint8_t {
    None,
    Guard,
    Drain,
    Killer,
    Sneak,
    NotBeAttacked,
    Untouchable,
    ForceCantAttack,
    HeavenlyAegis,
    Buff,
    Debuff
};

// A leader lives on at 0 life: it provokes, light falls on it, then the board is swept.
enum class RevivalStep : std::uint8_t { Provocation, Light, Sweep };

struct ICardVfxCreator {
    using Card = BattleCardBase;
    virtual ~ICardVfxCreator() = default;
    virtual Vfx CreateAura(const Card&, Aura, bool /*start*/) { return {}; }
    virtual Vfx CreateProtectionStart(const Card&, ProtectionColorType) { return {}; }
    virtual Vfx CreateProtectionStop(const Card&) { return {}; }
    virtual Vfx CreateQuick(const Card&) { return {}; }
    virtual Vfx CreateParameterChange(const Card&, const ParameterChangeInformation&, bool /*isDead*/,
                                      bool /*isEvolve*/, bool /*skipWait*/) {
        return {};
    }
    virtual Vfx CreateBuffStartInHand(const Card&, bool /*useWait*/, bool /*isDebuff*/) { return {}; }
    virtual Vfx CreateChangeAffiliation(const Card&, int /*clan*/) { return {}; }
    virtual Vfx CreatePrepareAttack(const Card& /*attacker*/, const Card& /*target*/) { return {}; }
    virtual Vfx CreateAttack(const Card& /*attacker*/, const Card& /*target*/) { return {}; }
    virtual Vfx CreateDamage(const Card&, int /*damage*/, bool /*reflected*/, bool /*skillDamage*/) { return {}; }
    virtual Vfx CreateHealing(const Card&, int /*amount*/) { return {}; }
    virtual Vfx CreatePick(const Card&) { return {}; }
    // The form that a card is played in takes its place; the play itself shows the change to a cheaper one.
    virtual Vfx CreateTransform(const Card& /*original*/, const Card& /*now*/, bool /*isMutation*/) { return {}; }
    virtual Vfx CreateDestroy(const Card&, const DeathTypeInformation&) { return {}; }
    virtual Vfx CreateDestroyHand(const Card&, const DeathTypeInformation&) { return {}; }
    virtual Vfx CreateBanish(const Card&, const DeathTypeInformation&) { return {}; }
    virtual Vfx CreateBanishHand(const Card&, const DeathTypeInformation&) { return {}; }
    virtual Vfx CreateGeton(const Card&, const Card& /*vehicle*/) { return {}; }
    virtual Vfx CreateFusionHand(const Card&, const Card& /*fusionCard*/) { return {}; }
    virtual Vfx CreateEvolve(const Card&, bool /*isSkill*/, bool /*isNotConsumeEp*/ = false) { return {}; }
    virtual VfxWithLoading CreateSummonCardAnimation(const SkillBase&, const SummonInfo&, const SummonVoice&,
                                                     bool /*isOwnerEffect: each card shows the skill's own*/) {
        return {};
    }
    virtual Vfx CreateMetamorphose(const SkillBase&, const Card& /*old*/, const Card& /*now*/) { return {}; }
    virtual Vfx CreateWhiteRitualCount(const Card&, int /*change*/) { return {}; }
    virtual Vfx CreateSpellCharge(const Card&, int /*added*/) { return {}; }
    virtual Vfx StopSpellCharge(const Card&) { return {}; }  // it leaves the hand, and with it its glow
    virtual Vfx CreateChantCount(const Card&, int /*count*/) { return {}; }
    virtual Vfx CreateRetire(const Card&) { return {}; }
    virtual Vfx CreateRevival(const Card& /*leader*/, RevivalStep) { return {}; }
    virtual Vfx CreateDrain(const Card& /*leader*/) { return {}; }
    virtual Vfx CreateResetAfterAttack(const Card&) { return {}; }
    // Skills: what flies to their targets or over a field, and the marks of a card whose skills fire.
    virtual VfxWithLoading CreateSingleVfx(const SkillBase&, const CardList& /*targets*/, bool /*isFollowInHand*/) {
        return {};
    }
    virtual VfxWithLoading CreateAreaVfx(const SkillBase&, quivel::EffectTargetType) { return {}; }
    virtual Vfx CreateSkillActivation(const Card&, int /*WhenPlayEffectType*/, bool /*isInvoked*/) { return {}; }
    virtual Vfx CreateSkillInduction(const SkillBase&, std::string_view /*voice: none if empty*/) { return {}; }
    virtual Vfx CreateHeavenlyAegisOnce(const Card&) { return {}; }  // a skill has found it immune
    virtual Vfx CreateSpecialEnd(const SkillBase&) {
        return {};
    }  // the skill's line; after its effect the table shakes
    virtual Vfx CreateNecromance(const Card&) { return {}; }
    virtual Vfx CreateOpenCard(const Card&) { return {}; }  // of a hand: the other side sees it
    virtual Vfx CreateRepeatSkill(const Card& /*leader*/) { return {}; }
    virtual Vfx CreateShowLog(const SideLogLine&) { return {}; }  // for three seconds
};

// The card as the screen holds it: what must be told at once. Anything else follows the events.
struct IBattleCardView {
    virtual ~IBattleCardView() = default;
    virtual Vfx LoadResource() { return {}; }  // its own, and those of the forms that it can be played in
    virtual Vfx UnloadResource() { return {}; }
    virtual Vfx ResetCardView(const BattleCardBase&) { return {}; }  // back from the cemetery, as good as new
    virtual void InitializeVoiceInfo(int /*cardId*/) {}              // it has become another card
    virtual void SetVoiceFileCueName(std::string_view) {}
    virtual void PlayVoice(std::string_view /*cue*/) {}
    virtual void StopVoice() {}
    virtual const IReadOnlyVoiceInfo& VoiceInfo() const {
        static IReadOnlyVoiceInfo const silent;
        return silent;
    }
    virtual Vfx InitializeBattleCardIcon(const BattleCardBase&) { return {}; }  // its skills have changed
    virtual void UpdateCanAttackEffect(bool /*isCardUnableToAttackClass*/ = false) {}
    virtual void HideFrameEffect() {}
    virtual bool InPlayModelActive() const { return true; }
    virtual void UpdateCost() {}
    virtual bool HasCardEnteredPlayQueue() const { return false; }
    virtual bool HasVoiceOnDeath(const BattleCardBase&) const { return false; }
    virtual void PlayVoiceOnDeath(const BattleCardBase& /*destroyedBy: the dummy for nobody*/) {}
};

// A side's displays: points, counts, hand.
struct IBattlePlayerVfxCreator {
    using Side = BattlePlayerBase;
    virtual ~IBattlePlayerVfxCreator() = default;
    virtual Vfx CreateTurnStart(const Side&, bool /*firstEvolveTurn*/) { return {}; }
    virtual Vfx SetIsNowTurnEnd(const Side&, bool) { return {}; }  // while what ends its turn is shown
    virtual bool IsNowTurnEnd(const Side&) const { return false; }
    virtual Vfx CreatePpChange(const Side&) { return {}; }
    virtual Vfx CreatePpIncrease(const Side&, int /*oldTotal*/, int /*newTotal*/) { return {}; }  // by a skill
    virtual Vfx CreateUsePp(const Side&) { return {}; }
    virtual Vfx CreateUpdateEp(const Side&) { return {}; }
    virtual Vfx CreateCardDraw(const Side&, const CardList&, bool /*isOpen*/, bool /*isSkipShuffle*/ = false) {
        return {};
    }
    // Tokens of a skill come up and fly to the hand; what did not fit goes to the cemetery.
    virtual VfxWithLoading CreateTokenDraw(const Side&, const SkillBase&, const CardList&, bool /*isOpen*/) {
        return {};
    }
    // As above, but they are seen as other cards first.
    virtual VfxWithLoading CreateSpecialTokenDraw(const Side&, const SkillBase&, const CardList& /*seenFirst*/,
                                                  const CardList& /*drawn*/) {
        return {};
    }
    virtual VfxWithLoading CreateAddTokenDeck(const Side&, const SkillBase&, const CardList&, bool /*isOpen*/) {
        return {};
    }
    virtual Vfx CreateReturnCards(const Side&, const CardList&) {
        return {};
    }  // of both sides, from play to their hands
    virtual Vfx CreateBanishDeckCard(const Side&, const BattleCardBase&) { return {}; }
    virtual Vfx CreateDeckEndCard(const Side&) { return {}; }  // an empty deck will win: its last card looks so
    virtual Vfx CreateDeckChange(const Side&) { return {}; }
    virtual Vfx CreateDeckOut(const Side&) { return {}; }            // its draw found nothing: it has lost, or won
    virtual Vfx CreateCardPlaying(const Side&, bool) { return {}; }  // from the play until all that follows: no menu
    virtual Vfx CreateBeforeFusion(const Side&, const BattleCardBase&, const CardList& /*ingredients*/) { return {}; }
    virtual Vfx CreateAfterFusion(const Side&, const BattleCardBase&) { return {}; }  // back in the hand, with its text
    virtual Vfx CreateUpdateHandCardsCost(const Side&) { return {}; }
    virtual Vfx CreateHandUnfocus(const Side&) { return {}; }             // the hand draws back
    virtual void UpdateStatusPanel(const Side&) {}                        // counts of hand, deck and cemetery
    virtual void UpdateClassBuff(const Side&) {}                          // what its leader's detail panel lists
    virtual void UpdateClassInfomation(const Side&, bool /*isShown*/) {}  // the counts that matter to its class
    virtual void UpdateHandCardsPlayability(const Side&) {}
};
}  // namespace battle
