/*
 * Maps the names of the title's components and templates to the C++ types that run them; TitleUI
 * stands in both lists.
 */
#include "screens/rows.h"

#include "title_parts.h"
#include "title_ui.h"

namespace quivel {
// Defined in splash.cpp, where the class sits in an unnamed namespace and can't be named from
// here.
const engine::ComponentType& SplashType();

ScreenRows TitleRows() {
    using engine::TypeOf;
    return {.components = {{"ChangeableTitleUIParts", &TypeOf<ChangeableTitleUIParts>()},
                           {"SpecialTitleLyaoutChange330", &TypeOf<SpecialTitleLyaoutChange330>()},
                           {"TitleUI", &TypeOf<TitleUI>()},
                           {"UserIdShowCollider", &TypeOf<UserIdShowCollider>()}},
            .templates = {{"UI/Splash", &SplashType()},
                          {"UI/Title", &TypeOf<TitleUI>()},
                          {"UI/Title/Menu", &TypeOf<TitleMenu>()},
                          {"Title/NormalTitle/NormalTitle", &TypeOf<ChangeableTitleUIParts>()}}};
}
}  // namespace quivel
