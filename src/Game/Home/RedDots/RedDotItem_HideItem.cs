namespace Proj_pavik;

/// <summary>A badge for all things of its kinds, not only for one of them.</summary>
public sealed class RedDotItem_HideItem : RedDotItemBase;
