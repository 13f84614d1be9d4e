namespace Proj_pavik;

/// <summary>How many bullets a buff may still turn back.</summary>
public sealed class CounterData
{
    public float endTime;
    public int Counter;
    public int buffID;
}
