namespace Proj_pavik;

/// <summary>One view of a boss.</summary>
[TemplateRecord]
public sealed class ShowData
{
    public SceneObject[] showArray = [];
    public SceneObject[] HideArray = [];

    /// <summary>For each shown part whether the skeleton moves it: it is then made large and small instead of switched.</summary>
    public bool[] stateArray_Show = [];

    /// <inheritdoc cref="stateArray_Show"/>
    public bool[] stateArray_Hide = [];
}
