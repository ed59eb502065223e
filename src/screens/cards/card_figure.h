// A card's picture whose figure rises above the upper edge, as in battles.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class CardFigure : public engine::Component {
public:
    void Show(const CardParameter&, bool isEvolved);  // the files of CardListTemplate::AddFiles must be loaded
    void SetHeight(int height) { art->height = height; }
    void SetShader(std::string_view name) { art->shader = risen->shader = name; }
    engine::Ref<engine::Texture> Art() const { return art->mainTexture; }
    void Fields(engine::Binder&) override;

private:
    void Raise(engine::Texture* top, engine::Rect inPlay);
    engine::Ref<engine::Picture> art;
    engine::Ref<engine::Picture> risen, risenShadow;  // the part of the figure that is above the picture
};
}  // namespace quivel
