#include "screens/video/face_camera.h"

#include <algorithm>
#include <cmath>

#include "engine/render/camera.h"
#include "framework/device/video_hosting.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Vec2;
using engine::Vec3;
static VideoHostingImplBase& Window() { return VideoHostingManager::instance(); }

static constexpr int DEFAULT_SIZE = 72, MIN_SIZE = 72, MAX_SIZE = 400;
static constexpr int MARGIN = 20, MARGIN_BOTTOM = 90;  // distance between the window and the edges of the screen
static constexpr int FRAME = 40;  // the frame is larger than the window by this much, half of it on each side

// ---- coordinates
engine::Camera* VideoHostingHUDFaceCamera::Eye() const { return engine::Camera::ForLayer(gameObject().layer); }
Vec2 VideoHostingHUDFaceCamera::PlaceOf(const GameObject& object) const {
    auto* const eye = Eye();
    return eye ? Vec2(eye->WorldToScreenPoint(object.Position())) : Vec2(0, engine::ScreenSize().y);
}
void VideoHostingHUDFaceCamera::Put(GameObject& object, Vec2 pixels) const {
    auto* const eye = Eye();
    if (!eye) return;
    auto const at = eye->ScreenToWorldPoint(Vec3(pixels, 0));
    object.SetPosition({at.x, at.y, object.Position().z});
}
float VideoHostingHUDFaceCamera::UnitsPerPixel() const {
    auto* const eye = Eye();
    auto* const root = gameObject().GetComponentInParent<engine::UiRoot>();
    return eye && root ? root->Size().y / std::max(eye->PixelRect().height, 1.0f) : 1;
}

// ---- position and size
void VideoHostingHUDFaceCamera::SetFrameSize(int width, int height) {
    _faceCameraWindowCollision->size = Vec3(float(width), float(height), 0);
    _faceCameraWindowCollision->center = Vec3(float(width) / 2, float(-height) / 2, 0);
    _faceCameraWindowSprite->SetSize(width + FRAME, height + FRAME);
}
void VideoHostingHUDFaceCamera::LayOut() {
    float const scale = UnitsPerPixel();
    _faceCameraWindowTrans->SetLocalScale({scale, scale, 1});
    Put(*_faceCameraWindowTrans,
        Vec2(Window().GetFaceCameraWindowX() - FRAME / 2, Window().GetFaceCameraWindowY() + FRAME / 2));
    SetFrameSize(Window().GetFaceCameraWindowWidth(), Window().GetFaceCameraWindowHeight());
    MoveThumbToWindow();
}
void VideoHostingHUDFaceCamera::Init() {
    EndAdjustFaceCameraWindow();
    LayOut();
}
void VideoHostingHUDFaceCamera::ResetFaceCameraWindow() {
    auto const home = PlaceOf(*_faceCameraWindowLocator);
    Window().SetFaceCameraWindowX(int(home.x)), Window().SetFaceCameraWindowY(int(home.y));
    Window().SetFaceCameraWindowWidth(DEFAULT_SIZE), Window().SetFaceCameraWindowHeight(DEFAULT_SIZE);
    LayOut();
    CheckAdjustBaseParam();
}
void VideoHostingHUDFaceCamera::MoveThumbToWindow() {
    auto const corner = PlaceOf(*_faceCameraWindowTrans);
    Put(*_adjustFaceCameraThumbTrans,
        corner + Vec2(Window().GetFaceCameraWindowWidth() + FRAME, -Window().GetFaceCameraWindowHeight() - FRAME));
}

// ---- adjusting the window
void VideoHostingHUDFaceCamera::SetAdjustSwitchEnable(bool isEnable) {
    _faceCameraWindowCollision->gameObject().SetActive(isEnable);
}
// A cover below the tools blocks all other touches in the meantime.
void VideoHostingHUDFaceCamera::StartAdjustFaceCameraWindow() {
    if (std::exchange(_isAdjustFaceCameraWindow, true)) return;
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    GameMgr::GetIns()->GetInputMgr().SetInputEnable(false);
    MoveThumbToWindow();
    CheckAdjustBaseParam();
    _adjustFaceCameraRoot->SetActive(true);
    _faceCameraWindowSprite->gameObject().SetActive(true);
}
void VideoHostingHUDFaceCamera::EndAdjustFaceCameraWindow() {
    _adjustFaceCameraRoot->SetActive(false);
    _faceCameraWindowSprite->gameObject().SetActive(false);
    if (std::exchange(_isAdjustFaceCameraWindow, false)) GameMgr::GetIns()->GetInputMgr().SetInputEnable(true);
}

