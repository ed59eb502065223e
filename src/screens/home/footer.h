// The footer of home and most menus: seven buttons that lead to home's tabs, with badges where something is new.
// Buttons of missing tabs stay grey.
#pragma once
#include <array>

#include "engine/ui/controls.h"
#include "game/ui/ui_manager.h"
#include "masterdata/items.h"

namespace quivel {
class Footer : public engine::Component, public IFooter {
public:
    void ShowFooterMenu(bool isShow) override;
    void UpdateCurrentIndex(int pushMenuIdx) override;
    int CurrentIndex() const override { return _currentIndex; }

    void UpdateBadges();  // uses the latest data from the server
    void SetButtonEnableColorChange(int btnIndex, bool btnIsEnable);
    void SetAllButtonEnableColorChange(bool isEnable);
    // For screens with a style of their own: changes the colours of the footer's texts while they are open.
    void OverwriteLabelColors(ColorCode::eColorCodeId gradientTop, ColorCode::eColorCodeId gradientBottom,
                              ColorCode::eColorCodeId outline);
    void CancelOverwriteLabelColors();
    engine::GameObject& ButtonObject(int btnIndex) const { return underButtons[std::size_t(btnIndex)]->gameObject(); }

    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    static constexpr std::size_t Count = 7;
    bool CanPushCurrentButton(int selectedMenuIndex) const;
    void Push(int index);
    void GoHome(int index);
    void EnableMyPageCamera() const;
    std::array<engine::Ref<engine::Button>, Count> underButtons;
    std::array<engine::Ref<engine::Label>, Count> underButtonLabels;
    std::array<engine::Ref<engine::GameObject>, Count> badges_;
    engine::Ref<engine::GameObject> m_footerMenuObj, battlePlace_;
    int _currentIndex = 0;
};
}  // namespace quivel
