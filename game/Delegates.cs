// The story's names for "call me back when it is over", "yes or no", "here is how far it is", "this card is looked at", "this stage was chosen" and "this thing is held".
global using ZyrelBoolDelegate = System.Action<bool>;
global using ZyrelFloatDelegate = System.Action<float>;
global using ZyrelFrameworkHotspotDelegate = System.Action<Zyrel.Adventure.Hotspot?>;
global using ZyrelIntDelegate = System.Action<int>;
global using ZyrelStageDelegate = System.Action<Zyrel.StageIDPair>;
global using ZyrelVoidDelegate = System.Action;
