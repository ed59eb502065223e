// A cache for settings that are read very often. A setting that is read through it must also be written through it.
#pragma once
#include <map>
#include <string_view>

#include "player_prefs_wrapper.h"

namespace quivel {
class PlayerPrefsCache {
public:
    using IntEntry = PlayerPrefsWrapper::IntEntry;
    static PlayerPrefsCache& Instance() {
        static PlayerPrefsCache cache;
        return cache;
    }
    static void OnSoftwareReset() { Instance() = {}; }  // also called when another store is used

    int GetValue(const IntEntry& id) {
        auto const [place, isNew] = _intCache.try_emplace(id.key, 0);
        if (isNew) place->second = PlayerPrefsWrapper::GetValue(id);
        return place->second;
    }
    void SetValue(const IntEntry& id, int value) {
        PlayerPrefsWrapper::SetValue(id, value);
        _intCache.insert_or_assign(id.key, value);
    }
    bool GetBool(const IntEntry& id) { return GetValue(id) == PlayerPrefsWrapper::TRUE; }
    void SetBool(const IntEntry& id, bool value) {
        SetValue(id, value ? PlayerPrefsWrapper::TRUE : PlayerPrefsWrapper::FALSE);
    }

private:
    std::map<std::string_view, int> _intCache;  // the keys are constants, so they always exist
};
}  // namespace quivel
