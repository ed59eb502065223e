/*
 * Reads banners and the home dialog from an answer, and contains damage instead of passing it on.
 * ReadBanners drops single rows, while MyPageHomeDialogData::Read drops the whole dialog, so
 * callers get a usable value without catching anything themselves.
 */
#include "net/requests/home/offers.h"

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/util/system_text.h"

namespace quivel {
using engine::Json;

static BannerInfo ReadBanner(const Json& row) {
    BannerInfo banner{row["image_name"].ToText(), row["click"].ToText(), row["status"].ToText()};
    // Most of the optional fields have a default; the pictures may be missing or null, and then
    // the list stays empty.
    if (auto* const paths = row.Find("image_paths"); paths && !paths->IsNull())
        for (auto& path : paths->Items()) banner.ImagePaths.push_back(path.ToText());
    banner.changeTime = float(row.Get("change_time", 5.0));
    banner.NeedBadge = row.Get("has_reward", 0) == 1;
    return banner;
}
std::vector<BannerInfo> ReadBanners(const Json& list) {
    std::vector<BannerInfo> banners;
    if (list.IsNull()) return banners;
    for (auto& row : list.Items()) {
        // The try is inside the loop, so one bad row costs only itself and the others keep their
        // order.
        try {
            banners.push_back(ReadBanner(row));
        } catch (const std::exception& e) { engine::LogError("a banner is left out: " + std::string(e.what())); }
    }
    return banners;
}

MyPageHomeDialogData MyPageHomeDialogData::Read(const Json* list) {
    // The default value has IsEnable false, which means no dialog.
    if (!list || list->IsNull() || list->Items().empty()) return {};
    try {
        auto& first = list->Items()[0];
        auto const text = [](const Json& id) { return std::string(SystemText::Current().Get(id.ToText())); };
        // The leading true is IsEnable. As data is local, an exception at a later button discards
        // the title and picture too.
        MyPageHomeDialogData data{true, text(first["title_text_id"]), first["image"].ToText(), {}};
        for (auto& button : first["button_list"].Items())
            data.TransitionList.push_back(
                {button["scene"].ToText(), button["status"].ToText(), text(button["button_text_id"])});
        return data;
    } catch (const std::exception& e) {
        engine::LogError("an announcement is left out: " + std::string(e.what()));
        return {};
    }
}
}  // namespace quivel
