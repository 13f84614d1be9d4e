namespace Proj_pavik;

/// <summary>A multiplier or share of a ship, kept in whole percent.</summary>
public sealed class CharacterPercentageAttribute(int baseValue, float factor)
{
    private Action<float>? onValueChange;

    public int BaseValue { get; private set; } = baseValue;

    public float Factor { get; private set; } = factor;

    public float Value { get; private set; } = baseValue * factor;

    public void ReSet(int newBase, float newFactor)
    {
        (BaseValue, Factor, Value) = (newBase, newFactor, newBase * newFactor);
        if (Value != 0)
            onValueChange?.Invoke(Value);
    }

    public void AddBaseUp(int amount)
    {
        BaseValue += amount;
        Value = Factor * BaseValue;
        if (amount != 0)
            onValueChange?.Invoke(Value);
    }

    /// <summary>1 for 100 percent.</summary>
    public float GetValueMax() => Value;

    /// <param name="onValueChange">Hears the new value.</param>
    public void SetEvent(Action<float>? onValueChange) => this.onValueChange = onValueChange;
}
