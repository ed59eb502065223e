// Opens the support page in the browser. The player chooses which information about the device is sent.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
class DialogBase;

class DialogSupport : public engine::Component {
public:
    enum class Info { UserId, AppVersion, OsVersion, Device };
    static constexpr std::string_view CHECK_ON = "btn_check_on", CHECK_OFF = "btn_check_off";
    std::optional<std::string> ErrorCode;

    static DialogBase* Create(std::string errorCode);  // null while a blocking error is open
    bool IsChecked(Info) const;
    std::string GetUrl() const;

    void Start() override;
    void Fields(engine::Binder& b) override { b("_table", _table); }

private:
    void Toggle(std::size_t row);
    engine::Ref<engine::Table> _table;
    std::vector<engine::Ref<engine::Button>> _items;
};
}  // namespace quivel
