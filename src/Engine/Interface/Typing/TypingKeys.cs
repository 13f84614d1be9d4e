/*
 * Turns a key into an edit: HandleKey returns the resulting text, which the caller must keep, but
 * changes the caret object in place. A held Ctrl or GUI key makes arrows and erasing go by words,
 * and sends other keys to RunShortcut.
 */
namespace Pavik.Engine;

/// <summary>What keys do to a text that is being typed, in input fields and panels alike.</summary>
internal static class TypingKeys
{
    public static bool IsShiftHeld(List<string> heldKeys) => heldKeys.Contains("Left Shift") || heldKeys.Contains("Right Shift");

    /// <summary>Returns the text with the change that the key makes, and moves the caret.</summary>
    public static string HandleKey(string key, string text, TypingCaret caret, TypingRules rules, List<string> heldKeys)
    {
        var commands = heldKeys.Contains("Left Ctrl") || heldKeys.Contains("Right Ctrl") || heldKeys.Contains("Left GUI") || heldKeys.Contains("Right GUI");
        switch (key)
        {
            case "Left" or "Right":
                caret.MoveTo(caret.FindNextIndex(text, key == "Left" ? -1 : 1, byWord: commands), IsShiftHeld(heldKeys));
                return text;
            case "Backspace" or "Delete":
                return caret.Erase(text, key == "Backspace" ? -1 : 1, byWord: commands);
            default:
                return commands ? RunShortcut(key, text, caret, rules) : text;
        }
    }

    private static string RunShortcut(string key, string text, TypingCaret caret, TypingRules rules)
    {
        switch (key)
        {
            case "A":
                // This move also sets the selection's anchor to 0; the next one leaves it there,
                // so that the whole text is selected.
                caret.MoveTo(0, selects: false);
                caret.MoveTo(text.Length, selects: true);
                return text;
            case "V":
                // Tries the characters one by one: "12a3" pasted into an empty integer field gives
                // 123.
                return caret.InsertText(text, Clipboard.Text, rules);
            // The condition holds for both keys; an empty selection leaves the clipboard as it
            // was.
            case "C" or "X" when rules.ContentType != InputContentType.Password && caret.SelectionStart < caret.SelectionEnd:
                Clipboard.Text = text[caret.SelectionStart..caret.SelectionEnd];
                // Inserting nothing removes the selection and puts the caret at its start.
                return key == "X" ? caret.InsertText(text, "", rules) : text;
            default:
                return text;
        }
    }
}
