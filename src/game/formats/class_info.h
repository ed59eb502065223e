// Shows the leader of a deck: names of the class and the leader, icon of the class, and the sub class if there is one.
#pragma once
#include "engine/ui/lists.h"
#include "engine/ui/widget.h"
#include "game/decks/deck_data.h"

namespace quivel {
struct ClassCharacterMasterData;
struct MyRotationInfo;

struct ClassSet {  // the classes of a deck
    int mainClass = 0, subClass = int(ClanType::NONE);
    static ClassSet Of(const DeckData&);
    bool HasSubClass() const { return subClass != 0 && subClass != int(ClanType::NONE); }
    bool operator==(const ClassSet&) const = default;
};

struct ClassUtil {  // whether a card belongs to a deck's main class or sub class
    static ClassType GetClassType(const CardParameter&, Format, const ClassSet&);
};

struct ChaosUtil {  // decks that the player gets by number
    static std::string GetDeckName(int chaosId);
    static std::string GetDeckDesc(int chaosId);
    static std::string GetRoomDeckDesc(int chaosId);  // for private rooms
};

// Layouts don't need all of these parts.
class ClassInfoParts : public engine::Component {
public:
    // null: hides it. className replaces the name of the class. The name of a deck from chaosId replaces both.
    void InitByCharaPrm(const ClassCharacterMasterData*, std::string_view className = {}, int chaosId = -1);
    void InitBySkinId(int skinId);
    void InitClassByDeckData(const DeckData&);
    void SetSubClass(int subClass);
    void SetSubClassVisible(bool);
    void SetMyRotationInfo(const MyRotationInfo*);  // an icon for each bonus; null: no icons
    void SetCharacterNameHeight(int height);
    void SetColor(engine::Color);  // of the icons
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _labelClassName, _labelCharaName, _subClassNameLabel;
    engine::Ref<engine::Sprite> _spriteClassIcon, _subClassIconSprite;
    engine::Ref<engine::GameObject> _randomIcon, _subClassSeparator;
    engine::Ref<engine::Grid> _myRotationIconGrid;
    engine::Ref<engine::Sprite> _myRotationIconOriginal;
};

class ClassIconName : public ClassInfoParts {  // shows only a class, without a leader
public:
    void SetClass(int classId);
};
}  // namespace quivel
