namespace Ferrox;

/// <summary>The base class of components that show a localised text or picture by its key.</summary>
public abstract class LocalisedView : Component
{
    [TemplateField] private string key = "";

    /// <summary>The key of the text or picture. Setting the same key again changes nothing.</summary>
    public string Key
    {
        get => key;
        set
        {
            if (key == value)
                return;
            key = value;
            OnKeyChanged();
        }
    }

    protected abstract void OnKeyChanged();
}
