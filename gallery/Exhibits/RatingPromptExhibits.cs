/*
 * Pairs an action that opens the rating window in a given mode with one that destroys it.
 */
using VexaSDK;

namespace Pavik.Gallery;

/// <summary>Lists the windows that ask players to rate the game.</summary>
internal static class RatingPromptExhibits
{
    public static IEnumerable<InterfacePartExhibit> All =>
    [
        CreateExhibit(EvaluateDefine.EvaluateType2p5),
        CreateExhibit(EvaluateDefine.EvaluateType2p5, "3"),
        CreateExhibit(EvaluateDefine.EvaluateType1),
        CreateExhibit(EvaluateDefine.EvaluateType2p51),
    ];

    /// <summary>
    /// Searched for anew at each use, as the last child of the UIMessage node, so a window added
    /// after the prompt would be pressed and destroyed instead.
    /// </summary>
    private static SceneObject ShownPrompt => FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage))!.LastChild!.SceneObject;

    private static InterfacePartExhibit CreateExhibit(string mode, string star = "") => new(nameof(EvaluateUI), () =>
    {
        EvaluateUI.ShowEvaluateUI(mode, null, null);
        // With "3", buttons named "3" are clicked; without a match, the window stays as opened.
        foreach (var button in ShownPrompt.GetComponentsInChildren<Button>().Where(button => button.Name == star))
            button.Clicked.Invoke();
    }, static () => ShownPrompt.DestroyNow());
}
