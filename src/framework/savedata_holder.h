// The stored data as a manager. To read or write a value, just create a SavedataManager.
#pragma once
#include "engine/core/component.h"
#include "framework/toolbox.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
class SavedataHolder : public engine::Component, public SavedataManager {
public:
    void Start() override { Toolbox::SavedataManager = this; }
    void OnApplicationPause(bool paused) override {
        if (paused) Save();
    }
};
}  // namespace quivel
