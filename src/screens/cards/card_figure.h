// A card's picture whose figure rises above the upper edge, as in battles.
#pragma once
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
class CardListTemplate;

class CardFigure : public engine::Component {
public:
    // Returns whether the figure rises. The files of CardListTemplate::AddFiles must be loaded.
    bool Show(const CardParameter&, bool isEvolved);
    // Lets the figure of a face rise, in the face's colours. Does nothing if the face's template has no CardFigure.
    static void RaiseIn(CardListTemplate& face);
    void SetHeight(int height) { art->height = height; }
    void SetShader(std::string_view name) { art->shader = risen->shader = name; }
    void DarkenTop(bool isDark);  // what is above the frame, where no veil over the card reaches
    engine::Ref<engine::Texture> Art() const { return art->mainTexture; }
    void Fields(engine::Binder&) override;

private:
    void Raise(engine::Texture* top, engine::Rect inPlay);
    // The largest part of the picture's width that is shown. If it is below 1 and the figure's head is low, the card
    // shows a smaller part, so that the head still rises above the edge.
    float widest = 1;
    float shown_ = 1;  // the part that is shown now
    engine::Ref<engine::Picture> art;
    engine::Ref<engine::Picture> risen, risenShadow;  // the part of the figure that is above the picture
};
}  // namespace quivel
