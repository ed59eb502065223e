// Base class of all screens: opening and closing, the way back, pictures for the screen, and the footer.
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
    // Returns true if the player can leave the screen now. Otherwise, the screen stores backupExec and calls it later,
    // for example after asking the player.
    virtual bool IsGetOutOfScene(std::function<void()> /*backupExec*/) { return true; }
    virtual bool IsUseCommonBackground() { return false; }
    virtual bool IsCovered() const { return false; }  // the screen shows a page of its own first
    virtual void onFirstStart() { Open(); }
    virtual void onOpen();   // called at each Open
    virtual void onClose();  // called when an open screen closes
    virtual void onMove() {}
    virtual void PushTurnButton() {}  // the back button, if the screen has no back scene
    virtual void assetBundleEnd() {}
    virtual void deleteAction() {}  // called before the screen is destroyed

    void Open();
    void Close();
    bool IsOpen() const { return isOpen; }
    void setBackScene(ViewScene scene) { backSceneSave = scene; }
    ViewScene getBackScene() const { return backSceneSave; }
    bool GetloadOk() const { return loadOk; }
    void resetAssetBaundleSetting();  // loads atlases and backgrounds again
    engine::Routine assetSetting();
    void SetBackground();
    void UnloadBackground();

    // How screens access the managers. These throw if there are none.
    static UIManager& Ui();
    static GameMgr& Game();  // sound, data, input and others

    bool IsShowFooterMenu = false;  // set it in onFirstStart, before calling the base class
    ViewScene backSceneSave = ViewScene::None;

    void Start() override;
    void FixedUpdate() override;
    void OnDestroy() override { UnloadBackground(); }

private:
    bool loadOk = false, isAssetSetting = false, isOpen = false;
    std::vector<std::string> m_loadBackgroundList;
};

// A picture that is downloaded for the screen it belongs to.
class UIBase_Textuer : public engine::Component {
public:
    std::string TextuerName;
    void Fields(engine::Binder& b) override { b("TextuerName", TextuerName); }
};

// A screen that only consists of its layout.
class UIAtlasSet : public UIBase {
public:
    void onOpen() override;
};
}  // namespace quivel
