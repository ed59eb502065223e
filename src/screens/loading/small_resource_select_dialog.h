// Lets the player choose between the normal files and lighter ones. The choice decides what is downloaded from then on.
#pragma once
#include <functional>

#include "engine/ui/controls.h"

namespace quivel {
class SmallResourceSelectDialog : public engine::Component {
public:
    // onCancel: closed without a choice; also when no dialog can be opened now. isTitle: this is the first choice;
    // elsewhere a change asks once more, and onFinish comes either way.
    static void Create(std::function<void()> onFinish, std::function<void()> onCancel, bool isTitle);
    static void DecideResourceType(bool isSmall);

    void Start() override;
    void Fields(engine::Binder&) override;

private:
    void OnSelectOk();
    void OnClickUseSmallResource();
    engine::Ref<engine::Label> _downloadSizeLabel, _noticeLabel;
    engine::Ref<engine::Toggle> _useSmallResource;
    bool _isTitle = false, _isFirstCallUseSmallResourceToggleChange = true;
    std::function<void()> _onFinish;
};
}  // namespace quivel
