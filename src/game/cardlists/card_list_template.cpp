#include "game/cardlists/card_list_template.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/system_text.h"
#include "game/cardlists/card_shader_define.h"
#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/global/colours.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/rarity.h"

namespace quivel {
using engine::Color;

static constexpr Color PremiumName{1, 0.82f, 0.47f, 1};  // of cards without a plate
static constexpr int ABOVE_THE_POCKET = 10;              // depth of what is written on it
static bool IsFollower(const CardParameter& card) { return CardBasePrm::IsFollowerCard(card.CharType); }

std::string CardListTemplate::PicturePath(const CardParameter& card, bool isFetch, bool isEvolved) {
    auto const type = IsFollower(card) ? AssetLoadPathType::UnitCardTextures : AssetLoadPathType::SpellCardTextures;
    return GetAssetTypePath(std::to_string(card.ResourceCardId) + (!isFetch    ? ""
                                                                   : isEvolved ? "1"
                                                                               : "0"),
                            type, isFetch);
}
std::string CardListTemplate::LandPath(const CardParameter& card, bool isEvolved) {
    auto const type = IsFollower(card) ? AssetLoadPathType::UnitCardTextures : AssetLoadPathType::SpellCardTextures;
    return GetAssetTypePath("land_" + std::to_string(card.ResourceCardId) + (isEvolved ? "1" : "0"), type, true);
}
std::string CardListTemplate::FigurePath(const CardParameter& card) {
    auto const id = "figure_" + std::to_string(card.ResourceCardId);
    return IsFollower(card) ? GetAssetTypePath(id + "1", AssetLoadPathType::UnitCardTextures, true)
                            : GetAssetTypePath(id + "0", AssetLoadPathType::SpellCardTextures, true);
}
std::string CardListTemplate::GiantPath(const CardParameter& card) {
    auto const type = IsFollower(card) ? AssetLoadPathType::UnitCardTextures : AssetLoadPathType::SpellCardTextures;
    return GetAssetTypePath("giant_" + std::to_string(card.ResourceCardId) + "0", type, true);
}
std::string CardListTemplate::FacePath(const CardParameter& card) {
    return GetAssetTypePath(std::to_string(card.ResourceCardId) + "0",
                            IsFollower(card) ? AssetLoadPathType::UnitHeader : AssetLoadPathType::OtherHeader, true);
}
void CardListTemplate::AddFiles(const CardParameter& card, std::vector<std::string>& files) {
    std::vector<std::string> own{PicturePath(card, false)};
    if (CardBasePrm::ClanTypeIsUseable(card.Clan))  // neutral cards have no icon
        own.push_back(GetAssetTypePath("class_card_0" + std::to_string(int(card.Clan)),
                                       AssetLoadPathType::CardFrameClassIcon, false));
    for (auto& file : own)
        if (!std::ranges::count(files, file)) files.push_back(std::move(file));
}
CardListTemplate& CardListTemplate::Make(engine::GameObject& parent) {
    auto& object = engine::MakeTemplate("Prefab/Cards/CardListTemplate");
    object.SetParent(&parent);
    object.SetLayer(parent.layer, true);
    object.SetLocalPosition(engine::Vec3(0));
    object.SetActive(true);
    return *object.GetComponent<CardListTemplate>();
}

void CardListTemplate::Show(const CardParameter& card, bool isEvolved) {
    card_ = &card;
    master_ = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    _id = card.CardId;
    AttachCardTexture(GameAssets::Load<engine::Texture>(PicturePath(card, true, isEvolved && IsFollower(card))));
    _nameLabel->text = card.CardName();
    tag->spriteName = card.IsFoil ? "tag_premium" : "tag";
    _costLabel->text = std::to_string(card.Cost);
    _atkLabel->text = IsFollower(card) ? std::to_string(isEvolved ? card.EvoAtk : card.Atk) : "";
    _lifeLabel->text = IsFollower(card) ? std::to_string(isEvolved ? card.EvoLife : card.Life) : "";
    SetFrame(card);
    Dress(Look::Normal);
    ShowNewLabel(false);
    SetNum(1);
}
void CardListTemplate::AttachCardTexture(engine::Ref<engine::Texture> picture) {
    _cardTexture->mainTexture = picture;
    _cardTexture->alpha = picture ? 1 : 0;
}
std::string CardListTemplate::FrameName(const CardParameter& card) {
    std::string_view const kind = IsFollower(card)                          ? "unit"
                                  : CardBasePrm::IsSpellCard(card.CharType) ? "spell"
                                                                            : "field";
    return "frame_card_" + std::string(kind) + "_0" + std::to_string(std::clamp(card.Rarity, 1, 4) - 1);
}
void CardListTemplate::SetFrame(const CardParameter& card) {
    bool const isPhantom = card.IsPhantomCard();
    _frameSprite->atlas = engine::LoadResource<engine::Atlas>(isPhantom ? "Atlas/CardTilesPhantom" : "Atlas/CardTiles");
    _frameSprite->spriteName = FrameName(card) + (isPhantom ? "_phantom" : "");
    _classIconTexture->mainTexture = ClassCharaPrm::GetClassIconTexture(int(card.Clan));
    _classIconTexture->alpha = _classIconTexture->mainTexture ? 1 : 0;
}

// ---- number of copies
// Behind a card of a deck, the edges of its further copies are visible.
static std::vector<engine::GameObject*> FurtherCopies(const engine::Sprite& frame) {
    return frame.gameObject().At("copies").Children();
}
void CardListTemplate::SetNum(int num, int spotCardNum) {
    _num = num;
    _spotCardNum = spotCardNum;
    std::string text = std::to_string(num);
    if (IsIncludingSpotCard) text += "[fcd24a]+" + std::to_string(spotCardNum) + "[-]";
    text = isStock_ ? SystemText::Current().Get("Card_DeckEdit_Left", {text}) : "×" + text;
    _normalNumLabel->text = _favoriteNumLabel->text = text;
    for (int shown = 1; auto* const copy : FurtherCopies(*_frameSprite)) copy->SetActive(num + spotCardNum > shown++);
    if (_isHidingNum || !_isFaceUp) return;
    auto const& favorites = PlayerHoldings::Current().FavoriteCardList;
    bool const isFavorite = !_isShowingNormalNum && std::ranges::count(favorites, _id);
    _normalNumRoot->SetActive(!isFavorite);
    _favoriteNumRoot->SetActive(isFavorite);
}
void CardListTemplate::ShowNum() {
    _isHidingNum = false;
    SetNum(_num, _spotCardNum);
}
void CardListTemplate::HideNum() {
    _isHidingNum = true;
    _normalNumRoot->SetActive(false);
    _favoriteNumRoot->SetActive(false);
}
void CardListTemplate::ChangeShowNumType(bool isNormal) {
    _isShowingNormalNum = isNormal;
    SetNum(_num, _spotCardNum);
}
void CardListTemplate::MarkAsChosen() {
    auto& shadow = gameObject().At("shadow");
    shadow.SetActive(true);
    if (card_ && card_->Rarity == CardRarity::LEGEND) shadow.GetComponent<engine::Sprite>()->spriteName = "halo";
    _frameSprite->gameObject().At("copies").SetActive(true);
    if (card_ && !card_->IsFoil) tag->SetEnabled(false);  // the name is written on the cloth
}
void CardListTemplate::PutInPocket() {
    for (auto const* const part : {"shadow", "frameSprite", "classIconTexture", "atkLabel", "lifeLabel"})
        gameObject().At(part).SetActive(false);
    tag->SetEnabled(false);
    if (card_) AttachCardTexture(GameAssets::Load<engine::Texture>(FacePath(*card_)));
    _cardTexture->SetSize(154, 73);
    _cardTexture->uvRect = {0.47f, 0, 0.53f, 1};

    auto& seat = engine::GameObject::Create("seat", &_costLabel->gameObject()).AddComponent<engine::Sprite>();
    seat.gameObject().layer = gameObject().layer;
    seat.atlas = engine::LoadResource<engine::Atlas>("Atlas/CardPages");
    seat.spriteName = "orb_cost";
    seat.SetSize(38, 38);
    Light(false);
    _costLabel->depth += ABOVE_THE_POCKET;
    seat.depth = _costLabel->depth - 1;
    _costLabel->gameObject().SetLocalPosition({-54, 0, 0});

    _nameLabel->depth += ABOVE_THE_POCKET;
    _nameLabel->fontSize = 17, _nameLabel->width = 152, _nameLabel->height = 40, _nameLabel->spacingY = -4;
    _nameLabel->gameObject().SetLocalPosition({0, 59, 0});
    if (card_ && card_->IsFoil) _nameLabel->color = PremiumName;
    auto& plate = *_normalNumRoot->GetComponent<engine::Sprite>();
    plate.atlas = engine::LoadResource<engine::Atlas>("Atlas/Common");
    plate.spriteName = "pill", plate.type = engine::Sprite::Type::Sliced;
    plate.color = {0.08f, 0.04f, 0.1f, 0.75f};
    plate.SetSize(38, 25);
    for (auto const& root : {_normalNumRoot, _favoriteNumRoot}) {
        root->SetLocalPosition({53, -19, 0});
        for (auto* const part : root->GetComponentsInChildren<engine::Widget>(true)) part->depth += ABOVE_THE_POCKET;
    }
}
void CardListTemplate::Light(bool isLit) {
    Color const light = isLit ? Color{} : Color{0.78f, 0.74f, 0.8f, 1};
    _cardTexture->color = light;
    _costLabel->gameObject().At("seat").GetComponent<engine::Sprite>()->color = light;
}
void CardListTemplate::MarkAsStock() {
    isStock_ = true;
    auto& shadow = gameObject().At("shadow");
    shadow.SetActive(true);
    shadow.GetComponent<engine::Sprite>()->SetSize(182, 322);  // long, because the light comes from above
    shadow.SetLocalPosition({0, -52, 0});
    if (card_ && card_->IsFoil) _nameLabel->color = PremiumName;
    // The plate below the frame has room for two lines of the name, and for the number of copies.
    tag->spriteName = "tag_stock";
    tag->SetSize(156, 94);
    tag->gameObject().SetLocalPosition({0, -137, 0});
    _nameLabel->fontSize = 19, _nameLabel->width = 142, _nameLabel->height = 48, _nameLabel->spacingY = -3;
    _nameLabel->gameObject().SetLocalPosition({0, 8, 0});
    _normalNumRoot->GetComponent<engine::Sprite>()->SetEnabled(false);
    _normalNumLabel->effect = engine::Label::Effect::None;
    _normalNumLabel->color = {0.94f, 0.8f, 0.62f, 1};
    for (auto const& root : {_normalNumRoot, _favoriteNumRoot}) root->GetComponent<engine::Sprite>()->SetSize(54, 22);
    for (auto const& label : {_normalNumLabel, _favoriteNumLabel}) label->width = 50, label->fontSize = 15;
    MakeRoomForRibbon(false);
}
void CardListTemplate::MakeRoomForRibbon(bool isRibbonShown) {
    if (!isStock_) return;
    for (auto const& root : {_normalNumRoot, _favoriteNumRoot})
        root->SetLocalPosition({isRibbonShown ? -46.f : 0.f, -167, 0});
}
void CardListTemplate::SetFace(bool isUp) {
    _isFaceUp = isUp;
    for (engine::Widget* part : std::initializer_list<engine::Widget*>{
             _frameSprite.Get(), _classIconTexture.Get(), _atkLabel.Get(), _lifeLabel.Get(), _costLabel.Get()})
        part->gameObject().SetActive(isUp);
    if (isUp) return SetNum(_num, _spotCardNum);
    _normalNumRoot->SetActive(false);
    _favoriteNumRoot->SetActive(false);
}

// ---- colours
void CardListTemplate::Dress(Look look) {
    static constexpr std::string_view shaders[] = {"", "Quivel/Card/GrayOut", "Quivel/Card/RedOut"};
    static constexpr Color redText{215 / 255.f, 142 / 255.f, 153 / 255.f, 1}, redOutline{121 / 255.f, 0, 41 / 255.f, 1},
        greyOutline{0.5f, 0.5f, 0.5f, 1};
    for (auto* const sprite : {_frameSprite.Get(), tag.Get()}) sprite->shader = shaders[int(look)];
    for (auto* const copy : FurtherCopies(*_frameSprite)) {
        auto& edge = *copy->GetComponent<engine::Sprite>();
        edge.atlas = _frameSprite->atlas, edge.spriteName = _frameSprite->spriteName,
        edge.shader = _frameSprite->shader;
    }
    if (auto* const seat = _costLabel->gameObject().Find("seat"))  // see PutInPocket
        seat->GetComponent<engine::Sprite>()->shader = shaders[int(look)];
    _cardTexture->shader = _classIconTexture->shader = shaders[int(look)];
    if (look == Look::Normal && card_) _cardTexture->shader = CardShaderDefine::Of(*card_);
    bool const isRed = look == Look::Red;
    Color const text = isRed ? redText : Global::CARD_LABEL_FRAME_TEXT_COLOR;
    for (auto* label : {_costLabel.Get(), _atkLabel.Get(), _lifeLabel.Get()}) label->color = text;
    _costLabel->effectColor = isRed                ? redOutline
                              : look == Look::Gray ? greyOutline
                                                   : Global::CARD_LABEL_FRAME_COST_COLOR;
    _atkLabel->effectColor = isRed                ? redOutline
                             : look == Look::Gray ? greyOutline
                                                  : Global::CARD_LABEL_FRAME_ATTACK_COLOR;
    _lifeLabel->effectColor = isRed                ? redOutline
                              : look == Look::Gray ? greyOutline
                                                   : Global::CARD_LABEL_FRAME_HEALTH_COLOR;
}
void CardListTemplate::AttachGrayShader() {
    Dress(Look::Gray);
    ShowNewLabel(false);
}

void CardListTemplate::DressAsAbility() {
    HideNum();
    ShowName(false);
    for (auto* const label : {&*_costLabel, &*_atkLabel, &*_lifeLabel}) label->gameObject().SetActive(false);
    _frameSprite->spriteName = "frame_skill";
}
void CardListTemplate::AddDepth(int addValue) {
    for (auto* widget : gameObject().GetComponentsInChildren<engine::Widget>(true)) widget->depth += addValue;
}
engine::EventListener& CardListTemplate::AddColliderToFrame(float scale) {
    auto& frame = _frameSprite->gameObject();
    auto const& card = gameObject().NeedComponent<engine::Widget>();  // the frame has ornaments outside it
    frame.NeedComponent<engine::BoxCollider>().size = {float(card.width) * scale, float(card.height) * scale, 0};
    return engine::EventListener::Get(frame);
}
void CardListTemplate::Fields(engine::Binder& b) {
    b("normalNumRoot", _normalNumRoot), b("favoriteNumRoot", _favoriteNumRoot), b("infoRoot", _infoRoot);
    b("cardTexture", _cardTexture), b("classIconTexture", _classIconTexture), b("frameSprite", _frameSprite);
    b("nameLabel", _nameLabel), b("atkLabel", _atkLabel), b("lifeLabel", _lifeLabel), b("costLabel", _costLabel);
    b("newLabel", _newLabel), b("normalNumLabel", _normalNumLabel), b("favoriteNumLabel", _favoriteNumLabel);
    b("infoLabel", _infoLabel), b("tag", tag);
}
}  // namespace quivel
