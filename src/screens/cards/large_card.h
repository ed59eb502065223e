// A card that fills half of the screen. Its figure rises above the frame, as in battles.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class LargeCard : public engine::Component {
public:
    void Show(const CardParameter&, bool isEvolved);  // the files of CardListTemplate::AddFiles must be loaded
    void AttachGrayShader();
    engine::Ref<engine::Texture> Art() const { return art->mainTexture; }
    void Fields(engine::Binder&) override;

private:
    void ShowPicture(const CardParameter&, bool isEvolved);
    void Raise(engine::Texture*, engine::Rect part);
    engine::Ref<engine::Picture> art, frame;
    engine::Ref<engine::Picture> risen, risenShadow;  // the part of the figure that is in front of the frame
    engine::Ref<engine::Sprite> seal;                 // of the card's class
    engine::Ref<engine::Label> cost, attack, life, name;
};
}  // namespace quivel
