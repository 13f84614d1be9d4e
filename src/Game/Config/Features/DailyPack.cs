namespace Proj_pavik;

/// <summary>A pack that can be had every day.</summary>
public sealed class DailyPack : ConfigRow
{
    public int buyLimitCount;
}
