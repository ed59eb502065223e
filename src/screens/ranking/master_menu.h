// What the player has reached as a master: the place in this season, earlier seasons, and a button to the rankings.
#pragma once
#include <vector>

#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/page_flick.h"
#include "masterdata/player_records.h"
#include "net/requests/ranking/ranking_tasks.h"

namespace quivel {
class DialogBase;

class MasterMenu : public engine::PointerTarget {
public:
    // formats: those in which the player is a master. Either all of them are normal formats, or it's only Crossover.
    static void Open(std::vector<Format> formats);

    void OnPress(bool isPressed) override;
    void OnDrag(engine::Vec2 pixels) override;
    void Fields(engine::Binder&) override;

private:
    template <class Part>
    using OfSeasons = std::array<engine::Ref<Part>, UserRank::GRAND_MASTER_PERIOD>;
    static void Show(const std::vector<Format>&, MasterHistories);
    void ChangeFormat(int by);
    void Init();
    void ShowGrandMaster();
    void OpenPast();
    const MyMasterPointHistories& Seasons() { return histories_[formats_[now_]]; }

    engine::Ref<DialogBase> dialog_;
    engine::Ref<engine::Label> format_, season_, term_, order_, points_;
    engine::Ref<engine::Picture> symbol_;
    engine::Ref<engine::Button> prev_, next_, past_, ranking_;
    engine::Ref<engine::GameObject> grandMaster_;
    OfSeasons<engine::Label> seasonNames_, seasonPoints_, seasonRanks_;
    OfSeasons<engine::Picture> seasonIcons_;
    std::vector<Format> formats_;
    std::size_t now_ = 0;
    bool isChanging_ = false;  // the old format fades out
    MasterHistories histories_;
    AssetGroup files_;
    PageFlick flick_{50};
};
}  // namespace quivel
