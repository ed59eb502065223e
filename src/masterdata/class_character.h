// Leaders: skins, emotes and effects, and the information about classes in a battle.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "masterdata/cards/card_base_prm.h"

namespace quivel {
class CsvColumns;
class MasterTexts;

struct ClassCharacterMasterData {
    static constexpr int NEED_COLUMN_LENGTH = 20;
    static constexpr int MIREL_CHARA_ID = 1, TALVA_CHARA_ID = 2, ODRINE_CHARA_ID = 3, KESTOR_CHARA_ID = 4,
                         WISPA_CHARA_ID = 5, VARNO_CHARA_ID = 6, SOLENE_CHARA_ID = 7, DIVEV_CHARA_ID = 8,
                         UTSUROI_TALVA_CHARA_ID = 500002, LOSARIA_CHARA_ID = 500008, UTSUROI_1_CHARA_ID = 500010;

    ClassCharacterMasterData(CsvColumns&, const MasterTexts&);
    std::string_view ClassName() const;
    void Acquired();
    void UnsetNew() { IsNew = false; }

    int chara_id = 0;
    std::string chara_name, path;
    ClanType clan = ClanType::ALL, class_id = ClanType::ALL, ClassColorId = ClanType::ALL;
    bool is_usable = false;
    int skin_id = 0;
    bool hide_class_name = false;
    int battle_skin_reverse = 0;
    std::array<float, 2> StillPosition{};
    float StillScale = 1;
    bool IsHighRank = false, Is3d = false, IsNoEvolveShift = false, IsOpponentReverse = false;
    int EvolutionDelayFrame = 0;
    bool IsEvolveSkin = false;
    bool IsAcquired = false, IsNew = false;
};

// Returns the key of a class's name in the system texts, or "" if it isn't a class.
std::string_view ClanNameTextId(ClanType);

// An emote of a leader. Its numbers are values of the leader's emotion, face and motion enumerations.
struct Emotion {
    Emotion(CsvColumns&, const MasterTexts&);
    const std::string& GetVoiceId(bool isEvolved) const { return isEvolved ? evolved_voice_id : voice_id; }
    const std::string& GetText(bool isEvolved) const { return isEvolved ? evolved_text : text; }

    int emotion_id = 0, face_id = 1, motion_id = 1;
    std::string voice_id, evolved_voice_id, text, evolved_text;
};

// The table has no motions, so the effect plays with the four "extra" motions.
struct HighRankEffectInfo {
    bool IsEffectMotion(std::string_view motion) const;  // motion: its name
    std::string Prefab, TargetBoneName;
    int Delay = 0, Layer = 0;
    bool IsTrackRotation = false;
    std::vector<std::string> Motions;
};

// A line in the information tab of the battle log.
struct BattleInformation {
    explicit BattleInformation(CsvColumns&);
    std::string Id, Condition, Value, Desc;
    int Priority = -1;
    std::vector<std::string> ClanIdList;
};
}  // namespace quivel
