/*
 * Shows what bosses and abilities do, and lets the player choose the next ability of a run. The
 * two detail dialogs are built the same way: a common dialog is opened, a layout is put into it,
 * and a component fills that layout. The choice panel loads the cards of all candidates, builds a
 * row for each, and sends the selected one to the server. Card faces and pictures arrive later
 * than the texts, so the steps that need them run in the loaders' callbacks. Skill texts go
 * through SpecialSkillText, which makes their keywords tappable.
 */
#include <algorithm>

#include "battle/skill/text/skill_description.h"
#include "engine/core/templates.h"
#include "framework/assets/asset_paths.h"
#include "game/cardlists/ability_name.h"
#include "game/decks/class_chara_prm.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/keywords/keyword_help.h"
#include "game/keywords/keyword_texts.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/boss_rush/boss_rush.h"
#include "screens/quests/quest_page.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
static constexpr auto DefaultMaster = CardMaster::CardMasterId::Default;

// The picture is named after the character's skin. If the character is not found, its own id is
// used instead, so there is still a path. Loading and fetching must use the same boss with isFetch
// false and then true.
std::string BossPicture(const BossRushLobbyBossData& boss, bool isFetch) {
    auto const* const chara = DataMgr::GetCharaPrmByCharaId(boss.CharacterId);
    return GetAssetTypePath(std::to_string(chara ? chara->skin_id : boss.CharacterId),
                            AssetLoadPathType::ClassCharaSkinThumbnail, isFetch);
}
// Gives the id of the foil version only if the ability is foil and its card is found. In every
// other case, also when there is no card master, the base id comes back unchanged.
int CardOfAbility(int baseCardId, bool isFoil) {
    auto const master = CardMaster::GetInstance(DefaultMaster);
    auto const* const card = master ? master->GetCardParameterFromId(baseCardId) : nullptr;
    return isFoil && card ? card->FoilCardId : baseCardId;
}

// ---- skill descriptions
void SpecialSkillText::Show(std::string_view told) {
    // The label, the keyword search and the help panel all use this converted text, so they agree
    // on the words.
    auto const description = battle::ConvertSkillDescriptionText(told);
    // A marked word counts only if the default card master has data for it. Otherwise a tap would
    // have nothing to explain.
    bool const hasKeyword = std::ranges::any_of(keywords::GetKeywords(description), [](const std::string& word) {
        return keywords::GetKeywordData(word, DefaultMaster).has_value();
    });
    _descLabel->text = description;
    // exchange returns the old value, so the colour event is attached on the first Show only. The
    // same component is shown again each time another ability is selected.
    if (!std::exchange(isListening_, true)) KeywordHelp::SetLabelColorEvent(*_descLabel, *_keywordCollider);
    _keywordCollider->SetActive(hasKeyword);
    // Set again on each Show, because the handler carries its own copy of the text and would
    // otherwise explain the description shown before.
    engine::EventListener::Get(*_keywordCollider).onClick.Set([this, text = description](auto&) {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        KeywordHelp::CreateKeyPanel(text, _descLabel.Get(), DefaultMaster);
    });
}

// ---- dialogs
static DialogBase* ListDialog(std::string_view title) {
    // Can be null, in which case both Create functions stop without showing anything.
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::L);
    dialog->SetTitleLabel(Text(title));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    return dialog;
}
// Puts a layout into the dialog in place of its plain text and returns it, so that the caller can
// add its component.
static engine::GameObject& Put(DialogBase& dialog, std::string_view path) {
    auto& contents = engine::MakeTemplate(path);
    dialog.SetTextActive(false);
    dialog.SetObj(contents);
    // The new objects take over the dialog's layer, so they are drawn together with it.
    contents.SetLayer(dialog.gameObject().layer, true);
    contents.SetActive(true);
    return contents;
}
static engine::Label& LabelOf(engine::GameObject& parts, std::string_view name) {
    return *parts.At(name).GetComponent<engine::Label>();
}

