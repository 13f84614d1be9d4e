namespace Proj_pavik;

/// <summary>A value of a ship that is a whole number, such as its critical chance: a base value, and what equipment and buffs have added to it.</summary>
public class CharacterAttributeBase(int baseValue)
{
    private int cachedValueMax;

    public int BaseValue { get; } = baseValue;

    public int BaseUp { get; private set; }

    /// <summary>The percentage by which the value is multiplied; 100 leaves the value as it is.</summary>
    public int PercentUp { get; private set; } = CharacterAttributeBase_Long.UnchangedPercent;

    public int ExtraUp { get; private set; }

    public bool NeedUpdate { get; private set; } = true;

    public bool Enabled { get; private set; } = true;

    public virtual void AddPercentUp(int percent)
    {
        PercentUp += percent;
        NeedUpdate = true;
    }

    /// <summary>Adds an amount on which the percentage has no effect.</summary>
    public virtual void AddExtraUp(int extra)
    {
        ExtraUp += extra;
        NeedUpdate = true;
    }

    public virtual void ResetAllUp()
    {
        BaseUp = 0;
        PercentUp = CharacterAttributeBase_Long.UnchangedPercent;
        ExtraUp = 0;
        Enabled = NeedUpdate = true;
    }

    /// <summary>Returns the value with everything that was added to it.</summary>
    public virtual int GetValueMax()
    {
        if (!Enabled)
            return 0;
        if (!NeedUpdate)
            return cachedValueMax;
        cachedValueMax = CharacterAttributeBase_Long.ApplyPercentAndExtra((long)BaseValue + BaseUp, PercentUp, ExtraUp);
        NeedUpdate = false;
        return cachedValueMax;
    }

    public virtual void AddBaseUp(int amount)
    {
        BaseUp += amount;
        NeedUpdate = true;
    }

    /// <summary>Enables or disables the attribute. The value of a disabled attribute is always 0.</summary>
    public void SetEnable(bool isEnabled) => Enabled = isEnabled;
}
