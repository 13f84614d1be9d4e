namespace Pavik.Engine;

/// <summary>Recorded changes of an object tree over time.</summary>
public sealed class AnimationClip : Asset
{
    public WrapMode Wrap;

    public List<ClipTrack> Tracks = [];

    public List<ClipEvent> Events = [];

    /// <summary>The length in seconds; unless it is set, the clip ends with its last key or event.</summary>
    [field: TemplateField]
    public float Length
    {
        get => field > 0 ? field : Math.Max(
            Tracks.Select(track => track.Keys.EndTime).DefaultIfEmpty().Max(),
            Events.Select(notice => notice.Time).DefaultIfEmpty().Max());
        set;
    }
}
