namespace VexaSDK;

/// <summary>The data that the SDK layer saves on this device for all games together.</summary>
public sealed class GlobalCashData
{
    /// <summary>The names of all games that were ever started on this device, in the order of their first start.</summary>
    public List<string> GameIsplayed = [];

    public string lastGameName = "";

    /// <summary>The SDK layer's own id of the device.</summary>
    public string dev_id = "";
}
