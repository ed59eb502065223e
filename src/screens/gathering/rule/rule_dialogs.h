// Dialogs for the rules of a gathering: its owner sets them, and everybody can read them.
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "net/requests/gathering/gathering_info.h"
#include "screens/people/user_plate.h"

namespace quivel {
class DialogBase;

// All settings of a new gathering. They start with the player's last choices, except for the time.
struct GatheringCreateDialog {
    using OnDecide = std::function<void(const GatheringRule&)>;
    static void Open(OnDecide);
    static DateTime DefaultStartTime(DateTime now);  // the first quarter of an hour that is at least 16 minutes ahead
};

// Chooses when the battles begin: one of the next days, the hour and the quarter of an hour.
struct GatheringStartTimeSelectDialog {
    static std::vector<DateTime> Days(DateTime now);  // each day at noon, because of clock changes
    static DialogBase* Create(DateTime defaultTime, std::function<void(DateTime)> onDecide);
};

// Shows the rules. A layout binds only the parts that it needs.
class GatheringRuleView : public engine::Component {
public:
    void SetGatheringInfo(const GatheringInfo&);
    void SetRule(const GatheringRule&, int memberCount);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _baseType, _baseRule, _memberCount, _ownerName, _ownerIsEntryBattle, _ownerWatchBattle,
        _timeTitle, _startTime, _endTime, _battlePeriodLabel, _battlePeriodLabelSingleLine, _isDeckEntryLabel, _id;
    engine::Ref<engine::GameObject> _isDeckEntryRoot;
    engine::Ref<UserPlateBase> _ownerPlate;
    AssetGroup files_;
};

// What the owner can change after the gathering was created.
struct GatheringSettingDialog {
    static void Create(const GatheringInfo&);
};
}  // namespace quivel
