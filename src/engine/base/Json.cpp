/*
 * Writes values as JSON and reads them back, guided by `ValueType`, which tells the kind, fields
 * or items of a value. `Write` uses one `Writer` per thread, which appends to a growing buffer.
 * `Read` lets simdjson parse the text, then a new `Reader` walks the document and fills the target
 * in place. In both, `Value` picks the method for the kind, and records and lists call it again
 * for their parts. Members that are null, missing or unknown leave the target as it was, so it
 * should hold its defaults beforehand.
 */
#include "engine/base/Json.h"

#include <simdjson.h>

#include <charconv>
#include <cmath>
#include <limits>
#include <memory>

#include "engine/base/Text.h"

namespace Json {
namespace {

// Its memory is kept from call to call: fresh pages from the system would cost more than the writing.
class Writer {
 public:
  void Value(const ValueType& type, const void* value) {
    switch (type.Kind) {
      case ValueKind::Bool:
        return Raw(*static_cast<const bool*>(value) ? "true" : "false");
      case ValueKind::Byte:
        return Number(*static_cast<const uint8_t*>(value));
      case ValueKind::Int:
      // Enums are stored as numbers, so renaming a member keeps old documents readable, but
      // renumbering changes their meaning.
      case ValueKind::Enum:
        return Number(*static_cast<const int32_t*>(value));
      case ValueKind::Long:
        return Number(*static_cast<const int64_t*>(value));
      case ValueKind::Float:
        return Fraction(*static_cast<const float*>(value));
      case ValueKind::Double:
        return Fraction(*static_cast<const double*>(value));
      case ValueKind::Text:
        return Text(*static_cast<const std::string*>(value));
      case ValueKind::Record:
        return Record(type, value);
      case ValueKind::List:
        return List(type, value);
      case ValueKind::Reference:
      case ValueKind::Action:
        return Raw("null");  // belongs to the running game
    }
  }

  // `exchange` gives the old end of the text and sets `at_` back to the start, so the next call
  // reuses the buffer.
  std::string Take() { return {buffer_.get(), std::exchange(at_, buffer_.get())}; }

 private:
  // The methods below write through `at_` unchecked, so each must first reserve the most that it
  // can need.
  void Reserve(size_t bytes) {
    if (static_cast<size_t>(end_ - at_) < bytes) Grow(bytes);
  }

  void Grow(size_t bytes) {
    // Growing to more than double keeps copying rare: 4096 bytes used and 100 wanted give 2 * 4196
    // + 4096 = 12488. Both pointers must then move to the new block.
    const size_t used = at_ - buffer_.get(), size = 2 * (used + bytes) + 4096;
    std::unique_ptr<char[]> larger(new char[size]);
    std::copy(buffer_.get(), at_, larger.get());
    buffer_ = std::move(larger);
    at_ = buffer_.get() + used;
    end_ = buffer_.get() + size;
  }

  void Raw(std::string_view text) {
    Reserve(text.size());
    at_ = std::ranges::copy(text, at_).out;
  }

  void Number(auto value) {
    // A 64-bit whole number takes 20 characters at most, and the shortest text of a double 24.
    Reserve(32);
    at_ = std::to_chars(at_, end_, value).ptr;
  }

  // Most fractions have few decimals. Trying those first is much faster than the general way.
  template <class T>
  void Fraction(T value) {
    // JSON has no infinity or NaN. On reading, the null leaves the target's value alone.
    if (!std::isfinite(value)) return Raw("null");
    // Below this bound the scaled number stays under 1e12, which a double holds exactly.
    if (std::abs(value) < 1e9f)
      for (const int scale : {1, 10, 100, 1000}) {
        // A scale is taken only if dividing gives back the very same value. For 0.25, scale 1
        // gives 0 and scale 10 gives 0.2, but 100 gives 25 and fits.
        const double scaled = std::nearbyint(double{value} * scale);
        if (static_cast<T>(scaled / scale) == value) return Decimals(static_cast<int64_t>(scaled), scale);
      }
    // Of all floats only this one's shortest text ends up beside it, being read as a double first.
    if (std::abs(value) == T{7.038531e-26f}) return Number(double{value});
    Reserve(32);
    at_ = std::to_chars(at_, end_, value, std::chars_format::general).ptr;  // never more digits than a reader takes
  }

