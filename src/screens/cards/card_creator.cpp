/*
 * Turns lists of card ids into faces, one request at a time. Request queues a task; Tick starts
 * the first one and waits over the following frames until its files are loaded; HandOver then
 * builds the faces under the store and passes them to the requester, who has to destroy them.
 */
#include "screens/cards/card_creator.h"

#include "engine/core/log.h"

namespace quivel {
void CardObjData::Destroy() {
    if (auto* const card = face.Get()) card->gameObject().Destroy();
    face = {};
    files.Release();
}

struct CardCreator::Loading {
    Task task;
    std::vector<CardObjData> faces;
    std::size_t waitsFor = 0;
};
CardCreator::~CardCreator() {
    if (loading_)
        for (auto& face : loading_->faces) face.Destroy();
}

void CardCreator::Request(std::vector<int> order, bool isPreferentially, Finish onFinish,
                          CardMaster::CardMasterId master, std::string_view look) {
    Task task{std::move(order), std::move(onFinish), master, look};
    // Among preferred requests, the latest is served first.
    if (isPreferentially)
        _taskQueue.push_front(std::move(task));
    else
        _taskQueue.push_back(std::move(task));
}
void CardCreator::Keep(engine::GameObject& face) {
    face.SetActive(false);
    if (store_) face.SetParent(store_.Get());
}
void CardCreator::Tick() {
    if (loading_) {
        if (loading_->waitsFor == 0) HandOver();
        return;
    }
    if (_taskQueue.empty()) return;
    auto const now = std::make_shared<Loading>();
    now->task = std::move(_taskQueue.front());
    _taskQueue.pop_front();
    loading_ = now;
    auto const master = CardMaster::GetInstance(now->task.cardMasterId);
    for (int const id : now->task.Order) {
        auto const* card = master && !CardMaster::IsClass(id) ? master->GetCardParameterFromId(id) : nullptr;
        if (!card) {
            engine::LogError("a list asks for a card that nobody knows: " + std::to_string(id));
            continue;
        }
        AssetGroup::Names files;
        addFiles(*card, files);
        auto& face = now->faces.emplace_back();
        face.ids = id;
        // Counted before Load is called, so that the unsigned count can't fall below zero if the
        // callback comes at once.
        ++now->waitsFor;
        // The callback holds only a weak pointer, so that a load isn't kept alive by its own
        // files.
        face.files.Load(std::move(files), [now = std::weak_ptr(now)] {
            if (auto const loading = now.lock()) --loading->waitsFor;
        });
    }
    if (now->waitsFor == 0) HandOver();
}
void CardCreator::HandOver() {
    // loading_ is emptied first, so OnFinish finds a creator that isn't busy and can add new
    // requests.
    auto const done = std::exchange(loading_, nullptr);
    auto const master = CardMaster::GetInstance(done->task.cardMasterId);
    if (store_ && master)
        for (auto& face : done->faces) {
            face.face = CardListTemplate::Make(*store_, done->task.look);
            face.face->Show(*master->GetCardParameterFromId(face.ids));
            face.face->gameObject().SetActive(false);
        }
    done->task.OnFinish(std::move(done->faces));
    OnFinishedLatest();
}
}  // namespace quivel
