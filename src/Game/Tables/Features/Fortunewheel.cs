namespace Proj_pavik;

/// <summary>A field of the lucky wheel.</summary>
/// <remarks>Nothing reads RIndex.</remarks>
public sealed class Fortunewheel : ConfigRow
{
    /// <summary>The cycle whose wheel it is on, from 0.</summary>
    public int RollGroup;

    /// <summary>The item that it gives.</summary>
    public int RId;

    public int RNum;

    /// <summary>0 is never drawn.</summary>
    public int RWeight;

    public int RIndex;

    /// <summary>The wheel of a cycle, field by field; cycles without one share that of the last <see cref="FortuneWheelTop"/>.</summary>
    public static List<Fortunewheel> OfCycle(int cycle)
    {
        var fields = FortunewheelDictionary.GetParamList();
        return fields.FindAll(field => field.RollGroup == cycle) is { Count: > 0 } own
            ? own
            : fields.FindAll(field => field.RollGroup == FortuneWheelTopDictionary.GetParamList().LastOrDefault()?.RollGroup);
    }
}
