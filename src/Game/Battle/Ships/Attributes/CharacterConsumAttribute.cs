namespace Proj_pavik;

/// <summary>What is used up and comes back: health.</summary>
public sealed class CharacterConsumAttribute : CharacterAttributeBase_Long
{
    private long lastReportedValue;
    private long lastValueMax;
    private bool isZeroReported;
    private Action<long>? onValueChange;
    private Action<long>? onValueMaxChange;
    private Action? onValueZero;

    public CharacterConsumAttribute(long baseValue, long current) : base(baseValue)
    {
        GetValueMax();
        ValueCur = current;
    }

    public long ValueCur { get; private set; }

    /// <summary>Replaces all three callbacks.</summary>
    /// <param name="onValueChange">Hears how much has come or gone.</param>
    /// <param name="onValueMaxChange">Hears the present value.</param>
    public void SetEvent(Action<long>? onValueChange, Action<long>? onValueMaxChange, Action? onValueZero)
        => (this.onValueChange, this.onValueMaxChange, this.onValueZero) = (onValueChange, onValueMaxChange, onValueZero);

    /// <summary>The most that there can be. When it has grown, as much comes at once; when it has shrunk, the next change takes the rest.</summary>
    public override long GetValueMax()
    {
        if (!NeedUpdate)
            return ValueMaxTemp;

        // Everything is in place before anybody hears of it: they may ask again.
        NeedUpdate = false;
        ValueMaxTemp = Utils_Mathf.RoundToLong((BaseValue + BaseUp) * 0.01f * PercentUp + ExtraUp);
        var growth = ValueMaxTemp - lastValueMax;
        lastValueMax = ValueMaxTemp;
        if (growth > 0)
            UpdateValueCur(growth);
        onValueMaxChange?.Invoke(ValueCur);
        return ValueMaxTemp;
    }

    /// <summary>Tells of every change, also of one by 0, but not when there was nothing to fill or to take.</summary>
    public void UpdateValueCur(long change)
    {
        if (change > 0 ? ValueCur == ValueMaxTemp : ValueCur == 0)
            return;
        ValueCur = Utils_Mathf.Clamp(ValueCur + change, 0, ValueMaxTemp);
        isZeroReported &= ValueCur == 0;
        var sinceReport = ValueCur - lastReportedValue;
        lastReportedValue = ValueCur;
        onValueChange?.Invoke(sinceReport);

        // Whoever heard of it may have changed the value again, and told its end.
        if (ValueCur != 0 || isZeroReported)
            return;
        isZeroReported = true;
        onValueZero?.Invoke();
    }

    public long GetValueCur() => ValueCur;

    /// <summary>The percentage that is left, rounded up.</summary>
    public float GetValuePre() => ValueMaxTemp == 0 ? 0 : MathF.Ceiling(ValueCur * 100f / ValueMaxTemp);
}
