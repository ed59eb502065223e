// A card that fills half of the screen. Its figure rises above the frame.
#pragma once
#include "screens/cards/card_figure.h"

namespace quivel {
// Breaks a centred text into lines of a similar length.
void BalanceLines(engine::Label&);

class LargeCard : public engine::Component {
public:
    void Show(const CardParameter&, bool isEvolved);  // the files of CardListTemplate::AddFiles must be loaded
    void AttachGrayShader();
    void ShowName();  // in place of the ornament, where nothing else names the card
    engine::Ref<engine::Texture> Art() const { return figure->Art(); }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<CardFigure> figure;
    engine::Ref<engine::Picture> frame;
    engine::Ref<engine::Sprite> seal;  // of the card's class
    engine::Ref<engine::Sprite> ornament, gem;
    engine::Ref<engine::Label> cost, attack, life, name;
};
}  // namespace quivel
