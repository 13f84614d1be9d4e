namespace Proj_pavik.UI.MainMenu;

/// <summary>Presents a pilot.</summary>
public sealed class PilotShowUI : BaseUI;
