// The buttons of home's last tab: all that is neither battle nor cards.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
void LinkData();     // the ways to move him to another device
void LinkAccount();  // that of an account service, where there is one
class DialogBase;

class MyPageOtherButtons : public engine::Component {
public:
    void Init();
    void FadeInOtherBtns();
    void ShowNews();  // friends who ask
    void Fields(engine::Binder&) override;

private:
    struct Entry;
    static std::span<const Entry> Entries();
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::GameObject> cell, visitors;  // who looks at the buttons
    std::vector<engine::Ref<engine::GameObject>> _otherBtns;
    std::vector<engine::Vec3> OtherBtnPosList;
};

// ---- what its buttons open
void OpenTicketCounts();
void OpenContactMenu();
void OpenNotificationMenu();
void OpenSerialCode();
void OpenUsageDataSetting();
struct AccountDeleteConfirmDialog {
    static void Create();
};
struct DialogReportToManagement {
    static constexpr std::int64_t UNSET_BATTLE_ID = -1;
    static DialogBase* Create(std::int64_t battleId);
};
}  // namespace quivel
