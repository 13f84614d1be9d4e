namespace Proj_pavik;

/// <summary>What an entry of the window stack asks of the home screen's permanent panels: first of the status panel, then of the tab bar.</summary>
public sealed record SpecialUIState(IUIOrder ui, UIShowState[] states);
