namespace Pavik.Engine;

/// <summary>Which texts an input field can hold.</summary>
/// <param name="CharacterLimit">The most characters; 0 for any number.</param>
internal readonly record struct TypingRules(InputContentType ContentType, bool AllowsLineBreaks, int CharacterLimit)
{
    public bool Allows(ReadOnlySpan<char> text)
    {
        if (CharacterLimit > 0 && text.Length > CharacterLimit)
            return false;
        return ContentType is InputContentType.Integer or InputContentType.Decimal ? IsNumber(text) : AllowsLineBreaks || !text.ContainsAny('\n', '\r');
    }

    // Also accepts the beginning of a number, such as a lone minus, because the player may still be typing.
    private bool IsNumber(ReadOnlySpan<char> text)
    {
        if (text.StartsWith('-'))
            text = text[1..];
        var point = ContentType == InputContentType.Decimal ? text.IndexOf('.') : -1;
        return !text[..Math.Max(point, 0)].ContainsAnyExceptInRange('0', '9') && !text[(point + 1)..].ContainsAnyExceptInRange('0', '9');
    }
}
