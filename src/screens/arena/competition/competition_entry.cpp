// The competition's menu at home: rules and dates, the player's standing, and the entry button. The first battles are
// free.
#include "game/formats/format_behavior.h"
#include "game/ui/ui_manager.h"
#include "net/requests/arena/competition_tasks.h"
#include "screens/arena/competition/competition_way.h"
#include "screens/arena/entry/event_entry.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
class CompetitionEntry : public EventEntry {
public:
    void UpdateMenu() override {
        EventEntry::UpdateMenu();
        auto const& now = CompetitionNow();
        shown_ = SeenNow();
        if (!now.IsCompetitionPeriod) return;
        _nameLabel->ShowPlain(now.CompetitionName);
        _formatLabel->text =
            Text("Colosseum_0054", {FormatBehaviorManager::GetFormatName(now.DeckFormat)}) + Text("Colosseum_0093");
        bool const isHeld = now.isJoin || (now.IsEntryTimeEnd() && now.FreebieChallengeCount >= 1 && !now.IsEntry);
        _periodLabel->text = isHeld ? Text("Competition_0029") + "  " + now.NowRoundTimeText
                                    : Text("Competition_0028") + "  " + now.EntryTimeText;

        auto const& [text, isEnabled, isBright] = StatusNow();
        _ownStatusLabel->text = text;
        _ownStatusLabel->alpha = isBright ? 1 : GreyAlpha;
        bool const isFree = now.IsFreeBattleCompetition(), isNew = !now.isJoin && isEnabled;
        _retryNumberLabel->text = isNew ? Text("Competition_0024") : "";
        HeadLineObject->gameObject().SetActive(isNew && !isFree);
        entryCaption_->text = Text(isFree ? "Competition_0065" : "Competition_0012");
        resumeCaption_->text = Text(now.EntryStatus == Status::NotChallenge ? "Arena_0034" : "Arena_0024");
        if (!isEnabled) UIManager::SetObjectToGrey((now.isJoin ? ButtonResume : ButtonEntry)->gameObject(), true);
    }
    void Update() override {  // the time for entries may end, and dialogs may change the run
        if (shown_ != SeenNow()) UpdateMenu();
    }
    void Fields(engine::Binder& b) override {
        EventEntry::Fields(b);
        b("nameLabel", _nameLabel), b("resumeCaption", resumeCaption_);
    }

private:
    using Status = ArenaCompetition::EntryStatusType;
    using Freebie = ArenaCompetition::FreebieStatusType;
    static constexpr float GreyAlpha = 0.5f;
    struct OwnStatus {
        std::string text;
        bool isEnabled = true, isBright = true;  // isEnabled: the button; isBright: its text
    };
    static OwnStatus StatusNow() {
        auto const& now = CompetitionNow();
        int const runs = now.RestChallangeCount;
        bool const isOver = now.IsCompetitionComplete();
        if (!now.isJoin && now.IsEntryTimeEnd()) return {Text("Competition_0075"), false};
        if (!now.isJoin && !isOver) return {Text("Competition_0063", {now.MaxFreebieChallengeCount})};
        if (now.IsChampion) return {Text("Colosseum_0038", {engine::Label::Plain(now.CompetitionName)}), now.isJoin};
        if (!runs) return {Text(isOver ? "Competition_0026" : "Colosseum_0051"), now.isJoin, isOver};
        if (now.FreebieStatus == Freebie::InFreeBattle) return {Text("Competition_0072", {now.FreebieChallengeCount})};
        if (now.FreebieStatus == Freebie::CanPermanentEntry) return {Text("Competition_0073", {runs})};
        return {Text("Colosseum_0050", {runs}), true, now.EntryStatus <= Status::NotChallenge};
    }
    static std::pair<Status, bool> SeenNow() {
        return {CompetitionNow().EntryStatus, CompetitionNow().IsEntryTimeEnd()};
    }

    const ArenaEntry& Entry() const override { return entry_; }
    void OpenDetail() override { OpenCompetitionDetail(); }
    void OnEntry() override {
        if (!CompetitionNow().IsFreeBattleCompetition()) return AskHowToEnter(CompetitionFee());
        EnterFree(CompetitionEntryTask(eARENA_PAY::Crystal), GoOnInCompetition);  // the server charges nothing for it
    }
    ArenaEntry const entry_ = [] {
        auto entry = CompetitionFee();
        entry.GoOn = GoOnInCompetition;
        return entry;
    }();
    engine::Ref<engine::Label> _nameLabel, resumeCaption_;
    std::pair<Status, bool> shown_;
};
}  // namespace
const engine::ComponentType& CompetitionEntryType() { return engine::TypeOf<CompetitionEntry>(); }
}  // namespace quivel
