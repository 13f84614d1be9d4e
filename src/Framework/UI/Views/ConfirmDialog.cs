namespace Ferrox;

/// <summary>A dialog with a text and one or two buttons. A click hides it before the action is called, so that the action can show it again.</summary>
internal sealed class ConfirmDialog : UIObject
{
    public const string YesButtonName = "btnTrue";
    public const string NoButtonName = "btnFalse";
    public const string SingleButtonName = "btnReconnect";

    private readonly Dictionary<string, Button> buttons = [];
    private readonly Dictionary<string, Action?> actions = [];
    private Text? contentText;

    public ConfirmDialog(SceneObject view) => initGameObject(view);

    public bool IsAlive => gameObject.IsAlive();

    /// <summary>Shows a text and its buttons. They replace what the dialog showed before.</summary>
    public void Show(string message, ReadOnlySpan<(string Button, string Label, Action? Action)> choices)
    {
        actions.Clear();
        foreach (var button in buttons.Values)
            button.SceneObject.SetActive(false);
        foreach (var (name, label, action) in choices)
        {
            actions.Add(name, action);
            if (!buttons.TryGetValue(name, out var button))
                continue;
            button.SceneObject.SetActive(true);
            button.GetComponentInChildren<Text>(includeInactive: true)?.Content = label;
        }

        contentText?.Content = QuestionFormatter.Format(message);
        gameObject.SetActive(true);
    }

    public void Hide()
    {
        actions.Clear();
        gameObject.SetActive(false);
    }

    protected override void InitializeComponent()
    {
        contentText = Get<Text>("content");
        foreach (var name in (string[])[YesButtonName, NoButtonName, SingleButtonName])
        {
            if (Get<Button>(name) is not { } button)
            {
                CLog.Error($"The dialog has no button '{name}'.");
                continue;
            }

            buttons.Add(name, button);
            button.Clicked.Add(() => Choose(name));
        }
    }

    private void Choose(string button)
    {
        var action = actions.GetValueOrDefault(button);
        Hide();
        action?.Invoke();
    }
}
