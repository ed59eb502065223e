// In card details, a fox examines the card through a reading glass. The light behind the card is livelier for rarer ones.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class CardHost : public engine::Component {
public:
    void Show(const CardParameter&,
              float sheetTop);  // the fox stands behind the sheet, whose upper edge is at sheetTop
    void Fields(engine::Binder&) override;
    void OnDestroy() override;

private:
    void ShowLight(int rarity);

    engine::Ref<engine::GameObject> sparks;
    engine::Ref<engine::Picture> host, hostHand, halo, rings;
};
}  // namespace quivel
