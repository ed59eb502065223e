/*
 * Fills a class's level, experience and leader ids from the user's JSON, resolves those ids
 * through the current master, and maps numbers of classes, motions and faces to names, textures
 * and label outlines. SetParamWithUserClassJson has to run before the two leader lookups, which
 * read the ids that it stores. The static functions depend only on their arguments and on shared
 * tables of texts, colours and assets.
 */
#include "game/decks/class_chara_prm.h"

#include <array>

#include "engine/assets/asset.h"
#include "engine/data/json.h"
#include "engine/ui/widget.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/ui/label_define.h"
#include "masterdata/master.h"

namespace quivel {
namespace {
// The empty first entry stands for value 0, because MotionType starts at 1. Each enum value is
// thus its own index, for example greet = 7 reads motionNames[7]. A motion added to the enum needs
// its name at the same place here.
constexpr std::array<std::string_view, 32> motionNames{
    "",          "idle",       "positive",     "negative",       "extra",      "damage",       "think",    "greet",
    "shock",     "positive_2", "negative_2",   "extra_2",        "extra_3",    "negative_2_a", "damege_a", "extra_1_a",
    "extra_1_b", "extra_1_c",  "extra_2_a",    "extra_2_b",      "extra_2_c",  "z_extra_2",    "z_damage", "z_greet",
    "z_idle",    "z_negative", "z_negative_2", "z_negative_2_a", "z_positive", "z_positive_2", "z_shock",  "z_think"};

}  // namespace

std::string_view ClassCharaPrm::NameOf(MotionType type) {
    // As an unsigned number, a negative value becomes huge, so one comparison covers both ends of
    // the range.
    auto const i = std::size_t(type);
    return i < motionNames.size() ? motionNames[i] : "";
}
std::string ClassCharaPrm::NameOf(FaceType type) { return "skin_" + TwoDigits(int(type)); }

// Leaves the battle and win counts alone; they change only through their own methods.
void ClassCharaPrm::SetParamWithUserClassJson(const engine::Json& userClass) {
    IsRandomLeaderSkin = userClass["is_random_leader_skin"].ToBool();
    ClassCharaLv = userClass["level"].ToInt();
    ClassCharaExp = userClass["exp"].ToInt();
    currentCharaId = userClass["leader_skin_id"].ToInt();
    defaultCharaId = userClass["default_leader_skin_id"].ToInt();
    SetLeaderRandomSkinIdList(userClass["leader_skin_id_list"]);
}
void ClassCharaPrm::SetLeaderRandomSkinIdList(const engine::Json& skinIds) {
    // The new list replaces the old one; order and duplicates are kept as received.
    LeaderSkinIdList.clear();
    for (auto& id : skinIds.Items()) LeaderSkinIdList.push_back(id.ToInt());
}

const ClassCharacterMasterData* ClassCharaPrm::DefaultCharaData() const {
    return Master::Current()->GetCharaPrmByCharaId(defaultCharaId);
}
const ClassCharacterMasterData* ClassCharaPrm::CurrentCharaData() const {
    auto* const current = Master::Current()->GetCharaPrmByCharaId(currentCharaId);
    return current ? current : DefaultCharaData();
}

std::string ClassCharaPrm::GetIconSpriteName(int classId) { return "icon_class_color_" + TwoDigits(classId); }
std::string_view ClassCharaPrm::GetNameText(int classId) {
    // The fixed zero makes four digits as long as the sum has three: class 1 gives 105 and
    // "Common_0105".
    return SystemText::Current().Get("Common_0" + std::to_string(classId + 104));
}
engine::Texture* ClassCharaPrm::GetClassIconTexture(int classId) {
    return GameAssets::Load<engine::Texture>(
        GetAssetTypePath("class_card_" + TwoDigits(classId), AssetLoadPathType::CardFrameClassIcon, true));
}
void ClassCharaPrm::SetClassLabelSetting(engine::Label& label, int classId) {
    using enum ColorCode::eColorCodeId;
    // The colour is computed by offset below, so the outline ids of the classes must be
    // consecutive, with SHADOW right after the last. The assertion stops the build if the distance
    // changes.
    static_assert(int(CLASS_SHADOW_OUTLINE) == int(CLASS_ELF_OUTLINE) + ClassCount);
    bool const isShadow = ClanType(classId) == ClanType::SHADOW;
    // For a class that is neither SHADOW nor useable, the label keeps its former effect, distance
    // and colour.
    if (!isShadow && !CardBasePrm::ClanTypeIsUseable(ClanType(classId))) return;
    // Class 1 gets CLASS_ELF_OUTLINE itself and class 3 the id two places after it. SHADOW is
    // chosen by name, since its class number doesn't follow this rule.
    auto const color =
        ColorCode::Get(isShadow ? CLASS_SHADOW_OUTLINE : ColorCode::eColorCodeId(int(CLASS_ELF_OUTLINE) + classId - 1));
    label.effect = engine::Label::Effect::Outline8;
    label.effectDistance = LabelDefine::OUTLINE_DISTANCE_CLASS_NAME;
    label.effectColor = {color.r, color.g, color.b, color.a};
}
}  // namespace quivel
