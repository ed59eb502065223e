#include "screens/home/news/home_dialog.h"

#include "battle/view/result/announcement.h"
#include "framework/assets/resources_manager.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "screens/home/news/banner_actions.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
static void ShowHomeDialog(const MyPageHomeDialogData& data, const std::shared_ptr<AssetGroup>& files,
                           std::function<void()> closed) {
    auto const& ways = data.TransitionList;
    DialogSpec spec{.size = DialogSize::M, .title = data.DialogTitle, .onClose = std::move(closed)};
    constexpr DialogButtonLayout layouts[] = {DialogButtonLayout::OkBtn, DialogButtonLayout::BlueButton,
                                              DialogButtonLayout::BlueButton_BlueButton,
                                              DialogButtonLayout::BlueButton_BlueButton_BlueButton};
    spec.layout = layouts[std::min<std::size_t>(ways.size(), 3)];
    auto const lead = [&](std::size_t i, std::string& text, std::function<void()>& push) {
        if (i >= ways.size()) return;
        text = ways[i].ButtonText;
        push = [way = ways[i]] { SceneChangeBySetting(way.TransitionTarget, way.Status); };
    };
    lead(0, spec.button1, spec.onPushButton1), lead(1, spec.button2, spec.onPushButton2),
        lead(2, spec.button3, spec.onPushButton3);
    auto* const dialog = UiHost::Get().OpenDialog(spec);
    if (!dialog) return spec.onClose();
    FillDialog<engine::Picture>(*dialog, "UI/Common/homeDialog").mainTexture =
        GameAssets::Load<engine::Texture>(GetAssetTypePath(data.FilePath, AssetLoadPathType::UiDownLoad, true));
    dialog->OnClose.Add([files] { files->Release(); });
}

void OpenHomeDialog(MyPageHomeDialogData& data, std::function<void()> done) {
    auto const finish = [done = std::move(done)] {
        if (done) done();
    };
    if (!data.IsEnable) return finish();
    data.Clear();
    auto const files = std::make_shared<AssetGroup>();
    UiHost::Get().LoadingViews().CreateInSceneCenter({.notBlack = true, .force = true});
    files->Load({GetAssetTypePath(data.FilePath, AssetLoadPathType::UiDownLoad, false)}, [data, files, finish] {
        if (auto* const host = UiHost::Find()) {
            host->LoadingViews().CloseInSceneCenter(true, false);
            ShowHomeDialog(data, files, finish);
        }
    });
}
void AnnounceAfterBattles() {
    battle::ShowAnnouncement = [](const engine::Json& list, std::function<void()> done) {
        auto data = MyPageHomeDialogData::Read(&list);
        OpenHomeDialog(data, std::move(done));
    };
}
}  // namespace quivel
