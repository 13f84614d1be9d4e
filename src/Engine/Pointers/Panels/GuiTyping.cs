namespace Pavik.Engine;

/// <summary>Lets the text field that was pressed last take what is typed.</summary>
internal sealed class GuiTyping
{
    private const float CaretBlinkSeconds = 1;

    private static readonly TypingRules Rules = new(InputContentType.Any, HasLines: false, Limit: 0);

    private readonly TypingCaret caret = new();
    private string originalText = "";
    private float caretMoveTime;

    /// <summary>The text field into which the player types; null if there is none.</summary>
    public GuiTextField? Field { get; private set; }

    public void End() => Field = null;

    /// <summary>Returns the field's text as the player has changed it in this frame.</summary>
    public string EditText(GuiTextField field, string text, GuiPress? press, InputState input)
    {
        if (press is not null)
            Point(field, text, press);
        if (Field == field)
            text = Type(text, input);
        if (Field != field)
        {
            field.Show(text, (0, 0), caretPlace: -1, isCaretOn: false);
            return text;
        }

        var isCaretOn = (Time.UnscaledNow - caretMoveTime) % CaretBlinkSeconds < CaretBlinkSeconds / 2;
        field.Show(text, (caret.From, caret.To), caret.Place, isCaretOn);
        return text;
    }

    private void Point(GuiTextField field, string text, GuiPress press)
    {
        var begins = press.Phase == TouchPhase.Began;
        if (begins)
        {
            Field = field;
            originalText = text;
        }
        else if (Field != field || press.Delta == Vector2.Zero)
            return;
        caret.MoveTo(field.FindCaretIndex(press.Point), selects: !begins);
        caretMoveTime = Time.UnscaledNow;
    }

    private string Type(string text, InputState input)
    {
        // The caller may have set a shorter text meanwhile.
        if (caret.To > text.Length)
            caret.MoveTo(text.Length, selects: false);
        if (input.TypedText.Length > 0)
            text = caret.Type(text, input.TypedText, Rules);
        for (var i = 0; i < input.Keys.Count && Field is not null; i++)
            if (input.Keys[i].IsDown)
                text = Press(input.Keys[i].Key, text, input);
        if (input.TypedText.Length > 0 || input.Keys.Count > 0)
            caretMoveTime = Time.UnscaledNow;
        return text;
    }

    private string Press(string key, string text, InputState input)
    {
        switch (key)
        {
            case "Return" or "Keypad Enter":
                End();
                return text;
            case "Escape":
                End();
                return originalText;
            case "Home" or "End":
                caret.MoveTo(key == "Home" ? 0 : text.Length, TypingKeys.IsShiftHeld(input.HeldKeys));
                return text;
            default:
                return TypingKeys.Press(key, text, caret, Rules, input.HeldKeys);
        }
    }
}
