#pragma once

namespace quivel {
void ChooseLesson();           // and then that lesson
void ChooseDeckForPractice();  // and then the battle against the computer
}
