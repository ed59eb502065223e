// What all scenes share, from a table of its own: volumes, and the times of whatever names none.
#pragma once
#include <string>

namespace quivel {
struct CommonParam {
    int DefaultTypewriterSpeed = 34;  // characters a second
    float DefaultBgmVolume = 1, DefaultEnvSoundVolume = 1, DefaultMovieVolume = 1;
    // Seconds.
    float DefaultBgmFadeInTimeWhenPlayTop = 0, DefaultBgmFadeInTimeWhenPlayMiddle = 0, DefaultBgmFadeOutTime = 0;
    float DefaultBgmCrossFadeOutTime = 0, DefaultBgmCrossFadeInTime = 0;
    float DefaultEnvSoundFadeInTime = 0, DefaultEnvSoundFadeOutTime = 0;
    float DefaultVoiceFadeOutTime = 0, DefaultSeFadeOutTime = 0;
    float Default3dCameraFieldOfView = 60, Default3dCameraNearClip = 0.1f, Default3dCameraFarClip = 1000;
    float BackgroundScale = 1;

    // What the table doesn't name is 0, but what would then not be seen stays as it is above; so does all without a table.
    static CommonParam Read(const std::string& csv);
};
}  // namespace quivel
