// An event for code outside the rules. Its first argument is the card, side, skill or battle that it is about.
#pragma once
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "battle/model/vfx.h"

namespace battle {
// Combines the results of all handlers: effects play in parallel, permissions must all be true, otherwise the last one
// counts.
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

// A handler that throws is logged and doesn't stop the move (battle.cpp).
void TellOfBrokenWatcher(const void* concerned, const char* what);

template <auto>
inline constexpr char MethodId = 0;  // one address per method, to find equal handlers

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
    class Token {  // unsubscribes when it is destroyed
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

    // Subscribes until the battle ends, for all senders or only for one.
    void On(Run run) { Join({std::move(run), nullptr, nullptr, nullptr, false}); }
    void On(const First& only, Run run) { Join({std::move(run), &only, nullptr, nullptr, false}); }
    void Once(const First& only, Run run) { Join({std::move(run), &only, nullptr, nullptr, true}); }
    template <auto Method, class T>
    void On(const First& only, T& self) {  // replaces an equal subscription
        for (auto& h : handlers_)
            if (h->only == &only && h->method == &MethodId<Method> && h->self == &self) h->gone = true;
        auto run = [&self](First& f, Rest... r) -> R { return (self.*Method)(f, r...); };
        Join({run, &only, &MethodId<Method>, &self, false});
    }
    [[nodiscard]] Token Follow(Run run) { return Token(Join({std::move(run), nullptr, nullptr, nullptr, false})); }

    // Calls all current handlers, oldest first.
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
