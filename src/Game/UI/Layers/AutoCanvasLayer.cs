namespace Proj_pavik;

/// <summary>Keeps a canvas just above or below the window that contains it.</summary>
public sealed class AutoCanvasLayer : AutoLayer<Canvas>;
