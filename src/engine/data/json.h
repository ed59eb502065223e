// Values from JSON texts and MessagePack data. Members keep their order.
#pragma once
#include <cstdint>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace engine {
struct JsonError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

class Json {
public:
    struct Member;
    using Array = std::vector<Json>;

    Json() = default;
    Json(std::nullptr_t) {}
    Json(bool value) : value_(value) {}
    template <class T>
    requires std::is_arithmetic_v<T> Json(T value) {
        if constexpr (std::is_integral_v<T>)
            value_ = std::int64_t(value);
        else
            value_ = double(value);
    }
    Json(std::string value) : value_(std::move(value)) {}
    Json(std::string_view value) : value_(std::string(value)) {}
    Json(const char* value) : value_(std::string(value)) {}
    Json(Array values) : value_(std::move(values)) {}
    template <class T>
    Json(const std::vector<T>& values) : value_(Array(values.begin(), values.end())) {}
    static Json EmptyArray() { return Array(); }
    static Json EmptyObject();

    // These read data from outside. They throw JsonError if it is invalid or nested more than 200 levels deep.
    static Json Parse(std::string_view text);
    static Json FromMessagePack(std::string_view bytes);  // reads the first value and ignores the rest
    static std::optional<Json> TryParse(std::string_view text);
    std::string Dump(int indent = -1) const;
    std::string ToMessagePack() const;

    bool IsNull() const { return value_.index() == 0; }
    bool IsBool() const { return std::holds_alternative<bool>(value_); }
    bool IsInt() const { return std::holds_alternative<std::int64_t>(value_); }
    bool IsNumber() const { return IsInt() || std::holds_alternative<double>(value_); }
    bool IsText() const { return std::holds_alternative<std::string>(value_); }
    bool IsArray() const { return std::holds_alternative<Array>(value_); }
    bool IsObject() const { return std::holds_alternative<Object>(value_); }

    // Numbers, booleans and texts with a number are converted. Anything else gives 0 and a line in the log, and so does
    // a number that is too large for ToInt.
    std::int64_t ToLong() const;
    int ToInt() const;
    double ToDouble() const;
    float ToFloat() const { return float(ToDouble()); }
    bool ToBool() const;
    std::string ToText() const;  // returns a text as it is, "" for null, anything else as JSON
    // For data from outside. Throws JsonError unless this is a whole number in the range, or a text with one.
    int ToIntWithin(int least, int most) const;

    // ---- arrays and objects
    std::size_t Size() const;                         // 0 for other values
    const Json& operator[](std::size_t index) const;  // these throw if it doesn't exist
    const Json& operator[](int index) const { return (*this)[std::size_t(index)]; }
    const Json& operator[](std::string_view key) const;
    const Json& operator[](const char* key) const { return (*this)[std::string_view(key)]; }
    const Json* Find(std::string_view key) const;  // null if there is none, or if this isn't an object
    bool Has(std::string_view key) const { return Find(key); }
    std::span<const Json> Items() const;      // empty if this isn't an array
    std::span<const Member> Members() const;  // empty if this isn't an object

    // Returns the value of a key, or `none` if it is missing.
    int Get(std::string_view key, int none) const;
    std::int64_t Get(std::string_view key, std::int64_t none) const;
    double Get(std::string_view key, double none) const;
    bool Get(std::string_view key, bool none) const;
    std::string Get(std::string_view key, const char* none) const;

    Json& Set(std::string_view key, Json value);  // turns null into an object; an existing key keeps its place
    Json& Add(Json value);                        // turns null into an array
    bool Remove(std::string_view key);
    friend bool operator==(const Json& a, const Json& b) { return a.value_ == b.value_; }

private:
    struct Object {  // defined in json.cpp, because Member is incomplete here
        Object();
        Object(const Object&);
        Object(Object&&) noexcept;
        Object& operator=(const Object&);
        Object& operator=(Object&&) noexcept;
        ~Object();
        std::vector<Member> members;
        std::vector<std::uint32_t> slots;  // index in members plus 1, by hash; only for large objects
        std::size_t Place(std::string_view key) const;
        void Enter(std::size_t place);
        bool operator==(const Object&) const;
    };
    std::variant<std::monostate, bool, std::int64_t, double, std::string, Array, Object> value_;
};

struct Json::Member {
    std::string key;
    Json value;
    bool operator==(const Member&) const = default;
};
}  // namespace engine
