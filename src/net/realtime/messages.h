// How messages travel: as bytes beside an event.
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/data/json.h"

namespace quivel {
// The main channel: JSON, enciphered, as one MessagePack text. The hand channel: the same, not enciphered.
std::string PackMessage(const engine::Json&);
std::string PackHandMessage(const engine::Json& list);
// Both throw a std::runtime_error for whatever is no such message: an object here, a list there.
engine::Json UnpackMessage(std::string_view bytes);
engine::Json UnpackHandMessage(std::string_view bytes);
}  // namespace quivel
