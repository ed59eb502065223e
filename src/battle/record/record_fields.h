// Reads and writes records with one list of their members. Each member's key is a number:
//     static void Fields(RecordFields& f, Point& p) { f(Key::X, p.x)(Key::Y, p.y, -1); }
#pragma once
#include <map>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/data/json.h"

namespace battle {
// One Fields() function per record serves both directions: it names the members, and Field()
// either fills them from `from_` or stores them in `into_`. For a nested record, Take() and Give()
// make a new RecordFields and call the Fields() that is found through the record's namespace.
class RecordFields {
public:
    explicit RecordFields(const engine::Json& from) : from_(&from) {}  // reads nothing if it isn't an object
    // The nullptr only marks writing. Without it, a Json that isn't const would pick this
    // constructor over the reading one.
    explicit RecordFields(engine::Json& into, std::nullptr_t) : into_(&into) {}

    // Members with the value `none` aren't written. When reading, a missing member gets this value.
    template <class Key, class T>
    RecordFields& operator()(Key key, T& member, T none = T()) {
        return Field(int(key), member, none, false);
    }
    template <class Key, class T>
    RecordFields& Always(Key key, T& member) {
        return Field(int(key), member, T(), true);
    }

private:
    template <class T>
    RecordFields& Field(int key, T& member, const T& none, bool always) {
        auto const name = std::to_string(key);
        if (from_) {
            // A missing member is left as it is and `none` isn't used, so the record's own initial
            // value must equal the `none` in its Fields().
            if (auto* value = from_->Find(name)) Take(*value, member);
        } else if (always || !(member == none))
            into_->Set(name, Give(member));
        return *this;
    }

    static void Take(const engine::Json& j, int& v) { v = j.ToInt(); }
    static void Take(const engine::Json& j, bool& v) { v = j.ToInt() == 1; }
    static void Take(const engine::Json& j, float& v) { v = TakeDecimal(j); }
    static void Take(const engine::Json& j, std::string& v) { v = j.ToText(); }
    template <class T>
    static void Take(const engine::Json& j, std::optional<T>& v) {
        // The value exists before it's read, so a stored empty list gives a filled optional,
        // unlike a missing key.
        v = T();
        Take(j, *v);
    }
    template <class T>
    static void Take(const engine::Json& j, std::vector<T>& v) {
        v.clear();
        for (auto& item : j.Items()) {
            // A separate object also works for vector<bool>, whose elements can't be bound to
            // bool&. If reading it throws, the items before it stay in the list.
            T one{};
            Take(item, one);
            v.push_back(std::move(one));
        }
    }
    static void Take(const engine::Json& j, std::map<int, int>& v);
    template <class T>
    static void Take(const engine::Json& j, T& v) {
        // 255 is the highest value that an enum based on std::uint8_t can hold.
        if constexpr (std::is_enum_v<T>)
            v = T(j.ToIntWithin(0, 255));
        else {
            RecordFields f(j);
            Fields(f, v);
        }
    }
    static float TakeDecimal(const engine::Json&);  // accepts "0,5", which some devices have written

    static engine::Json Give(int v) { return v; }
    static engine::Json Give(bool v) { return int(v); }
    static engine::Json Give(float v);
    static engine::Json Give(std::string& v) { return v; }
    template <class T>
    static engine::Json Give(std::optional<T>& v) {
        return v ? Give(*v) : engine::Json();
    }
    template <class T>
    static engine::Json Give(std::vector<T>& v) {
        engine::Json::Array all;
        // vector<bool> hands out temporary proxies, which auto& can't bind to.
        if constexpr (std::is_same_v<T, bool>)
            for (bool item : v) all.push_back(int(item));
        else
            for (auto& item : v) all.push_back(Give(item));
        return all;
    }
    static engine::Json Give(std::map<int, int>& v);
    template <class T>
    static engine::Json Give(T& v) {
        if constexpr (std::is_enum_v<T>)
            return int(v);
        else {
            // Starting with an empty object, a record with nothing but defaults becomes {}.
            auto json = engine::Json::EmptyObject();
            RecordFields f(json, nullptr);
            Fields(f, v);
            return json;
        }
    }
    template <class T>
    friend engine::Json WriteRecords(const std::vector<T>&);
    template <class T>
    friend void ReadRecord(const engine::Json&, T&);

    // The constructors set exactly one of the two. It points to the caller's Json, which must
    // outlive this object.
    const engine::Json* from_ = nullptr;
    engine::Json* into_ = nullptr;
};

template <class T>
engine::Json WriteRecords(const std::vector<T>& records) {
    return RecordFields::Give(const_cast<std::vector<T>&>(records));  // Give() only reads
}
template <class T>
void ReadRecord(const engine::Json& json, T& record) {
    RecordFields::Take(json, record);
}
}  // namespace battle
