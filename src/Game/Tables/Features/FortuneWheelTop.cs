namespace Proj_pavik;

/// <summary>A cycle of the lucky wheel, with what its draws add up to; the lists have an entry for each milestone.</summary>
/// <remarks>Nothing reads Rates, Background, Title, Text and Pic.</remarks>
public sealed class FortuneWheelTop : ConfigRow
{
    /// <summary>In the last row, the wheel of all cycles that have none.</summary>
    public int RollGroup;

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];

    /// <summary>Draws in this cycle.</summary>
    public int[] NeedCount = [];

    /// <summary>Rarities, shown with ships and wingmen.</summary>
    public int[] Rates = [];

    /// <summary>Sprites.</summary>
    public string[] Background = [];

    /// <summary>Sprites, without "_LD" at their end.</summary>
    public string[] Title = [];

    /// <summary>Keys of texts.</summary>
    public string[] Text = [];

    /// <summary>The key of a picture with words.</summary>
    public string Pic = "";

    /// <summary>The row of a cycle, from 0; the last one goes on for ever.</summary>
    public static FortuneWheelTop? OfCycle(int cycle)
    {
        var rows = FortuneWheelTopDictionary.GetParamList();
        return rows.Find(row => row.id == cycle + 1) ?? rows.LastOrDefault();
    }
}
