// Shows players without the premium pass what it would have brought so far: cards, sleeves and emblems one by one, and
// the rest as totals.
#include <algorithm>

#include "engine/core/templates.h"
#include "engine/ui/lists.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "game/widgets/simple_scroll_view.h"
#include "screens/battle_pass/dialogs.h"
#include "screens/battle_pass/reward_item.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::Ref;

// Gathers the rewards in two lists, in the order of the track, and joins them at the end: first
// those shown one by one, then the totals. The entries are copies, so adding up the numbers leaves
// `info` as it was.
static std::vector<BattlePassReward> RewardsReached(const BattlePassInfo& info) {
    std::vector<BattlePassReward> single, summed;
    for (auto const& reward : info.Rewards(BattlePassType::Premium)) {
        // Levels above the player's current one are left out, and so are rewards marked as
        // excluded.
        if (reward.RewardLevel > info.BattlePassGaugeInfo.CurrentLevel || reward.IsAppealExclusion) continue;
        auto const& goods = reward.UserGoodsData;
        using enum UserGoods::Type;
        bool const isSingle = goods.GoodsType == Card || goods.GoodsType == Sleeve || goods.GoodsType == Emblem;
        // Type and id must both match, as the same id may occur under another type.
        auto const same = std::ranges::find_if(summed, [&](const BattlePassReward& other) {
            return other.UserGoodsData.GoodsType == goods.GoodsType && other.UserGoodsData.Id == goods.Id;
        });
        // The first of its kind opens an entry, and later ones add to it: 100 and then 50 of the
        // same goods become one entry of 150. Cards, sleeves and emblems skip this, so the same
        // card twice stays two entries.
        if (!isSingle && same != summed.end())
            same->RewardNumber += reward.RewardNumber;
        else
            (isSingle ? single : summed).push_back(reward);
    }
    single.insert(single.end(), summed.begin(), summed.end());
    return single;
}

