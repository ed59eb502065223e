// Which line a card speaks when. This form knows none.
#pragma once
#include "battle/model/vfx_creators.h"

namespace battle {
struct CardVoiceInfoCache {
    static const IReadOnlyVoiceInfo& Get(int /*cardId*/) {
        static IReadOnlyVoiceInfo const silent;
        return silent;
    }
    static void ClearCardVoiceInfo() {}
};
}  // namespace battle
