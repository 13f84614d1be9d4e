namespace VexaSDK;

/// <summary>A service's verdict on whether other players may read a text.</summary>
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
