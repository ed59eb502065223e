#include "screens.h"

#include "common_background.h"
#include "engine/core/templates.h"
#include "title/title_parts.h"
#include "title/title_ui.h"

namespace quivel {
using engine::ComponentType, engine::TypeOf;

// Of screens and parts that live whole in their own files.
const ComponentType& SplashType();
const ComponentType& MyPageType();

void AddScreens() {
    static const engine::ComponentRow parts[] = {
        {"ChangeableTitleUIParts", &TypeOf<ChangeableTitleUIParts>()},
        {"SpecialTitleLyaoutChange330", &TypeOf<SpecialTitleLyaoutChange330>()},
        {"TitleUI", &TypeOf<TitleUI>()},
        {"UserIdShowCollider", &TypeOf<UserIdShowCollider>()}};
    engine::AddComponentRows(parts);
    static const engine::TemplateRow screens[] = {{"UI/Splash", &SplashType()},
                                                  {"UI/Title", &TypeOf<TitleUI>()},
                                                  {"UI/Title/Menu", &TypeOf<TitleMenu>()},
                                                  {"Title/NormalTitle/NormalTitle", &TypeOf<ChangeableTitleUIParts>()},
                                                  {"UI/CommonBackGround", &TypeOf<CommonBackGround>()},
                                                  {"UI/MyPage", &MyPageType()}};
    engine::AddTemplateRows(screens);
}
}  // namespace quivel
