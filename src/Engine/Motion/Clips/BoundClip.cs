namespace Pavik.Engine;

/// <summary>A clip that is prepared for one object: the fields and properties that its tracks change have been looked up already.</summary>
internal sealed class BoundClip
{
    // The letters for each part of a value: X or R for the first, Y or G for the second, and so on.
    private static readonly string[] ValuePartLetters = ["XR", "YG", "ZB", "WA"];

    // Clips call the properties of a transform by the same short names as templates.
    private static readonly Dictionary<string, string> TransformPropertyNames = new()
    {
        ["Position"] = nameof(Transform.LocalPosition),
        ["Rotation"] = nameof(Transform.LocalEulerAngles),
        ["Scale"] = nameof(Transform.LocalScale),
    };

    private readonly Action<float>[] trackSetters;

    public BoundClip(AnimationClip clip, Transform root)
    {
        var bound = new List<Action<float>>(clip.Tracks.Count);
        foreach (var track in clip.Tracks)
        {
            if (BindTrack(track, root) is { } call)
                bound.Add(call);
            else
                Log.Warning($"The clip '{clip.Name}' ignores one of its tracks, because '{root.Name}' has no "
                    + $"'{track.Object}/{track.Component}.{track.Property}' that its keys could change.");
        }

        trackSetters = [.. bound];
    }

    public void ApplyAtTime(float time)
    {
        foreach (var track in trackSetters)
            track(time);
    }

    /// <summary>Returns a function that sets the track's field or property to its value at a given time; null if the object or the member is missing.</summary>
    public static Action<float>? BindTrack(ClipTrack track, Transform root)
    {
        var target = track.Object.Length == 0 ? root : root.Find(track.Object);
        if (target is null)
            return null;
        if (track.Component.Length == 0 && track.Property == "Active")
            return time => target.SceneObject.SetActive(track.Keys.Evaluate(time).X >= 0.5f);

        var (name, part) = SplitPropertyName(track.Property);
        if (track.Component.Length == 0)
            return AnimatableMember.Find(target.GetType(), TransformPropertyNames.GetValueOrDefault(name, name))?.Bind(target, track, part);
        foreach (var component in target.SceneObject.Components)
            if (IsOfClass(component, track.Component))
                return AnimatableMember.Find(component.GetType(), name)?.Bind(component, track, part);
        return null;
    }

    // Splits a name such as "Position.X" into the property and the number of the part; -1 means the whole value.
    // An unknown letter gives a number that is too high for every value.
    private static (string Name, int Part) SplitPropertyName(string property)
    {
        var dot = property.IndexOf('.');
        if (dot < 0)
            return (property, -1);
        var part = Array.FindIndex(ValuePartLetters, letters => letters.Contains(property[(dot + 1)..]));
        return (property[..dot], part < 0 ? ValuePartLetters.Length : part);
    }

    private static bool IsOfClass(Component component, string name)
    {
        for (var type = component.GetType(); type is not null; type = type.BaseType)
            if (type.Name == name)
                return true;
        return false;
    }
}
