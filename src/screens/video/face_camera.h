// The window with the picture of the player's camera during a recording. The player can move and resize it. All sizes
// are in screen pixels, and the recorder stores them.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/layout.h"

namespace quivel {
class VideoHostingHUDFaceCamera : public engine::Component {
public:
    void Init();
    void ResetFaceCameraWindow();
    void StartAdjustFaceCameraWindow();
    void EndAdjustFaceCameraWindow();
    bool GetAdjustFaceCamera() const { return _isAdjustFaceCameraWindow; }  // true while the player adjusts the window
    void SetAdjustSwitchEnable(bool isEnable);  // whether a tap on the window starts adjusting it
    bool GetAdjustSwitchEnable() const { return _faceCameraWindowCollision->gameObject().ActiveSelf(); }

    void Awake() override;
    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    using Vec2 = engine::Vec2;
    void LayOut();
    void SetFrameSize(int width, int height);
    void MoveThumbToWindow();
    void CheckAdjustBaseParam();
    void OnDragButtonFace();
    void OnDragFaceCameraThumb();
    engine::Camera* Eye() const;
    Vec2 PlaceOf(const engine::GameObject&) const;
    void Put(engine::GameObject&, Vec2 pixels) const;
    float UnitsPerPixel() const;

    engine::Ref<engine::GameObject> _faceCameraWindowLocator, _faceCameraWindowTrans, _adjustFaceCameraRoot,
        _adjustFaceCameraThumbTrans;
    engine::Ref<engine::BoxCollider> _faceCameraWindowCollision;
    engine::Ref<engine::Sprite> _faceCameraWindowSprite;
    engine::Ref<engine::Button> _adjustFaceCameraWindowOKButton, _adjustFaceCameraWindowResetButton;
    engine::Ref<engine::Label> _adjustFaceCameraWindowOKLabel, _adjustFaceCameraWindowResetLabel;
    bool _isAdjustFaceCameraWindow = false;
    Vec2 _touchOffsetThumScr{0}, _touchOffsetWindowScr{0};
    // State after the last step: the window's size, the position of its handle, and the handle's limits.
    int baseWidth_ = 0, baseHeight_ = 0;
    Vec2 _adjustBaseParamThumbPosScr{0}, _adjustBaseParamThumbPosLimitTL{0}, _adjustBaseParamThumbPosLimitBR{0};
};
}  // namespace quivel
