namespace CommonGameModule.User;

/// <summary>The request for the rights of a device.</summary>
public sealed class WhitelistRequsetData
{
    public string? deviceId;
}
