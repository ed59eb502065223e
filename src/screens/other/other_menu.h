// The buttons on home's last tab, for everything except battles and cards.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
void LinkData();     // offers the ways to move the account to another device
void LinkAccount();  // links an outside account service, if there is one
class DialogBase;

class MyPageOtherButtons : public engine::Component {
public:
    void Init();
    void FadeInOtherBtns();
    void ShowNews();  // shows new friend requests
    void Fields(engine::Binder&) override;

private:
    struct Entry;
    static std::span<const Entry> Entries();
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::GameObject> cell, visitors;  // figures that look at the buttons
    std::vector<engine::Ref<engine::GameObject>> _otherBtns;
    std::vector<engine::Vec3> OtherBtnPosList;
};

// ---- opened by its buttons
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
