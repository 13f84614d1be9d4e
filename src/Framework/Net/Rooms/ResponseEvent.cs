namespace Ferrox.Net;

/// <summary>How a request to a room went.</summary>
public sealed record ResponseEvent(int Code, string Msg = "", string Seq = "", object? Data = null)
{
    public override string ToString() => $$"""{"Code":{{Code}},"Seq":"{{Seq}}","Msg":"{{Msg}}","Data":{{Data}}}""";
}
