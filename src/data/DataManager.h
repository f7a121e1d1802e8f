#pragma once

#include <memory>
#include <string_view>
#include <typeindex>
#include <unordered_map>
#include <utility>
#include <vector>

#include "core/object/PersistentSingleton.h"
#include "data/DataParser.h"

// TABLE(ShellInfo); in ShellInfo.cpp has the table loaded at start-up, by its class ShellInfoTable.
#define TABLE(Class) static const TableClass::Entry<Class, Class##Table> TableEntry##Class##_

struct TableClass {
  std::string_view Name;
  std::unique_ptr<IDataParser> (*Create)();
  std::vector<Column> (*Columns)();  // The columns come in the order of the file.

  // The tables come in the order in which they are made.
  static const std::vector<TableClass>& All();

  template <class TData, class TLoader>
  struct Entry {
    Entry() {
      Register({TypeName<TData>(), []() -> std::unique_ptr<IDataParser> { return std::make_unique<TLoader>(); },
                [] {
                  std::vector<Column> columns;
                  const CellReader reader(TypeName<TData>(), &columns);
                  TData();
                  return columns;
                }});
    }
  };

 private:
  static std::vector<TableClass>& Registered();
  static void Register(TableClass table);
};

// `DataManager` owns the tables. When they are loaded anew, the old rows stay readable until the next loading.
class DataManager : public PersistentSingleton<DataManager> {
 public:
  using Tables = std::vector<std::unique_ptr<IDataParser>>;

  // `Find` gives null if there is no such table. It is called for every row that is looked up, so it caches its answer.
  template <class T>
  static T* Find() {
    static T* found = nullptr;
    static int loaded = 0;
    const Loaders& datas = Inst().datas_;
    if (std::exchange(loaded, loadCount_) != loadCount_) {
      const auto table = datas.find(typeid(T));
      found = table == datas.end() ? nullptr : static_cast<T*>(table->second.get());
    }
    return found;
  }
  static int LoadCount() { return loadCount_; }  // A new count means that whatever was made from rows is out of date.

  void Load(Tables tables);

 protected:
  void OnAwake() override;
  void OnDestroy() override;

 private:
  using Loaders = std::unordered_map<std::type_index, std::unique_ptr<IDataParser>>;

  static Tables CreateTables();
  void Retire();

  Loaders datas_;
  inline static Loaders outgoing_;
  inline static int loadCount_ = 0;
};
