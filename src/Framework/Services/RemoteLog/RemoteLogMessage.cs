namespace Ferrox;

/// <summary>The content of one post to the remote log service.</summary>
internal sealed class RemoteLogMessage
{
    public string uuid = "";
    public List<MsgLogData> data = [];
}
