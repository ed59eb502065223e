// Before a battle against the computer: which deck does the player take? The opponent takes another one.
#include <algorithm>
#include <utility>

#include "engine/core/random.h"
#include "engine/ui/controls.h"
#include "framework/util/system_text.h"
#include "game/decks/deck_groups.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"

namespace quivel {
namespace {
// onFirstStart collects the decks and makes a row for each. Pressing a row runs Begin, which
// writes both sides into DataMgr before SetUpOpponent starts the battle scene, if need be after a
// load.
class DeckChoice : public UIBase {
public:
    void Fields(engine::Binder& b) override {
        b("title", title), b("backText", backText), b("back", back), b("rows", rows);
        b.Template("row", row);
    }
    void onFirstStart() override {
        UIBase::onFirstStart();
        auto& ui = *UIManager::GetInstance();
        ui.setBackScene(gameObject(), ViewScene::MyPage);
        title->text = SystemText::Current().Get("Battle_ChooseDeck");
        backText->text = SystemText::Current().Get("Common_0137");
        back->onClick.Add([] { UIManager::GetInstance()->PushBackButton(); });
        // All decks are collected before the rows are made, because a row's handler remembers its
        // deck by the index in decks_.
        for (auto const& group : DeckListUtility::DeckGroupDataBase())
            for (auto const& deck : group.DeckDataList) Offer(*deck);
        for (std::size_t i = 0; i < decks_.size(); ++i) {
            auto& object = engine::AddChild(*rows, *row);
            object.name = "deck" + std::to_string(i);
            object.SetActive(true);
            // Rows go down in steps of 92. Five of them stand at 150, 58, -34, -126 and -218.
            object.SetLocalPosition({0, 150 - 92 * float(i), 0});
            object.Need("name").NeedComponent<engine::Label>().text = decks_[i].GetDeckName();
            object.NeedComponent<engine::Button>().onClick.Add([this, i] { Begin(i); });
        }
        // Comes after the rows are there, so the scene isn't reported ready while still empty.
        ui.OnReadyViewScene();
    }

private:
    void Offer(const DeckData& deck) {
        // Decks are told apart by name alone, so a second one with the same name is left out even
        // if its cards differ. Decks without cards and those beyond the fifth are left out too.
        bool const isThere = std::ranges::any_of(decks_, [&](auto& other) { return other.GetDeckName() == deck.GetDeckName(); });
        if (!isThere && decks_.size() < 5 && deck.GetCardIdList() && !deck.GetCardIdList()->empty()) decks_.push_back(deck);
    }
    void Begin(std::size_t mine) {
        // Never reset, since this screen leads on to the battle. A second press during the load
        // below would otherwise set up the sides again.
        if (std::exchange(isBegun_, true)) return;
        auto& data = GameMgr::GetIns()->GetDataMgr();
        std::size_t theirs = std::size_t(engine::RandomRange(0, int(decks_.size())));
        // Moves on to the next deck if both drew the same, going round at the end: with three
        // decks, 2 becomes 0. With a single deck, (0 + 1) % 1 is 0 and both sides play it.
        if (theirs == mine) theirs = (theirs + 1) % decks_.size();
        data.m_BattleType = DataMgr::BattleType::Practice;
        data.SetPlayerCharaIdByClassId(decks_[mine].GetDeckClassID(), false);
        data.SetEnemyCharaId(decks_[theirs].GetDeckClassID());
        data.SetCurrentDeckData(decks_[mine].GetCardIdList());
        // This deck stays in use if SetUpOpponent finds no setting for the class. Otherwise the
        // computer's own deck replaces it.
        data.SetCurrentEnemyDeckData(decks_[theirs].GetCardIdList());
        UIManager::GetInstance()->PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
        SetUpOpponent(decks_[theirs].GetDeckClassID());
    }
    // The computer plays the class with a deck of its own, once its tables are there.
    static void SetUpOpponent(int classId) {
        constexpr int Hardest = 3;
        auto const begin = [] { UIManager::GetInstance()->ChangeViewScene(ViewScene::Battle); };
        auto const& master = Master::Current();
        auto const* setting = master->PracticeAISettingList.GetSettingData(classId, Hardest);
        // Nothing has to be loaded then, and the battle starts with the deck that Begin has set.
        if (!setting) return begin();
        DataMgr::EnemyAISetUp const enemy{.classID = classId,
                                          .difficulty = setting->Difficulty,
                                          .logicLevel = setting->LogicLevel,
                                          .maxLife = setting->MaxLife,
                                          .deckId = setting->DeckId,
                                          .styleId = setting->StyleId,
                                          .emoteId = setting->EmoteId};
        // The deck can be built only from loaded tables, so the scene change waits in the
        // callback. The callback copies enemy and begin because both are locals of this function.
        master->LoadAICsv({enemy.deckId, enemy.styleId, enemy.emoteId}, [enemy, begin] {
            GameMgr::GetIns()->GetDataMgr().SetCurrentEnemyDeckDataFromAIDeck(enemy);
            begin();
        });
    }
    engine::Ref<engine::Label> title, backText;
    engine::Ref<engine::Button> back;
    engine::Ref<engine::GameObject> rows, row;
    // At most five copies of the player's decks. The order must not change once the rows exist.
    std::vector<DeckData> decks_;
    bool isBegun_ = false;
};
}  // namespace

const engine::ComponentType& DeckChoiceType() { return engine::TypeOf<DeckChoice>(); }
}  // namespace quivel
