// The two modes in the arena's first menu: drafted decks, and decks built from opened packs.
#include "game/ui/ui_host.h"
#include "masterdata/network_define.h"
#include "net/requests/arena/arena_tasks.h"
#include "screens/arena/entry/arena_entry_base.h"
#include "screens/arena/sealed/sealed_moves.h"

namespace quivel {
static void GoTo(ViewScene scene) {
    ChangeViewSceneParam how;
    how.IsUpdateFooterMenuTexture = true;
    UiHost::Get().ChangeViewScene(scene, std::move(how));
}
static const ArenaEntry& EntryOf(std::string_view mode) {
    using Define = NetworkDefine;
    static const ArenaEntry twoPick{
        .title = "Dia_Arena_001_Title",
        .info = "TwoPick_Entry_0001",
        .instruction = "Arena_0035",
        .name = "Arena_0042",
        .resume = {"TwoPick_Resume_0001", "TwoPick_Resume_0002", "TwoPick_Resume_0003"},
        .Data = [] { return Data::ArenaData->TwoPickData ? &*Data::ArenaData->TwoPickData : nullptr; },
        .Pay = [](eARENA_PAY way) -> TaskPtr { return TwoPickEntryTask(way); },
        .GoOn = [] { GoTo(ViewScene::TwoPick); },
        .screen = ViewScene::TwoPick,
        .maintenanceTypes = {Define::ARENA_TWOPICK_MAINTENANCE}};
    static const ArenaEntry sealed{.title = "Sealed_Entry_0001",
                                   .info = "Sealed_Entry_0002",
                                   .instruction = "Sealed_Entry_0003",
                                   .name = "Sealed_Entry_0001",
                                   .confirmTitle = "Sealed_Entry_0001",
                                   .resume = {"Sealed_Resume_0001", "Sealed_Resume_0002", "Sealed_Resume_0003"},
                                   .Data =
                                       [] {
                                           auto const& told = Data::ArenaData->SealedMyPageResponseData;
                                           return told ? &told->EntryData : nullptr;
                                       },
                                   .Pay = [](eARENA_PAY way) -> TaskPtr { return SealedEntryTask(way); },
                                   .GoOn = [] { GoTo(ViewScene::Sealed); },
                                   .screen = ViewScene::Sealed,
                                   .rates = WebViewHelper::WebViewType::SEALED_GACHARATE,
                                   .ShowDetail = ShowSealedPacks,
                                   .PriceNote = SealedPackNote,
                                   .maintenanceTypes = {Define::ARENA_SEALED_MAINTENANCE}};
    return mode == "sealed" ? sealed : twoPick;
}

namespace {
class ChallengeEntry : public ArenaEntryBase {
public:
    void Fields(engine::Binder& b) override {
        ArenaEntryBase::Fields(b);
        b("mode", mode_);
    }

private:
    const ArenaEntry& Entry() const override { return EntryOf(mode_); }
    std::string mode_;  // "two_pick" or "sealed"
};
}  // namespace
const engine::ComponentType& ChallengeEntryType() { return engine::TypeOf<ChallengeEntry>(); }
}  // namespace quivel
