namespace Ferrox.Net;

/// <summary>What every answer of a service begins with.</summary>
public class IResponseData
{
    /// <summary>0 when all went well.</summary>
    public int code;

    public string? msg;
}
