namespace Ferrox;

/// <summary>One line of the log as the remote log service takes it.</summary>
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
