// The windows of the menu and the pickers. Each is opened and closed repeatedly, also while it loads.
#include <gtest/gtest.h>

#include "engine/render/text_layout.h"
#include "engine/ui/text_input.h"
#include "framework/toolbox.h"
#include "played_game.h"
#include "screens/loading/small_resource_select_dialog.h"
#include "screens/other/other_menu.h"
#include "screens/settings/switch_language.h"

namespace quivel {
namespace {
// Opens windows many times and checks that components and bundle references return to their
// earlier numbers. OpenAndClose does the work: it warms up with one round, takes the numbers from
// WhatIsThere, repeats the opening at different speeds and compares. The tests walk to a page
// first, because Press needs the button to exist there. The last test fills the report's text
// field to its limit instead.
struct Left {
    int parts = 0, bundles = 0;
    bool operator==(const Left&) const = default;
    friend std::ostream& operator<<(std::ostream& out, const Left& left) {
        return out << left.parts << " components, " << left.bundles << " references to bundles";
    }
};
Left WhatIsThere() {
    Left left{int(engine::FindComponents<engine::Component>(true).size())};
    // Adds up the references, not the bundles. A bundle that was loaded before and is now held
    // once more would otherwise go unnoticed.
    for (auto& handle : Toolbox::AssetManager->Handles()) left.bundles += handle->reference;
    return left;
}

// Opens a window and closes it immediately, after some frames, or when it has been open for a while.
void OpenAndClose(Played& game, std::string_view name, const std::function<void()>& open) {
    SCOPED_TRACE(std::string(name));
    auto& host = UiHost::Get();
    // A window may be opened above another one. Calm therefore means that this dialog is on top
    // again, not that there is none.
    auto const* const below = host.Dialogs().NowOpenDialog();
    auto const isCalm = [&] {
        return host.Dialogs().NowOpenDialog() == below && !host.LoadingViews().IsOpenAny() && !game.world.HasOpenWork();
    };
    // With 0 frames the window is closed before a single frame has run, so opening must register
    // the dialog at once.
    auto const round = [&](int frames) {
        open();
        game.Frames(frames);
        EXPECT_TRUE(host.Dialogs().CloseLatestDialog());
    };
    auto const settle = [&] {
        EXPECT_TRUE(game.Until(isCalm, 20)) << "a dialog or an indicator stays";
        game.Frames(40);
    };
    round(60);  // the first round creates templates that stay
    settle();
    auto const before = WhatIsThere();
    // Odd rounds stay open for 30 frames. Even ones take 0 to 4 frames in turn: i = 2 gives 1, i =
    // 8 gives 4, and i = 10 gives 0 again. Nothing settles between rounds, so a window can open
    // while the previous one is still loading or closing.
    for (int i = 0; i < 50; ++i) round(i % 2 ? 30 : i / 2 % 5);
    settle();
    EXPECT_EQ(WhatIsThere(), before);
}
// Calls the button's handler directly, without a touch, and takes the first button of that name.
void Press(std::string_view name) {
    for (auto* button : engine::FindComponents<engine::Button>())
        if (button->gameObject().name == name) return button->onClick();
    FAIL() << "no button " << name;
}

TEST(Menu, WindowsAndPickersLeaveNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    OpenAndClose(game, "tickets", OpenTicketCounts);
    OpenAndClose(game, "contact", OpenContactMenu);
    OpenAndClose(game, "report", [] { DialogReportToManagement::Create(DialogReportToManagement::UNSET_BATTLE_ID); });
    OpenAndClose(game, "account", AccountDeleteConfirmDialog::Create);
    OpenAndClose(game, "terms", OpenNotificationMenu);
    OpenAndClose(game, "code", OpenSerialCode);
    OpenAndClose(game, "usage", OpenUsageDataSetting);
    OpenAndClose(game, "language", [] { SwitchLanguage::Create(false, false, [](bool) {}); });
    OpenAndClose(game, "data", [] { SmallResourceSelectDialog::Create([] {}, [] {}, false); });

    ASSERT_EQ(game.Play("tap footer6\npause 1\ntap btnProfile\nwait Profile\npause 1\n"), "");
    for (auto* name : {"emblemButton", "degreeButton", "countryButton"})
        OpenAndClose(game, name, [name] { Press(name); });
    ASSERT_EQ(game.Play("tap tab7\npause 1\n"), "");
    OpenAndClose(game, "skinButton", [] { Press("skinButton"); });

    ASSERT_EQ(game.Play("tap BackButton\nwait MyPage\npause 1\ntap footer4\npause 1\ntap deckPanel\npause 0.7\ntap "
                        "decks\nwait DeckList\npause 1\ntap 0\npause 1\n"),
              "");
    for (auto* name : {"sleeveChangeButton", "skinChangeButton"}) OpenAndClose(game, name, [name] { Press(name); });
}

TEST(Menu, TheLongestReportIsSeenToItsEnd) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    DialogReportToManagement::Create(DialogReportToManagement::UNSET_BATTLE_ID);
    std::string report;
    // The character takes three bytes in UTF-8, so the text has 1,500 bytes. The counter must
    // still say 500.
    for (int i = 0; i < 500; ++i) report += "文";
    ASSERT_EQ(game.Play("pause 1\ntap input\npause 0.5\nwrite " + report + "\nsee 500\n"), "");
    for (auto* input : engine::FindComponents<engine::TextInput>()) {
        EXPECT_EQ(input->Value(), report);
        // The value alone could be complete while the label cuts off its end, so the layout is
        // checked, too.
        EXPECT_TRUE(input->label->Layout().fits);
    }
}
}  // namespace
}  // namespace quivel