namespace {
class BossDetail : public engine::Component {  // "UI/layoutParts/BossRush/BossRushBossDetailDialog"
public:
    // Fills in the texts at once, while the picture follows when its file has been loaded.
    void Show(const BossRushLobbyBossData& boss) {
        auto& name = LabelOf(gameObject(), "bossName");
        name.text = boss.Name;
        ClassCharaPrm::SetClassLabelSetting(name, boss.Class);
        LabelOf(gameObject(), "bossLife").text = std::to_string(boss.Life);
        gameObject().At("bossClass").GetComponent<engine::Sprite>()->spriteName =
            ClassCharaPrm::GetIconSpriteName(boss.Class);
        gameObject().GetComponentInChildren<SpecialSkillText>(true)->Show(boss.SkillDescText);
        // The dialog may be closed before the file arrives, so the callback holds a Ref and tests
        // it. The boss is copied because the reference belongs to the caller.
        files_.Load({BossPicture(boss, false)}, [self = Ref(*this), boss] {
            if (self)
                self->gameObject().At("bossPicture").GetComponent<engine::Picture>()->mainTexture =
                    GameAssets::Load<engine::Texture>(BossPicture(boss, true));
        });
    }

private:
    AssetGroup files_;
};

// A row of small cards and one large card for the selected ability. One loader holds all the
// faces: face i belongs to slot i, and the face after the last slot is the large one.
class AbilityDetail : public engine::Component {  // "UI/layoutParts/BossRush/BossRushLobbyAbilityDetailDialog"
public:
    void Fields(engine::Binder& b) override {
        b("cardLoader", _cardLoader), b("slots", _cardGrid), b("selectCardRoot", _selectCardRoot);
        b("selectCursor", _selectCursor), b("abilityName", _nameLabel);
        b.Template("slotOriginal", _buttonOriginal), b.Template("emptyOriginal", _emptyOriginal);
    }
    // Needs at least one ability, because the large card starts as a copy of the first. The Create
    // function below shows a text instead if the list is empty.
    void Initialize(std::vector<BossRushLobbyAbilityData> abilities, int maxBossCount) {
        abilities_ = std::move(abilities);
        std::vector<int> ids;
        for (auto const& one : abilities_) ids.push_back(CardOfAbility(one.DisplayCardId, one.IsFoil));
        // With 2 abilities and 5 bosses there are 5 slots: ability0 and ability1 are buttons, the
        // other three are empty frames. With more abilities than bosses, each ability still gets a
        // slot.
        for (int i = 0; i < std::max(maxBossCount, int(ids.size())); ++i) {
            bool const hasAbility = i < int(ids.size());
            auto& slot = engine::AddChild(_cardGrid->gameObject(), hasAbility ? *_buttonOriginal : *_emptyOriginal);
            slot.SetActive(true);
            slot.name = "ability" + std::to_string(i);
            // Empty frames are left out of slots_, so an index means the same in slots_,
            // abilities_ and the loaded faces.
            if (!hasAbility) continue;
            slots_.emplace_back(slot);
            slot.GetComponent<engine::Button>()->onClick.Set([this, i] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                SelectAbility(i);
            });
        }
        // The slots must be in their places before SelectAbility copies a slot's position to the
        // cursor.
        _cardGrid->Reposition();
        // The last face is the large one. It shows the first ability until the player selects another.
        ids.push_back(ids[0]);
        // Runs the callback when the faces exist. With 2 abilities there are 3 faces: 0 and 1 go
        // into the slots and 2 becomes the large card.
        _cardLoader->Load(std::move(ids), GRID_CARD_SCALE, GRID_CARD_DEPTH, &CardListTemplate::DressAsAbility, [this] {
            for (std::size_t i = 0; i < slots_.size(); ++i) Place(_cardLoader->GetCardObjData(int(i)), *slots_[i]);
            auto& large = _cardLoader->GetCardObjData(int(slots_.size()));
            Place(large, *_selectCardRoot);
            // Must come after Place, which puts back the scale the card had before, here
            // GRID_CARD_SCALE.
            large.gameObject().SetLocalScale({SELECT_CARD_SCALE, SELECT_CARD_SCALE, 1});
            // Must be set before the next call, since SelectAbility returns at once while it is
            // false.
            isLoaded_ = true;
            SelectAbility(0);
        });
    }

private:
    static constexpr float SELECT_CARD_SCALE = 0.82f, GRID_CARD_SCALE = 0.64f;
    static constexpr int GRID_CARD_DEPTH = 5;
    // Moves a card under a new parent without changing its size: the local scale is read before
    // the move and written back after it.
    static void Place(CardListTemplate& card, engine::GameObject& parent) {
        auto const scale = card.gameObject().LocalScale();
        card.gameObject().SetParent(&parent);
        card.gameObject().SetLocalPosition(engine::Vec3(0));
        card.gameObject().SetLocalScale(scale);
        card.gameObject().SetLayer(parent.layer, true);
    }
    void SelectAbility(int index) {
        // The buttons work as soon as the slots exist, but the large face comes later. Taps before
        // that are ignored.
        if (!isLoaded_) return;
        auto const& one = abilities_[std::size_t(index)];
        ShowAbilityName(*_nameLabel, one.Name, one.IsFoil);
        gameObject().GetComponentInChildren<SpecialSkillText>(true)->Show(one.SkillDescText);
        _selectCursor->SetPosition(slots_[std::size_t(index)]->Position());
        auto const master = CardMaster::GetInstance(DefaultMaster);
        auto& large = _cardLoader->GetCardObjData(int(slots_.size()));
        // Uses the same id as in Initialize, so a foil ability also gets its foil face in large.
        // If the card is not found, the large face stays as it was.
        if (auto const* card = master->GetCardParameterFromId(CardOfAbility(one.DisplayCardId, one.IsFoil))) {
            CardImageHelpder::Show(large, *card);
            // The dressing given to Load has to be repeated, because Show has just put another
            // card on this face.
            large.DressAsAbility();
        }
    }
    Ref<CardImageHelpder> _cardLoader;
    Ref<engine::Grid> _cardGrid;
    Ref<engine::GameObject> _selectCardRoot, _selectCursor, _buttonOriginal, _emptyOriginal;
    Ref<engine::Label> _nameLabel;
    std::vector<BossRushLobbyAbilityData> abilities_;
    std::vector<Ref<engine::GameObject>> slots_;
    bool isLoaded_ = false;
};
}  // namespace

