// Small helpers for screens: names of formats and classes, typed ids, lists as text.
#pragma once
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "masterdata/cards/format.h"
#include "masterdata/network_define.h"

namespace engine {
class GameObject;
class Label;
class Picture;
}  // namespace engine

namespace quivel {
enum class ClanType;

struct UIDestroyUtility {
    static void RemoveChildren(engine::GameObject&);  // removes all children and keeps the object
};

struct UIUtil {
    // ---- positions. The first three also set z to 0.
    static void SetPositionX(engine::GameObject&, float x);
    static void SetPositionY(engine::GameObject&, float y);
    static void AddPositionY(engine::GameObject&, float addY);
    static void SetLocalPositionY(engine::GameObject&, float y);

    // ---- names in the player's language; "" if there is none
    static std::string_view GetBattleTypeName(NetworkDefine::ServerBattleType);
    static std::string_view GetFormatName(Format);
    static std::string_view GetFormatSmallSpriteName(Format);
    static std::string_view GetShortClassName(ClanType);
    static std::string_view GetMyRotationDefaultDeckClassName(ClanType);

    // ---- texts
    // The width at which the text's lines have a similar length, and are as many as now.
    static int BalancedWidth(engine::Label&);
    static bool IsValidIdDigits(std::string_view idString, int numOfDigits);
    static bool IsValidViewerId(std::string_view idString) { return IsValidIdDigits(idString, 9); }
    static std::string CreateListText(std::span<const std::string> list, std::string_view separator,
                                      std::string_view header = {}, std::string_view footer = {});
    // keeps characters from A to z, including the symbols between Z and a
    static std::string ExtractStringAlphabet(std::string_view text);
    static int ExtractStringNumber(std::string_view text);  // throws FormatError if there are no digits or too many

    static void SetCountryTexture(engine::Picture&, std::string_view countryCode);  // "": hides the picture
};
}  // namespace quivel
