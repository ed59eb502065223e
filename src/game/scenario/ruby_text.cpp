/*
 * Turns dot tags into one reading tag for each character, and strips reading tags from a text.
 * Both walk through the text once and copy what isn't a complete tag. RemoveRubyTag doesn't know
 * dot tags, so a text that may have them must go through ReplaceDotTagToRubyTag first.
 */
#include "game/scenario/ruby_text.h"

namespace quivel::RubyText {
static constexpr std::string_view Begin = "[rub<", Middle = ">]", End = "[/rub]", DotBegin = "[dot]", DotEnd = "[/dot]";

std::string ReplaceDotTagToRubyTag(std::string_view text) {
    std::string all;
    for (std::size_t at = 0; at < text.size();) {
        auto const begin = text.find(DotBegin, at);
        // At least one character. Marks with a line break between them stay as they are.
        auto const end = begin == text.npos ? text.npos : text.find(DotEnd, begin + DotBegin.size() + 1);
        if (end == text.npos) return all.append(text.substr(at));
        auto const dotted = text.substr(begin + DotBegin.size(), end - begin - DotBegin.size());
        if (dotted.find('\n') != dotted.npos) {
            // Only the opening mark is copied, so that a later pair is still found: in
            // "[dot]a\n[dot]b[/dot]" the b gets its dot.
            all.append(text.substr(at, begin + DotBegin.size() - at));
            at = begin + DotBegin.size();
            continue;
        }
        all.append(text.substr(at, begin - at));
        for (std::size_t i = 0, next; i < dotted.size(); i = next) {
            // In UTF-8, bytes of the form 10xxxxxx continue a character. "消え" has six bytes and
            // gives two tags, not six.
            next = i + 1;
            while (next < dotted.size() && (static_cast<unsigned char>(dotted[next]) & 0xC0) == 0x80) ++next;
            all.append(Begin).append("・").append(Middle).append(dotted.substr(i, next - i)).append(End);
        }
        at = end + DotEnd.size();
    }
    return all;
}
std::string RemoveRubyTag(std::string_view text) {
    std::string all;
    for (std::size_t at = 0; at < text.size();) {
        if (text.substr(at, End.size()) == End) {
            at += End.size();
            continue;
        }
        // An opening mark without a ">]" after it stays in the text.
        auto const end = text.substr(at, Begin.size()) == Begin ? text.find(Middle, at) : text.npos;
        if (end != text.npos)
            at = end + Middle.size();
        else
            all += text[at++];
    }
    return all;
}
}  // namespace quivel::RubyText
