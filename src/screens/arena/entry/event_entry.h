// What the menus of events share, the colosseum's and the competition's: a format, a period, details in a dialog of their
// own, and a way in that may cost nothing.
#pragma once
#include "screens/arena/entry/arena_entry_base.h"

namespace quivel {
class DialogBase;

class EventEntry : public ArenaEntryBase {
public:
    void UpdateMenu() override;
    void Fields(engine::Binder&) override;

protected:
    virtual void OpenDetail() = 0;
    void EnterFree(const TaskPtr& entry, std::function<void()> goOn);  // once, however often he taps
    engine::Ref<engine::Label> _formatLabel, _periodLabel, _ownStatusLabel, _retryNumberLabel, entryCaption_;

private:
    engine::Ref<engine::Button> _detailButton;
    bool isEntering_ = false;
};

// The details' dialog, still without them: its buttons lead to what is announced and to how it is played.
DialogBase* OpenEventDetail(const std::string& announcement, int errorWithoutOne, std::function<void()> explain);
}  // namespace quivel
