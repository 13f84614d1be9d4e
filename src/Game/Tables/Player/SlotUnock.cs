namespace Proj_pavik;

/// <summary>What opens a slot of the ship; the id is its place from 1 on.</summary>
public sealed class SlotUnock : ConfigRow
{
    /// <summary>-1 when no mission does.</summary>
    public int missionID;

    /// <summary>What opening it early costs in diamonds; 0 when it cannot be.</summary>
    public int unlockDiamond;

    public UserItemData Price => new(Currency.Diamonds, unlockDiamond);
}
