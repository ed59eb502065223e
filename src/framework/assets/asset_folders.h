// The folders for downloaded files.
#pragma once
#include <array>
#include <string>
#include <string_view>

#include "framework/toolbox.h"

namespace quivel {
struct AssetFolders {
    static constexpr std::string_view DIRECTORY_MANIFEST = "manifest", DIRECTORY_ASSET_BUNDLE = "a",
                                      DIRECTORY_BGM = "b", DIRECTORY_SE = "s", DIRECTORY_VOICE = "v",
                                      DIRECTORY_TEMPORARY_VOICE = "v/t", DIRECTORY_MOVIE = "m", DIRECTORY_FONT = "f",
                                      DIRECTORY_TEMPORARY = "t";  // deleted folders
    static constexpr std::array all{DIRECTORY_ASSET_BUNDLE,    DIRECTORY_BGM,   DIRECTORY_SE,   DIRECTORY_VOICE,
                                    DIRECTORY_TEMPORARY_VOICE, DIRECTORY_MOVIE, DIRECTORY_FONT, DIRECTORY_MANIFEST};
    static std::string Root() { return AppFolders::persistentData + "/"; }
    static std::string Package() { return AppFolders::package + "/"; }
};
}  // namespace quivel
