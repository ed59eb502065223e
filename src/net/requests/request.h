// Most requests differ only in path, parameters and answer. Each is one constant with the request's name. Call it with
// the parameters to get a task, and send that:
//     inline constexpr Request<void(std::string)> NameUpdateTask{ApiType::NameUpdate, {"name"}};
//     StartRoutine(NetworkManager::Connect(NameUpdateTask("Maelin")));
// If the answer matters, add a function. It gets the answer's data and the parameters; what it returns is stored in the
// task. With the answer type void it updates the game's state instead.
//     int ReadEmptyDeck(const engine::Json& data, const Format&);
//     inline constexpr Request<int(Format)> EmptyDeckInfoTask{ApiType::EmptyDeckInfo, {"deck_format"}, ReadEmptyDeck};
//     auto task = EmptyDeckInfoTask(format);  …  task->answer
// If this function throws, the answer counts as broken. So it must read everything before it changes anything. Put many
// parameters into a struct with a function Write(NetworkTask&).
#pragma once
#include <array>
#include <concepts>
#include <type_traits>

#include "game/player/server_format.h"
#include "net/requests/base_task.h"

namespace quivel {
template <class Answer>
class AnsweredTask : public BaseTask {
public:
    using BaseTask::BaseTask;
    std::function<Answer(const engine::Json& data)> read;
    Answer answer{};

protected:
    void Read(const engine::Json& data) override {
        if (read) answer = read(data);
    }
};
template <>
class AnsweredTask<void> : public BaseTask {
public:
    using BaseTask::BaseTask;
    std::function<void(const engine::Json& data)> read;

protected:
    void Read(const engine::Json& data) override {
        if (read) read(data);
    }
};

template <class T>
void SetParameter(NetworkTask& task, std::string_view key, const T& value) {
    if constexpr (requires { value.Write(task); })
        value.Write(task);
    else if constexpr (std::same_as<T, Format>)
        task.SetNumber(key, FormatConvertApi(value));
    else if constexpr (std::same_as<T, bool>)
        task.SetFlag(key, value);
    else if constexpr (std::integral<T> || std::is_enum_v<T>)
        task.SetNumber(key, static_cast<std::int64_t>(value));
    else if constexpr (std::convertible_to<const T&, std::string_view>)
        task.SetText(key, value);
    else if constexpr (std::convertible_to<const T&, std::span<const int>>)
        task.SetNumbers(key, value);
    else if constexpr (std::convertible_to<const T&, std::span<const std::string>>)
        task.SetTexts(key, value);
    else
        task.SetJson(key, value);
}

template <class Signature>
struct Request;
template <class Answer, class... Parameters>
struct Request<Answer(Parameters...)> {
    using Task = AnsweredTask<Answer>;
    ApiType::Type type;
    std::array<std::string_view, sizeof...(Parameters)> keys{};
    Answer (*read)(const engine::Json& data, const Parameters&...) = nullptr;
    RequestTraits traits{};

    std::shared_ptr<Task> operator()(const Parameters&... values) const { return At(type, values...); }
    // The same request with another path: for the tutorial, a room or another format.
    std::shared_ptr<Task> At(ApiType::Type path, const Parameters&... values) const {
        auto task = std::make_shared<Task>(path, traits);
        [[maybe_unused]] std::size_t i = 0;
        (SetParameter(*task, keys[i++], values), ...);
        if (read) task->read = [read = read, values...](const engine::Json& data) { return read(data, values...); };
        return task;
    }
};

// For purchases in shops, crafted cards, and rewards of the story, practice and campaigns; see RequestTraits.
inline constexpr RequestTraits spending{.isTitleOnTimeOut = true};
}  // namespace quivel
