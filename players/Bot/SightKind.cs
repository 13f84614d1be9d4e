namespace Pavik.Players;

/// <summary>What a player takes something for.</summary>
public enum SightKind
{
    Pickup,
    Enemy,
    Bullet,

    /// <summary>Or the warning of one.</summary>
    Beam,

    /// <summary>Harms whoever is in it, such as a cloud.</summary>
    Area,
}
