// An event calls its subscribers in the order in which they subscribed. New ones only hear the next event.
#pragma once
#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

namespace engine {
template <class Signature>
class Event;

// A copy has no subscribers, because they belong to the original.
template <class R, class... Args>
class Event<R(Args...)> {
    struct Handler {
        std::function<R(Args...)> run;
        bool once = false, gone = false;
    };
    using Shared = std::shared_ptr<Handler>;

public:
    class Token {  // unsubscribes when it is destroyed
    public:
        Token() = default;
        explicit Token(Shared handler) : handler_(std::move(handler)) {}
        Token(Token&& other) noexcept = default;
        Token& operator=(Token&& other) noexcept {
            std::swap(handler_, other.handler_);
            return *this;
        }
        ~Token() { Leave(); }
        void Leave() {
            if (handler_) handler_->gone = true;
            handler_ = nullptr;
        }

    private:
        Shared handler_;
    };

    Event() = default;
    Event(const Event&) {}
    Event& operator=(const Event&) { return *this; }
    Event(Event&&) = default;
    Event& operator=(Event&&) = default;

    void Add(std::function<R(Args...)> run) { Join({std::move(run)}); }
    void Once(std::function<R(Args...)> run) { Join({std::move(run), true}); }
    void Set(std::function<R(Args...)> run) {  // replaces all subscribers
        Clear();
        Add(std::move(run));
    }
    [[nodiscard]] Token Follow(std::function<R(Args...)> run) { return Token(Join({std::move(run)})); }
    void Clear() {
        for (auto& h : handlers_) h->gone = true;
        handlers_.clear();
    }
    bool Empty() const {
        return std::all_of(handlers_.begin(), handlers_.end(), [](auto& h) { return h->gone; });
    }
    explicit operator bool() const { return !Empty(); }

    // If handlers return something, returns all results in order. The event may be destroyed during the call.
    auto operator()(Args... args) const {
        std::vector<Shared> const now = handlers_;
        if constexpr (std::is_void_v<R>) {
            for (auto& h : now) Call(*h, args...);
        } else {
            std::vector<R> results;
            for (auto& h : now)
                if (!h->gone) results.push_back(Call(*h, args...));
            return results;
        }
    }

private:
    static R Call(Handler& h, Args... args) {
        if constexpr (std::is_void_v<R>)
            if (h.gone) return;
        if (h.once) h.gone = true;
        return h.run(args...);
    }
    Shared Join(Handler handler) {
        std::erase_if(handlers_, [](auto& h) { return h->gone; });
        return handlers_.emplace_back(std::make_shared<Handler>(std::move(handler)));
    }
    std::vector<Shared> handlers_;
};
}  // namespace engine
