namespace Pavik.Players;

/// <summary>The kinds of things that a player can see in a battle.</summary>
public enum SeenObjectKind
{
    Pickup,
    Enemy,
    Bullet,

    /// <summary>A beam, or the warning of one.</summary>
    Beam,

    /// <summary>An area that harms ships inside it, such as a cloud.</summary>
    Area,
}
