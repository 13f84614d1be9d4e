namespace Proj_pavik;

/// <summary>A whole number of a ship: its base and what has been added to it.</summary>
public class CharacterAttributeBase(int baseValue)
{
    private int valueMaxTemp;

    public int BaseValue { get; } = baseValue;

    public int BaseUp { get; private set; }

    /// <summary>100 leaves the value as it is.</summary>
    public int PercentUp { get; private set; } = CharacterAttributeBase_Long.Unchanged;

    public int ExtraUp { get; private set; }

    public bool NeedUpdate { get; private set; } = true;

    public bool Enabled { get; private set; } = true;

    public virtual void AddPercentUp(int percent) => (PercentUp, NeedUpdate) = (PercentUp + percent, true);

    /// <summary>Is added after the percentage.</summary>
    public virtual void AddExtraUp(int extra) => (ExtraUp, NeedUpdate) = (ExtraUp + extra, true);

    public virtual void ResetAllUp()
    {
        (BaseUp, PercentUp, ExtraUp) = (0, CharacterAttributeBase_Long.Unchanged, 0);
        Enabled = NeedUpdate = true;
    }

    /// <summary>The value in force.</summary>
    public virtual int GetValueMax()
    {
        if (!Enabled)
            return 0;
        if (NeedUpdate)
            (valueMaxTemp, NeedUpdate) = (CharacterAttributeBase_Long.Sum((long)BaseValue + BaseUp, PercentUp, ExtraUp), false);
        return valueMaxTemp;
    }

    public virtual void AddBaseUp(int amount) => (BaseUp, NeedUpdate) = (BaseUp + amount, true);

    /// <summary>A disabled attribute reads as 0.</summary>
    public void SetEnable(bool isEnabled) => Enabled = isEnabled;
}
