namespace Pavik.Engine;

/// <summary>A field or property whose own type and owner's type are known, so that it can be read and written through delegates.</summary>
internal sealed class AnimatableMember<TOwner, T>(Func<TOwner, T> read, Action<TOwner, T> write) : AnimatableMember
{
    private readonly NumericConverter<T>? converter = NumericConverters.Of<T>();

    public override Action<float>? Bind(object owner, ClipTrack track, int part)
    {
        var target = (TOwner)owner;
        var keys = track.Keys;
        if (write is Action<TOwner, Sprite> show && track.Sprites is { Count: > 0 } sprites)
            return time => show(target, sprites[Math.Clamp((int)keys.Evaluate(time).X, 0, sprites.Count - 1)]);
        if (converter is null || part >= converter.NumberCount)
            return null;
        if (part < 0 && (keys.AxisCount == 1 || keys.AxisCount >= converter.NumberCount))
            return time => write(target, converter.FromNumbers(keys.Evaluate(time)));

        // The track changes only some of the value's numbers; the others keep their present values.
        var first = Math.Max(0, part);
        var count = part < 0 ? keys.AxisCount : 1;
        return time =>
        {
            var numbers = converter.ToNumbers(read(target));
            var changes = keys.Evaluate(time);
            for (var i = 0; i < count; i++)
                numbers[first + i] = changes[i];
            write(target, converter.FromNumbers(numbers));
        };
    }
}
