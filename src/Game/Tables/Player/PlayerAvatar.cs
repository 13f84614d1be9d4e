namespace Proj_pavik;

/// <summary>A picture that stands for the player.</summary>
public sealed class PlayerAvatar : ConfigRow
{
    /// <summary>0 for everybody, 1 for owners of a ship.</summary>
    public int avatarType;

    /// <summary>That ship.</summary>
    public int holdId;

    public string avatarSprite = "";
}
