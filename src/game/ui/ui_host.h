// The interface between dialogs, loading views and other common parts, and the manager of the screens. UIManager
// implements it; tests have a small version.
#pragma once
#include <any>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/event.h"
#include "engine/core/ref.h"
#include "engine/core/routine.h"
#include "game/dialog/dialog_types.h"
#include "game/sound/se_type.h"
#include "game/ui/view_scene.h"

namespace engine {
class Atlas;
class GameObject;
}  // namespace engine

namespace quivel {
class LoadingInScene;

// The list of dialogs. This default opens none.
class IDialogManager {
public:
    virtual ~IDialogManager() = default;
    virtual DialogBase* CreateDialogClose(bool /*isSystem*/) { return nullptr; }
    virtual DialogBase* Open(const DialogSpec&) { return nullptr; }
    virtual engine::GameObject* ObjectOf(DialogBase&) { return nullptr; }
    virtual DialogBase* NowOpenDialog() { return nullptr; }
    virtual bool IsNowOpenActiveDialog() { return false; }
    virtual bool isOpenDialog() { return false; }
    virtual bool CloseLatestDialog() { return false; }
    virtual void CloseNotLatestDialogAll() {}
    virtual void dialogAllClear() {}
    virtual void ActiveChangeDialogAll(bool /*active*/) {}
    // Closes the topmost dialog or card detail, unless it can't be closed this way. Returns false if there is none.
    virtual bool CloseByBackKey() { return false; }
};

// What the player sees during a download: cards, classes, or pages of a story.
enum class DownloadViewType { CardDetail, CharacterDetail, StoryDetail };

// How a loading indicator covers the screen.
struct LoadingOptions {
    bool notBlack = false, notCollider = false;
    bool force = false;          // only a forced close removes it
    std::string_view text = {};  // replaces the default text; only for the indicator in the centre
};

// Loading indicators above all screens. This default shows none.
class ILoadingViewManager {
public:
    virtual ~ILoadingViewManager() = default;
    virtual void CreateInScene(const LoadingOptions&) {}
    virtual void CloseInScene(bool /*force*/) {}
    virtual void CreateInSceneCenter(const LoadingOptions&) {}
    virtual void CloseInSceneCenter(bool /*force*/, bool /*disableCollider*/) {}
    virtual LoadingInScene* CreateInSceneMatching(bool /*notBlack*/, bool /*notCollider*/) { return nullptr; }
    virtual LoadingInScene* CloseInSceneMatching() { return nullptr; }
    virtual LoadingInScene* CreateInSceneBattle(bool /*notBlack*/, bool /*notCollider*/) { return nullptr; }
    virtual LoadingInScene* CloseInSceneBattle() { return nullptr; }
    virtual void AwaitOpponent() {}  // shows in the loading view of a battle that the opponent isn't ready yet
    virtual void CreateInSceneNetworkOffline() {}
    virtual void CloseInSceneNotNetwork() {}
    virtual bool IsOpenAny() { return false; }

    // ---- downloads: on a whole screen, which fades out before it closes, or as a small icon in the corner
    virtual void CreateResourceDownload(DownloadViewType) {}
    virtual void FadeOutResourceDownload() {}
    virtual void CloseResourceDownload() {}
    virtual bool IsLoadingScene() const { return false; }  // true until it has faded out
    virtual void CreateBackgroundDownloadInfo() {}
    virtual void DestroyBackgroundDownloadInfo() {}
};

class UiHost {
public:
    virtual ~UiHost() = default;
    static UiHost* Find() { return now_; }  // null before the screens exist and while the game restarts
    static UiHost& Get();                   // throws if there is none

    // ---- parents for objects
    enum class Layer { View, Front, System, Loading, Count };  // Front: ordinary dialogs; System: dialogs above them
    virtual engine::GameObject& Object() = 0;  // the host's own object, also the parent of the dialogs' back views
    virtual engine::GameObject& GetLayer(Layer) = 0;
    // Returns an inactive original, created once from the template "UI/Common/" plus this name, such as
    // "dialogOriginalClose".
    virtual engine::GameObject& Template(std::string_view name) = 0;
    // Adds a copy of such an original or of any object, at position 0. The layer's camera shows it.
    virtual engine::GameObject& Add(Layer, const engine::GameObject& original) = 0;
    virtual std::vector<engine::Ref<engine::Atlas>> GetAtlasList() = 0;
    virtual engine::RunningRoutine Run(engine::Routine) = 0;  // continues even if the code that started it is destroyed

    // ---- screens
    virtual ViewScene GetCurrentScene() const = 0;
    virtual void ChangeViewScene(ViewScene next, ChangeViewSceneParam param = {}, std::any sceneParam = {}) = 0;

    // ---- dialogs and indicators
    // Returns null while a blocking storage or download error is open. Then callers show nothing.
    virtual DialogBase* CreateDialogClose(bool isSystem = false, bool dontChangeLabelColor = false) = 0;
    virtual DialogBase* OpenDialog(const DialogSpec&) = 0;  // also null in that case
    virtual IDialogManager& Dialogs() = 0;
    virtual ILoadingViewManager& LoadingViews() = 0;

    bool IsNoAvailMemory() const { return isNoAvailMemory_; }  // such an error is open, whatever its cause
    void SetIsNoAvailMemory(bool);
    engine::Event<void()> onAvailMemory;  // the player has answered that error; now run what was postponed

    virtual void PlaySe(SeType) = 0;

protected:
    static inline UiHost* now_ = nullptr;

private:
    bool isNoAvailMemory_ = false;
};
}  // namespace quivel
