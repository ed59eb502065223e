/*
 * Lists the components of the video screens for the engine, by component name and by UI template,
 * and connects the panel to reports about the current scene.
 */
#include "screens/rows.h"

#include "screens/video/face_camera.h"
#include "screens/video/video_hosting_hud.h"
#include "screens/video/video_hosting_menus.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
ScreenRows VideoRows() {
    using engine::TypeOf;
    VideoHostingUtil::ConnectHUD(VideoHostingUtil::MoveHUD);  // lets lower folders report the current part of the game
    // The camera's window is listed only as a component: the panel reaches it through its own
    // faceCamera field. A template's name need not match its type, as niconicoNotification shows.
    return {.components = {{"VideoHostingHUD", &TypeOf<VideoHostingHUD>()},
                           {"VideoHostingHUDFaceCamera", &TypeOf<VideoHostingHUDFaceCamera>()},
                           {"VideoHostingNicoNicoNotification", &TypeOf<VideoHostingNicoNicoNotification>()},
                           {"VideoHostingSettingRoot", &TypeOf<VideoHostingSettingRoot>()},
                           {"VideoSetting", &TypeOf<VideoSetting>()}},
            .templates = {{"UI/Common/VideoHostingHUD", &TypeOf<VideoHostingHUD>()},
                          {"UI/Common/VideoHostingSettingRoot", &TypeOf<VideoHostingSettingRoot>()},
                          {"UI/Common/niconicoNotification", &TypeOf<VideoHostingNicoNicoNotification>()},
                          {"UI/Common/videoSetting", &TypeOf<VideoSetting>()}}};
}
}  // namespace quivel
