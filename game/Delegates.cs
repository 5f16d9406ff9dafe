// The story's names for "call me back when it is over" and "here is how far it is".
global using ZyrelFloatDelegate = System.Action<float>;
global using ZyrelVoidDelegate = System.Action;
