namespace Proj_pavik;

/// <summary>Defines which layers collide with each other. Rays and area searches use masks instead, so this does not affect them.</summary>
public static class BattleLayers
{
    public const int Pickup = 13;

    /// <summary>Obstacles through which the player's ship cannot fly.</summary>
    public const int Obstacle = 14;

    /// <summary>The edges around the field at which bullets are removed.</summary>
    public const int DestroyArea = 16;

    /// <summary>Walls to the left and right of the field. They reflect some lasers, and nothing else touches them.</summary>
    public const int SideWalls = 17;

    /// <summary>Walls above and below the field, for lasers that are reflected there, too.</summary>
    public const int EndWalls = 18;

    /// <summary>Returns the mask of one layer, for rays and area searches.</summary>
    public static int GetMask(int layer) => 1 << layer;

    public static void ConfigureCollisions()
    {
        ContactLayers.IgnoreAllCollisions();
        ContactLayers.AllowCollisions(GlobalConst.PlayerLayer, GlobalConst.EnemyLayer);
        ContactLayers.AllowCollisions(GlobalConst.PlayerLayer, GlobalConst.EnemybulletLayer);
        ContactLayers.AllowCollisions(GlobalConst.PlayerLayer, Pickup);
        ContactLayers.AllowCollisions(GlobalConst.PlayerbulletLayer, GlobalConst.EnemyLayer);
        ContactLayers.AllowCollisions(DestroyArea, GlobalConst.PlayerbulletLayer);
        ContactLayers.AllowCollisions(DestroyArea, GlobalConst.EnemybulletLayer);
    }
}
