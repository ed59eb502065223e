#include "screens/rows.h"

#include "font_changer.h"
#include "loading_card_view.h"
#include "loading_down_load.h"
#include "loading_in_scene.h"
#include "loading_story_view.h"
#include "small_resource_select_dialog.h"

namespace quivel {
ScreenRows LoadingRows() {
    using engine::TypeOf;
    return {.components = {{"StaticTextForUILabel", &TypeOf<StaticTextForUILabel>()},
                           {"LoadingBase", &TypeOf<LoadingBase>()},
                           {"SmallResourceSelectDialog", &TypeOf<SmallResourceSelectDialog>()},
                           {"LoadingInScene", &TypeOf<LoadingInScene>()},
                           {"LoadingDownLoad", &TypeOf<LoadingDownLoad>()},
                           {"LoadingDownLoadCardView", &TypeOf<LoadingDownLoadCardView>()},
                           {"LoadingDownLoadStoryView", &TypeOf<LoadingDownLoadStoryView>()}},
            .templates = {{"UI/Common/lodingInScene", &TypeOf<LoadingInScene>()},
                          {"UI/Common/lodingInSceneCenter", &TypeOf<LoadingInScene>()},
                          {"UI/Common/lodingInSceneMatching", &TypeOf<LoadingInScene>()},
                          {"UI/Common/lodingInSceneBattle", &TypeOf<LoadingInScene>()},
                          {"UI/Common/notNetwork", &TypeOf<LoadingInScene>()},
                          {"Prefab/UI/SmallResourceSelectDialog", &TypeOf<SmallResourceSelectDialog>()},
                          {"UI/layoutParts/LoadingInDownload", &TypeOf<LoadingDownLoad>()}}};
}
}  // namespace quivel
