// Shows what to do in a lesson's current step: an arrow from a card to its target, a finger icon, short texts, praise,
// and dialogs with explanations. It also has the button that skips the lesson. Dialogs and button are implemented in
// tutorial_dialogs.cpp.
#pragma once
#include <functional>
#include <optional>

#include "battle/lessons/lesson.h"
#include "engine/core/game_object.h"
#include "framework/assets/resources_manager.h"
#include "game/effects/effect_type.h"

namespace quivel {
class DialogBase;
class Effect;
struct TutorialData;
}  // namespace quivel

namespace battle {
class BattleCardBase;
class TutorialBattleMgr;

class TutorialGuidance {
public:
    using Object = engine::Ref<engine::GameObject>;
    explicit TutorialGuidance(TutorialBattleMgr&);
    void MakeParts();  // call it when the table exists
    void Update();     // keeps the finger icons at their objects
    void Dispose();

    // ---- the current step
    void Begin(const TutorialAction&);  // finds the step's cards and marks them
    void Start();                       // the player has started to drag
    void Cancel();                      // the player has released the card elsewhere
    void Succeed(bool isPraised = true);
    void ShowTurnEndFinger();
    void HideTurnEndFinger();
    void Stop();  // ends all guidance for good
    void ShowSkipButton(bool);
    void AskToSkip();                  // does nothing during a choice or an evolution
    void RaisePoints(bool isAbove);    // shows the play points above the dialog that explains them
    Object evolveButton;               // in the dialog that confirms an evolution
    Object submitButton, abandonZone;  // parts of the mulligan screen

    // ---- dialogs: shows the next one; closing it may complete a step
    void CreateTutorialDialog(std::function<void()> onClose);
    void CloseCurrentDialog();

private:
    using EffectType = quivel::EffectType;
    struct Pointing {  // an effect above everything, at the position of an object on any layer
        engine::Ref<quivel::Effect> effect;
        Object at;
    };
    void EnableSkip(bool);
    void FindTargets();
    void Point();
    void ShowArrow(bool);
    void ShowText(std::string_view textId, bool isDrop);
    void HideText();
    void PointAt(Pointing&, EffectType, engine::GameObject*);
    static void Hide(Pointing&);
    void Praise(const engine::GameObject*);
    static engine::Vec3 OnScreen(const engine::GameObject&);  // position for the interface's camera
    std::string PictureOf(int number, bool isFetch) const;
    std::string FileOf(const std::string& name, bool isFetch) const;
    void PlayOnPicture(const quivel::TutorialData&, engine::GameObject& picture) const;

    TutorialBattleMgr& battle_;
    const TutorialAction* step_ = nullptr;
    Object targetCardObject1, targetCardObject2;
    Object arrowFrom_, pointsPlace_, text_, skip_;
    Pointing finger_, release_, turnEnd_;
    std::optional<int> pointsLayer_;  // set while the play points are raised: their normal layer
    EffectType arrow_{};
    engine::Ref<quivel::DialogBase> _dialog;
    quivel::AssetGroup pictures_;
    int TutorialPopupCount = 0, TutorialImageCount = 0;
    bool isStopped_ = false, canSkip_ = true;
};
}  // namespace battle
