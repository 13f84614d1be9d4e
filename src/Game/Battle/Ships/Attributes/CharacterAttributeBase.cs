namespace Proj_pavik;

/// <summary>A whole number of a ship: its base and what has been added to it.</summary>
public class CharacterAttributeBase(int baseValue)
{
    public int BaseValue { get; protected set; } = baseValue;

    public virtual void AddPercentUp(int percent) { }

    public virtual void AddExtraUp(int extra) { }

    public virtual void ResetAllUp() { }

    /// <summary>The value in force.</summary>
    public virtual int GetValueMax() => 0;

    public virtual void AddBaseUp(int amount) { }

    /// <summary>A disabled attribute reads as 0.</summary>
    public void SetEnable(bool isEnabled) { }
}
