// Tabs for formats: rotation, unlimited, and sometimes a third one.
#pragma once
#include <functional>

#include "engine/ui/controls.h"

namespace quivel {
class FormatChangeUI : public engine::Component {
public:
    // clang-format off
    enum class FormatCategory { Invalid, Rotation, Unlimited, PreRotation, Crossover, Hof, Windfall, MyRotation, Other };
    // clang-format on
    static FormatChangeUI* Create(engine::GameObject& parent, FormatCategory now, FormatCategory another,
                                  std::function<void(FormatCategory)> onChangeFormat);

    void Initialize(FormatCategory now, FormatCategory another, std::function<void(FormatCategory)> onChangeFormat);
    void ChangeFormat(FormatCategory category);  // when other code has changed the format
    void SetEnableFormatButton(FormatCategory category, bool isEnable);
    void UpdateAnotherFormatButton(FormatCategory another);  // Invalid: no third tab
    void SetEnableAllBtns(bool isEnable);
    FormatCategory Current() const { return _currentFormatCategory; }
    void Fields(engine::Binder&) override;

private:
    void OnClickChangeFormatBtn(FormatCategory);
    void UpdateFormatBtnSprite();
    engine::Ref<engine::Button> _btnRotation, _btnUnlimited, _btnAnother;
    FormatCategory _currentFormatCategory = FormatCategory::Rotation;
    std::function<void(FormatCategory)> _onChangeFormat;
    engine::RunningRoutine rest_;
};
}  // namespace quivel
