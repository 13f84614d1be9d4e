namespace Ferrox.Net;

/// <summary>The result of a request to a room.</summary>
public sealed record ResponseEvent(int Code, string Msg = "", string Seq = "", object? Data = null)
{
    public override string ToString() => $$"""{"Code":{{Code}},"Seq":"{{Seq}}","Msg":"{{Msg}}","Data":{{Data}}}""";
}
