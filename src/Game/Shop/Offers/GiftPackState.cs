namespace Proj_pavik;

/// <summary>The state of one reward of a surprise gift.</summary>
public enum GiftPackState
{
    Locked = 0,
    CanObtain = 1,
    Obatained = 2,
}
