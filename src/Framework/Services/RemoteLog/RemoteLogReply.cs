namespace Ferrox;

/// <summary>The remote log service's answer to a post.</summary>
internal sealed class RemoteLogReply
{
    private const string AcceptedCode = "0";

    public string code = "";
    public string msg = "";

    public bool IsAccepted => code == AcceptedCode;
}
