namespace Proj_pavik;

/// <summary>Calls its listeners when the text on the same object has changed.</summary>
public sealed class OnTextValueChanged : Component
{
    private Text text = null!;
    private string last = "";
    private Action? changed;

    public void SetValueChanged(Action callback) => changed = callback;

    protected override void OnCreated()
    {
        text = GetComponent<Text>()!;
        last = text.Content;
    }

    protected override void OnFrame()
    {
        if (text.Content == last)
            return;
        last = text.Content;
        changed?.Invoke();
    }
}
