/*
 * Names the lesson list's type twice: as a component and for its template.
 */
#include "screens/rows.h"

namespace quivel {
const engine::ComponentType& LessonListType();

ScreenRows BattleRows() {
    return {.components = {{"LessonList", &LessonListType()}},
            .templates = {{"UI/Common/lessonList", &LessonListType()}}};
}
}  // namespace quivel
