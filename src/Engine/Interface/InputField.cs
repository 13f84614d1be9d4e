/*
 * Turns typed characters, key presses and pointer positions into edits of one string, and shows
 * the part of it that fits. Typing begins on selection or a pointer press and lasts as long as the
 * object with the caret and selection marks exists. Meanwhile, OnUpdateSelected passes input
 * through the typing rules to SetContent, which stores the text, moves the caret, redraws and then
 * raises Changed. Caret places count in the full text; the viewport's first visible index converts
 * them to and from places in the shown part.
 */
namespace Pavik.Engine;

/// <summary>A control that takes typed text while it is selected.</summary>
public sealed class InputField : Selectable, IUpdateSelectedListener, IDragListener
{
    private const char PasswordDot = '•';
    private const float CaretBlinkSeconds = 1;

    private readonly TypingCaret caret = new();
    private readonly TextViewport viewport = new();
    [TemplateField] private string content = "";
    private string originalContent = "";
    private CaretAndSelection? caretAndSelection;
    private float lastCaretMoveTime;

    /// <summary>The text object that shows what was typed, or as much of it around the caret as fits.</summary>
    [field: TemplateField]
    public Text? TextComponent { get; set; }

    /// <summary>A graphic that is shown as long as there is no text.</summary>
    [field: TemplateField]
    public Graphic? Placeholder { get; set; }

    [field: TemplateField]
    public InputContentType ContentType { get; set; }

    /// <summary>Whether the return key begins a new line, instead of ending the typing.</summary>
    [field: TemplateField]
    public bool IsMultiline { get; set; }

    /// <summary>The most characters that the field takes; 0 for any number.</summary>
    [field: TemplateField]
    public int CharacterLimit { get; set; }

    /// <summary>Raised with the text whenever it changes, also through code.</summary>
    [field: TemplateField]
    public EngineEvent<string> Changed { get; set; } = new();

    /// <summary>Raised with the text when the typing ends: by the return or escape key, or because something else is selected.</summary>
    [field: TemplateField]
    public EngineEvent<string> EditEnded { get; set; } = new();

    /// <summary>Raised with the text when the return key has ended the typing.</summary>
    [field: TemplateField]
    public EngineEvent<string> Submitted { get; set; } = new();

    /// <summary>The text. Setting it leaves out what the field does not accept.</summary>
    public string Content
    {
        get => content;
        set => SetContent(SanitizeContent(value), tells: true);
    }

    public bool IsTyping => caretAndSelection is not null;

    private TypingRules Rules => new(ContentType, IsMultiline, CharacterLimit);

    public void SetSilently(string newContent) => SetContent(SanitizeContent(newContent), tells: false);

    public override void OnSelect() => BeginTyping();

