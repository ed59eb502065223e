/*
 * Holds the one shared set of card rules, created on first use.
 */
#include "masterdata/cards/card_rules.h"

namespace quivel {
CardRules& CardRules::Current() {
    static CardRules rules;
    return rules;
}
}  // namespace quivel
