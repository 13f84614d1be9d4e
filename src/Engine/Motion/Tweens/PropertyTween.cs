namespace Pavik.Engine;

/// <summary>A tween of an object's value. The functions that read and write it get the object as an argument, so new tweens allocate no closures.</summary>
internal sealed class PropertyTween<TTarget, T> : Tween<T>
{
    private readonly TTarget target;
    private readonly Func<TTarget, T> read;
    private readonly Action<TTarget, T> write;

    public PropertyTween(TTarget target, T end, float seconds, Func<TTarget, T> read, Action<TTarget, T> write) : base(end, seconds)
    {
        this.target = target;
        this.read = read;
        this.write = write;
        Owner = target as EngineObject;
    }

    private protected override T ReadValue() => read(target);

    private protected override void WriteValue(T value) => write(target, value);
}
