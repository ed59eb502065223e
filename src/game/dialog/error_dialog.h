// Dialogs for errors, by id. Server and program use these ids. The table "CSV/error_dialog" has texts and buttons.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "dialog_base.h"
#include "framework/data/csv.h"

namespace quivel::ErrorDialog {
struct Data {
    // None, OK, retry, to the title, home, quit, update the game, recommended devices.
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
    explicit Data(CsvRow);  // throws if the row is invalid
    std::string TitleId, BodyId;
    bool IsDisplayContact = false;
    ButtonType MainButton = ButtonType::NONE, SubButton = ButtonType::NONE;
    int PanelDepth = 0;
};

struct Dialog {
    static constexpr int SORTING_ORDER = 2;
    static void Initialize();  // reads the table; can be called again
    // Returns null if the error isn't in the table. The row exists until the table is read again.
    static const Data* FindData(std::string_view errorId);
    static const Data* FindData(int errorId) { return FindData(std::to_string(errorId)); }
    // Opens above everything else, and only its buttons close it. value: replaces the id in the text. Returns null
    // while a blocking error is open.
    static DialogBase* Create(std::string_view errorId, const std::optional<std::string>& value = {});
    static DialogBase* Create(int errorId, const std::optional<std::string>& value = {}) {
        return Create(std::to_string(errorId), value);
    }
    // Opens an important dialog now or, if a blocking error is open, after the player has closed that.
    static void Surely(std::function<void()> open);
    static void Setup(DialogBase& dialog, std::string_view errorId);
    static void AddButtonToDialog(DialogBase& dialog, Data::ButtonType type, bool isReflect);
};
}  // namespace quivel::ErrorDialog
