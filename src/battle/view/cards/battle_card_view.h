// A card on the screen: object, numbers, glows, voice, and state for effects. A view lives as long as its battle, but
// its object may be destroyed earlier. Copies, snapshots and forecasts have no view. Numbers and costs are implemented
// in card_numbers.cpp, differences between types of card in card_view_kinds.cpp.
#pragma once
#include <deque>
#include <map>
#include <memory>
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
    // makes the subclass for the card's type
    static std::unique_ptr<BattleCardView> Make(ShownBattle&, BattleCardBase&);
    BattleCardView(ShownBattle&, BattleCardBase&);  // use Make, which also calls Init
    ~BattleCardView() override;

    BattleCardBase& Card() const { return *card_; }
    bool IsPlayer() const;
    ShownBattle& Battle() const { return battle_; }
    engine::Ref<engine::GameObject> GameObject;  // the whole card, moved by the zones
    battle::CardTemplate& CardTemplate() const { return *template_; }
    engine::GameObject& CardWrapObject() const { return *template_->CardWrapObjTemp; }

    // ---- form: whatever it is, a card that faces away from the camera shows its back
    enum class Form : std::uint8_t { Hidden, Back, Hand, InPlay };
    void SetForm(Form);                  // evolved if it is so in the rules
    void SetForm(Form, bool isEvolved);  // for effects, because the rules may have gone on
    Form GetForm() const { return form_; }
    void ShowSide();            // the face of its form, or the back
    void SetSortingOrder(int);  // order among overlapping cards
    float SizeInForm() const;   // of the wrapped object: cards in play fill their places in the row
    bool IsEvolvedShown() const { return isEvolvedShown_; }  // the rules change first, and the effect comes later
    StandingFigure* FigureInPlay() const;                    // the one that is shown. Only followers have one
    // Loads the pictures that stand on the stage, for the form that the card has in the rules, and waits for them.
    Vfx LoadFigure();

    // ---- numbers: they may lag behind the rules, because effects decide when they change
    void UpdateParameterView();  // shows all current values
    void UpdateParameterView(int atk, int life, int baseAtk, int baseLife, int maxLife);
    virtual void UpdateOffence(int /*offence*/) {}  // only followers and leaders show these two
    virtual void UpdateLife(int /*life*/) {}
    void SetCostLabelEnable(bool);

    // ---- cost in the hand; in a list, the normal cost comes first, then the current one
    using Costs = std::vector<int>;
    void UpdateCost() override;
    void UpdateCost(const Costs&, bool isGenerateInHand, bool playEffect, bool isForceUpdate, bool isOnlyFixedUseCost);
    Costs GetUseCostList(int cost, bool useNormalCost) const;
    void UpdateCostWithoutFixedUse(int cost) { _costViewStrategy->UpdateCostWithoutFixedUse(cost); }
    void InitCostViewAnim() { _costViewStrategy->InitAnim(); }
    void UpdateCostViewStrategy(bool isForceUpdate);  // the player has changed the option for costs

    // ---- the small plate beside a card in the hand
    Vfx ShowHandCardInfo(bool isRecovery);
    void HideHandCardInfo();
    void InitHandParameter();
    void InitHandParameterIconPos(HandParameter::IconLayout);
    HandParameter* HandParam() const { return _handParameter.Get(); }  // none before it was first shown

    // ---- glows
    void UpdateMovability();  // shows whether the card can be played now
    void HideCanPlayEffect();
    virtual void ShowInHandFrameEffect(bool enable);
    virtual void ShowInHandFrameEffect(bool enable, quivel::HandCardFrameEffectType);
    void ShowSelectable(bool);  // for cards in play, while the player chooses a target
    void UpdateCanAttackEffect(bool isCardUnableToAttackClass = false) override;
    void HideFrameEffect() override;
    InPlayCardFrameEffectControl& InPlayFrameEffect() const { return *_inPlayFrameEffect; }
    HandCardFrameEffectControl& HandFrameEffect() { return _handFrameEffect; }

    // ---- mark of a follower that can't attack again this turn
    virtual Vfx ShowAttackFinished() { return {}; }
    virtual void HideAttackFinished() {}

    // ---- IBattleCardView
    virtual IClassCharacter* ClassCharacter() const { return nullptr; }  // only leaders have one
    Vfx LoadResource() override;                                         // loads its picture and its own effects
    Vfx UnloadResource() override;
    Vfx ResetCardView(const BattleCardBase&) override;
    Vfx InitializeBattleCardIcon(const BattleCardBase&) override;
    bool InPlayModelActive() const override { return form_ == Form::InPlay; }
    bool HasCardEnteredPlayQueue() const override { return _hasCardEnteredPlayQueue; }

    // ---- voice: only one card speaks at a time
    const IReadOnlyVoiceInfo& VoiceInfo() const override;
    const ReadOnlyVoiceInfo& Voices() const;
    void Speak(const VoiceAndWaitTime&);
    void SpeakForAttack();
    // isPlayed: from the hand; otherwise it was put into play by an effect
    void SpeakAsItComes(const VoiceAndWaitTime& ordinary, bool isPlayed);
    void PlayVoice(std::string_view cue) override;
    void StopVoice() override;
    bool HasVoiceOnDeath(const BattleCardBase&) const override;
    void PlayVoiceOnDeath(const BattleCardBase& destroyedBy) override;  // it speaks when its destruction is shown
    void SpeakLastLine();

    virtual Vfx RecoveryInPlay() { return {}; }
    Vfx RecoveryInHand();                             // shows the frame of Spellboost if the card has it
    static bool IsEffectName(std::string_view path);  // the card tables also contain "none"

    // ---- objects that effects attach, by name
    void AttachChild(engine::GameObject&, const std::string& name);  // replaces an earlier one
    bool AttachChild(const std::string& name, engine::GameObject&,
                     bool isDestroyEarlierAttached);   // returns false if the name is taken
    void ReserveAttachChild(const std::string& name);  // an object with this name will follow
    bool HasReservedAttachChild(const std::string& name) const;
    bool HasChild(const std::string& name) const { return GetChild(name) != nullptr; }
    engine::GameObject* GetChild(const std::string& name) const;
    engine::GameObject* DetachChild(const std::string& name);  // moves it to the top of the scene
    void DestroyChild(const std::string& name);

    // ---- where the forecast's icon is shown
    virtual engine::Vec3 ForecastIconPosition() const { return engine::Vec3(0); }
    virtual engine::Vec3 ForecastIconScale() const { return engine::Vec3(1); }

    // ---- state that is set by zones, effects and touches
    bool isHiddenFromHandView = false, isHiddenFromInPlayView = false;
    bool _hasCardEnteredPlayQueue = false, _isCardQueuedToBePlayed = false;  // is being played; has reached its place
    bool areArrowsForcedOff = false;                                         // suppresses the glow
    bool playVoiceOnDeath = false;
    bool hasAnnouncedAttack = false;              // an attack arrow was drawn from it, and it has spoken
    int lastShownCost = -1, lastShownCharge = 0;  // in the hand; -1: not shown yet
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
    virtual void EachEffect(const VisitEffect&) const;  // effects of this card only
    virtual void ShowFrames(int /*rarity*/) {}
    virtual void ShowPrintedValues(bool) {}  // attack and defense on the face in the hand

    ShownBattle& battle_;
    Ptr<BattleCardBase> card_;
    engine::Ref<battle::CardTemplate> template_;
    bool IsLoadResorces = false;

private:
    void ShowArt();
    void ShowFigure(bool isEvolved);
    void ShowArch();
    void LoadVoice();
    void CreateHandParameter();
    void ShowPlate();
    std::map<std::string, engine::Ref<engine::GameObject>> _attachedObjectDictionary;
    std::vector<std::string> _attachReserveList;
    Form form_ = Form::Hidden;
    bool isEvolvedShown_ = false;
    std::vector<std::string> artBundles_;
    struct Figure;
    std::unique_ptr<Figure> figures_[2];  // those that are loaded: before and after evolution
    std::string voiceSheet_;              // the loaded voice sheet
    int destroyCardId_ = -1;              // base id of the card that destroyed it
    int shownArt_ = 0;
    HandCardFrameEffectControl _handFrameEffect;
    std::unique_ptr<InPlayCardFrameEffectControl> _inPlayFrameEffect;
    std::unique_ptr<IHandCostView> _costViewStrategy;
    HandCostViewType _currentCostViewType = HandCostViewType::Simple;
    engine::Ref<HandParameter> _handParameter;
    bool isPlateShown_ = false;
};
}  // namespace battle
