namespace Proj_pavik;

/// <summary>For a mask within a window: it masks up to the window's place, in the layers that its template gives.</summary>
public sealed class AutoSpriteMaskLayer : AutoLayer<SpriteMask>
{
    protected override void Place(SpriteMask target, Canvas window) => target.SortingOrder = target.FrontSortingOrder = window.SortingOrder + OrderOffer;
}
