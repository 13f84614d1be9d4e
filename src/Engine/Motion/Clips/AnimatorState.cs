namespace Pavik.Engine;

/// <summary>A named state of an animator: the clip it plays, what leads to it and what follows.</summary>
[TemplateRecord]
public sealed class AnimatorState
{
    public string Name = "";

    public AnimationClip? Clip;

    public float Speed = 1;

    /// <summary>The triggers that lead here from any other state.</summary>
    public List<string> Triggers = [];

    /// <summary>The state that follows when the clip has ended; empty to stay.</summary>
    public string Next = "";
}
