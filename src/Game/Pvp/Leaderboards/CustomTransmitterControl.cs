namespace Proj_pavik;

[StandIn("player versus player")]
public sealed class CustomTransmitterControl : RichControlBase<CustomTransmitterControl>
{
    public CustomTransmitter CustomTransmitter { get; } = new();

    /// <param name="baseUrl">Where the leaderboards are.</param>
    public static void InitTransmitter(string baseUrl) { }
}
