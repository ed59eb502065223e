/*
 * Shows one box of a lottery, with picture, texts, colours and size derived from the kind of the
 * box and the state of its reward. SetData sets what stays, namely the kind, the info text and the
 * click handler, and then calls UpdateData, which can be called again on its own when the reward
 * changes. UpdateData looks up the basic look in a table, applies the exceptions for special
 * prizes and for time that is over, and leaves the picture to UpdateRewardImage.
 */
#include "screens/campaigns/lottery/lottery_boxes.h"

#include "framework/assets/asset_paths.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/panels/achievement_window_base.h"
#include "game/widgets/grouped_number.h"

namespace quivel {
namespace {
constexpr const char *blank = "thumbnail_blank", *special = "thumbnail_lottery", *ticket = "box_lottery_01_close",
                     *chest = "box_lottery_02_close", *prize = "";  // `prize`: the picture of the box's content
// One cell of the table below, where status is a text id and picture a file name. The first index
// is the kind and the second the state, so the cells have to stay in the order of both. For
// example, looks[1][2] is a dimmed chest with a status but without the info text.
struct BoxLook {
    bool hasInfo;
    const char *status, *picture;
    bool isDim = false;
};
// By kind and state.
constexpr BoxLook looks[4][7] = {{{true, "", blank},
                                  {true, "Mission_0051", blank, true},
                                  {true, "Mission_0053", ticket, true},
                                  {true, "Mission_0052", ticket, true},
                                  {false, "", ticket},
                                  {true, "Mission_0054", prize, true},
                                  {true, "", blank, true}},
                                 {{false, "", chest},
                                  {true, "", chest},
                                  {false, "Mission_0053", chest, true},
                                  {false, "Mission_0052", chest, true},
                                  {false, "", chest},
                                  {false, "Mission_0054", prize, true},
                                  {false, "Mission_0059", chest, true}},
                                 {{true, "", blank},
                                  {true, "Mission_0051", blank, true},
                                  {true, "Mission_0053", ticket, true},
                                  {true, "Mission_0052", ticket, true},
                                  {true, "", ticket},
                                  {true, "Mission_0054", prize, true},
                                  {true, "Mission_0059", blank, true}},
                                 {{false, "", chest},
                                  {true, "Mission_0087", chest, true},
                                  {true, "Mission_0089", chest},
                                  {true, "Mission_0089", chest},
                                  {false, "Mission_0091", chest},
                                  {false, "Mission_0092", prize, true},
                                  {false, "Mission_0059", chest, true}}};
// Scales channels from 0-255 to 0-1. They may differ despite the name: (255, 211, 66) becomes
// about (1, 0.83, 0.26).
constexpr engine::Color Gray(int r, int g, int b) { return {float(r) / 255, float(g) / 255, float(b) / 255, 1}; }
constexpr auto COLOR_NON_ACTIVE_REWARD_IMAGE = Gray(120, 120, 130), COLOR_NON_ACTIVE_NUM_TEXT = Gray(150, 150, 150),
               TEXT_COLOR_NORMAL = Gray(255, 253, 235), TEXT_COLOR_CREAM = Gray(200, 200, 176),
               TEXT_COLOR_ORANGE = Gray(255, 211, 66);
constexpr int size = 96, sizeOfReadyOne = 110;
}  // namespace

std::string LotteryTreasureBox::PicturePath(std::string_view name, bool isFetch) {
    return GetAssetTypePath(name, AssetLoadPathType::Lottery, isFetch);
}
// Names the four fixed pictures that UpdateRewardImage may load later. Icons of goods are not
// among them, as they go through ShowRewardIcon.
void LotteryTreasureBox::AddFiles(AssetGroup::Names& files) {
    for (auto* const name : {blank, special, ticket, chest}) files.push_back(PicturePath(name, false));
}

void LotteryTreasureBox::SetData(Kind kind, const LotteryRewardData& reward, std::string infoText,
                                 std::function<void()> onClickEvent) {
    // Has to be set before UpdateData, which uses the kind to pick the table row.
    kind_ = kind;
    _labelInfoText->text = std::move(infoText);
    // Keeps the last three digits of the id without padding: 12345 gives box345, and 5007 gives
    // box7.
    button_->gameObject().name = "box" + std::to_string(reward.MissionId % 1000);
    button_->onClick.Set(std::move(onClickEvent));
    UpdateData(reward);
}
void LotteryTreasureBox::UpdateData(const LotteryRewardData& reward) {
    // Stored first, because UpdateRewardImage reads the goods from this member and not from a
    // parameter.
    _lotteryRewardData = reward;
    // A state outside the table, such as 7, falls back to 0. A negative one becomes huge as
    // std::size_t and is caught by the same comparison.
    auto const state = std::size_t(reward.state) < std::size(looks[0]) ? std::size_t(reward.state) : 0;
    auto const& look = looks[int(kind_)][state];
    // A special prize that was received keeps its full colours, even when the time is over.
    bool const isSpecial = reward.IsReceived() && reward.IsSpecial(),
               isDim = (look.isDim || reward.IsTimeOver) && !isSpecial;
    bool const isLast = kind_ == Kind::DoubleChance || kind_ == Kind::BigChance;
    // Time over wins over everything else. Otherwise a received special prize drops its status,
    // except for DoubleChance and BigChance, which keep the one from the table.
    auto const* const status = reward.IsTimeOver ? "Mission_0078" : isSpecial && !isLast ? "" : look.status;
    _labelInfoText->gameObject().SetActive(look.hasInfo);
    _labelStatus->text = *status ? SystemText::Current().Get(status) : "";
    _touchObject->SetActive(reward.CanOpen());
    _effectCurrentBox->SetActive(reward.IsCurrent);
    UpdateRewardImage(isSpecial ? special : look.picture);
    _textureRewardImage->color = isDim ? COLOR_NON_ACTIVE_REWARD_IMAGE : Gray(255, 255, 255);
    _textureRewardImage->width = _textureRewardImage->height = reward.CanOpen() ? sizeOfReadyOne : size;
    _labelRewardNum->color = isDim ? COLOR_NON_ACTIVE_NUM_TEXT : TEXT_COLOR_NORMAL;
    // Dimming comes before the kind: a dimmed BigChance box has a cream status, not an orange one.
    _labelStatus->color = isDim ? TEXT_COLOR_CREAM : kind_ == Kind::BigChance ? TEXT_COLOR_ORANGE : TEXT_COLOR_NORMAL;
}
// Handles three cases. A picture name is loaded as a lottery picture; without a name, the first of
// the goods gives the icon and the count, and further ones are ignored; with neither, the picture
// is hidden. The count is visible only in the second case.
void LotteryTreasureBox::UpdateRewardImage(std::string_view picture) {
    auto const& goods = _lotteryRewardData.NormalGotRewardList;
    bool const isGoods = picture.empty() && !goods.empty();
    _labelRewardNum->gameObject().SetActive(isGoods);
    if (isGoods) {
        _labelRewardNum->text = GroupedNumber(goods[0].reward_count);
        return ShowRewardIcon(*_textureRewardImage, goods_, UserGoods::Type(goods[0].reward_type),
                              goods[0].rewardUserGoodsId);
    }
    _textureRewardImage->gameObject().SetActive(!picture.empty());  // a box without a prize has no picture
    if (!picture.empty())
        _textureRewardImage->mainTexture = GameAssets::Load<engine::Texture>(PicturePath(picture, true));
}
void LotteryTreasureBox::Fields(engine::Binder& b) {
    b("labelInfoText", _labelInfoText), b("labelStatus", _labelStatus), b("labelRewardNum", _labelRewardNum);
    b("textureRewardImage", _textureRewardImage), b("touchObject", _touchObject), b("button", button_);
    b("effectCurrentBox", _effectCurrentBox);
}
}  // namespace quivel
