namespace Proj_pavik;

/// <summary>The one place that says whose colliders meet. Rays and areas ask by masks and do not need it.</summary>
public static class BattleLayers
{
    public const int Pickup = 13;

    /// <summary>The player's ship steers around them.</summary>
    public const int Obstacle = 14;

    /// <summary>What flies beyond it is gone.</summary>
    public const int DestroyArea = 16;

    /// <summary>They throw some lasers back, and nothing else meets them.</summary>
    public const int SideWalls = 17;

    /// <summary>Above and below the field.</summary>
    public const int EndWalls = 18;

    /// <summary>The layer as rays ask for it.</summary>
    public static int Mask(int layer) => 1 << layer;

    public static void SetContacts()
    {
        ContactLayers.IgnoreAll();
        ContactLayers.Allow(GlobalConst.PlayerLayer, GlobalConst.EnemyLayer);
        ContactLayers.Allow(GlobalConst.PlayerLayer, GlobalConst.EnemybulletLayer);
        ContactLayers.Allow(GlobalConst.PlayerLayer, Pickup);
        ContactLayers.Allow(GlobalConst.PlayerbulletLayer, GlobalConst.EnemyLayer);
        ContactLayers.Allow(DestroyArea, GlobalConst.PlayerbulletLayer);
        ContactLayers.Allow(DestroyArea, GlobalConst.EnemybulletLayer);
    }
}
