// An event that watchers from outside follow. Its first argument is the card, side, skill or battle concerned.
#pragma once
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "battle/model/vfx.h"

namespace battle {
// How the answers of many handlers become one: effects side by side, permissions if all agree, else the last.
template <class R>
struct Answer {
    std::optional<R> last;
    void Add(R r) { last = std::move(r); }
    R Take() { return last ? std::move(*last) : R{}; }
};
template <>
struct Answer<void> {
    void Take() {}
};
template <>
struct Answer<bool> {
    bool all = true;
    void Add(bool r) { all = all && r; }
    bool Take() { return all; }
};
template <>
struct Answer<Vfx> {
    Parallel all;
    void Add(Vfx r) { all.Add(std::move(r)); }
    Vfx Take() { return std::move(all); }
};

// A watcher that throws costs one line of the log, never the move that it watches (battle.cpp).
void TellOfBrokenWatcher(const void* concerned, const char* what);

template <auto>
inline constexpr char MethodId = 0;  // one address per operation: tells equal handlers

template <class Signature>
class Event;
template <class R, class First, class... Rest>
class Event<R(First&, Rest...)> {
    using Run = std::function<R(First&, Rest...)>;
    struct Handler {
        Run run;
        const First* only;
        const void *method, *self;
        bool once, gone = false;
    };
    std::vector<std::shared_ptr<Handler>> handlers_;

public:
    class Token {  // leaves when it dies
    public:
        Token() = default;
        explicit Token(std::shared_ptr<Handler> h) : handler_(std::move(h)) {}
        Token(Token&&) noexcept = default;
        Token& operator=(Token&& o) noexcept {
            std::swap(handler_, o.handler_);
            return *this;
        }
        ~Token() {
            if (handler_) handler_->gone = true;
        }

    private:
        std::shared_ptr<Handler> handler_;
    };

    // While the battle lives: for all cards or sides, or only for the one named.
    void On(Run run) { Join({std::move(run), nullptr, nullptr, nullptr, false}); }
    void On(const First& only, Run run) { Join({std::move(run), &only, nullptr, nullptr, false}); }
    void Once(const First& only, Run run) { Join({std::move(run), &only, nullptr, nullptr, true}); }
    template <auto Method, class T>
    void On(const First& only, T& self) {  // joining again replaces
        for (auto& h : handlers_)
            if (h->only == &only && h->method == &MethodId<Method> && h->self == &self) h->gone = true;
        auto run = [&self](First& f, Rest... r) -> R { return (self.*Method)(f, r...); };
        Join({run, &only, &MethodId<Method>, &self, false});
    }
    [[nodiscard]] Token Follow(Run run) { return Token(Join({std::move(run), nullptr, nullptr, nullptr, false})); }

    // Raise: calls those who followed at this moment, in the order they came.
    R operator()(First& first, Rest... rest) const {
        Answer<R> all;
        if (handlers_.empty()) return all.Take();
        std::vector<std::shared_ptr<Handler>> now;
        for (auto const& h : handlers_)
            if (!h->gone && (!h->only || h->only == &first)) now.push_back(h);
        for (auto const& h : now) {
            if (h->gone) continue;
            h->gone = h->once;
            try {
                if constexpr (std::is_void_v<R>)
                    h->run(first, rest...);
                else
                    all.Add(h->run(first, rest...));
            } catch (const std::exception& fault) { TellOfBrokenWatcher(&first, fault.what()); }
        }
        return all.Take();
    }

private:
    std::shared_ptr<Handler> Join(Handler h) {
        std::erase_if(handlers_, [](auto const& old) { return old->gone; });
        return handlers_.emplace_back(std::make_shared<Handler>(std::move(h)));
    }
};
}  // namespace battle
