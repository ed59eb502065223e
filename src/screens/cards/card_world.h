// The scene of a card in its details: its land, light that is livelier for rarer cards, and a large figure behind the
// sheet with the texts.
#pragma once
#include "screens/cards/large_card.h"

namespace quivel {
class CardWorld : public engine::Component {
public:
    struct Look {
        bool isSeen = true;          // if not, the figure is only a dark shape
        float edge = 0;              // the height of the sheet's upper edge
        LargeCard* shown = nullptr;  // if set, a copy of this card with its form before evolution replaces the figure
    };
    // The files of CardListTemplate::AddFiles and SceneFile must be loaded.
    void Show(const CardParameter&, const Look&);
    void PlayOpening();  // the figure jumps up
    void Fields(engine::Binder&) override;
    void Update() override;

private:
    void ShowFigure(engine::Texture&, float edge);
    void HideLook(bool isHidden, float edge);
    void ShowFormerCard(const CardParameter&, const Look&);
    void ShowLight(int rarity);
    void SpreadLand(engine::Texture*);

    engine::Ref<engine::GameObject> world, sparks, formerCard, unseenMark;
    engine::Ref<engine::Picture> figure, hanging, hangingShadow;  // `hanging`: what is in front of the edge
    engine::Ref<engine::Picture> halo, wheel, beams;
};
}  // namespace quivel
