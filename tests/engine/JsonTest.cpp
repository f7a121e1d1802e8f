/*
 * Sends records through Json::Write and Json::Read and compares the text or the values that come
 * out. FIELDS names what is written and in which order, and FIELDS_AFTER puts the fields of the
 * base first. Reading lays a document over a record that may already hold values: what the
 * document leaves out is kept, and a refused document changes nothing. Random input comes from
 * fixed seeds, so a failure can be repeated.
 */
#include <gtest/gtest.h>

#include <bit>
#include <cfloat>
#include <climits>
#include <random>

#include "engine/base/Json.h"
#include "engine/base/Math.h"

namespace {

// The gap between 0 and 4 gives the tests numbers such as 3 that are no member.
ENUMERATION(eMetal, None = -1, Iron, Gold = 4)

struct Node {
  // The default is not 0, so a test can tell a fresh node from one that was read or kept.
  int Value = 7;
  std::vector<Node> Below;
  FIELDS(Value, Below)
};

struct Base {
  int64_t Key = -1;
  Vec3 At;
  FIELDS(Key, At)
};

struct Whole : Base {
  std::string Name;
  float Rate = 1;
  double Time = 0;
  eMetal Metal = eMetal::None;
  bool On = true;
  std::vector<uint8_t> Bytes;
  std::vector<Node> Nodes;
  FIELDS_AFTER(Base, Name, Rate, Time, Metal, On, Bytes, Nodes)
};

struct Numbers {
  // These sit at the edges: the largest and smallest normal floats, the largest subnormal one, and
  // 16777218, which lies beyond 2^24, where floats no longer hold every whole number.
  std::vector<float> Floats{FLT_MAX,    FLT_MIN,  1.17549421e-38f, 0.1f, 1 / 3.f,
                            999999.94f, 16777218, -0.001f,         1e9f, 7.038531e-26f};
  std::vector<double> Doubles{DBL_MAX, DBL_TRUE_MIN, 0.1, 1 / 3., 3.4028234663852886e38, 123456.789, 0.0005, 1e15};
  std::vector<int64_t> Longs{INT64_MIN, INT64_MAX, 0};
  FIELDS(Floats, Doubles, Longs)
};

TEST(Json, WritesFieldsInOrderWithoutSpace) {
  EXPECT_EQ(
      Json::Write(Whole()),
      R"({"Key":-1,"At":{"x":0,"y":0,"z":0},"Name":"","Rate":1,"Time":0,"Metal":-1,"On":true,"Bytes":[],"Nodes":[]})");
  Whole w;
  // This is 2^53 + 1, which a double cannot hold; a detour through one would change the last
  // digit.
  w.Key = 9007199254740993;
  w.At = {0.5f, -12.34f, 1e-7f};
  // The line break is written as an escape, \x7f and é stay as they are, and the lone \xff, which
  // is not valid UTF-8, becomes the replacement character.
  w.Name = "\"\\\n\x7f é \xff";
  w.Metal = eMetal::Gold;
  w.Bytes = {0, 255};
  w.Nodes = {{1, {{2, {}}}}};
  EXPECT_EQ(
      Json::Write(w),
      "{\"Key\":9007199254740993,\"At\":{\"x\":0.5,\"y\":-12.34,\"z\":1e-07},\"Name\":\"\\\"\\\\\\u000a\x7f é �\","
      "\"Rate\":1,\"Time\":0,\"Metal\":4,\"On\":true,\"Bytes\":[0,255],"
      "\"Nodes\":[{\"Value\":1,\"Below\":[{\"Value\":2,\"Below\":[]}]}]}");
}

TEST(Json, EveryNumberReadsBackEqual) {
  Numbers numbers, read;
  std::mt19937_64 bits(5);
  for (int i = 0; i < 20000; ++i) {
    // Random bits reach all exponents, which evenly spread values would not. Infinity and NaN are
    // skipped because JSON cannot write them.
    const auto f = std::bit_cast<float>(static_cast<uint32_t>(bits()));
    const auto d = std::bit_cast<double>(bits());
    if (std::isfinite(f)) numbers.Floats.push_back(f);
    if (std::isfinite(d)) numbers.Doubles.push_back(d);
    numbers.Floats.push_back(static_cast<float>(i) / 100);
    numbers.Doubles.push_back(i / 1000. - 7);
  }
  // Emptied first, so that the defaults cannot pass for values that were read.
  read = {{}, {}, {}};
  std::string error;
  ASSERT_TRUE(Json::Read(Json::Write(numbers), read, error)) << error;
  EXPECT_EQ(read.Floats, numbers.Floats);
  EXPECT_EQ(read.Doubles, numbers.Doubles);
  EXPECT_EQ(read.Longs, numbers.Longs);
}

TEST(Json, LaysADocumentOverARecord) {
  Whole w;
  w.Name = "kept";
  w.Nodes = {{1, {}}, {2, {}}, {3, {}}};
  ASSERT_TRUE(Json::Read(R"( {"Rate": 2, "New": {"a": [1, {}]}, "Nodes": [{"Below": []}], "At": {"y": 3},
                              "Metal": 3, "Name": null, "Key": 5} )",
                         w));
  // Objects are merged but lists are replaced: At keeps x and z, while three nodes give way to
  // one, whose Value is the default 7 and not the old 1. Null leaves the name alone, and the
  // unknown field is skipped.
  EXPECT_EQ(Json::Write(w),
            R"({"Key":5,"At":{"x":0,"y":3,"z":0},"Name":"kept","Rate":2,"Time":0,"Metal":-1,"On":true,"Bytes":[],)"
            R"("Nodes":[{"Value":7,"Below":[]}]})");
}

