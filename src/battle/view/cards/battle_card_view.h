// A card on the screen: its object, numbers, glows, voice, and what effects remember about it. Views live as long as
// their battle, their objects may go earlier. Copies, snapshots and forecasts have no view.
// Bodies: battle_card_view.cpp; numbers and prices card_numbers.cpp; what kinds of cards do differently
// card_view_kinds.cpp.
#pragma once
#include <deque>
#include <map>
#include <string>

#include "battle/memory/arena.h"
#include "battle/model/vfx_creators.h"
#include "battle/view/cards/card_template.h"
#include "battle/view/cards/frame_effects.h"
#include "battle/view/cards/hand_cost_view.h"
#include "battle/view/notices/card_icons.h"

namespace battle {
class ReadOnlyVoiceInfo;  // notices/voices.h
class ShownBattle;
struct VoiceAndWaitTime;
class PlayerClassCharacter;  // leaders/leader_character.h
struct IClassCharacter;
struct AttackPair;  // touch/attack_select_control.h

class BattleCardView : public engine::Referable, public IBattleCardView {
public:
    static std::unique_ptr<BattleCardView> Make(ShownBattle&, BattleCardBase&);  // of the card's kind
    BattleCardView(ShownBattle&, BattleCardBase&);                               // Make calls Init, too
    ~BattleCardView() override;

    BattleCardBase& Card() const { return *card_; }
    bool IsPlayer() const;
    ShownBattle& Battle() const { return battle_; }
    engine::Ref<engine::GameObject> GameObject;  // the whole card: zones move it
    battle::CardTemplate& CardTemplate() const { return *template_; }
    engine::GameObject& CardWrapObject() const { return *template_->CardWrapObjTemp; }

    // ---- how it lies: one form at a time. Whatever it is, a card that is turned away shows its back.
    enum class Form : std::uint8_t { Hidden, Back, Hand, InPlay };
    void SetForm(Form);
    Form GetForm() const { return form_; }
    void ShowSide();            // the face of its form, or the back
    void SetSortingOrder(int);  // among cards that overlap

    // ---- numbers. What is shown may lag behind the rules: effects say when it changes.
    void UpdateParameterView();  // all of them, as they are now
    void UpdateParameterView(int atk, int life, int baseAtk, int baseLife, int maxLife);
    virtual void UpdateOffence(int /*offence*/) {}  // followers and leaders have these two
    virtual void UpdateLife(int /*life*/) {}
    void SetCostLabelEnable(bool);

    // ---- its price in the hand: the usual one first, then the one that holds now
    using Costs = std::vector<int>;
    void UpdateCost() override;
    void UpdateCost(const Costs&, bool isGenerateInHand, bool playEffect, bool isForceUpdate, bool isOnlyFixedUseCost);
    Costs GetUseCostList(int cost, bool useNormalCost) const;
    void UpdateCostWithoutFixedUse(int cost) { _costViewStrategy->UpdateCostWithoutFixedUse(cost); }
    void InitCostViewAnim() { _costViewStrategy->InitAnim(); }
    void UpdateCostViewStrategy(bool isForceUpdate);  // the player has chosen another way to see prices

    // ---- the plate beside a card in the hand
    Vfx ShowHandCardInfo(bool isRecovery);
    void HideHandCardInfo();
    void InitHandParameter();
    void InitHandParameterIconPos(HandParameter::IconLayout);
    HandParameter* HandParam() const { return _handParameter.Get(); }  // none before it was shown

    // ---- glows
    void UpdateMovability();  // can it be played now?
    void HideCanPlayEffect();
    virtual void ShowInHandFrameEffect(bool enable);
    virtual void ShowInHandFrameEffect(bool enable, quivel::HandCardFrameEffectType);
    void ShowSelectable(bool);  // in play, while a target is chosen
    void UpdateCanAttackEffect(bool isCardUnableToAttackClass = false) override;
    void HideFrameEffect() override;
    InPlayCardFrameEffectControl& InPlayFrameEffect() const { return *_inPlayFrameEffect; }
    HandCardFrameEffectControl& HandFrameEffect() { return _handFrameEffect; }

    // ---- a follower that has attacked enough
    virtual Vfx ShowAttackFinished() { return {}; }
    virtual void HideAttackFinished() {}

    // ---- IBattleCardView
    virtual IClassCharacter* ClassCharacter() const { return nullptr; }  // of a leader
    Vfx LoadResource() override;  // its picture, and the effects that only it has
    Vfx UnloadResource() override;
    Vfx ResetCardView(const BattleCardBase&) override;
    Vfx InitializeBattleCardIcon(const BattleCardBase&) override;
    bool InPlayModelActive() const override { return form_ == Form::InPlay; }
    bool HasCardEnteredPlayQueue() const override { return _hasCardEnteredPlayQueue; }

