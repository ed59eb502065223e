// The colosseum's menu at home: rules and dates, the player's standing, and the entry button. Entering the final is
// free.
#include "engine/core/templates.h"
#include "game/ui/ui_manager.h"
#include "masterdata/network_define.h"
#include "net/ask_server.h"
#include "net/requests/arena/colosseum_tasks.h"
#include "screens/arena/colosseum/colosseum_deck.h"
#include "screens/arena/colosseum/colosseum_detail.h"
#include "screens/arena/colosseum/colosseum_texts.h"
#include "screens/arena/entry/event_entry.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
// Refresh fetches the data and UpdateMenu draws it. Update draws again when the period's text
// changes, which can happen without a request from this menu. EventEntry handles paid entry
// through entry_, while OnEntry handles free entry here.
class ColosseumEntry : public EventEntry {
public:
    // The menu is updated before known is called, so the caller finds it current. If the menu is
    // gone by then, known is still called.
    void Refresh(std::function<void()> known) override {
        auto const show = [self = engine::Ref(*this), known = std::move(known)] {
            if (self) self->UpdateMenu();
            known();
        };
        AskServer(ColosseumEntryInfoTask(), show, {});
    }
    void UpdateMenu() override {
        // The base comes first, so that the colosseum's own labels and the greyed button are set
        // last.
        EventEntry::UpdateMenu();
        // Stored for the comparison in Update, which would otherwise redraw the menu in every
        // frame.
        shown_ = Now().NowRoundTimeText;
        InfoTextUpdate();
        EntryTextUpdate();
        if (Now().IsDeckDeleted) TellOfDeletedDeck();
    }
    void Update() override {  // the large card is updated when the next stage begins
        if (shown_ != Now().NowRoundTimeText) UpdateMenu();
    }
    void Fields(engine::Binder& b) override {
        EventEntry::Fields(b);
        b("entryStatusLabel", _entryStatusLabel), b("freeEntryIcon", _freeEntryIcon);
    }

private:
    static constexpr float FORMAT_LABEL_UP_Y = 49, FORMAT_LABEL_CENTER_Y = 14;
    static ArenaColosseum& Now() { return Data::ArenaData->ColosseumData; }
    // A player who has joined may go on regardless of the other flags. Anyone else needs IsRetry
    // and must have neither cleared the round nor tried the final: with IsRetry and IsClear both
    // set, entry is closed.
    static bool IsEntryPossible() {
        auto const& now = Now();
        return (now.IsRetry && !now.IsClear && !now.IsFinalRoundTry) || now.isJoin;
    }
    static bool IsFree() { return Now().IsFreeEntry || Now().IsFinalRound(); }

    const ArenaEntry& Entry() const override { return entry_; }
    void OpenDetail() override { OpenColosseumDetail(); }
    // A free entry skips the base's handling. It sends the same request as a paid one, with Free
    // as the way to pay, and goes on with the same GoOn.
    void OnEntry() override {
        if (!IsFree()) return EventEntry::OnEntry();
        EnterFree(entry_.Pay(eARENA_PAY::Free), entry_.GoOn);
    }
    void InfoTextUpdate() {
        auto const& now = Now();
        ColosseumTexts const texts(now);
        _formatLabel->text = Text("Colosseum_0054", {texts.RuleName()});
        // Between rounds the time stands for a coming stage, so the stage's name is put before it.
        auto const stage = now.IsRoundPeriod ? "" : texts.StageName(now.StageNo) + Text("Colosseum_0101");
        _periodLabel->text = stage + now.NowRoundTimeText;
        auto const status = texts.MenuStatus();
        _ownStatusLabel->text = status.empty() ? "" : texts.Golden(status);
        auto at = _formatLabel->gameObject().LocalPosition();
        // Without a status line below it, the rule's name moves from 49 down to 14.
        at.y = status.empty() ? FORMAT_LABEL_CENTER_Y : FORMAT_LABEL_UP_Y;
        _formatLabel->gameObject().SetLocalPosition(at);
    }
    void EntryTextUpdate() {
        auto const& now = Now();
        ColosseumTexts const texts(now);
        // There are three cases. A paid entry shows the headline, a free one a status text, and a
        // closed one the reason. An open final is free, so it shows Colosseum_0092 and the caption
        // Colosseum_0103.
        bool const isPossible = IsEntryPossible(), isPaid = isPossible && !IsFree();
        HeadLineObject->gameObject().SetActive(isPaid);
        _entryStatusLabel->gameObject().SetActive(!isPaid);
        _entryStatusLabel->text =
            !isPossible ? texts.WhyNoEntry() : Text(now.IsFinalRound() ? "Colosseum_0092" : "Colosseum_0026");
        _retryNumberLabel->text = now.IsRetry ? texts.TriesLeft() : "";
        // Hidden once the player has joined, as there is nothing left to pay for.
        _freeEntryIcon->SetActive(now.IsRoundPeriod && now.IsFreeEntry && !now.isJoin);
        entryCaption_->text = Text(isPossible && IsFree() ? "Colosseum_0103" : "Arena_0034");
        if (!isPossible) UIManager::SetObjectToGrey(ButtonEntry->gameObject(), true);
    }
    static void TellOfDeletedDeck() {
        // Cleared before the dialog opens, so that the next UpdateMenu doesn't report the same
        // deck again. This is why Now() isn't const here.
        Now().IsDeckDeleted = false;
        UiHost::Get().OpenDialog({.title = Text("Common_0021"),
                                  .text = Text(Now().IsTwoPickRule() ? "Colosseum_0102" : "Error_4403"),
                                  .isWrapText = true,
                                  .layout = DialogButtonLayout::OkBtn});
    }

    // The functions read Now() when they're called, so a request carries the round that is current
    // at the press. Data gives null outside the colosseum's period.
    ArenaEntry const entry_{
        .title = "Colosseum_0003",
        .info = "Colosseum_0002",
        .instruction = "Colosseum_0004",
        .name = "Colosseum_0006",
        .ticket = Item::ID_COLOSSEUM_TICKET,
        .Data = [] { return Now().IsColosseumPeriod ? &Now() : nullptr; },
        .Pay = [](eARENA_PAY way) -> TaskPtr { return ColosseumEntryTask(Now().ServerRoundId, way); },
        .GoOn =
            [self = engine::Ref(*this)] {
                // The menu may be gone after the request, but the player is taken on to the deck
                // or the run in either case.
                if (self) self->UpdateMenu();
                GoOnInColosseum();
            },
        .screen = ViewScene::Colosseum,
        .ShowDetail =
            [](engine::GameObject& place) {
                auto& boxes = engine::MakeTemplate("UI/layoutParts/Arena/Boxes", &place);
                // The boxes take on the layer of the place they're put in before they become
                // visible.
                boxes.SetLayer(place.layer, true);
                boxes.SetActive(true);
            },
        .maintenanceTypes = {NetworkDefine::COLOSSEUM}};
    engine::Ref<engine::Label> _entryStatusLabel;
    engine::Ref<engine::GameObject> _freeEntryIcon;
    std::string shown_;  // the time of the stage last shown
};
}  // namespace
const engine::ComponentType& ColosseumEntryType() { return engine::TypeOf<ColosseumEntry>(); }
}  // namespace quivel
