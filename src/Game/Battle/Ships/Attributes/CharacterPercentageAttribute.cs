namespace Proj_pavik;

/// <summary>A multiplier or share of a ship, kept in whole percent.</summary>
public sealed class CharacterPercentageAttribute(int baseValue, float factor)
{
    private float value = baseValue * factor;

    public void ReSet(int newBase, float newFactor) => value = newBase * newFactor;

    public void AddBaseUp(int amount) { }

    /// <summary>1 for 100 percent.</summary>
    public float GetValueMax() => value;

    /// <param name="onValueChange">Hears the new value.</param>
    public void SetEvent(Action<float>? onValueChange) { }
}
