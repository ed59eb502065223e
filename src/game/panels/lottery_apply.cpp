#include "game/panels/lottery_apply.h"

#include "engine/core/game_object.h"
#include "engine/data/json.h"
#include "engine/ui/controls.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "game/widgets/center_loading.h"

namespace quivel {
std::string LotteryApplyData::ParseString(std::string_view text) {
    std::string lines(text);
    for (std::size_t at = 0; (at = lines.find("\\n", at)) != lines.npos; ++at) lines.replace(at, 2, "\n");
    return lines;
}
LotteryApplyData LotteryApplyData::Parse(const engine::Json& holder) {
    auto* const told = holder.Find("application_data");
    if (!told || !told->IsObject()) return {};
    LotteryApplyData data{.IsEnable = true,
                          .DialogTitle = told->Get("dialog_message", ""),
                          .DialogMessage = ParseString(told->Get("description_message", "")),
                          .BannerFileName = told->Get("apply_banner_image", "")};
    if (auto const more = told->Get("double_chance_message", ""); !more.empty())
        data.DialogMessage += "\n\n" + ParseString(more);
    return data;
}

engine::Routine ShowCpAppliedDialog(LotteryApplyData data, bool autoClose) {
    constexpr float DIALOG_AUTO_CLOSE_TIME = 5;
    if (!data.IsEnable) co_return;
    auto const path = [&data](bool isFetch) {
        return GetAssetTypePath(data.BannerFileName, AssetLoadPathType::Lottery, isFetch);
    };
    AssetGroup banner;
    if (auto const file = path(false); !file.empty()) {
        auto const loading = ShowCenterLoading();
        banner.Load({file});
        auto const isLoaded = [&banner] { return !banner.IsLoading(); };
        co_await engine::Until(isLoaded);
    }
    auto& host = UiHost::Get();
    auto* const made = host.OpenDialog({.size = DialogSize::M, .title = data.DialogTitle});
    if (!made) co_return;
    engine::Ref<DialogBase> const dialog = *made;
    if (autoClose) dialog->AutoClose(DIALOG_AUTO_CLOSE_TIME);
    auto& content = dialog->Fill(host.Template("lotteryApply"));
    auto& picture = *content.GetComponentInChildren<engine::Picture>(true);
    picture.mainTexture = GameAssets::Load<engine::Texture>(path(true));
    picture.gameObject().SetActive(bool(picture.mainTexture));
    content.GetComponentInChildren<engine::Label>(true)->text = data.DialogMessage;
    auto const isClosed = [dialog] { return !dialog; };
    co_await engine::Until(isClosed);
}
}  // namespace quivel
