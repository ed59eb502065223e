/*
 * Turns decks into view data and draws a plate from it. FilesOf names the pictures, which have to
 * be there before UpdateView shows a deck, since ShowDeck makes a picture that it can't get
 * invisible. Plates are reused: UpdateView resets the scale and selectability, and for a deck with
 * cards also the check mark, extra texts and grey, so callers must set these after it. A press
 * scales the plate and starts a timer, from which Update reports a long press.
 */
#include "screens/decks/deck_ui.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "game/decks/my_rotation.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "masterdata/class_character.h"
#include "masterdata/network_define.h"
#include "net/requests/data.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Type = AssetLoadPathType;

auto DeckUI::DeckViewData::CreateDeckViewList(const std::vector<DeckPtr>& decks, bool isVisibleCreateNew)
    -> std::vector<DeckViewData> {
    std::vector<DeckViewData> views;
    for (auto const& deck : decks) {
        bool const isNew =
            deck->IsNoCard() && isVisibleCreateNew && deck->IsDeckAttributeMatch(DeckAttributeType::CustomDeck);
        // Cleared in this call's own copy, so one list has at most one such button, while the next
        // call starts afresh. Custom decks A, empty, empty become Normal, CreateNew, Empty.
        if (isNew) isVisibleCreateNew = false;
        views.push_back({isNew ? eViewType::CreateNew : deck->IsNoCard() ? eViewType::Empty : eViewType::Normal, deck});
    }
    return views;
}
// FilesOf passes false for isFetch to list a file, ShowDeck true to load it. Both must start from
// the same id, or the plate asks for a picture that wasn't listed.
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
    for (int classId = 1; withClassLeaders && classId <= ClassCount; ++classId)
        if (auto const* chara = PlayerHoldings::Current().GetCharaPrmByClassId(classId, true))
            add(LeaderPicture(chara->skin_id, false));
    add(SleevePicture(DeckData::DEFAULT_SLEEVE_ID, false));
    for (auto const& deck : decks) {
        // Plates for decks without cards show an empty place or the button for a new deck and
        // don't reach ShowDeck, so they need no pictures.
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
    // OnPress may have left the plate smaller when it is given another deck.
    gameObject().SetLocalScale(engine::Vec3(1));
    // Overrides an earlier SetSelectable, which therefore has to be repeated after an update.
    isSelectable_ = view_.ViewType != eViewType::Empty;
    if (view_.ViewType == eViewType::CreateNew && Data::IsMaintenance(NetworkDefine::DECK_MAINTENANCE))
        UIManager::SetObjectToGrey(*_rootCreateNewDeckView, true);
    if (view_.ViewType == eViewType::Normal) ShowDeck(canUseNonPossessionCard);
}
void DeckUI::ShowDeck(bool canUseNonPossessionCard) {
    auto const& deck = *view_.Deck;
    SetVisibleCheckMark(false);
    for (auto const& label : {_centerLabel, _appealLabelRight}) Write(label, "");
    SetColorToGrey(false);
    _deckName->ShowPlain(deck.GetDeckName());
    auto const show = [](engine::Picture& picture, const std::string& path) {
        picture.mainTexture = GameAssets::Load<engine::Texture>(path);
        // A missing texture makes the picture invisible instead of leaving a blank area.
        picture.alpha = picture.mainTexture ? 1 : 0;
    };
    show(*_classTexture, LeaderPicture(deck.GetSkinId(false), true));
    show(*_sleeve, SleevePicture(deck.GetDeckSleeveID(), true));
    auto const classes = ClassSet::Of(deck);
    _classInfoParts->gameObject().SetActive(classes.HasSubClass());
    if (classes.HasSubClass()) _classInfoParts->InitClassByDeckData(deck);
    _skinRandomIcon->SetActive(deck.IsVisibleRandomIcon());
    Write(_appealLabelLeft, deck.IsRecommend ? Text("Story_0071") : "");
    // Starts as the first reason, whose texts are empty, so the lookup below has a valid row even
    // if IsUsable doesn't set it.
    DeckData::UnusableReason reason{};
    bool const isUsable = deck.IsUsable(reason, canUseNonPossessionCard);
    _warningSprite->gameObject().SetActive(!isUsable);
    auto const warning = GetDeckUnusableReason(reason).plate;
    _warningLabel->text = isUsable || warning.empty() ? "" : Text(warning);
    myRotation->SetMyRotationInfo(MyRotationAllInfo::Current().Get(deck.MyRotationId).get());
}
const DeckUI::Warning& DeckUI::GetDeckUnusableReason(DeckData::UnusableReason reason) {
    // in the order of UnusableReason
    static constexpr Warning warnings[] = {{"", "", ""},
                                           {"System_0038", "System_0022", "System_0039"},
                                           {"Card_0193", "Dia_DeckSelect_004_Title", "Card_0192"},
                                           {"Card_0070", "Dia_DeckSelect_002_Title", "Card_0069"},
                                           {"Card_0139", "Dia_DeckSelect_003_Title", "Card_0140"},
                                           {"Card_0253", "Dia_DeckSelect_004_Title", "Card_0254"},
                                           {"Card_0286", "Dia_DeckSelect_005_Title", "Card_0289"},
                                           {"Card_0287", "Dia_DeckSelect_006_Title", "Card_0290"},
                                           {"Card_0288", "Dia_DeckSelect_007_Title", "Card_0291"}};
    // Ties the table to the enum: it has nine rows, 0 to 8, so Unknown must be 9. A reason added
    // before Unknown without its own row doesn't compile, but a row in the wrong order goes
    // unnoticed and shows the wrong text.
    static_assert(std::size(warnings) == std::size_t(DeckData::UnusableReason::Unknown));
    // Unknown or a larger value is logged and gets the first row, so callers receive empty texts
    // and a valid reference.
    if (std::size_t(reason) < std::size(warnings)) return warnings[std::size_t(reason)];
    engine::LogError("unknown deck unusable reason.");
    return warnings[0];
}

