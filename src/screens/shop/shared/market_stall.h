// The market stall behind all shops, "UI/layoutParts/Shop/Stall". On tall screens, the common background is visible
// above its awning.
#pragma once
#include "engine/ui/widget.h"

namespace quivel {
class MarketStall : public engine::Component {
public:
    static std::string File(bool isFetch);
    void Awake() override;
    void Update() override;
    void Show();  // the picture must be loaded
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> stall, left, right;  // left, right: neighbouring stalls, visible on wide screens
    int height_ = 0;
    float sky_ = 0;  // fraction of the picture that is cut off at the top
};
}  // namespace quivel
