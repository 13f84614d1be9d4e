namespace Proj_pavik;

/// <summary>One view of a boss.</summary>
[TemplateRecord]
public sealed class ShowData
{
    public SceneObject[] showArray = [];
    public SceneObject[] HideArray = [];

    /// <summary>For each shown part whether the skeleton moves it: it is then made large and small instead of switched. Found out when the template does not say.</summary>
    public bool[] stateArray_Show = [];

    /// <inheritdoc cref="stateArray_Show"/>
    public bool[] stateArray_Hide = [];

    public void ResetShow() => stateArray_Show = Array.ConvertAll(showArray, IsOnBone);

    public void ResetHide() => stateArray_Hide = Array.ConvertAll(HideArray, IsOnBone);

    private static bool IsOnBone(SceneObject part) => part.IsAlive() && part.GetComponent<BoneFollower>() is not null;
}
