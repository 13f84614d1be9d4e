namespace Proj_pavik;

/// <summary>The health of a ship: a value that falls and rises again, and its maximum.</summary>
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
    /// <param name="onValueChange">Called with the change since its last call.</param>
    /// <param name="onValueMaxChange">Called when the maximum may have changed. Its argument is the present value, and not the maximum.</param>
    public void SetEvent(Action<long>? onValueChange, Action<long>? onValueMaxChange, Action? onValueZero)
    {
        this.onValueChange = onValueChange;
        this.onValueMaxChange = onValueMaxChange;
        this.onValueZero = onValueZero;
    }

    /// <summary>Returns the maximum.</summary>
    /// <remarks>If it has grown, the present value rises by as much. If it has shrunk, the present value only falls to it at the next change.</remarks>
    public override long GetValueMax()
    {
        if (!NeedUpdate)
            return ValueMaxTemp;

        // All fields are set before a callback runs, because the callback may call this method again.
        NeedUpdate = false;
        ValueMaxTemp = Utils_Mathf.RoundToLong((BaseValue + BaseUp) * 0.01f * PercentUp + ExtraUp);
        var growth = ValueMaxTemp - lastValueMax;
        lastValueMax = ValueMaxTemp;
        if (growth > 0)
            UpdateValueCur(growth);
        onValueMaxChange?.Invoke(ValueCur);
        return ValueMaxTemp;
    }

    /// <summary>Changes the present value and reports the change, even if it is 0. Does nothing if the value is already at its limit.</summary>
    public void UpdateValueCur(long change)
    {
        if (change > 0 ? ValueCur == ValueMaxTemp : ValueCur == 0)
            return;
        ValueCur = Utils_Mathf.Clamp(ValueCur + change, 0, ValueMaxTemp);
        if (ValueCur != 0)
            isZeroReported = false;
        var sinceReport = ValueCur - lastReportedValue;
        lastReportedValue = ValueCur;
        onValueChange?.Invoke(sinceReport);

        // A listener may have changed the value and already reported that it reached zero.
        if (ValueCur != 0 || isZeroReported)
            return;
        isZeroReported = true;
        onValueZero?.Invoke();
    }

    public long GetValueCur() => ValueCur;

    /// <summary>Returns the percentage that is left, rounded up.</summary>
    public float GetValuePre() => ValueMaxTemp == 0 ? 0 : MathF.Ceiling(ValueCur * 100f / ValueMaxTemp);
}
