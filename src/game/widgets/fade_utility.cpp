/*
 * Fades objects with an alpha tween that is found on the object or added to it, and recognised by
 * its group number. The functions that take an object end a running fade through FadeFinish and
 * then start that tween again through Fade. Those that take a tween go straight to Fade, which
 * drops earlier finish actions without calling them.
 */
#include "game/widgets/fade_utility.h"

#include "engine/render/scene_renderer.h"
#include "engine/tween/tweener.h"
#include "engine/ui/widget.h"

namespace quivel {
using engine::AlphaTween;
using engine::GameObject;

// A separate group, because layouts have their own alpha tweens, for example for marks that glow.
static constexpr int FADE_GROUP = 0x0FADE;

static AlphaTween* FindFade(const GameObject& object) {
    for (auto& part : object.Components())
        if (auto* const tween = dynamic_cast<AlphaTween*>(part.get());
            tween && engine::Ref(tween) && tween->tweenGroup == FADE_GROUP)
            return tween;
    return nullptr;
}
static AlphaTween& NeedFade(GameObject& object) {
    if (auto* const tween = FindFade(object)) return *tween;
    // The tween needs something whose alpha it can change, so an object without any of these gets
    // an empty widget.
    if (!object.GetComponent<engine::Panel>() && !object.GetComponent<engine::Widget>() &&
        !object.GetComponent<engine::SpriteRenderer>())
        object.AddComponent<engine::Widget>().SetSize(0, 0);  // its alpha applies to everything below
    auto& tween = object.AddComponent<AlphaTween>();
    tween.tweenGroup = FADE_GROUP;
    // Both ends take the present alpha, so adding the tween doesn't change how the object looks
    // before Fade sets the range.
    tween.SetStartToCurrentValue(), tween.SetEndToCurrentValue();
    tween.SetEnabled(false);
    return tween;
}
static void Fade(AlphaTween* tween, float from, float to, FadeUtility::Action onFinish) {
    if (!tween || !tween->gameObject().ActiveSelf()) return;
    tween->from = from, tween->to = to;
    tween->delay = 0, tween->duration = FadeUtility::FADE_DURATION;
    tween->style = engine::Tweener::Style::Once;
    tween->onFinished.Clear();
    if (onFinish) tween->onFinished.Add(std::move(onFinish));
    tween->PlayForward();
    tween->ResetToBeginning();
}

void FadeUtility::FadeInObject(AlphaTween* tween, Action onFinish) { Fade(tween, 0, 1, std::move(onFinish)); }
void FadeUtility::FadeOutObject(AlphaTween* tween, Action onFinish) { Fade(tween, 1, 0, std::move(onFinish)); }
void FadeUtility::FadeInGameObject(GameObject& object, Action onFinish) {
    FadeFinish(object);
    FadeInObject(&NeedFade(object), std::move(onFinish));
}
void FadeUtility::FadeOutGameObject(GameObject& object, Action onFinish) {
    FadeFinish(object);
    FadeOutObject(&NeedFade(object), std::move(onFinish));
}
void FadeUtility::FadeOutObjectAndNonActive(GameObject& object) {
    // The object can be destroyed before the fade ends, so the action holds a Ref and checks it.
    FadeOutGameObject(object, [faded = engine::Ref(object)] {
        if (faded) faded->SetActive(false);
    });
}
void FadeUtility::FadeFinish(GameObject& object) {
    auto* const tween = FindFade(object);
    if (!tween || !tween->IsPlaying()) return;
    // Must come before the action: if the action starts a new fade on this object, disabling the
    // tween afterwards would stop that one.
    tween->SetEnabled(false);
    tween->onFinished();
}
void FadeUtility::ShowSoon(GameObject& object) {
    // Must come first, because the action of a running fade may deactivate the object, as in
    // FadeOutObjectAndNonActive. The lines below then make it visible and active again.
    FadeFinish(object);
    if (auto* const tween = FindFade(object))
        tween->SetValue(1);
    else if (auto* const widget = object.GetComponent<engine::Widget>())
        widget->alpha = 1;
    object.SetActive(true);
}
void FadeUtility::RemoveFadeObject(GameObject& object) {
    // Doesn't go through FadeFinish, so the action of a running fade isn't called here. The next
    // fade adds a new tween.
    if (auto* const tween = FindFade(object)) tween->Destroy();
}
}  // namespace quivel
