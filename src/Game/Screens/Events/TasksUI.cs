namespace Proj_pavik.UI.MainMenu;

/// <summary>What can be done each day, and what pays once.</summary>
[StandIn("events")]
public sealed class TasksUI : UIOrderBase;
