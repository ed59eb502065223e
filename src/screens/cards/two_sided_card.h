// A card that can be seen from both sides: its face as in lists, and a sleeve behind it. Nearer ones cover those behind
// them.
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
    engine::Ref<engine::GameObject> root;  // it looks where its face looks
    engine::Ref<engine::Picture> back;     // still without a picture
};
}  // namespace quivel
