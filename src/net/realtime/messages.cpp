#include "net/realtime/messages.h"

#include "net/cipher/crypt_aes.h"

namespace quivel {
using engine::Json;

namespace {
std::string TextIn(std::string_view bytes) {
    auto const text = Json::FromMessagePack(bytes);
    if (!text.IsText()) throw std::runtime_error("no text");
    return text.ToText();
}
}  // namespace

std::string PackMessage(const Json& message) { return Json(CryptAES::encryptForNode(message.Dump())).ToMessagePack(); }
std::string PackHandMessage(const Json& list) { return Json(list.Dump()).ToMessagePack(); }

Json UnpackMessage(std::string_view bytes) {
    auto message = Json::Parse(CryptAES::decryptForNode(TextIn(bytes)));
    if (!message.IsObject()) throw std::runtime_error("no message");
    return message;
}
Json UnpackHandMessage(std::string_view bytes) {
    auto list = Json::Parse(TextIn(bytes));
    if (!list.IsArray()) throw std::runtime_error("no list");
    return list;
}
}  // namespace quivel
