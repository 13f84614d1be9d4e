namespace Proj_pavik;

/// <summary>A wingman at one number of stars.</summary>
public sealed class WingmanStarPro : ConfigRow
{
    public int WingmanID;
}
