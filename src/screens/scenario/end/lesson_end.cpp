/*
 * Decides where the player goes when a tutorial scene ends. EndLesson picks the path from the
 * chapter and from whether this is a replay: the next lesson, the chapter selection, or GoHome
 * after the last chapter. GoHome and ShowBattleSettings are coroutines that EndLesson awaits, so
 * what follows them runs only when they have finished.
 */
#include "screens/scenario/end/lesson_end.h"

#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "net/requests/account/load_detail.h"
#include "screens/settings/setting_first_battle.h"
#include "screens/shared/texts.h"
#include "screens/story/start/chapter_selection_utility.h"
#include "screens/title/resource_downloader.h"

namespace quivel {
// After the first battle, the player can adjust its graphics.
static engine::Routine ShowBattleSettings() {
    auto const dialog = SettingFirstBattle::Create();
    auto const isClosed = engine::Until([dialog] { return !dialog || !dialog->IsOpen(); });
    co_await isClosed;
}
// The player can now open all screens, so the remaining files are needed. Missing ones are downloaded first.
static engine::Routine GoHome() {
    auto& ui = *UIManager::GetInstance();
    auto const next = Data::Load->data->IsExistLoginBonusData() ? ViewScene::LoginBonus : ViewScene::MyPage;
    ui.LoadingViews().DestroyBackgroundDownloadInfo();
    // The download that may be running is told to stop before the missing files are listed,
    // because this coroutine now takes over.
    Toolbox::ResourcesManager->RequestDownloadStopForMainDownload();
    ui.createInSceneCenterLoading({.force = true, .text = Text("System_0057")});
    ResourceDownloader files(ui);
    // The flag is shared with the callback, so it stays valid whichever of the two ends last.
    auto const isListed = std::make_shared<bool>(false);
    files.CalculatePredownloadList([isListed](auto&, auto&) { *isListed = true; });
    auto const areListed = engine::Until([isListed] { return *isListed; });
    co_await areListed;
    ui.closeInSceneCenterLoading(true);
    if (!files.IsNeedDownload()) {
        ui.ChangeViewScene(next);
        co_return;
    }
    auto const isCovered = std::make_shared<bool>(false);
    ui.CreatFadeClose([isCovered] { *isCovered = true; });
    auto const isBlack = engine::Until([isCovered] { return *isCovered; });
    co_await isBlack;
    if (ResourceDownloader::IsBackgroundDownload)  // the player has already agreed
        files.DownloadAsset(next, {});
    else
        files.DownloadAssetList(next);  // if the player declines, it leads to the title
    // The downloader is a local object of this coroutine. Waiting until the scene has changed
    // keeps it alive while it works.
    auto const hasLeft = engine::Until([&ui] { return ui.GetCurrentScene() != ViewScene::Scenario2; });
    co_await hasLeft;
}

engine::Routine EndLesson(ScenarioEndInfo info, ScenarioScreenEnd screen, SelectedStoryInfo story) {
    // Any chapter other than "1" and "3" counts as a middle one. On a first run, "1" leads to
    // BeginLesson(1), a middle one shows the settings and leads to BeginLesson(2), and "3" goes
    // home.
    bool const isFirst = story.ChapterId() == "1", isLast = story.ChapterId() == "3",
               isReplay = story.IsTutorialReplay();
    if (isFirst && !isReplay) SettingFirstBattle::ChooseForDevice();
    if (!isFirst && !isLast && !isReplay) co_await ShowBattleSettings();
    if (screen.StopSounds) screen.StopSounds();
    UiHost::Get().PlaySe(info.SceneChangeSeType);
    // A replay returns to the selection after the last chapter, a failure or a skipped battle.
    // Otherwise it continues like a first run: a replay of "1" that succeeds with its battle still
    // reaches BeginLesson(1). This check must come before isLast, or a replay of "3" would end in
    // GoHome.
    if (isReplay && (isLast || info.IsFailed || story.IsSkipBattle()))
        UiHost::Get().ChangeViewScene(story.ChapterSelectionView());
    else if (isLast)
        co_await GoHome();
    else
        StoryChapterSelectionUtility::BeginLesson(isFirst ? 1 : 2);
}
}  // namespace quivel
