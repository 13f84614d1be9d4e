namespace Proj_pavik;

/// <summary>A condition pack for a wingman, who is seen above it.</summary>
public sealed class WingmanPack : ConPackContent
{
    public LargeDrawing Drawing = null!;

    public override void RefreshItem()
    {
        base.RefreshItem();
        if (Row.ExtraInfo is [var id, ..] && WingmanDictionary.GetParam(id) is { } wingman)
            Drawing.Show(wingman, WingmanControl.I.GetWingmanStar(id));
    }
}
