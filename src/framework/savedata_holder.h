// The saved data as one of the managers. Code that only reads or writes a value makes a SavedataManager of its own.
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
