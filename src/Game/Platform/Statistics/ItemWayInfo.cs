namespace Proj_pavik;

/// <summary>Where an item came from or what it went into, with a detail.</summary>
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

    /// <summary>The player has not taken it in time.</summary>
    public bool IsLeftOver { get; private init; }

    public ItemWayInfo(ItemWay way, int detail) : this(way, detail.ToString()) { }

    /// <summary>How the same is booked once a video has doubled it.</summary>
    public ItemWayInfo Doubled => new(ItemWay + 1, msg);

    /// <summary>How the same is booked when it comes by itself at last.</summary>
    public ItemWayInfo LeftOver => new(ItemWay, msg) { IsLeftOver = true };

    /// <summary>A way that says all.</summary>
    public static implicit operator ItemWayInfo(ItemWay way) => new(way, "");
}