void BossRushBossDetailDialog::Create(const BossRushLobbyBossData& boss) {
    if (auto* const dialog = ListDialog("BossRush_0004"))
        Put(*dialog, "UI/layoutParts/BossRush/BossRushBossDetailDialog").NeedComponent<BossDetail>().Show(boss);
}
void BossRushLobbyAbilityDetailDialog::Create(const std::vector<BossRushLobbyAbilityData>& abilities,
                                              int maxBossCount) {
    auto* const dialog = ListDialog("BossRush_0022");
    if (!dialog) return;
    // Keeps an empty list away from Initialize, which reads the first id without a test.
    if (abilities.empty()) return dialog->SetText(Text("BossRush_0024"), true);
    Put(*dialog, "UI/layoutParts/BossRush/BossRushLobbyAbilityDetailDialog")
        .NeedComponent<AbilityDetail>()
        .Initialize(abilities, maxBossCount);
}

// ---- the choice
void QuestBossRushAbilitySelect::Fields(engine::Binder& b) {
    b("abilities", _abilityObjectsGrid), b.Template("abilityOriginal", _abilityObjectOriginal);
    b("abilityDeckButton", _deckButton), b("abilityListButton", _skillDetailButton), b("abilityLife", lifeLabel_);
    b("abilityCards", cards_);
}
void QuestBossRushAbilitySelect::SetButtonCallBack(std::function<void()> deckButtonOnClick,
                                                   std::function<void()> skillDetailButtonOnClick) {
    _deckButton->onClick.Set(std::move(deckButtonOnClick));
    _skillDetailButton->onClick.Set(std::move(skillDetailButtonOnClick));
}
// Stores a copy of the candidates, because the rows are built later, when the card faces have been
// loaded. The maximum is added behind the translated text: with a MaxLife of 30 the label ends in
// "/30".
void QuestBossRushAbilitySelect::Init(const BossRushLobbyData& run, std::function<void()> selected) {
    _abilityInfoList = run.AbilityCandidateData;
    selected_ = std::move(selected);
    lifeLabel_->text = Text("BossRush_0020", {run.CurrentLife}) + "/" + std::to_string(run.MaxLife);
    std::vector<int> ids;
    for (auto const& one : _abilityInfoList) ids.push_back(CardOfAbility(one.BaseCardId, one.IsFoil));
    constexpr float CARD_SCALE = 0.86f;
    constexpr int CARD_DEPTH_ADD_VALUE = 5;
    // Building the rows has to wait for this callback, since each row takes its face from cards_
    // by index.
    cards_->Load(std::move(ids), CARD_SCALE, CARD_DEPTH_ADD_VALUE, &CardListTemplate::DressAsAbility,
                 [this] { CreateAbilitySelectObjects(); });
}
// Builds one row for each candidate, in the order of the list, so candidate i takes face i.
void QuestBossRushAbilitySelect::CreateAbilitySelectObjects() {
    for (std::size_t i = 0; i < _abilityInfoList.size(); ++i) {
        auto const& one = _abilityInfoList[i];
        auto& row = engine::AddChild(_abilityObjectsGrid->gameObject(), *_abilityObjectOriginal);
        row.SetActive(true);
        auto& place = row.FindOrCreate("abilityCard");
        auto& card = cards_->GetCardObjData(int(i)).gameObject();
        // Read before the card changes its parent and set again afterwards, so it keeps the size
        // it was loaded with.
        auto const scale = card.LocalScale();
        card.SetParent(&place);
        card.SetLocalPosition(engine::Vec3(0));
        card.SetLocalScale(scale);
        card.SetLayer(row.layer, true);
        ShowAbilityName(LabelOf(row, "abilityName"), Text("BossRush_0011", {one.CardName}), one.IsFoil);
        row.GetComponentInChildren<SpecialSkillText>(true)->Show(one.AbilityDetail);
        auto& button = *row.GetComponentInChildren<engine::Button>(true);
        button.gameObject().name = "select" + std::to_string(i);
        // Copies the id and the foil flag, so the handler does not depend on the loop's reference.
        button.onClick.Set([this, id = one.AbilityId, isFoil = one.IsFoil] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            AbilitySelectProcess(id, isFoil);
        });
    }
    _abilityObjectsGrid->Reposition();
    // Comes last, so that it also reaches the buttons of the rows just added.
    ColourPaper(gameObject());
}
// Only the first tap counts, also across different rows. After a failure the flag is cleared and
// the player can choose again. After success it stays set, so no second choice can be sent while
// the owner replaces the panel.
void QuestBossRushAbilitySelect::AbilitySelectProcess(int abilityId, bool isFoil) {
    if (std::exchange(isAsking_, true)) return;
    AskServer(
        QuestBossRushSetAbilityTask(abilityId, isFoil),
        [self = Ref(*this)] {
            // The panel may have been destroyed while the server was answering, so the Ref is
            // tested before the stored function is called.
            if (self) self->selected_();
        },
        [self = Ref(*this)] {
            if (self) self->isAsking_ = false;
        });
}

// Ties names and layout paths to component types. A path here must match the one passed to Put or
// MakeTemplate.
ScreenRows AbilityRows() {
    using engine::TypeOf;
    return {.components = {{"SpecialSkillText", &TypeOf<SpecialSkillText>()},
                           {"CardImageHelpder", &TypeOf<CardImageHelpder>()}},
            .templates = {{"UI/layoutParts/BossRush/BossRushBossDetailDialog", &TypeOf<BossDetail>()},
                          {"UI/layoutParts/BossRush/BossRushLobbyAbilityDetailDialog", &TypeOf<AbilityDetail>()},
                          {"UI/BossRush/AbilitySelect", &TypeOf<QuestBossRushAbilitySelect>()}}};
}
}  // namespace quivel
