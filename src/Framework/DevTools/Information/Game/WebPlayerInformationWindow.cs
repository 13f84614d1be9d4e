namespace CommonGameModule.Debugger;

/// <summary>The page that the game runs in; a desktop has none.</summary>
public sealed class WebPlayerInformationWindow() : InformationWindow(new InformationSection("Web Player Information", [.. InformationRow.Always("", "Absolute URL")]));
