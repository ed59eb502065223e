/*
 * Turns a call to an unbuilt rule into an exception naming it.
 */
#include "battle/model/battle_types.h"

#include <stdexcept>
#include <string>

namespace battle {
void NotBuilt(const char* function) { throw std::logic_error(std::string("no rules yet: ") + function); }
}  // namespace battle
