// Shared by the menus of the colosseum and the competition: the format, the dates, a dialog with details, and an entry
// that may be free.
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
    void EnterFree(const TaskPtr& entry, std::function<void()> goOn);  // ignores taps until the answer comes
    engine::Ref<engine::Label> _formatLabel, _periodLabel, _ownStatusLabel, _retryNumberLabel, entryCaption_;

private:
    engine::Ref<engine::Button> _detailButton;
    bool isEntering_ = false;
};

// Opens the dialog for the details, still empty. Its buttons open the announcement and the rules.
DialogBase* OpenEventDetail(const std::string& announcement, int errorWithoutOne, std::function<void()> explain);
}  // namespace quivel
