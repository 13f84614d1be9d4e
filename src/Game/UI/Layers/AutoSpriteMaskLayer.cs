namespace Proj_pavik;

/// <summary>Lets a sprite mask work up to the place of its window in the drawing order, in the layers that the template names.</summary>
public sealed class AutoSpriteMaskLayer : AutoLayer<SpriteMask>
{
    protected override void ApplySorting(SpriteMask target, Canvas window) => target.SortingOrder = target.FrontSortingOrder = window.SortingOrder + OrderOffer;
}
