// What a lesson shows for its current step: an arrow from the card to its goal, a finger where to touch, a line that
// says to drag and then to let go, a word of praise, and the dialogs that explain. Also the button that skips the
// lesson. Bodies: tutorial_guidance.cpp; dialogs and the button: tutorial_dialogs.cpp.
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
    void MakeParts();  // once the table stands
    void Update();     // the finger stays where it points
    void Dispose();

    // ---- the step
    void Begin(const TutorialAction&);  // finds whom it names, and points there
    void Start();                       // he has taken hold
    void Cancel();                      // and let go again
    void Succeed(bool isPraised = true);
    void ShowTurnEndFinger();
    void HideTurnEndFinger();
    void Stop();  // and nothing more from now on
    void ShowSkipButton(bool);
    void AskToSkip();                  // nothing happens in the middle of a choice or an evolution
    void RaisePoints(bool isAbove);    // the play points, above the dialog that explains them
    Object evolveButton;               // of the question whether he is sure
    Object submitButton, abandonZone;  // of the exchange of first cards

    // ---- dialogs: the next one of the lesson. Closing it completes a step that waits for that.
    void CreateTutorialDialog(std::function<void()> onClose);
    void CloseCurrentDialog();

private:
    using EffectType = quivel::EffectType;
    struct Pointing {  // an effect above everything, at the place of an object on any layer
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
    static engine::Vec3 OnScreen(const engine::GameObject&);  // where the screen's camera sees it
    std::string PictureOf(int number, bool isFetch) const;
    std::string FileOf(const std::string& name, bool isFetch) const;
    void PlayOnPicture(const quivel::TutorialData&, engine::GameObject& picture) const;

    TutorialBattleMgr& battle_;
    const TutorialAction* step_ = nullptr;
    Object targetCardObject1, targetCardObject2;
    Object arrowFrom_, pointsPlace_, text_, skip_;
    Pointing finger_, release_, turnEnd_;
    std::optional<int> pointsLayer_;  // where they belong, while they are raised
    EffectType arrow_{};
    engine::Ref<quivel::DialogBase> _dialog;
    quivel::AssetGroup pictures_;
    int TutorialPopupCount = 0, TutorialImageCount = 0;
    bool isStopped_ = false, canSkip_ = true;
};
}  // namespace battle
