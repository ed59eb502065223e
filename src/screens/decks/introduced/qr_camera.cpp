/*
 * Gets a deck from a QR code, either in a picture that the player picks or in the live picture of
 * the camera. Both ways end in Read, which turns the decoded text into a deck and calls one of the
 * reader's two callbacks. The camera first needs permission and an open feed, and only then is its
 * screen created. From there Update shows the frames, looks for a code at intervals and closes the
 * screen once it finds one.
 */
#include "screens/decks/introduced/qr_camera.h"

#include <algorithm>
#include <cmath>
#include <filesystem>

#include "engine/assets/photo.h"
#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/device/device.h"
#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
static constexpr std::string_view CameraPermission = "android.permission.CAMERA";

// A code that was read but holds no deck ends here with its own message, different from the one
// for a picture without a code.
void QrCamera::Read(const Reader& reader, const std::string& text) {
    if (auto deck = QRCodeUtility::SetDeckFromQRCodeText(text, reader._cardMasterId))
        reader._qrScanSuccessee(std::move(*deck));
    else
        reader._qrScanFailed(Text("Card_0267"));
}

// ---- reading a picture
void QrCamera::StartGetQRCodeFromImageFile(const Reader& reader) {
    engine::Device::Get().PickPicture(Text("Card_QRCode_Pick"), [reader](const std::string& file) {
        // The picker answers later, when the game's interface may be gone or the caller may no
        // longer want a deck. In these cases, and without a file, neither callback runs.
        if (file.empty() || !UiHost::Find() || (reader.isWanted && !reader.isWanted())) return;
        std::string text;
        // This is 64 MiB, or 67,108,864 bytes. The size is checked before reading, so a huge file
        // never gets into memory.
        constexpr std::uintmax_t most = 64 << 20;
        try {
            std::error_code error;
            if (std::filesystem::file_size(file, error) > most || error) throw std::runtime_error("too large, or gone");
            auto const picture = engine::ReadPhoto(engine::ReadFile(file).value_or(""));
            text = QRCodeUtility::DecodeContentText(picture.pixels, picture.width, picture.height, false);
        } catch (const std::exception& fault) {
            // The fault ends here and text stays empty, so the player gets the same message as for
            // a picture without a code.
            engine::LogWarning("the picture can't be read: " + std::string(fault.what()));
        }
        text.empty() ? reader._qrScanFailed(Text("Card_0268")) : Read(reader, text);
    });
}

// ---- reading from the camera
void QrCamera::StartQRCamera(Reader reader, std::function<void()> onFailed) {
    // The routine goes on after this call has returned, so it takes the reader and the callback by
    // value.
    UiHost::Get().Run(RequestUserAuthorization(std::move(reader), std::move(onFailed)));
}
// The game is paused while the system asks for permission, so that time doesn't count.
engine::Routine QrCamera::RequestUserAuthorization(Reader reader, std::function<void()> onFailed) {
    auto& device = engine::Device::Get();
    if (!device.HasPermission(CameraPermission)) device.RequestPermission(CameraPermission);
    // The loop is skipped if the permission is already there. A refusal isn't noticed as such, so
    // it takes until the timeout before onFailed runs.
    for (float waited = 0; !device.HasPermission(CameraPermission) && waited <= REQUEST_TIMEOUT;) {
        co_await engine::NextFrame();
        waited += engine::World::Get().clock().deltaTime;
    }
    constexpr int width = 1280, height = 720;
    // A lacking permission and a camera that doesn't open both give null here, and so take the
    // same way out.
    auto feed = device.HasPermission(CameraPermission) ? device.OpenCamera(width, height) : nullptr;
    if (!feed) {
        onFailed();
        co_return;
    }
    auto& host = UiHost::Get();
    auto& object = host.Add(UiHost::Layer::Front, host.Template("qrCamera"));
    object.SetActive(true);
    object.GetComponent<QrCamera>()->PlayCamera(std::move(reader), std::move(feed));
}
void QrCamera::PlayCamera(Reader reader, std::unique_ptr<engine::CameraFeed> feed) {
    reader_ = std::move(reader);
    _webCamTexture = std::move(feed);
    backButton->onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL);
        StopQRCamera();
    });
    // Going back by other means calls the button's handler, so both ways stop the camera alike.
    place_.Open(gameObject(), [this] { backButton->onClick(); });
    // Everything stays hidden until the first frame, because LayOut needs the frame's size to
    // place the parts.
    for (auto const& part : {_blueFrameTexture, shadeTop, shadeBottom, shadeLeft, shadeRight})
        part->gameObject().SetActive(false);
    _cameraTexture->gameObject().SetActive(false);
    _descriptionTextLabel->gameObject().SetActive(false);
}
void QrCamera::StopQRCamera() {
    // Letting go of the feed ends the capture, and Update does nothing more without it.
    _webCamTexture = nullptr;
    place_.CloseByHand();
    gameObject().Destroy();
}
// Also covers the case that the object is destroyed without StopQRCamera.
void QrCamera::OnDestroy() { place_.Close(); }