TEST(Json, LeavesUnknownMembersOutOfLists) {
  std::vector<eMetal> metals;
  ASSERT_TRUE(Json::Read("[4, 3, 0, 99]", metals));
  EXPECT_EQ(metals, (std::vector{eMetal::Gold, eMetal::Iron}));
}

TEST(Json, TakesOfHugeNumbersWhatFits) {
  Whole w;
  ASSERT_TRUE(
      Json::Read(R"({"Key":18446744073709551615,"Rate":-1e39,"Bytes":[-1,256],"Nodes":[{"Value":-3000000000}]})", w));
  // Numbers out of range stop at the nearest limit: 2^64 - 1 becomes INT64_MAX, -1 and 256 become
  // 0 and 255 in a byte.
  EXPECT_EQ(w.Key, INT64_MAX);
  EXPECT_EQ(w.Rate, -FLT_MAX);
  EXPECT_EQ(w.Bytes, (std::vector<uint8_t>{0, 255}));
  EXPECT_EQ(w.Nodes[0].Value, INT_MIN);
}

TEST(Json, RefusesDamageWholeAndSaysWhere) {
  const std::string deep(5000, '[');
  std::string many = R"({"Nodes":[{})";
  for (int i = 0; i < 3'000'000; ++i) many += ",{}";
  std::string more = R"({"Bytes":[1)";  // The parser itself stops counting at 2^24.
  // With the first element this makes 17000001, just over 2^24 = 16777216.
  for (int i = 0; i < 17'000'000; ++i) more += ",1";
  const struct {
    std::string Text, Where;  // The parser tells what is broken, but not where.
  } cases[] = {
      {""},
      {R"({"Key":1)"},
      {R"({"Key":1,})"},
      {R"({"Key" 1})"},
      {R"({"Key":1}x)"},
      {R"({"Key":01})"},
      {R"({"Nodes":[{"Value":1},{"Value":tru}]})"},
      {"{\"Key\":1,\"Name\":\"\xff\"}"},
      {R"({"Key":1,"Name":"\x"})"},
      {R"({"Key":1,"Nodes":)" + deep},
      {R"({"Key":1,"Rate":"1"})", ".Rate: "},
      {R"({"Key":1,"Time":1e999})"},
      {R"({"Key":1.5})", ".Key: "},
      {R"({"Key":1,"Bytes":[1,"2"]})", ".Bytes[1]: "},
      {R"({"Key":1,"Nodes":[{},{"Below":[{"Value":[]}]}]})", ".Nodes[1].Below[0].Value: "},
      {R"({"Key":1,"On":0})", ".On: "},
      {"[]", "Whole"},
      {many + "]}", ".Nodes: too many"},
      {more + "]}", ".Bytes: too many"},
  };
  Whole w;
  w.Nodes = {{1, {}}};
  const std::string before = Json::Write(w);
  for (const auto& c : cases) {
    std::string error;
    EXPECT_FALSE(Json::Read(c.Text, w, error) || error.empty()) << c.Text.substr(0, 80);
    // An empty Where is found in any text, so such cases ask only for some error.
    EXPECT_NE(error.find(c.Where), error.npos) << c.Text.substr(0, 80) << "\n" << error;
    // Many cases begin with a valid Key of 1 while the record holds -1, so a half-read document
    // would show here.
    EXPECT_EQ(Json::Write(w), before);
  }
}

// Whatever becomes of a document, it is read whole or refused.
TEST(Json, SurvivesDamageOfAnyKind) {
  Whole w;
  w.Name = "a \"name\"";
  w.Bytes = {1, 2, 3};
  w.Nodes = {{1, {{2, {}}, {3, {}}}}, {4, {}}};
  const std::string good = Json::Write(w);
  std::mt19937 chance(11);
  int accepted = 0;
  for (int i = 0; i < 30000; ++i) {
    std::string text = good;
    // Counting down to 0 inclusive gives one to three cuts.
    for (int cuts = chance() % 3; cuts >= 0; --cuts) {
      const size_t at = chance() % text.size(), length = chance() % 9;
      const std::string part = good.substr(chance() % good.size(), chance() % 9);
      // Three times in four a piece of the good document goes in, which keeps the text close to
      // valid; otherwise it is one random byte.
      text.replace(at, length, chance() % 4 ? part : std::string(1, static_cast<char>(chance())));
      // An empty text would make the next remainder a division by zero.
      if (text.empty()) text = "0";
    }
    Whole read = w;
    std::string error;
    if (Json::Read(text, read, error)) {
      ++accepted;
      Whole again;
      // What was accepted must give a record whose own text can be read again.
      EXPECT_TRUE(Json::Read(Json::Write(read), again, error)) << text;
    } else {
      EXPECT_EQ(Json::Write(read), good);
      EXPECT_FALSE(error.empty());
    }
  }
  // Without this the test would also pass if every document were refused.
  EXPECT_GT(accepted, 100);
}

}  // namespace
