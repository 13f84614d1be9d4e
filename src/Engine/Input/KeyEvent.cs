namespace Pavik.Engine;

/// <summary>A key that went down or up, by its name ("Escape", "A", "Left"); a held key repeats its going down.</summary>
public readonly record struct KeyEvent(string Key, bool IsDown, bool IsRepeat);
