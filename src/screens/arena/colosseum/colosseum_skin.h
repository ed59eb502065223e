// A special event dresses its whole screen, with the dialogs above it, in another atlas and other colours.
#pragma once
#include <string>

namespace engine {
class GameObject;
}
namespace quivel {
class BattleChartUI;

struct ColosseumSkin {
    static std::string Atlas(bool isFetch);         // has to be loaded first
    static void PutOn(engine::GameObject& screen);  // until UndressScreen
    static void Colour(BattleChartUI&, int count);
};
}  // namespace quivel
