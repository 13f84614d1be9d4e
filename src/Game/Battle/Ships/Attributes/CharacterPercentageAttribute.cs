namespace Proj_pavik;

/// <summary>A multiplier or share of a ship, kept in whole percent.</summary>
public sealed class CharacterPercentageAttribute(int baseValue, float factor)
{
    public float Value { get; private set; } = baseValue * factor;

    public void ReSet(int newBase, float newFactor) { }

    public void AddBaseUp(int amount) { }

    /// <summary>1 for 100 percent.</summary>
    public float GetValueMax() => Value;

    /// <param name="onValueChange">Hears the new value.</param>
    public void SetEvent(Action<float>? onValueChange) { }
}
