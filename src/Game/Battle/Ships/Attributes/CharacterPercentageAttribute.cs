namespace Proj_pavik;

/// <summary>A multiplier or share of a ship, in percent.</summary>
public sealed class CharacterPercentageAttribute(int baseValue, float factor)
{
    private Action<float>? onValueChange;

    /// <summary>Growth comes in tenths of a percent, and many small gains make one that counts.</summary>
    private int tenths;

    public int BaseValue { get; private set; } = baseValue;

    public float Factor { get; private set; } = factor;

    public float Value { get; private set; } = baseValue * factor;

    public void ReSet(int newBase, float newFactor)
    {
        (BaseValue, Factor, Value, tenths) = (newBase, newFactor, newBase * newFactor, 0);
        if (Value != 0)
            onValueChange?.Invoke(Value);
    }

    public void AddBaseUp(int amount) => Add(amount, 0);

    /// <summary>As the player's attributes are written: ten for each percent.</summary>
    public void AddTenths(int amount) => Add(amount / 10, amount % 10);

    /// <summary>1 for 100 percent.</summary>
    public float GetValueMax() => Value;

    /// <param name="onValueChange">Hears the new value.</param>
    public void SetEvent(Action<float>? onValueChange) => this.onValueChange = onValueChange;

    private void Add(int percent, int more)
    {
        (BaseValue, tenths) = (BaseValue + percent, tenths + more);
        Value = Factor * (BaseValue + (tenths / 10f));
        if (percent != 0 || more != 0)
            onValueChange?.Invoke(Value);
    }
}
