namespace Proj_pavik;

/// <summary>A badge for its kinds as a whole.</summary>
public sealed class RedDotItem_HideItem : RedDotItemBase;
