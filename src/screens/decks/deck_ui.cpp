#include "screens/decks/deck_ui.h"

#include <algorithm>

#include "engine/core/world.h"
#include "engine/core/log.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "game/decks/my_rotation.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "net/requests/data.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Type = AssetLoadPathType;

static bool IsDeckMaintenance() {
    constexpr int DECK_MAINTENANCE = 2019;
    auto const* codes = Data::MaintenanceCodeList();
    return codes && std::ranges::count(*codes, DECK_MAINTENANCE);
}

auto DeckUI::DeckViewData::CreateDeckViewList(const std::vector<DeckPtr>& decks, bool isVisibleCreateNew)
    -> std::vector<DeckViewData> {
    std::vector<DeckViewData> views;
    for (auto const& deck : decks) {
        bool const isNew = deck->IsNoCard() && isVisibleCreateNew && deck->IsDeckAttributeMatch(DeckAttributeType::CustomDeck);
        if (isNew) isVisibleCreateNew = false;
        views.push_back({isNew ? eViewType::CreateNew : deck->IsNoCard() ? eViewType::Empty : eViewType::Normal, deck});
    }
    return views;
}
static std::string LeaderPicture(int skinId, bool isFetch) {
    return GetAssetTypePath(std::to_string(skinId), Type::DeckListTexture, isFetch);
}
static std::string SleevePicture(std::int64_t sleeveId, bool isFetch) {
    return GetAssetTypePath(std::to_string(GameAssets::GetExistingSleeveId(sleeveId)), Type::SleeveTexture, isFetch);
}
std::vector<std::string> DeckUI::FilesOf(const std::vector<DeckPtr>& decks, bool withClassLeaders) {
    std::vector<std::string> files;
    auto const add = [&](std::string file) {
        if (!std::ranges::count(files, file)) files.push_back(std::move(file));
    };
    for (int classId = 1; withClassLeaders && classId <= 8; ++classId)
        if (auto const* chara = PlayerHoldings::Current().GetCharaPrmByClassId(classId, true))
            add(LeaderPicture(chara->skin_id, false));
    add(SleevePicture(DeckData::DEFAULT_SLEEVE_ID, false));
    for (auto const& deck : decks) {
        if (deck->IsNoCard()) continue;
        add(LeaderPicture(deck->GetSkinId(false), false));
        add(SleevePicture(deck->GetDeckSleeveID(), false));
    }
    return files;
}

void DeckUI::Initialize(std::function<void(DeckUI&)> onClick, std::function<void(DeckUI&)> onLongPress) {
    onClick_ = std::move(onClick);
    onLongPress_ = std::move(onLongPress);
}
void DeckUI::Awake() { SetVisibleCheckMark(false); }
void DeckUI::Write(const Ref<engine::Label>& label, std::string_view text) {
    label->gameObject().SetActive(!text.empty());
    label->text = text;
}

