// The rule of a gathering: set by its owner, and shown to everybody.
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "net/requests/gathering/gathering_info.h"
#include "screens/people/user_plate.h"

namespace quivel {
class DialogBase;

// All that he can choose. But for the time it begins with his last choices.
struct GatheringCreateDialog {
    using OnDecide = std::function<void(const GatheringRule&)>;
    static void Open(OnDecide);
    static DateTime DefaultStartTime(DateTime now);  // the first quarter of an hour that is 16 minutes ahead
};

// When the battles begin: one of the next days, an hour, a quarter of it.
struct GatheringStartTimeSelectDialog {
    static std::vector<DateTime> Days(DateTime now);  // each at its noon; clocks may be changed in between
    static DialogBase* Create(DateTime defaultTime, std::function<void(DateTime)> onDecide);
};

// A layout places the parts that it wants.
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

// What its owner can do about it while it goes on.
struct GatheringSettingDialog {
    static void Create(const GatheringInfo&);
};
}  // namespace quivel
