/*
 * Copies one class's level, experience and leader ids from JSON into fields, and turns class, clan
 * and motion numbers into names of assets, texts, colours and animations. The leader lookups
 * search the current master with the ids that SetParamWithUserClassJson has stored, so that call
 * has to come first. The functions for names and icons read no fields and work from their argument
 * alone.
 */
#include "class_chara_prm.h"

#include <cstdio>

#include "engine/text/json.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/system_text.h"
#include "game_assets.h"
#include "masterdata/master.h"

namespace quivel {
// Pads only 0 to 9: 7 becomes "07", 12 stays "12" and -1 stays "-1".
static std::string TwoDigits(int number) { return (number < 10 && number >= 0 ? "0" : "") + std::to_string(number); }

void ClassCharaPrm::SetParamWithUserClassJson(const engine::Json& json) {
    IsRandomLeaderSkin = json["is_random_leader_skin"].ToBool();
    ClassCharaLv = json["level"].ToInt();
    ClassCharaExp = json["exp"].ToInt();
    currentCharaId = json["leader_skin_id"].ToInt();
    defaultCharaId = json["default_leader_skin_id"].ToInt();
    SetLeaderRandomSkinIdList(json["leader_skin_id_list"]);
}

void ClassCharaPrm::SetLeaderRandomSkinIdList(const engine::Json& list) {
    // Without the clear, a second call would append to the former ids instead of replacing them.
    LeaderSkinIdList.clear();
    for (auto& id : list.Items()) LeaderSkinIdList.push_back(id.ToInt());
}

const ClassCharacterMasterData* ClassCharaPrm::DefaultCharaData() const {
    return std::as_const(*Master::Current()).GetCharaPrmByCharaId(defaultCharaId);
}
const ClassCharacterMasterData* ClassCharaPrm::CurrentCharaData() const {
    auto* current = std::as_const(*Master::Current()).GetCharaPrmByCharaId(currentCharaId);
    // An unknown current id falls back to the default one; the result is still null if the master
    // has neither.
    return current ? current : DefaultCharaData();
}

engine::Texture* ClassCharaPrm::GetClassIconTexture(int classId) {
    return GameAssets::Load<engine::Texture>(
        GetAssetTypePath("class_card_" + TwoDigits(classId), AssetLoadPathType::CardFrameClassIcon, true));
}
std::string ClassCharaPrm::GetIconSpriteName(int classId) { return "icon_class_color_" + TwoDigits(classId); }
std::string ClassCharaPrm::GetNameText(int classId) {
    char key[32];
    // %04d pads to four digits, so class 1 gives "Common_0105".
    std::snprintf(key, sizeof key, "Common_%04d", classId + 104);
    return std::string(SystemText::Current().Get(key));
}

std::string_view ClassCharaPrm::GetOutlineColorId(ClanType clan) {
    static constexpr std::string_view ids[] = {
        "CLASS_ELF_OUTLINE",         "CLASS_ROYAL_OUTLINE",   "CLASS_WITCH_OUTLINE",  "CLASS_DRAGON_OUTLINE",
        "CLASS_NECROMANCER_OUTLINE", "CLASS_VANPIRE_OUTLINE", "CLASS_BISHOP_OUTLINE", "CLASS_NEMESIS_OUTLINE"};
    // SHADOW has no entry in ids, so it has to be handled before the clan is used as an index.
    if (clan == ClanType::SHADOW) return "CLASS_SHADOW_OUTLINE";
    return CardBasePrm::ClanTypeIsUseable(clan) ? ids[int(clan) - 1] : std::string_view();
}

std::string_view ClassCharaPrm::MotionName(MotionType motion) {
    static constexpr std::string_view names[] = {
        "idle", "positive", "negative", "extra", "damage", "think", "greet", "shock", "positive_2", "negative_2",
        "extra_2", "extra_3", "negative_2_a", "damege_a", "extra_1_a", "extra_1_b", "extra_1_c", "extra_2_a",
        "extra_2_b", "extra_2_c", "z_extra_2", "z_damage", "z_greet", "z_idle", "z_negative", "z_negative_2",
        "z_negative_2_a", "z_positive", "z_positive_2", "z_shock", "z_think"};
    // Names start at motion 1, so 5 reads names[4], "damage". For 0 the unsigned subtraction wraps
    // to a huge number, and the single comparison below rejects it like a number past the end.
    auto const at = std::size_t(motion) - 1;
    return at < std::size(names) ? names[at] : std::string_view();
}
}  // namespace quivel
