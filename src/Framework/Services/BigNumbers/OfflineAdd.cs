namespace Ferrox;

/// <summary>A span of time in which the income is higher while the player is offline.</summary>
public sealed class OfflineAdd
{
    /// <summary>The start in seconds, on the same clock as the start and end of the income.</summary>
    public int starTime;
    public int endTime;

    /// <summary>The additional income, in ten-thousandths of the usual one.</summary>
    public int multiple;
}
