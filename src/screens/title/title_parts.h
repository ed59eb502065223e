// Small parts of the title's layouts.
#pragma once
#include <map>

#include "engine/ui/controls.h"

namespace quivel {
// The season's picture, which may carry the invitation to tap.
class ChangeableTitleUIParts : public engine::Component {
public:
    void Init() { SetLabelTapToStart(); }
    void SetLabelTapToStart();
    void Fields(engine::Binder& b) override { b.Optional("_labelTapToStart", _labelTapToStart); }

private:
    engine::Ref<engine::Label> _labelTapToStart;
};

// The player's number, which shows only when it is asked for.
class UserIdShowCollider : public engine::Component {
public:
    void Start() override;
    void UpdateIdVisible(bool visible);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _hideIdRoot, _showIdRoot;
    engine::Ref<engine::Label> _label;
    engine::Ref<engine::Button> _button;
    bool _visible = false;
};

// Artwork made for 16:9 grows on narrower screens, and with it the places of what lies on it.
class SpecialTitleLyaoutChange330 : public engine::Component {
public:
    void Start() override;
    void LateUpdate() override;
    void ScreenSizeChanged();
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Widget> _title;
    std::vector<engine::Ref<engine::GameObject>> _scaleObject;
    float _maxRate = 1.3f, _baseWidth = 0, _baseHeight = 0;
    std::map<int, engine::Vec3> _scaleObjectOriginalPosition;  // of their children, by instance
    engine::Vec2 screen_{0};
};

// News, support, and what clears the device. What it clears is done by ParentObject, which hears "ClearCache" and
// "DeleteUserData".
class TitleMenu : public engine::Component {
public:
    engine::Ref<engine::GameObject> ParentObject;
    void Start() override;
    void ShowWebViewInfo();
    void ShowFAQInfo();
    void ShowCacheClearInfo();
    void OnClickDeleteUserDataButton();
    void OpenDeleteUserDataConfirmDialog();
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> BtnCacheClear, BtnNewInfo, BtnCs, _deleteUserDataButton;
    engine::Ref<engine::GameObject> _quitBtn;
};
}  // namespace quivel
