/*
 * Lists the components and templates of the settings screens by name, each with the type that
 * belongs to it.
 */
#include "screens/rows.h"

#include "screens/settings/battle_stage_choice.h"
#include "screens/settings/option_setting_window.h"
#include "screens/settings/setting_first_battle.h"
#include "screens/settings/switch_language.h"

namespace quivel {
ScreenRows SettingsRows() {
    using engine::TypeOf;
    // The component of the first-battle settings is defined inside its source file, so a function
    // has to supply its type; the other types come from headers.
    return {.components = {{"BattleStageChoiceObject", &TypeOf<BattleStageChoiceObject>()},
                           {"BattleStageChoiceWindow", &TypeOf<BattleStageChoiceWindow>()},
                           {"OptionSettingWindow", &TypeOf<OptionSettingWindow>()},
                           {"SwitchLanguage", &TypeOf<SwitchLanguage>()}},
            .templates = {{"UI/Common/_firstSettingOriginal", &SettingFirstBattleType()},
                          {"UI/Common/_optionSettingPrefab", &TypeOf<OptionSettingWindow>()},
                          {"UI/Common/_switchLanguageOriginal", &TypeOf<SwitchLanguage>()}}};
}
}  // namespace quivel
