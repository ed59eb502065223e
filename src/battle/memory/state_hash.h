// A hash of a battle's whole state, equal on all machines and in all builds. Each record lists its fields once:
//     void Fields(StateHash& h) const { h(Turn, Card, Costs); }
// The hash follows links and includes each object once. Objects are numbered in the order in which they are reached, so
// addresses don't matter.
#pragma once
#include <type_traits>
#include <typeinfo>
#include <unordered_map>
#include <vector>

#include "battle/model/battle_types.h"

namespace battle {
struct GrantInfo;

class StateHash {
public:
    static std::uint64_t Of(const Battle&);

    template <class... T>
    void operator()(const T&... fields) {
        (Add(fields), ...);
    }
    void Mix(std::uint64_t value) {
        value_ = (value_ ^ value) * 0x9E3779B97F4A7C15u;
        value_ ^= value_ >> 32;
    }
    void Mix(std::string_view text) {
        Mix(text.size());
        for (char c : text) Mix(std::uint8_t(c));
    }
    std::uint64_t Value() const { return value_; }

private:
    template <class T>
    void Add(const T& field) {
        if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>)
            Mix(std::uint64_t(std::int64_t(field)));
        else
            field.Fields(*this);
    }
    void Add(const Text& text) { Mix(std::string_view(text)); }
    template <class E, int N>
    void Add(const EnumSet<E, N>& set) {
        for (auto word : set.bits) Mix(word);
    }
    template <class T>
    void Add(const Vec<T>& list) {
        Mix(std::uint64_t(list.Count()));
        for (int i = 0; i < list.Count(); ++i) Add(list.At(i));
    }
    template <class T>
    void Add(const Link<T>& link) {
        const T* const object = link.Get();
        if (!object) return Mix(0);
        auto const [at, isNew] = met_.try_emplace(Arena::Offset(object), met_.size() + 1);
        Mix(at->second);
        if (isNew) ahead_.push_back({object, &Walk<T>});
    }
    template <class T>
    static void Walk(const void* object, StateHash& h);

    struct Stop {
        const void* object;
        void (*walk)(const void*, StateHash&);
    };
    std::vector<Stop> ahead_;
    std::unordered_map<std::uint32_t, std::size_t> met_;
    std::uint64_t value_ = 0;
};

// Types with virtual functions, and grants: state_hash.cpp finds their real type.
void WalkFields(const BattleCardBase&, StateHash&);
void WalkFields(const BattlePlayerBase&, StateHash&);
void WalkFields(const SkillBase&, StateHash&);
void WalkFields(const SkillPreprocessBase&, StateHash&);
void WalkFields(const SkillBuildInfo&, StateHash&);
void WalkFields(const GrantInfo&, StateHash&);
template <class T>
requires requires(const T& record, StateHash& h) { record.Fields(h); }
void WalkFields(const T& record, StateHash& h) {
    if constexpr (std::is_polymorphic_v<T>) h.Mix(std::string_view(typeid(record).name()));
    record.Fields(h);
}
template <class T>
void StateHash::Walk(const void* object, StateHash& h) {
    WalkFields(*static_cast<const T*>(object), h);
}

inline void TurnAndIntValue::Fields(StateHash& h) const { h(Value, Turn, IsSelfTurn); }
inline void TurnAndCard::Fields(StateHash& h) const { h(Turn, IsSelfTurn, Card, IsTurnEnd); }
}  // namespace battle
