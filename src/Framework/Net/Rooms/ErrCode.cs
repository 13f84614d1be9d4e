namespace Ferrox.Net;

/// <summary>The error codes of rooms and their relay server that have a name.</summary>
public static class ErrCode
{
    public const int EcOk = 0;
    public const int EcNoRight = 7;
    public const int EcSdkSendFail = 90001;
}
