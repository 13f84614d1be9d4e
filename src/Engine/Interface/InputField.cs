namespace Pavik.Engine;

/// <summary>A control that takes typed text while it is selected.</summary>
public sealed class InputField : Selectable, IUpdateSelected, IDrag
{
    private const char PasswordDot = '•';
    private const float CaretBlinkSeconds = 1;

    private readonly TypingCaret caret = new();
    private readonly TextViewport window = new();
    [TemplateField] private string content = "";
    private string originalContent = "";
    private CaretAndSelection? caretAndSelection;
    private float caretMoveTime;

    /// <summary>The text object that shows what was typed, or as much of it around the caret as fits.</summary>
    [field: TemplateField]
    public Text? Label { get; set; }

    /// <summary>A graphic that is shown as long as there is no text.</summary>
    [field: TemplateField]
    public Graphic? Placeholder { get; set; }

    [field: TemplateField]
    public InputContentType Kind { get; set; }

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
        set => Take(SanitizeContent(value), tells: true);
    }

    public bool IsTyping => caretAndSelection is not null;

    private TypingRules Rules => new(Kind, IsMultiline, CharacterLimit);

    public void SetSilently(string newContent) => Take(SanitizeContent(newContent), tells: false);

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
        if (Input.TypedText.Length > 0)
            Take(caret.Type(content, Input.TypedText, Rules), tells: true);
        for (var i = 0; i < Input.Keys.Count && IsTyping; i++)
            if (Input.Keys[i].IsDown)
                Press(Input.Keys[i].Key);
        ShowCaretAndSelection();
    }

    protected internal override void OnRectResized() => Show();

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        Show();
    }

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        EndTyping();
    }

    private void BeginTyping()
    {
        if (caretAndSelection is not null || !IsUsable || Label is null)
            return;
        var place = new SceneObject("Typing marks", Label.Transform, hasRect: true).RectTransform;
        place.Stretch();
        place.Pivot = Label.RectTransform.Pivot;
        caretAndSelection = place.SceneObject.AddComponent<CaretAndSelection>();
        caretAndSelection.Label = Label;
        caretAndSelection.IsPointerTarget = false;
        originalContent = content;
        MoveCaret(content.Length, selects: false);
    }

    private void EndTyping()
    {
        if (caretAndSelection is null)
            return;
        caretAndSelection.SceneObject.Destroy();
        caretAndSelection = null;
        caret.MoveTo(0, selects: false);
        Show();
        EditEnded.Invoke(content);
    }

    private void Press(string key)
    {
        var heldKeys = Runtime.Current.Input.HeldKeys;
        switch (key)
        {
            case "Up" or "Down" or "Home" or "End":
                MoveCaret(FindCaretIndex(key), TypingKeys.IsShiftHeld(heldKeys));
                break;
            case "Return" or "Keypad Enter" when IsMultiline:
                Take(caret.Type(content, "\n", Rules), tells: true);
                break;
            case "Return" or "Keypad Enter":
                EventSystem.Current?.Select(null);
                Submitted.Invoke(content);
                break;
            case "Escape":
                Take(originalContent, tells: true);
                EventSystem.Current?.Select(null);
                break;
            default:
                var edited = TypingKeys.Press(key, content, caret, Rules, heldKeys);
                if (edited != content)
                    Take(edited, tells: true);
                else
                    MoveCaret(caret.Place, selects: true);
                break;
        }
    }

    private int FindCaretIndex(string key) => key switch
    {
        "Up" => window.FindCaretIndex(caret.Place, linesDown: -1),
        "Down" => window.FindCaretIndex(caret.Place, linesDown: 1),
        "Home" => window.FindCaretIndex(caret.Place, x: float.NegativeInfinity),
        _ => window.FindCaretIndex(caret.Place, x: float.PositiveInfinity),
    };

    private string SanitizeContent(string newContent) => new TypingCaret().Type("", newContent, Rules);

    private void Take(string newContent, bool tells)
    {
        var isNew = newContent != content;
        content = newContent;
        MoveCaret(Math.Min(caret.Place, content.Length), selects: false);
        if (isNew && tells)
            Changed.Invoke(content);
    }

    private void MoveCaretToPointer(PointerEvent pointer, bool selects)
    {
        if (IsTyping && Label!.RectTransform.TryGetLocalPoint(pointer.Position, pointer.Camera, out var point))
            MoveCaret(window.First + Label.Layout.FindCursorIndex(point), selects);
    }

    private void MoveCaret(int place, bool selects)
    {
        caret.MoveTo(place, selects);
        caretMoveTime = Time.UnscaledNow;
        Show();
    }

    private void Show()
    {
        if (Placeholder is not null)
            Placeholder.Enabled = content.Length == 0;
        if (Label is null)
            return;
        // Tags that the player types are shown as plain text.
        Label.SupportsRichText = false;
        Label.Wraps = IsMultiline;
        var shown = Kind == InputContentType.Password ? new string(PasswordDot, content.Length) : content;
        Label.Content = window.GetVisibleText(shown, Label.Format, Label.RectTransform.Rect.Size, IsTyping ? caret.Place : 0);
        caretAndSelection?.InvalidateMesh();
        ShowCaretAndSelection();
    }

    private void ShowCaretAndSelection()
    {
        var isCaretOn = (Time.UnscaledNow - caretMoveTime) % CaretBlinkSeconds < CaretBlinkSeconds / 2;
        caretAndSelection?.Show(caret.From - window.First, caret.To - window.First, caret.Place - window.First, isCaretOn);
    }
}
