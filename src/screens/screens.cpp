#include "screens.h"

#include "battle/view/table/battle_parts.h"
#include "engine/core/templates.h"
#include "screens/loading/loading_parts.h"
#include "screens/shared/common_background.h"
#include "screens/title/title_parts.h"
#include "screens/title/title_ui.h"

namespace quivel {
using engine::ComponentType, engine::TypeOf;

const ComponentType& CardFaceType();
const ComponentType& CardPagesType();
const ComponentType& DeckChoiceType();
const ComponentType& MyPageType();
const ComponentType& SplashType();

void AddScreens() {
    AddLoadingParts();
    battle::AddBattleParts();
    static const engine::ComponentRow parts[] = {
        {"CardFace", &CardFaceType()},
        {"ChangeableTitleUIParts", &TypeOf<ChangeableTitleUIParts>()},
        {"SpecialTitleLyaoutChange330", &TypeOf<SpecialTitleLyaoutChange330>()},
        {"TitleUI", &TypeOf<TitleUI>()},
        {"UserIdShowCollider", &TypeOf<UserIdShowCollider>()},
    };
    engine::AddComponentRows(parts);
    static const engine::TemplateRow screens[] = {
        {"UI/Splash", &SplashType()},
        {"UI/Title", &TypeOf<TitleUI>()},
        {"UI/Title/Menu", &TypeOf<TitleMenu>()},
        {"Title/NormalTitle/NormalTitle", &TypeOf<ChangeableTitleUIParts>()},
        {"UI/CommonBackGround", &TypeOf<CommonBackGround>()},
        {"UI/MyPage", &MyPageType()},
        {"UI/DeckList", &DeckChoiceType()},
        {"UI/CardAllList", &CardPagesType()},
    };
    engine::AddTemplateRows(screens);
}
}  // namespace quivel
