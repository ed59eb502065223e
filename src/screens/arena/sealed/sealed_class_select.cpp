/*
 * Shows the offered leaders in a row, with their loaned cards, and sends the chosen one to the
 * server. Make copies the template and starts two loads, one after the other; when both are done,
 * ShowClasses builds the row and uncovers the screen. A press on a leader opens a dialog in which
 * both ways forward pass through Choose and differ only in the screen that follows. The data comes
 * from Data::SealedData, which must be set before Make is called. Callbacks that may outlive the
 * component hold a Ref to it and test that first.
 */
#include "screens/arena/sealed/sealed_class_select.h"

#include "engine/core/templates.h"
#include "engine/render/particles.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/cardlists/card_list_template.h"
#include "game/formats/class_info.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "masterdata/class_character.h"
#include "masterdata/items.h"
#include "net/ask_server.h"
#include "net/requests/arena/sealed_tasks.h"
#include "screens/arena/draft/draft.h"
#include "screens/arena/sealed/sealed_class_parts.h"
#include "screens/arena/sealed/sealed_moves.h"
#include "screens/cards/card_detail.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::Ref;
using engine::Vec3;

// The result may be null, so test it before using its skin_id.
static const ClassCharacterMasterData* LeaderOf(int classId) {
    return PlayerHoldings::Current().GetCharaPrmByClassId(classId, true);
}
// Init passes false to name the file for loading, and ShowClass passes true when it fetches the
// texture. Both build the path here, so the file loaded is the file used.
static std::string LeaderPicture(const ClassCharacterMasterData& leader, bool isFetch) {
    return GetAssetTypePath(std::to_string(leader.skin_id), AssetLoadPathType::ClassCharaBase, isFetch);
}
// Gives null without a card master, and callers then leave the card out.
static const CardParameter* ShownCard(int sealedId) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    return master ? master->GetCardParameterFromId(sealedId) : nullptr;
}
// The class colours stand in a row in the enum and class ids start at 1. Class 1 gets
// SEALED_CLASS_ELF_EFFECT_COLOR itself, class 3 the entry two places further on.
static engine::Color LightOf(int classId) {
    using enum ColorCode::eColorCodeId;
    // Holds the class colours to the last ClassCount entries before MAX. A colour added behind
    // them, or a new class without a colour, stops the build here instead of giving a wrong light.
    static_assert(int(MAX) == int(SEALED_CLASS_ELF_EFFECT_COLOR) + ClassCount);
    auto const [r, g, b, a] = ColorCode::Get(ColorCode::eColorCodeId(int(SEALED_CLASS_ELF_EFFECT_COLOR) + classId - 1));
    return {r, g, b, a};
}

// Don't count on the leaders being there when this returns. Init only starts the loading, and
// ShowClasses runs from its callback.
SealedClassSelect& SealedClassSelect::Make(engine::GameObject& screen) {
    auto& object = engine::MakeTemplate("UI/layoutParts/Arena/SealedClasses", &screen);
    object.SetLayer(screen.layer, true);
    object.SetActive(true);
    auto& classes = object.NeedComponent<SealedClassSelect>();
    classes.Init();
    return classes;
}
// Collects the files for all offers first, so that one load covers the whole row.
void SealedClassSelect::Init() {
    AssetGroup::Names files;
    for (auto const& offer : Data::SealedData->ClassInfoList) {
        if (auto const* const leader = LeaderOf(offer.ClassId)) files.push_back(LeaderPicture(*leader, false));
        for (auto const& card : offer.PublishedCardInfoList)
            if (auto const* const shown = ShownCard(card.SealedCardId)) CardListTemplate::AddFiles(*shown, files);
    }
    // The screen stays covered as long as this pointer is held. ShowClasses lets go of it.
    cover_ = KeepCovered();
    effects_ = std::make_unique<ShowEffects>(engine::GameObject::Create("Effects", &gameObject()));
    // The loads are chained because ShowClass needs both the effect and the pictures. The list of
    // files moves into the callback, since the local one is gone when Init returns.
    effects_->Load({"cmn_sealed_class_1"}, [self = Ref(*this), files = std::move(files)] {
        if (self)
            self->files_.Load(files, [self] {
                if (self) self->ShowClasses();
            });
    });
}
void SealedClassSelect::ShowClasses() {
    constexpr float Apart = 364;
    auto const count = Data::SealedData->ClassInfoList.size();
    // Centres the row on the template's place. Three leaders stand at -364, 0 and 364 from it, two
    // at -182 and 182. With no offers the loop doesn't run, so count - 1 is never worked out for
    // zero.
    for (std::size_t i = 0; i < count; ++i)
        ShowClass(i, _classObjectOriginal->LocalPosition() + Vec3(Apart * (float(i) - float(count - 1) / 2), 0, 0));
    // Comes last, so the player doesn't see a half-built row.
    cover_ = nullptr;
}
void SealedClassSelect::ShowClass(std::size_t index, Vec3 at) {
    auto const& offer = Data::SealedData->ClassInfoList[index];
    // The copy gets the same parent as the template, so a position reckoned from the template's
    // local position fits it too.
    auto& object = engine::AddChild(*_classObjectOriginal->Parent(), *_classObjectOriginal);
    object.name = "class" + std::to_string(index + 1);
    object.SetActive(true);
    object.SetLocalPosition(at);
    auto& parts = object.NeedComponent<SealedClassSelectObject>();
    auto const* const leader = LeaderOf(offer.ClassId);
    parts._classInfoParts->InitByCharaPrm(leader);
    if (leader) parts._charaTexture->mainTexture = GameAssets::Load<engine::Texture>(LeaderPicture(*leader, true));
    auto const color = LightOf(offer.ClassId);
    parts.light->color = color;
    // Without an effect the light still has its colour from the line above.
    if (auto* const effect = effects_->Add("cmn_sealed_class_1", parts.light->gameObject()))
        for (auto* const particles : effect->GetComponentsInChildren<engine::ParticleSystem>(true))
            particles->startColor = color;

    // The list is finished before the first card is made, because the click handlers copy it. If
    // it grew in the loop below, the first card's detail view would know only that card and
    // couldn't lead to the second.
    std::vector<int> ids;
    for (auto const& card : offer.PublishedCardInfoList) ids.push_back(card.SealedCardId);
    for (int const id : ids) {
        constexpr float CARD_SCALE = 0.64f, CARD_COLLIDER_SCALE = 0.85f;
        constexpr int CARD_DEPTH_ADD_VALUE = 10;
        auto const* const card = ShownCard(id);
        if (!card) continue;
        auto& face = CardListTemplate::Make(parts._cardObjectsGrid->gameObject());
        face.Show(*card);
        face.HideNum();
        face.ShowName(false);
        face.AddDepth(CARD_DEPTH_ADD_VALUE);
        face.gameObject().SetLocalScale(Vec3(CARD_SCALE));
        face.AddColliderToFrame(CARD_COLLIDER_SCALE).onClick.Add([ids, id](engine::GameObject&) {
            CardDetailUI::Open({.cardIds = ids, .cardId = id, .IsPopularityVote = true});
        });
    }
    // The grid can only lay out the cards once they have all been added.
    parts._cardObjectsGrid->Reposition();
    parts._selectButton->onClick.Set([this, classId = offer.ClassId] { OnSelectClass(classId); });
}

