/*
 * Converts between XML text and a flat record: a root element whose children each hold only text.
 * Parse drives a Reader, whose methods each take something off the front of the unread text, and
 * copies names and values into an XmlObject. Serialize goes the other way, using the same entity
 * table for escaping. Malformed text and file errors are reported by throwing XmlUtil::Error.
 */
#include "framework/util/xml_util.h"

#include <unicode/utf8.h>

#include <algorithm>

#include "engine/core/files.h"
#include "framework/data/numbers.h"

namespace quivel {
namespace {
struct Entity {
    std::string_view name, text;
};
// Reference looks entities up by name and Serialize by text. Serialize compares a single char, so
// each text has to be one byte long.
constexpr Entity entities[] = {{"&amp;", "&"}, {"&lt;", "<"}, {"&gt;", ">"}, {"&quot;", "\""}, {"&apos;", "'"}};

// text is the part not read yet. It is a view, so the caller's string must stay alive while the
// Reader works.
struct Reader {
    std::string_view text;

    // Leaves the text alone if it doesn't match, so calls can be chained as tests.
    bool Skip(std::string_view what) {
        if (!text.starts_with(what)) return false;
        text.remove_prefix(what.size());
        return true;
    }
    // Returns what comes before `end` and removes both: with "-->", "a-->b" gives "a" and leaves
    // "b".
    std::string_view Until(std::string_view end) {
        auto const at = text.find(end);
        if (at == text.npos) throw XmlUtil::Error("the XML text ends too soon");
        auto const piece = text.substr(0, at);
        text.remove_prefix(at + end.size());
        return piece;
    }
    void SkipBetween() {  // white space, comments, declarations
        for (;;) {
            // With only white space left, find_first_not_of returns npos, for which substr would
            // throw; min turns it into an empty rest.
            text = text.substr(std::min(text.find_first_not_of(" \t\r\n"), text.size()));
            if (Skip("<!--"))
                Until("-->");
            else if (Skip("<?"))
                Until("?>");
            else if (Skip("<!DOCTYPE"))
                Until(">");
            else
                return;
        }
    }
    // "<name …>" or "<name …/>"
    std::string Open(bool& isEmpty) {
        if (!Skip("<")) throw XmlUtil::Error("an XML element is missing");
        auto tag = Until(">");
        isEmpty = tag.ends_with('/');
        if (isEmpty) tag.remove_suffix(1);
        // Attributes are dropped, since the name ends at the first white space: <a b="1"/> gives
        // "a" with isEmpty set. After an empty element the caller must read neither content nor an
        // end tag.
        return std::string(tag.substr(0, tag.find_first_of(" \t\r\n")));
    }
    void Close(std::string_view name) {
        if (!Skip("</") || Trim(Until(">")) != name)
            throw XmlUtil::Error("the end of " + std::string(name) + " is missing");
    }
    std::string Content() {
        std::string out;
        for (;;) {
            // CDATA also starts with '<', so it has to be tested before the check that ends the
            // value. Any other '<' is left for Close, which throws if a child element or a comment
            // stands there. White space in a value is kept.
            if (Skip("<![CDATA["))
                out += Until("]]>");
            else if (text.empty() || text[0] == '<')
                return out;
            else if (text[0] == '&')
                out += Reference();
            else
                out += text[0], text.remove_prefix(1);
        }
    }
    std::string Reference() {
        for (auto& entity : entities)
            if (Skip(entity.name)) return std::string(entity.text);
        auto const name = Until(";");
        std::uint32_t code = 0;
        int const base = name.starts_with("&#x") ? 16 : 10;
        // For "&#x41" the digits are "41" in base 16, which gives "A". min keeps substr within a
        // name as short as "&". Empty digits make from_chars fail, and comparing `end` catches
        // leftovers as in "&#12x".
        auto const digits = name.substr(std::min<std::size_t>(name.size(), base == 16 ? 3 : 2));
        auto const [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), code, base);
        if (!name.starts_with("&#") || error != std::errc() || end != digits.data() + digits.size() || code > 0x10FFFF)
            throw XmlUtil::Error("unknown in XML: " + std::string(name));
        // The macro checks no bounds. The limit of 0x10FFFF above ensures that four bytes,
        // U8_MAX_LENGTH, are enough.
        char bytes[U8_MAX_LENGTH];
        std::int32_t length = 0;
        U8_APPEND_UNSAFE(bytes, length, code);
        return std::string(bytes, static_cast<std::size_t>(length));
    }
};
}  // namespace

// The first of several equal names wins. The pointer leads into fields and is no longer valid once
// these are changed or destroyed.
const std::string* XmlObject::Find(std::string_view field) const {
    for (auto& [known, value] : fields)
        if (known == field) return &value;
    return nullptr;
}

std::optional<XmlObject> XmlUtil::Parse(std::string_view text) {
    Reader reader{text};
    // The byte order mark isn't white space, so SkipBetween would stop at it.
    reader.Skip("\xEF\xBB\xBF");
    reader.SkipBetween();
    if (reader.text.empty()) return {};
    XmlObject object;
    bool isEmpty = false;
    object.name = reader.Open(isEmpty);
    if (isEmpty) return object;
    // If the text ends before the root is closed, Open finds no "<" and throws, so the loop can't
    // run forever. Anything after the root's end tag is ignored.
    for (reader.SkipBetween(); !reader.text.starts_with("</"); reader.SkipBetween()) {
        auto name = reader.Open(isEmpty);
        auto value = isEmpty ? std::string() : reader.Content();
        if (!isEmpty) reader.Close(name);
        object.fields.emplace_back(std::move(name), std::move(value));
    }
    reader.Close(object.name);
    return object;
}

std::optional<XmlObject> XmlUtil::Deserialize(const std::string& filename) {
    auto const text = engine::ReadFile(filename);
    if (!text) throw Error(filename + " can't be read");
    return Parse(*text);
}

// Only values are escaped, so the names have to be valid element names already. A value "a<b" is
// written as "a&lt;b", and Reference turns it back. The whole text is built before the file is
// touched.
void XmlUtil::Serialize(const std::string& filename, const XmlObject& object) {
    std::string text = "<?xml version=\"1.0\" encoding=\"utf-8\"?>\n<" + object.name + ">\n";
    for (auto& [name, value] : object.fields) {
        text += "  <" + name + ">";
        for (char c : value) {
            auto const* const entity =
                std::find_if(std::begin(entities), std::end(entities), [&](auto& e) { return e.text[0] == c; });
            if (entity == std::end(entities))
                text += c;
            else
                text += entity->name;
        }
        text += "</" + name + ">\n";
    }
    if (!engine::ReplaceFile(filename, text + "</" + object.name + ">\n")) throw Error(filename + " can't be written");
}
}  // namespace quivel
