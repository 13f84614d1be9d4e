namespace Ferrox;

/// <summary>Shows a localised text, which is named by a key, on the text component of its object. It is updated when the key or the language changes.</summary>
public abstract class LocalisedText : LocalisedView, IUILang
{
    private Text? textTarget;

    /// <summary>The shown text; empty if the object has no text component.</summary>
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
            OnTextShown(textTarget);
        }
    }

    /// <summary>Shows the text of the key. Without a key, the text stays as other code has set it.</summary>
    public void Refresh()
    {
        if (!string.IsNullOrEmpty(Key))
            OnKeyChanged();
    }

    protected override void OnStarted() => Refresh();

    protected override void OnKeyChanged() => Value = FindText(Key);

    protected abstract string FindText(string searchedKey);

    protected virtual void OnTextShown(Text target) { }
}
