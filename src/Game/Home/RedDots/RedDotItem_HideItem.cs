namespace Proj_pavik;

/// <summary>A badge for its kinds as a whole.</summary>
public sealed class RedDotItem_HideItem : RedDotItemBase
{
    public SceneObject? redDotObj;

    protected override void SetRedDotActive(bool show) => redDotObj?.SetActive(show);
}
