#include "loading_parts.h"

#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "font_changer.h"
#include "framework/game_link.h"
#include "game/ui/ui_manager.h"
#include "loading_card_view.h"
#include "loading_down_load.h"
#include "loading_in_scene.h"
#include "loading_story_view.h"
#include "loading_view_manager.h"
#include "small_resource_select_dialog.h"

namespace quivel {
using engine::TypeOf;

void AddLoadingParts() {
    static const engine::ComponentRow parts[] = {
        {"UIGauge", &TypeOf<UIGauge>()},
        {"TextLineCreater", &TypeOf<TextLineCreater>()},
        {"StaticTextForUILabel", &TypeOf<StaticTextForUILabel>()},
        {"LoadingBase", &TypeOf<LoadingBase>()},
        {"SmallResourceSelectDialog", &TypeOf<SmallResourceSelectDialog>()},
        {"LoadingInScene", &TypeOf<LoadingInScene>()},
        {"LoadingDownLoad", &TypeOf<LoadingDownLoad>()},
        {"LoadingDownLoadCardView", &TypeOf<LoadingDownLoadCardView>()},
        {"LoadingDownLoadStoryView", &TypeOf<LoadingDownLoadStoryView>()},
    };
    engine::AddComponentRows(parts);
    static const engine::TemplateRow templates[] = {
        {"UI/Common/lodingInScene", &TypeOf<LoadingInScene>()},
        {"UI/Common/lodingInSceneCenter", &TypeOf<LoadingInScene>()},
        {"UI/Common/lodingInSceneMatching", &TypeOf<LoadingInScene>()},
        {"UI/Common/lodingInSceneBattle", &TypeOf<LoadingInScene>()},
        {"UI/Common/notNetwork", &TypeOf<LoadingInScene>()},
        {"Prefab/UI/SmallResourceSelectDialog", &TypeOf<SmallResourceSelectDialog>()},
        {"UI/layoutParts/LoadingInDownload", &TypeOf<LoadingDownLoad>()},
    };
    engine::AddTemplateRows(templates);
}

void InstallLoadingViews(engine::World& world) {
    GameLink::Get().changeFonts = [] { return FontChanger::FontTryChangePersistant(); };
    world.onSceneLoaded.Add([](const std::string& scene) {
        auto* ui = UIManager::GetInstance();
        if (scene == "_Game" && ui) ui->UseLoadingViews(std::make_unique<LoadingViewManager>(*ui));
    });
}
}  // namespace quivel
