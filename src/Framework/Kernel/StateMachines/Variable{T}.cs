/*
 * Keeps a value of type T; untyped writes are cast, so a boxed int fails for long.
 */
namespace Ferrox;

/// <inheritdoc/>
public class Variable<T> : Variable
{
    public T? Value { get; set; }

    public override Type Type => typeof(T);

    public override object? GetValue() => Value;

    public override void SetValue(object? value) => Value = (T?)value;

    public override void Reset() => Value = default;
}
