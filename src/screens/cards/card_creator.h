// Creates card faces for lists. Requests are processed one after another, and each gets faces of its own.
#pragma once
#include <deque>
#include <functional>
#include <memory>
#include <vector>

#include "framework/assets/resources_manager.h"
#include "game/cardlists/card_list_template.h"

namespace quivel {
struct CardObjData {  // a face and the files that it uses
    int ids = 0;      // id of the card
    engine::Ref<CardListTemplate> face;
    AssetGroup files;
    void Destroy();
};

class CardCreator {
public:
    using Finish = std::function<void(std::vector<CardObjData>)>;       // in the requested order, without unknown cards
    explicit CardCreator(engine::GameObject& store) : store_(store) {}  // store: hidden parent for new faces
    ~CardCreator();
    CardCreator(const CardCreator&) = delete;

    void Request(std::vector<int> order, bool isPreferentially, Finish onFinish, CardMaster::CardMasterId,
                 std::string_view look = CardListTemplate::USUAL);  // look: the faces' template
    void Tick();                                                    // call this once per frame
    void Clear() { _taskQueue.clear(); }  // faces that are already loading are still delivered
    void Keep(engine::GameObject& face);  // hides the face until it is used again
    bool IsBusy() const { return loading_ != nullptr; }
    engine::Event<void()> OnFinishedLatest;
    // adds the files that stay loaded as long as the face
    void (*addFiles)(const CardParameter&, AssetGroup::Names&) = &CardListTemplate::AddFiles;

private:
    struct Task {
        std::vector<int> Order;
        Finish OnFinish;
        CardMaster::CardMasterId cardMasterId;
        std::string_view look;
    };
    struct Loading;
    void HandOver();
    engine::Ref<engine::GameObject> store_;
    std::deque<Task> _taskQueue;
    std::shared_ptr<Loading> loading_;
};
}  // namespace quivel
