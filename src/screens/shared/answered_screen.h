// A screen that needs data from the server before it opens. It stays covered until the answers and files are loaded. If
// the player gives up after an error, it leads home. Derived classes define three functions, and never call
// OnReadyViewScene themselves:
//     class FriendUI : public AnsweredScreen {
//         std::vector<TaskPtr> Ask() override { return {friends_ = FriendInfoTask()}; }
//         void AddFiles(Names& files) override { … pictures in friends_->answer … }
//         void Show() override { … fill the screen … }
//         decltype(FriendInfoTask()) friends_;
//     };
#pragma once
#include <string>
#include <vector>

#include "framework/assets/resources_manager.h"
#include "game/ui/ui_base.h"
#include "net/engine/network_task.h"

namespace quivel {
class AnsweredScreen : public UIBase {
public:
    void onOpen() override;  // everything is loaded again at each opening; overrides must call these two
    void onClose() override;

protected:
    using Names = AssetGroup::Names;
    virtual engine::Routine BeforeAsking() { co_return; }
    virtual std::vector<TaskPtr> Ask() = 0;                // returns new tasks, which are sent one after another
    virtual std::vector<TaskPtr> AskMore() { return {}; }  // requests that need the answers of Ask
    virtual void AddFiles(Names&) {}  // files stay loaded until the screen closes; missing ones are skipped
    virtual bool IsReady() const { return true; }  // delays the opening until it returns true
    virtual void Show() = 0;                       // an exception leads home
    virtual void GiveUp();                         // leads home

private:
    static engine::Routine Begin(engine::Ref<AnsweredScreen>);
    engine::RunningRoutine opening_;
    AssetGroup files_;
};
}  // namespace quivel
