#include "screens/rows.h"

#include "screens/decks/introduced/deck_introduction.h"
#include "screens/decks/introduced/introduced_deck_tools.h"
#include "screens/decks/introduced/qr_camera.h"

namespace quivel {
ScreenRows IntroducedDeckRows() {
    using engine::TypeOf;
    return {.components = {{"DeckIntroduction", &TypeOf<DeckIntroduction>()},
                           {"DeckIntroductionCopyDialog", &TypeOf<DeckIntroductionCopyDialog>()},
                           {"DeckIntroductionItem", &TypeOf<DeckIntroductionItem>()},
                           {"IntroducedDeckTools", &TypeOf<IntroducedDeckTools>()},
                           {"QrCamera", &TypeOf<QrCamera>()}},
            .templates = {{"UI/Common/qrCamera", &TypeOf<QrCamera>()},
                          {"UI/DeckList/DeckIntroduction", &TypeOf<DeckIntroduction>()},
                          {"UI/DeckList/DeckIntroductionPreferSelect", &TypeOf<DeckIntroductionCopyDialog>()},
                          {"UI/DeckList/IntroducedDeckTools", &TypeOf<IntroducedDeckTools>()}}};
}
}  // namespace quivel
