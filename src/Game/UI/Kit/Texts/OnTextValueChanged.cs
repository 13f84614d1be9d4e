namespace Proj_pavik;

/// <summary>Tells when the words of the text beside it have changed.</summary>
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