  void Decimals(int64_t scaled, int scale) {
    Reserve(32);
    // The sign goes first, since the whole part of -0.5 is 0 and would lose it. For -125 at scale
    // 100, the digits are 1, then 125 / 10 % 10 = 2, then 125 % 10 = 5.
    if (scaled < 0) *at_++ = '-';
    scaled = std::abs(scaled);
    Number(scaled / scale);
    if (scale == 1) return;
    *at_++ = '.';
    while ((scale /= 10) > 0) *at_++ = static_cast<char>('0' + scaled / scale % 10);
  }

  void Text(std::string_view text) {
    // At worst each byte is a control character that becomes six, and the 2 are for the quotes.
    Reserve(6 * text.size() + 2);
    const size_t start = at_ - buffer_.get();
    bool ascii = true;
    *at_++ = '"';
    for (const char c : text) {
      if (c >= ' ' && c != '"' && c != '\\') {
        *at_++ = c;
      } else if (static_cast<unsigned char>(c) >= ' ') {
        ascii = ascii && c >= 0;
        if (c >= 0) *at_++ = '\\';
        *at_++ = c;
      } else {
        // A line feed is 10, so its last digits are 10 / 16 = 0 and 10 % 16 = 10, which is `a`.
        for (const char e : {'\\', 'u', '0', '0', static_cast<char>('0' + c / 16), "0123456789abcdef"[c % 16]})
          *at_++ = e;
      }
    }
    *at_++ = '"';
    if (ascii || simdjson::validate_utf8(text)) return;
    // Broken UTF-8 is dropped from the buffer and written again after a round trip through UTF-32.
    at_ = buffer_.get() + start;
    Text(ToUtf8(ToUtf32(text)));
  }

  void Record(const ValueType& type, const void* record) {
    char before = '{';
    for (const Field& field : type.Fields) {
      // The 4 are the brace or comma, two quotes and the colon. Names are copied without escapes,
      // so they must not hold quotes or backslashes.
      Reserve(field.Name.size() + 4);
      *at_++ = std::exchange(before, ',');
      *at_++ = '"';
      at_ = std::ranges::copy(field.Name, at_).out;
      *at_++ = '"';
      *at_++ = ':';
      Value(field.Type(), field.In(record));
    }
    // `before` has already written the opening brace unless there are no fields.
    Raw(type.Fields.empty() ? "{}" : "}");
  }

  void List(const ValueType& type, const void* list) {
    const size_t count = type.Count(list);
    const ValueType& item = type.Item();
    Raw("[");
    for (size_t i = 0; i < count; ++i) {
      if (i) Raw(",");
      Value(item, type.At(const_cast<void*>(list), i));
    }
    Raw("]");
  }

  std::unique_ptr<char[]> buffer_;
  char *at_ = nullptr, *end_ = nullptr;
};

using simdjson::dom::element;

// Fills a record from the parsed document. On failure the way to the fault is put together on the way out.
class Reader {
 public:
  bool Value(const ValueType& type, const element& from, void* to) {
    if (from.is_null()) return true;
    switch (type.Kind) {
      case ValueKind::Bool:
        return from.get(*static_cast<bool*>(to)) == simdjson::SUCCESS || Refuse(type, from);
      case ValueKind::Byte:
        return Whole<uint8_t>(type, from, to);
      case ValueKind::Int:
        return Whole<int32_t>(type, from, to);
      case ValueKind::Long:
        return Whole<int64_t>(type, from, to);
      case ValueKind::Enum: {
        int32_t number = 0;
        if (!Whole<int32_t>(type, from, &number)) return false;
        // A number that has no name leaves the old value, and reading goes on.
        if (!type.Names->NameOf(number).empty()) *static_cast<int32_t*>(to) = number;
        return true;
      }
      case ValueKind::Float:
      case ValueKind::Double:
        return Fraction(type, from, to);
      case ValueKind::Text: {
        std::string_view text;
        if (from.get(text)) return Refuse(type, from);
        *static_cast<std::string*>(to) = text;
        return true;
      }
      case ValueKind::Record:
        return Record(type, from, to);
      case ValueKind::List:
        return List(type, from, to);
      case ValueKind::Reference:
      case ValueKind::Action:
        return true;
    }
    return true;
  }

  std::string Fault() const { return where_ + ": " + why_; }

 private:
  bool Refuse(const ValueType& type, const element& from) {
    why_ = "not a value for " + std::string(type.Name) + ": " + simdjson::minify(from).substr(0, 40);
    return false;
  }
  bool RefuseLength() {
    why_ = "too many items";
    return false;
  }
  // Each level puts its part in front while the failure travels outwards: `[2]`, then `.A`, gives
  // `.A[2]`. The result is false so that callers can return it directly.
  bool Within(std::string_view part) {
    where_.insert(0, part);
    return false;
  }