namespace {
constexpr std::size_t REWARD_GRID_COLUMN_SIZE = 4;

// One row of the reward grid, with up to four cells.
class ItemPlate : public engine::Component {
public:
    void SetData(std::span<const BattlePassReward> rewards, BattlePassCardPool& cards) {
        // The cells are made at the first call. Later calls find all four and fill them anew.
        while (items_.size() < REWARD_GRID_COLUMN_SIZE)
            items_.emplace_back(
                engine::AddChild(items->gameObject(), *itemOrigin).NeedComponent<BattlePassAppealRewardItem>());
        for (auto const& item : items_) item->GiveBack(cards);  // so that other rows can show these cards
        for (std::size_t i = 0; i < items_.size(); ++i) {
            // A last row may be short: with 2 rewards, cells 0 and 1 are shown, and 2 and 3 are
            // hidden.
            items_[i]->gameObject().SetActive(i < rewards.size());
            if (i < rewards.size()) items_[i]->SetReward(rewards[i].UserGoodsData, rewards[i].RewardNumber, cards);
        }
        items->Reposition();
    }
    void Fields(engine::Binder& b) override { b("items", items), b.Template("itemOrigin", itemOrigin); }

private:
    Ref<engine::Grid> items;
    Ref<engine::GameObject> itemOrigin;
    std::vector<Ref<BattlePassAppealRewardItem>> items_;
};

// The content of the dialog. Initalize works out the rewards and starts loading pictures and card
// faces. Show waits for both and only then builds the list, whose rows take their share of
// `rewards_`.
class AppealDialog : public engine::Component {
public:
    void Initalize(const BattlePassInfo& info) {
        rewards_ = RewardsReached(info);
        appealDescription->text = Text("BattlePass_0021", {info.BattlePassGaugeInfo.CurrentLevel});
        auto const poster = std::to_string(info.SeasonId) + "_premium_pass_appeal";
        // The path is built twice from the same name: with `false` for the list of files to load,
        // and with `true` below, for getting the loaded texture.
        std::vector<std::string> files{GetAssetTypePath(poster, AssetLoadPathType::BattlePass, false)};
        std::vector<int> ids;
        for (auto const& reward : rewards_) {
            // An id goes in once for each card reward, even if it repeats: a face can be in only
            // one place at a time, so two equal cards need two faces.
            if (reward.UserGoodsData.GoodsType == UserGoods::Type::Card) ids.push_back(int(reward.UserGoodsData.Id));
            // An empty path means that there is no picture to load for this reward.
            if (auto path = GetRewardResourcePath(reward.UserGoodsData, false); !path.empty())
                files.push_back(std::move(path));
        }
        appealPool->Initialize(std::move(ids));
        pictures_.Load(std::move(files));
        StartRoutine(Show(Ref(*this), GetAssetTypePath(poster, AssetLoadPathType::BattlePass, true)));
    }
    void Fields(engine::Binder& b) override {
        b("appealPoster", appealPoster), b("appealDescription", appealDescription), b("rewards", list);
        b("appealPool", appealPool);
    }

private:
    // Runs as a routine, since pictures and faces arrive at different times and the rows need
    // both.
    static engine::Routine Show(Ref<AppealDialog> self, std::string poster) {
        auto const isLoaded = [self] { return !self->pictures_.IsLoading() && self->appealPool->IsReady(); };
        co_await engine::Until(isLoaded);
        self->appealPoster->mainTexture = GameAssets::Load<engine::Texture>(poster);
        // Has to wait until the pool is ready, because before that it has no faces to go through.
        // The added component lets a drag that begins on a card scroll the list.
        self->appealPool->SetUIEvent(
            [](engine::EventListener& card) { card.gameObject().NeedComponent<engine::DragScrollView>(); });
        // Rounds up, so that a started row counts: 9 rewards give (9 + 3) / 4 = 3 rows, 8 give 2.
        std::size_t const rows = (self->rewards_.size() + REWARD_GRID_COLUMN_SIZE - 1) / REWARD_GRID_COLUMN_SIZE;
        self->list->CreateScrollView(int(rows), [dialog = self.Get()](int row, engine::GameObject& plate) {
            // With 9 rewards, row 2 starts at index 8 and gets min(4, 9 - 8) = 1 of them.
            std::size_t const first = std::size_t(row) * REWARD_GRID_COLUMN_SIZE, all = dialog->rewards_.size();
            plate.NeedComponent<ItemPlate>().SetData(
                std::span(dialog->rewards_).subspan(first, std::min(REWARD_GRID_COLUMN_SIZE, all - first)),
                *dialog->appealPool);
        });
    }
    Ref<engine::Picture> appealPoster;
    Ref<engine::Label> appealDescription;
    Ref<SimpleScrollViewUI> list;
    Ref<BattlePassCardPool> appealPool;
    // Filled before Show starts and not changed afterwards, since the rows are given spans into
    // it.
    std::vector<BattlePassReward> rewards_;
    AssetGroup pictures_;
};
}  // namespace

// `update` is passed on to the purchase dialog, so that the screen below can refresh itself from
// there.
void BattlePassAppealDialog::Create(const BattlePassInfo& info, std::function<void()> update) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("BattlePass_0019"));
    dialog->SetButtonLayout(DialogButtonLayout::BlueButton);
    dialog->SetButtonText(Text("BattlePass_0020"));
    dialog->onPushButton1.Add(
        [update = std::move(update), season = info.SeasonId] { BattlePassPurchaseDialog::Create(update, season); });
    FillDialog<AppealDialog>(*dialog, "UI/layoutParts/BattlePass/BattlePassAppealDialog").Initalize(info);
}
// The two classes are hidden in the unnamed namespace. These functions hand out their types for
// the table in BattlePassRows.
const engine::ComponentType& BattlePassAppealDialogType() { return engine::TypeOf<AppealDialog>(); }
const engine::ComponentType& BattlePassAppealItemPlateType() { return engine::TypeOf<ItemPlate>(); }
}  // namespace quivel
