// Everything players need to know before they enter a competition.
#include "game/formats/format_behavior.h"
#include "game/ui/ui_manager.h"
#include "screens/arena/competition/competition_way.h"
#include "screens/arena/entry/event_entry.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
class CompetitionDetail : public engine::Component {  // "UI/layoutParts/Arena/CompetitionDetail"
public:
    void Init(const ArenaCompetition& now) {
        _formatLabel->text =
            Text("Colosseum_0054", {FormatBehaviorManager::GetFormatName(now.DeckFormat)}) + Text("Colosseum_0093");
        _openPeriodTimeLabel->text = Text("Competition_0029") + " : " + now.NowRoundTimeText;
        _entryPeriodTimeLabel->text = Text("Competition_0028") + " : " + now.EntryTimeText;
        _maxNumLabel->text = Text("Competition_0023", {now.MaxBattleCount});
        _conditionLabel->text = Text("Colosseum_0104", {now.MaxLoseCount});
        _entryNum->text = Text("Colosseum_0088", {now.MaxEntryCount});
        _tryNum->text = Text("Competition_0042", {now.MaxChallengeCount});
        ShowCompetitionRewards(*_rewardRoot, "");
    }
    void Fields(engine::Binder& b) override {
        b("formatLabel", _formatLabel), b("openLabel", _openPeriodTimeLabel), b("entryLabel", _entryPeriodTimeLabel);
        b("battlesLabel", _maxNumLabel), b("conditionLabel", _conditionLabel), b("entriesLabel", _entryNum);
        b("runsLabel", _tryNum), b("rewardRoot", _rewardRoot);
    }

private:
    engine::Ref<engine::Label> _formatLabel, _openPeriodTimeLabel, _entryPeriodTimeLabel, _maxNumLabel, _conditionLabel,
        _entryNum, _tryNum;
    engine::Ref<engine::GameObject> _rewardRoot;
};
constexpr int COMPETITION_ANNOUNCE_ID_NOT_SET_ERROR_CODE = 5516;
}  // namespace
const engine::ComponentType& CompetitionDetailType() { return engine::TypeOf<CompetitionDetail>(); }

void OpenCompetitionDetail() {
    auto* const dialog = OpenEventDetail(CompetitionNow().AnnounceId, COMPETITION_ANNOUNCE_ID_NOT_SET_ERROR_CODE, [] {
        UIManager::GetInstance()->StartFirstTips({FirstTips::CompetitionVer2});
    });
    if (dialog) FillDialog<CompetitionDetail>(*dialog, "UI/layoutParts/Arena/CompetitionDetail").Init(CompetitionNow());
}
}  // namespace quivel
