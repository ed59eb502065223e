// Base of the arena's screens. Each opens with the server's answer about the run, stands on the same lit ring, and
// leads back to the arena's menu at home.
//     class TwoPickUI : public ArenaUIBase {
//         TwoPickUI() : ArenaUIBase("Arena_0002") {}
//         std::vector<TaskPtr> Ask() override { return {TopTask()}; }
//         void ShowRun() override { ShowLobby({.Deck = …, …}); }  // or a draft
//     };
#pragma once
#include "engine/ui/widget.h"
#include "screens/arena/draft/draft.h"
#include "screens/arena/lobby/arena_common_lobby.h"
#include "screens/shared/answered_screen.h"

namespace quivel {
class ArenaUIBase : public AnsweredScreen {
public:
    void onFirstStart() override;
    void onClose() override;
    bool IsGetOutOfScene(std::function<void()>) override { return !draft_ || !draft_->TakeBack(); }
    void Fields(engine::Binder& b) override { b("ground", ground_); }

protected:
    explicit ArenaUIBase(const char* titleId) : titleId_(titleId) {}
    virtual ChangeViewSceneParam WayBack() const;  // by default to the menu of drafts and sealed decks
    virtual std::string_view GroundName() const { return "bg_arena"; }  // the ground's picture
    virtual void ShowRun() = 0;
    void AddFiles(Names&) override;  // overrides must call this one, too
    void GiveUp() override;
    ArenaCommonLobby& ShowLobby(ArenaCommonLobbyInitParam);  // replaces the old lobby
    void ShowDraft(DraftOwner& owner) { draft_ = Draft::Make(gameObject(), owner); }
    ArenaCommonLobby* Lobby() const { return lobby_.Get(); }

private:
    void Show() final;
    std::string Ground(bool isFetch) const;
    const char* titleId_;
    engine::Ref<engine::Picture> ground_;
    engine::Ref<ArenaCommonLobby> lobby_;
    engine::Ref<Draft> draft_;
};
}  // namespace quivel
