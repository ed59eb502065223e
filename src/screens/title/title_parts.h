// Small parts of the title's layouts.
#pragma once
#include <map>

#include "engine/ui/controls.h"

namespace quivel {
// The picture of the current season. It may contain the text "Tap to start".
class ChangeableTitleUIParts : public engine::Component {
public:
    void Init() { SetLabelTapToStart(); }
    void SetLabelTapToStart();
    void Fields(engine::Binder& b) override { b.Optional("_labelTapToStart", _labelTapToStart); }

private:
    engine::Ref<engine::Label> _labelTapToStart;
};

// The player ID, which is hidden until the player taps it.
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

// Scales artwork for 16:9 up on narrower screens, and moves the objects on it accordingly.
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
    std::map<int, engine::Vec3> _scaleObjectOriginalPosition;  // original positions of their children, by object id
    engine::Vec2 screen_{0};
};

// The menu with news, support and functions to clear data. It sends "ClearCache" and "DeleteUserData" to ParentObject,
// which does the work.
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
