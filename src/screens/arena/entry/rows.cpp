/*
 * Lists the arena's entry component and entry dialog template by name, each with its component
 * type.
 */
#include "screens/rows.h"

namespace quivel {
const engine::ComponentType& ArenaEntryDialogType();
const engine::ComponentType& ChallengeEntryType();

ScreenRows ArenaEntryRows() {
    return {.components = {{"ChallengeEntry", &ChallengeEntryType()}},
            .templates = {{"UI/layoutParts/Arena/EntryDialog", &ArenaEntryDialogType()}}};
}
}  // namespace quivel
