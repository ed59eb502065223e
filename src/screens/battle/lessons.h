#pragma once

namespace quivel {
void ChooseLesson();  // from a list, and then it begins
}
