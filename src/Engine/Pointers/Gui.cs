namespace Pavik.Engine;

/// <summary>Immediate-mode panels, drawn over everything else; used from <see cref="Component.OnGui"/>.</summary>
public static class Gui;
