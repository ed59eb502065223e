// Converts decks to links of the deck portal and to QR codes, and back.
#pragma once
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/asset.h"
#include "game/decks/my_rotation.h"
#include "game/formats/class_info.h"
#include "game/formats/format_behavior.h"

namespace quivel {
struct DeckDataFromQRCode {
    ClassSet classes;
    std::vector<int> CardIds;  // one id for each copy
    quivel::Format Format = quivel::Format::None;
    std::shared_ptr<const quivel::MyRotationInfo> MyRotationInfo;
};

struct QRCodeUtility {
    static constexpr int SIZE_SMALL = 207, SIZE_BIG = 508, BIGQRCODE_TEXTURE_WIDGIT_SIZE = 400;

    static std::string GenerateQRCodeText(std::span<const int> deckList, const ClassSet&, const IFormatBehavior&,
                                          Format, std::string_view rotationId);
    static std::string_view GetLanguageCode();
    // Returns none if the text isn't such a link.
    static std::optional<DeckDataFromQRCode> SetDeckFromQRCodeText(std::string_view qrCodeText,
                                                                   CardMaster::CardMasterId);

    static std::shared_ptr<engine::Texture> CreateQrCodeTexture(int size, const std::string& content);
    // Returns the text of the QR code in a picture (RGBA), or "" if there is none. Pictures may be rotated, those from
    // the camera aren't.
    static std::string DecodeContentText(std::span<const std::uint8_t> pixels, int width, int height,
                                         bool isFromCamera);
};
}  // namespace quivel
