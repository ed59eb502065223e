// The classes whose panels mark cards while the player presses them.
#include <algorithm>
#include <cctype>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/shown_battle.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/ui/small_widgets.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_master.h"

namespace battle {
using engine::Vec3;

// Collects the card ids named by the card's last-word summon skills, in the order of the skills
// and of the text, with repeats kept. BishopInfomationUI names its previews by the position in
// this list, so the same card must give the same order each time.
std::vector<int> GetLastWordSummonCard(const BattleCardBase& card) {
    constexpr std::size_t idLength = 9;
    std::vector<int> ids;
    for (auto& skill : card.NormalSkills) {
        if (!IsKind(skill, SkillKeyword::summon_token) || !skill.IsWhenDestroySkill()) continue;
        std::size_t digits = 0;
        auto const text = skill.Declaration().Options.GetOption(ContentKeyword::summon_token);
        for (std::size_t i = 0; i < text.size(); ++i) {
            // Counts the digits that end at i, and any other character starts the count again. In
            // "12,123456789" the comma drops the first two, and the ninth digit is reached at i =
            // 11, so the id is cut from index 11 + 1 - 9 = 3.
            digits = text[i] >= '0' && text[i] <= '9' ? digits + 1 : 0;
            if (digits < idLength) continue;
            ids.push_back(quivel::ParseInt(text.substr(i + 1 - idLength, idLength)).value_or(0));
            // Starting again at zero lets eighteen digits in a row give two ids, not ten
            // overlapping ones.
            digits = 0;
        }
    }
    return ids;
}

namespace {
using quivel::ClanType;
using quivel::TribeType;

class SigningInfomationUI : public ClassInfomationUIBase {
public:
    using ClassInfomationUIBase::ClassInfomationUIBase;
    // HideInfomation comes through here, so a panel that is hidden during a press takes its marks
    // away without waiting for the release.
    void HideOtherInfomation() override {
        ClassInfomationUIBase::HideOtherInfomation();
        HideOther();
    }

protected:
    void SetUpPanel(Object&) override { PanelLabel("Label").text = quivel::SystemText::Current().Get(Title()); }
    virtual std::string_view Title() const = 0;
    virtual bool IsMarked(const BattleCardBase&) const = 0;
    CardList Marked(std::initializer_list<CardList> zones) const {
        CardList marked;
        for (auto const& zone : zones)
            for (auto& card : zone)
                if (IsMarked(card)) marked.Add(card);
        return marked;
    }
    // The opponent's hand is hidden, so it isn't included.
    CardList Known() const {
        return IsPlayer() ? Marked({_player.InPlayCards(), _player.HandCardList}) : Marked({_player.InPlayCards()});
    }
};

// ---- Royal: commanders, officers and levin
struct TribeIcon {
    TribeType tribe;
    const char *name, *sprite;
};
constexpr TribeIcon tribeIcons[] = {{TribeType::LORD, "LORD", "battle_icon_commander"},
                                    {TribeType::LEGION, "LEGION", "battle_icon_officer"},
                                    {TribeType::LEVIN, "LEVIN", "battle_icon_levin"}};
constexpr const char* ROYAL_ICON_PARENT = "RoyalIconParent";

// Keeps one holder per card, with an icon for each matching tribe. The holder and its icons stay
// on the card view between presses and are switched on or off.
class RoyalInfomationUI final : public SigningInfomationUI {
public:
    using SigningInfomationUI::SigningInfomationUI;
    int ClassId() const override { return int(ClanType::ROYAL); }
    void SetUpEvent() override {  // also marks a card that is played while the marks are visible
        SigningInfomationUI::SetUpEvent();
        // The index -1 selects the in-play layout. A card that hasn't been marked before has no
        // holder and is left alone.
        battle_.events.player.OnAddPlayCardEvent.On(_player, [this](auto&, BattleCardBase& card, bool, SkillBase*) {
            if (auto const* view = battle_.FindCardView(card))
                if (auto* holder = view->GetChild(ROYAL_ICON_PARENT)) InitIconTrans(*holder, -1);
        });
    }

private:
    std::string_view Title() const override { return "Battle_0435"; }
    std::string_view AlertText() const override { return Known().Empty() ? "Battle_0453" : ""; }
    bool IsMarked(const BattleCardBase& card) const override {
        return std::ranges::any_of(tribeIcons, [&](auto& icon) { return card.IsTribe(int(icon.tribe)); });
    }
    void ShowOther() override {
        for (auto& card : SelectOtherInfoTarget(Known())) {
            auto* const holder = SignOn(card, ROYAL_ICON_PARENT, "");
            if (!holder) continue;
            // The icons of an earlier press are still there, so all go off first. Otherwise a
            // tribe that the card no longer has would stay visible.
            for (auto* icon : holder->Children()) icon->SetActive(false);
            for (int const tribe : card.Tribe())
                for (auto const& icon : tribeIcons)
                    if (int(icon.tribe) == tribe) ActivateTribeIcon(icon, *holder);
            // Finds the card by address in the hand. The third card gets place 2, and a card in
            // play keeps -1, which InitIconTrans reads as in play.
            int place = -1, count = 0;
            for (auto& held : _player.HandCardList) {
                if (&held == &card) place = count;
                ++count;
            }
            InitIconTrans(*holder, place);
        }
    }
    static void ActivateTribeIcon(const TribeIcon& icon, Object& holder) {
        auto* made = holder.Find(icon.name);
        if (!made) {
            made = &CopyOf("UI/Battle/RoyalIcon", holder);
            made->name = icon.name;
            made->GetComponentInChildren<engine::Sprite>(true)->spriteName = icon.sprite;
        }
        made->SetActive(true);
    }
    // Centres the active icons in a row. Two icons stand 34 apart at -17 and 17, and three stand
    // 24 apart at -24, 0 and 24, smaller and 3 higher. These offsets are then multiplied by
    // CardUnit / 2. It must run after the icons are switched, because inactive ones take no place.
    static void InitIconTrans(Object& holder, int handIndex) {
        bool const isInPlay = handIndex < 0;
        holder.SetLocalPosition(isInPlay ? Vec3(0, 21 * CardUnit, -1) : Vec3(0, 35 * CardUnit, -0.7f));
        std::vector<Object*> shown;
        for (auto* icon : holder.Children())
            if (icon->ActiveSelf()) shown.push_back(icon);
        bool const isSmall = shown.size() > 2;
        float const scale = isSmall ? 0.66f : isInPlay ? 0.9f : 0.85f, step = isSmall ? 24 : 34;
        for (std::size_t i = 0; i < shown.size(); ++i) {
            Vec3 place{(float(i) - float(shown.size() - 1) / 2) * step, isSmall ? 3 : 0, 0};
            if (!isInPlay) place += Vec3(-4, 6, 0);
            shown[i]->SetLocalScale({scale, scale, 1});
            shown[i]->SetLocalPosition(place * CardUnit / 2.0f);
            // Later cards in the hand get a higher depth. The -1 of a card in play becomes 0.
            shown[i]->NeedComponent<engine::Panel>().depth = std::max(handIndex, 0);
        }
    }
};

// ---- Witch: the charge of each card
class WitchInfomationUI final : public SigningInfomationUI {
public:
    using SigningInfomationUI::SigningInfomationUI;
    int ClassId() const override { return int(ClanType::WITCH); }
    void SetTouchable(bool flag) override {  // only for the local player, because the opponent's hand is hidden
        if (IsPlayer()) SigningInfomationUI::SetTouchable(flag);
    }

private:
    static constexpr const char* SpellBoostCount = "SpellBoostCount";
    std::string_view Title() const override { return "Battle_0436"; }
    // Looks at the hand alone, unlike Known, so a charged card in play doesn't count.
    std::string_view AlertText() const override { return Marked({_player.HandCardList}).Empty() ? "Battle_0454" : ""; }
    bool IsMarked(const BattleCardBase& card) const override { return card.HasSpellCharge(); }
    void SetUpPanel(Object& panel) override {
        SigningInfomationUI::SetUpPanel(panel);
        // SetTouchable ignores the opponent's side, so it can't undo this. LoadPanel stores the
        // button before it calls SetUpPanel, and this line depends on that order.
        if (!IsPlayer()) _informationButton->SetIsEnabled(false);
    }
    void ShowOther() override {
        for (auto& card : SelectOtherInfoTarget(Marked({_player.HandCardList})))
            if (auto* badge = SignOn(card, SpellBoostCount, "UI/Battle/SpellBoostCount")) {
                badge->SetLocalPosition({-15 * CardUnit, 38 * CardUnit, -0.1f});
                badge->FindOrCreate("Label").NeedComponent<engine::Label>().text =
                    std::to_string(card.SpellChargeCount);
            }
    }
};

// ---- Bishop: what amulets leave behind
class BishopInfomationUI final : public SigningInfomationUI {
public:
    using SigningInfomationUI::SigningInfomationUI;
    // Load opens the loading display and its callback closes it. When the panel goes while a load
    // is running, the destructor closes it instead.
    ~BishopInfomationUI() override {
        if (pictures_.IsLoading()) CloseLoading();
    }
    int ClassId() const override { return int(ClanType::BISHOP); }
    void SetUpEvent() override {  // hides the marks of a card that moves to the hand
        SigningInfomationUI::SetUpEvent();
        battle_.events.player.OnAddHandCardEvent.On(_player, [this](auto&, BattleCardBase& card, NetworkCardPlaceState,
                                                                    bool, SkillBase*) { HidePreviews(card); });
    }

private:
    // What the load callback needs for one summoned card. The two references can be empty by then,
    // so it tests both before use.
    struct Preview {
        engine::Ref<Object> object;
        engine::Ref<BattleCardView> of;
        CardHeader header;
    };
    // The number is the position in GetLastWordSummonCard. HidePreviews builds the same names to
    // find the previews again.
    static std::string ChildName(std::size_t number) { return "BishopSummonInfomation_" + std::to_string(number); }
    std::string_view Title() const override { return "Battle_0441"; }
    std::string_view AlertText() const override { return Known().Empty() ? "Battle_0460" : ""; }
    bool IsMarked(const BattleCardBase& card) const override { return card.IsChantField(); }

