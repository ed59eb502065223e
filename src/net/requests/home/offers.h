// What the server advertises at home and after battles: banners, and a dialog with a picture and buttons.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Json;
}

namespace quivel {
struct BannerInfo {
    std::string ImageName, Click, Status;  // Click: what a tap opens; Status: its parameter
    std::vector<std::string> ImagePaths;   // for a banner that opens a dialog with pictures
    float changeTime = 5;                  // seconds until the next banner
    bool NeedBadge = false;
    bool operator==(const BannerInfo&) const = default;
};
std::vector<BannerInfo> ReadBanners(const engine::Json& list);  // skips damaged ones

struct MyPageHomeDialogData {
    struct TransitionData {
        std::string TransitionTarget, Status, ButtonText;
    };
    bool IsEnable = false;  // there is a dialog that the player hasn't seen
    std::string DialogTitle, FilePath;
    std::vector<TransitionData> TransitionList;
    // only the first entry counts; null: the answer has no list
    static MyPageHomeDialogData Read(const engine::Json* list);
    void Clear() { IsEnable = false; }
};
}  // namespace quivel
