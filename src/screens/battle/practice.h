#pragma once

namespace quivel {
void ChooseDeckForPractice();  // and then the battle against the computer
}
