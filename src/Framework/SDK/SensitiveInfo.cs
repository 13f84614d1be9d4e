namespace VexaSDK;

/// <summary>What a service says of a text that others are to read.</summary>
public sealed class SensitiveInfo
{
    public string? code;
    public string? msg;
    public Data? data;

    public sealed class Data
    {
        public string? riskDescription;
        public string? requestId;
        public bool levelFlag;
    }
}
