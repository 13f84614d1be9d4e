namespace Proj_pavik;

/// <summary>As <see cref="CharacterAttributeBase"/>, for attack and health.</summary>
public class CharacterAttributeBase_Long(long baseValue)
{
    public long BaseValue { get; protected set; } = baseValue;

    public virtual void MulPercentUp(float factor) { }

    public virtual void AddExtraUp(long extra) { }

    public virtual void AddPercentUp(long percent) { }

    public virtual void ResetAllUp() { }

    public virtual void AddBaseUp(long amount) { }

    /// <summary>The value in force.</summary>
    public virtual long GetValueMax() => 0;

    /// <summary>A disabled attribute reads as 0.</summary>
    public void SetEnable(bool isEnabled) { }
}
