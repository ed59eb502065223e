// The recording options in settings dialogs.
#include <algorithm>
#include <map>
#include <span>

#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/texts.h"
#include "screens/video/video_hosting_hud.h"
#include "screens/video/video_hosting_menus.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
using engine::Vec3;
using VideoHostingUtil::Option;
// Builds the rows of recording and streaming options for a settings dialog. The type of the dialog
// selects a list of ids in Create, and Add turns each id into a mode toggle, an option toggle, a
// volume slider or a grid with two buttons. Toggles store their state first and then bring the
// panel or the face camera up to date, while the slider and the buttons act on the recorder
// directly. The two modes exclude each other, which ChangeMode keeps true whenever one is switched
// on.
static VideoHostingImplBase& Recorder() { return VideoHostingManager::instance(); }

void VideoSetting::Create() {
    using enum ID;
    static constexpr ID record[] = {RECORD_MODE, RECORD_FACECAMERA, RECORD_MICROPHONE, RECORD_PAUSE_IN_MENU,
                                    ENEMYNAME_DISPLAY},
                        publish[] = {PUBLISH_MODE, ENEMYNAME_DISPLAY},
                        menu[] = {RECORD_BUTTON_GRID, RECORD_PAUSE_IN_MENU, ENEMYNAME_DISPLAY, RECORD_MICROPHONE_GAIN};
    // Stays empty for a dialog type without a list, so such a dialog gets no rows.
    std::span<const ID> items;
    if (m_type == Type::VIDEOHOSTING_SETTING_RECORD) items = record;
    if (m_type == Type::VIDEOHOSTING_SETTING_PUBLISH) items = publish;
    if (m_type == Type::VIDEOHOSTING_MENU_RECORD) items = menu;
    if (!Recorder().IsVideoHostingSupported()) return;
    for (auto const id : items) Add(id);
}
void VideoSetting::Add(ID id) {
    if (id == ID::RECORD_MODE || id == ID::PUBLISH_MODE) return CreateMode(id);
    if (id == ID::RECORD_BUTTON_GRID) return CreateGrid_RecordButton();
    if (id != ID::RECORD_MICROPHONE_GAIN) return CreateOption(id);
    // The reference is constexpr so that the lambda below can use it without a capture.
    constexpr auto& gain = PlayerPrefsWrapper::VIDEOHOSTING_MICROPHONE_GAIN;
    // Each change goes to the stored preference, from which the slider starts next time, and to
    // the recorder, which otherwise wouldn't learn of it here.
    CreateVolume(id, "VideoHosting_0033", false, nullptr, PlayerPrefsWrapper::GetValue(gain), [](float value) {
        PlayerPrefsWrapper::SetValue(gain, value);
        Recorder().SetRecordingMicrophoneGain(value);
    }).SetLooks(true);
}

// ---- the two modes
void VideoSetting::CreateMode(ID id) {
    bool const isRecord = id == ID::RECORD_MODE;
    auto& item = CreateStoredToggle(
        id, isRecord ? "VideoHosting_0006" : "VideoHosting_0009", true, nullptr,
        isRecord ? VideoHostingUtil::GetRecordModeEnable() : VideoHostingUtil::GetPublishModeEnable(),
        [this, id](bool isOn) { ChangeMode(id, isOn); });
    item.SetStateText(Text("VideoHosting_0010"), Text("VideoHosting_0011"));
    item.SetButtonEnable(false);
    item.SetToggleLocalPos({275, 0, 0}), item.SetStateTextLocalPos({80, 0, 0});
    item.SetSpriteONName("btn_check_03_on", true, true), item.SetSpriteOFFName("btn_check_03_off", true, true);
}
void VideoSetting::ChangeMode(ID id, bool isOn) {
    namespace Util = VideoHostingUtil;
    if (id == ID::RECORD_MODE) {
        Util::SetRecordModeEnable(isOn);
        // Only switching a mode on touches the other one. Switching it off leaves the other as it
        // is, so both can be off but not both on.
        if (isOn) Util::SetPublishModeEnable(false);
    } else {
        Util::SetPublishModeEnable(isOn);
        if (isOn) Util::SetRecordModeEnable(false);
    }
    // These are the options of both modes together. The streaming dialog has just
    // ENEMYNAME_DISPLAY of them.
    for (auto const part :
         {ID::RECORD_FACECAMERA, ID::RECORD_MICROPHONE, ID::ENEMYNAME_DISPLAY, ID::RECORD_PAUSE_IN_MENU})
        _SetItemToggleLooks(part, isOn);
    // Must follow the storing of both modes, because the panel exists only while one of them is
    // enabled.
    Util::CheckAndCreateHUD(HUDScene::Home);
    if (id == ID::RECORD_MODE || isOn) Util::UpdateRecordingFaceCameraStatus();
}