  template <class T>
  bool Whole(const ValueType& type, const element& from, void* to) {
    using Limits = std::numeric_limits<T>;
    int64_t number = std::numeric_limits<int64_t>::max();  // as is left by one beyond that
    // Numbers beyond the type are clamped: for a byte, 300 becomes 255 and -5 becomes 0.
    if (const auto fault = from.get(number); fault && fault != simdjson::NUMBER_OUT_OF_RANGE) return Refuse(type, from);
    *static_cast<T*>(to) = static_cast<T>(std::clamp<int64_t>(number, Limits::min(), Limits::max()));
    return true;
  }

  bool Fraction(const ValueType& type, const element& from, void* to) {
    // Converting a double beyond the range of a float is undefined, so 1e300 is first brought down
    // to the largest float.
    constexpr double most = std::numeric_limits<float>::max();
    double number = 0;
    if (from.get(number)) return Refuse(type, from);
    if (type.Kind == ValueKind::Double)
      *static_cast<double*>(to) = number;
    else
      *static_cast<float*>(to) = static_cast<float>(std::clamp(number, -most, most));
    return true;
  }

  // Documents of our own have the members in the order of the fields, so the next one is nearly always the right one.
  bool Record(const ValueType& type, const element& from, void* to) {
    simdjson::dom::object members;
    if (from.get(members)) return Refuse(type, from);
    const size_t count = type.Fields.size();
    size_t next = 0;
    for (const auto& [name, value] : members) {
      size_t tried = 0;
      // The search begins after the last match and goes round once at most, so members in another
      // order are found too. After a full round without a match, `next` is back where it was and
      // the member is skipped.
      for (; tried < count && type.Fields[next].Name != name; ++tried) next = next + 1 < count ? next + 1 : 0;
      if (tried == count) continue;
      const Field& field = type.Fields[next];
      if (!Value(field.Type(), value, field.In(to))) return Within("." + std::string(name));
      if (++next == count) next = 0;
    }
    return true;
  }

  bool List(const ValueType& type, const element& from, void* to) {
    simdjson::dom::array values;
    if (from.get(values)) return Refuse(type, from);
    const size_t count = values.size();  // never more than 16,777,215, however many there are
    // The sum covers all lists of the document, nested ones too, and is checked before this list
    // is resized.
    memory_ += count * type.ItemSize;
    if (memory_ > MostMemory) return RefuseLength();
    // Emptying the list first keeps old items from showing through where the document leaves
    // members out.
    type.Resize(to, 0);
    type.Resize(to, count);
    const ValueType& item = type.Item();
    size_t i = 0, known = 0;
    for (const element& value : values) {
      // Since `count` may be capped, this stops the loop before it writes past the end of the
      // list.
      if (i == count) return RefuseLength();
      if (!Value(item, value, type.At(to, known))) return Within("[" + std::to_string(i) + "]");
      // An unknown value isn't counted, so the next one takes its place: 1, 99, 2 becomes 1, 2 if
      // 99 has no name. The last `Resize` cuts off the places left over.
      known += !IsUnknown(item, value);
      ++i;
    }
    type.Resize(to, known);
    return true;
  }

  // In a list there is no value that such a member could keep, and the first of its kind says something else.
  static bool IsUnknown(const ValueType& type, const element& from) {
    int64_t number = 0;
    return type.Kind == ValueKind::Enum && !from.get(number) && type.Names->NameOf(static_cast<int>(number)).empty();
  }

  // No document of the game comes near it, and a few bytes can ask for a large record.
  static constexpr size_t MostMemory = 64 << 20;

  size_t memory_ = 0;
  std::string where_, why_;
};

}  // namespace

std::string Write(const ValueType& type, const void* value) {
  static thread_local Writer writer;
  writer.Value(type, value);
  return writer.Take();
}

// Text that doesn't parse leaves `to` untouched, but a fault found later leaves the parts before
// it already filled in.
bool Read(const ValueType& type, std::string_view text, void* to, std::string& error) {
  // The parsed document lives in the parser's memory, so it holds only until the next `Read` on
  // this thread.
  static thread_local simdjson::dom::parser parser;
  element document;
  if (const auto broken = parser.parse(text.data(), text.size()).get(document)) {
    error = simdjson::error_message(broken);
    return false;
  }
  Reader reader;
  if (reader.Value(type, document, to)) return true;
  error = reader.Fault();
  return false;
}

}  // namespace Json
