namespace Ferrox.Net;

/// <summary>The errors that rooms and their relay can answer with, as far as anybody names them.</summary>
public static class ErrCode
{
    public const int EcOk = 0;
    public const int EcNoRight = 7;
    public const int EcSdkSendFail = 90001;
}