void QrCamera::Update() {
    sinceLook_ += engine::World::Get().clock().deltaTime;
    if (!_webCamTexture) return;
    if (_webCamTexture->Take(latest_)) {
        bool const isFirst = !shown_;
        // The texture is created once, with the size of the first frame. Later frames replace its
        // pixels and raise the version.
        if (isFirst) shown_ = std::make_shared<engine::Texture>("camera", latest_.width, latest_.height);
        shown_->pixels = latest_.pixels;
        ++shown_->version;
        if (isFirst) LayOut();
    }
    if (!shown_) return;
    Turn();
    // Decoding a frame is costly, so it only happens when LookEach has passed, while the picture
    // is updated with each new frame.
    if (sinceLook_ < LookEach) return;
    sinceLook_ = 0;
    auto const text = QRCodeUtility::DecodeContentText(latest_.pixels, latest_.width, latest_.height, true);
    if (text.empty()) return;
    // The copy is needed because StopQRCamera destroys this object, and the callbacks run after
    // that.
    auto const reader = reader_;
    StopQRCamera();
    Read(reader, text);
}
// Keeps the camera's picture upright when the device is turned.
void QrCamera::Turn() {
    auto const held = engine::Device::Get().GetOrientation();
    // Upright or unknown positions keep the last scale. A scale of -1 on both axes equals half a
    // turn.
    if (held != engine::Orientation::LandscapeLeft && held != engine::Orientation::LandscapeRight) return;
    float const side = held == engine::Orientation::LandscapeRight ? -1 : 1;
    _cameraTexture->gameObject().SetLocalScale({side, side, 1});
}
// The picture fills most of the screen. Everything outside a square in the middle is dark.
void QrCamera::LayOut() {
    auto const screen = _backGroundTexture->LocalRect();
    float const a = screen.width, b = screen.height, c = float(latest_.width), d = float(latest_.height);
    constexpr float shrink = 0.8f;
    // Fits the whole frame into the screen and keeps its proportions. On a screen of 2000 by 1000,
    // a frame of 1280 by 720 is limited by the height and gets about 1778 by 1000, which shrinks
    // to 1423 by 800.
    float const width = a / b > c / d ? b / d * c : a, height = a / b > c / d ? b : a / c * d;
    _cameraTexture->SetSize(int(std::ceil(width * shrink)), int(std::ceil(height * shrink)));
    _cameraTexture->mainTexture = *shown_;
    float const side = std::floor(std::min(a, b) * 0.5f);
    _blueFrameTexture->SetSize(int(side), int(side));
    auto at = _descriptionTextLabel->gameObject().LocalPosition();
    at.y = side / 2 + DESCRIPTION_TEXT_OFFSET;
    _descriptionTextLabel->gameObject().SetLocalPosition(at);
    auto const shade = [](engine::Sprite& part, float x, float y, float w, float h) {
        part.SetSize(int(std::ceil(w)), int(std::ceil(h)));
        part.gameObject().SetLocalPosition({x, y, 0});
    };
    // On that screen the square has a side of 500, so above is 250 and beside is 750. The top
    // shade is centered at 375 and covers 250 to 500, and the left one is centered at -625 and
    // covers -1000 to -250. The side shades are only as high as the square, so they don't overlap
    // the other two.
    float const above = (b - side) / 2, beside = (a - side) / 2;
    shade(*shadeTop, 0, (side + above) / 2, a, above), shade(*shadeBottom, 0, -(side + above) / 2, a, above);
    shade(*shadeLeft, -(side + beside) / 2, 0, beside, side), shade(*shadeRight, (side + beside) / 2, 0, beside, side);
    for (auto const& part : {_blueFrameTexture, shadeTop, shadeBottom, shadeLeft, shadeRight})
        part->gameObject().SetActive(true);
    _cameraTexture->gameObject().SetActive(true);
    _descriptionTextLabel->gameObject().SetActive(true);
}
void QrCamera::Fields(engine::Binder& b) {
    b("backGroundTexture", _backGroundTexture), b("cameraTexture", _cameraTexture), b("backButton", backButton);
    b("blueFrameTexture", _blueFrameTexture), b("descriptionTextLabel", _descriptionTextLabel);
    b("shadeTop", shadeTop), b("shadeBottom", shadeBottom), b("shadeLeft", shadeLeft), b("shadeRight", shadeRight);
}
}  // namespace quivel
