// Default values for all scenes, from their own table: volumes and times.
#pragma once
#include <string>

namespace quivel {
struct CommonParam {
    int DefaultTypewriterSpeed = 34;  // characters a second
    float DefaultBgmVolume = 1, DefaultEnvSoundVolume = 1, DefaultMovieVolume = 1;
    // In seconds.
    float DefaultBgmFadeInTimeWhenPlayTop = 0, DefaultBgmFadeInTimeWhenPlayMiddle = 0, DefaultBgmFadeOutTime = 0;
    float DefaultBgmCrossFadeOutTime = 0, DefaultBgmCrossFadeInTime = 0;
    float DefaultEnvSoundFadeInTime = 0, DefaultEnvSoundFadeOutTime = 0;
    float DefaultVoiceFadeOutTime = 0, DefaultSeFadeOutTime = 0;
    float Default3dCameraFieldOfView = 60, Default3dCameraNearClip = 0.1f, Default3dCameraFarClip = 1000;
    float BackgroundScale = 1;

    // Values that are missing in the table become 0, unless that would make something invisible. Without a table, the
    // values above apply.
    static CommonParam Read(const std::string& csv);
};
}  // namespace quivel
