/*
 * Reads rows of a number and a value into the fields, with an array of member pointers that turns
 * the number into a field. Rows that can't be used are skipped one by one, so a damaged row costs
 * only its own value. If a number comes twice, the later usable row wins.
 */
#include "game/scenario/common_param.h"

#include <algorithm>
#include <cmath>

#include "framework/data/csv.h"
#include "framework/data/numbers.h"

namespace quivel {
CommonParam CommonParam::Read(const std::string& csv) {
    using P = CommonParam;
    // The position is the row's number in the table, so entries must not be moved or removed. Null
    // entries have no float field: 0, 17 and 18 are ignored, and 1 is handled separately below.
    static constexpr float P::*byNumber[] = {nullptr,
                                             nullptr,  // the typing speed
                                             &P::DefaultBgmVolume,
                                             &P::DefaultEnvSoundVolume,
                                             &P::DefaultMovieVolume,
                                             &P::DefaultBgmFadeInTimeWhenPlayTop,
                                             &P::DefaultBgmFadeInTimeWhenPlayMiddle,
                                             &P::DefaultBgmFadeOutTime,
                                             &P::DefaultBgmCrossFadeOutTime,
                                             &P::DefaultBgmCrossFadeInTime,
                                             &P::DefaultEnvSoundFadeInTime,
                                             &P::DefaultEnvSoundFadeOutTime,
                                             &P::DefaultVoiceFadeOutTime,
                                             &P::DefaultSeFadeOutTime,
                                             &P::Default3dCameraFieldOfView,
                                             &P::Default3dCameraNearClip,
                                             &P::Default3dCameraFarClip,
                                             nullptr,
                                             nullptr,
                                             &P::BackgroundScale};
    CommonParam all;
    if (csv.empty()) return all;
    // Numbers 2 to 13 are the volumes and times, which are 0 unless a row sets them. The others
    // keep their defaults from the header.
    for (int i = 2; i <= 13; ++i) all.*byNumber[i] = 0;
    for (CsvRow const row : CsvTable::Tolerant(csv, true, "what scenes share")) {
        auto const number = row.size() < 2 ? std::nullopt : ParseInt(row[0]);
        auto const value = number ? ParseNumber<float>(row[1]) : std::nullopt;
        if (!value || !std::isfinite(*value) || *number < 1 || *number >= int(std::size(byNumber))) continue;
        // The limit comes before the conversion, because a float too large for an int has no
        // defined result. 45.7 becomes 45, and 0.5 leaves the speed as it was.
        if (*number == 1 && *value >= 1) all.DefaultTypewriterSpeed = int(std::min(*value, 1000.f));
        bool const isForEyes = *number > 13;
        // Negative values are ignored. A 0 is accepted for a volume, but from number 14 on it is
        // ignored, so a scale of 0 leaves BackgroundScale at 1.
        if (byNumber[*number] && *value >= 0 && (*value > 0 || !isForEyes)) all.*byNumber[*number] = *value;
    }
    return all;
}
}  // namespace quivel