    static bool IsFollower(const quivel::CardParameter& token) { return token.CharType == quivel::CharaType::NORMAL; }
    static void WriteNumbers(Object& preview, const quivel::CardParameter& token) {
        auto const write = [&](const char* name, int number, bool isShown) {
            auto& part = preview.FindOrCreate(name);
            part.SetActive(isShown);
            part.GetComponentInChildren<engine::Label>(true)->text = std::to_string(number);
        };
        write("Cost", token.Cost, true);
        write("Attack", token.Atk, IsFollower(token));
        write("Life", token.Life, IsFollower(token));
    }
    void ShowOther() override {
        // Set before the early return, so that a press during a running load lets that load show
        // its previews when it ends.
        _isPressing = true;
        if (pictures_.IsLoading()) return;  // the pictures of the last press will appear now
        auto const master = quivel::CardMaster::GetInstanceForBattle();
        std::vector<Preview> previews;
        int order = 0;
        for (auto& card : SelectOtherInfoTarget(Known())) {
            ++order;
            auto const ids = GetLastWordSummonCard(card);
            for (std::size_t j = 0; j < ids.size(); ++j) {
                // An id without a token is skipped. The others keep their numbers, so its place in
                // the column stays empty.
                auto const* token = master ? master->GetCardParameterFromId(ids[j]) : nullptr;
                auto* preview = token ? SignOn(card, ChildName(j), "UI/Battle/BishopSummonInfomation") : nullptr;
                if (!preview) continue;
                // SignOn switches the object on, so it's switched off again until its picture has
                // arrived.
                preview->SetActive(false);
                preview->SetLocalScale(Vec3(0.4f));
                bool const isInHand = card.IsInHand();
                // Each further preview is 10 units higher. The second one of a card in the hand is
                // at 35 + 10 = 45, and in play at 17 + 10 = 27.
                preview->SetLocalPosition(
                    {(isInHand ? 2 : 0) * CardUnit, ((isInHand ? 35 : 17) + 10 * float(j)) * CardUnit, -0.1f});
                preview->NeedComponent<engine::Panel>().sortingOrder = 100 + order;  // above all cards
                WriteNumbers(*preview, *token);
                // The view exists here, because SignOn returns null for a card without one.
                previews.push_back({*preview, *battle_.FindCardView(card),
                                    CardHeader::Of(token->NormalCardId, IsFollower(*token), false)});
            }
        }
        if (!previews.empty()) Load(std::move(previews));
    }
    // All previews appear together. A picture that can't be loaded is left out.
    void Load(std::vector<Preview> previews) {
        quivel::AssetGroup::Names bundles;
        for (auto const& each : previews)
            if (std::ranges::find(bundles, each.header.bundle) == bundles.end()) bundles.push_back(each.header.bundle);
        auto* const ui = quivel::UIManager::GetInstance();
        if (ui) ui->createInSceneLoading({.notBlack = true, .notCollider = true, .force = true});
        // The closure keeps its own reference to the panel and tests it before it reads
        // _isPressing. The loading display is closed ahead of that test, so it also goes when the
        // battle is over.
        pictures_.Load(std::move(bundles), [this, panel = _infomationUI, previews = std::move(previews)] {
            CloseLoading();
            if (!panel) return;  // the battle has ended
            for (auto const& each : previews) {
                if (!each.object || !each.of) continue;
                each.object->FindOrCreate("Picture").NeedComponent<engine::Picture>().mainTexture =
                    quivel::GameAssets::Load<engine::Texture>(each.header.texture);
                // The state at the end of the load decides. After a release, or while IsOnDraw is
                // set, the preview stays hidden.
                each.object->SetActive(_isPressing && !each.of->Card().IsOnDraw);
            }
        });
    }
    static void CloseLoading() {
        if (auto* ui = quivel::UIManager::GetInstance()) ui->closeInSceneLoading(true);
    }
    void HideOther() override {
        // Cleared so that a load which ends after the release doesn't bring the previews up.
        _isPressing = false;
        SigningInfomationUI::HideOther();
    }
    // Asks for as many names as the card has ids now. A number whose preview wasn't made gives no
    // child and is passed over.
    void HidePreviews(const BattleCardBase& card) const {
        auto const* view = battle_.FindCardView(card);
        for (std::size_t j = 0; view && j < GetLastWordSummonCard(card).size(); ++j)
            if (auto* preview = view->GetChild(ChildName(j))) preview->SetActive(false);
    }
    bool _isPressing = false;
    quivel::AssetGroup pictures_;
};
}  // namespace

// The slot is the class id minus 1, so slot 6 serves id 7. A null slot sends
// ClassInfomationUIBase::Make on to its next table or to the plain panel. The array is static, so
// it outlives the call.
ClassInfomationMakers ClassCardSigns() {
    // clang-format off
    static constexpr ClassInfomationMaker makers[] = {
        nullptr, MakeClassInfomation<RoyalInfomationUI>, MakeClassInfomation<WitchInfomationUI>, nullptr, nullptr, nullptr,
        MakeClassInfomation<BishopInfomationUI>, nullptr};
    // clang-format on
    return makers;
}
}  // namespace battle
