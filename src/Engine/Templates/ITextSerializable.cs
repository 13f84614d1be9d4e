namespace Pavik.Engine;

/// <summary>A record that fits into one attribute of a template, such as a curve.</summary>
public interface ITextSerializable
{
    /// <summary>Throws a <see cref="FormatException"/> that says what is wrong.</summary>
    void SetFromText(string text);

    string ToText();
}
