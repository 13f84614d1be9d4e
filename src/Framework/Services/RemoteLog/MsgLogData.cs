namespace Ferrox;

/// <summary>A line of the log in the format of the remote log service.</summary>
internal sealed class MsgLogData
{
    public string time = "";
    public string appver = "";
    public string pkg = "";
    public string dev_id = "";
    public string message = "";
    public string vexa_id = "";
    public int seq;
}
