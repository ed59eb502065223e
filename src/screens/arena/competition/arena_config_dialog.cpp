// Settings for drafts and sealed decks: the sleeves, and whether premium cards are animated. The server stores them.
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/pickers/filtering_sleeve_selection.h"
#include "game/pickers/picker_dialogs.h"
#include "game/settings/setting_items.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/arena/arena_data.h"
#include "net/requests/arena/challenge_tasks.h"
#include "screens/arena/competition/challenge_dialogs.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
using engine::Ref;
using Config = LoadDetail::ChallengeConfig;
using SleeveId = std::int64_t;

Config& Kept() { return Data::Load->data->challengeConfig; }
std::string SleeveFile(SleeveId id, bool isFetch) {
    return GetAssetTypePath(std::to_string(GameAssets::GetExistingSleeveId(id)), AssetLoadPathType::SleeveTexture,
                            isFetch);
}
// The request may outlast the dialog. If the server refuses, the old settings stay.
void Send(const Config& wanted, std::function<void()> refused, std::function<void()> done) {
    auto const task =
        ArenaConfigUpdateTask(wanted.IsUseTwoPickPremiumCard, wanted.TwoPickSleeveId, wanted.SealedSleeveId);
    auto const back = [refused = std::move(refused)](auto&&...) {
        if (refused) refused();
    };
    UiHost::Get().Run(NetworkManager::Connect(
        task,
        [wanted, done = std::move(done)](auto) {
            if (Data::Load->data) Kept() = wanted;
            if (done) done();
        },
        back, back));
}

class ArenaConfigDialog : public engine::Component {  // "UI/layoutParts/Arena/Config"
public:
    void Initialize() {
        BuildSleeves();
        for (auto& mode : {&twoPick_, &sealed_}) {
            mode->button->onClick.Set([this, mode] { ChangeSleeve(*mode); });
            ShowSleeve(*mode);
        }
        auto& toggle = *_usePremiumCardToggleTwoPick;
        toggle.Init();
        toggle.SetTitleLabel(Text("Arena_Config_Premium"));
        toggle.SetActive_StateText(false);
        toggle.SetValue(Kept().IsUseTwoPickPremiumCard, true);
        auto const& run = Data::ArenaData->TwoPickData;
        if (run && run->isJoin) toggle.SetToggleLooks(false);  // the cards of a run under way don't change
    }
    void Final() {
        auto wanted = Kept();
        wanted.IsUseTwoPickPremiumCard = _usePremiumCardToggleTwoPick->GetValue();
        if (wanted.IsUseTwoPickPremiumCard != Kept().IsUseTwoPickPremiumCard) Send(wanted, {}, {});
    }
    void Fields(engine::Binder& b) override {
        b("twoPickSleeve", twoPick_.picture), b("twoPickButton", twoPick_.button);
        b("sealedSleeve", sealed_.picture), b("sealedButton", sealed_.button);
        b("premium", _usePremiumCardToggleTwoPick), b("sleeveSelection", _sleeveSelection);
    }

private:
    struct Mode {
        explicit Mode(SleeveId Config::*sleeve) : sleeve(sleeve) {}
        Mode(const Mode& other) : Mode(other.sleeve) {}  // each copy of the dialog loads its own pictures
        SleeveId Config::*sleeve;
        Ref<engine::Picture> picture;
        Ref<engine::Button> button;
        AssetGroup file;
    };
    void ShowSleeve(Mode& mode) {
        auto const id = Kept().*mode.sleeve;
        mode.file.Load({SleeveFile(id, false)}, [picture = mode.picture, id] {
            if (picture) picture->mainTexture = GameAssets::Load<engine::Texture>(SleeveFile(id, true));
        });
    }
    void BuildSleeves() {
        _sleeveSelection->Initialize();
        auto const& master = *Master::Current();
        for (auto const& [id, category] : master.SleeveCategoryIdDic) _sleeveSelection->AddSeries(id, category.Name);
        for (auto const* sleeve : master.SleeveMgr.GetAcquiredList())
            _sleeveSelection->AddItem(
                {._key = std::to_string(sleeve->Id),
                 ._series = sleeve->CategoryId,
                 ._loadTexturePaths = {SleeveFile(sleeve->Id, false)},
                 ._fetchTexturePath = SleeveFile(sleeve->Id, true),
                 ._name = sleeve->Name,
                 ._isNewFunc = [id = sleeve->Id] { return Master::Current()->SleeveMgr.Get(id)->IsNew; },
                 ._onDisplayAction = [id = sleeve->Id] { Master::Current()->SleeveMgr.UnsetNew(id); }});
    }
    void ChangeSleeve(Mode& mode) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        _sleeveSelection->SelectItemWithKey(std::to_string(Kept().*mode.sleeve));
        auto* const dialog = CreateFilteringImageSelectionDialog(*_sleeveSelection, "Card_0146");
        if (!dialog) return;
        dialog->onPushButton1.Set([self = Ref(*this), &mode] {
            auto const id = self ? ParseNumber<SleeveId>(self->_sleeveSelection->GetSelectedItemKey()) : std::nullopt;
            if (!id || *id == Kept().*mode.sleeve) return;
            auto wanted = Kept();
            wanted.*mode.sleeve = *id;
            Send(wanted, {}, [self, &mode] {
                if (self) self->ShowSleeve(mode);
            });
        });
    }
    Mode twoPick_{&Config::TwoPickSleeveId}, sealed_{&Config::SealedSleeveId};
    Ref<Dialog::Setting::ItemToggle> _usePremiumCardToggleTwoPick;
    Ref<FilteringSleeveSelection> _sleeveSelection;
};
}  // namespace
const engine::ComponentType& ArenaConfigDialogType() { return engine::TypeOf<ArenaConfigDialog>(); }

void OpenArenaConfig() {
    auto* const dialog = Data::Load->data ? UiHost::Get().CreateDialogClose() : nullptr;
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Colosseum_0120"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    auto& content = FillDialog<ArenaConfigDialog>(*dialog, "UI/layoutParts/Arena/Config");
    content.Initialize();
    dialog->OnClose.Add([content = Ref(content)] {
        if (content) content->Final();
    });
}
}  // namespace quivel
