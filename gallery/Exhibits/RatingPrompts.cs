/*
 * Builds one exhibit per rating mode, plus one with a star pressed, from an opening and a
 * destroying action.
 */
using VexaSDK;

namespace Pavik.Gallery;

/// <summary>Lists the windows that ask players to rate the game.</summary>
internal static class RatingPrompts
{
    public static IEnumerable<InterfacePartExhibit> All =>
    [
        Picture(EvaluateDefine.EvaluateType2p5),
        Picture(EvaluateDefine.EvaluateType2p5, "3"),
        Picture(EvaluateDefine.EvaluateType1),
        Picture(EvaluateDefine.EvaluateType2p51),
    ];

    /// <summary>
    /// Valid only while the prompt is the newest child of the UIMessage node; the opening and the
    /// destroying action share no other reference to it.
    /// </summary>
    private static SceneObject Shown => FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage))!.LastChild!.SceneObject;

    private static InterfacePartExhibit Picture(string mode, string star = "") => new(nameof(EvaluateUI), () =>
    {
        EvaluateUI.ShowEvaluateUI(mode, null, null);
        // Must follow the opening call, because the buttons are looked up in the window just
        // shown.
        foreach (var button in Shown.GetComponentsInChildren<Button>().Where(button => button.Name == star))
            button.Clicked.Invoke();
    }, static () => Shown.DestroyNow());
}
