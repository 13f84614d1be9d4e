namespace Proj_pavik;

/// <summary>A field of the lucky wheel.</summary>
/// <remarks>Nothing reads RIndex.</remarks>
public sealed class Fortunewheel : ConfigRow
{
    /// <summary>The cycle in which the field is on the wheel, from 0 on.</summary>
    public int RollGroup;

    /// <summary>The item that the player wins with this field.</summary>
    public int RId;

    public int RNum;

    /// <summary>The weight with which the field is drawn; 0 for never.</summary>
    public int RWeight;

    public int RIndex;

    /// <summary>Returns the fields of the wheel for a cycle. Cycles without fields of their own use those of the last <see cref="FortuneWheelTop"/>.</summary>
    public static List<Fortunewheel> GetWheelFields(int cycle)
    {
        var fields = FortunewheelDictionary.GetParamList();
        return fields.FindAll(field => field.RollGroup == cycle) is { Count: > 0 } own
            ? own
            : fields.FindAll(field => field.RollGroup == FortuneWheelTopDictionary.GetParamList().LastOrDefault()?.RollGroup);
    }
}
