/*
 * Translates between the client's formats and the server's numbers through one table, searched
 * from either side. All and None are handled outside it and don't survive a round trip: None goes
 * out as 1, which comes back as Rotation, and All goes out as 0, which comes back as None.
 */
#include "game/player/server_format.h"

#include <string>

#include "engine/core/log.h"

namespace quivel {
namespace {
struct Row {
    Format client;
    int server;
};
constexpr Row rows[] = {{Format::Rotation, 1},  {Format::Unlimited, 2},  {Format::PreRotation, 3},
                        {Format::Crossover, 4}, {Format::MyRotation, 5}, {Format::TwoPick, 10},
                        {Format::Sealed, 20},   {Format::Hof, 31},       {Format::Windfall, 33}};
void Warn(int format) { engine::LogWarning("不明なフォーマットが指定されています：" + std::to_string(format)); }
}  // namespace

int FormatConvertApi(Format format) {
    if (format == Format::All) return 0;
    if (format == Format::None) return 1;
    for (auto& row : rows)
        if (row.client == format) return row.server;
    Warn(int(format));
    return 1;
}

Format ParseApiFormat(int format) {
    if (format == 0) return Format::None;
    for (auto& row : rows)
        if (row.server == format) return row.client;
    Warn(format);
    return Format::None;
}
}  // namespace quivel
