namespace Proj_pavik;

/// <summary>What a player may have and do.</summary>
public static class UserIdentityManager
{
    public static int GetData(IdentityValueKind kind) => 0;
}
