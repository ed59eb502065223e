/*
 * Fills one row of a mission or achievement list from a Row: texts, gauge, stars, button and
 * reward picture. Show sets or hides these parts on each call, so the same object can show another
 * row later. It uses RewardTitle and ShowRewardIcon for the reward, and both also work without a
 * row. A reward picture arrives later, in a callback from the asset group, while the other parts
 * are set at once.
 */
#include "game/panels/achievement_window_base.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "framework/assets/asset_paths.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"

namespace quivel {
std::string RewardTitle(UserGoods::Type type, std::int64_t id, std::int64_t count) {
    using enum UserGoods::Type;
    auto const name = UserGoods::getUserGoodsName(type, id);
    if (name.empty()) return {};
    bool const isPiece = type == Item && (id == 1000 || id == 1001);  // all other items are tickets
    bool const isSheet =
        (type == Item && !isPiece) || type == Card || type == SpotCard || type == SpotCardOnlyLatestCardPack;
    // The text depends on how the goods are counted. Tickets and the three card types share one
    // text, and the items 1000 and 1001 fall through to the last one, like any type not named
    // here.
    auto const* const unit = isSheet                 ? "Mail_0041"
                             : type == Rupy          ? "Mail_0042"
                             : type == SpotCardPoint ? "Mail_0063"
                                                     : "Mail_0040";
    return SystemText::Current().Get(unit, {name, GroupedNumber(count)});
}

void ShowRewardIcon(engine::Picture& icon, AssetGroup& files, UserGoods::Type type, std::int64_t id) {
    auto name = UserGoods::GetUserGoodsImageName(type, id);
    // The leader's own picture is used if the manifest lists its file. Without a resources manager
    // this can't be checked, and the general picture stays.
    if (auto const own = UserGoods(type, id).GetUserGoodsIndividualImageName();  // not every leader has its own picture
        type == UserGoods::Type::Skin && Toolbox::ResourcesManager &&
        Toolbox::ResourcesManager->ExistsAssetBundleManifest(GetAssetTypePath(own, AssetLoadPathType::Item, false)))
        name = own;
    // A picture with another name is removed before loading starts, so the old reward isn't seen
    // beside the new text. The same picture stays and doesn't flicker.
    icon.gameObject().SetActive(!name.empty());
    // remove the previous picture
    if (icon.mainTexture && icon.mainTexture->Name() != name) icon.mainTexture = nullptr;
    if (name.empty()) return files.Release();
    // The widget can be gone when loading ends, so the callback holds a Ref and tests it. The name
    // is copied for the same reason.
    files.Load({GetAssetTypePath(name, AssetLoadPathType::Item, false)}, [icon = engine::Ref(icon), name] {
        if (icon)
            icon->mainTexture =
                GameAssets::Load<engine::Texture>(GetAssetTypePath(name, AssetLoadPathType::Item, true));
    });
}

// The strings can differ from the members, as "Separator" does from _Separator, so keep them when
// you rename a member.
void AchievementWindowBase::Fields(engine::Binder& b) {
    b("achievementIconTexture", achievementIconTexture), b("labelAchievementTitle", labelAchievementTitle);
    b("labelAchievementData", labelAchievementData), b("GaugeLabel", GaugeLabel), b("GaugeUI", GaugeUI);
    b("alreadyReceived", alreadyReceived), b("Separator", _Separator), b("goButtonReward", goButtonReward);
    b("frame", frame_), b("StarTable", StarTable), b("StarOriginal", StarOriginal);
    b("timeLeft", timeLeft_), b("person", person_), b("waiting", waiting_), b("notice", notice_);
}
void AchievementWindowBase::Show(const Row& row) {
    constexpr int widest = 600, besideButton = 450, besideStars = 358;
    bool const isOpen = row.waiting.empty();
    labelAchievementTitle->text = isOpen ? row.title : "";
    // Stars leave the least room and are tested first, even if there is a button too. The full
    // width needs a row with no stars, button, time or received mark.
    labelAchievementTitle->width = row.stars                                                            ? besideStars
                                   : row.button.text.empty() && row.timeLeft.empty() && !row.isReceived ? widest
                                                                                                        : besideButton;
    // A waiting row or a notice leaves this label empty. Otherwise the row's own reward text comes
    // before the name made from type, id and count.
    labelAchievementData->text = !isOpen || !row.notice.empty() ? ""
                                 : row.reward.empty()           ? RewardTitle(row.type, row.id, row.count)
                                                                : row.reward;
    waiting_->text = row.waiting;
    person_->text = isOpen ? row.person : "";
    notice_->text = row.notice;
    timeLeft_->text = row.timeLeft;
    alreadyReceived->text = !row.mark.empty() ? row.mark
                            : row.isReceived  ? SystemText::Current().Get("Mission_Done")
                                              : "";
    _Separator->gameObject().SetActive(row.hasSeparator);

    bool const hasGauge = isOpen && row.required > 0 && row.person.empty();
    // Progress beyond the goal counts as the goal: 7 of 5 gives "5 / 5" and a full gauge. The
    // inner max keeps the upper limit from falling below 0, which std::clamp doesn't allow.
    int const done = std::clamp(row.done, 0, std::max(row.required, 0));
    GaugeUI->gameObject().SetActive(hasGauge);
    GaugeLabel->text = hasGauge ? GroupedNumber(done) + " / " + GroupedNumber(row.required) : "";
    // The division relies on hasGauge, which requires a goal above 0.
    if (hasGauge) GaugeUI->SetValue(float(done) / float(row.required));
    ShowStars(row.stars, row.litStars);

    auto& button = goButtonReward->gameObject();
    frame_->gameObject().SetActive(row.button.isGold);
    button.SetActive(isOpen && !row.button.text.empty());
    button.GetComponentInChildren<engine::Label>(true)->text = row.button.text;
    button.GetComponent<engine::Button>()->SetNormalSprite(row.button.isGold ? "btn_common_03_s_off"
                                                                             : "btn_common_02_s_off");
    UIManager::SetObjectToGrey(button, row.button.isGrey);
    // The action is copied into the handler because the Row needn't live longer than this call. It
    // may be empty, and then a click just plays the sound.
    button.GetComponent<engine::Button>()->onClick.Set([onClick = row.button.onClick] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        if (onClick) onClick();
    });

    if (row.icon.empty()) return ShowRewardIcon(*achievementIconTexture, icon_, row.type, row.id);
    // A built-in picture doesn't need the group, so the files of an earlier reward are released.
    // The widget is switched on again because ShowRewardIcon may have hidden it for a previous
    // row.
    icon_.Release();
    achievementIconTexture->gameObject().SetActive(true);
    achievementIconTexture->mainTexture = engine::LoadResource<engine::Texture>(row.icon);
}
// Stars are added when there are too few, but never deleted. After a row with 5 stars, a row with
// 3 of which 1 is lit hides two, shows the first in full and dims the other two.
void AchievementWindowBase::ShowStars(int all, int lit) {
    auto& table = StarTable->gameObject();
    while (int(table.Children().size()) < all) engine::AddChild(table, *StarOriginal);
    int i = 0;
    for (auto* const star : table.Children()) {
        star->SetActive(i < all);
        // The counter moves on here, after both comparisons have used it.
        star->GetComponent<engine::Widget>()->alpha = i++ < lit ? 1 : 0.25f;
    }
    StarTable->Reposition();
}
}  // namespace quivel
