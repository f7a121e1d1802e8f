/*
 * Checks the random helpers by counting: each test first seeds the shared generator, so that its
 * draws can be repeated. Count then tallies 3000 draws by their result. Results that must or must
 * not occur are compared exactly, while odds get a tolerance around the expected tally.
 */
#include <gtest/gtest.h>

#include <map>

#include "core/math/Chance.h"

namespace {

template <class A, class B>
concept Rollable = requires(A a, B b) { Util::Rand(a, b); };
// A call that mixes int and float must not compile, since the two forms treat their limits as
// different kinds of number.
static_assert(Rollable<int, int> && Rollable<float, float> && !Rollable<int, float> && !Rollable<float, int>);

template <class Draw>
std::map<int, int> Count(Draw draw) {
  std::map<int, int> counts;
  for (int i = 0; i < 3000; ++i) ++counts[draw()];
  return counts;
}

TEST(Chance, RollsKeepTheirOdds) {
  Random::Seed(1);
  EXPECT_EQ(Count([] { return Util::Rand(0, 100); }).count(true), 0u);
  EXPECT_EQ(Count([] { return Util::Rand(100, 100); }).count(false), 0u);
  EXPECT_EQ(Count([] { return Util::Rand(100.f, 100.f); }).count(false), 0u);
  // 0.2 of 1 makes 600 of 3000 draws. The standard deviation is about 22, so a margin of 100
  // leaves room for another seed.
  EXPECT_NEAR(Count([] { return Util::Rand(0.2f, 1.f); })[true], 600, 100);
  EXPECT_EQ(Count([] { return Util::RandRange(3, 5); }).size(), 3u);
  EXPECT_EQ(Util::RandRange(3, 3), 3);
}

TEST(Chance, PicksFollowTheWeights) {
  Random::Seed(2);
  const auto pick = [](auto rates) {
    return Count([&] { return Util::RandRate(std::span<const typename decltype(rates)::value_type>(rates)); });
  };
  EXPECT_EQ(pick(std::vector{0, 0, 5}), (std::map<int, int>{{2, 3000}}));
  // With no weight at all, every index can still come up.
  EXPECT_EQ(pick(std::vector{0, 0, 0}).size(), 3u);
  // An empty list also gives 0, so the index alone doesn't prove that there is an item.
  EXPECT_EQ(pick(std::vector<int>{}), (std::map<int, int>{{0, 3000}}));
  EXPECT_EQ(pick(std::vector{0.f, 1.f}), (std::map<int, int>{{1, 3000}}));
  // 0.1 of a total of 0.4 is a quarter, so 750 draws.
  EXPECT_NEAR(pick(std::vector{0.1f, 0.f, 0.3f})[0], 750, 120);

  // A third weight for two items: often there is nothing.
  const std::vector<std::string> items{"tin", "iron"};
  const std::vector<float> rates{0.25f, 0.25f, 0.5f};
  // Index 2 holds half of the total weight but has no item, hence about 1500 empty strings.
  EXPECT_NEAR(Count([&] { return Util::RandRate(items, rates).empty(); })[true], 1500, 150);
}

TEST(Chance, PicksComeFromTheList) {
  Random::Seed(3);
  EXPECT_EQ(Util::Rand(std::vector<int>()), 0);
  EXPECT_EQ(Count([] { return Util::RandParams(4, 5, 6); }).size(), 3u);
  std::vector<int> list{1, 2, 3, 4, 5};
  EXPECT_EQ(&Util::Rand(list, 2), &list);
  EXPECT_EQ(list.size(), 2u);
  // The list is shortened in place and what remains keeps its order.
  EXPECT_LT(list[0], list[1]);
  list = {1, 2, 3, 4, 5};
  Extension::Shuffle(list);
  std::ranges::sort(list);
  EXPECT_EQ(list, (std::vector{1, 2, 3, 4, 5}));
  // The second argument is the index to leave out.
  EXPECT_EQ(Count([&] { return Extension::GetRandIndex(list, 3); }).count(3), 0u);
  // With a single item there is no other choice, so the excluded index comes back.
  EXPECT_EQ(Extension::GetRandIndex(std::vector{7}, 0), 0);
}

TEST(Chance, PlacesLieWhereTheyShould) {
  Random::Seed(4);
  for (int i = 0; i < 100; ++i) {
    EXPECT_NEAR(Util::RandCirclePos(2).Length(), 2, 1e-4);
    EXPECT_LE(std::abs(Util::RandPos(4, 2).y), 1);
    EXPECT_TRUE(Bounds(Rect{5, 5, 1, 2}).Contains(Util::RandPos(Rect{5, 5, 1, 2})));
    const Vec3 ahead = Util::RandConePos({0, 1}, 60, 3);
    // The 60 degrees are the full width of the cone, 30 to either side; the rest is for rounding.
    EXPECT_LE(std::abs(Util::GetAngle({0, 1}, ahead)), 30.01f);
  }
}

}  // namespace
