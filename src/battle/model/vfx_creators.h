// What the rules ask the screen to show. These defaults show nothing.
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

struct SummonVoice {  // how summoned cards speak
    bool IsIgnoreVoice = false, IsRandomVoice = false, IsEvoVoice = false;
    float VoiceWaitTime = -1;  // seconds; -1: not set
};
struct SideLogLine {  // a line of the side log: a skill that ran
    SkillBase* Skill;
    bool IsEvolve, IsDeckSelf, IsInHand;
    std::string Description;  // the card's text with the numbers of that moment; empty: use the current text
};

// The voice lines of a card.
struct IReadOnlyVoiceInfo {
    virtual ~IReadOnlyVoiceInfo() = default;
    virtual std::string GetSkillVoice(bool /*isEvolution*/, int /*skillIndex*/) const { return {}; }
    static bool IsInvalidFileName(std::string_view voice) {
        return voice.empty() || voice == "none" || voice.find("_none") != voice.npos;
    }
};

enum class ProtectionColorType : std::uint8_t { DamageCut, Indestructible, MultiInvalid, DamageReflection };
// The auras in the ability table.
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

// The steps that show how a leader revives at 0 life.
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
    // Shows the card in the form in which it is played. isMutation: a cheaper form, which the play itself shows.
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
    virtual Vfx StopSpellCharge(const Card&) { return {}; }  // the card leaves the hand, so its glow ends
    virtual Vfx CreateChantCount(const Card&, int /*count*/) { return {}; }
    virtual Vfx CreateRetire(const Card&) { return {}; }
    virtual Vfx CreateRevival(const Card& /*leader*/, RevivalStep) { return {}; }
    virtual Vfx CreateDrain(const Card& /*leader*/) { return {}; }
    virtual Vfx CreateResetAfterAttack(const Card&) { return {}; }
    // Skills: effects that fly to their targets or cover the board, and marks on cards whose skills run.
    virtual VfxWithLoading CreateSingleVfx(const SkillBase&, const CardList& /*targets*/, bool /*isFollowInHand*/) {
        return {};
    }
    virtual VfxWithLoading CreateAreaVfx(const SkillBase&, quivel::EffectTargetType) { return {}; }
    virtual Vfx CreateSkillActivation(const Card&, int /*WhenPlayEffectType*/, bool /*isInvoked*/) { return {}; }
    virtual Vfx CreateSkillInduction(const SkillBase&, std::string_view /*voice: none if empty*/) { return {}; }
    virtual Vfx CreateHeavenlyAegisOnce(const Card&) { return {}; }  // the card was immune to a skill
    // Plays the skill's voice line; the table shakes after its effect.
    virtual Vfx CreateSpecialEnd(const SkillBase&) { return {}; }
    virtual Vfx CreateNecromance(const Card&) { return {}; }
    virtual Vfx CreateOpenCard(const Card&) { return {}; }  // reveals a card in the hand to the opponent
    virtual Vfx CreateRepeatSkill(const Card& /*leader*/) { return {}; }
    virtual Vfx CreateShowLog(const SideLogLine&) { return {}; }  // shows it for three seconds
};

// One card on the screen, as far as the rules call it directly. Everything else follows the events.
struct IBattleCardView {
    virtual ~IBattleCardView() = default;
    virtual Vfx LoadResource() { return {}; }  // also for the forms in which it can be played
    virtual Vfx UnloadResource() { return {}; }
    virtual Vfx ResetCardView(const BattleCardBase&) { return {}; }  // the card is back from the cemetery: reset it
    virtual void InitializeVoiceInfo(int /*cardId*/) {}              // the card became another card
    virtual void SetVoiceFileCueName(std::string_view) {}
    virtual void PlayVoice(std::string_view /*cue*/) {}
    virtual void StopVoice() {}
    virtual const IReadOnlyVoiceInfo& VoiceInfo() const {
        static IReadOnlyVoiceInfo const silent;
        return silent;
    }
    virtual Vfx InitializeBattleCardIcon(const BattleCardBase&) { return {}; }  // the card's skills changed
    virtual void UpdateCanAttackEffect(bool /*isCardUnableToAttackClass*/ = false) {}
    virtual void HideFrameEffect() {}
    virtual bool InPlayModelActive() const { return true; }
    virtual void UpdateCost() {}
    virtual bool HasCardEnteredPlayQueue() const { return false; }
    virtual bool HasVoiceOnDeath(const BattleCardBase&) const { return false; }
    virtual void PlayVoiceOnDeath(const BattleCardBase& /*destroyedBy: the dummy for nobody*/) {}
};

