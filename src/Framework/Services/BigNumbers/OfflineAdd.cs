namespace Ferrox;

/// <summary>A span of time in which an offline gain is higher.</summary>
public sealed class OfflineAdd
{
    /// <summary>In seconds, as the gain's own start and end.</summary>
    public int starTime;
    public int endTime;

    /// <summary>What is added, in ten-thousandths of the usual gain.</summary>
    public int multiple;
}
