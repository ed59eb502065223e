#include "engine/core/templates.h"
#include "screens/video/face_camera.h"
#include "screens/video/video_hosting_hud.h"
#include "screens/video/video_hosting_menus.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
// No line of the common table: the panel belongs to no screen.
void JoinVideoHosting() {
    using engine::TypeOf;
    static const engine::ComponentRow components[] = {
        {"VideoHostingHUD", &TypeOf<VideoHostingHUD>()},
        {"VideoHostingHUDFaceCamera", &TypeOf<VideoHostingHUDFaceCamera>()},
        {"VideoHostingNicoNicoNotification", &TypeOf<VideoHostingNicoNicoNotification>()},
        {"VideoHostingSettingRoot", &TypeOf<VideoHostingSettingRoot>()},
        {"VideoSetting", &TypeOf<VideoSetting>()}};
    static const engine::TemplateRow templates[] = {
        {"UI/Common/VideoHostingHUD", &TypeOf<VideoHostingHUD>()},
        {"UI/Common/VideoHostingSettingRoot", &TypeOf<VideoHostingSettingRoot>()},
        {"UI/Common/niconicoNotification", &TypeOf<VideoHostingNicoNicoNotification>()},
        {"UI/Common/videoSetting", &TypeOf<VideoSetting>()}};
    engine::AddComponentRows(components);
    engine::AddTemplateRows(templates);
    VideoHostingUtil::ConnectHUD(VideoHostingUtil::MoveHUD);
}
}  // namespace quivel
