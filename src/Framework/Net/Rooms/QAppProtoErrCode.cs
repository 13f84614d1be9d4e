namespace Ferrox.Net;

/// <summary>The reasons for which the client itself refuses a request.</summary>
public enum QAppProtoErrCode
{
    EcOk = 0,
    EcSdkSendFail = 90001,
    EcSdkUninit = 90002,
    EcSdkResTimeout = 90003,
    EcSdkNoLogin = 90004,
    EcSdkNoCheckLogin = 90005,
}
