namespace Proj_pavik;

/// <summary>For a canvas within a window.</summary>
public sealed class AutoCanvasLayer : AutoLayer<Canvas>;
