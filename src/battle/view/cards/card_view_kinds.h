// What followers, spells, amulets and leaders show differently.
#pragma once
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/leaders/leader_character.h"

namespace battle {
// Followers are the only kind here with attack and life in the hand. They have two forms in play,
// before and after evolution, and each has its own frame.
class UnitBattleCardView : public BattleCardView {
public:
    using BattleCardView::BattleCardView;
    // Adds the evolution sound to what the base loads.
    Vfx LoadResource() override;
    void UpdateOffence(int offence) override;
    void UpdateLife(int life) override;
    // The result is empty for the opponent's followers.
    Vfx ShowAttackFinished() override;
    void HideAttackFinished() override;

protected:
    std::unique_ptr<InPlayCardFrameEffectControl> CreateInPlayCardFrameEffectControl() override;
    void EachEffect(const VisitEffect&) const override;
    void ShowFrames(int rarity) override;
    void ShowPrintedValues(bool) override;

private:
    // Set by ShowFrames and read by ShowPrintedValues. Until then the card counts as a follower
    // with numbers.
    bool hasValues_ = true;  // false if it looks like a card that is no follower
};

// A spell differs just in its frame and in having no glow in play.
class SpellBattleCardView : public BattleCardView {
public:
    using BattleCardView::BattleCardView;

protected:
    std::unique_ptr<InPlayCardFrameEffectControl> CreateInPlayCardFrameEffectControl() override;
    void ShowFrames(int rarity) override;
};

class FieldBattleCardView : public BattleCardView {  // speaks when it leaves play
public:
    FieldBattleCardView(ShownBattle& battle, BattleCardBase& card) : BattleCardView(battle, card) {
        // Set once for each amulet, when its view is made.
        playVoiceOnDeath = true;
    }

protected:
    void ShowFrames(int rarity) override;
};

// A leader's card. It shows the leader's figure.
class ClassBattleCardView : public BattleCardView {
public:
    // The offsets point in opposite directions along y: 2 for the player's leader, -1.8 for the
    // opponent's.
    static constexpr engine::Vec3 PLAYER_FORECASTICON_POS{0, 2, 0}, ENEMY_FORECASTICON_POS{0, -1.8f, 0};
    ClassBattleCardView(ShownBattle&, BattleCardBase&);
    ~ClassBattleCardView() override;
    // Never null for a leader.
    IClassCharacter* ClassCharacter() const override { return &_classCharacter._class(); }
    Vfx LoadResource() override;
    // Deliberately empty: the figure's resources are not released through this call.
    Vfx UnloadResource() override { return {}; }
    Vfx RecoveryInPlay() override;
    void UpdateLife(int life) override;
    // Both overloads are emptied. If one were left out, leaders would keep the base's behaviour
    // for it.
    void ShowInHandFrameEffect(bool) override {}
    void ShowInHandFrameEffect(bool, quivel::HandCardFrameEffectType) override {}
    engine::Vec3 ForecastIconPosition() const override {
        return IsPlayer() ? PLAYER_FORECASTICON_POS : ENEMY_FORECASTICON_POS;
    }
    engine::Vec3 ForecastIconScale() const override { return {0.04f, 0.04f, 1}; }

    // ---- the player's leader moves aside while a card evolves
    void StartOutFrame();
    // Like StartOutFrame, it does nothing for the opponent's leader.
    void StartIntoFrame();
    float GetCurrentClipTime() const { return _classCharacter.GetCurrentClipTime(); }
    bool GetCurrentClipIsName(IClassCharacter::MotionType motion) const {
        return _classCharacter.GetCurrentClipIsName(motion);
    }
    void ClearSpineObject() { _classCharacter.ClearSpineObject(); }

protected:
    void Init() override;

private:
    // Held by value, so it is destroyed before the base part of the view.
    PlayerClassCharacter _classCharacter;
};
}  // namespace battle
