namespace VexaSDK;

/// <summary>What the SDK layer remembers of this device, whatever is played.</summary>
public sealed class GlobalCashData
{
    /// <summary>The games that were ever started here, in that order.</summary>
    public List<string> GameIsplayed = [];

    public string lastGameName = "";

    /// <summary>The SDK layer's own id of the device.</summary>
    public string dev_id = "";
}
