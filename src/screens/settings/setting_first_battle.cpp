/*
 * Sets three graphics settings to suit the device and lets the player change them in a dialog. One
 * table serves both: ChooseForDevice() and the rows of the dialog go through
 * GraphicsSetting::Set(), so a value is stored and applied in the same way whoever picks it.
 * Create() fills the dialog with a template, whose component connects the rows when it starts.
 */
#include "screens/settings/setting_first_battle.h"

#include "framework/boot/quality_manager.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/settings/setting_items.h"
#include "game/ui/ui_host.h"
#include "screens/settings/option_setting_window.h"
#include "screens/shared/texts.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;

// Only the fastest devices start with all settings on.
static bool IsFast() {
    return QualityManager::GetGPUQualityLevel() == GPUQualityLevel::Level_4 &&
           QualityManager::GetMemoryQualityLevel() == MemoryQualityLevel::Level_2;
}

struct GraphicsSetting {
    const char* text;
    bool isOnIfFast;
    decltype(Prefs::FRAMERATE) setting;
    void (*apply)(bool);
    void Set(bool isOn) const {
        // Stored first, so that apply can already read the new preference. Without apply, the
        // value is just stored; ShowFrames() makes a new frame rate count at once.
        Prefs::SetBool(setting, isOn);
        if (apply) apply(isOn);
    }
};
static constexpr GraphicsSetting graphicsSettings[] = {
    {"OtherConfig_0010", false, Prefs::SHOW_BATTLE_EFFECT, nullptr},
    {"OtherConfig_0031", true, Prefs::SHOW_LEADER_ANIMATION, nullptr},
    {"OtherConfig_0045", true, Prefs::FRAMERATE, ShowFrames}};

void SettingFirstBattle::ChooseForDevice() {
    for (auto const& setting : graphicsSettings) setting.Set(setting.isOnIfFast == IsFast());
}

class FirstBattleSettings : public engine::Component {  // "UI/Common/_firstSettingOriginal"
public:
    void Start() override {
        for (std::size_t i = 0; i < rows_.size(); ++i) {
            auto& row = *rows_[i];
            // Row i belongs to setting i, so the bound rows must be in the order of
            // graphicsSettings.
            auto const& setting = graphicsSettings[i];
            row.Init();
            row.SetTitleLabel(Text(setting.text));
            row.SetValue(Prefs::GetBool(setting.setting), true);
            // The setting is part of a static table, so the reference to it stays valid.
            row.AddChangeCallback([&row, &setting] { setting.Set(row.GetValue()); });
        }
    }
    void Fields(engine::Binder& b) override { b("row", rows_); }

private:
    std::array<engine::Ref<Dialog::Setting::ItemToggle>, std::size(graphicsSettings)> rows_;
};
const engine::ComponentType& SettingFirstBattleType() { return engine::TypeOf<FirstBattleSettings>(); }

engine::Ref<DialogBase> SettingFirstBattle::Create() {
    auto& host = UiHost::Get();
    auto* const dialog = host.CreateDialogClose();
    if (!dialog) return {};
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("OtherTop_0034"));
    dialog->SetTextActive(false);
    dialog->Fill(host.Template("_firstSettingOriginal"));
    dialog->SetFadeButtonEnabled(false);
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    dialog->ClickSe_Btn1 = SeType::SYS_BTN_DECIDE_TRANS;
    return dialog;
}
}  // namespace quivel
