namespace CommonGameModule.User;

/// <summary>Whose rights the account service is asked for.</summary>
public sealed class WhitelistRequsetData
{
    public string? deviceId;
}