// ---- options of a mode
void VideoSetting::CreateOption(ID id) {
    struct Row {
        ID id;
        std::string_view text;
        Option option;
        // Also true for the microphone: a change of either option refreshes the face camera
        // status.
        bool isForCamera;
    };
    // Static, because the callback below keeps a reference to its row and runs long after this
    // method has returned.
    static constexpr Row rows[] = {{ID::ENEMYNAME_DISPLAY, "VideoHosting_0013", Option::EnemyNameDisplay, false},
                                   {ID::RECORD_FACECAMERA, "VideoHosting_0015", Option::UseRecordingFaceCamera, true},
                                   {ID::RECORD_MICROPHONE, "VideoHosting_0016", Option::UseRecordingMicrophone, true},
                                   {ID::RECORD_PAUSE_IN_MENU, "VideoHosting_0017", Option::RecordPauseInMenu, false}};
    // The result isn't compared with the end, so each id that Add passes on to this method needs a
    // row above.
    auto const& row = *std::ranges::find(rows, id, &Row::id);
    auto& item = CreateStoredToggle(id, row.text, true, nullptr,
                                    VideoHostingUtil::GetOptionFlagFromPlayerPrefs(row.option), [&row](bool isOn) {
                                        VideoHostingUtil::SetOptionFlagFromPlayerPrefs(row.option, isOn);
                                        if (row.isForCamera) VideoHostingUtil::UpdateRecordingFaceCameraStatus();
                                    });
    item.SetTitleTextLocalPos(CHILD_STATE_LABEL_POS);
    item.SetButtonEnable(false);
}

// ---- during a recording
void VideoSetting::CreateGrid_RecordButton() {
    constexpr Vec3 label{20, 0, 0}, icon{-93, 0, 0};
    auto& grid = CreateGrid(ID::RECORD_BUTTON_GRID, true);
    grid.SetArangement(engine::Grid::Arrangement::Horizontal);
    grid.SetCellWidth(300);
    auto const add = [&](ID id, const std::string& sprite) -> ItemButton& {
        auto& button = CreateButton(id, false, &grid.gameObject());
        button.SetSpriteName(sprite + "_off", true, true), button.SetSpriteNameOnPress(sprite + "_on");
        button.SetActive_SpriteOnButton(true);
        button.gameObject().GetComponentInChildren<engine::Button>()->gameObject().name += button.gameObject().name;
        button.SetLabelPos(label), button.SetSpriteOnButtonPos(icon);
        return button;
    };
    auto& pause = add(ID::RECORD_PAUSE, "btn_common_04_m");
    ChangeSpriteNameRecordPlayPause(pause);
    // The callback outlives this method. Its reference is to the item that add returned, not to a
    // local copy, so it holds as long as the item exists.
    pause.AddChangeCallback([&pause] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        if (VideoHostingUtil::IsActivelyRecording()) {
            Recorder().PauseRecording();
        } else {
            Recorder().ResumeRecording();
            // Resuming leaves the menu, while pausing keeps it open so that the player can resume
            // from the same button.
            UiHost::Get().Dialogs().CloseLatestDialog();
        }
        ChangeSpriteNameRecordPlayPause(pause);
    });
    auto& stop = add(ID::RECORD_STOP, "btn_common_02_m");
    stop.SetValue(Text("VideoHosting_0020"));
    stop.SetSpriteOnButtonName("icon_button_rec_end", true);
    stop.AddChangeCallback([] {
        // With no recording left to stop, the tap does nothing and makes no sound.
        if (!Recorder().IsRecording()) return;
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        Recorder().StopRecording();
        // The notice offers the upload only if the panel's present scene allows it. The last
        // argument says that the player ended the recording, not the timer.
        VideoHostingUtil::CreateDialogStopRecording(
            VideoHostingUtil::CheckHUDSceneUploadEnable(VideoHostingUtil::GetHUDScene()), false);
        // The panel can be absent, so it is looked up anew and checked.
        if (auto* const hud = VideoHostingUtil::GetHUD()) hud->CloseSettingMenuDialog();
    });
}
// Takes icon and text from the recorder's state, not from the last tap. It therefore has to run
// once at creation and again after each pause or resume.
void VideoSetting::ChangeSpriteNameRecordPlayPause(ItemButton& item) {
    bool const isRunning = VideoHostingUtil::IsActivelyRecording();
    item.SetSpriteOnButtonName(isRunning ? "icon_button_rec_stop" : "icon_button_rec_resume", true);
    item.SetValue(Text(isRunning ? "VideoHosting_0030" : "VideoHosting_0031"));
}
}  // namespace quivel
