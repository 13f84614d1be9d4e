namespace Pavik.Engine;

/// <summary>A control that shows one of several options and opens a list of them when clicked.</summary>
public sealed class Dropdown : Selectable, IPointerClickListener, ISubmitListener
{
    [TemplateField] private List<string> options = [];
    [TemplateField] private int selectedIndex;
    private SceneObject? clickBlocker;

    /// <summary>The text that shows the chosen option.</summary>
    [field: TemplateField]
    public Text? CaptionText { get; set; }

    /// <summary>
    /// The inactive list of which a copy is shown when the control opens. Its first toggle is copied for each option;
    /// the text below the toggle shows the option.
    /// </summary>
    [field: TemplateField]
    public SceneObject? ListTemplate { get; set; }

    /// <summary>Raised with the index of the new option, also when code chooses it, but only when it really changes.</summary>
    [field: TemplateField]
    public EngineEvent<int> Changed { get; set; } = new();

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = [.. value];
            Close();
            SetSilently(this.selectedIndex);
        }
    }

    /// <summary>The index of the chosen option, kept within the options.</summary>
    public int SelectedIndex
    {
        get => selectedIndex;
        set
        {
            var before = this.selectedIndex;
            SetSilently(value);
            if (this.selectedIndex != before)
                Changed.Invoke(this.selectedIndex);
        }
    }

    public bool IsOpen => clickBlocker.IsAlive();

    public void SetSilently(int index)
    {
        selectedIndex = Math.Clamp(index, 0, Math.Max(0, options.Count - 1));
        UpdateCaption();
    }

    public void OnPointerClick(PointerEvent pointer) => Open();

    public void OnSubmit() => Open();

    public void Open()
    {
        if (!IsUsable || IsOpen || !ListTemplate.IsAlive() || FindListParent() is not { } host)
            return;
        // Covers everything else, so that a click beside the list closes it.
        clickBlocker = new SceneObject("Blocker", host, hasRect: true);
        clickBlocker.RectTransform.Stretch();
        clickBlocker.AddComponent<EmptyGraphic>();
        clickBlocker.AddComponent<Button>().Clicked.Add(Close);

        var list = ListTemplate.Clone(ListTemplate.Transform.Parent);
        ReparentInPlace(clickBlocker.Transform, list.RectTransform);
        list.SetActive(true);
        AddOptionItems(list);
    }

    public void Close()
    {
        if (IsOpen)
            clickBlocker!.Destroy();
    }

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        UpdateCaption();
    }

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        Close();
    }

    // Keeps the list's place and size, although its anchors now refer to another parent.
    private static void ReparentInPlace(Transform parent, RectTransform list)
    {
        var size = list.Rect.Size;
        var position = list.Position;
        list.SetParent(parent);
        list.AnchorMin = list.AnchorMax = new Vector2(0.5f, 0.5f);
        list.SizeDelta = size;
        list.Position = position;
    }

    private void AddOptionItems(SceneObject list)
    {
        if (list.GetComponentInChildren<Toggle>() is not { } template)
        {
            Log.Error($"The list of the drop-down '{Name}' has no toggle from which its items could be copied, so it stays empty.");
            return;
        }

        for (var i = 0; i < options.Count; i++)
        {
            var index = i;
            var item = template.SceneObject.Clone(template.Transform.Parent).GetComponent<Toggle>()!;
            item.SetSilently(i == selectedIndex);
            item.Changed.Add(_ => SelectOption(index));
            if (item.GetComponentInChildren<Text>() is { } text)
                text.Content = options[i];
        }

        template.SceneObject.SetActive(false);
    }

    private void SelectOption(int index)
    {
        Close();
        SelectedIndex = index;
    }

    // The object below which the open list is put: the canvas itself, because its last child is in front of all others and no mask cuts it.
    private Transform? FindListParent() => GetComponentInParent<Canvas>(includeInactive: true)?.SortingCanvas.Transform;

    private void UpdateCaption()
    {
        if (CaptionText.IsAlive())
            CaptionText.Content = selectedIndex < options.Count ? options[selectedIndex] : "";
    }
}
