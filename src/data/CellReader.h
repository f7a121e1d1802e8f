#pragma once

#include <concepts>
#include <string>
#include <string_view>
#include <vector>

#include "core/text/SecureConverter.h"
#include "engine/base/Math.h"
#include "engine/base/ValueType.h"

struct ComponentClass;

// A `Column` is what the packer has to know of a table's column.
struct Column {
  std::string Name;
  const ValueType& (*Type)();
  std::string_view To{};  // The column's ids name this table or kind of resource.
  bool Lines = false;     // The column's texts may have several lines.
};

// A `CellReader` hands the cells of a table file to the row that is being made, one after the other. A cell that can't
// be read gives zero; a broken vector or list and a line that is too short give no row at all. Each fault is logged,
// with its place.
class CellReader {
 public:
  // Given `columns`, the reader lists the columns there instead of reading cells.
  explicit CellReader(std::string_view table, std::vector<Column>* columns = nullptr);
  ~CellReader() { current_ = outer_; }
  CellReader(const CellReader&) = delete;
  CellReader& operator=(const CellReader&) = delete;

  static CellReader* Current() { return current_; }

  void Start(std::string_view line, int number);
  bool Fine() const { return fine_; }
  void LogDataError(std::string_view error) const;

  // While a `Group` lives, columns are named by the group, the number and their own name. A column whose name has a #
  // gets the number there, and no group name.
  class Group {
   public:
    Group(std::string_view name, int number);
    ~Group();
    Group(const Group&) = delete;
    Group& operator=(const Group&) = delete;

   private:
    friend class CellReader;
    std::string_view name_;
    int number_;
    const Group* outer_ = nullptr;
  };

  template <class T>
  T Read(std::string_view column) {
    column_ = column;
    if (!columns_) return Take<T>();
    Note<T>();
    return T();
  }

 private:
  template <class T>
  T Take();
  template <class T>
  void Note();

  std::string_view CurData();
  std::string ColumnName() const;
  void LogConvertError(std::string_view cell);
  template <class Parse>
  auto Known(Parse parse);
  template <class Parse>
  auto Needed(Parse parse);

  std::string_view ToStr() { return CurData(); }
  std::string ToStrLine();
  int32_t ToInt();
  int64_t ToLong();
  bool ToBool();
  float ToFloat();
  double ToDouble();
  Vec2 ToVector2();
  Vec3 ToVector3();
  Rect ToRect();
  Color ToColor();
  const ComponentClass* ToType();
  int ToEnum(const EnumNames& names);
  std::vector<std::string> ToStringArray();
  std::vector<int32_t> ToInt32Array();
  std::vector<int64_t> ToInt64Array();
  std::vector<float> ToFloatArray();
  std::vector<uint8_t> ToBoolArray();
  std::vector<Vec2> ToVector2Array();
  std::vector<Vec3> ToVector3Array();
  std::vector<int> ToEnumArray(const EnumNames& names);

  std::string_view table_, rest_, column_;
  int line_ = 0;
  const Group* group_ = nullptr;
  bool fine_ = true, ended_ = false;
  std::vector<Column>* columns_;
  CellReader* outer_;
  inline static CellReader* current_ = nullptr;
};

template <class T>
T CellReader::Take() {
  if constexpr (std::derived_from<T, SecureText>)
    return T(ToStr());
  else if constexpr (std::same_as<T, SecureInt>)
    return T(ToInt());
  else if constexpr (std::same_as<T, std::string>)
    return ToStrLine();
  else if constexpr (std::same_as<T, int32_t>)
    return ToInt();
  else if constexpr (std::same_as<T, int64_t>)
    return ToLong();
  else if constexpr (std::same_as<T, bool>)
    return ToBool();
  else if constexpr (std::same_as<T, float>)
    return ToFloat();
  else if constexpr (std::same_as<T, double>)
    return ToDouble();
  else if constexpr (std::same_as<T, Vec2>)
    return ToVector2();
  else if constexpr (std::same_as<T, Vec3>)
    return ToVector3();
  else if constexpr (std::same_as<T, Rect>)
    return ToRect();
  else if constexpr (std::same_as<T, Color>)
    return ToColor();
  else if constexpr (std::same_as<T, const ComponentClass*>)
    return ToType();
  else if constexpr (NamedEnum<T>)
    return T{ToEnum(NamesOf(T()))};
  else if constexpr (std::derived_from<T, std::vector<std::string>>)
    return T(ToStringArray());
  else if constexpr (std::same_as<T, std::vector<int32_t>>)
    return ToInt32Array();
  else if constexpr (std::same_as<T, std::vector<int64_t>>)
    return ToInt64Array();
  else if constexpr (std::same_as<T, std::vector<float>>)
    return ToFloatArray();
  else if constexpr (std::same_as<T, std::vector<uint8_t>>)
    return ToBoolArray();
  else if constexpr (std::same_as<T, std::vector<Vec2>>)
    return ToVector2Array();
  else if constexpr (std::same_as<T, std::vector<Vec3>>)
    return ToVector3Array();
  else {
    T members;
    for (const int member : ToEnumArray(NamesOf(typename T::value_type())))
      members.push_back(typename T::value_type{member});
    return members;
  }
}

template <class T>
void CellReader::Note() {
  Column column{ColumnName(), nullptr};
  if constexpr (requires { T::Several; })
    column.Type = TypeOf<std::vector<std::string>>;
  else if constexpr (std::derived_from<T, SecureText> || std::same_as<T, const ComponentClass*>)
    column.Type = TypeOf<std::string>;
  else if constexpr (std::same_as<T, SecureInt>)
    column.Type = TypeOf<int32_t>;
  else if constexpr (std::derived_from<T, std::vector<std::string>>)
    column.Type = TypeOf<std::vector<std::string>>;
  else
    column.Type = TypeOf<T>;
  if constexpr (!NamedEnum<T> && requires { T::Target; }) column.To = T::Target;
  column.Lines = std::same_as<T, std::string>;
  columns_->push_back(std::move(column));
}
