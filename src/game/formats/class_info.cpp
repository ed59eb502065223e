/*
 * Fills the widgets that show a deck's class: names, icons, sub class and the bonuses of a
 * rotation. InitByCharaPrm is the base that the other Init methods go through; it writes the main
 * class and clears the sub class and rotation, which must therefore be set after it. A layout may
 * contain only some of the widgets, so each is checked before use. ClassSet and ClassUtil decide
 * whether a format uses a sub class and to which side a card belongs.
 */
#include "game/formats/class_info.h"

#include "framework/util/system_text.h"
#include "game/decks/class_chara_prm.h"
#include "game/decks/my_rotation.h"
#include "game/formats/format_behavior.h"
#include "game/player/data_mgr.h"
#include "game/player/player_holdings.h"
#include "masterdata/class_character.h"

namespace quivel {
using engine::Ref;

// The sub class survives only if the deck has one and its format uses it. Otherwise it is NONE, so
// callers needn't check the format again.
ClassSet ClassSet::Of(const DeckData& deck) {
    ClassSet set{deck.GetDeckClassID(), deck.GetDeckSubClassID()};
    if (!set.HasSubClass() || !FormatBehaviorManager::GetDefaultBehaviour(deck.Format).UseSubClass())
        set.subClass = int(ClanType::NONE);
    return set;
}
ClassType ClassUtil::GetClassType(const CardParameter& card, Format format, const ClassSet& set) {
    if (!set.HasSubClass() || !FormatBehaviorManager::GetDefaultBehaviour(format).UseSubClass()) return ClassType::None;
    // Only the clan of the sub class is compared, so a card of any other clan counts as MainClass,
    // whatever the main class is.
    return int(card.Clan) == set.subClass ? ClassType::SubClass : ClassType::MainClass;
}

template <class T>
static void Show(const Ref<T>& part, bool isShown) {
    if (!part) return;
    // A GameObject is switched directly, while a component is switched through its object. The
    // choice must be made at compile time, since only one branch is valid for each type.
    if constexpr (std::is_same_v<T, engine::GameObject>)
        part->SetActive(isShown);
    else
        part->gameObject().SetActive(isShown);
}
static void Write(const Ref<engine::Label>& label, std::string_view text, int classId) {
    if (!label) return;
    Show(label, true);
    label->text = text;
    ClassCharaPrm::SetClassLabelSetting(*label, classId);
}
static std::string ChaosText(std::string_view kind, int chaosId) {
    auto const id = std::to_string(chaosId);
    std::string key("Chaos_");
    key += kind;
    // Fills the number up to four digits, so 7 gives "Chaos_DeckName_0007". Longer numbers stay as
    // they are, and the size check keeps the unsigned subtraction from wrapping.
    key.append(id.size() < 4 ? 4 - id.size() : 0, '0');
    return std::string(SystemText::Current().Get(key + id));
}
std::string ChaosUtil::GetDeckName(int chaosId) { return ChaosText("DeckName_", chaosId); }
std::string ChaosUtil::GetDeckDesc(int chaosId) { return ChaosText("DeckDesc_", chaosId); }
std::string ChaosUtil::GetRoomDeckDesc(int chaosId) { return ChaosText("RoomDeckDesc_", chaosId); }

void ClassInfoParts::InitByCharaPrm(const ClassCharacterMasterData* chara, std::string_view className, int chaosId) {
    // Without a character the whole object is hidden and its widgets keep their old contents.
    gameObject().SetActive(chara);
    if (!chara) return;
    // A chaosId other than -1 takes precedence over className. The text is kept in a local string
    // because the view passed to Write points into it.
    auto const given = chaosId != -1 ? ChaosUtil::GetDeckName(chaosId) : std::string(className);
    int const id = int(chara->class_id);
    Write(_labelClassName,
          chara->hide_class_name ? ""
          : given.empty()        ? ClassCharaPrm::GetNameText(id)
                                 : std::string_view(given),
          int(chara->ClassColorId));
    Write(_labelCharaName, chara->chara_name, int(chara->ClassColorId));
    if (_spriteClassIcon) {
        Show(_spriteClassIcon, true);
        _spriteClassIcon->spriteName = chara->hide_class_name ? "" : ClassCharaPrm::GetIconSpriteName(id);
    }
    Show(_randomIcon, PlayerHoldings::Current().GetClassPrm(id).IsRandomLeaderSkin);
    // The same widgets can be filled again for another deck, so what the previous one showed is
    // removed here.
    SetSubClassVisible(false);
    SetMyRotationInfo(nullptr);
}
void ClassInfoParts::InitBySkinId(int skinId) { InitByCharaPrm(DataMgr::GetCharaPrmBySkinId(skinId)); }
void ClassInfoParts::InitClassByDeckData(const DeckData& deck) {
    auto const* chara = DataMgr::GetCharaPrmBySkinId(deck.GetSkinId(false));
    bool const isRotationChosen = deck.Format == Format::MyRotation;
    InitByCharaPrm(chara, isRotationChosen ? deck.GetMyRotationClassName() : "");
    // This and the sub class come after InitByCharaPrm, which would otherwise clear them again.
    if (isRotationChosen) SetMyRotationInfo(MyRotationAllInfo::Current().Get(deck.MyRotationId).get());
    if (auto const set = ClassSet::Of(deck); set.HasSubClass()) SetSubClass(set.subClass);
}
void ClassInfoParts::SetSubClass(int subClass) {
    // Both 0 and NONE mean no sub class, and the widgets then stay hidden.
    if (subClass == 0 || subClass == int(ClanType::NONE)) return;
    SetSubClassVisible(true);
    auto const name = DataMgr::GetClanNameByKey(subClass);
    // The name is added to the first label only if there is neither a label nor an icon for the
    // sub class, giving "Main/Sub". Since it is appended, the label must have been rewritten by
    // InitByCharaPrm first, or the names pile up.
    if (_subClassNameLabel) Write(_subClassNameLabel, name, subClass);
    // without its own label, the sub class is added to the first name
    else if (_labelClassName && !_subClassIconSprite)
        _labelClassName->text += "/" + std::string(name);
    if (_subClassIconSprite) _subClassIconSprite->spriteName = ClassCharaPrm::GetIconSpriteName(subClass);
}
void ClassInfoParts::SetSubClassVisible(bool isShown) {
    Show(_subClassSeparator, isShown), Show(_subClassIconSprite, isShown), Show(_subClassNameLabel, isShown);
}
// Rebuilds the row of bonus icons from a template. Null removes the icons and hides the grid.
void ClassInfoParts::SetMyRotationInfo(const MyRotationInfo* info) {
    if (!_myRotationIconGrid || !_myRotationIconOriginal) return;
    auto& original = _myRotationIconOriginal->gameObject();
    original.SetActive(false);
    // The template may itself be a child of the grid, so it is spared: later calls copy it again.
    // The old icons are destroyed at once, so they are gone before the grid is arranged.
    for (auto* icon : _myRotationIconGrid->GetChildList())
        if (icon != &original) icon->DestroyNow();
    _myRotationIconGrid->gameObject().SetActive(info);
    if (!info) return;
    for (auto const& bonus : info->Abilities) {
        auto& icon = engine::Instantiate(*_myRotationIconOriginal, &_myRotationIconGrid->gameObject());
        // The template is kept inactive, so each copy has to be switched on.
        icon.gameObject().SetActive(true);
        icon.spriteName = bonus.IconName();
    }
    // The grid has new children and must arrange them again.
    _myRotationIconGrid->repositionNow = true;
}
void ClassInfoParts::SetCharacterNameHeight(int height) {
    if (_labelCharaName) _labelCharaName->height = height;
}
void ClassInfoParts::SetColor(engine::Color color) {
    for (auto const& icon : {_spriteClassIcon, _subClassIconSprite})
        if (icon) icon->color = color;
}
void ClassIconName::SetClass(int classId) {
    // If no character is found for the class, the null hides the whole object.
    InitByCharaPrm(PlayerHoldings::Current().GetCharaPrmByClassId(classId, true));
}
// The widgets are bound as optional, so a layout can leave some out. The methods above rely on
// null for these, and new code must check for it too.
void ClassInfoParts::Fields(engine::Binder& b) {
    b.Optional("labelClassName", _labelClassName), b.Optional("labelCharaName", _labelCharaName),
        b.Optional("subClassNameLabel", _subClassNameLabel);
    b.Optional("spriteClassIcon", _spriteClassIcon), b.Optional("subClassIconSprite", _subClassIconSprite);
    b.Optional("myRotationIconGrid", _myRotationIconGrid);
    b.Optional("myRotationIconOriginal", _myRotationIconOriginal);
    b.Optional("randomIcon", _randomIcon), b.Optional("subClassSeparator", _subClassSeparator);
}
}  // namespace quivel
