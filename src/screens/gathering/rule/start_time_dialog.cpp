/*
 * Lets the player pick a start time with drums for day, hour and minute, plus a drum for the half
 * of the day in English. Show turns a time into drum positions, and SelectTime turns the positions
 * back into a time, so the two must use the same order of entries. Create connects them to a
 * dialog.
 */
#include <array>

#include "framework/custom_preference.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/ui/ui_host.h"
#include "game/widgets/convert_time.h"
#include "masterdata/player_static_data.h"
#include "screens/gathering/rule/rule_dialogs.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
static constexpr int DAY_SELECT_LIMIT = 5, MINUTE_SELECT_INTERVAL = 15;

class StartTimeDrums : public engine::Component {
public:
    // Moves the group of drums to the left when the additional drum for the half of the day is
    // shown.
    static constexpr engine::Vec3 ENG_ROOT_POSITION{-65, 0, 0};
    void Show(DateTime now, DateTime preselected);
    DateTime SelectTime() const;
    void Fields(engine::Binder& b) override {
        b("day", day_), b("hour", hour_), b("minute", minute_), b("half", half_);
        b("halfRoot", halfRoot_), b("drums", root_);
    }

private:
    // AM and PM are only used in English.
    static bool IsEnableAmPmSelect() { return CustomPreference::GetTextLanguage() == "Eng"; }
    int SelectHour() const;
    engine::Ref<UtilityDrumrollScroll> day_, hour_, minute_, half_;
    engine::Ref<engine::GameObject> halfRoot_, root_;
    // Has the same order as the day drum, so the drum's index picks the day. Show appends to it
    // and is meant to run once per instance.
    std::vector<DateFields> days_;
};

void StartTimeDrums::Show(DateTime now, DateTime preselected) {
    auto const wanted = ToLocal(preselected);
    std::vector<std::string> days, hours, minutes;
    int chosenDay = 0;
    for (auto const day : GatheringStartTimeSelectDialog::Days(now)) {
        auto const& fields = days_.emplace_back(ToLocal(day));
        // The size before push_back is this day's index. If no day matches, the first one stays
        // chosen.
        if (fields.year == wanted.year && fields.month == wanted.month && fields.day == wanted.day)
            chosenDay = int(days.size());
        days.push_back(ConvertTime::ToLocal(day, ConvertTime::FORMAT::DATE_LONG));
    }
    bool const isHalved = IsEnableAmPmSelect();
    for (int hour = isHalved ? 1 : 0; hour < (isHalved ? 13 : 24); ++hour) hours.push_back(TwoDigits(hour));
    for (int minute = 0; minute < 60; minute += MINUTE_SELECT_INTERVAL) minutes.push_back(TwoDigits(minute));
    ShowTexts(*day_, std::move(days), chosenDay, {});
    // With halves the drum runs from 01 to 12. Hour 0 gives 11 % 12 = 11, the entry 12; hour 13
    // gives 24 % 12 = 0, the entry 01.
    ShowTexts(*hour_, std::move(hours), isHalved ? (wanted.hour + 11) % 12 : wanted.hour, {});
    // 45 gives index 3; a minute between quarters, such as 50, falls back to index 0.
    ShowTexts(*minute_, std::move(minutes),
              wanted.minute % MINUTE_SELECT_INTERVAL ? 0 : wanted.minute / MINUTE_SELECT_INTERVAL, {});
    halfRoot_->SetActive(isHalved);
    if (!isHalved) return;
    root_->SetLocalPosition(ENG_ROOT_POSITION);
    ShowTexts(*half_, {Text("System_0059"), Text("System_0060")}, wanted.hour / 12, {});
}
int StartTimeDrums::SelectHour() const {
    if (!IsEnableAmPmSelect()) return hour_->CurrentIndex();
    // Reverses the formula in Show: index 11 in the first half gives 12 % 12 = 0, in the second
    // half 0 + 12 = 12.
    return (hour_->CurrentIndex() + 1) % 12 + 12 * half_->CurrentIndex();
}
DateTime StartTimeDrums::SelectTime() const {
    // A copy of the day's fields, whose noon is replaced by the chosen hour and minute.
    auto time = days_[std::size_t(day_->CurrentIndex())];
    time.hour = SelectHour();
    time.minute = minute_->CurrentIndex() * MINUTE_SELECT_INTERVAL;
    time.second = 0;
    return FromLocal(time);
}

std::vector<DateTime> GatheringStartTimeSelectDialog::Days(DateTime now) {
    // Looks 15 minutes ahead so that the first day still has a quarter to offer: at 23:50 the list
    // begins with tomorrow.
    auto const first = ToLocal(now + std::chrono::minutes(MINUTE_SELECT_INTERVAL));
    std::vector<DateTime> days;
    // The day can run past the end of the month, as in 30 + 4 = 34, so this relies on FromLocal to
    // carry it over.
    for (int i = 0; i < DAY_SELECT_LIMIT; ++i) days.push_back(FromLocal({first.year, first.month, first.day + i, 12}));
    return days;
}
DialogBase* GatheringStartTimeSelectDialog::Create(DateTime defaultTime, std::function<void(DateTime)> onDecide) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("MyPage_0082"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    auto& drums = FillDialog<StartTimeDrums>(*dialog, "UI/Gathering/StartTime");
    drums.Show(PlayerStaticData::UserTime.GetNowTime(), defaultTime);
    // The drums are read at the push of the button. They are held by reference, so the handler
    // must not outlive the dialog's content.
    dialog->onPushButton1.Set([&drums, onDecide = std::move(onDecide)] { onDecide(drums.SelectTime()); });
    return dialog;
}
const engine::ComponentType& GatheringStartTimeType() { return engine::TypeOf<StartTimeDrums>(); }
}  // namespace quivel