    // ---- its voice: one card speaks at a time
    const IReadOnlyVoiceInfo& VoiceInfo() const override;
    const ReadOnlyVoiceInfo& Voices() const;
    void Speak(const VoiceAndWaitTime&);
    void SpeakForAttack();
    void SpeakAsItComes(const VoiceAndWaitTime& ordinary, bool isPlayed);  // played from the hand, or put into play
    void PlayVoice(std::string_view cue) override;
    void StopVoice() override;
    bool HasVoiceOnDeath(const BattleCardBase&) const override;
    void PlayVoiceOnDeath(const BattleCardBase& destroyedBy) override;  // when its end is shown
    void SpeakLastLine();

    virtual Vfx RecoveryInPlay() { return {}; }
    Vfx RecoveryInHand();
    static bool IsEffectName(std::string_view path);  // the master also writes "none"

    // ---- what effects attach, by name
    void AttachChild(engine::GameObject&, const std::string& name);  // in place of an earlier one
    bool AttachChild(const std::string& name, engine::GameObject&,
                     bool isDestroyEarlierAttached);   // false: it was taken
    void ReserveAttachChild(const std::string& name);  // one will come
    bool HasReservedAttachChild(const std::string& name) const;
    bool HasChild(const std::string& name) const { return GetChild(name) != nullptr; }
    engine::GameObject* GetChild(const std::string& name) const;
    engine::GameObject* DetachChild(const std::string& name);  // to the top of the scene
    void DestroyChild(const std::string& name);

    // ---- where forecasts mark it
    virtual engine::Vec3 ForecastIconPosition() const { return engine::Vec3(0); }
    virtual engine::Vec3 ForecastIconScale() const { return engine::Vec3(1); }

    // ---- written by zones, effects and touch
    bool isHiddenFromHandView = false, isHiddenFromInPlayView = false;
    bool isHideFrameEffect = false;  // an administrator looks on and wants no glow on the opponent's hand
    bool _hasCardEnteredPlayQueue = false, _isCardQueuedToBePlayed = false;
    bool areArrowsForcedOff = false;  // no glow, whatever it could do
    bool playVoiceOnDeath = false;
    bool hasAnnouncedAttack = false;              // an arrow has begun at it, and it has spoken
    int lastShownCost = -1, lastShownCharge = 0;  // in the hand; -1: none yet
    void ResetPlayQueueFlags() { _hasCardEnteredPlayQueue = _isCardQueuedToBePlayed = false; }
    struct AttackTargetSelectInfo {
        std::deque<std::shared_ptr<AttackPair>> _attackPairsCardIsInvolvedIn;
        bool _isBeingSelectedInAttack = false;
        bool IsCardInvolvedInAttack() const { return !_attackPairsCardIsInvolvedIn.empty(); }
    } _attackTargetSelectInfo;
    engine::RunningRoutine _inPlayRearrangeCoroutine, _waitUntilCardIsInQueueCoroutine;
    battle::BattleCardIconAnimations BattleCardIconAnimations;

protected:
    virtual void Init();
    virtual std::unique_ptr<InPlayCardFrameEffectControl> CreateInPlayCardFrameEffectControl();
    using VisitEffect = std::function<void(std::string_view path, std::string_view se)>;
    virtual void EachEffect(const VisitEffect&) const;  // those that the card brings along
    virtual void ShowFrames(int /*rarity*/) {}
    virtual void ShowPrintedValues(bool) {}  // attack and defence on the face in the hand

    ShownBattle& battle_;
    Ptr<BattleCardBase> card_;
    engine::Ref<battle::CardTemplate> template_;
    bool IsLoadResorces = false;

private:
    void ShowArt();
    void LoadVoice();
    void CreateHandParameter();
    void ShowPlate();
    std::map<std::string, engine::Ref<engine::GameObject>> _attachedObjectDictionary;
    std::vector<std::string> _attachReserveList;
    Form form_ = Form::Hidden;
    std::vector<std::string> artBundles_;
    std::string voiceSheet_;  // loaded
    int destroyCardId_ = -1;  // what has destroyed it
    int shownArt_ = 0;
    HandCardFrameEffectControl _handFrameEffect;
    std::unique_ptr<InPlayCardFrameEffectControl> _inPlayFrameEffect;
    std::unique_ptr<IHandCostView> _costViewStrategy;
    HandCostViewType _currentCostViewType = HandCostViewType::Simple;
    engine::Ref<HandParameter> _handParameter;
    bool isPlateShown_ = false;
};
}  // namespace battle
