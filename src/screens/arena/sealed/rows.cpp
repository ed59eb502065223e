/*
 * Returns a table that ties names to component types, so that the sealed deck screens' components
 * can be found by name.
 */
#include "screens/rows.h"

#include "screens/arena/sealed/card_pages.h"
#include "screens/arena/sealed/sealed_class_parts.h"
#include "screens/arena/sealed/sealed_class_select.h"

namespace quivel {
// These two classes live in unnamed namespaces of their own source files, so TypeOf can't name
// them here. Their files hand out the types through these functions.
const engine::ComponentType& SealedControllerType();
const engine::ComponentType& SealedDeckEditType();

ScreenRows ArenaSealedRows() {
    using engine::TypeOf;
    return {.components = {{"SealedClassSelectObject", &TypeOf<SealedClassSelectObject>()},
                           {"SealedDeckEdit", &SealedDeckEditType()}},
            .templates = {{"UI/Sealed", &SealedControllerType()},
                          {"UI/layoutParts/Arena/CardChoice", &TypeOf<CardSelectDialog>()},
                          {"UI/layoutParts/Arena/CardGroups", &TypeOf<CardGroupDialog>()},
                          {"UI/layoutParts/Arena/SealedClasses", &TypeOf<SealedClassSelect>()},
                          {"UI/layoutParts/Arena/SealedConfirm", &TypeOf<SealedClassSelectConfirmDialog>()}}};
}
}  // namespace quivel
