/*
 * Packs pictures onto shared textures in two steps. `Settle` finds room and queues an arrival;
 * `Fill` then unpacks the queue in batches and uploads it, so it has to run before the pictures
 * are drawn. A place holds an index into `sheets`, which is good only within its round. `Empty`
 * removes sheets, forgets the queue and raises the round, so that every older place settles anew.
 */
#include "engine/draw/Sheets.h"

#include <zstd.h>

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/base/Log.h"
#include "engine/base/Parallel.h"
#include "engine/base/Resources.h"
#include "engine/draw/Cell.h"
#include "engine/draw/FreeSpace.h"
#include "engine/draw/Texture.h"

namespace Sheets {
namespace {

constexpr int Side = 1024;
constexpr int LargestShare = 4;  // Whatever would fill more than a quarter has a sheet of its own.
constexpr int RoundsKept = 4;
constexpr size_t MostAtOnce = 1 << 19;  // So many pixels are unpacked together, since they need memory meanwhile.

struct Sheet {
  std::shared_ptr<Texture> Pixels;
  int Largest;     // the largest size of the cells on it
  FreeSpace Free;  // counted in the pixels of a cell's smallest size
  int Round = 0;   // in which a picture last came to it
};

std::vector<Sheet> sheets;
// Counting begins at 1, so a new `Place` with round 0 hasn't settled.
int round = 1;

FreeSpace Whole(const Texture& sheet, int largest) {
  // A sheet's width is that of its largest size, so it is halved down to the smallest. With 2
  // halvings, 1024 pixels give 256 units.
  const int halvings = Cell::Sizes - 1 - largest;
  return {sheet.Width() >> halvings, sheet.Height() >> halvings};
}

struct Spot {
  size_t Sheet;
  FreeSpace::Place At;
};

Spot Find(const Cell& cell) {
  const int width = cell.Width / Cell::Smallest, height = cell.Height / Cell::Smallest;
  for (size_t i = 0; i < sheets.size(); ++i)
    if (sheets[i].Largest == cell.Largest)
      if (const auto at = sheets[i].Free.Find(width, height)) return {i, *at};
  const int right = cell.Width >> cell.Largest, down = cell.Height >> cell.Largest;
  // The limit is 262144 pixels: 512 by 512 still shares a sheet, 600 by 500 doesn't.
  const bool isLarge = std::max(right, down) > Side || right * down > Side * Side / LargestShare;
  const int sizes = Cell::Sizes - cell.Largest;
  const auto sheet = isLarge ? Texture::Sheet(right, down, sizes) : Texture::Sheet(Side, Side, sizes);
  sheets.push_back({sheet, cell.Largest, Whole(*sheet, cell.Largest)});
  // The new sheet is empty and no smaller than the cell, so a place is taken for granted.
  return {sheets.size() - 1, *sheets.back().Free.Find(width, height)};
}

// A picture that has its place, but no pixels there yet.
struct Arrival {
  Source From;
  Cell Size;
  size_t Sheet;
  int X, Y;
};

std::vector<Arrival> arrivals;

bool Unpack(const Arrival& picture, uint32_t* pixels) {
  // A zstd context serves one thread at a time, so each thread keeps its own.
  thread_local const std::unique_ptr<ZSTD_DCtx, decltype(&ZSTD_freeDCtx)> unpacker(ZSTD_createDCtx(), ZSTD_freeDCtx);
  const size_t size = picture.Size.Pixels() * sizeof(uint32_t);
  const Source& from = picture.From;
  const std::string packed = Resources::Part(from.File, from.From, from.Length).value_or("");
  if (ZSTD_decompressDCtx(unpacker.get(), pixels, size, packed.data(), packed.size()) == size) return true;
  // The buffer starts uninitialised and is uploaded even after a failure, so the picture is made
  // clear.
  std::fill_n(pixels, picture.Size.Pixels(), 0);
  return false;
}

void Fill(std::span<const Arrival> pictures) {
  // Sizes of 100 and 50 give 0, 100 and 150: each picture's start, then the total.
  std::vector<size_t> begins{0};
  for (const Arrival& picture : pictures) begins.push_back(begins.back() + picture.Size.Pixels());
  const auto pixels = std::make_unique_for_overwrite<uint32_t[]>(begins.back());
  // `vector<bool>` would pack neighbours into one byte, which threads can't write independently.
  std::vector<char> isWhole(pictures.size());
  InParallel(pictures.size(), [&](size_t i) { isWhole[i] = Unpack(pictures[i], &pixels[begins[i]]); });
  for (size_t i = 0; i < pictures.size(); ++i) {
    const Arrival& picture = pictures[i];
    if (!isWhole[i]) Log::Error("A picture in " + picture.From.File + " is missing or damaged.");
    sheets[picture.Sheet].Pixels->Put(picture.X, picture.Y, picture.Size, &pixels[begins[i]]);
  }
}

}  // namespace

bool HasSettled(const Place& place) { return place.Round == round; }

void Settle(Place& place, const Source& from, int width, int height, bool small) {
  if (HasSettled(place)) return;
  Cell cell = Cell::Around(width, height);
  if (small) cell.Largest = Cell::Sizes - 1;
  const auto [number, at] = Find(cell);
  sheets[number].Round = round;
  const Texture& sheet = *sheets[number].Pixels;
  // Places count in smallest pixels, while x and y count in full-size ones. The shares therefore
  // divide by the sheet's full-size measure: at `Largest` 1, a sheet of 1024 counts as 2048, and a
  // picture 256 wide takes 0.125.
  const int x = at.X * Cell::Smallest, y = at.Y * Cell::Smallest;
  const auto share = [&](int right, int down) {
    return Vec2(static_cast<float>(right) / static_cast<float>(sheet.Width() << cell.Largest),
                static_cast<float>(down) / static_cast<float>(sheet.Height() << cell.Largest));
  };
  place = {round, number, share(x + Cell::Border, y + Cell::Border), share(width, height)};
  // The smallest size stands last. With a length of 1000 and 40 small bytes, 960 are skipped.
  const size_t skipped = small ? from.Length - from.Small : 0;
  arrivals.push_back({{from.File, from.From + skipped, from.Length - skipped}, cell, number, x, y});
}

void Fill() {
  const std::vector<Arrival> all = std::exchange(arrivals, {});
  for (size_t from = 0, to = 0, pixels = 0; from < all.size(); from = to, pixels = 0) {
    // The first picture of a batch is let in whatever its size, or the loop would never move on.
    // Pictures of 300000, 200000 and 100000 pixels make two batches, as the third would pass
    // 524288.
    while (to < all.size() && (to == from || pixels + all[to].Size.Pixels() <= MostAtOnce))
      pixels += all[to++].Size.Pixels();
    Fill(std::span(all).subspan(from, to - from));
  }
}

// The reference points into `sheets`, so a later `Settle` that adds a sheet can invalidate it.
const std::shared_ptr<Texture>& Of(const Place& place) { return sheets[place.Sheet].Pixels; }

// New memory takes longer to get than to fill, so the common sheets stay, as many as the last few rounds needed.
void Empty() {
  std::erase_if(sheets, [](const Sheet& sheet) {
    // In round 10 a sheet last used in round 6 goes and one from round 7 stays. Sheets of other
    // measures go at once.
    return sheet.Round + RoundsKept <= round || sheet.Pixels->Width() != Side || sheet.Pixels->Height() != Side;
  });
  for (Sheet& sheet : sheets) sheet.Free = Whole(*sheet.Pixels, sheet.Largest);
  arrivals.clear();
  ++round;
}

}  // namespace Sheets
