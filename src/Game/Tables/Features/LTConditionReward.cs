namespace Proj_pavik;

/// <summary>A pack that is offered for a limited time after a certain action of the player.</summary>
/// <remarks>Nothing reads ScoreTips, JumpId and offPrice.</remarks>
public sealed class LTConditionReward : ConfigRow
{
    /// <summary>The name of the pack in the statistics.</summary>
    public string mark = "";

    /// <summary>The name of the pack, as the key of a localised text. <see cref="topic"/> and <see cref="desc"/> are keys of texts, too.</summary>
    public string name = "";

    public string topic = "";
    public string desc = "";

    /// <summary>The group of the pack. One window shows all packs of the same group. Group 1 is for packs with ships.</summary>
    public int groupID;

    /// <summary>Conditions that must all be met for the offer.</summary>
    public Determine[] Determines = [];

    /// <summary>Another pack that is offered together with this one; 0 for none.</summary>
    public int togetherID;

    /// <summary>The number of the template that shows the contents; packs with 11 or 12 are never offered.</summary>
    public int ConUIID;

    public string Sprite = "";

    /// <summary>Whether the number of purchases starts again at 0 each day.</summary>
    public bool IsRefresh;

    /// <summary>The number of purchases after which the offer ends. With 0, the pack is never offered; with less than 0, there is no limit.</summary>
    public int maxCount;

    /// <summary>After the window of the pack's group has opened, it doesn't open by itself for this number of seconds.</summary>
    public int OpenCD;

    public int ScoreTips;

    /// <summary>How many times the game can offer the pack to the same player.</summary>
    public int maxTimes;

    public string discount = "";

    /// <summary>The product of the store; 0 if the player gets the pack for watching an advertisement.</summary>
    public int price;

    public int JumpId;

    /// <summary>For packs with a ship, the ship and the stage of its trial flight; for packs with a wingman, the wingman.</summary>
    public int[] ExtraInfo = [];

    /// <summary>The chance that the pack is offered when all conditions are met: 0 for never, 9999 for always.</summary>
    public int packWeight;

    /// <summary>The duration of the offer, in seconds.</summary>
    public int packAliveTime;

    /// <summary>Pairs of item id and count.</summary>
    public int[] packDetail = [];

    /// <summary>The action of the player after which the pack can be offered.</summary>
    public PlayEvent purchaseType;

    /// <summary>The id that the action must be about, such as that of a ship or an item; -1 for any.</summary>
    public int purchaseValue1;

    /// <summary>For most actions, the lowest value with which the pack is offered, such as the star of a ship; -1 for no limit.</summary>
    public int purchaseValue2;

    /// <summary>The highest value with which the pack is offered, such as the star of a ship; -1 for no limit.</summary>
    public int purchaseValue3;

    /// <summary>
    /// The game offers the pack only while the player's furthest mission is in this range: the first and the last mission.
    /// A number below 0 means no limit, here and in <see cref="PValues"/> and <see cref="ADValues"/>.
    /// </summary>
    public int[] MValues = [];

    /// <summary>The game offers the pack only to players with this number of purchases: the lowest and the highest number.</summary>
    public int[] PValues = [];

    /// <summary>The game offers the pack only to players who have watched this number of advertisements: the lowest and the highest number.</summary>
    public int[] ADValues = [];

    public string offPrice = "";

    /// <summary>What the player must have bought before: pairs of product and count.</summary>
    public int[] PrePurchase = [];

    /// <summary>Whether only the purchases of the present day count for <see cref="PrePurchase"/>.</summary>
    public bool ResetPre;
}
