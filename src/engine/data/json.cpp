/*
 * Reads JSON and MessagePack into a tree of Json values, converts between value types and writes
 * the tree out again. Reading takes the library's events one by one and attaches each value to the
 * innermost open container, so no second tree is built. Writing does build one: the library's own
 * value, which it then prints. An object is a vector of members in order of arrival, and large
 * ones also have a hash index of positions. Whatever changes the positions of members must bring
 * that index up to date through Enter.
 */
#include "json.h"

#include <charconv>
#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "numbers.h"

namespace engine {
namespace {
constexpr std::size_t deepest = 200;
// Smaller objects have no slots, and Place compares their keys one after another.
constexpr std::size_t indexedFrom = 16;

// Builds the tree while it reads.
struct Builder : nlohmann::json_sax<nlohmann::ordered_json> {
    Json root;
    // The containers around the current value, outermost first. The pointers stay valid because
    // only the innermost one grows, and nothing inside it is open at that time.
    std::vector<Json*> open;
    std::string name, error;

    // The pointer returned isn't null, so as a bool it tells the parser to go on. If a key occurs
    // twice, Set keeps the first place and the last value.
    Json* Put(Json value) {
        if (open.empty()) return &(root = std::move(value));
        return &(open.back()->IsArray() ? open.back()->Add(std::move(value))
                                        : open.back()->Set(name, std::move(value)));
    }
    bool Open(Json value) {
        // Returning false stops the parser. Level 200 still opens, level 201 doesn't.
        if (open.size() >= deepest) return error = "nested too deep", false;
        open.push_back(Put(std::move(value)));
        return true;
    }
    bool null() override { return Put({}); }
    bool boolean(bool value) override { return Put(value); }
    bool number_integer(std::int64_t value) override { return Put(value); }
    bool number_unsigned(std::uint64_t value) override {
        // Values above the signed range become doubles and lose their last digits, instead of
        // turning negative.
        return Put(value <= INT64_MAX ? Json(std::int64_t(value)) : Json(double(value)));
    }
    bool number_float(double value, const std::string&) override { return Put(value); }
    bool string(std::string& value) override { return Put(std::move(value)); }
    bool binary(nlohmann::json::binary_t& value) override { return Put(std::string(value.begin(), value.end())); }
    bool start_object(std::size_t) override { return Open(Json::EmptyObject()); }
    // Kept until the value arrives. A nested object may overwrite it, because Open has already
    // stored that object under its own key.
    bool key(std::string& value) override { return name = std::move(value), true; }
    bool end_object() override { return open.pop_back(), true; }
    bool start_array(std::size_t) override { return Open(Json::EmptyArray()); }
    bool end_array() override { return open.pop_back(), true; }
    bool parse_error(std::size_t, const std::string&, const nlohmann::detail::exception& e) override {
        // The rest of the message quotes the input, which must not get into logs.
        std::string_view const why = e.what();
        return error = why.substr(0, why.find("; last read")), false;
    }
};

Json Read(std::string_view bytes, nlohmann::ordered_json::input_format_t format) {
    Builder builder;
    // Also the parser's strict flag: "1 2" is an error as text, while bytes after a MessagePack
    // value are ignored.
    bool const text = format == nlohmann::ordered_json::input_format_t::json;
    if (!nlohmann::ordered_json::sax_parse(bytes.begin(), bytes.end(), &builder, format, text))
        throw JsonError(builder.error);
    // Without the move, returning a member of a local variable would copy the whole tree.
    return std::move(builder.root);
}

// Copies the value and everything below it, one call per level. The depth limit covers only trees
// that were read, not those built with Set and Add.
nlohmann::ordered_json ToLibrary(const Json& from) {
    if (from.IsObject()) {
        nlohmann::ordered_json::object_t object;
        using Members = std::vector<nlohmann::ordered_json::object_t::value_type>;
        object.reserve(from.Size());
        for (auto& m : from.Members())
            object.Members::emplace_back(m.key, ToLibrary(m.value));  // skips the search for equal keys
        return object;
    }
    if (from.IsArray()) {
        auto array = nlohmann::ordered_json::array();
        for (auto& item : from.Items()) array.push_back(ToLibrary(item));
        return array;
    }
    if (from.IsText()) return from.ToText();
    if (from.IsBool()) return from.ToBool();
    // Must come before IsNumber, which is also true for integers: as a double, a large one would
    // lose digits.
    if (from.IsInt()) return from.ToLong();
    if (from.IsNumber()) return from.ToDouble();
    return nullptr;
}

// The whole text must be one number: " +12 " gives 12, but "12a" and "" give none. The plus sign
// is removed first because from_chars doesn't accept it.
template <class T>
std::optional<T> NumberIn(std::string_view text) {
    while (!text.empty() && (text.front() == ' ' || text.front() == '+')) text.remove_prefix(1);
    while (!text.empty() && text.back() == ' ') text.remove_suffix(1);
    T value{};
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return value;
}

void LogNoNumber(const Json& value) { LogError("JSON: no number: " + value.Dump().substr(0, 60)); }
}  // namespace

Json Json::EmptyObject() {
    Json json;
    json.value_ = Object();
    return json;
}

Json Json::Parse(std::string_view text) { return Read(text, nlohmann::ordered_json::input_format_t::json); }
Json Json::FromMessagePack(std::string_view bytes) {
    return Read(bytes, nlohmann::ordered_json::input_format_t::msgpack);
}
std::optional<Json> Json::TryParse(std::string_view text) {
    try {
        return Parse(text);
    } catch (const JsonError&) { return {}; }
}
std::string Json::Dump(int indent) const {
    // Bytes that aren't valid UTF-8 are replaced in the output. By default the library would
    // throw, and texts from MessagePack can hold any bytes.
    return ToLibrary(*this).dump(indent, ' ', false, nlohmann::ordered_json::error_handler_t::replace);
}
std::string Json::ToMessagePack() const {
    std::string bytes;
    nlohmann::ordered_json::to_msgpack(ToLibrary(*this), bytes);
    return bytes;
}

// ---- values

std::int64_t Json::ToLong() const {
    if (auto* whole = std::get_if<std::int64_t>(&value_)) return *whole;
    if (auto* real = std::get_if<double>(&value_)) return ToWhole<std::int64_t>(*real);
    if (auto* flag = std::get_if<bool>(&value_)) return *flag;
    if (auto* text = std::get_if<std::string>(&value_)) {
        // Tried as an integer first, because "9007199254740993" would be rounded as a double.
        // "2.9" fails here, since ".9" is left over, and gives 2 by the next line.
        if (auto whole = NumberIn<std::int64_t>(*text)) return *whole;
        if (auto real = NumberIn<double>(*text)) return ToWhole<std::int64_t>(*real);
    }
    return LogNoNumber(*this), 0;
}

int Json::ToInt() const {
    auto const value = ToLong();
    // The cast wraps, so a value that doesn't fit comes back different: 4294967297 becomes 1, and
    // the result is 0 with a line in the log.
    if (value == int(value)) return int(value);
    return LogNoNumber(*this), 0;
}
// Stricter than ToInt: booleans and doubles are refused, even a double without a fraction, and so
// is the text "3.0". The range is checked in 64 bits, before the value is narrowed.
int Json::ToIntWithin(int least, int most) const {
    auto const* const text = std::get_if<std::string>(&value_);
    auto const whole = text      ? NumberIn<std::int64_t>(*text)
                       : IsInt() ? std::optional(std::get<std::int64_t>(value_))
                                 : std::nullopt;
    if (!whole || *whole < least || *whole > most)
        throw JsonError("not a number from " + std::to_string(least) + " to " + std::to_string(most) + ": " +
                        Dump().substr(0, 40));
    return int(*whole);
}

double Json::ToDouble() const {
    if (auto* real = std::get_if<double>(&value_)) return *real;
    // Read here so that "2.5" keeps its fraction. ToLong handles the rest: integers, booleans and
    // the log line for values without a number.
    if (auto* text = std::get_if<std::string>(&value_))
        if (auto real = NumberIn<double>(*text)) return *real;
    return double(ToLong());
}

bool Json::ToBool() const {
    if (auto* flag = std::get_if<bool>(&value_)) return *flag;
    if (auto* text = std::get_if<std::string>(&value_)) {
        if (*text == "true" || *text == "True") return true;
        if (*text == "false" || *text == "False" || text->empty()) return false;
    }
    // The text "1" is true by this path. Null and texts such as "yes" are logged and give false.
    return ToDouble() != 0;
}

std::string Json::ToText() const {
    if (auto* text = std::get_if<std::string>(&value_)) return *text;
    return IsNull() ? "" : Dump();
}

// ---- arrays and objects

std::size_t Json::Size() const { return IsArray() ? Items().size() : Members().size(); }
std::span<const Json> Json::Items() const {
    auto* items = std::get_if<Array>(&value_);
    return items ? std::span<const Json>(*items) : std::span<const Json>();
}
std::span<const Json::Member> Json::Members() const {
    auto* object = std::get_if<Object>(&value_);
    return object ? std::span<const Member>(object->members) : std::span<const Member>();
}

// In an object, the index counts members in their order. A negative int arrives here as a huge
// index and throws.
const Json& Json::operator[](std::size_t index) const {
    if (auto const items = Items(); index < items.size()) return items[index];
    if (auto const members = Members(); index < members.size()) return members[index].value;
    throw std::out_of_range("JSON: no item " + std::to_string(index));
}
const Json& Json::operator[](std::string_view key) const {
    if (auto* found = Find(key)) return *found;
    throw std::out_of_range("JSON: no member \"" + std::string(key) + "\"");
}
// The pointer is valid only until the object changes: a new member may move all the others.
const Json* Json::Find(std::string_view key) const {
    auto* object = std::get_if<Object>(&value_);
    if (!object) return nullptr;
    auto const place = object->Place(key);
    return place < object->members.size() ? &object->members[place].value : nullptr;
}

// Only a missing key gives `none`. A member that is null counts as present, so here it gives 0 and
// a line in the log.
int Json::Get(std::string_view key, int none) const { return Has(key) ? (*this)[key].ToInt() : none; }
std::int64_t Json::Get(std::string_view key, std::int64_t none) const {
    return Has(key) ? (*this)[key].ToLong() : none;
}
double Json::Get(std::string_view key, double none) const { return Has(key) ? (*this)[key].ToDouble() : none; }
bool Json::Get(std::string_view key, bool none) const { return Has(key) ? (*this)[key].ToBool() : none; }
std::string Json::Get(std::string_view key, const char* none) const { return Has(key) ? (*this)[key].ToText() : none; }

// Throws std::bad_variant_access if this is neither null nor an object. The reference returned
// lasts until members are next added or removed.
Json& Json::Set(std::string_view key, Json value) {
    if (IsNull()) value_ = Object();
    auto& object = std::get<Object>(value_);
    auto const place = object.Place(key);
    if (place < object.members.size()) return object.members[place].value = std::move(value);
    object.members.push_back({std::string(key), std::move(value)});
    // For a new key, Place returned the old size, which is now the index of the new member. Enter
    // reads the key there, so the member must be added first.
    object.Enter(place);
    return object.members.back().value;
}
Json& Json::Add(Json value) {
    if (IsNull()) value_ = Array();
    return std::get<Array>(value_).emplace_back(std::move(value));
}
bool Json::Remove(std::string_view key) {
    auto* object = std::get_if<Object>(&value_);
    if (!object || !Has(key)) return false;
    object->members.erase(object->members.begin() + std::ptrdiff_t(object->Place(key)));
    // Later members have moved down by one, so the stored positions are wrong. With no slots,
    // Enter indexes all members again, or leaves the index empty if fewer than 16 remain.
    object->slots.clear();
    if (!object->members.empty()) object->Enter(object->members.size() - 1);
    return true;
}

Json::Object::Object() = default;
Json::Object::Object(const Object&) = default;
Json::Object::Object(Object&&) noexcept = default;
Json::Object& Json::Object::operator=(const Object&) = default;
Json::Object& Json::Object::operator=(Object&&) noexcept = default;
Json::Object::~Object() = default;
// Returns the number of members if the key is missing.
std::size_t Json::Object::Place(std::string_view key) const {
    if (slots.empty()) {
        std::size_t place = 0;
        while (place < members.size() && members[place].key != key) ++place;
        return place;
    }
    // Starts at the key's hash and steps on past other keys. The mask works because the number of
    // slots is a power of two, and the search ends because Enter keeps at least half of them free.
    for (auto slot = std::hash<std::string_view>()(key);; ++slot) {
        auto const found = slots[slot & (slots.size() - 1)];
        if (!found) return members.size();
        if (members[found - 1].key == key) return found - 1;
    }
}

void Json::Object::Enter(std::size_t place) {
    if (members.size() < indexedFrom) return;
    std::size_t from = place;
    if (slots.size() < members.size() * 2) {  // it must grow, so index all members again
        // Member 16 creates 64 slots, which last up to 32 members. Member 33 makes it 256.
        slots.assign(std::bit_ceil(members.size() * 4), 0);
        from = 0;
    }
    for (; from < members.size(); ++from) {
        auto slot = std::hash<std::string_view>()(members[from].key);
        while (slots[slot & (slots.size() - 1)]) ++slot;
        slots[slot & (slots.size() - 1)] = std::uint32_t(from + 1);
    }
}

// Order counts: {"a":1,"b":2} differs from {"b":2,"a":1}. The slots are left out, since they only
// repeat what the members say.
bool Json::Object::operator==(const Object& other) const { return members == other.members; }
}  // namespace engine
