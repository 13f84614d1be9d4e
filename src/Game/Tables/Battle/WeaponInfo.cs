namespace Proj_pavik;

/// <summary>A weapon and its place on the ship.</summary>
public sealed record WeaponInfo
{
    public int id;
    public Vector3 pos;
}
