/*
 * Builds a dialog with switchable words in groups and tells its opener when the choice changes.
 * Create makes a copy of the templates for each group and word, marks the chosen words and notes
 * the resulting state. From then on Update compares the toggles with that state every frame and
 * calls OnChange when they differ, so neither the toggles nor the reset button report anything
 * themselves.
 */
#include "screens/cards/filter/card_detail_filter_dialog.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"

namespace quivel {
void CardDetailFilterKeyWord::Initialize(std::string_view keyword, bool isChecked) {
    KeyWord = keyword;
    _label->text = keyword;
    _checkedCache = isChecked;
    _toggle->Set(isChecked, false);
    _toggle->onChange.Add([this] {
        // The exchange stores the new value and returns the old one. If they are equal nothing has
        // changed, so there is no sound, for instance when a word that is already off is reset.
        if (std::exchange(_checkedCache, _toggle->Value()) == _toggle->Value()) return;  // the first state
        UiHost::Get().PlaySe(_checkedCache ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
    });
}

void CardDetailFilterDialog::Fields(engine::Binder& b) {
    b.Template("categoryOriginal", _categoryOriginal), b.Template("keywordOriginal", _keywordOriginal);
    b("grid", _grid), b("scrollView", scrollView), b("resetButton", _resetButton), b("noTypeLabel", _noTypeLabel);
}
void CardDetailFilterDialog::Create(std::string_view title, const std::vector<Category>& categories,
                                    const Words& chosen, std::function<void(const Words&)> OnChange) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    // Without a dialog nothing is built, and OnChange is never called.
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(title);
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    auto& object = engine::MakeTemplate("UI/layoutParts/CardDetailFilterDialog");
    auto& content = *object.GetComponent<CardDetailFilterDialog>();
    for (auto const& category : categories) {
        // A group without words would leave a lone heading.
        if (category.words.empty()) continue;
        auto& group = engine::Instantiate(*content._categoryOriginal, &content._grid->gameObject());
        group.gameObject().SetActive(true);
        if (group._categoryName) {
            group._categoryName->text = category.name;
            group._categoryName->gameObject().SetActive(!category.name.empty());
        }
        for (auto const& word : category.words) {
            auto& item = engine::Instantiate(*content._keywordOriginal, &group._grid->gameObject());
            item.gameObject().SetActive(true);
            item.Initialize(word, std::ranges::count(chosen, word));
            content.AllKeyWord.push_back(item);
        }
    }
    content._noTypeLabel->SetActive(content.AllKeyWord.empty());
    // Read from the toggles rather than copied from chosen, which may hold words that no group
    // offers. Update would take the difference for a change and report it at once. All words must
    // have been added before this.
    content._saveList = content.GetFilterList();
    content.OnChange = std::move(OnChange);
    // All words are switched off within one click, so Update sees a single change.
    content._resetButton->onClick.Set([&content] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        for (auto const& word : content.AllKeyWord) word->Reset();
    });
    dialog->SetObj(object);
    object.SetLayer(dialog->gameObject().layer, true);
    object.SetActive(true);
    for (auto* const grid : object.GetComponentsInChildren<FlexibleGrid>()) grid->Reposition();  // inner grids first
    // The outer grid arranges the groups, whose sizes are settled by then. The scroll position is
    // reset last, when the content has its place.
    content._grid->Reposition();
    content.scrollView->ResetPosition();
}
CardDetailFilterDialog::Words CardDetailFilterDialog::GetFilterList() const {
    Words words;
    for (auto const& word : AllKeyWord)
        if (word->IsEnableKeyWord()) words.push_back(word->KeyWord);
    return words;
}
void CardDetailFilterDialog::Update() {
    auto now = GetFilterList();
    // Compares with the last report, so a word switched on and off again between two frames isn't
    // reported.
    if (std::ranges::is_permutation(now, _saveList)) return;
    // Stored before the callback runs, so that the same change isn't reported again in the next
    // frame.
    _saveList = std::move(now);
    auto const tell = OnChange;  // copied, because the callback may close this dialog
    if (tell) tell(_saveList);
}
}  // namespace quivel
