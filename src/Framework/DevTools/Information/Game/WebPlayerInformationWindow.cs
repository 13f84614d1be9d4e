namespace CommonGameModule.Debugger;

/// <summary>Would show the web page in which the game runs. On a desktop there is none.</summary>
public sealed class WebPlayerInformationWindow() : InformationWindow(
    new InformationSection("Web Player Information", [.. InformationRow.CreateConstantRows("", "Absolute URL")]));
