namespace Pavik.Engine;

/// <summary>The states that an animator knows; it begins with the first.</summary>
public sealed class AnimatorStates : DataAsset
{
    public List<AnimatorState> States = [];
}
