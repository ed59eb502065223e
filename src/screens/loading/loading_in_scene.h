// Covers the screen while something loads: a backdrop that blocks touches, and a text with animated dots. Depending on
// the layout, it also shows a tip, a card with its text, or the progress. It fades in and out, and is reused.
#pragma once
#include "engine/ui/layout.h"
#include "engine/ui/wexel_objs.h"
#include "framework/assets/resources_manager.h"
#include "loading_base.h"

namespace quivel {
class LoadingInScene : public engine::Component {
public:
    // alphe: opacity of the backdrop. overrideText: "" shows the default text.
    void FadeIn(bool notBlack, bool notCollider, float alphe, float panelFadeInDuration,
                std::string_view overrideText = {});
    void FadeOut(bool disableCollider = false);
    bool IsFadeout = false;  // fading out, or hidden
    void SetShowProgress(bool enable, bool immediate);
    LoadingBase* ProgressObj() const { return Progress.Get(); }
    void StartLoadingTextAnimation(std::string_view overrideText = {});
    void StopLoadingTextAnimation() { _coroutineTextAnimation.Stop(); }
    static int LoadingTipsIndexMax();

    // Returns true for cards that must not be shown while a battle loads: cards that represent others, tokens of
    // changed cards, and cards that the server excludes.
    static bool ReLotteryCheck(int cardId);

    void Start() override;
    void Update() override;
    void OnDestroy() override { DropPicture(); }
    void Fields(engine::Binder&) override;

private:
    engine::Routine FadeInAndLoad(bool notBlack, bool notCollider, float alphe, float panelFadeInDuration);
    engine::Routine SetLoadingText();
    engine::Routine LoadingTextAnimation(std::string text);
    engine::Routine HideLater();
    void SetTip();
    void ShowPicture(engine::Texture*);
    void StartFadeInUI(float duration);
    void StartFadeOutUI(float duration);
    void HideObj();
    void DropPicture();

    engine::Ref<engine::Label> LoadingLabel, LoadingCountLabel;  // LoadingCountLabel shows the dots, if it exists
    engine::Ref<engine::ScreenAnchor> Anchor;                    // the indicator; hidden while the progress is shown
    engine::Ref<LoadingBase> Progress;
    engine::Ref<engine::UiObjs> LoadingTextObj;  // labels: title and text; its first texture shows the card
    engine::Ref<engine::Picture> BGTexture;
    engine::Ref<engine::Panel> _fadeBlackPanel;
    bool Matching = false, Battle = false, ShowProgress = false, notText = false;
    int DotCnt = 0;
    engine::RunningRoutine fade_, hide_, _coroutineTextAnimation;
    AssetGroup picture_;  // for the card
};
}  // namespace quivel
