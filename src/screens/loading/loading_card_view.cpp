/*
 * Builds the list of cards from numbered system texts, shows one of them with its details, and
 * animates the step to a neighbour. Initialize has to run first: it fills cards_, which the index
 * arithmetic relies on, and records the rest pose that the animations return to. Change then
 * starts a routine that moves index_ at once, lets the old card leave, swaps the contents while
 * the card is invisible, and brings the new one in.
 */
#include "loading_card_view.h"

#include <algorithm>
#include <cstdio>

#include "engine/assets/resources.h"
#include "engine/text/unicode.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/global/places.h"
#include "game/global/texts.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_util.h"
#include "masterdata/items.h"
#include "net/requests/account/load_detail.h"

namespace quivel {
using engine::Vec3;
constexpr float moveTime = 0.2f, moveWay = 50;

// ---- the cards

LoadSceneCardData::LoadSceneCardData(int index, int viewId) {
    auto const get = [&](const char* name) {
        char key[48];
        std::snprintf(key, sizeof key, "%s_%04d_%d", name, index + 1, viewId);
        return std::string(SystemText::Current().Get(key));
    };
    auto const type = get("CardType");
    CardTextType = type == "Spell" ? SPELL : type == "Amulet" ? AMULET : FOLLOWER;
    CardName = get("LoadCard");
    ImageName = get("pre");
    if (ImageName.empty()) {  // the texts name no other picture
        char own[24];
        std::snprintf(own, sizeof own, "pre_%04d_%d", index + 1, viewId);
        ImageName = own;
    }
    CardNormalAtk = get("CardAtkN"), CardNormalLife = get("CardLifeN"), CardNormalDesc = get("CardDescN");
    if (CardTextType == FOLLOWER)
        CardEvolAtk = get("CardAtkE"), CardEvolLife = get("CardLifeE"), CardEvolDesc = get("CardDescE");
    if (auto const color = ParseHtmlColor(get("CardColor"))) CardEffectColor = {color->r, color->g, color->b, color->a};
}

void LoadingDownLoadCardView::Initialize() {
    for (std::size_t i = 2; i < LoadingEffects.size(); ++i) LoadingEffects[i]->gameObject().SetActive(false);
    CardObjectTransform->alpha = 1;
    restPosition_ = CardObjectTransform->gameObject().LocalPosition();
    restAngles_ = CardObjectTransform->gameObject().LocalEuler();

    int const viewId = Data::Load ? Data::Load->data->ResourceDlViewID : 1;
    int count = ParseInt(SystemText::Current().Get("LoadCard_Number_" + std::to_string(viewId))).value_or(0);
    // Text that isn't a number, or a number below 1, gives 8 cards. The list is therefore never
    // empty, and % CardNum() in ChangeCardAnm can't divide by zero.
    if (count < 1) count = DEFAULT_CARD_NUM;
    for (int i = 0; i < count; ++i) cards_.emplace_back(i, viewId);
    _indicatorList = {indicatorBase};
    auto& marks = *indicatorBase->gameObject().Parent();
    // The original is the mark of the first card, so 8 cards need 7 copies. The grid has to place
    // them again afterwards.
    while (int(_indicatorList.size()) < count)
        _indicatorList.push_back(engine::AddChild(marks, indicatorBase->gameObject()).GetComponent<engine::Toggle>());
    if (auto* grid = marks.GetComponent<engine::Grid>()) grid->Reposition();
    ChangeLoadCardInfo();
}

// ---- display

void LoadingDownLoadCardView::ChangeLoadCardInfo() {
    auto const& card = CurrentCardData();
    _cardPicture->mainTexture = engine::LoadResource<engine::Texture>("Images/Loading/" + card.ImageName);
    SetCardName(card.CardName);
    SetDetail(card);
    for (int i = 0; i < 2; ++i)
        for (auto* effect :
             LoadingEffects[std::size_t(i)]->gameObject().GetComponentsInChildren<engine::ParticleSystem>(true)) {
            effect->startColor = card.CardEffectColor;
            effect->Stop(false);
            effect->Play(false);
        }
    if (_indicatorList.size() > 1) _indicatorList[std::size_t(index_)]->Set(true);
}

// Labels of long names are narrower, so that they don't cover the cost.
void LoadingDownLoadCardView::SetCardName(std::string_view name) {
    _cardObjectNameLabel->text = name;
    // Counts UTF-16 units and not bytes, as a kana takes three bytes in UTF-8 but one unit. A name
    // exactly at the limit still gets the full width.
    bool const isLong =
        int(engine::Utf16Length(name)) >
        (Global::IsAlphabetLanguage() ? Global::CARD_NAME_LIMIT_LENGTH_ENG : Global::CARD_NAME_LIMIT_LENGTH_JPN);
    _cardObjectNameLabel->width = isLong ? 314 : 415;
    UIUtil::SetPositionX(_cardObjectNameLabel->gameObject(), isLong ? 18.6f : 0);
}

// The text is wrapped first, because the number of lines to draw comes from the wrapped text. The
// label grows with its text, and SetDetail reads that height. Empty text hides the lines.
static void SetText(engine::Label& label, TextLineCreater& lines, std::string_view text) {
    label.overflow = engine::Label::Overflow::ResizeHeight;
    std::string const wrapped = Global::GetConvertWrapText(label, text);
    lines.gameObject().SetActive(!wrapped.empty());
    lines.ShowLines(Global::GetTextLineCount(wrapped), false);
    label.text = wrapped;
}

void LoadingDownLoadCardView::SetDetail(const LoadSceneCardData& card) {
    auto const& texts = SystemText::Current();
    bool const isFollower = card.CardTextType == LoadSceneCardData::FOLLOWER;
    _cardNameLabel->text = card.CardName;
    _cardTypeLabel->text =
        isFollower ? "" : texts.Get(card.CardTextType == LoadSceneCardData::SPELL ? "Card_0045" : "Card_0046");
    _followerDetailObjctRoot->SetActive(isFollower);
    _spellOrAmuletDetailObjctRoot->SetActive(!isFollower);
    if (isFollower) {
        _followerNormalAtkLabel->text = card.CardNormalAtk, _followerNormalLifeLabel->text = card.CardNormalLife;
        _followerEvoAtkLabel->text = card.CardEvolAtk, _followerEvoLifeLabel->text = card.CardEvolLife;
        SetText(*_followerNormalSkillLabel, *_normalTextLineCreater, card.CardNormalDesc);
        SetText(*_followerEvoSkillLabel, *_evoTextLineCreater, card.CardEvolDesc);
        // Puts the evolved part below the normal text, so that text must be set first. A label at
        // y -60 with a height of 90 gives -60 - 90 - 44 = -194.
        UIUtil::SetPositionY(*_followerEvoTopRootObj, _followerNormalSkillLabel->gameObject().LocalPosition().y -
                                                          _followerNormalSkillLabel->LocalRect().height - 44);
    } else {
        SetText(*_spellOrAmuletSkillLabel, *_spellOrAmuletSkillTextLineCreater, card.CardNormalDesc);
    }
    _cardDetailScrollView->ResetPosition();
    _cardDetailScrollView->UpdateScrollbars();
}

// ---- changing cards

void LoadingDownLoadCardView::StopIdle(bool stop) {
    // Covers the tweeners that are components of the card itself. Left running, they would work
    // against the tweens of a change.
    for (auto& part : CardObjectTransform->gameObject().Components())
        if (auto* tween = dynamic_cast<engine::Tweener*>(part.get())) tween->SetEnabled(!stop);
}

static void Restart(engine::ParticleSystem& effect) {
    effect.gameObject().SetActive(false);
    effect.gameObject().SetActive(true);
}

void LoadingDownLoadCardView::Change(bool isRight) {
    // A running change is cut off here, and the new routine clears up its pose and tweens.
    // IsAnimatingNow stays true until the last one ends.
    change_.Stop();
    change_ = StartRoutine(ChangeCardAnm(isRight));
}

engine::Routine LoadingDownLoadCardView::ChangeCardAnm(bool isRight) {
    auto& object = CardObjectTransform->gameObject();
    IsAnimatingNow = true;
    // Adding CardNum() - 1 steps back without a negative value: with 8 cards, 0 becomes 7 % 8 = 7.
    // The index moves before the picture does, so a change that is cut off still counts.
    index_ = (index_ + (isRight ? 1 : CardNum() - 1)) % CardNum();
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    StopIdle(true);
    // An interrupted change may have left the card displaced or turned. Its opacity isn't reset,
    // so the fade goes on from the current value.
    engine::tween::Stop(object);
    object.SetLocalPosition(restPosition_);
    object.SetLocalEuler(restAngles_);
    LoadingEffects[1]->gameObject().SetActive(false);
    Restart(*LoadingEffects[2]);
    engine::tween::AlphaTo(object, {.to = 0, .time = moveTime, .ease = engine::Ease::Linear});
    engine::tween::MoveTo(object, {.vector = restPosition_ + Vec3(isRight ? -moveWay : moveWay, 0, 0),
                                   .time = moveTime,
                                   .ease = engine::Ease::OutQuad,
                                   .isLocal = true});
    co_await engine::Seconds(moveTime);

    UiHost::Get().PlaySe(SeType::SYS_DL_CARD_APPEAR);
    // Has to be active before ChangeLoadCardInfo plays it in the new colour.
    LoadingEffects[1]->gameObject().SetActive(true);
    ChangeLoadCardInfo();
    Restart(*LoadingEffects[3]);
    Restart(*LoadingEffects[4]);
    engine::tween::Stop(object);
    // The card is still transparent. It starts 20 units below its place and turned by 90 degrees,
    // edge-on, then rises and turns to the front.
    object.SetLocalPosition(restPosition_ - Vec3(0, 20, 0));
    object.SetLocalEuler({0, 90, 10});
    engine::tween::AlphaTo(object, {.to = 1, .time = moveTime, .ease = engine::Ease::Linear});
    engine::tween::MoveTo(object,
                          {.vector = restPosition_, .time = moveTime, .ease = engine::Ease::OutQuad, .isLocal = true});
    engine::tween::RotateTo(object,
                            {.vector = restAngles_, .time = moveTime, .ease = engine::Ease::OutQuad, .isLocal = true});
    co_await engine::Seconds(moveTime);
    // Makes the position exact before the idle tweens take over again.
    object.SetLocalPosition(restPosition_);
    StopIdle(false);
    IsAnimatingNow = false;
}

// Also called when another view is shown, so it uses bound objects alone and doesn't need
// Initialize. The particles are removed at once and don't wait for the fade of one second.
void LoadingDownLoadCardView::FadeOutLoading() {
    engine::tween::AlphaTo(CardObjectTransform->gameObject(), {.to = 0, .time = 1, .ease = engine::Ease::Linear});
    for (auto& effect : LoadingEffects) {
        effect->Stop();
        effect->Clear();
    }
}

void LoadingDownLoadCardView::Fields(engine::Binder& b) {
    b("CardObjectTransform", CardObjectTransform), b("_cardPicture", _cardPicture);
    b("_cardObjectNameLabel", _cardObjectNameLabel);
    b("LoadingEffects", LoadingEffects, 5);
    b("_cardDetailScrollView", _cardDetailScrollView);
    b("_cardNameLabel", _cardNameLabel), b("_cardTypeLabel", _cardTypeLabel);
    b("_followerDetailObjctRoot", _followerDetailObjctRoot), b("_followerEvoTopRootObj", _followerEvoTopRootObj);
    b("_spellOrAmuletDetailObjctRoot", _spellOrAmuletDetailObjctRoot);
    b("_followerNormalSkillLabel", _followerNormalSkillLabel), b("_followerEvoSkillLabel", _followerEvoSkillLabel);
    b("_followerNormalAtkLabel", _followerNormalAtkLabel), b("_followerNormalLifeLabel", _followerNormalLifeLabel);
    b("_followerEvoAtkLabel", _followerEvoAtkLabel), b("_followerEvoLifeLabel", _followerEvoLifeLabel);
    b("_spellOrAmuletSkillLabel", _spellOrAmuletSkillLabel);
    b("_normalTextLineCreater", _normalTextLineCreater), b("_evoTextLineCreater", _evoTextLineCreater);
    b("_spellOrAmuletSkillTextLineCreater", _spellOrAmuletSkillTextLineCreater);
    b("indicatorBase", indicatorBase);
}
}  // namespace quivel
