namespace CommonGameModule.User;

/// <summary>What a device may do.</summary>
public sealed class WhitelistResultData
{
    public string? msg;
    public int code;
    public Data? data;

    public sealed class Data
    {
        public int authorization;
    }
}
