// React Native's own layout engine for Node. The one on npm is older and places some views elsewhere.
#include <node_api.h>
#include <yoga/Yoga.h>
#include <functional>
#include <string>
#include <utility>
#include <vector>

/** Gives a view one property. `edge` is the side or gutter that it is for. */
using Setter = std::function<void(YGNodeRef view, int edge, float value)>;
static std::vector<std::pair<std::string, Setter>> setters;

/** One setter for each word, such as "flexDirection: row". */
template <typename Word>
static void words(const std::string& name, void (*set)(YGNodeRef, Word), const char* (*say)(Word)) {
  for (int i = 0; std::string(say(Word(i))) != "unknown"; i++)
    setters.emplace_back(name + ": " + say(Word(i)), [=](YGNodeRef view, int, float) { set(view, Word(i)); });
}

#define WORDS(name, Property, Kind) words<YG##Kind>(name, YGNodeStyleSet##Property, YG##Kind##ToString);
#define NUMBER(name, Property) \
  setters.emplace_back(name, [](YGNodeRef view, int, float value) { YGNodeStyleSet##Property(view, value); });
#define LENGTH(name, Property) NUMBER(name, Property) NUMBER(name "%", Property##Percent)
#define AUTO(name, Property) \
  setters.emplace_back(name ": auto", [](YGNodeRef view, int, float) { YGNodeStyleSet##Property##Auto(view); });
#define EDGE(name, Property, Kind) \
  setters.emplace_back(name, [](YGNodeRef view, int edge, float value) { \
    YGNodeStyleSet##Property(view, YG##Kind(edge), value); \
  });
#define EDGES(name, Property) EDGE(name, Property, Edge) EDGE(name "%", Property##Percent, Edge)

static void makeSetters() {
  WORDS("direction", Direction, Direction)
  WORDS("flexDirection", FlexDirection, FlexDirection)
  WORDS("justifyContent", JustifyContent, Justify)
  WORDS("alignContent", AlignContent, Align)
  WORDS("alignItems", AlignItems, Align)
  WORDS("alignSelf", AlignSelf, Align)
  WORDS("position", PositionType, PositionType)
  WORDS("flexWrap", FlexWrap, Wrap)
  WORDS("overflow", Overflow, Overflow)
  WORDS("display", Display, Display)
  WORDS("boxSizing", BoxSizing, BoxSizing)
  NUMBER("flex", Flex)
  NUMBER("flexGrow", FlexGrow)
  NUMBER("flexShrink", FlexShrink)
  NUMBER("aspectRatio", AspectRatio)
  LENGTH("flexBasis", FlexBasis)
  AUTO("flexBasis", FlexBasis)
  LENGTH("width", Width)
  AUTO("width", Width)
  LENGTH("height", Height)
  AUTO("height", Height)
  LENGTH("minWidth", MinWidth)
  LENGTH("minHeight", MinHeight)
  LENGTH("maxWidth", MaxWidth)
  LENGTH("maxHeight", MaxHeight)
  EDGES("margin", Margin)
  setters.emplace_back("margin: auto", [](YGNodeRef view, int edge, float) {
    YGNodeStyleSetMarginAuto(view, YGEdge(edge));
  });
  EDGES("padding", Padding)
  EDGES("inset", Position)
  EDGE("border", Border, Edge)
  EDGE("gap", Gap, Gutter)
}

/** JavaScript's `measure`, which tells the width, the height and the baseline of a text. */
static napi_env env;
static napi_value measure;

struct Text {
  double width = 0, height = 0, baseline = 0;
};
static Text ask(YGNodeConstRef view, float width, YGMeasureMode wide, float height, YGMeasureMode high) {
  const double given[] = {double(reinterpret_cast<intptr_t>(YGNodeGetContext(view))), width, double(wide), height,
                          double(high)};
  napi_value args[5], global, answer;
  for (int i = 0; i < 5; i++) napi_create_double(env, given[i], &args[i]);
  napi_get_global(env, &global);
  Text text;
  if (napi_call_function(env, global, measure, 5, args, &answer) != napi_ok) return text;
  double* const sizes[] = {&text.width, &text.height, &text.baseline};
  for (int i = 0; i < 3; i++) {
    napi_value size;
    napi_get_element(env, answer, i, &size);
    napi_get_value_double(env, size, sizes[i]);
  }
  return text;
}

static YGSize sizeOf(YGNodeConstRef view, float width, YGMeasureMode wide, float height, YGMeasureMode high) {
  const auto text = ask(view, width, wide, height, high);
  return {float(text.width), float(text.height)};
}

static float baselineOf(YGNodeConstRef view, float width, float height) {
  return float(ask(view, width, YGMeasureModeExactly, height, YGMeasureModeExactly).baseline);
}

/**
 * place(steps: Float64Array, width, height, scale, measure) returns 8 numbers for each view, in the order in which they
 * begin. A step has three numbers: the index of a setter, an edge and a value. -1 begins a view, -2 ends it, and -3
 * says that it is the text with this number.
 */
static napi_value place(napi_env caller, napi_callback_info info) {
  size_t count = 5;
  napi_value args[5];
  env = caller;
  napi_get_cb_info(env, info, &count, args, nullptr, nullptr);
  double *steps, width, height, scale;
  size_t length;
  napi_get_typedarray_info(env, args[0], nullptr, &length, reinterpret_cast<void**>(&steps), nullptr, nullptr);
  napi_get_value_double(env, args[1], &width);
  napi_get_value_double(env, args[2], &height);
  napi_get_value_double(env, args[3], &scale);
  measure = args[4];

  const auto config = YGConfigNew();
  YGConfigSetErrata(config, YGErrataAll);
  YGConfigSetPointScaleFactor(config, float(scale));
  const auto screen = YGNodeNewWithConfig(config);
  YGNodeStyleSetMinWidth(screen, float(width));
  YGNodeStyleSetMaxWidth(screen, float(width));
  YGNodeStyleSetMinHeight(screen, float(height));
  YGNodeStyleSetMaxHeight(screen, float(height));
  std::vector<YGNodeRef> open{screen}, all;
  for (auto step = steps; step < steps + length; step += 3) {
    const auto top = open.back();
    if (step[0] == -1) {
      const auto view = YGNodeNewWithConfig(config);
      YGNodeInsertChild(top, view, YGNodeGetChildCount(top));
      open.push_back(view);
      all.push_back(view);
    } else if (step[0] == -2) {
      open.pop_back();
    } else if (step[0] == -3) {
      YGNodeSetContext(top, reinterpret_cast<void*>(intptr_t(step[2])));
      YGNodeSetMeasureFunc(top, sizeOf);
      YGNodeSetBaselineFunc(top, baselineOf);
    } else {
      setters[size_t(step[0])].second(top, int(step[1]), float(step[2]));
    }
  }
  YGNodeCalculateLayout(screen, float(width), float(height), YGDirectionLTR);

  napi_value buffer, places;
  double* out;
  napi_create_arraybuffer(env, all.size() * 8 * sizeof(double), reinterpret_cast<void**>(&out), &buffer);
  for (const auto view : all) {
    for (const double number : {YGNodeLayoutGetLeft(view), YGNodeLayoutGetTop(view), YGNodeLayoutGetWidth(view),
                                YGNodeLayoutGetHeight(view)})
      *out++ = number;
    for (const auto edge : {YGEdgeLeft, YGEdgeTop, YGEdgeRight, YGEdgeBottom})
      *out++ = YGNodeLayoutGetPadding(view, edge) + YGNodeLayoutGetBorder(view, edge);
  }
  napi_create_typedarray(env, napi_float64_array, all.size() * 8, buffer, 0, &places);
  YGNodeFreeRecursive(screen);
  YGConfigFree(config);
  return places;
}

NAPI_MODULE_INIT() {
  if (setters.empty()) makeSetters();
  napi_value names, name, function;
  napi_create_array(env, &names);
  for (size_t i = 0; i < setters.size(); i++) {
    napi_create_string_utf8(env, setters[i].first.c_str(), NAPI_AUTO_LENGTH, &name);
    napi_set_element(env, names, i, name);
  }
  napi_set_named_property(env, exports, "setters", names);
  napi_create_function(env, "place", NAPI_AUTO_LENGTH, place, nullptr, &function);
  napi_set_named_property(env, exports, "place", function);
  return exports;
}
