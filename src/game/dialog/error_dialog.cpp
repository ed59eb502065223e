/*
 * Turns an error id into a dialog whose title, text, buttons and depth come from a table.
 * Initialize reads the rows into dataList and keeps the default row apart in defaultData. Create
 * opens a system dialog and lets Setup fill it from the row of the id, else from the default row,
 * else from fixed texts with an OK button. Initialize has to run before the table has an effect,
 * and running it again invalidates the pointers that FindData has returned.
 */
#include "error_dialog.h"

#include <charconv>
#include <map>
#include <stdexcept>

#include "dialog_actions.h"
#include "engine/assets/asset.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_host.h"

namespace quivel::ErrorDialog {
namespace {
// std::less<> lets find take a string_view without building a string first.
std::map<std::string, Data, std::less<>> dataList;
std::optional<Data> defaultData;

// Accepts a text only if all of it is a number that fits an int. "12a", "+5", " 5" and the empty
// text give nullopt.
std::optional<int> ToInt(std::string_view text) {
    int number = 0;
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}
int NeedInt(std::string_view text) {
    if (auto const number = ToInt(text)) return *number;
    throw std::runtime_error("\"" + std::string(text) + "\" is no number");
}
// An unknown button is replaced by none.
Data::ButtonType ToButton(std::string_view text) {
    int const value = NeedInt(text);
    return value > 0 && value < int(Data::ButtonType::MAX) ? Data::ButtonType(value) : Data::ButtonType::NONE;
}
// "-" stands for the default key, which contains the error's number with at least four digits.
std::string KeyOf(std::string_view written, std::string_view prefix, std::string_view id) {
    if (written != "-") return std::string(written);
    std::string name(id);
    if (auto const number = ToInt(id)) {
        // Widened to 64 bits first, because the absolute value of the smallest int doesn't fit an
        // int. With the prefix "Error_", id "12" gives "Error_0012", "-5" gives "Error_-0005" and
        // "TIMEOUT" gives "Error_TIMEOUT".
        name = std::to_string(std::abs(std::int64_t(*number)));
        if (name.size() < 4) name.insert(0, 4 - name.size(), '0');
        if (*number < 0) name.insert(0, "-");
    }
    return std::string(prefix) + name;
}
}  // namespace

Data::Data(CsvRow row) {
    if (row.size() < 7) throw std::runtime_error("a row needs seven cells");
    TitleId = KeyOf(row[1], "ErrorHeader_", row[0]);
    BodyId = KeyOf(row[2], "Error_", row[0]);
    IsDisplayContact = NeedInt(row[3]) == 1;
    MainButton = ToButton(row[4]);
    SubButton = ToButton(row[5]);
    PanelDepth = NeedInt(row[6]);
    // Setup disables closing by the fade button, so a row without buttons would leave the player
    // stuck. An unknown button number counts as none here.
    if (MainButton == ButtonType::NONE && SubButton == ButtonType::NONE)
        throw std::runtime_error("a dialog needs a way out");
}

void Dialog::Initialize() {
    dataList.clear();
    defaultData.reset();
    auto* const text = engine::LoadResource<engine::TextAsset>("CSV/error_dialog");
    if (!text) return engine::LogError("there is no table of error dialogs");
    std::string rows = text->text;
    CsvReader reader(rows, true);
    for (int line = 0;; ++line) try {
            if (!reader.Next()) return;
            if (line == 0) continue;  // skip the names of the columns
            std::string const id(reader.Row()[0]);
            Data data(reader.Row());
            // The default row doesn't enter dataList, so FindData returns null for its id. If an
            // id occurs twice, the later row wins.
            if (id == Data::DEFAULT_ID)
                defaultData = std::move(data);
            else
                dataList.insert_or_assign(id, std::move(data));
        } catch (const std::exception& problem) {
            engine::LogError("CSV/error_dialog, row " + std::to_string(line) + ": " + problem.what());
        }
}

const Data* Dialog::FindData(std::string_view errorId) {
    auto const at = dataList.find(errorId);
    return at == dataList.end() ? nullptr : &at->second;
}

// Looks the row up by errorId but puts value into the text, so Create can replace the shown id
// without changing which text is chosen.
static void ShowText(DialogBase& dialog, std::string_view errorId, std::string_view value) {
    auto const* data = Dialog::FindData(errorId);
    if (!data && defaultData) data = &*defaultData;
    dialog.SetText(SystemText::Current().Get(data ? std::string_view(data->BodyId) : "Error_0012", {value}));
}

void Dialog::Setup(DialogBase& dialog, std::string_view errorId) {
    auto const* data = FindData(errorId);
    if (!data && defaultData) data = &*defaultData;
    dialog.SetSize(DialogSize::M);
    dialog.SetTitleLabel(SystemText::Current().Get(data ? std::string_view(data->TitleId) : "ErrorHeader_0012"));
    ShowText(dialog, errorId, errorId);
    dialog.SetVisibleContactButton(data && data->IsDisplayContact, std::string(errorId));
    dialog.SetButtonLayout(DialogButtonLayout::NONE);
    if (data) {
        // The last button that is really added gets isReflect true: the main button if there is no
        // sub button, otherwise the sub button. AddButtonToDialog ignores NONE, so a row with only
        // a sub button works as well.
        AddButtonToDialog(dialog, data->MainButton, data->SubButton == Data::ButtonType::NONE);
        AddButtonToDialog(dialog, data->SubButton, true);
    } else {
        AddButtonToDialog(dialog, Data::ButtonType::OK, true);
    }
    dialog.SetFadeButtonEnabled(false);
    dialog.SetTier(DialogTier::Failure);
    if (data) dialog.SetPanelDepth(data->PanelDepth);
    dialog.SetPanelSortingOrder(SORTING_ORDER);
}

DialogBase* Dialog::Create(std::string_view errorId, const std::optional<std::string>& value) {
    auto* const host = UiHost::Find();
    auto* const dialog = host ? host->CreateDialogClose(true) : nullptr;
    if (!dialog) return nullptr;
    Setup(*dialog, errorId);
    // Setup has already written the id into the text. Only the text is replaced; the title and the
    // contact button still go by errorId.
    if (value) ShowText(*dialog, errorId, *value);
    // Comes after the null check, so the web page stays open if no dialog could be created.
    if (auto& close = DialogActions::Get().closeWebPage) close();
    return dialog;
}

void Dialog::Surely(std::function<void()> open) {
    auto* const host = UiHost::Find();
    // Without a host, open runs at once, and a Create inside it then returns null.
    if (host && host->IsNoAvailMemory())
        host->onAvailMemory.Once(std::move(open));
    else
        open();
}

void Dialog::AddButtonToDialog(DialogBase& dialog, Data::ButtonType type, bool isReflect) {
    using enum DialogBase::ButtonType;
    // Indexed by Data::ButtonType, so the order must follow that enum: リトライ is 2 and finds Retry.
    // The first entry only fills the place of NONE, which the check below excludes.
    static constexpr DialogBase::ButtonType kinds[] = {
        OK, OK, Retry, BackToTitle, BackToHome, QuitApplication, VersionUp, RecommendedList};
    if (type > Data::ButtonType::NONE && type < Data::ButtonType::MAX) dialog.AddButton(kinds[int(type)], isReflect);
}
}  // namespace quivel::ErrorDialog
