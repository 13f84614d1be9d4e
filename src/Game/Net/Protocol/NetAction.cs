namespace Proj_pavik;

/// <summary>Answers the messages of the game's own services.</summary>
public sealed class NetAction;
