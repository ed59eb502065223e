// Errors that servers and the program name by an id: the table "CSV/error_dialog" says what their dialogs show and
// which buttons lead on from them.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "dialog_base.h"
#include "framework/data/csv.h"

namespace quivel::ErrorDialog {
struct Data {
    enum class ButtonType {
        NONE,
        OK,
        リトライ,
        タイトルへ戻る,
        ホームへ戻る,
        アプリ終了,
        バージョンアップ,
        推奨端末一覧,
        MAX
    };
    static constexpr std::string_view DEFAULT_ID = "DEFAULT", TIMEOUT = "TIMEOUT", TIMEOUT_NORETRY = "TIMEOUT_NORETRY",
                                      COMMUNICATION = "COMMUNICATION", SERVER_FULL = "SERVER_FULL",
                                      WEBVIEW_OPEN_FAIL = "WEBVIEW_OPEN_FAIL", RES_VERSION_UP = "RES_VERSION_UP",
                                      URGENCY_MAINTENANCE = "URGENCY_MAINTENANCE", NO_LONGER_ON_SALE = "4305",
                                      SOCIAL_SERVICE_NO_RESPONSE = "SOCIAL_SERVICE_NO_RESPONSE";
    explicit Data(CsvRow);  // throws for a row that makes no sense
    std::string TitleId, BodyId;
    bool IsDisplayContact = false;
    ButtonType MainButton = ButtonType::NONE, SubButton = ButtonType::NONE;
    int PanelDepth = 0;
};

struct Dialog {
    static constexpr int SORTING_ORDER = 2;
    static void Initialize();  // reads the table, again if need be
    // None without a row of its own. The row stays until the table is read again.
    static const Data* FindData(std::string_view errorId);
    static const Data* FindData(int errorId) { return FindData(std::to_string(errorId)); }
    // Above everything else, and only its buttons close it. value: what the text names in place of the id. None while a
    // blocking error is up.
    static DialogBase* Create(std::string_view errorId, const std::optional<std::string>& value = {});
    static DialogBase* Create(int errorId, const std::optional<std::string>& value = {}) {
        return Create(std::to_string(errorId), value);
    }
    // What nobody may miss opens at once, or after the answer to such an error.
    static void Surely(std::function<void()> open);
    static void Setup(DialogBase& dialog, std::string_view errorId);
    static void AddButtonToDialog(DialogBase& dialog, Data::ButtonType type, bool isReflect);
};
}  // namespace quivel::ErrorDialog
