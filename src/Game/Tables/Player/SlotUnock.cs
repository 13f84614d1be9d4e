namespace Proj_pavik;

/// <summary>The condition that opens an equipment slot. The id is the number of the slot, from 1 on.</summary>
public sealed class SlotUnock : ConfigRow
{
    /// <summary>The mission that opens the slot; -1 for none.</summary>
    public int missionID;

    /// <summary>The price in diamonds for opening the slot early; 0 if that isn't possible.</summary>
    public int unlockDiamond;

    public UserItemData Price => new(Currency.Diamonds, unlockDiamond);
}
