// A card's picture whose figure rises above the upper edge, as in battles.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class CardFigure : public engine::Component {
public:
    // Returns whether the figure rises. The files of CardListTemplate::AddFiles must be loaded.
    bool Show(const CardParameter&, bool isEvolved);
    void SetHeight(int height) { art->height = height; }
    void SetShader(std::string_view name) { art->shader = risen->shader = name; }
    engine::Ref<engine::Texture> Art() const { return art->mainTexture; }
    void Fields(engine::Binder&) override;

private:
    void Raise(engine::Texture* top, engine::Rect inPlay);
    float widest = 1;  // the part of the picture's width that fits. Narrow cards show less of it if the head is low
    float shown_ = 1;  // the part that is shown now
    engine::Ref<engine::Picture> art;
    engine::Ref<engine::Picture> risen, risenShadow;  // the part of the figure that is above the picture
};
}  // namespace quivel
