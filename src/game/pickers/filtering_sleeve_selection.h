// Lets the player choose a sleeve. A tap on the large view shows the sleeve on the whole screen.
#pragma once
#include "game/pickers/filtering_image_selection.h"

namespace quivel {
class FilteringSleeveSelection : public FilteringImageSelection {
public:
    void Initialize() override;
    void OnDisable() override;
    void Fields(engine::Binder&) override;

protected:
    void SetSelectedDisplay() override;

private:
    void OpenZoom();
    void CloseZoom();
    engine::Ref<engine::Picture> _zoomTexture;
    engine::Ref<engine::GameObject> _zoomPanel;
    struct Heard {  // a copy has its own subscription
        Heard() = default;
        Heard(const Heard&) {}
        engine::Event<bool()>::Token token;
    } backKey_;
};
}  // namespace quivel
