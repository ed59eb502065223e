// A card that can turn over: a face as in lists, and a sleeve on its back. Nearer cards hide those behind them.
#pragma once
#include <string_view>

#include "screens/cards/card_creator.h"

namespace engine {
class Picture;
}

namespace quivel {
struct TwoSidedCard {
    TwoSidedCard() = default;
    TwoSidedCard(CardObjData, std::string_view name, engine::GameObject& parent);
    void Destroy();
    CardObjData data;
    engine::Ref<engine::GameObject> root;  // turned together with the face
    engine::Ref<engine::Picture> back;     // the caller sets its picture
};
}  // namespace quivel
