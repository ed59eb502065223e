#include "ui_base.h"

#include "engine/ui/widget.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "ui_manager.h"

namespace quivel {
UIManager& UIBase::Ui() {
    auto* const ui = UIManager::GetInstance();
    if (!ui) engine::ThrowNone();
    return *ui;
}
GameMgr& UIBase::Game() {
    auto* const game = GameMgr::GetIns();
    if (!game) engine::ThrowNone();
    return *game;
}

void UIBase::Open() {
    if (!isOpen) {
        isOpen = true;
        if (auto* ui = UIManager::GetInstance(); ui && IsShowFooterMenu) ui->ShowFooterMenu(true);
    }
    onOpen();
}

void UIBase::Close() {
    if (!isOpen) return;
    isOpen = false;
    if (auto* ui = UIManager::GetInstance(); ui && IsShowFooterMenu) ui->ShowFooterMenu(false);
    onClose();
}

void UIBase::onOpen() {
    if (gameObject().LocalScale().x != 1) gameObject().SetLocalScale(engine::Vec3(1));
}

void UIBase::onClose() {
    if (auto* game = GameMgr::GetIns()) game->GetInputMgr().isBackKeyEnable = true;
}

void UIBase::Start() {
    IsShowFooterMenu = false;
    onFirstStart();
}

void UIBase::FixedUpdate() {
    if (!loadOk) {
        loadOk = true;
        StartRoutine(assetSetting());
        assetBundleEnd();
    }
    onMove();
}

void UIBase::resetAssetBaundleSetting() {
    loadOk = isAssetSetting = false;
    UnloadBackground();
}

engine::Routine UIBase::assetSetting() {
    if (isAssetSetting) co_await engine::NextFrame();
    isAssetSetting = true;
    if (auto* ui = UIManager::GetInstance()) ui->AttachAtlas(gameObject(), ui->GetCurrentScene() != ViewScene::Battle);
    SetBackground();
}

void UIBase::SetBackground() {
    for (auto* picture : gameObject().GetComponentsInChildren<UIBase_Textuer>(true)) {
        std::string const bundle = GetAssetTypePath(picture->TextuerName, AssetLoadPathType::Background, false);
        if (bundle.empty()) continue;
        GameAssets::LoadGroup({bundle}, [screen = engine::Ref(*this), picture = engine::Ref(*picture), bundle] {
            // If the screen was destroyed in the meantime, release the picture at once.
            if (!screen) return GameAssets::RemoveGroup(std::span(&bundle, 1));
            screen->m_loadBackgroundList.push_back(bundle);
            if (!picture) return;
            auto* texture = GameAssets::Load<engine::Texture>(
                GetAssetTypePath(picture->TextuerName, AssetLoadPathType::Background, true));
            if (texture) picture->gameObject().NeedComponent<engine::Picture>().mainTexture = texture;
        });
    }
}

void UIBase::UnloadBackground() { GameAssets::RemoveGroup(std::exchange(m_loadBackgroundList, {})); }

void UIAtlasSet::onOpen() {
    UIBase::onOpen();
    StartRoutine(assetSetting());
}
}  // namespace quivel
