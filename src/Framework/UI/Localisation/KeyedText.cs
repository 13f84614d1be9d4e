namespace Ferrox;

/// <summary>Shows the text of a key on the text of its object, from its start on and whenever the key or the language changes.</summary>
public abstract class KeyedText : KeyedView, IUILang
{
    private Text? textTarget;

    /// <summary>What stands there; empty on an object without a text.</summary>
    public string Value
    {
        get => textTarget.IsAlive() ? textTarget.Content : "";
        set
        {
            if (!textTarget.IsAlive())
                textTarget = GetComponent<Text>();
            if (textTarget is null)
                return;
            textTarget.Content = value;
            OnWritten(textTarget);
        }
    }

    /// <summary>Without a key the text belongs to whoever wrote it.</summary>
    public void Refresh()
    {
        if (!string.IsNullOrEmpty(Key))
            ShowNewKey();
    }

    protected override void OnStarted() => Refresh();

    protected override void ShowNewKey() => Value = Find(Key);

    protected abstract string Find(string searchedKey);

    protected virtual void OnWritten(Text target) { }
}
