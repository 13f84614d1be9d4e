namespace Proj_pavik;

/// <summary>A field of the wheel on the victory screen, which multiplies the reward.</summary>
/// <remarks>Nothing reads Percent and Color.</remarks>
public sealed class MissionRandomPrize : ConfigRow
{
    /// <summary>The factor by which the reward is multiplied.</summary>
    public float Nums;

    /// <summary>How long the pointer can stay on this field, in seconds: the shortest and the longest time.</summary>
    public float[] waitTime = [];

    public int Percent;
    public string Color = "";
}
