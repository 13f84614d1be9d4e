namespace Proj_pavik;

/// <summary>Calls its listeners when the text on the same object has changed.</summary>
public sealed class OnTextValueChanged : Component
{
    private Text text = null!;
    private string lastText = "";
    private Action? changedCallback;

    public void SetValueChanged(Action callback) => changedCallback = callback;

    protected override void OnCreated()
    {
        text = GetComponent<Text>()!;
        lastText = text.Content;
    }

    protected override void OnFrame()
    {
        if (text.Content == lastText)
            return;
        lastText = text.Content;
        changedCallback?.Invoke();
    }
}
