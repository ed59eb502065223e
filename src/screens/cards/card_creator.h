// Makes the faces of cards for lists. Requests wait for each other; each gets its own faces.
#pragma once
#include <deque>
#include <functional>
#include <memory>
#include <vector>

#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"

namespace quivel {
struct CardObjData {  // a face and the files it shows
    int ids = 0;      // the card's
    engine::Ref<CardListTemplate> face;
    AssetGroup files;
    void Destroy();
};

class CardCreator {
public:
    using Finish = std::function<void(std::vector<CardObjData>)>;       // in the order asked for; without unknown cards
    explicit CardCreator(engine::GameObject& store) : store_(store) {}  // below which new faces wait, hidden
    ~CardCreator();
    CardCreator(const CardCreator&) = delete;

    void Request(std::vector<int> order, bool isPreferentially, Finish onFinish, CardMaster::CardMasterId);
    void Tick();                          // once a frame
    void Clear() { _taskQueue.clear(); }  // what is being loaded is still handed over
    void Keep(engine::GameObject& face);  // hidden, until it is wanted again
    bool IsBusy() const { return loading_ != nullptr; }
    engine::Event<void()> OnFinishedLatest;

private:
    struct Task {
        std::vector<int> Order;
        Finish OnFinish;
        CardMaster::CardMasterId cardMasterId;
    };
    struct Loading;
    void HandOver();
    engine::Ref<engine::GameObject> store_;
    std::deque<Task> _taskQueue;
    std::shared_ptr<Loading> loading_;
};
}  // namespace quivel
