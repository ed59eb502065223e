// Makes the effects of cards that the rules ask for. Numbers, fights, destructions and summons have their own files
// beside this one.
#pragma once
#include "battle/model/vfx_creators.h"
#include "battle/view/effects/effect_playback.h"

namespace battle {
class BattleCardView;
class ShownBattle;

// Keeps no state besides a reference to the battle. The reference can't be set to another battle
// later, so a creator belongs to one battle for its whole life and must not outlive it. The rules
// hand in Card objects, and View leads from such a card to the view whose effects are made.
class CardVfxCreator : public ICardVfxCreator {
public:
    // Explicit, so that a ShownBattle doesn't turn into a creator unnoticed where one is expected.
    explicit CardVfxCreator(ShownBattle& battle) : battle_(battle) {}
    Vfx CreateAura(const Card&, Aura, bool start) override;
    Vfx CreateProtectionStart(const Card&, ProtectionColorType) override;
    Vfx CreateProtectionStop(const Card&) override;
    Vfx CreateHeavenlyAegisOnce(const Card&) override;
    Vfx CreateBuffStartInHand(const Card&, bool useWait, bool isDebuff) override;
    Vfx CreateSpellCharge(const Card&, int added) override;
    Vfx StopSpellCharge(const Card&) override;
    Vfx CreateQuick(const Card&) override;
    Vfx CreateParameterChange(const Card&, const ParameterChangeInformation&, bool isDead, bool isEvolve,
                              bool skipWait) override;
    Vfx CreatePrepareAttack(const Card& attacker, const Card& target) override;
    Vfx CreateResetAfterAttack(const Card&) override;
    Vfx CreateAttack(const Card& attacker, const Card& target) override;
    Vfx CreateDamage(const Card&, int damage, bool reflected, bool skillDamage) override;
    Vfx CreateHealing(const Card&, int amount) override;
    Vfx CreatePick(const Card&) override;
    Vfx CreateTransform(const Card& original, const Card& now, bool isMutation) override;
    Vfx CreateMetamorphose(const SkillBase&, const Card& old, const Card& now) override;
    Vfx CreateGeton(const Card&, const Card& vehicle) override;
    Vfx CreateFusionHand(const Card&, const Card& fusionCard) override;
    // Among the form effects, ChangeAffiliationVfx plays nothing for clan 10 and has colours of
    // its own for clans 1 to 7.
    Vfx CreateChangeAffiliation(const Card&, int clan) override;
    Vfx CreateDestroy(const Card&, const DeathTypeInformation&) override;
    Vfx CreateDestroyHand(const Card&, const DeathTypeInformation&) override;
    Vfx CreateBanish(const Card&, const DeathTypeInformation&) override;
    Vfx CreateBanishHand(const Card&, const DeathTypeInformation&) override;
    Vfx CreateEvolve(const Card&, bool isSkill, bool isNotConsumeEp) override;
    // This method, CreateSingleVfx and CreateAreaVfx return VfxWithLoading instead of Vfx, and an
    // override has to keep that type.
    VfxWithLoading CreateSummonCardAnimation(const SkillBase&, const SummonInfo&, const SummonVoice&,
                                             bool isOwnerEffect) override;
    Vfx CreateChantCount(const Card&, int count) override;
    // Takes the difference, not the new size. ChangeWhiteRitualCountVfx works with such a
    // difference: 2 plays the effect for growth, -1 the one for shrinking, and 0 plays none.
    Vfx CreateWhiteRitualCount(const Card&, int change) override;
    Vfx CreateRetire(const Card&) override;
    Vfx CreateRevival(const Card& leader, RevivalStep) override;
    Vfx CreateSpecialEnd(const SkillBase&) override;
    Vfx CreateDrain(const Card& leader) override;
    Vfx CreateRepeatSkill(const Card& leader) override;
    Vfx CreateShowLog(const SideLogLine&) override;
    // ---- effects of skills (skill_flights.cpp)
    VfxWithLoading CreateSingleVfx(const SkillBase&, const CardList& targets, bool isFollowInHand) override;
    VfxWithLoading CreateAreaVfx(const SkillBase&, quivel::EffectTargetType) override;
    Vfx CreateSkillActivation(const Card&, int whenPlayEffectType, bool isInvoked) override;
    Vfx CreateSkillInduction(const SkillBase&, std::string_view voice) override;
    Vfx CreateNecromance(const Card&) override;
    Vfx CreateOpenCard(const Card&) override;

private:
    static constexpr float REFRESH_CARD_PARAMETER_WAIT_TIME = 0.2f;
    // Returns a reference, so it can't report a missing view with null. It is const and still
    // gives a view that can be changed, because const doesn't reach through the reference battle_.
    BattleCardView& View(const Card&) const;
    VfxWithLoading Flight(const SkillBase&, EffectPlay);
    EffectPlay::Position StartOf(const SkillBase&) const;
    ShownBattle& battle_;
};
}  // namespace battle
