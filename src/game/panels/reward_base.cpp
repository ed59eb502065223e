#include "game/panels/reward_base.h"

#include "engine/core/templates.h"
#include "engine/ui/events.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/cardlists/card_list_template.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
using Type = UserGoods::Type;

namespace {
std::string RewardText(std::string_view key, std::initializer_list<TextValue> values = {}) {
    return std::string(SystemText::Current().Get(key, values));
}
bool IsCardReward(Type type) {
    return type == Type::Card || type == Type::SpotCard || type == Type::SpotCardOnlyLatestCardPack;
}
bool IsShownReward(Type type) { return type != Type::Crystal && type != Type::FreeGachaCount; }
const CardParameter* CardOfReward(const RewardBase::Reward& reward) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    return master ? master->GetCardParameterFromId(int(reward.Id)) : nullptr;
}
// Its picture's path; empty: it has none.
std::string RewardPicture(const RewardBase::Reward& reward, bool isFetch) {
    switch (reward.Type) {
        case Type::Sleeve:
            return GetAssetTypePath(std::to_string(reward.Id), AssetLoadPathType::SleeveTexture, isFetch);
        case Type::Emblem:
            return GetAssetTypePath(std::to_string(reward.Id), AssetLoadPathType::Emblem_M, isFetch);
        case Type::Skin:
            return GetAssetTypePath(TwoDigits(reward.Id), AssetLoadPathType::ClassCharaSkinThumbnail, isFetch);
        default: {
            auto const name = UserGoods::GetUserGoodsImageName(reward.Type, reward.Id);
            return name.empty() ? "" : GetAssetTypePath(name, AssetLoadPathType::Item, isFetch);
        }
    }
}
}  // namespace

void RewardBase::Fields(engine::Binder& b) {
    b("RewardGrid", RewardGrid), b("flickCollider", _flickCollider);
    b.Template("RewardCard", RewardCard), b.Template("RewardSprite", RewardSprite);
    b("buttonPrev", _buttonPrev), b("buttonNext", _buttonNext), b("labelPage", _labelPage);
}
void RewardBase::Awake() {
    _buttonPrev->onClick.Set([this] { OnBtnPrevPage(); });
    _buttonNext->onClick.Set([this] { OnBtnNextPage(); });
    auto& finger = engine::EventListener::Get(*_flickCollider);
    finger.onDragStart.Set([this](auto&) { _isDragStart = true, dragged_ = 0; });
    finger.onDrag.Set([this](auto&, engine::Vec2 way) { Drag(way.x); });
}
// One drag turns one page.
void RewardBase::Drag(float way) {
    constexpr float DRAG_DEGREE = 70;
    dragged_ += way;
    if (!_isDragStart || std::abs(dragged_) < DRAG_DEGREE) return;
    _isDragStart = false;
    Turn(dragged_ > 0 ? -1 : 1);
}

void RewardBase::AddReward(const Reward& reward) { rewards_.push_back(reward); }
void RewardBase::EndCreate() {
    std::vector<std::string> files;
    for (auto const& reward : rewards_) {
        if (auto const* card = IsCardReward(reward.Type) ? CardOfReward(reward) : nullptr)
            CardListTemplate::AddFiles(*card, files);
        else if (auto path = RewardPicture(reward, false); !path.empty())
            files.push_back(std::move(path));
    }
    ShowPage(1);
    files_.Load(std::move(files), [self = engine::Ref(*this)] {
        if (self) self->MakeCells();
    });
}
void RewardBase::MakeCells() {
    for (auto const& reward : rewards_)
        if (!IsCardReward(reward.Type) && IsShownReward(reward.Type)) MakeIcon(reward);
    for (auto const& reward : rewards_)
        if (IsCardReward(reward.Type)) MakeCard(reward);
    ShowPage(1);
}
engine::GameObject& RewardBase::AddCell(const engine::GameObject& original, const std::string& name, int number) {
    auto& cell = engine::AddChild(RewardGrid->gameObject(), original);
    cell.SetActive(true);
    if (auto* label = cell.GetComponentInChildren<engine::Label>(true))
        label->text = name + RewardText("Common_0040", {number});
    cells_.emplace_back(cell);
    return cell;
}
void RewardBase::MakeIcon(const Reward& reward) {
    auto& cell = AddCell(*RewardSprite, UserGoods::getUserGoodsName(reward.Type, reward.Id), reward.Number);
    auto* picture = cell.GetComponentInChildren<engine::Picture>(true);
    auto const path = RewardPicture(reward, true);
    if (!picture || path.empty()) return;
    if (reward.Type == Type::Sleeve) picture->width = 170, picture->height = 230;
    if (reward.Type == Type::Skin) picture->width = 170, picture->height = 136;
    picture->mainTexture = GameAssets::Load<engine::Texture>(path);
}
void RewardBase::MakeCard(const Reward& reward) {
    auto const* card = CardOfReward(reward);
    if (!card) return;
    std::string name(card->CardName());
    if (reward.Type != Type::Card) name += " " + RewardText("Mail_0062");
    auto& cell = AddCell(*RewardCard, name, reward.Number);
    auto& shown = CardListTemplate::Make(cell);
    shown.gameObject().SetLayer(cell.layer, true);
    shown.Show(*card);
    shown.HideNum();
    shown.AddColliderToFrame(0.75f).onClick.Set([id = card->CardId](auto&) {
        if (OpenCardDetail) OpenCardDetail(id);
    });
}

// ---- pages
void RewardBase::ShowPage(int page) {
    _currentPage = page;
    int const first = (page - 1) * REWARD_NUM_PER_PAGE, last = GetLastPage();
    for (int i = 0; i < int(cells_.size()); ++i)
        cells_[std::size_t(i)]->SetActive(i >= first && i < first + REWARD_NUM_PER_PAGE);
    RewardGrid->Reposition();
    bool const hasPages = last > 1;
    _flickCollider->SetActive(hasPages);
    _labelPage->gameObject().SetActive(hasPages);
    _labelPage->text = RewardText("Card_0053", {page, last});
    _buttonPrev->gameObject().SetActive(page > 1);
    _buttonNext->gameObject().SetActive(page < last);
}
void RewardBase::Turn(int pages) {
    int const page = _currentPage + pages;
    if (page < 1 || page > GetLastPage()) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    ShowPage(page);
}

DialogBase* RewardBase::CreateDialog(std::string_view title, const std::vector<Reward>& rewards) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(title);
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    auto& panel = engine::MakeTemplate("UI/layoutParts/StoryRewardPanel");
    panel.SetLayer(dialog->gameObject().layer, true);
    panel.SetActive(true);
    dialog->SetObj(panel);
    auto& list = panel.NeedComponent<RewardBase>();
    for (auto const& reward : rewards) list.AddReward(reward);
    list.EndCreate();
    return dialog;
}
}  // namespace quivel
