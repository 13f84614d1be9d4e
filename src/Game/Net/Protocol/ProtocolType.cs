namespace Proj_pavik;

/// <summary>The ids of the messages of the game's own services.</summary>
[StandIn("network")]
public sealed class ProtocolType;
