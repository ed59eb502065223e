// A screen that opens with an answer of the server. It stays covered until the answer and the files are there; whoever
// gives up is led home. It needs three functions, and never calls OnReadyViewScene itself:
//     class FriendUI : public AnsweredScreen {
//         std::vector<TaskPtr> Ask() override { return {friends_ = FriendInfoTask()}; }
//         void AddFiles(Names& files) override { … what friends_->answer shows … }
//         void Show() override { … all is there … }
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
    void onOpen() override;  // at each opening all begins anew: whoever overrides these two calls them, too
    void onClose() override;

protected:
    using Names = AssetGroup::Names;
    virtual engine::Routine BeforeAsking() { co_return; }
    virtual std::vector<TaskPtr> Ask() = 0;                // new ones, sent one after another
    virtual std::vector<TaskPtr> AskMore() { return {}; }  // for which their answers are needed
    virtual void AddFiles(Names&) {}               // they stay loaded until the screen closes; some may be missing
    virtual bool IsReady() const { return true; }  // for what else it waits
    virtual void Show() = 0;                       // what it throws leads home
    virtual void GiveUp();                         // home

private:
    static engine::Routine Begin(engine::Ref<AnsweredScreen>);
    engine::RunningRoutine opening_;
    AssetGroup files_;
};
}  // namespace quivel
