// What the server puts up at home and after battles: banners, and a dialog with a picture and ways on.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Json;
}

namespace quivel {
struct BannerInfo {
    std::string ImageName, Click, Status;  // click: what a tap does; status: with what
    std::vector<std::string> ImagePaths;   // of a dialog with pictures
    float changeTime = 5;                  // seconds in front
    bool NeedBadge = false;
    bool operator==(const BannerInfo&) const = default;
};
std::vector<BannerInfo> ReadBanners(const engine::Json& list);  // damaged ones are left out

struct MyPageHomeDialogData {
    struct TransitionData {
        std::string TransitionTarget, Status, ButtonText;
    };
    bool IsEnable = false;  // there is one, and it has not been seen yet
    std::string DialogTitle, FilePath;
    std::vector<TransitionData> TransitionList;
    static MyPageHomeDialogData Read(const engine::Json* list);  // the first one counts; none: there is no such list
    void Clear() { IsEnable = false; }
};
}  // namespace quivel
