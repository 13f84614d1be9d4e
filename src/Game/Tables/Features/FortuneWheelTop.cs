namespace Proj_pavik;

/// <summary>
/// The milestones in one cycle of the lucky wheel: additional rewards after certain numbers of turns.
/// The lists have one entry for each milestone.
/// </summary>
/// <remarks>Nothing reads Rates, Background, Title, Text and Pic.</remarks>
public sealed class FortuneWheelTop : ConfigRow
{
    /// <summary>The <see cref="Fortunewheel.RollGroup"/> for all cycles that have no wheel of their own. The game reads it only from the last row.</summary>
    public int RollGroup;

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];

    /// <summary>The number of turns in this cycle that each milestone needs.</summary>
    public int[] NeedCount = [];

    /// <summary>The rarities that are shown with ships and wingmen.</summary>
    public int[] Rates = [];

    /// <summary>The names of the sprites for the background.</summary>
    public string[] Background = [];

    /// <summary>The names of the sprites for the titles, without "_LD" at their end.</summary>
    public string[] Title = [];

    /// <summary>Keys of texts.</summary>
    public string[] Text = [];

    /// <summary>The key of a picture with words in it; there is such a picture for each language.</summary>
    public string Pic = "";

    /// <summary>Returns the row for a cycle, counted from 0. All cycles after the last row use that row.</summary>
    public static FortuneWheelTop? FindByCycleOrLast(int cycle)
    {
        var rows = FortuneWheelTopDictionary.GetParamList();
        return rows.Find(row => row.id == cycle + 1) ?? rows.LastOrDefault();
    }
}
