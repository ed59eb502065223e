// An event for the rules themselves. It is a field of a card, side, skill or battle, and is copied with the battle. A
// handler is a method and up to three battle objects:
//     card.OnLoseSkillOneTime.Once<&Skill_guard::Lost>(*this, given);
#pragma once
#include <algorithm>
#include <functional>
#include <iterator>

#include "battle/memory/vec.h"
#include "battle/model/vfx.h"

namespace battle {
template <class... Args>
class RuleEvent {
public:
    template <auto Operation, class... Held>
    void Add(Held&... held) {
        handlers_.Add(Make<Operation>(false, held...));
    }
    template <auto Operation, class... Held>
    void Once(Held&... held) {
        handlers_.Add(Make<Operation>(true, held...));
    }
    // Removes the handler that was added with the same objects.
    template <auto Operation, class... Held>
    void Remove(Held&... held) {
        auto const same = Make<Operation>(false, held...);
        handlers_.RemoveFirst(
            [&](const Handler& h) { return h.run == same.run && std::equal(h.held, std::end(h.held), same.held); });
    }
    void Clear() { handlers_.Clear(); }
    bool Empty() const { return handlers_.Empty(); }
    template <class Hash>
    void Fields(Hash& h) const {
        h(handlers_.Count());
    }  // the objects of the handlers are hashed elsewhere

    // Calls all current handlers. They may add and remove handlers, and raise the event again.
    Vfx operator()(Args... args) {
        Sequence all;
        if (handlers_.Empty()) return all;
        std::vector<Handler> now;
        for (auto const& h : handlers_) now.push_back(h);
        handlers_.RemoveAll([](const Handler& h) { return h.once; });
        for (auto const& h : now) h.run(h, this, all, args...);
        return all;
    }

private:
    struct Handler {
        void (*run)(const Handler&, const void* inside, Sequence&, Args...);
        std::uint32_t held[3];
        bool once;
    };
    template <auto Operation, class... Held>
    Handler Make(bool once, Held&... held) const {
        static_assert(sizeof...(Held) <= 3);
        if (!(Arena::Same(this, &held) && ...)) ThrowForeign();
        return {&Run<Operation, Held...>, {Arena::Offset(&held)...}, once};
    }
    template <auto Operation, class... Held>
    static void Run(const Handler& h, const void* inside, Sequence& all, Args... args) {
        auto call = [&]<std::size_t... I>(std::index_sequence<I...>) {
            return std::invoke(Operation, *reinterpret_cast<Held*>(Arena::Start(inside) + h.held[I])..., args...);
        };
        constexpr std::index_sequence_for<Held...> each;
        if constexpr (std::is_void_v<decltype(call(each))>)
            call(each);
        else
            all.Add(call(each));
    }
    Vec<Handler> handlers_;
};
}  // namespace battle
