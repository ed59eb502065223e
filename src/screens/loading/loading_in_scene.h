// Covers the screen while something loads: a backdrop that takes the touches, a text with running dots and, by the
// layout, a tip, a card with its text, or how far it has come. It is faded in and out, and stays for the next time.
#pragma once
#include "engine/ui/layout.h"
#include "engine/ui/wexel_objs.h"
#include "framework/assets/resources_manager.h"
#include "loading_base.h"

namespace quivel {
class LoadingInScene : public engine::Component {
public:
    // alphe: of the backdrop. "": the usual text.
    void FadeIn(bool notBlack, bool notCollider, float alphe, float panelFadeInDuration,
                std::string_view overrideText = {});
    void FadeOut(bool disableCollider = false);
    bool IsFadeout = false;  // it is on its way out, or gone
    void SetShowProgress(bool enable, bool immediate);
    LoadingBase* ProgressObj() const { return Progress.Get(); }
    void StartLoadingTextAnimation(std::string_view overrideText = {});
    void StopLoadingTextAnimation() { _coroutineTextAnimation.Stop(); }
    static int LoadingTipsIndexMax();

    // Cards that must not be shown while a battle loads: those that stand for others, tokens of changed cards, and what
    // the server excludes.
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

    engine::Ref<engine::Label> LoadingLabel, LoadingCountLabel;  // the second one has the dots, if it is there
    engine::Ref<engine::ScreenAnchor> Anchor;                    // the indicator; hidden while the progress shows
    engine::Ref<LoadingBase> Progress;
    engine::Ref<engine::UiObjs> LoadingTextObj;  // labels: title and text; its first texture shows the card
    engine::Ref<engine::Picture> BGTexture;
    engine::Ref<engine::Panel> _fadeBlackPanel;
    bool Matching = false, Battle = false, ShowProgress = false, notText = false;
    int DotCnt = 0;
    engine::RunningRoutine fade_, hide_, _coroutineTextAnimation;
    AssetGroup picture_;  // of the card
};
}  // namespace quivel
