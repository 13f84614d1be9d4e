namespace Proj_pavik;

/// <summary>Turns bullets back.</summary>
public sealed class BulletCounterTrigger : Component
{
    public string bulletTag = GlobalConst.BulletTag;

    /// <summary>Told of each bullet that was turned.</summary>
    public Action<int>? ConsumeCounter { get; set; }
}
