namespace Proj_pavik;

/// <summary>A voyage: a chapter of the explore mode.</summary>
public sealed class ExChapter : ConfigRow
{
    /// <summary>The first step of the voyage's main story, a row of <see cref="ExMainMission"/>.</summary>
    public int mainmissionID;

    /// <summary>The key of a localised text.</summary>
    public string name = "";

    /// <summary>The reward for exploring 25 percent of the voyage: pairs of item id and count.</summary>
    public int[] progress25 = [];

    public int[] progress50 = [];
    public int[] progress75 = [];
    public int[] progress100 = [];

    /// <summary>The discount of the honour shop: the player pays this many tenths of the price.</summary>
    public int discount;

    /// <summary>The number of events after which the voyage is completely explored.</summary>
    public int Times;

    /// <summary>The military rank that the player needs for the voyage.</summary>
    public int unLockMilitaryLv;

    /// <summary>The position of the voyage on the map where the player chooses a voyage, as x and y.</summary>
    public int[] coordinate = [];

    /// <summary>The number in the names of the voyage's pictures, which show its map, its planet and its sea.</summary>
    public int bgid;

    /// <summary>The colour that tints the map of the voyage: red, green and blue, from 0 to 255. If it is empty, the map isn't tinted.</summary>
    public int[] bgColor = [];

    /// <summary>The items that the game shows as possible rewards before the player begins the voyage.</summary>
    public int[] RewardPreview = [];

    /// <summary>The events with which the voyage begins, in this order.</summary>
    public int[] eventList = [];
}
