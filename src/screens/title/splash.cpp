// The maker's logo, shown before the title.
#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "framework/boot/scene_manager.h"
#include "framework/toolbox.h"
#include "game/ui/ui_manager.h"

namespace quivel {
namespace {
// Without a click, the logo fades in during the first 0.5 of the 2.5 seconds that RunSplash waits,
// then fades out for 0.5, so the title comes after about 3 seconds. A click at 1 second brings it
// at 1.5.
class SplashUI : public UIBase {
public:
    void Fields(engine::Binder& b) override {
        b("BrackwinLogo", BrackwinLogo);
        b("BG", BG);
    }
    void onFirstStart() override {
        UIBase::onFirstStart();
        // The tween is given just its target alpha, so the fade-in needs this start value.
        BrackwinLogo->alpha = 0;
        engine::EventListener::Get(BG->gameObject()).onClick.Once([this](auto&) { SkipEvent(); });
        if (auto* ui = UIManager::GetInstance(); ui->isFading()) ui->CreatFadeOpen();
        _fadeInOutCoroutine = StartRoutine(RunSplash(this));
    }

private:
    using Self = engine::Ref<SplashUI>;
    void SkipEvent() {
        // Stops the waiting RunSplash first; otherwise it would start a second EndSplash and
        // change the scene twice.
        _fadeInOutCoroutine.Stop();
        StartRoutine(EndSplash(this));
    }
    static engine::Routine RunSplash(Self self) {
        engine::AlphaTween::Begin(self->BrackwinLogo->gameObject(), 0.5f, 1);
        co_await engine::Seconds(2.5f);
        self->StartRoutine(EndSplash(self));
    }
    static engine::Routine EndSplash(Self self) {
        // From here on, a click must not start another EndSplash while the logo fades out.
        engine::EventListener::Get(self->BG->gameObject()).onClick.Clear();
        engine::AlphaTween::Begin(self->BrackwinLogo->gameObject(), 0.5f, 0);
        co_await engine::Seconds(0.5f);
        UIManager::GetInstance()->DestroyView(ViewScene::Splash);
        Toolbox::SceneManager->ChangeScene(SceneType::Title);
    }
    engine::Ref<engine::Picture> BrackwinLogo;
    engine::Ref<engine::Sprite> BG;
    engine::RunningRoutine _fadeInOutCoroutine;
};
}  // namespace

const engine::ComponentType& SplashType() { return engine::TypeOf<SplashUI>(); }
}  // namespace quivel
