namespace Proj_pavik;

/// <summary>A weapon and where on the ship it sits.</summary>
public sealed record WeaponInfo
{
    public int id;
    public Vector3 pos;
}
