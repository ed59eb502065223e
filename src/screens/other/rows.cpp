#include "screens/rows.h"

#include "screens/other/first_tips.h"
#include "screens/other/help_buttons.h"
#include "screens/other/maintenance_button.h"
#include "screens/other/other_menu.h"
#include "screens/other/top_bar.h"

namespace quivel {
const engine::ComponentType& ReportFormType();
const engine::ComponentType& TicketListType();
const engine::ComponentType& TicketRowType();

ScreenRows OtherRows() {
    using engine::TypeOf;
    return {.components = {{"FirstTips", &TypeOf<FirstTips>()},
                           {"TipsButton", &TypeOf<TipsButton>()},
                           {"WebViewButton", &TypeOf<WebViewButton>()},
                           {"MaintenanceButton", &TypeOf<MaintenanceButton>()},
                           {"MyPageOtherButtons", &TypeOf<MyPageOtherButtons>()},
                           {"ReportForm", &ReportFormType()},
                           {"TicketList", &TicketListType()},
                           {"TicketRow", &TicketRowType()},
                           {"TopBar", &TypeOf<TopBar>()}},
            .templates = {{"UI/Common/FirstTipsPrefab", &TypeOf<FirstTips>()},
                          {"UI/Common/OriginalTopBar", &TypeOf<TopBar>()},
                          {"UI/Common/otherMenu", &TypeOf<MyPageOtherButtons>()},
                          {"UI/Common/reportToManagementDialogParts", &ReportFormType()},
                          {"UI/Common/ticketCounts", &TicketListType()}}};
}
}  // namespace quivel
