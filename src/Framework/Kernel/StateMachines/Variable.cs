namespace Ferrox;

/// <summary>Holds a value of any type, for the data slots of a state machine.</summary>
public abstract class Variable
{
    public abstract Type Type { get; }

    public abstract object? GetValue();

    public abstract void SetValue(object? value);

    public abstract void Reset();
}
