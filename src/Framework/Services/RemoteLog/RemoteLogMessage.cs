namespace Ferrox;

/// <summary>What one post to the remote log service holds.</summary>
internal sealed class RemoteLogMessage
{
    public string uuid = "";
    public List<MsgLogData> data = [];
}