    public override void OnDeselect() => EndTyping();

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        BeginTyping();
        MoveCaretToPointer(pointer, selects: false);
    }

    public void OnDrag(PointerEvent pointer) => MoveCaretToPointer(pointer, selects: true);

    public void OnUpdateSelected()
    {
        if (!IsTyping || !IsUsable)
            return;
        // Typed characters go in before the keys are handled, so a return key in the same update
        // submits them too.
        if (Input.TypedText.Length > 0)
            SetContent(caret.InsertText(content, Input.TypedText, Rules), tells: true);
        // A key can end the typing; the keys after it are then left alone.
        for (var i = 0; i < Input.KeyEvents.Count && IsTyping; i++)
            if (Input.KeyEvents[i].IsDown)
                HandleKey(Input.KeyEvents[i].Key);
        ShowCaretAndSelection();
    }

    protected internal override void OnRectResized() => UpdateDisplayedText();

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        UpdateDisplayedText();
    }

    /// <summary>
    /// A field that goes away during typing still removes its marks and raises EditEnded.
    /// </summary>
    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        EndTyping();
    }

    private void BeginTyping()
    {
        // A pointer press during typing gets here again; returning keeps the marks and the text
        // that Escape restores.
        if (caretAndSelection is not null || !IsUsable || TextComponent is null)
            return;
        var place = new SceneObject("Typing marks", TextComponent.Transform, hasRect: true).RectTransform;
        place.Stretch();
        place.Pivot = TextComponent.RectTransform.Pivot;
        caretAndSelection = place.SceneObject.AddComponent<CaretAndSelection>();
        caretAndSelection.TextComponent = TextComponent;
        // The marks lie over the text and must not take presses meant for the field.
        caretAndSelection.IsPointerTarget = false;
        originalContent = content;
        MoveCaret(content.Length, selects: false);
    }

    private void EndTyping()
    {
        if (caretAndSelection is null)
            return;
        caretAndSelection.SceneObject.Destroy();
        // Cleared before the redraw, which then shows the text from its beginning, and before
        // EditEnded, so that a listener that ends the typing again finds nothing to do.
        caretAndSelection = null;
        caret.MoveTo(0, selects: false);
        UpdateDisplayedText();
        EditEnded.Invoke(content);
    }

    private void HandleKey(string key)
    {
        var heldKeys = Runtime.Current.InputState.HeldKeys;
        switch (key)
        {
            // These keys depend on how the shown text breaks into lines, so the viewport finds the
            // new place.
            case "Up" or "Down" or "Home" or "End":
                MoveCaret(FindCaretIndex(key), TypingKeys.IsShiftHeld(heldKeys));
                break;
            case "Return" or "Keypad Enter" when IsMultiline:
                SetContent(caret.InsertText(content, "\n", Rules), tells: true);
                break;
            case "Return" or "Keypad Enter":
                // Losing the selection ends the typing, so EditEnded comes before Submitted.
                EventSystem.Current?.Select(null);
                Submitted.Invoke(content);
                break;
            case "Escape":
                // Restored while the typing still lasts, so EditEnded reports the old text;
                // Changed is raised only if the text differs from it.
                SetContent(originalContent, tells: true);
                EventSystem.Current?.Select(null);
                break;
            default:
                // This may move the caret without editing. Moving it to its own place afterwards
                // redraws the text and restarts the blinking.
                var edited = TypingKeys.HandleKey(key, content, caret, Rules, heldKeys);
                if (edited != content)
                    SetContent(edited, tells: true);
                else
                    MoveCaret(caret.Index, selects: true);
                break;
        }
    }

    private int FindCaretIndex(string key) => key switch
    {
        "Up" => viewport.FindCaretIndex(caret.Index, linesDown: -1),
        "Down" => viewport.FindCaretIndex(caret.Index, linesDown: 1),
        "Home" => viewport.FindCaretIndex(caret.Index, x: float.NegativeInfinity),
        _ => viewport.FindCaretIndex(caret.Index, x: float.PositiveInfinity),
    };

    /// <summary>
    /// Inserting into an empty text with a separate caret applies the same rules as typing, without
    /// touching the field's own caret.
    /// </summary>
    private string SanitizeContent(string newContent) => new TypingCaret().InsertText("", newContent, Rules);

    private void SetContent(string newContent, bool tells)
    {
        var isNew = newContent != content;
        content = newContent;
        // A shorter text pulls the caret back: from place 10, it goes to 4 if only 4 characters
        // are left. This also redraws, so listeners of Changed find the display up to date.
        MoveCaret(Math.Min(caret.Index, content.Length), selects: false);
        if (isNew && tells)
            Changed.Invoke(content);
    }

    private void MoveCaretToPointer(PointerEvent pointer, bool selects)
    {
        // The layout knows only the shown part: if that begins at character 12, a hit at index 3
        // is place 15.
        if (IsTyping && TextComponent!.RectTransform.TryGetLocalPoint(pointer.Position, pointer.Camera, out var point))
            MoveCaret(viewport.FirstVisibleIndex + TextComponent.Layout.FindCursorIndex(point), selects);
    }

    private void MoveCaret(int place, bool selects)
    {
        caret.MoveTo(place, selects);
        lastCaretMoveTime = Time.UnscaledSeconds;
        UpdateDisplayedText();
    }

    private void UpdateDisplayedText()
    {
        if (Placeholder is not null)
            Placeholder.Enabled = content.Length == 0;
        if (TextComponent is null)
            return;
        // Tags that the player types are shown as plain text.
        TextComponent.SupportsRichText = false;
        TextComponent.Wraps = IsMultiline;
        // One dot for each character keeps the caret places valid in the hidden text.
        var shown = ContentType == InputContentType.Password ? new string(PasswordDot, content.Length) : content;
        TextComponent.Content = viewport.GetVisibleText(shown, TextComponent.Format, TextComponent.RectTransform.Rect.Size, IsTyping ? caret.Index : 0);
        caretAndSelection?.InvalidateMesh();
        ShowCaretAndSelection();
    }

    private void ShowCaretAndSelection()
    {
        // The caret shows in the first half of each second since its last move: on at 0.3 and 1.2
        // seconds, off at 0.7.
        var isCaretOn = (Time.UnscaledSeconds - lastCaretMoveTime) % CaretBlinkSeconds < CaretBlinkSeconds / 2;
        var first = viewport.FirstVisibleIndex;
        caretAndSelection?.Show(caret.SelectionStart - first, caret.SelectionEnd - first, caret.Index - first, isCaretOn);
    }
}
