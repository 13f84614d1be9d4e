namespace Proj_pavik;

/// <summary>A condition pack with a wingman, which is drawn above the contents.</summary>
public sealed class WingmanPack : ConPackContent
{
    public LargeDrawing Drawing = null!;

    public override void RefreshItem()
    {
        base.RefreshItem();
        if (PackConfig.ExtraInfo is [var id, ..] && WingmanDictionary.GetParam(id) is { } wingman)
            Drawing.Show(wingman, WingmanControl.I.GetWingmanStar(id));
    }
}