void DeckUI::UpdateView(DeckViewData view, bool canUseNonPossessionCard) {
    view_ = std::move(view);
    _rootNormalDeckView->SetActive(view_.ViewType == eViewType::Normal);
    _rootEmptyDeckView->SetActive(view_.ViewType == eViewType::Empty);
    _rootCreateNewDeckView->SetActive(view_.ViewType == eViewType::CreateNew);
    gameObject().SetLocalScale(engine::Vec3(1));
    isSelectable_ = view_.ViewType != eViewType::Empty;
    if (view_.ViewType == eViewType::CreateNew && IsDeckMaintenance())
        UIManager::SetObjectToGrey(*_rootCreateNewDeckView, true);
    if (view_.ViewType == eViewType::Normal) ShowDeck(canUseNonPossessionCard);
}
void DeckUI::ShowDeck(bool canUseNonPossessionCard) {
    auto const& deck = *view_.Deck;
    SetVisibleCheckMark(false);
    for (auto const& label : {_centerLabel, _appealLabelRight}) Write(label, "");
    SetColorToGrey(false);
    _deckName->text = deck.GetDeckName();
    auto const show = [](engine::Picture& picture, const std::string& path) {
        picture.mainTexture = GameAssets::Load<engine::Texture>(path);
        picture.alpha = picture.mainTexture ? 1 : 0;
    };
    show(*_classTexture, LeaderPicture(deck.GetSkinId(false), true));
    show(*_sleeve, SleevePicture(deck.GetDeckSleeveID(), true));
    auto const classes = ClassSet::Of(deck);
    _classInfoParts->gameObject().SetActive(classes.HasSubClass());
    if (classes.HasSubClass()) _classInfoParts->InitClassByDeckData(deck);
    _skinRandomIcon->SetActive(deck.IsVisibleRandomIcon());
    Write(_appealLabelLeft, deck.IsRecommend ? Text("Story_0071") : "");
    DeckData::UnusableReason reason{};
    bool const isUsable = deck.IsUsable(reason, canUseNonPossessionCard);
    _warningSprite->gameObject().SetActive(!isUsable);
    _warningLabel->text = isUsable ? "" : GetDeckUnusableReasonText(reason);
    auto const rotation = MyRotationAllInfo::Current().Get(deck.MyRotationId);
    Write(_myRotationPackName, rotation ? rotation->LastPackText() : "");
}
std::string DeckUI::GetDeckUnusableReasonText(DeckData::UnusableReason reason) {
    using R = DeckData::UnusableReason;
    switch (reason) {
        case R::None: return "";
        case R::MaintenanceCard: return Text("System_0038");
        case R::FormatRestrictCard: return Text("Card_0193");
        case R::TooLittleCards: return Text("Card_0070");
        case R::TooMuchCards: return Text("Card_0139");
        case R::NonPossessionCard: return Text("Card_0253");
        case R::ShortageMainClassCards: return Text("Card_0286");
        case R::ShortageSubClassCards: return Text("Card_0287");
        case R::ShortageBothClassCards: return Text("Card_0288");
        case R::Unknown: break;
    }
    engine::LogError("unknown deck unusable reason.");
    return "";
}

void DeckUI::SetVisibleCheckMark(bool isVisible) { _checkMark->SetActive(isMarked_ = isVisible); }
void DeckUI::SetSelectable(bool isSelectable) {
    isSelectable_ = isSelectable && view_.ViewType != eViewType::Empty;
    SetColorToGrey(!isSelectable);
}
void DeckUI::SetColorToGrey(bool isGrey) {
    auto const text = isGrey ? LabelDefine::TEXT_COLOR_BUTTON_DISABLE : LabelDefine::TEXT_COLOR_BUTTON_ENABLE;
    for (auto const& label : {_deckName, _warningLabel, _myRotationPackName}) label->color = text;
    float const light = isGrey ? 0.4f : 1;
    engine::Color const look{light, light, light, 1};
    for (auto const& picture : {_classTexture, _sleeve}) picture->color = look;
    _warningSprite->color = look;
    if (auto* const sign = _skinRandomIcon->GetComponent<engine::Sprite>()) sign->color = look;
    _classInfoParts->SetColor(look);
}

// ---- touches
void DeckUI::OnPress(bool isPressed) {
    pressedFor_ = isPressed ? 0 : -1;
    if (!isSelectable_) return;
    engine::tween::Stop(gameObject(), engine::TweenKind::Scale);
    engine::tween::ScaleTo(gameObject(), {.vector = engine::Vec3(isPressed ? 0.96f : 1), .time = 0.1f});
}
void DeckUI::OnClick() {
    if (isSelectable_ && onClick_) onClick_(*this);
}
void DeckUI::Update() {
    if (pressedFor_ < 0 || !onLongPress_) return;
    pressedFor_ += engine::World::Get().clock().unscaledDeltaTime;
    if (pressedFor_ <= LONG_PRESS_TIME_SECOND) return;
    ClearLongPress();
    onLongPress_(*this);
}

void DeckUI::Fields(engine::Binder& b) {
    b("rootNormalDeckView", _rootNormalDeckView), b("rootEmptyDeckView", _rootEmptyDeckView);
    b("rootCreateNewDeckView", _rootCreateNewDeckView), b("checkMark", _checkMark), b("skinRandomIcon", _skinRandomIcon);
    b("classTexture", _classTexture), b("sleeve", _sleeve), b("deckName", _deckName);
    b("warningSprite", _warningSprite), b("warningLabel", _warningLabel), b("centerLabel", _centerLabel);
    b("appealLabelLeft", _appealLabelLeft), b("appealLabelRight", _appealLabelRight);
    b("myRotationPackName", _myRotationPackName), b("classInfoParts", _classInfoParts);
}
}  // namespace quivel
