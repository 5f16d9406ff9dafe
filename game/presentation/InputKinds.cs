namespace Zyrel;

public enum UIScaleMode { Standard, Zoomed }
public enum ZyrelInputMethod { PC, Touch, Controller }
