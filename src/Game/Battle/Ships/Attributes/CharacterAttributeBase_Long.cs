namespace Proj_pavik;

/// <summary>As <see cref="CharacterAttributeBase"/>, but for larger numbers: attack and health.</summary>
public class CharacterAttributeBase_Long(long baseValue)
{
    internal const int UnchangedPercent = 100;

    public long BaseValue { get; } = baseValue;

    public long BaseUp { get; private set; }

    /// <summary>The percentage by which the value is multiplied; 100 leaves the value as it is.</summary>
    public long PercentUp { get; private set; } = UnchangedPercent;

    public long ExtraUp { get; private set; }

    public bool NeedUpdate { get; protected set; } = true;

    public bool Enabled { get; private set; } = true;

    protected long ValueMaxTemp { get; set; }

    public virtual void MulPercentUp(float factor)
    {
        PercentUp = (int)(PercentUp * factor);
        NeedUpdate = true;
    }

    /// <summary>Adds an amount on which the percentage has no effect.</summary>
    public virtual void AddExtraUp(long extra)
    {
        ExtraUp += extra;
        NeedUpdate = true;
    }

    public virtual void AddPercentUp(long percent)
    {
        PercentUp += percent;
        NeedUpdate = true;
    }

    public virtual void ResetAllUp()
    {
        BaseUp = 0;
        PercentUp = UnchangedPercent;
        ExtraUp = 0;
        Enabled = NeedUpdate = true;
    }

    /// <summary>Returns the value with everything that was added to it, limited to 32 bits.</summary>
    public virtual long GetValueMax()
    {
        if (!Enabled)
            return 0;
        if (!NeedUpdate)
            return ValueMaxTemp;
        ValueMaxTemp = ApplyPercentAndExtra(BaseValue + BaseUp, PercentUp, ExtraUp);
        NeedUpdate = false;
        return ValueMaxTemp;
    }

    public virtual void AddBaseUp(long amount)
    {
        BaseUp += amount;
        NeedUpdate = true;
    }

    /// <summary>Enables or disables the attribute. The value of a disabled attribute is always 0.</summary>
    public void SetEnable(bool isEnabled) => Enabled = isEnabled;

    // Rounds to the nearest whole number; a half is rounded to the nearest even number.
    internal static int ApplyPercentAndExtra(long amount, long percent, long extra) => (int)Math.Round((double)(percent * amount * 0.01f + extra));
}
