// Special events use another atlas and other colours for the whole screen and its dialogs.
#pragma once
#include <string>

namespace engine {
class GameObject;
}
namespace quivel {
class BattleChartUI;

struct ColosseumSkin {
    static std::string Atlas(bool isFetch);         // must be loaded first
    static void PutOn(engine::GameObject& screen);  // lasts until UndressScreen
    static void Colour(BattleChartUI&, int count);
};
}  // namespace quivel
