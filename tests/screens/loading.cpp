#include "engine/ui/layout.h"
#include "game/game_world.h"
#include "screens/loading/loading_down_load.h"
#include "screens/loading/loading_in_scene.h"
#include "screens/loading/loading_parts.h"
#include "screens/loading/loading_view_manager.h"

namespace quivel {
struct Loading : GameTest {
    Loading() {
        engine::AddUiComponents();
        AddLoadingParts();
        ui->UseLoadingViews(std::make_unique<LoadingViewManager>(*ui));
    }
    // Of the indicators; none: it hasn't been made.
    LoadingInScene* Find(std::string_view name) {
        for (auto* view : ui->GetLayer(UiHost::Layer::Loading).GetComponentsInChildren<LoadingInScene>(true))
            if (view->gameObject().name.starts_with(name)) return view;
        return nullptr;
    }
    bool IsShown(std::string_view name) {
        auto* view = Find(name);
        return view && view->gameObject().ActiveInHierarchy();
    }
};

TEST_F(Loading, WhatWasForcedIsClosedByForce) {
    ui->createInSceneLoading(false, false, true);
    ui->createInSceneLoading();
    Wait(0.2f);
    EXPECT_TRUE(ui->isOpenLoading());
    ui->closeInSceneLoading();
    Wait(1);
    EXPECT_TRUE(ui->isOpenLoading());
    ui->closeInSceneLoading(true);
    Wait(1);
    EXPECT_FALSE(ui->isOpenLoading());
}
}  // namespace quivel
