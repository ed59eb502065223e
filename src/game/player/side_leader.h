// Data from the tables about the leader on one side of a battle.
#pragma once
#include "battle/model/battle_setup.h"
#include "game/decks/my_rotation.h"
#include "masterdata/master.h"

namespace quivel {
class SideLeader {
public:
    explicit SideLeader(const battle::SideSetup& side) : side_(side) {}

    // An unknown leader is logged and replaced by the first one. Null only if there are no tables.
    const ClassCharacterMasterData* Chara() const;
    int ClassId() const;  // from the setup, otherwise from the leader
    int SkinId() const { return Of(&ClassCharacterMasterData::skin_id); }
    int BattleSkinReverse() const { return Of(&ClassCharacterMasterData::battle_skin_reverse); }
    bool IsHighRankSkin() const { return Of(&ClassCharacterMasterData::IsHighRank); }
    bool Is3DSkin() const { return Of(&ClassCharacterMasterData::Is3d); }
    bool IsEvolveSkin() const { return Of(&ClassCharacterMasterData::IsEvolveSkin); }
    int EvolutionDelayFrame() const { return Of(&ClassCharacterMasterData::EvolutionDelayFrame); }
    std::string EmotionId() const;
    const Master::Emotes& Emotions() const { return EmotionsOf(EmotionId()); }
    static const Master::Emotes& EmotionsOf(std::string_view id);  // logs an unknown id and returns an empty list
    std::int64_t SleeveId() const;                                 // always an existing one
    static bool IsClass(int id) { return id > 0 && id != int(ClanType::NONE); }
    bool HasSecondClass() const { return IsClass(side_.SubClassId); }
    // The rotation of the deck; null for normal decks.
    std::shared_ptr<const MyRotationInfo> MyRotation() const {
        return MyRotationAllInfo::Current().Get(side_.RotationId);
    }

private:
    template <class T>
    T Of(T ClassCharacterMasterData::*field) const {
        auto const* chara = Chara();
        return chara ? chara->*field : T();
    }
    const battle::SideSetup& side_;
};
}  // namespace quivel
