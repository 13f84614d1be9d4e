namespace Ferrox;

/// <summary>The framework's message box, and a cover for the whole screen. Both are packed assets, so they can be shown before any bundle is loaded.</summary>
/// <remarks>Write questions so that the answer "no" (falseAction) changes nothing, because the button for this answer is highlighted.</remarks>
public static class ConfirmTips
{
    private const int TopSortingOrder = 10000;

    /// <summary>Whether a message is open, so that the player still has to answer.</summary>
    public static bool IsOpen => Views.Dialog is { IsAlive: true, gameObject.ActiveSelf: true };

    private static ViewHolder Views => PerGame<ViewHolder>.Instance;

    /// <summary>Shows a message with one button. The button's label is a key of the language tables.</summary>
    public static void ShowConfirm(string message, string buttonKey, Action? action)
        => Show(message, (ConfirmDialog.SingleButtonName, GetText(buttonKey), action));

    /// <summary>Shows a question with the buttons yes and no.</summary>
    public static void ShowConfirm(string message, Action? trueAction, Action? falseAction)
        => ShowConfirm(message, trueAction, FerroxLangKey.True, FerroxLangKey.Fasle, falseAction);

    /// <summary>Shows a message with one button.</summary>
    public static void ShowConfirm(string message, FerroxLangKey buttonKey, Action? action)
        => Show(message, (ConfirmDialog.SingleButtonName, FerroxLang.Get(buttonKey), action));

    public static void ShowConfirm(string message, Action? trueAction, FerroxLangKey trueKey, FerroxLangKey falseKey, Action? falseAction)
        => Show(
            message,
            (ConfirmDialog.YesButtonName, FerroxLang.Get(trueKey), trueAction),
            (ConfirmDialog.NoButtonName, FerroxLang.Get(falseKey), falseAction));

    /// <summary>Shows a question with two buttons. Their labels are keys of the language tables.</summary>
    public static void ShowConfirm(string message, Action? trueAction, string trueKey, string falseKey, Action? falseAction)
        => Show(message, (ConfirmDialog.YesButtonName, GetText(trueKey), trueAction), (ConfirmDialog.NoButtonName, GetText(falseKey), falseAction));

    public static void CloseConfirm()
    {
        if (Views.Dialog is { IsAlive: true } dialog)
            dialog.Hide();
    }

    public static void ShowLoadingUI()
    {
        if (!Views.Cover.IsAlive())
            Views.Cover = CreateDialogObject("UI/LoadingUI");
        Views.Cover?.SetActive(true);
    }

    public static void CloseLoadingUI()
    {
        if (Views.Cover.IsAlive())
            Views.Cover.SetActive(false);
    }

    private static string GetText(string key) => FerroxEntry.GetModule<LangModule>().Get(key);

    private static void Show(string message, params ReadOnlySpan<(string Button, string Label, Action? Action)> choices)
    {
        if (Views.Dialog is not { IsAlive: true })
            Views.Dialog = CreateDialogObject("UI/ConfirmUI") is { } view ? new ConfirmDialog(view) : null;
        Views.Dialog?.Show(message, choices);
    }

    private static SceneObject? CreateDialogObject(string template)
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        return PackedAssets.Load<SceneObject>(template)?.Clone(windows.UIRoot is null ? CreateCanvas() : windows._GetUINode(nameof(EUINode.UIStory)));
    }

    // A canvas for messages that are shown before the interface has its layers.
    // It outlives the scene, because the next scene may open while the player still reads.
    private static Transform CreateCanvas()
    {
        var canvas = new SceneObject(nameof(ConfirmTips), hasRect: true);
        Runtime.Current.Scenes.KeepAlive(canvas);
        GameLifetime.DestroyAtEnd(canvas);
        canvas.AddComponent<Canvas>().SortingOrder = TopSortingOrder;
        return canvas.Transform;
    }

    private sealed class ViewHolder
    {
        public ConfirmDialog? Dialog;
        public SceneObject? Cover;
    }
}
