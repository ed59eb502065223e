// Reads a deck from a QR code, with the camera or from one of the player's pictures.
#pragma once
#include <functional>
#include <memory>

#include "engine/device/camera_feed.h"
#include "engine/ui/controls.h"
#include "game/cardlists/qr_code.h"
#include "screens/cards/front_window.h"

namespace quivel {
class QrCamera : public engine::Component {
public:
    struct Reader {
        CardMaster::CardMasterId _cardMasterId = CardMaster::CardMasterId::Default;
        std::function<void(DeckDataFromQRCode)> _qrScanSuccessee;
        std::function<void(std::string message)> _qrScanFailed;
        std::function<bool()> isWanted;  // checked after the player has selected a picture; empty means always
    };
    // onFailed: called if there is no camera, or the player doesn't allow its use.
    static void StartQRCamera(Reader, std::function<void()> onFailed);
    static void StartGetQRCodeFromImageFile(const Reader&);  // does nothing if the player selects no picture

    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    static constexpr float REQUEST_TIMEOUT = 0.5f, DESCRIPTION_TEXT_OFFSET = 30, LookEach = 0.25f;
    static engine::Routine RequestUserAuthorization(Reader reader, std::function<void()> onFailed);
    static void Read(const Reader&, const std::string& text);
    void PlayCamera(Reader, std::unique_ptr<engine::CameraFeed>);
    void LayOut();
    void Turn();
    void StopQRCamera();

    Reader reader_;
    std::shared_ptr<engine::CameraFeed> _webCamTexture;  // shared, because the window is copied from its template
    std::shared_ptr<engine::Texture> shown_;
    engine::Image latest_;
    float sinceLook_ = 0;
    FrontWindow place_;
    engine::Ref<engine::Widget> _backGroundTexture;
    engine::Ref<engine::Picture> _cameraTexture;
    engine::Ref<engine::Sprite> _blueFrameTexture, shadeTop, shadeBottom, shadeLeft, shadeRight;
    engine::Ref<engine::Label> _descriptionTextLabel;
    engine::Ref<engine::Button> backButton;
};
}  // namespace quivel
