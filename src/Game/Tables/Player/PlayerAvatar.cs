namespace Proj_pavik;

/// <summary>An avatar that the player can choose.</summary>
public sealed class PlayerAvatar : ConfigRow
{
    /// <summary>0 if every player can choose the avatar, 1 if it is only for owners of a certain ship.</summary>
    public int avatarType;

    /// <summary>The ship that the player needs for the avatar.</summary>
    public int holdId;

    public string avatarSprite = "";
}
