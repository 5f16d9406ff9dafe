// The story's names for "call me back when it is over", "here is how far it is", "this stage was chosen" and "this thing is held".
global using ZyrelFloatDelegate = System.Action<float>;
global using ZyrelFrameworkHotspotDelegate = System.Action<Zyrel.Adventure.Hotspot?>;
global using ZyrelStageDelegate = System.Action<Zyrel.StageIDPair>;
global using ZyrelVoidDelegate = System.Action;
