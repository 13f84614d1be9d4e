namespace Proj_pavik;

/// <summary>A row of the table "PlayerAvatar".</summary>
public sealed class PlayerAvatar : ConfigRow;