void DeckUI::SetVisibleCheckMark(bool isVisible) { _checkMark->SetActive(isMarked_ = isVisible); }
void DeckUI::SetSelectable(bool isSelectable) {
    // An empty place stays unselectable whatever is asked, but its colour follows the argument.
    isSelectable_ = isSelectable && view_.ViewType != eViewType::Empty;
    SetColorToGrey(!isSelectable);
}
void DeckUI::SetColorToGrey(bool isGrey) {
    auto const text = isGrey ? LabelDefine::TEXT_COLOR_BUTTON_DISABLE : LabelDefine::TEXT_COLOR_BUTTON_ENABLE;
    for (auto const& label : {_deckName, _warningLabel}) label->color = text;
    float const light = isGrey ? 0.4f : 1;
    engine::Color const look{light, light, light, 1};
    for (auto const& picture : {_classTexture, _sleeve}) picture->color = look;
    // Remembers the sprite's own colour before the first tint. Each tint starts from it, so
    // greying twice gives 0.4 of it and not 0.16, and a light of 1 brings it back.
    if (!warningColor_) warningColor_ = _warningSprite->color;
    _warningSprite->color = {warningColor_->r * light, warningColor_->g * light, warningColor_->b * light, 1};
    if (auto* const sign = _skinRandomIcon->GetComponent<engine::Sprite>()) sign->color = look;
    _classInfoParts->SetColor(look);
    myRotation->SetColor(text, look);
}

void DeckUI::HideWarning() {
    _warningSprite->gameObject().SetActive(false);
    Write(_warningLabel, "");
}

// ---- input
void DeckUI::OnPress(bool isPressed) {
    // Set before the check, so a long press is also timed on a plate that can't be selected.
    pressedFor_ = isPressed ? 0 : -1;
    if (!isSelectable_) return;
    // A quick release can come while the press is still scaling; without this, both tweens would
    // drive the size at once.
    engine::tween::Stop(gameObject(), engine::TweenKind::Scale);
    engine::tween::ScaleTo(gameObject(), {.vector = engine::Vec3(isPressed ? 0.96f : 1), .time = 0.1f});
}
void DeckUI::OnClick() {
    if (isSelectable_ && onClick_) onClick_(*this);
}
void DeckUI::Update() {
    if (pressedFor_ < 0 || !onLongPress_) return;
    // Unscaled time, so a hold takes equally long when the game clock is slowed or paused.
    pressedFor_ += engine::World::Get().clock().unscaledDeltaTime;
    if (pressedFor_ <= LONG_PRESS_TIME_SECOND) return;
    // Comes before the callback, so that one press reports one long press even if the finger stays
    // down.
    ClearLongPress();
    onLongPress_(*this);
}

void DeckUI::Fields(engine::Binder& b) {
    b("rootNormalDeckView", _rootNormalDeckView), b("rootEmptyDeckView", _rootEmptyDeckView);
    b("rootCreateNewDeckView", _rootCreateNewDeckView), b("checkMark", _checkMark),
        b("skinRandomIcon", _skinRandomIcon);
    b("classTexture", _classTexture), b("sleeve", _sleeve), b("deckName", _deckName);
    b("warningSprite", _warningSprite), b("warningLabel", _warningLabel), b("centerLabel", _centerLabel);
    b("appealLabelLeft", _appealLabelLeft), b("appealLabelRight", _appealLabelRight);
    b("myRotation", myRotation), b("classInfoParts", _classInfoParts);
}
}  // namespace quivel
