namespace CommonGameModule.User;

/// <summary>The answer with the rights of a device.</summary>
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
