namespace Proj_pavik;

/// <summary>The reason why the player gets or spends an item (<see cref="ItemWay"/>), with a further detail for the statistics.</summary>
public sealed class ItemWayInfo(ItemWay way, string msg)
{
    public static readonly ItemWayInfo Default = new(ItemWay.默认, "");
    public static readonly ItemWayInfo Uni = new(ItemWay.默认, "");
    public static readonly ItemWayInfo Cheat = new(ItemWay.作弊菜单, "");
    public static readonly ItemWayInfo Explore = new(ItemWay.探索模式, "");
    public static readonly ItemWayInfo Update = new(ItemWay.版本升级, "");
    public static readonly ItemWayInfo NewInfinity = new(ItemWay.新无尽, "");

    public readonly ItemWay ItemWay = way;
    public readonly string msg = msg;

    /// <summary>Whether the player gets the item automatically, because it wasn't taken in time.</summary>
    public bool IsAutoClaimed { get; private init; }

    public ItemWayInfo(ItemWay way, int detail) : this(way, detail.ToString()) { }

    /// <summary>The reason for the same item after a video has doubled it.</summary>
    public ItemWayInfo ForDoubledReward => new(ItemWay + 1, msg);

    /// <summary>The reason for the same item if the player hasn't taken it in time, and gets it automatically.</summary>
    public ItemWayInfo ForAutoClaimedReward => new(ItemWay, msg) { IsAutoClaimed = true };

    /// <summary>Converts an <see cref="ItemWay"/> that needs no further detail.</summary>
    public static implicit operator ItemWayInfo(ItemWay way) => new(way, "");
}
