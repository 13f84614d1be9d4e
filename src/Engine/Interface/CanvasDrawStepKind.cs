/*
 * Selects whether CanvasPainter draws a graphic, sets mask bits or clears them.
 */
namespace Pavik.Engine;

internal enum CanvasDrawStepKind : byte
{
    Graphic,
    MaskBegin,
    MaskEnd,
}
