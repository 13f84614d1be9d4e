/*
 * Edits the text of one focused field at a time, with a single caret that serves whichever field
 * has the focus. EditText first lets a press move focus and caret, then applies typed text and
 * keys if the given field has the focus, and finally hands the field what to show. The edited text
 * is not stored here, so the caller has to keep the returned one and pass it in again.
 */
namespace Pavik.Engine;

/// <summary>Lets the text field that was pressed last take what is typed.</summary>
internal sealed class GuiTyping
{
    private const float CaretBlinkSeconds = 1;

    private static readonly TypingRules Rules = new(InputContentType.Any, AllowsLineBreaks: false, CharacterLimit: 0);

    private readonly TypingCaret caret = new();
    private string originalText = "";
    private float caretMoveTime;

    /// <summary>The text field into which the player types; null if there is none.</summary>
    public GuiTextField? FocusedField { get; private set; }

    public void EndTyping() => FocusedField = null;

    /// <summary>Returns the field's text as the player has changed it in this frame.</summary>
    public string EditText(GuiTextField field, string text, GuiPress? press, InputState input)
    {
        if (press is not null)
            FocusFieldAndMoveCaret(field, text, press);
        if (FocusedField == field)
            text = ApplyInput(text, input);
        // Asked again, because Return or Escape may have ended typing in ApplyInput.
        if (FocusedField != field)
        {
            field.SetTextAndCaret(text, (0, 0), caretPlace: -1, isCaretOn: false);
            return text;
        }

        // The caret shows in the first half of each second since the last input or move: after 0.3
        // s it is on, after 0.7 s off, and 1.2 s leaves 0.2, so it is on again.
        var isCaretOn = (Time.UnscaledSeconds - caretMoveTime) % CaretBlinkSeconds < CaretBlinkSeconds / 2;
        field.SetTextAndCaret(text, (caret.SelectionStart, caret.SelectionEnd), caret.Index, isCaretOn);
        return text;
    }

    private void FocusFieldAndMoveCaret(GuiTextField field, string text, GuiPress press)
    {
        var begins = press.Phase == TouchPhase.Began;
        if (begins)
        {
            FocusedField = field;
            // Escape returns this text, so a new press in the same field also renews what Escape
            // restores.
            originalText = text;
        }
        else if (FocusedField != field || press.Delta == Vector2.Zero)
            return;
        caret.MoveTo(field.FindCaretIndex(press.LocalPosition), selects: !begins);
        caretMoveTime = Time.UnscaledSeconds;
    }

    private string ApplyInput(string text, InputState input)
    {
        // The caller may have set a shorter text meanwhile.
        if (caret.SelectionEnd > text.Length)
            caret.MoveTo(text.Length, selects: false);
        if (input.TypedText.Length > 0)
            text = caret.InsertText(text, input.TypedText, Rules);
        // Stops at the key that ends typing, so that later keys of the same frame no longer change
        // the text.
        for (var i = 0; i < input.KeyEvents.Count && FocusedField is not null; i++)
            if (input.KeyEvents[i].IsDown)
                text = HandleKey(input.KeyEvents[i].Key, text, input);
        if (input.TypedText.Length > 0 || input.KeyEvents.Count > 0)
            caretMoveTime = Time.UnscaledSeconds;
        return text;
    }

    private string HandleKey(string key, string text, InputState input)
    {
        switch (key)
        {
            case "Return" or "Keypad Enter":
                EndTyping();
                return text;
            case "Escape":
                EndTyping();
                return originalText;
            case "Home" or "End":
                caret.MoveTo(key == "Home" ? 0 : text.Length, TypingKeys.IsShiftHeld(input.HeldKeys));
                return text;
            default:
                return TypingKeys.HandleKey(key, text, caret, Rules, input.HeldKeys);
        }
    }
}
