// The world around a card in its details: its land out of focus, light that is livelier for rarer cards, and the card's
// figure, which stands behind the upper edge of the sheet with the texts.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class CardWorld : public engine::Component {
public:
    struct Look {
        bool isEvolved = false;  // which land is shown
        bool hasFigure = true;
        float sheet = 0;  // the height of the sheet's upper edge
    };
    void Show(const CardParameter&, const Look&);  // the files of CardListTemplate::AddFiles must be loaded
    void PlayOpening();                            // the figure rises from behind the sheet
    void Fields(engine::Binder&) override;

private:
    void ShowFigure(engine::Texture*, float sheet);
    void ShowLight(int rarity, float sheet);
    void SpreadLand(engine::Texture*);

    engine::Ref<engine::GameObject> world, sparks;
    engine::Ref<engine::Picture> figure, hanging, hangingShadow;  // `hanging`: what is in front of the sheet
    engine::Ref<engine::Picture> halo, wheel, beams;
};
}  // namespace quivel
