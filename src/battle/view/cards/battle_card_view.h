// A card on the screen: its object, numbers, glows, voice, and what effects remember about it. Views live as long as
// their battle. Bodies: battle_card_view.cpp; kinds of cards differ there by their layout.
#pragma once
#include <deque>
#include <map>
#include <string>

#include "battle/memory/arena.h"
#include "battle/model/vfx_creators.h"
#include "battle/view/cards/card_template.h"
#include "battle/view/later/card_icons.h"
#include "battle/view/later/voices.h"

namespace battle {
class ShownBattle;
class PlayerClassCharacter;  // table/leader_character.h
struct IClassCharacter;
struct AttackPair;  // touch/attack_select_control.h

class BattleCardView : public engine::Referable, public IBattleCardView {
public:
    BattleCardView(ShownBattle&, BattleCardBase&);
    ~BattleCardView() override;

    BattleCardBase& Card() const { return *card_; }
    bool IsPlayer() const;
    ShownBattle& Battle() const { return battle_; }
    engine::Ref<engine::GameObject> GameObject;  // the whole card: zones move it
    battle::CardTemplate& CardTemplate() const { return *template_; }
    engine::GameObject& CardWrapObject() const { return *template_->CardWrapObjTemp; }

    // ---- how it lies: one form at a time
    enum class Form : std::uint8_t { Hidden, Back, Hand, InPlay };
    void SetForm(Form);
    Form GetForm() const { return form_; }
    void SetSortingOrder(int);  // among cards that overlap

    // ---- numbers. What is shown may lag behind the rules: effects say when it changes.
    void UpdateParameterView();  // all of them, as they are now
    void UpdateParameterView(int atk, int life, int baseAtk, int baseLife, int maxLife);
    void UpdateCost() override;
    void SetCostLabelEnable(bool);

    // ---- glows
    void UpdateMovability();  // can it be played now?
    void HideCanPlayEffect();
    void ShowInHandFrameEffect(bool enable);
    void ShowSelectable(bool);  // in play, while a target is chosen
    void UpdateCanAttackEffect(bool isCardUnableToAttackClass = false) override;
    void HideFrameEffect() override;

    // ---- IBattleCardView
    IClassCharacter* ClassCharacter() const;  // of a leader; none for others
    Vfx LoadResource() override;
    Vfx UnloadResource() override;
    Vfx ResetCardView(const BattleCardBase&) override;
    Vfx InitializeBattleCardIcon(const BattleCardBase&) override;
    bool InPlayModelActive() const override { return form_ == Form::InPlay; }
    bool HasCardEnteredPlayQueue() const override { return _hasCardEnteredPlayQueue; }

    // ---- what effects attach, by name
    void AttachChild(engine::GameObject&, const std::string& name);
    engine::GameObject* GetChild(const std::string& name) const;
    void DestroyChild(const std::string& name);

    // ---- written by zones, effects and touch
    bool isHiddenFromHandView = false, isHiddenFromInPlayView = false;
    bool _hasCardEnteredPlayQueue = false, _isCardQueuedToBePlayed = false;
    bool areArrowsForcedOff = false;  // no glow, whatever it could do
    bool playVoiceOnDeath = false;
    void ResetPlayQueueFlags() { _hasCardEnteredPlayQueue = _isCardQueuedToBePlayed = false; }
    struct AttackTargetSelectInfo {
        std::deque<std::shared_ptr<AttackPair>> _attackPairsCardIsInvolvedIn;
        bool _isBeingSelectedInAttack = false;
        int _uneffectedByAttackTargettingCount = 0;
        bool IsCardInvolvedInAttack() const { return !_attackPairsCardIsInvolvedIn.empty(); }
    } _attackTargetSelectInfo;
    engine::RunningRoutine _inPlayRearrangeCoroutine, _waitUntilCardIsInQueueCoroutine;
    battle::BattleCardIconAnimations BattleCardIconAnimations;

private:
    void ShowArt();
    ShownBattle& battle_;
    Ptr<BattleCardBase> card_;
    engine::Ref<battle::CardTemplate> template_;
    std::map<std::string, engine::Ref<engine::GameObject>> _attachedObjectDictionary;
    Form form_ = Form::Hidden;
    std::vector<std::string> artBundles_;
    std::unique_ptr<PlayerClassCharacter> classCharacter_;
    int shownArt_ = 0;
};
}  // namespace battle
