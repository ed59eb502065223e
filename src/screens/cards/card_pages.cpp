// All cards of the card master, eight to a page. The one that was tapped is shown large, with its texts.
#include <algorithm>

#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/class_character.h"

namespace quivel {
namespace {
using engine::Label;
using engine::Ref;

std::string Text(std::string_view key) { return std::string(SystemText::Current().Get(key)); }
std::string ClassIcon(ClanType clan) {
    return CardBasePrm::ClanTypeIsUseable(clan) ? "icon_class_color_0" + std::to_string(int(clan)) : "";
}

// A card as one sees it in the hand: picture, frame and values.
class CardFace : public engine::Component {
public:
    Ref<engine::Picture> art;
    Ref<engine::Sprite> frame, icon;
    Ref<Label> kind, cost, attack, defense;
    void Fields(engine::Binder& b) override {
        b("art", art), b("frame", frame), b("icon", icon);
        b("kind", kind), b("cost", cost), b("attack", attack), b("defense", defense);
    }

    static bool IsFollower(const CardParameter& card) { return CardBasePrm::IsFollowerCard(card.CharType); }
    static std::string Picture(const CardParameter& card, bool isFetch) {
        auto const type = IsFollower(card) ? AssetLoadPathType::UnitCardTextures : AssetLoadPathType::SpellCardTextures;
        return GetAssetTypePath(std::to_string(card.ResourceCardId) + (isFetch ? "0" : ""), type, isFetch);
    }

    void Show(const CardParameter& card) {
        art->mainTexture = GameAssets::Load<engine::Texture>(Picture(card, true));
        art->alpha = art->mainTexture ? 1 : 0;
        frame->atlas = GameAssets::Load<engine::Atlas>(
            UIAtlasManager::GetAtlasPath(UIAtlasManager::AssetBundleNames::CardFrame, {}, true));
        std::string_view const shape = IsFollower(card)                          ? "unit"
                                       : CardBasePrm::IsSpellCard(card.CharType) ? "spell"
                                                                                 : "field";
        frame->spriteName =
            "frame_card_" + std::string(shape) + "_0" + std::to_string(std::clamp(card.Rarity, 1, 4) - 1);
        icon->spriteName = ClassIcon(card.Clan);
        kind->text = CardBasePrm::GetCardTypeName(card.CharType);
        cost->text = std::to_string(card.Cost);
        attack->text = IsFollower(card) ? std::to_string(card.Atk) : "";
        defense->text = IsFollower(card) ? std::to_string(card.Life) : "";
    }
};

class CardPages : public UIBase {
public:
    static constexpr int PerPage = 8, PerLine = 4;
    static constexpr float CellWidth = 160, CellHeight = 244;

    Ref<Label> title, backText, page, name, clan, rarity, values, text, flavour;
    Ref<engine::Button> back, next, previous;
    Ref<engine::GameObject> cell, cells, mark;
    Ref<CardFace> large;
    Ref<engine::Sprite> clanIcon;
    void Fields(engine::Binder& b) override {
        b("title", title), b("backText", backText), b("page", page);
        b("name", name), b("clan", clan), b("rarity", rarity), b("values", values), b("text", text);
        b("flavour", flavour), b("clanIcon", clanIcon), b("large", large);
        b("back", back), b("next", next), b("previous", previous);
        b("cells", cells), b("mark", mark);
        b.Template("cell", cell);
    }

    void onFirstStart() override {
        UIBase::onFirstStart();
        Ui().setBackScene(gameObject(), ViewScene::MyPage);
        master_ = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
        if (master_) cards_ = master_->GetAllParameters();
        std::erase_if(cards_, [](auto* card) { return card->IsFoil; });  // it would look the same twice
        title->text = Text("Card_0074");
        backText->text = Text("Common_0137");
        back->onClick.Add([] { Ui().PushBackButton(); });
        next->onClick.Add([this] { Turn(1); });
        previous->onClick.Add([this] { Turn(-1); });
        for (int i = 0; i < PerPage; ++i) {
            auto& object = engine::AddChild(*cells, *cell);
            object.name = "card" + std::to_string(i);
            object.SetLocalPosition(
                {CellWidth * (float(i % PerLine) - (PerLine - 1) / 2.0f), CellHeight * (0.5f - float(i / PerLine)), 0});
            object.NeedComponent<engine::Button>().onClick.Add([this, i] { Choose(i); });
            faces_.emplace_back(object.GetComponentInChildren<CardFace>(true));
        }
        besideIconX_ = clan->gameObject().LocalPosition().x;
        Load(0);
    }
    void OnDestroy() override {
        UIBase::OnDestroy();
        GameAssets::RemoveGroup(bundles_);
    }

private:
    int PageCount() const { return master_ ? std::max(1, (int(Cards().size()) + PerPage - 1) / PerPage) : 1; }
    const std::vector<const CardParameter*>& Cards() const { return cards_; }
    const CardParameter* CardAt(int place) const {
        auto const i = std::size_t(page_ * PerPage + place);
        return master_ && i < Cards().size() ? Cards()[i] : nullptr;
    }
    void Turn(int by) {
        int const to = (wanted_ + by + PageCount()) % PageCount();
        Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
        Load(to);
    }

