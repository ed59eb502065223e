// Chooses the shader for a card's picture. Light moves across premium cards, unless the player has disabled it.
#pragma once
#include <string_view>

#include "framework/util/player_prefs_wrapper.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
struct CardShaderDefine {
    static constexpr std::string_view CARD_SHADER_FOIL = "Quivel/VariantCardShader";
    static std::string_view Of(const CardParameter& card) {
        return card.IsFoil && PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::SHOW_FOIL_CARD_ANIMATION)
                   ? CARD_SHADER_FOIL
                   : "";
    }
};
}  // namespace quivel
