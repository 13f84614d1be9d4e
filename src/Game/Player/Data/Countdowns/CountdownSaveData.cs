namespace Proj_pavik;

/// <summary>The countdowns as they are saved.</summary>
public sealed class CountdownSaveData
{
    public CDData[]? userCDDataList;
}
