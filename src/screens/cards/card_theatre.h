// In card details: the toy theatre above the sheet with the texts, and the light behind the card, which is livelier for
// rarer ones. On the stage is the follower, as in battles, or what a spell or amulet leaves behind.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class CardTheatre : public engine::Component {
public:
    struct Look {
        bool isSeen = true;  // if not, the figure is only a dark shape
        bool isEvolved = false;
        float edge = 0;  // the height of the sheet's upper edge
    };
    // The file of CardListTemplate::FigureFile must be loaded.
    void Show(const CardParameter&, const Look&);
    void PlayOpening();  // the figure jumps up
    void Fields(engine::Binder&) override;
    void OnDestroy() override;

private:
    void ShowFigure(engine::Texture&, float foot);
    void HideLook(bool isHidden);
    void ShowLight(int rarity);

    engine::Ref<engine::GameObject> sparks, theatre, unseenMark;
    engine::Ref<engine::Picture> footShadow, figure, halo, rings, stage;
};
}  // namespace quivel
