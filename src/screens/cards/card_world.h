// The scene of a card in its details: its land, light that is livelier for rarer cards, and a toy theatre above the sheet
// with the texts. A follower stands there as in battles, or what a spell or amulet leaves behind.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class CardWorld : public engine::Component {
public:
    struct Look {
        bool isSeen = true;  // if not, the figure is only a dark shape
        bool isEvolved = false;
        float edge = 0;  // the height of the sheet's upper edge
    };
    // The files of CardListTemplate::AddFiles and SceneFile must be loaded, and of followers both of FigureFile.
    void Show(const CardParameter&, const Look&);
    void PlayOpening();  // the figure jumps up
    void Fields(engine::Binder&) override;
    void Update() override;
    void OnDestroy() override;

private:
    void ShowFollower(engine::Texture&);
    void ShowThing(engine::Texture&);
    void HideLook(bool isHidden);
    void ShowLight(int rarity);
    void SpreadLand(engine::Texture*);

    engine::Ref<engine::GameObject> world, sparks, theatre, unseenMark;
    engine::Ref<engine::Picture> cloth, footShadow, figure, halo, rings;
};
}  // namespace quivel
