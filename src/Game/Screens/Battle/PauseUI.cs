namespace Proj_pavik.UI.MainMenu;

/// <summary>The menu of a paused battle.</summary>
public sealed class PauseUI : BaseUI;
