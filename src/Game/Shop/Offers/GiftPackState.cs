namespace Proj_pavik;

/// <summary>How far the player is with a reward of a surprise gift.</summary>
public enum GiftPackState
{
    Locked = 0,
    CanObtain = 1,
    Obatained = 2,
}
