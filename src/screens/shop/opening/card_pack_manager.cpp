#include "screens/shop/opening/card_pack_manager.h"

namespace quivel {
void CardPackManager::Start(PackShow show) { show.onEnd(true); }  // the cards are listed where it ends
}  // namespace quivel
