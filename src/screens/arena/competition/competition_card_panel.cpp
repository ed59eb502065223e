// The competition's large card at home: whether it can still be entered, and its remaining time, which counts down.
#include "screens/arena/competition/competition_way.h"
#include "screens/home/footer.h"
#include "screens/home/tabs/card_panel.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
class CompetitionCardPanel : public MyPageCardPanel {
public:
    void CheckMaintenanceType() override {
        MyPageCardPanel::CheckMaintenanceType();
        _infoRoot->SetActive(CompetitionNow().IsCompetitionPeriod &&
                             !Data::IsMaintenance(NetworkDefine::COMPETITION_ALL));
    }
    void OnEnable() override { minute_ = 0; }
    void Update() override {
        auto const& now = CompetitionNow();
        if (!now.IsCompetitionPeriod || !now.Remaining) return;
        auto const minute = std::int64_t(now.Remaining->NowUnixTime()) / 60;
        if (std::exchange(minute_, minute) == minute && isEntry_ == now.isJoin) return;
        isEntry_ = now.isJoin;
        PanelImageUpdate(now);
    }
    void Fields(engine::Binder& b) override {
        MyPageCardPanel::Fields(b);
        b("competitionInfo", _infoRoot), b("competitionName", _nameLabel), b("competitionStage", _infoTitleLabel);
        b("competitionUntil", _infoNextTimeLabel), b("competitionTime", _infoTimeLabel);
        b("competitionBadge", _competitionBadge);
    }

private:
    void PanelImageUpdate(const ArenaCompetition& now) {
        using enum ArenaCompetition::FreebieStatusType;
        bool const isOpen = !now.isJoin && !now.IsCompetitionComplete() && !now.IsEntryTimeEnd();
        auto const [title, until] =
            isOpen                                   ? std::pair{"Competition_0064", "Competition_0070"}
            : !now.isJoin                            ? std::pair{"Competition_0010", "Competition_0049"}
            : now.FreebieStatus == InFreeBattle      ? std::pair{"Competition_0071", "Competition_0070"}
            : now.FreebieStatus == CanPermanentEntry ? std::pair{"Competition_0009", "Competition_0048"}
                                                     : std::pair{"Competition_0010", "Competition_0049"};
        _nameLabel->ShowPlain(now.CompetitionName);
        _infoTitleLabel->text = Text(title);
        _infoNextTimeLabel->text = Text(until);
        auto const& end = isOpen ? *now.EntryRemaining : *now.Remaining;
        _infoTimeLabel->text = end.Second() > 0 ? end.GetShowText("Colosseum_0058", "Colosseum_0057", "Colosseum_0044")
                                                : Text("Colosseum_0058", {0});
        _competitionBadge->SetActive(now.IsCompetitionBadge());
        if (auto* const footer = dynamic_cast<Footer*>(UIManager::GetInstance()->Footer())) footer->UpdateBadges();
    }
    engine::Ref<engine::GameObject> _infoRoot, _competitionBadge;
    engine::Ref<engine::Label> _infoTitleLabel, _infoNextTimeLabel, _infoTimeLabel, _nameLabel;
    std::int64_t minute_ = 0;  // the minute last shown
    bool isEntry_ = false;
};
}  // namespace
const engine::ComponentType& CompetitionCardPanelType() { return engine::TypeOf<CompetitionCardPanel>(); }
}  // namespace quivel
