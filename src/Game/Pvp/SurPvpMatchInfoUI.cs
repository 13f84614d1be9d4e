namespace Proj_pavik.UI.MainMenu;

/// <summary>The players of a survival battle.</summary>
public sealed class SurPvpMatchInfoUI : BaseUI;
