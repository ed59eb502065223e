// In card details: the leader of the card's class looks at the card and holds it; for neutral ones, it is the fox of the
// first story. The light behind the card is livelier for rarer ones.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class CardHost : public engine::Component {
public:
    void Show(const CardParameter&, float edge);  // edge: the height of the sheet, behind which the leader stands
    void PlayOpening();                           // the leader jumps up
    void Fields(engine::Binder&) override;
    void OnDestroy() override;

private:
    void ShowLight(int rarity);

    engine::Ref<engine::GameObject> sparks;
    engine::Ref<engine::Picture> host, hostHand, halo, rings;
    float size_ = 1;
};
}  // namespace quivel
