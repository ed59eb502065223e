/*
 * Adds the title's scene and connects the account, splash and background download hooks. The scene
 * and the splash hook don't open a view themselves: each creates a TitleController, which waits
 * for the managers, changes to its view and then destroys its own object.
 */
#include "title.h"

#include "engine/core/world.h"
#include "framework/game_link.h"
#include "game/game_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/account/certification.h"
#include "resource_downloader.h"
#include "user_steps.h"

namespace quivel {
namespace {
// Opens one of the first screens as soon as UIManager exists.
struct TitleController : engine::Component {
    // MakeController overwrites this right after adding the component.
    ViewScene scene = ViewScene::Title;
    void Start() override { StartRoutine(Open(this)); }
    static engine::Routine Open(engine::Ref<TitleController> self) {
        // The order of the tests matters: IsReady may be called once GetIns has returned an
        // object.
        while (!UIManager::GetInstance() || !GameMgr::GetIns() || !GameMgr::GetIns()->IsReady())
            co_await engine::NextFrame();
        auto& ui = *UIManager::GetInstance();
        ui.CreatFadeBlack();  // otherwise the screen's buttons are seen before it has started
        ChangeViewSceneParam param;
        param.IsSimpleChange = true;
        ui.ChangeViewScene(self->scene, std::move(param));
        self->gameObject().Destroy();
    }
};
void MakeController(ViewScene scene) {
    engine::GameObject::Create("TitleController").AddComponent<TitleController>().scene = scene;
}
}  // namespace

void AddTitle(engine::World& world) {
    world.AddScenes({{"Title", [] { MakeController(ViewScene::Title); }}});
    Certification::OnRemoveAccount = TellAccountIsRemoved;
    Certification::OnUnknownPlayer = TellPlayerIsUnknown;
    GameLink::Get().showSplashView = [] { MakeController(ViewScene::Splash); };
    GameLink::Get().backgroundDownloadSize = [] { return ResourceDownloader::BgDownloadSize; };
}
}  // namespace quivel
