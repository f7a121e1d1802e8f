#include "engine/draw/Sheets.h"

#include <zstd.h>

#include <algorithm>
#include <vector>

#include "engine/base/Log.h"
#include "engine/base/Resources.h"
#include "engine/draw/Cell.h"
#include "engine/draw/FreeSpace.h"
#include "engine/draw/Texture.h"

namespace Sheets {
namespace {

constexpr int Side = 1024;
constexpr int LargestShare = 4;  // Whatever would fill more than a quarter has a sheet of its own.
constexpr int RoundsKept = 4;

struct Sheet {
  std::shared_ptr<Texture> Pixels;
  FreeSpace Free;  // counted in the pixels of a cell's smallest size
  int Round = 0;   // in which a picture last came to it
};

std::vector<Sheet> sheets;
int round = 1;

FreeSpace Whole(const Texture& sheet) { return {sheet.Width() / Cell::Smallest, sheet.Height() / Cell::Smallest}; }

struct Spot {
  size_t Sheet;
  FreeSpace::Place At;
};

Spot Find(const Cell& cell) {
  const int width = cell.Width / Cell::Smallest, height = cell.Height / Cell::Smallest;
  for (size_t i = 0; i < sheets.size(); ++i)
    if (const auto at = sheets[i].Free.Find(width, height)) return {i, *at};
  const bool large = std::max(cell.Width, cell.Height) > Side || cell.Width * cell.Height > Side * Side / LargestShare;
  const auto sheet = large ? Texture::Sheet(cell.Width, cell.Height) : Texture::Sheet(Side, Side);
  sheets.push_back({sheet, Whole(*sheet)});
  return {sheets.size() - 1, *sheets.back().Free.Find(width, height)};
}

// The pixels stay valid until the next call.
const std::vector<uint32_t>& Unpack(const Source& source, const Cell& cell) {
  static const std::unique_ptr<ZSTD_DCtx, decltype(&ZSTD_freeDCtx)> unpacker(ZSTD_createDCtx(), ZSTD_freeDCtx);
  static std::vector<uint32_t> pixels;
  pixels.resize(cell.Pixels());
  const size_t size = pixels.size() * sizeof(uint32_t);
  const std::string packed = Resources::Part(source.File, source.From, source.Length).value_or("");
  if (ZSTD_decompressDCtx(unpacker.get(), pixels.data(), size, packed.data(), packed.size()) != size) {
    Log::Error("A picture in " + source.File + " is missing or damaged.");
    std::ranges::fill(pixels, 0);
  }
  return pixels;
}

}  // namespace

void Settle(Place& place, const Source& source, int width, int height) {
  if (place.Round == round) return;
  const Cell cell = Cell::Around(width, height);
  const auto [number, at] = Find(cell);
  sheets[number].Round = round;
  Texture& sheet = *sheets[number].Pixels;
  const int x = at.X * Cell::Smallest, y = at.Y * Cell::Smallest;
  sheet.Put(x, y, cell, Unpack(source, cell).data());

  const auto share = [&](int right, int down) {
    return Vec2(static_cast<float>(right) / static_cast<float>(sheet.Width()),
                static_cast<float>(down) / static_cast<float>(sheet.Height()));
  };
  place = {round, number, share(x + Cell::Border, y + Cell::Border), share(width, height)};
}

const std::shared_ptr<Texture>& Of(const Place& place) { return sheets[place.Sheet].Pixels; }

// New memory takes longer to get than to fill, so the common sheets stay, as many as the last few rounds needed.
void Empty() {
  std::erase_if(sheets, [](const Sheet& sheet) {
    return sheet.Round + RoundsKept <= round || sheet.Pixels->Width() != Side || sheet.Pixels->Height() != Side;
  });
  for (Sheet& sheet : sheets) sheet.Free = Whole(*sheet.Pixels);
  ++round;
}

}  // namespace Sheets
