namespace Ferrox;

/// <summary>Shows what the player's language has for a key.</summary>
public abstract class KeyedView : Component
{
    [TemplateField] private string key = "";

    /// <summary>The same key again changes nothing.</summary>
    public string Key
    {
        get => key;
        set
        {
            if (key == value)
                return;
            key = value;
            ShowNewKey();
        }
    }

    protected abstract void ShowNewKey();
}
