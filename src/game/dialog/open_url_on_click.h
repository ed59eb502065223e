// Opens the link in a label's text that the player has touched.
#pragma once
#include "engine/ui/controls.h"

namespace quivel {
class OpenURLOnClick : public engine::PointerTarget {
public:
    engine::Ref<engine::Label> ClickedUrlLabel;
    void OnClick() override;
    void Fields(engine::Binder& b) override { b.Optional("ClickedUrlLabel", ClickedUrlLabel); }
};
}  // namespace quivel
