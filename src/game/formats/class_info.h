// How screens show a deck's leader: class name, leader's name, the class's sign, and the second class where there is
// one.
#pragma once
#include "engine/ui/lists.h"
#include "engine/ui/widget.h"
#include "game/decks/deck_data.h"

namespace quivel {
struct ClassCharacterMasterData;
struct MyRotationInfo;

struct ClassSet {  // of a deck
    int mainClass = 0, subClass = int(ClanType::NONE);
    static ClassSet Of(const DeckData&);
    bool HasSubClass() const { return subClass != 0 && subClass != int(ClanType::NONE); }
    bool operator==(const ClassSet&) const = default;
};

struct ClassUtil {  // does a card count for a deck's first class or for its second one?
    static ClassType GetClassType(const CardParameter&, Format, const ClassSet&);
};

struct ChaosUtil {  // decks that are given to the player by their numbers
    static std::string GetDeckName(int chaosId);
    static std::string GetDeckDesc(int chaosId);
    static std::string GetRoomDeckDesc(int chaosId);  // in private rooms
};

// A layout may lack any of its parts.
class ClassInfoParts : public engine::Component {
public:
    // None: it is hidden. The name stands in place of the class's own; that of a given deck before all.
    void InitByCharaPrm(const ClassCharacterMasterData*, std::string_view className = {}, int chaosId = -1);
    void InitBySkinId(int skinId);
    void InitClassByDeckData(const DeckData&);
    void SetSubClass(int subClass);
    void SetSubClassVisible(bool);
    void SetMyRotationInfo(const MyRotationInfo*);  // a sign for each of its bonuses; none: without signs
    void SetCharacterNameHeight(int height);
    void SetColor(engine::Color);  // of its signs
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _labelClassName, _labelCharaName, _subClassNameLabel;
    engine::Ref<engine::Sprite> _spriteClassIcon, _subClassIconSprite;
    engine::Ref<engine::GameObject> _randomIcon, _subClassSeparator;
    engine::Ref<engine::Grid> _myRotationIconGrid;
    engine::Ref<engine::Sprite> _myRotationIconOriginal;
};

class ClassIconName : public ClassInfoParts {  // by the class alone
public:
    void SetClass(int classId);
};
}  // namespace quivel
