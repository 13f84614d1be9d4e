namespace Ferrox.Net;

/// <summary>What somebody tells a whole room.</summary>
public sealed record BroadcastEvent(object? Data, string Seq)
{
    public override string ToString() => $$"""{"Seq":"{{Seq}}","Data":{{Data}}}""";
}