    // The old page stays until the pictures of the new one are there.
    void Load(int to) {
        wanted_ = to;
        std::vector<std::string> bundles{
            UIAtlasManager::GetAtlasPath(UIAtlasManager::AssetBundleNames::CardFrame, {}, false)};
        for (int i = to * PerPage; master_ && i < std::min((to + 1) * PerPage, int(Cards().size())); ++i)
            bundles.push_back(CardFace::Picture(*Cards()[std::size_t(i)], false));
        GameAssets::LoadGroup(bundles, [screen = Ref(*this), to, bundles] {
            if (!screen || screen->wanted_ != to) return GameAssets::RemoveGroup(bundles);
            GameAssets::RemoveGroup(std::exchange(screen->bundles_, bundles));
            screen->Show(to);
        });
    }

    void Show(int newPage) {
        page_ = newPage;
        page->text = SystemText::Current().Get("Card_0053", {page_ + 1, PageCount()});
        for (int i = 0; i < PerPage; ++i) {
            auto& object = *cells->Find("card" + std::to_string(i));
            auto* card = CardAt(i);
            object.SetActive(card);
            if (!card) continue;
            faces_[std::size_t(i)]->Show(*card);
            object.Need("caption").NeedComponent<Label>().text = card->CardName();
            engine::tween::Stop(object);
            object.SetLocalScale(engine::Vec3(0.9f));
            object.NeedComponent<engine::Widget>().alpha = 0;
            engine::tween::ScaleTo(object, {.vector = engine::Vec3(1), .time = 0.3f, .delay = 0.02f * float(i)});
            engine::tween::AlphaTo(object, {.to = 1, .time = 0.25f, .delay = 0.02f * float(i)});
        }
        Choose(0);
        if (!std::exchange(isReady_, true)) Ui().OnReadyViewScene();
    }

    void Choose(int place) {
        auto* card = CardAt(place);
        large->gameObject().SetActive(card);
        mark->SetActive(card);
        if (!card) return;
        auto& chosen = faces_[std::size_t(place)]->gameObject();
        mark->SetLocalPosition(cells->LocalPosition() + chosen.Parent()->LocalPosition() + chosen.LocalPosition());
        large->Show(*card);
        name->text = card->CardName();
        clan->text = Text(ClanNameTextId(card->Clan));
        clanIcon->spriteName = ClassIcon(card->Clan);
        auto& besideIcon = clan->gameObject();
        besideIcon.SetLocalPosition(
            {clanIcon->spriteName.empty() ? rarity->gameObject().LocalPosition().x : besideIconX_,
             besideIcon.LocalPosition().y, 0});
        rarity->text = Text("Card_Rarity_000" + std::to_string(card->Rarity));
        auto const tribe = card->Tribe.front();
        if (card->IsTribeAll() || (tribe != TribeType::ALL && tribe != TribeType::NONE))
            rarity->text += "  ·  " + std::string(card->TribeName());
        bool const isFollower = CardFace::IsFollower(*card);
        values->text =
            isFollower ? Text("Card_0038") + "  " + std::to_string(card->EvoAtk) + " / " + std::to_string(card->EvoLife)
                       : "";
        std::string all(card->ConvertedSkillDescription());
        if (isFollower && card->ConvertedEvoSkillDescription() != card->ConvertedSkillDescription() &&
            !card->ConvertedEvoSkillDescription().empty())
            all += (all.empty() ? "" : "\n\n") + std::string(UIManager::YELLOW_COLOR) + Text("Card_0038") + "[-]\n" +
                   std::string(card->ConvertedEvoSkillDescription());
        text->text = all;
        flavour->text = card->Description();
    }

    std::shared_ptr<CardMaster> master_;
    std::vector<const CardParameter*> cards_;
    std::vector<Ref<CardFace>> faces_;
    std::vector<std::string> bundles_;  // of the page that is shown
    int page_ = 0, wanted_ = 0;
    float besideIconX_ = 0;
    bool isReady_ = false;
};
}  // namespace

const engine::ComponentType& CardFaceType() { return engine::TypeOf<CardFace>(); }
const engine::ComponentType& CardPagesType() { return engine::TypeOf<CardPages>(); }
}  // namespace quivel
