namespace Pavik.Engine;

/// <summary>A clip whose tracks have found, once, what they change below one object.</summary>
internal sealed class BoundClip
{
    // The parts of a value by the letters that name them.
    private static readonly string[] Parts = ["XR", "YG", "ZB", "WA"];

    // A transform's members go by the names that templates use.
    private static readonly Dictionary<string, string> PlacementNames = new()
    {
        ["Position"] = nameof(Transform.LocalPosition),
        ["Rotation"] = nameof(Transform.LocalEulerAngles),
        ["Scale"] = nameof(Transform.LocalScale),
    };

    private readonly Action<float>[] tracks;

    public BoundClip(AnimationClip clip, Transform root)
    {
        var bound = new List<Action<float>>(clip.Tracks.Count);
        foreach (var track in clip.Tracks)
        {
            if (Bind(track, root) is { } call)
                bound.Add(call);
            else
                Log.Warning($"The clip '{clip.Name}' finds no '{track.Object}/{track.Component}.{track.Property}' below '{root.Name}' that fits its keys; that track is left out.");
        }

        tracks = [.. bound];
    }

    public void Show(float time)
    {
        foreach (var track in tracks)
            track(time);
    }

    /// <summary>None when there is nothing that the track could change.</summary>
    public static Action<float>? Bind(ClipTrack track, Transform root)
    {
        var target = track.Object.Length == 0 ? root : root.Find(track.Object);
        if (target is null)
            return null;
        if (track.Component.Length == 0 && track.Property == "Active")
            return time => target.SceneObject.SetActive(track.Keys.Evaluate(time).X >= 0.5f);

        var (name, part) = Split(track.Property);
        if (track.Component.Length == 0)
            return ClipMember.Find(target.GetType(), PlacementNames.GetValueOrDefault(name, name))?.Bind(target, track, part);
        foreach (var component in target.SceneObject.Components)
            if (IsOfClass(component, track.Component))
                return ClipMember.Find(component.GetType(), name)?.Bind(component, track, part);
        return null;
    }

    // Part -1 is the whole value; a letter that no value has is beyond all parts.
    private static (string Name, int Part) Split(string property)
    {
        var dot = property.IndexOf('.');
        if (dot < 0)
            return (property, -1);
        var part = Array.FindIndex(Parts, letters => letters.Contains(property[(dot + 1)..]));
        return (property[..dot], part < 0 ? Parts.Length : part);
    }

    private static bool IsOfClass(Component component, string name)
    {
        for (var type = component.GetType(); type is not null; type = type.BaseType)
            if (type.Name == name)
                return true;
        return false;
    }
}
