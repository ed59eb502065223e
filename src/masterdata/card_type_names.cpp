#include "framework/util/system_text.h"
#include "masterdata/cards/card_base_prm.h"

namespace quivel {
std::string_view CardBasePrm::GetCardTypeName(CharaType type) {
    switch (type) {
        case CharaType::NORMAL:
        case CharaType::EVOLUTION:
            return SystemText::Current().Get("Card_0044");
        case CharaType::FIELD:
        case CharaType::CHANT_FIELD:
            return SystemText::Current().Get("Card_0046");
        case CharaType::SPELL:
            return SystemText::Current().Get("Card_0045");
        default:
            return {};
    }
}
}  // namespace quivel