// One side's displays: points, counts, hand.
struct IBattlePlayerVfxCreator {
    using Side = BattlePlayerBase;
    virtual ~IBattlePlayerVfxCreator() = default;
    virtual Vfx CreateTurnStart(const Side&, bool /*firstEvolveTurn*/) { return {}; }
    virtual Vfx SetIsNowTurnEnd(const Side&, bool) { return {}; }  // set while the effects of the turn's end are shown
    virtual bool IsNowTurnEnd(const Side&) const { return false; }
    virtual Vfx CreatePpChange(const Side&) { return {}; }
    virtual Vfx CreatePpIncrease(const Side&, int /*oldTotal*/, int /*newTotal*/) { return {}; }  // because of a skill
    virtual Vfx CreateUsePp(const Side&) { return {}; }
    virtual Vfx CreateUpdateEp(const Side&) { return {}; }
    virtual Vfx CreateCardDraw(const Side&, const CardList&, bool /*isOpen*/, bool /*isSkipShuffle*/ = false) {
        return {};
    }
    // Tokens appear and fly to the hand. Those that don't fit go to the cemetery.
    virtual VfxWithLoading CreateTokenDraw(const Side&, const SkillBase&, const CardList&, bool /*isOpen*/) {
        return {};
    }
    // The same, but first they look like other cards.
    virtual VfxWithLoading CreateSpecialTokenDraw(const Side&, const SkillBase&, const CardList& /*seenFirst*/,
                                                  const CardList& /*drawn*/) {
        return {};
    }
    virtual VfxWithLoading CreateAddTokenDeck(const Side&, const SkillBase&, const CardList&, bool /*isOpen*/) {
        return {};
    }
    // Returns cards of both sides from the board to their owners' hands.
    virtual Vfx CreateReturnCards(const Side&, const CardList&) { return {}; }
    virtual Vfx CreateBanishDeckCard(const Side&, const BattleCardBase&) { return {}; }
    virtual Vfx CreateDeckEndCard(const Side&) { return {}; }  // marks the last card if an empty deck wins the game
    virtual Vfx CreateDeckChange(const Side&) { return {}; }
    virtual Vfx CreateDeckOut(const Side&) { return {}; }  // the side drew from an empty deck, and lost or won
    virtual Vfx CreateCardPlaying(const Side&, bool) { return {}; }  // until all its effects end: no menu
    virtual Vfx CreateBeforeFusion(const Side&, const BattleCardBase&, const CardList& /*ingredients*/) { return {}; }
    virtual Vfx CreateAfterFusion(const Side&, const BattleCardBase&) { return {}; }  // back in the hand, with its text
    virtual Vfx CreateUpdateHandCardsCost(const Side&) { return {}; }
    virtual Vfx CreateHandUnfocus(const Side&) { return {}; }             // the hand moves back
    virtual void UpdateStatusPanel(const Side&) {}                        // counts of hand, deck and cemetery
    virtual void UpdateClassBuff(const Side&) {}                          // the list in the leader's detail panel
    virtual void UpdateClassInfomation(const Side&, bool /*isShown*/) {}  // the counts that matter to its class
    virtual void UpdateHandCardsPlayability(const Side&) {}
};
}  // namespace battle
