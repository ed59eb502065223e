/*
 * Fills one card view with a card's picture, name, numbers and frame, and names the files that
 * these need. Show is the entry point: it stores the card, sets the texts and the frame, then
 * resets the colours through Dress and the count through SetNum. Later calls change this state:
 * Dress recolours, while SetFace, ShowNum and HideNum set flags that SetNum obeys whenever the
 * count changes. Methods that adapt the view to a shelf or an ability therefore belong after Show.
 */
#include "game/cardlists/card_list_template.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/render/text_layout.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/system_text.h"
#include "game/cardlists/card_shader_define.h"
#include "game/decks/class_chara_prm.h"
#include "game/game_assets.h"
#include "game/global/colours.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_util.h"
#include "masterdata/cards/rarity.h"

namespace quivel {
using engine::Color;

static constexpr Color PremiumName{1, 0.82f, 0.47f, 1};  // of cards without a golden plate
static bool IsFollower(const CardParameter& card) { return CardBasePrm::IsFollowerCard(card.CharType); }

// For card 1001 the name is "1001" if isFetch is false, whatever isEvolved says; otherwise it is
// "10010" or, evolved, "10011". Followers and other cards have different asset types, here and in
// the two functions below.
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
std::string CardListTemplate::GiantPath(const CardParameter& card) {
    auto const type = IsFollower(card) ? AssetLoadPathType::UnitCardTextures : AssetLoadPathType::SpellCardTextures;
    return GetAssetTypePath("giant_" + std::to_string(card.ResourceCardId) + "0", type, true);
}
// content/lib/naming.mjs has the same names.
static std::string LargeFile(const CardParameter& card, bool isEvolved, std::string_view kind) {
    // Card 1001, evolved, with the kind "figure" gives "card_10011_figure.pakrel".
    return "card_" + std::to_string(card.ResourceCardId) + (isEvolved ? "1_" : "0_") + std::string(kind) + ".pakrel";
}
std::string CardListTemplate::FigureFile(const CardParameter& card, bool isEvolved) {
    return LargeFile(card, isEvolved, "figure");
}
std::string CardListTemplate::StageFile(const CardParameter& card, bool isEvolved) {
    return LargeFile(card, isEvolved, "stage");
}
std::string CardListTemplate::GiantFile(const CardParameter& card) { return LargeFile(card, false, "giant"); }
// Can be called for one card after another with the same list. Cards of a class share an icon, so
// a file already in the list isn't added again.
void CardListTemplate::AddFiles(const CardParameter& card, std::vector<std::string>& files) {
    std::vector<std::string> own{PicturePath(card, false)};
    if (CardBasePrm::ClanTypeIsUseable(card.Clan))  // neutral cards have no icon
        own.push_back(GetAssetTypePath("class_card_0" + std::to_string(int(card.Clan)),
                                       AssetLoadPathType::CardFrameClassIcon, false));
    for (auto& file : own)
        if (!std::ranges::count(files, file)) files.push_back(std::move(file));
}
// `look` has to name a template with a CardListTemplate on its root object, because the result is
// dereferenced unchecked. The local position is relative to the parent, so it is set after
// SetParent.
CardListTemplate& CardListTemplate::Make(engine::GameObject& parent, std::string_view look) {
    auto& object = engine::MakeTemplate(look);
    object.SetParent(&parent);
    object.SetLayer(parent.layer, true);
    object.SetLocalPosition(engine::Vec3(0));
    object.SetActive(true);
    return *object.GetComponent<CardListTemplate>();
}

// Where figures rise above the frame, the orbs behind the numbers lie on the figures. Otherwise the frame has them.
static engine::Sprite* SeatOf(const engine::Label& value) {
    // Null if this look has no seat; callers then leave the frame to do the work.
    auto* const seat = value.gameObject().Find("seat");
    return seat ? seat->GetComponent<engine::Sprite>() : nullptr;
}
void CardListTemplate::Show(const CardParameter& card, bool isEvolved) {
    // Only a pointer is kept, and Dress and PutOnShelf read it later, so the card has to outlive
    // its use here.
    card_ = &card;
    master_ = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    _id = card.CardId;
    // The evolved picture is asked for only with followers, whatever the caller passes.
    AttachCardTexture(GameAssets::Load<engine::Texture>(PicturePath(card, true, isEvolved && IsFollower(card))));
    // The width from the template is saved once, before the lines below can narrow the label.
    // Otherwise a view used again would start from the previous card's narrowed width.
    if (!nameWidth_) nameWidth_ = _nameLabel->width;
    _nameLabel->width = nameWidth_;
    _nameLabel->text = card.CardName();
    // The measured width is for a font size of 1: 9 at size 20 makes 180, which is too wide for a
    // label of 160. BalancedWidth works on the label, so the text has to be set before.
    if (engine::MeasureText(card.CardName(), _nameLabel->font) * float(_nameLabel->fontSize) > float(nameWidth_))
        _nameLabel->width = UIUtil::BalancedWidth(*_nameLabel);  // so that no letter has a line of its own
    tag->spriteName = card.IsFoil ? "tag_premium" : "tag";
    // With its tag switched off, as PutOnShelf does for cards that aren't premium, a premium name
    // is marked by its colour instead.
    if (card.IsFoil && !tag->Enabled()) _nameLabel->color = PremiumName;
    _costLabel->text = std::to_string(card.Cost);
    _atkLabel->text = IsFollower(card) ? std::to_string(isEvolved ? card.EvoAtk : card.Atk) : "";
    _lifeLabel->text = IsFollower(card) ? std::to_string(isEvolved ? card.EvoLife : card.Life) : "";
    for (auto* const value : {&*_atkLabel, &*_lifeLabel})
        if (auto* const seat = SeatOf(*value)) seat->gameObject().SetActive(IsFollower(card));
    // SetFrame has to come before Dress, which copies the frame's atlas and sprite to the further
    // copies. SetNum comes after _id is set, since it looks the card up among the favourites.
    SetFrame(card);
    Dress(Look::Normal);
    ShowNewLabel(false);
    SetNum(1);
}
void CardListTemplate::AttachCardTexture(engine::Ref<engine::Texture> picture) {
    _cardTexture->mainTexture = picture;
    // Without a picture the widget becomes fully transparent. SetFrame treats a missing class icon
    // in the same way.
    _cardTexture->alpha = picture ? 1 : 0;
}
std::string CardListTemplate::FrameName(const CardParameter& card) {
    std::string_view const kind = IsFollower(card)                          ? "unit"
                                  : CardBasePrm::IsSpellCard(card.CharType) ? "spell"
                                                                            : "field";
    // Rarities 1 to 4 become the endings 00 to 03, so a follower of rarity 3 gets
    // "frame_card_unit_02". Values outside are clamped, so 0 also gives 00 and 7 gives 03.
    return "frame_card_" + std::string(kind) + "_0" + std::to_string(std::clamp(card.Rarity, 1, 4) - 1);
}
void CardListTemplate::SetFrame(const CardParameter& card) {
    bool const isPhantom = card.IsPhantomCard();
    // Phantom cards change both the atlas and the sprite name. The two have to go together,
    // because the sprite is looked up in that atlas.
    _frameSprite->atlas = engine::LoadResource<engine::Atlas>(frameAtlas_ + (isPhantom ? "Phantom" : ""));
    _frameSprite->spriteName = FrameName(card) + (isPhantom ? "_phantom" : "");
    _classIconTexture->mainTexture = ClassCharaPrm::GetClassIconTexture(int(card.Clan));
    _classIconTexture->alpha = _classIconTexture->mainTexture ? 1 : 0;
}

// ---- number of copies
// Behind a card on a shelf, the edges of its further copies are visible.
static std::vector<engine::GameObject*> FurtherCopies(const engine::Sprite& frame) {
    // Empty for a look without a "copies" child, so callers can loop without a check.
    auto* const copies = frame.gameObject().Find("copies");
    return copies ? copies->Children() : std::vector<engine::GameObject*>();
}
// Stores both numbers and updates the texts even while the count is hidden, so that ShowNum,
// SetFace and ChangeShowNumType can simply call it again with the stored values.
void CardListTemplate::SetNum(int num, int spotCardNum) {
    _num = num;
    _spotCardNum = spotCardNum;
    std::string text = std::to_string(num);
    // With 2 copies and 1 spot card the text is "×2[fcd24a]+1[-]"; the tags colour only the second
    // number.
    if (IsIncludingSpotCard) text += "[fcd24a]+" + std::to_string(spotCardNum) + "[-]";
    text = countText_.empty() ? "×" + text : SystemText::Current().Get(countText_, {text});
    _normalNumLabel->text = _favoriteNumLabel->text = text;
    // `shown` starts at 1 because the card itself is the first copy. With 3 in all, two edges are
    // visible; with 1 or 0, none.
    for (int shown = 1; auto* const copy : FurtherCopies(*_frameSprite)) copy->SetActive(num + spotCardNum > shown++);
    if (_isHidingNum || !_isFaceUp) return;
    auto const& favorites = PlayerHoldings::Current().FavoriteCardList;
    // ChangeShowNumType(true) makes a favourite use the normal display. At most one of the two
    // roots is active at a time.
    bool const isFavorite = !_isShowingNormalNum && std::ranges::count(favorites, _id);
    // Where a text counts what is left, the card already says why there is nothing.
    bool const isShown = countText_.empty() || num + spotCardNum > 0;
    _normalNumRoot->SetActive(isShown && !isFavorite);
    _favoriteNumRoot->SetActive(isShown && isFavorite);
}
void CardListTemplate::ShowNum() {
    _isHidingNum = false;
    SetNum(_num, _spotCardNum);
}
// The flag matters as much as the two calls: without it, the next SetNum would show the count
// again.
void CardListTemplate::HideNum() {
    _isHidingNum = true;
    _normalNumRoot->SetActive(false);
    _favoriteNumRoot->SetActive(false);
}
void CardListTemplate::ChangeShowNumType(bool isNormal) {
    _isShowingNormalNum = isNormal;
    SetNum(_num, _spotCardNum);
}
// Needs a look with the children "shadow" and "copies". Call it after Show, because the card's
// rarity and IsFoil decide about the halo and the tag; without a card, only the shadow and the
// copies are switched on.
void CardListTemplate::PutOnShelf() {
    auto& shadow = gameObject().At("shadow");
    shadow.SetActive(true);
    if (card_ && card_->Rarity == CardRarity::LEGEND) shadow.GetComponent<engine::Sprite>()->spriteName = "halo";
    _frameSprite->gameObject().At("copies").SetActive(true);
    if (card_ && !card_->IsFoil) tag->SetEnabled(false);  // the name is written on the shelf
}
void CardListTemplate::SetFace(bool isUp) {
    // Set before SetNum is called below, which leaves the roots alone while the card is face down.
    // A count hidden by HideNum stays hidden when the card is turned up again.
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
    // Indexed by Look, so the order has to match the enum's values.
    static constexpr std::string_view shaders[] = {"", "Quivel/Card/GrayOut", "Quivel/Card/RedOut"};
    static constexpr Color redText{215 / 255.f, 142 / 255.f, 153 / 255.f, 1}, redOutline{121 / 255.f, 0, 41 / 255.f, 1},
        greyOutline{0.5f, 0.5f, 0.5f, 1};
    for (auto* const sprite : {_frameSprite.Get(), tag.Get()}) sprite->shader = shaders[int(look)];
    // The edges of further copies repeat the frame's sprite and shader, so they change with the
    // card and with its look.
    for (auto* const copy : FurtherCopies(*_frameSprite)) {
        auto& edge = *copy->GetComponent<engine::Sprite>();
        edge.atlas = _frameSprite->atlas, edge.spriteName = _frameSprite->spriteName,
        edge.shader = _frameSprite->shader;
    }
    for (auto* const value : {&*_costLabel, &*_atkLabel, &*_lifeLabel})
        if (auto* const seat = SeatOf(*value)) seat->shader = shaders[int(look)];
    _cardTexture->shader = _classIconTexture->shader = shaders[int(look)];
    // This has to follow the line above, which gives the picture the general shader. In the normal
    // look the picture gets the card's own shader, while the class icon keeps the general one.
    if (look == Look::Normal && card_) _cardTexture->shader = CardShaderDefine::Of(*card_);
    bool const isRed = look == Look::Red;
    Color const text = isRed ? redText : Global::CARD_LABEL_FRAME_TEXT_COLOR;
    for (auto* label : {_costLabel.Get(), _atkLabel.Get(), _lifeLabel.Get()}) label->color = text;
    // Red wins over grey, and grey over the number's own outline. The fill colour changes only for
    // red. Attack and life follow the same order.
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

// Call it after Show, which would put the card's frame and count back. HideNum leaves its flag
// set, so later changes of the number stay invisible.
void CardListTemplate::DressAsAbility() {
    HideNum();
    ShowName(false);
    for (auto* const label : {&*_costLabel, &*_atkLabel, &*_lifeLabel}) label->gameObject().SetActive(false);
    _frameSprite->spriteName = "frame_skill";
}
// The value is added to each widget's depth, so their order among themselves stays the same.
// Repeated calls add up.
void CardListTemplate::AddDepth(int addValue) {
    for (auto* widget : gameObject().GetComponentsInChildren<engine::Widget>(true)) widget->depth += addValue;
}
// A scale of 1.2 makes a card 100 wide touchable over 120. The collider sits on the frame's
// object, which SetFace deactivates when the card is turned down.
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
    b("frameAtlas", frameAtlas_), b("countText", countText_);
}
}  // namespace quivel
