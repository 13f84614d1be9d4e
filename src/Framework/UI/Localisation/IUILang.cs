namespace Ferrox;

/// <summary>A component that shows something in the player's language, by key.</summary>
public interface IUILang
{
    string Key { get; set; }

    string Value { get; set; }

    /// <summary>The language may be another one now.</summary>
    void Refresh();
}
