namespace Pavik.Engine;

/// <summary>Recorded changes of an object tree over time.</summary>
public sealed class AnimationClip : Asset
{
    public WrapMode Wrap;

    public List<ClipTrack> Tracks = [];

    public List<ClipEvent> Events = [];

    /// <summary>In seconds; unless set, up to the last key or event.</summary>
    [field: TemplateField]
    public float Length
    {
        get => field > 0 ? field : Math.Max(
            Tracks.Select(track => track.Keys.EndTime).DefaultIfEmpty().Max(),
            Events.Select(notice => notice.Time).DefaultIfEmpty().Max());
        set;
    }
}
