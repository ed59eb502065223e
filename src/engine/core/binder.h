// Each component lists its fields once, in Fields(). The engine uses the list to connect references by name, to read
// values from layouts, and to point references in a copied object to the copy:
//     void Fields(Binder& b) override { b("titleLabel", titleLabel); b("rows", rows, 3); b.Optional("icon", icon); }
#pragma once
#include <array>
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "ref.h"
#include "values.h"

namespace engine {
class GameObject;
class Component;
struct ComponentType;
template <class T>
const ComponentType& TypeOf();

// A reference field of any type.
struct ReferenceField {
    enum class Need : unsigned char {
        Required,  // an object with this name, or a stand-in
        Optional,  // stays null if there is none
        Template,  // an inactive object that code copies
        Asset      // a loaded asset, by path
    };
    std::string_view name;
    int index = -1;  // index in an array; -1: no array
    Need need = Need::Required;
    const ComponentType* type = nullptr;  // null: a GameObject or an asset
    const std::type_info* asset = nullptr;
    void* field = nullptr;
    Referable* (*get)(const void* field) = nullptr;
    void (*set)(void* field, Referable* to) = nullptr;  // to: a component of that type, an object or an asset
};

class Binder {
public:
    virtual ~Binder() = default;

    template <class T>
    void operator()(std::string_view name, Ref<T>& field) {
        Reference(Erase(name, -1, ReferenceField::Need::Required, field));
    }
    template <class T>
    void Optional(std::string_view name, Ref<T>& field) {
        Reference(Erase(name, -1, ReferenceField::Need::Optional, field));
    }
    template <class T>
    void Template(std::string_view name, Ref<T>& field) {
        Reference(Erase(name, -1, ReferenceField::Need::Template, field));
    }
    template <class T>
    void operator()(std::string_view name, std::vector<Ref<T>>& fields, int count) {
        count = Count(name, count);
        if (int(fields.size()) < count) fields.resize(std::size_t(count));
        for (int i = 0; i < int(fields.size()); ++i)
            Reference(Erase(name, i, ReferenceField::Need::Required, fields[std::size_t(i)]));
    }

    template <class T, std::size_t N>
    void operator()(std::string_view name, std::array<Ref<T>, N>& fields) {
        for (std::size_t i = 0; i < N; ++i) Reference(Erase(name, int(i), ReferenceField::Need::Required, fields[i]));
    }

    virtual void operator()(std::string_view /*name*/, int&) {}
    virtual void operator()(std::string_view /*name*/, float&) {}
    virtual void operator()(std::string_view /*name*/, bool&) {}
    virtual void operator()(std::string_view /*name*/, std::string&) {}
    virtual void operator()(std::string_view /*name*/, Color&) {}
    virtual void operator()(std::string_view /*name*/, Vec2&) {}
    virtual void operator()(std::string_view /*name*/, Vec3&) {}
    // Enumerations are stored by name. The names are in the order of the values.
    template <class E>
    requires std::is_enum_v<E>
    void operator()(std::string_view name, E& field, std::initializer_list<std::string_view> names) {
        int value = int(field);
        Choice(name, value, names);
        field = E(value);
    }

protected:
    virtual void Reference(const ReferenceField&) = 0;
    virtual int Count(std::string_view /*name*/, int least) { return least; }
    virtual void Choice(std::string_view, int&, std::initializer_list<std::string_view>) {}

private:
    template <class T>
    static ReferenceField Erase(std::string_view name, int index, ReferenceField::Need need, Ref<T>& field) {
        ReferenceField f{name, index, need, nullptr, nullptr, &field, nullptr, nullptr};
        if constexpr (std::derived_from<T, Component>) {
            f.type = &TypeOf<T>();
        } else if constexpr (!std::is_same_v<T, GameObject>) {
            f.need = ReferenceField::Need::Asset;
            f.asset = &typeid(T);
        }
        f.get = [](const void* field) -> Referable* { return static_cast<const Ref<T>*>(field)->Get(); };
        f.set = [](void* field, Referable* to) { *static_cast<Ref<T>*>(field) = static_cast<T*>(to); };
        return f;
    }
};
}  // namespace engine
