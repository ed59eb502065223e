// Small records as XML files, with one element for each field of the root element.
#pragma once
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace quivel {
struct XmlObject {
    const std::string* Find(std::string_view field) const;
    std::string name;
    std::vector<std::pair<std::string, std::string>> fields;
};

struct XmlUtil {
    struct Error : std::runtime_error {
        using std::runtime_error::runtime_error;
    };
    static std::optional<XmlObject> Parse(std::string_view text);  // none for an empty document
    // also throws Error if the file is missing
    static std::optional<XmlObject> Deserialize(const std::string& filename);
    static void Serialize(const std::string& filename, const XmlObject&);
};
}  // namespace quivel