// ---- the choice

void SealedClassSelect::OnSelectClass(int classId) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Sealed_ClassSelect_0002"));
    dialog->SetButtonLayout(DialogButtonLayout::GrayBtn_CancelBtn_BlueBtn);
    // Texts and sounds go by button number. Button 1 leads straight to the deck, button 3 opens
    // the packs first, and button 2 cancels and gets no handler here.
    dialog->SetButtonText(Text("Sealed_ClassSelect_0006"), {}, Text("Common_0003"));
    dialog->SetButtonSe(SeType::SYS_BTN_DECIDE_TRANS, SeType::SYS_BTN_CANCEL, SeType::SYS_BTN_DECIDE_TRANS);
    // Makes a button's handler from the step that follows it. Both steps are free functions, so a
    // plain function pointer is enough.
    auto const choose = [self = Ref(*this), classId](void (*goOn)()) {
        return [self, classId, goOn] {
            if (self) self->Choose(classId, goOn);
        };
    };
    dialog->onPushButton1.Set(choose(GoToSealedDeckEdit));
    dialog->onPushButton3.Set(choose(GoToSealedCardPackOpen));
    FillDialog<SealedClassSelectConfirmDialog>(*dialog, "UI/layoutParts/Arena/SealedConfirm").Init(classId);
}
// The first press sets isChoosing_, and further ones are dropped while the server is asked. Only a
// failure clears the flag, so the player can try again; after a success goOn leads away from this
// screen.
void SealedClassSelect::Choose(int classId, void (*goOn)()) {
    if (std::exchange(isChoosing_, true)) return;
    AskServer(SealedSelectClassTask(classId), goOn, [self = Ref(*this)] {
        if (self) self->isChoosing_ = false;
    });
}
// Puts the names of the chosen class's cards on separate lines. The line break goes in front of a
// name and only if there is one before it, so two cards A and B give A, a break, then B.
void SealedClassSelectConfirmDialog::Init(int classId) {
    _classInfoParts->InitByCharaPrm(LeaderOf(classId));
    std::string names;
    for (auto const& offer : Data::SealedData->ClassInfoList)
        for (auto const& card : offer.PublishedCardInfoList)
            if (auto const* const shown = ShownCard(card.SealedCardId); shown && offer.ClassId == classId)
                names += (names.empty() ? "" : "\n") + std::string(shown->CardName());
    _cardListLabel->text = names;
    _cardAutoOpenToggleButton->Set(PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::CARDPACK_CARD_AUTO_OPEN), false);
    // Added after the toggle has its stored value. The comparison with the setting also keeps a
    // change to the same value from making a sound or writing anything.
    _cardAutoOpenToggleButton->onChange.Add([this] {
        bool const isOn = _cardAutoOpenToggleButton->Value();
        if (isOn == PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::CARDPACK_CARD_AUTO_OPEN)) return;  // unchanged
        UiHost::Get().PlaySe(isOn ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
        // GoToSealedCardPackOpen reads this setting when it prepares the opening, so the toggle
        // already counts for the packs that follow this dialog.
        PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::CARDPACK_CARD_AUTO_OPEN, isOn);
    });
}

void SealedClassSelect::Fields(engine::Binder& b) { b.Template("classObject", _classObjectOriginal); }
void SealedClassSelectObject::Fields(engine::Binder& b) {
    b("charaTexture", _charaTexture), b("classInfo", _classInfoParts), b("cardObjects", _cardObjectsGrid);
    b("selectButton", _selectButton), b("classLight", light);
}
void SealedClassSelectConfirmDialog::Fields(engine::Binder& b) {
    b("confirmClass", _classInfoParts), b("cardList", _cardListLabel), b("autoToggle", _cardAutoOpenToggleButton);
}
}  // namespace quivel
