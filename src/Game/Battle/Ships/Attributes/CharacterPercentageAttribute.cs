namespace Proj_pavik;

/// <summary>An attribute of a ship that is a factor or a share, such as the factor for its rate of fire. It is counted in percent.</summary>
public sealed class CharacterPercentageAttribute(int baseValue, float factor)
{
    private Action<float>? onValueChange;

    /// <summary>The tenths of a percent that were added besides whole percents. They are kept, so that many small gains add up.</summary>
    private int tenthsOfPercent;

    public int BaseValue { get; private set; } = baseValue;

    public float Factor { get; private set; } = factor;

    public float Value { get; private set; } = baseValue * factor;

    public void ReSet(int newBase, float newFactor)
    {
        BaseValue = newBase;
        Factor = newFactor;
        Value = newBase * newFactor;
        tenthsOfPercent = 0;
        if (Value != 0)
            onValueChange?.Invoke(Value);
    }

    public void AddBaseUp(int amount) => Add(amount, 0);

    /// <summary>Adds tenths of a percent, because the player's attributes are written in this unit.</summary>
    public void AddTenthsOfPercent(int amount) => Add(amount / 10, amount % 10);

    /// <summary>Returns the value; 1 stands for 100 percent.</summary>
    public float GetValueMax() => Value;

    /// <param name="onValueChange">Called with the new value after each change.</param>
    public void SetEvent(Action<float>? onValueChange) => this.onValueChange = onValueChange;

    private void Add(int percent, int more)
    {
        BaseValue += percent;
        tenthsOfPercent += more;
        Value = Factor * (BaseValue + (tenthsOfPercent / 10f));
        if (percent != 0 || more != 0)
            onValueChange?.Invoke(Value);
    }
}
