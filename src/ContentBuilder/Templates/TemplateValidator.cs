using Proj_pavik;

namespace Pavik.ContentBuilder;

/// <summary>Finds names in templates that do not exist, such as keys of texts. The game would ignore them, or only report them when it uses them.</summary>
internal sealed class TemplateValidator(TextTable texts, HashSet<string>? packedTexts, Action<ContentProblem> report)
{
    // The file and line of each component and record. They are stored here because an animation clip can be in another file than the component that plays it.
    private readonly Dictionary<object, (SourceFile File, int Line)> sourceLocations = new(ReferenceEqualityComparer.Instance);

    /// <param name="made">A component or record with all its fields.</param>
    public void Inspect(object made, SourceFile file, int line)
    {
        sourceLocations[made] = (file, line);
        switch (made)
        {
            case SpriteMask mask:
                CheckSortingLayers(mask, mask.SortingLayer, mask.FrontSortingLayer, mask.BackSortingLayer);
                break;
            case SortedComponent sorted:
                CheckSortingLayers(sorted, sorted.SortingLayer);
                break;
            case EventBinding { Component: { } called } target when ComponentMethodInvoker.FindMethod(called.GetType(), target.Method) is null:
                Report(target, $"{called.GetType().Name} has no public method '{target.Method}' with at most one parameter");
                break;
            case FXUILangText { Key: var key } text:
                CheckTextKey(text, key, packedTexts is null || packedTexts.Contains(key));
                break;
            case LocalisedText { Key: var key } text:
                CheckTextKey(text, key, texts.MayContain(key));
                break;
            case RedDotItemBase { redDotTypes: { } types } badge:
                CheckRedDots(badge, types);
                break;
            case MultyRedDot { redDotType: var type } one:
                CheckRedDots(one, type);
                break;
            case ClipPlayer player:
                CheckClips(player, player.Clips);
                break;
            case Animator { Data: { } data } animator:
                CheckClips(animator, data.States.Select(static state => state.Clip));
                break;
        }
    }

    private void CheckTextKey(LocalisedText text, string key, bool isKnown)
    {
        // A text without a key is no mistake, because code sets its key later.
        if (key.Length > 0 && !isKnown)
            Report(text, $"there is no text '{key}'");
    }

    private void CheckSortingLayers(Component component, params IEnumerable<string> layers)
    {
        foreach (var unknown in layers.Except(SortingLayers.Names))
            Report(component, $"there is no sorting layer '{unknown}'; there are {string.Join(", ", SortingLayers.Names)}");
    }

    private void CheckRedDots(object badge, params IEnumerable<RedDotType> types)
    {
        foreach (var undecided in types.Where(static type => !RedDotTriggers.All.Contains(type)))
            Report(badge, RedDotTriggers.DescribeMissingTrigger(undecided));
    }

    private void CheckClips(Component player, IEnumerable<AnimationClip?> clips)
    {
        foreach (var track in clips.OfType<AnimationClip>().SelectMany(static clip => clip.Tracks))
            if (BoundClip.BindTrack(track, player.Transform) is null)
                Report(track, $"'{player.SceneObject.Name}' has no '{track.Object}/{track.Component}.{track.Property}' that these keys could change");
    }

    private void Report(object made, string text)
        => report(new ContentProblem(sourceLocations[made].File.Path, sourceLocations[made].Line, $"{made.GetType().Name}: {text}"));
}
