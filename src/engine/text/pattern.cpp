// Compiles expressions with PCRE2 and finds or replaces their matches in UTF-8 text. The
// constructor builds a shared Compiled, Find runs it and copies the spans into a Match, and
// FindAll and Replace build on Find. A Match shares the compiled code, because group names are
// looked up there, so it can outlive its Pattern. The width must be defined before pcre2.h, which
// picks its functions by it.
#define PCRE2_CODE_UNIT_WIDTH 8
#include "pattern.h"

#include <pcre2.h>

#include <stdexcept>

#include "engine/core/log.h"

namespace engine {
struct Pattern::Compiled {
    std::unique_ptr<pcre2_code, decltype(&pcre2_code_free)> code{nullptr, pcre2_code_free};
    int Group(std::string_view name) const {
        // The temporary string adds the final zero that PCRE2 needs, and lives until the call
        // returns. An unknown name gives a negative number.
        return pcre2_substring_number_from_name(code.get(), PCRE2_SPTR(std::string(name).c_str()));
    }
};

Pattern::Pattern(std::string_view expression, bool ignoreCase) {
    int error = 0;
    std::size_t at = 0;
    auto compiled = std::make_shared<Compiled>();
    compiled->code.reset(pcre2_compile(
        PCRE2_SPTR(expression.data()), expression.size(),
        PCRE2_UTF | PCRE2_UCP | PCRE2_MATCH_INVALID_UTF | (ignoreCase ? PCRE2_CASELESS : 0u), &error, &at, nullptr));
    if (!compiled->code) {
        PCRE2_UCHAR message[256] = {};
        pcre2_get_error_message(error, message, sizeof message);
        throw std::invalid_argument("pattern \"" + std::string(expression) + "\", place " + std::to_string(at) + ": " +
                                    reinterpret_cast<char*>(message));
    }
    // The result isn't needed: without JIT code, pcre2_match interprets the pattern.
    pcre2_jit_compile(compiled->code.get(), PCRE2_JIT_COMPLETE);
    compiled_ = std::move(compiled);
}

std::optional<Pattern::Match> Pattern::Find(std::string_view text, std::size_t from) const {
    std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)> const data(
        pcre2_match_data_create_from_pattern(compiled_->code.get(), nullptr), pcre2_match_data_free);
    int const count = pcre2_match(compiled_->code.get(), PCRE2_SPTR(text.data() ? text.data() : ""), text.size(), from,
                                  0, data.get(), nullptr);
    if (count < 0) {
        if (count != PCRE2_ERROR_NOMATCH)
            LogWarning("a pattern gave up on a text of " + std::to_string(text.size()) + " bytes");
        return {};
    }
    Match match;
    match.text_ = text;
    match.pattern_ = compiled_;
    auto const* spans = pcre2_get_ovector_pointer(data.get());
    // `count` is one more than the highest group that matched. For (a)|(b)|(c) in "b" it is 3, so
    // group 3 is marked as unset here, and group 1 by PCRE2. PCRE2_UNSET equals npos, which Has
    // compares with.
    for (std::uint32_t i = 0, groups = pcre2_get_ovector_count(data.get()); i < groups; ++i)
        match.spans_.emplace_back(int(i) < count ? spans[2 * i] : PCRE2_UNSET,
                                  int(i) < count ? spans[2 * i + 1] : PCRE2_UNSET);
    return match;
}

std::vector<Pattern::Match> Pattern::FindAll(std::string_view text) const {
    std::vector<Match> all;
    // The end is also a valid place for an empty match: a* in "ba" matches at 0, 1 and 2.
    for (std::size_t from = 0; from <= text.size();) {
        auto match = Find(text, from);
        if (!match) break;
        from = match->End();
        if (match->End() == match->Start())  // after an empty match, continue at the next character
            do ++from;
            while (from < text.size() && (text[from] & 0xC0) == 0x80);
        all.push_back(std::move(*match));
    }
    return all;
}

std::string Pattern::Replace(std::string_view text, const std::function<std::string(const Match&)>& by) const {
    std::string result;
    std::size_t done = 0;
    for (auto& match : FindAll(text)) {
        // Copies the text between the previous match and this one, then the replacement.
        result.append(text, done, match.Start() - done).append(by(match));
        done = match.End();
    }
    return result.append(text.substr(done));
}

std::string Pattern::Replace(std::string_view text, std::string_view by) const {
    return Replace(text, [by](const Match&) { return std::string(by); });
}

bool Pattern::Match::Has(std::string_view name) const {
    int const group = pattern_->Group(name);
    return group >= 0 && Has(group);
}
std::string_view Pattern::Match::operator[](std::string_view name) const {
    int const group = pattern_->Group(name);
    // Only an unknown name throws. A known group that didn't match gives an empty view.
    if (group < 0) throw std::out_of_range("the pattern has no group " + std::string(name));
    return (*this)[group];
}
}  // namespace engine
