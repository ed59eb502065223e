/*
 * Turns a type and a short name into a file or path by filling in a template. GetAssetTypePath
 * picks the row of the type, copies its plain text and lets Fill replace the placeholders, some of
 * them through the cosmetic tables that ICosmeticPaths::Set has provided.
 */
#include "framework/assets/asset_paths.h"

#include "engine/text/unicode.h"
#include "framework/data/numbers.h"

namespace quivel {
namespace {
struct Row {
    std::string_view inside, bundle;
};
// Built from the same list as AssetLoadPathType, so the number of a type is the index of its row.
constexpr Row rows[] = {
#define QUIVEL_ROW(name, inside, bundle) {inside, bundle},
    QUIVEL_ASSET_PATHS(QUIVEL_ROW)
#undef QUIVEL_ROW
};
const ICosmeticPaths* cosmetics = nullptr;

// The sign is set apart so that only digits are padded: "-5" becomes "-" and TwoDigits(5).
std::string PadNumber(std::string_view name) {  // other names stay as they are
    std::optional<std::int64_t> const number = ParseInt(name);
    if (!number) return std::string(name);
    return *number < 0 ? "-" + TwoDigits(-*number) : TwoDigits(*number);
}

std::string Fill(char place, std::string_view name) {
    switch (place) {
        case 'p':
            return std::string(name);
        case 'l':
            return engine::ToLowerCase(name);
        case 'n':
            return PadNumber(name);
    }
    // Without tables, or if the name isn't an id, the name itself is used and nothing is found.
    auto const id = ParseNumber<std::int64_t>(name);
    if (!cosmetics || !id) return std::string(name);
    switch (place) {
        case 's':
            return std::to_string(cosmetics->GetSleeve(*id).id);
        case 'S':
            return cosmetics->GetSleeve(*id).path;
        case 'e':
            return cosmetics->GetEmblemPath(*id);
        case 'd':
            return cosmetics->GetDegreePath(std::int32_t(*id));
        default:
            return cosmetics->GetDegreeMaskPath(std::int32_t(*id));
    }
}
}  // namespace

void ICosmeticPaths::Set(const ICosmeticPaths* paths) { cosmetics = paths; }
const ICosmeticPaths* ICosmeticPaths::Get() { return cosmetics; }

std::string GetAssetTypePath(std::string_view path, AssetLoadPathType type, bool isfetch) {
    // Also guards the index into rows, as Count itself has no row.
    if (path.empty() || type < AssetLoadPathType{} || type >= AssetLoadPathType::Count) return {};
    if (type == AssetLoadPathType::SleeveTextureMask) {  // only premium sleeves have a mask
        auto const id = ParseNumber<std::int64_t>(path);
        if (!cosmetics || !id || !cosmetics->GetSleeve(*id).isPremium) return {};
    }
    auto const& row = rows[int(type)];
    std::string result;
    for (std::string_view rest = isfetch ? row.inside : row.bundle; !rest.empty();) {
        auto const at = rest.find('{');
        result += rest.substr(0, at);
        if (at == rest.npos) break;
        result += Fill(rest[at + 1], path);
        // Skips the text before the brace and the 3 characters of the placeholder. In "a{l}b", at
        // is 1, so 4 characters go and "b" remains.
        rest.remove_prefix(at + 3);
    }
    return result;
}
}  // namespace quivel
