namespace Ferrox.Net;

/// <summary>A message from one player to all players in a room.</summary>
public sealed record BroadcastEvent(object? Data, string Seq)
{
    public override string ToString() => $$"""{"Seq":"{{Seq}}","Data":{{Data}}}""";
}
