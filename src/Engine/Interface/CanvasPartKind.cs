/*
 * Has the same three values, in the same order, as CanvasDrawStepKind.
 */
namespace Pavik.Engine;

internal enum CanvasPartKind : byte
{
    Graphic,
    MaskBegin,
    MaskEnd,
}
