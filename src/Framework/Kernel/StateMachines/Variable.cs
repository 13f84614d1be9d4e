namespace Ferrox;

/// <summary>Holds one value of some type, for slots that take any.</summary>
public abstract class Variable
{
    public abstract Type Type { get; }

    public abstract object? GetValue();

    public abstract void SetValue(object? value);

    public abstract void Reset();
}
