// All cards of the card master, eight to a page. A tap shows one in full.
#include <algorithm>

#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/positioning.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "screens/cards/card_detail.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using engine::Label;
using engine::Ref;

// Eight faces are made once and refilled for each page. Turn picks the page, Load notes it in
// wanted_ and fetches its pictures, and Show then sets page_ and fills the faces. The two numbers
// differ while another page is loading.
class CardPages : public UIBase {
public:
    static constexpr int PerPage = 8, PerLine = 4;
    static constexpr float CellWidth = 232, CellHeight = 254, CardScale = 1.08f, PageWay = 1300;

    Ref<Label> title, backText, page;
    Ref<engine::Button> back, next, previous;
    Ref<engine::GameObject> cells;
    void Fields(engine::Binder& b) override {
        b("title", title), b("backText", backText), b("page", page);
        b("back", back), b("next", next), b("previous", previous), b("cells", cells);
    }

    void onFirstStart() override {
        UIBase::onFirstStart();
        Ui().setBackScene(gameObject(), ViewScene::MyPage);
        // Kept in master_, because cards_ holds plain pointers to its cards.
        master_ = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
        if (master_) cards_ = master_->GetAllParameters();
        std::erase_if(cards_, [](auto* card) { return card->IsFoil; });  // it would look the same twice
        title->text = Text("Card_0074");
        backText->text = Text("Common_0137");
        back->onClick.Add([] { Ui().PushBackButton(); });
        next->onClick.Add([this] { Turn(1); });
        previous->onClick.Add([this] { Turn(-1); });
        auto& places = cells->AddComponent<CardSelectListUI_Positioning>();
        places_ = places;
        places.lineDirection = {1, 0, 0}, places.breakDirection = {0, -1, 0};
        places.lineWidth = CellWidth, places.breakWidth = CellHeight, places.breakNum = PerLine;
        std::vector<Ref<engine::GameObject>> cards;
        for (int i = 0; i < PerPage; ++i) {
            auto& face = CardListTemplate::Make(*cells);
            face.gameObject().name = "card" + std::to_string(i);
            face.gameObject().SetLocalScale(engine::Vec3(CardScale));
            cards.emplace_back(face.gameObject());
            // Remembers the place and not the card, since the face shows another card after a
            // turn.
            face.AddColliderToFrame(1).onClick.Add([this, i](engine::GameObject&) { ShowDetail(i); });
            faces_.emplace_back(face);
        }
        places.Change(std::move(cards));
        Load(0);
    }

private:
    // Rounds up: 17 cards need (17 + 7) / 8 = 3 pages. An empty list still has 1, so Turn doesn't
    // divide by 0.
    int PageCount() const { return std::max(1, (int(cards_.size()) + PerPage - 1) / PerPage); }
    const CardParameter* CardAt(int place) const {
        auto const i = std::size_t(page_ * PerPage + place);
        // The last page may have empty places; with 17 cards, place 1 of page 2 asks for index 17
        // and gets null.
        return i < cards_.size() ? cards_[i] : nullptr;
    }
    void Turn(int by) {
        Ui().PlaySe(SeType::SYS_SLIDE_BTN);
        way_ = float(by);
        // Counts from wanted_, so quick taps add up while pictures load. Adding PageCount() keeps
        // the sum from going below 0: back from page 0 of 3 gives (0 - 1 + 3) % 3 = 2.
        Load((wanted_ + by + PageCount()) % PageCount());
    }

    // The old page stays until the pictures of the new one are there.
    void Load(int to) {
        wanted_ = to;
        AssetGroup::Names files;
        for (int i = to * PerPage; i < std::min((to + 1) * PerPage, int(cards_.size())); ++i)
            CardListTemplate::AddFiles(*cards_[std::size_t(i)], files);
        auto const coming = std::make_shared<AssetGroup>();
        // A further turn replaces this and lets go of the group that was still loading.
        coming_ = coming;
        coming->Load(std::move(files), [this, to] {
            Show(to);
            // Comes after Show: until then shown_ holds the pictures that the faces still use.
            shown_ = coming_;
        });
    }
    void Show(int newPage) {
        page_ = newPage;
        page->text = Text("Card_0053", {page_ + 1, PageCount()});
        for (int i = 0; i < PerPage; ++i) {
            auto& face = *faces_[std::size_t(i)];
            auto& object = face.gameObject();
            auto const* card = CardAt(i);
            object.SetActive(card);
            if (!card) continue;
            face.Show(*card);
        }
        // Centres the grid: columns at -348, -116, 116 and 348, lines at 127 and -127.
        engine::Vec3 const first{-CellWidth * (PerLine - 1) / 2.0f, CellHeight / 2, 0};
        // A turn forwards starts 1300 to the right and one backwards 1300 to the left, both beyond
        // the grid's width of 4 * 232 = 928. Immediate puts the cells there, and the second
        // SetOffset sends them to their places. The first page appears without this.
        places_->SetOffset(first + engine::Vec3(isReady_ ? way_ * PageWay : 0, 0, 0));  // they glide in from the side
        places_->Immediate();
        places_->SetOffset(first);
        UpdateNumbers();
        // Reports the scene ready once, when the first page is filled.
        if (!std::exchange(isReady_, true)) Ui().OnReadyViewScene();
    }
    void UpdateNumbers() {
        for (int i = 0; i < PerPage; ++i) {
            auto const* card = CardAt(i);
            if (!card) continue;
            auto& face = *faces_[std::size_t(i)];
            int const own = PlayerHoldings::Current().GetPossessionCardNum(card->CardId, true);
            face.SetNum(own);
            own > 0 ? face.AttachShaders() : face.AttachGrayShader();
        }
    }
    void ShowDetail(int place) {
        auto const* card = CardAt(place);
        if (!card || !Ui().IsTouchable()) return;
        std::vector<int> ids;
        // The detail screen gets the whole list, not just this page.
        for (auto const* one : cards_) ids.push_back(one->CardId);
        // This screen may be gone when a number changes, hence the check of self.
        CardDetailUI::Open({.cardIds = std::move(ids), .cardId = card->CardId, .IsShowCraftButtons = true, .OnCardNumChange = [self = Ref(this)] {
                                if (self) self->UpdateNumbers();
                            }});
    }

    std::shared_ptr<CardMaster> master_;
    std::vector<const CardParameter*> cards_;
    std::vector<Ref<CardListTemplate>> faces_;
    std::shared_ptr<AssetGroup> shown_, coming_;
    Ref<CardSelectListUI_Positioning> places_;
    float way_ = 1;  // that the last turn went
    int page_ = 0, wanted_ = 0;
    bool isReady_ = false;
};
}  // namespace

const engine::ComponentType& CardPagesType() { return engine::TypeOf<CardPages>(); }
}  // namespace quivel
