namespace Ferrox.Net;

/// <summary>The fields that every answer of a service has.</summary>
public class IResponseData
{
    /// <summary>The error code; 0 if the request was successful.</summary>
    public int code;

    public string? msg;
}
