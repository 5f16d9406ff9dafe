// The story's names for "call me back when it is over", "here is how far it is" and "this stage was chosen".
global using ZyrelFloatDelegate = System.Action<float>;
global using ZyrelStageDelegate = System.Action<Zyrel.StageIDPair>;
global using ZyrelVoidDelegate = System.Action;
