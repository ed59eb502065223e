// The player's data about a leader class: level, wins and chosen leader. Also the emotes, motions and faces of leaders.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Json;
class Label;
class Texture;
}  // namespace engine

namespace quivel {
struct ClassCharacterMasterData;

struct ClassCharaPrm {
    enum class EmotionType {
        NULL_,
        GREET,
        THANK,
        APOLOGY,
        PRAISE,
        SURPRISE,
        CONFUSE,
        WORRY,
        PROVOCATION,
        EXTRA1,
        EXTRA2,
        EXTRA3,
        BATTLESTART_DIFF,
        BATTLESTART_SAME,
        WIN,
        LOSE,
        SURRENDER_LOSE,
        EVOLUTION_1,
        EVOLUTION_2,
        EVOLUTION_3,
        DAMAGE_S_1,
        DAMAGE_S_2,
        DAMAGE_S_3,
        DAMAGE_L_1,
        DAMAGE_L_2,
        IDLE_1,
        IDLE_2,
        IDLE_3,
        SELECT,
        STORY_LOSE,
        LEADER_SELECT,
        NEGOTIATION_1,
        NEGOTIATION_2,
        NEGOTIATION_3,
        PLAYER_TURN_START_1
    };
    enum class MotionType {
        idle = 1,
        positive,
        negative,
        extra,
        damage,
        think,
        greet,
        shock,
        positive_2,
        negative_2,
        extra_2,
        extra_3,
        negative_2_a,
        damege_a,
        extra_1_a,
        extra_1_b,
        extra_1_c,
        extra_2_a,
        extra_2_b,
        extra_2_c,
        z_extra_2,
        z_damage,
        z_greet,
        z_idle,
        z_negative,
        z_negative_2,
        z_negative_2_a,
        z_positive,
        z_positive_2,
        z_shock,
        z_think
    };
    enum class FaceType {
        skin_01 = 1,
        skin_02,
        skin_03,
        skin_04,
        skin_05,
        skin_06,
        skin_07,
        skin_08,
        skin_09,
        skin_10
    };
    static std::string_view NameOf(MotionType);  // name of the animation; "" if there is none
    static std::string NameOf(FaceType);
    static constexpr bool IsEvolutionEmotionType(EmotionType type) {
        return type >= EmotionType::EVOLUTION_1 && type <= EmotionType::EVOLUTION_3;
    }

    // Ids of characters. Lists of classes and answers about runs call them "leader_skin_id"; elsewhere that is a
    // skin's id.
    int defaultCharaId = 0, currentCharaId = 0;
    int ClassCharaLv = 0, ClassCharaExp = 0;
    int ClassCharaBattleCount = 0, ClassCharaWin = 0;  // only ranked battles
    bool IsRandomLeaderSkin = false;
    std::vector<int> LeaderSkinIdList;  // skins for the random choice

    void SetParamWithUserClassJson(const engine::Json& userClass);  // throws if a key is missing
    void SetLeaderRandomSkinIdList(const engine::Json& skinIds);
    void AddClassCharaBattleCount() { ++ClassCharaBattleCount; }
    void AddClassCharaWin() { ++ClassCharaWin; }

    const ClassCharacterMasterData* DefaultCharaData() const;  // null if the master doesn't know it
    const ClassCharacterMasterData* CurrentCharaData() const;  // an unknown one is replaced by the default

    static std::string GetIconSpriteName(int classId);
    static std::string_view GetNameText(int classId);
    static engine::Texture* GetClassIconTexture(int classId);       // null until its bundle is loaded
    static void SetClassLabelSetting(engine::Label&, int classId);  // the outline has the colour of the class
};
}  // namespace quivel
