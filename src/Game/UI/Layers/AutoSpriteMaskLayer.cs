namespace Proj_pavik;

/// <summary>Adapts a sprite mask to the window that contains it: the mask works up to the window's place in the drawing order, in the layers that are set in its template.</summary>
public sealed class AutoSpriteMaskLayer : AutoLayer<SpriteMask>
{
    protected override void Place(SpriteMask target, Canvas window) => target.SortingOrder = target.FrontSortingOrder = window.SortingOrder + OrderOffer;
}
