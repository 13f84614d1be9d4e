namespace Proj_pavik;

/// <summary>The states that a window on the stack asks for: first that of the home screen's status panel, then that of its tab bar.</summary>
public sealed record SpecialUIState(IUIOrder ui, UIShowState[] states);
