// Regular expressions with named groups, for UTF-8. Positions are in bytes.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Pattern {
    struct Compiled;

public:
    class Match {
    public:
        std::size_t Start(int group = 0) const { return spans_[std::size_t(group)].first; }
        std::size_t End(int group = 0) const { return spans_[std::size_t(group)].second; }
        bool Has(int group) const {
            return std::size_t(group) < spans_.size() && Start(group) != std::string_view::npos;
        }
        std::string_view operator[](int group) const {  // empty if the group didn't match
            return Has(group) ? text_.substr(Start(group), End(group) - Start(group)) : std::string_view();
        }
        std::string_view operator[](std::string_view name) const;
        bool Has(std::string_view name) const;

    private:
        friend class Pattern;
        std::string_view text_;
        std::vector<std::pair<std::size_t, std::size_t>> spans_;
        std::shared_ptr<const Compiled> pattern_;
    };

    explicit Pattern(std::string_view expression, bool ignoreCase = false);  // throws std::invalid_argument

    // The text must outlive the match. If a text needs too many steps, nothing is found.
    std::optional<Match> Find(std::string_view text, std::size_t from = 0) const;
    std::vector<Match> FindAll(std::string_view text) const;
    bool Matches(std::string_view text) const { return Find(text).has_value(); }
    std::string Replace(std::string_view text, const std::function<std::string(const Match&)>& by) const;
    // `by` is inserted as it is, without group references
    std::string Replace(std::string_view text, std::string_view by) const;

private:
    std::shared_ptr<const Compiled> compiled_;
};
}  // namespace engine
