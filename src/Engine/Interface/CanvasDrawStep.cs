namespace Pavik.Engine;

/// <summary>One step of drawing a canvas: a graphic, or the begin or end of a mask that has the graphic's shape.</summary>
/// <param name="Group">The nearest canvas group, which may fade it.</param>
/// <param name="MaskBits">One bit for each mask around the graphic; for the begin and end of a mask, its own bit alone.</param>
internal readonly record struct CanvasDrawStep(CanvasDrawStepKind Kind, Graphic Graphic, CanvasGroup? Group, byte MaskBits);
