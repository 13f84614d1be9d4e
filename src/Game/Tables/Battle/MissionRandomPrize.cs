namespace Proj_pavik;

/// <summary>A field of the wheel on the victory screen.</summary>
/// <remarks>Nothing reads Percent and Color.</remarks>
public sealed class MissionRandomPrize : ConfigRow
{
    /// <summary>Times the reward.</summary>
    public float Nums;

    /// <summary>The least and the most seconds that the pointer rests here.</summary>
    public float[] waitTime = [];

    public int Percent;
    public string Color = "";
}
