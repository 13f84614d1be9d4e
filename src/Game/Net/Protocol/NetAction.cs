namespace Proj_pavik;

/// <summary>Answers the messages of the game's own services.</summary>
[StandIn("network")]
public sealed class NetAction;
