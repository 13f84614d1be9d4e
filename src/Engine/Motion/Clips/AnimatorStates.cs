namespace Pavik.Engine;

/// <summary>The states that an animator knows; it begins with the first.</summary>
public sealed class AnimatorStates : Asset
{
    public List<AnimatorState> States = [];
}
