namespace Ferrox;

/// <summary>A component that shows a localised text or picture.</summary>
public interface IUILang
{
    string Key { get; set; }

    string Value { get; set; }

    /// <summary>Called when the language may have changed.</summary>
    void Refresh();
}
