namespace Proj_pavik;

/// <summary>As <see cref="CharacterAttributeBase"/>, for attack and health.</summary>
public class CharacterAttributeBase_Long(long baseValue)
{
    internal const int Unchanged = 100;

    public long BaseValue { get; } = baseValue;

    public long BaseUp { get; private set; }

    /// <summary>100 leaves the value as it is.</summary>
    public long PercentUp { get; private set; } = Unchanged;

    public long ExtraUp { get; private set; }

    public bool NeedUpdate { get; protected set; } = true;

    public bool Enabled { get; private set; } = true;

    protected long ValueMaxTemp { get; set; }

    public virtual void MulPercentUp(float factor) => (PercentUp, NeedUpdate) = ((int)(PercentUp * factor), true);

    /// <summary>Is added after the percentage.</summary>
    public virtual void AddExtraUp(long extra) => (ExtraUp, NeedUpdate) = (ExtraUp + extra, true);

    public virtual void AddPercentUp(long percent) => (PercentUp, NeedUpdate) = (PercentUp + percent, true);

    public virtual void ResetAllUp()
    {
        (BaseUp, PercentUp, ExtraUp) = (0, Unchanged, 0);
        Enabled = NeedUpdate = true;
    }

    /// <summary>The value in force, held to 32 bits.</summary>
    public virtual long GetValueMax()
    {
        if (!Enabled)
            return 0;
        if (NeedUpdate)
            (ValueMaxTemp, NeedUpdate) = (Sum(BaseValue + BaseUp, PercentUp, ExtraUp), false);
        return ValueMaxTemp;
    }

    public virtual void AddBaseUp(long amount) => (BaseUp, NeedUpdate) = (BaseUp + amount, true);

    /// <summary>A disabled attribute reads as 0.</summary>
    public void SetEnable(bool isEnabled) => Enabled = isEnabled;

    // A half goes to the even neighbour.
    internal static int Sum(long amount, long percent, long extra) => (int)Math.Round((double)(percent * amount * 0.01f + extra));
}
