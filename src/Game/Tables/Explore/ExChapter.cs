namespace Proj_pavik;

/// <summary>A voyage.</summary>
public sealed class ExChapter : ConfigRow
{
    /// <summary>The first of its <see cref="ExMainMission"/> rows.</summary>
    public int mainmissionID;

    /// <summary>A text's key.</summary>
    public string name = "";

    /// <summary>What a quarter of the way brings: items and counts by turns.</summary>
    public int[] progress25 = [];

    public int[] progress50 = [];
    public int[] progress75 = [];
    public int[] progress100 = [];

    /// <summary>What the honour shop asks, in tenths of its prices.</summary>
    public int discount;

    /// <summary>How many events make it wholly explored.</summary>
    public int Times;

    /// <summary>The military rank that opens it.</summary>
    public int unLockMilitaryLv;

    /// <summary>Where it stands among the voyages to choose from, by x and y.</summary>
    public int[] coordinate = [];

    /// <summary>The number in the names of its pictures: the map, its planet, and the sea through the glass where voyages are chosen.</summary>
    public int bgid;

    /// <summary>The light over its map: red, green and blue up to 255; empty leaves the map as it is.</summary>
    public int[] bgColor = [];

    /// <summary>Items that are worth the voyage.</summary>
    public int[] RewardPreview = [];

    /// <summary>The events that come first, in this order.</summary>
    public int[] eventList = [];
}
