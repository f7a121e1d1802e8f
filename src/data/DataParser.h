#pragma once

#include <deque>
#include <functional>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <vector>

#include "data/Row.h"

// `Value` tells whether the check has refused a table since the program started.
struct DataParserError {
  inline static bool Value = false;
};

class IDataParser {
 public:
  virtual ~IDataParser() = default;
  virtual int Total() const = 0;

 protected:
  // `LoadFile` calls `parse` for each line of the table's file. It returns false if the file is missing or can't be
  // trusted.
  static bool LoadFile(std::string_view rowClass, const std::function<void(CellReader&)>& parse);
};

// `TextHash` lets a text key be looked up without building a string.
struct TextHash : std::hash<std::string_view> {
  using is_transparent = void;
};
template <class TKey>
using Lookup = std::conditional_t<std::is_same_v<TKey, std::string>, std::string_view, TKey>;
template <class TKey, class Value>
using Dictionary = std::conditional_t<std::is_same_v<TKey, std::string>,
                                      std::unordered_map<std::string, Value, TextHash, std::equal_to<>>,
                                      std::unordered_map<TKey, Value>>;

template <class TData>
using KeyOf = decltype(std::declval<const TData&>().Key());

// A `TableIndex` is worked out from a table's rows whenever the table has been loaded.
template <class TData>
class TableIndex {
 public:
  virtual void Fill(const std::deque<TData>& rows) = 0;

 protected:
  ~TableIndex() = default;
};

// A `DataParser` holds the rows of one table. They are complete as soon as it exists, and never change.
template <class TData>
class DataParser : public IDataParser {
 public:
  using TKey = KeyOf<TData>;

  DataParser() {
    LoadFile(TypeName<TData>(), [this](CellReader& reader) { Parse(reader); });
    for (TableIndex<TData>* const index : Indexes()) index->Fill(rows_);
  }

  int Total() const final { return static_cast<int>(rows_.size()); }
  bool Valid(Lookup<TKey> key) const { return dataMap_.contains(key); }
  const TData* GetData(Lookup<TKey> key) const {
    const auto row = dataMap_.find(key);
    return row == dataMap_.end() ? nullptr : row->second;
  }
  // The rows come in the order of the file.
  const std::deque<TData>& DataList() const { return rows_; }
  std::vector<TKey> Keys() const {
    std::vector<TKey> keys;
    for (const TData& row : rows_) keys.push_back(row.Key());
    return keys;
  }

  static std::vector<TableIndex<TData>*>& Indexes() {
    static std::vector<TableIndex<TData>*> indexes;
    return indexes;
  }

 private:
  void Parse(CellReader& reader) {
    const TData& row = rows_.emplace_back();
    TKey key = row.Key();
    bool keep = reader.Fine();
    if constexpr (std::is_same_v<TKey, std::string>)
      if (keep && key.empty()) reader.LogDataError("no key"), keep = false;
    if (keep && !dataMap_.emplace(key, &row).second) reader.LogDataError("repeats a key"), keep = false;
    if (!keep) rows_.pop_back();
  }

  std::deque<TData> rows_;
  Dictionary<TKey, const TData*> dataMap_;
};
