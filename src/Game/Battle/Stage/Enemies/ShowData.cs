namespace Proj_pavik;

/// <summary>One of the looks that a boss can have: which of its parts are shown, and which are hidden.</summary>
[TemplateRecord]
public sealed class ShowData
{
    public SceneObject[] showArray = [];
    public SceneObject[] HideArray = [];

    /// <summary>For each part, whether it hangs on a bone. Such a part is shown and hidden by its scale, 1 or 0, and not switched on and off.</summary>
    /// <remarks>If the template leaves this list empty, the game fills it.</remarks>
    public bool[] stateArray_Show = [];

    /// <inheritdoc cref="stateArray_Show"/>
    public bool[] stateArray_Hide = [];

    public void ResetShow() => stateArray_Show = Array.ConvertAll(showArray, IsOnBone);

    public void ResetHide() => stateArray_Hide = Array.ConvertAll(HideArray, IsOnBone);

    private static bool IsOnBone(SceneObject part) => part.IsAlive() && part.GetComponent<BoneFollower>() is not null;
}
