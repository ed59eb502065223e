// Lets the player choose between normal and smaller files. The choice applies to all later downloads.
#pragma once
#include <functional>

#include "engine/ui/controls.h"

namespace quivel {
class SmallResourceSelectDialog : public engine::Component {
public:
    // onCancel: called if the player makes no choice, or if the dialog can't be opened. isTitle: the first choice, made
    // at the title. Elsewhere, a change needs confirmation, and onFinish is called in both cases.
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
