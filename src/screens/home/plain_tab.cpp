/*
 * Builds a grid of buttons from fixed tables. Entries picks the table for a tab's index, and Fill
 * clones the cell once per entry, gives it the entry's name, caption and handler, and then lays
 * out the grid. Fill only adds, so a second call would add the same buttons again.
 */
#include "screens/home/plain_tab.h"

#include "engine/ui/controls.h"
#include "game/ui/ui_manager.h"
#include "screens/battle/lessons.h"
#include "screens/decks/confirm/practice.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/texts.h"

namespace quivel {
// The tables are static, so the returned span stays valid after the call.
std::span<const PlainTab::Entry> PlainTab::Entries(int tab) {
    static constexpr Entry solo[] = {
        {"battle", "Battle_Home", [] { ChooseDeckForPractice(); }},
        {"puzzles", "Puzzle_Home", [] { UiHost::Get().ChangeViewScene(ViewScene::PracticePuzzle); }},
        {"lessons", "Tutorial_Lessons", ChooseLesson},
    };
    static constexpr Entry cards[] = {
        {"decks", "Home_Decks", [] { ChangeSceneToDeckList(Format::Rotation); }},
        {"cards", "Card_0074", [] { UiHost::Get().ChangeViewScene(ViewScene::CardAllList); }},
    };
    if (tab == MyPageMenu::STORY_INDEX) return solo;
    if (tab == MyPageMenu::DECK_INDEX) return cards;
    return {};
}
void PlainTab::Fill(int tab) {
    for (auto const& entry : Entries(tab)) {
        auto& button = engine::AddChild(grid->gameObject(), *cell);
        button.name = entry.name;
        button.SetActive(true);
        if (auto* const caption = button.GetComponentInChildren<engine::Label>(true)) caption->text = Text(entry.title);
        // Copies the function pointer, so the handler doesn't depend on the loop's reference.
        button.NeedComponent<engine::Button>().onClick.Add([open = entry.open] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
            open();
        });
    }
    grid->Reposition();
}
void PlainTab::Fields(engine::Binder& b) {
    b("grid", grid);
    b.Template("cell", cell);
}
}  // namespace quivel
