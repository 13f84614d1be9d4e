namespace Proj_pavik;

/// <summary>What is used up and comes back: health.</summary>
public sealed class CharacterConsumAttribute(long baseValue, long current) : CharacterAttributeBase_Long(baseValue)
{
    public long ValueCur { get; private set; } = current;

    /// <summary>Replaces all three callbacks.</summary>
    /// <param name="onValueChange">Hears how much has come or gone.</param>
    /// <param name="onValueMaxChange">Hears the present value.</param>
    public void SetEvent(Action<long>? onValueChange, Action<long>? onValueMaxChange, Action? onValueZero) { }

    public void UpdateValueCur(long change) { }

    public long GetValueCur() => ValueCur;

    /// <summary>The percentage that is left, rounded up.</summary>
    public float GetValuePre() => 0;
}
