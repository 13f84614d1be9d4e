namespace Pavik.Engine;

/// <summary>A control that takes typed text while it is selected.</summary>
public sealed class InputField : Selectable, IUpdateSelected, IDrag
{
    private const char PasswordDot = '•';
    private const float BlinkSeconds = 1;

    private readonly TypingCaret caret = new();
    private readonly TypingWindow window = new();
    [TemplateField] private string content = "";
    private string contentBefore = "";
    private TypingMarks? marks;
    private float caretMovedAt;

    /// <summary>The text object that shows what was typed, or as much of it around the caret as fits.</summary>
    [field: TemplateField]
    public Text? Label { get; set; }

    /// <summary>A graphic that is shown as long as there is no text.</summary>
    [field: TemplateField]
    public Graphic? Placeholder { get; set; }

    [field: TemplateField]
    public TypedContent Kind { get; set; }

    /// <summary>Whether the return key begins a new line, instead of ending the typing.</summary>
    [field: TemplateField]
    public bool HasLines { get; set; }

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
        set => Take(Clean(value), tells: true);
    }

    public bool IsTyping => marks is not null;

    private TypingRules Rules => new(Kind, HasLines, CharacterLimit);

    public void SetSilently(string newContent) => Take(Clean(newContent), tells: false);

    public override void OnSelect() => BeginTyping();

    public override void OnDeselect() => EndTyping();

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        BeginTyping();
        MoveCaretTo(pointer, selects: false);
    }

    public void OnDrag(PointerEvent pointer) => MoveCaretTo(pointer, selects: true);

    public void OnUpdateSelected()
    {
        if (!IsTyping || !IsUsable)
            return;
        if (Input.TypedText.Length > 0)
            Take(caret.Type(content, Input.TypedText, Rules), tells: true);
        for (var i = 0; i < Input.Keys.Count && IsTyping; i++)
            if (Input.Keys[i].IsDown)
                Press(Input.Keys[i].Key);
        ShowMarks();
    }

    protected internal override void OnRectResized() => Show();

    internal override void EnterWorld()
    {
        base.EnterWorld();
        Show();
    }

    internal override void LeaveWorld()
    {
        base.LeaveWorld();
        EndTyping();
    }

    private void BeginTyping()
    {
        if (marks is not null || !IsUsable || Label is null)
            return;
        var place = new SceneObject("Typing marks", Label.Transform, hasRect: true).RectTransform;
        place.Stretch();
        place.Pivot = Label.RectTransform.Pivot;
        marks = place.SceneObject.AddComponent<TypingMarks>();
        marks.Label = Label;
        marks.IsPointerTarget = false;
        contentBefore = content;
        MoveCaret(content.Length, selects: false);
    }

    private void EndTyping()
    {
        if (marks is null)
            return;
        marks.SceneObject.Destroy();
        marks = null;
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
                MoveCaret(FindPlace(key), TypingKeys.Selects(heldKeys));
                break;
            case "Return" or "Keypad Enter" when HasLines:
                Take(caret.Type(content, "\n", Rules), tells: true);
                break;
            case "Return" or "Keypad Enter":
                EventSystem.Current?.Select(null);
                Submitted.Invoke(content);
                break;
            case "Escape":
                Take(contentBefore, tells: true);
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

    private int FindPlace(string key) => key switch
    {
        "Up" => window.FindPlace(caret.Place, linesDown: -1),
        "Down" => window.FindPlace(caret.Place, linesDown: 1),
        "Home" => window.FindPlace(caret.Place, x: float.NegativeInfinity),
        _ => window.FindPlace(caret.Place, x: float.PositiveInfinity),
    };

    private string Clean(string newContent) => new TypingCaret().Type("", newContent, Rules);

    private void Take(string newContent, bool tells)
    {
        var isNew = newContent != content;
        content = newContent;
        MoveCaret(Math.Min(caret.Place, content.Length), selects: false);
        if (isNew && tells)
            Changed.Invoke(content);
    }

    private void MoveCaretTo(PointerEvent pointer, bool selects)
    {
        if (IsTyping && Label!.RectTransform.TryGetLocalPoint(pointer.Position, pointer.Camera, out var point))
            MoveCaret(window.First + Label.Layout.FindCursor(point), selects);
    }

    private void MoveCaret(int place, bool selects)
    {
        caret.MoveTo(place, selects);
        caretMovedAt = Time.UnscaledNow;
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
        Label.Wraps = HasLines;
        var shown = Kind == TypedContent.Password ? new string(PasswordDot, content.Length) : content;
        Label.Content = window.Cut(shown, Label.Format, Label.RectTransform.Rect.Size, IsTyping ? caret.Place : 0);
        marks?.MarkMeshStale();
        ShowMarks();
    }

    private void ShowMarks()
    {
        var isCaretOn = (Time.UnscaledNow - caretMovedAt) % BlinkSeconds < BlinkSeconds / 2;
        marks?.Show(caret.From - window.First, caret.To - window.First, caret.Place - window.First, isCaretOn);
    }
}
