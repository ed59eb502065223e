// Encodes messages as the binary attachment of an event.
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/data/json.h"

namespace quivel {
// Main channel: encrypted JSON in one MessagePack text. Hand channel: the same without encryption.
std::string PackMessage(const engine::Json&);
std::string PackHandMessage(const engine::Json& list);
// Throw std::runtime_error if the bytes are no object (UnpackMessage) or no list (UnpackHandMessage).
engine::Json UnpackMessage(std::string_view bytes);
engine::Json UnpackHandMessage(std::string_view bytes);
}  // namespace quivel