void VideoHostingHUDFaceCamera::CheckAdjustBaseParam() {
    int const x = Window().GetFaceCameraWindowX(), y = Window().GetFaceCameraWindowY();
    baseWidth_ = Window().GetFaceCameraWindowWidth(), baseHeight_ = Window().GetFaceCameraWindowHeight();
    _adjustBaseParamThumbPosScr = PlaceOf(*_adjustFaceCameraThumbTrans);
    int const growth = std::min({MAX_SIZE - baseWidth_, int(engine::ScreenSize().x) - MARGIN - (x + baseWidth_),
                                 MAX_SIZE - baseHeight_, y - baseHeight_ - MARGIN_BOTTOM});
    _adjustBaseParamThumbPosLimitTL = _adjustBaseParamThumbPosScr + Vec2(MIN_SIZE - baseWidth_, baseHeight_ - MIN_SIZE);
    _adjustBaseParamThumbPosLimitBR = _adjustBaseParamThumbPosScr + Vec2(growth, -growth);
}
static Vec2 Within(Vec2 at, Vec2 low, Vec2 high) {  // if the screen is too small, this uses the lower limit
    return {std::max(std::min(at.x, high.x), low.x), std::max(std::min(at.y, high.y), low.y)};
}
void VideoHostingHUDFaceCamera::OnDragButtonFace() {
    auto const& finger = engine::Input::Get();
    if (!_isAdjustFaceCameraWindow || !finger.isDown) return;
    auto const screen = engine::ScreenSize();
    int const width = Window().GetFaceCameraWindowWidth(), height = Window().GetFaceCameraWindowHeight();
    auto const at = Within(finger.position + _touchOffsetWindowScr, Vec2(0, height + MARGIN_BOTTOM + MARGIN),
                           Vec2(screen.x - float(width + FRAME), screen.y));
    Put(*_faceCameraWindowTrans, at);
    Window().SetFaceCameraWindowX(int(at.x) + FRAME / 2), Window().SetFaceCameraWindowY(int(at.y) - FRAME / 2);
    MoveThumbToWindow();
    CheckAdjustBaseParam();
}
// Resizes along the diagonal, by the larger of the two movements.
void VideoHostingHUDFaceCamera::OnDragFaceCameraThumb() {
    auto const& finger = engine::Input::Get();
    if (!_isAdjustFaceCameraWindow || !finger.isDown) return;
    auto const base = _adjustBaseParamThumbPosScr, tl = _adjustBaseParamThumbPosLimitTL,
               br = _adjustBaseParamThumbPosLimitBR;
    auto to = finger.position + _touchOffsetThumScr;
    auto const way = to - base;
    if (std::abs(way.x) > std::abs(way.y)) to.y = base.y - way.x;
    if (std::abs(way.x) < std::abs(way.y)) to.x = base.x - way.y;
    to = Within(to, {tl.x, br.y}, {br.x, tl.y});
    Put(*_adjustFaceCameraThumbTrans, to);
    int const width = int(to.x - base.x + float(baseWidth_)), height = int(float(baseHeight_) - (to.y - base.y));
    Window().SetFaceCameraWindowWidth(width), Window().SetFaceCameraWindowHeight(height);
    SetFrameSize(width, height);
}

void VideoHostingHUDFaceCamera::Awake() {
    auto const sound = [] { UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE); };
    _adjustFaceCameraWindowOKLabel->text = Text("Common_0003");
    _adjustFaceCameraWindowResetLabel->text = Text("VideoHosting_0070");
    _adjustFaceCameraWindowOKButton->onClick.Set([this, sound] { sound(), EndAdjustFaceCameraWindow(); });
    _adjustFaceCameraWindowResetButton->onClick.Set([this, sound] { sound(), ResetFaceCameraWindow(); });
    auto& window = engine::EventListener::Get(_faceCameraWindowCollision->gameObject());
    window.onClick.Set([this](auto&) { StartAdjustFaceCameraWindow(); });
    window.onDrag.Set([this](auto&, auto) { OnDragButtonFace(); });
    engine::EventListener::Get(*_adjustFaceCameraThumbTrans).onDrag.Set([this](auto&, auto) {
        OnDragFaceCameraThumb();
    });
}
void VideoHostingHUDFaceCamera::Update() {
    auto const& finger = engine::Input::Get();
    if (!finger.WentDown()) return;
    _touchOffsetThumScr = PlaceOf(*_adjustFaceCameraThumbTrans) - finger.position;
    _touchOffsetWindowScr = PlaceOf(*_faceCameraWindowTrans) - finger.position;
}
void VideoHostingHUDFaceCamera::OnDestroy() {
    if (auto* game = GameMgr::GetIns(); _isAdjustFaceCameraWindow && game) game->GetInputMgr().SetInputEnable(true);
}
void VideoHostingHUDFaceCamera::Fields(engine::Binder& b) {
    b("faceCameraWindowLocator", _faceCameraWindowLocator), b("faceCameraWindowTrans", _faceCameraWindowTrans);
    b("faceCameraWindowCollision", _faceCameraWindowCollision), b("faceCameraWindowSprite", _faceCameraWindowSprite);
    b("adjustFaceCameraRoot", _adjustFaceCameraRoot), b("adjustFaceCameraThumbTrans", _adjustFaceCameraThumbTrans);
    b("adjustFaceCameraWindowOKButton", _adjustFaceCameraWindowOKButton);
    b("adjustFaceCameraWindowOKLabel", _adjustFaceCameraWindowOKLabel);
    b("adjustFaceCameraWindowResetButton", _adjustFaceCameraWindowResetButton);
    b("adjustFaceCameraWindowResetLabel", _adjustFaceCameraWindowResetLabel);
}
}  // namespace quivel
