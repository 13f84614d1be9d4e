using Ferrox.Net;

namespace Proj_pavik;

/// <summary>Holds the object that sends requests to the leaderboards of the ladder.</summary>
public sealed class CustomTransmitterControl : RichControlBase<CustomTransmitterControl>
{
    public CustomTransmitter CustomTransmitter { get; private set; } = new();

    /// <param name="baseUrl">The address of the account service.</param>
    public void InitTransmitter(string baseUrl)
    {
        CustomTransmitter = HttpManager.Instance.CreateTransmotter<CustomTransmitter>(baseUrl);
        CustomTransmitter.InitProtocol();
    }
}
