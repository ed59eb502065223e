// What every screen is: opened and closed, with a way back, pictures that are loaded for it and a footer if it wants
// one.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/game_object.h"
#include "view_scene.h"

namespace quivel {
class GameMgr;
class UIManager;

class UIBase : public engine::Component {
public:
    // True: the screen may be left now, and the caller does so. A screen that says false keeps backupExec and runs it
    // later, after a question to the player for instance.
    virtual bool IsGetOutOfScene(std::function<void()> /*backupExec*/) { return true; }
    virtual bool IsUseCommonBackground() { return false; }
    virtual bool IsCovered() const { return false; }  // by a page of its own that comes first
    virtual void onFirstStart() { Open(); }
    virtual void onOpen();   // at every Open
    virtual void onClose();  // when an open one closes
    virtual void onMove() {}
    virtual void PushTurnButton() {}  // the way back of a screen without a back scene
    virtual void assetBundleEnd() {}
    virtual void deleteAction() {}  // before it is destroyed

    void Open();
    void Close();
    bool IsOpen() const { return isOpen; }
    void setBackScene(ViewScene scene) { backSceneSave = scene; }
    ViewScene getBackScene() const { return backSceneSave; }
    bool GetloadOk() const { return loadOk; }
    void resetAssetBaundleSetting();  // atlases and backgrounds are fetched anew
    engine::Routine assetSetting();
    void SetBackground();
    void UnloadBackground();

    // How a screen reaches the managers. They throw where there are none.
    static UIManager& Ui();
    static GameMgr& Game();  // sound, data, input and the others

    bool IsShowFooterMenu = false;  // set it in onFirstStart, before the inherited one
    ViewScene backSceneSave = ViewScene::None;

    void Start() override;
    void FixedUpdate() override;
    void OnDestroy() override { UnloadBackground(); }

private:
    bool loadOk = false, isAssetSetting = false, isOpen = false;
    std::vector<std::string> m_loadBackgroundList;
};

// A picture whose texture is downloaded for the screen above it.
class UIBase_Textuer : public engine::Component {
public:
    std::string TextuerName;
    void Fields(engine::Binder& b) override { b("TextuerName", TextuerName); }
};

// A screen that is nothing but its layout.
class UIAtlasSet : public UIBase {
public:
    void onOpen() override;
};
}  // namespace quivel
