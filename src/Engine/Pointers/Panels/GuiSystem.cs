/*
 * Rebuilds the panels in each frame from the calls that components make. RunFrame updates the
 * pointers, lets the components add their nodes to the tree between BeginPass and EndPass, and
 * then cleans up presses, typing and the tooltip. Each Add method creates or finds its node, looks
 * up the press on it and returns the result at once. Containers stay open until their GuiScope is
 * disposed, so scopes must close in reverse order. Draw and the glyph methods work later on the
 * visible nodes of that pass.
 */
namespace Pavik.Engine;

/// <summary>Runs the pass of the immediate-mode panels in each frame: collects the controls that they draw, and tells them what the player presses.</summary>
internal sealed class GuiSystem : IGlyphUser
{
    private readonly GuiTree tree = new();
    private readonly GuiPointers pointers = new();
    private readonly GuiTyping typing = new();
    private readonly GuiTooltip tooltip = new();
    private readonly GuiPainter painter = new();
    private readonly GuiInput input;
    private bool isGlyphUserAdded;
    private uint usedBandMask;

    public GuiSystem() => input = new GuiInput(tree, typing);

    uint IGlyphUser.UsedBandMask => usedBandMask;

    /// <summary>The controls that the last pass has shown, from back to front.</summary>
    public IReadOnlyList<GuiNode> VisibleNodes => tree.VisibleNodes;

    public GuiSkin Skin { get; set; } = GuiSkin.Default;

    public float Scale
    {
        get => tree.Scale;
        set => tree.Scale = value;
    }

    /// <summary>The input that belongs to panels.</summary>
    public InputState Input => input.State;

    public Rect LastControlArea => tree.LastDrawnNode?.Area ?? default;

    public Vector2? PressedPoint => pointers.GetPressedPoint(tree.CurrentContainer) is { } point ? tree.CurrentContainer.ToLocal(point) : null;

    /// <summary>Whether the mouse was pressed on a panel and is held since.</summary>
    public bool HasMouseCapture => input.HasMouseCapture;

    /// <summary>Takes the events that are meant for panels, and returns the others.</summary>
    public ReadOnlySpan<InputEvent> FilterInput(ReadOnlySpan<InputEvent> events) => input.FilterEvents(events);

    /// <summary>Whether a panel keeps pointers from what lies behind this point of the screen.</summary>
    public bool Covers(Vector2 point) => tree.FindFrontmost(point) is not null;

    public void RunFrame()
    {
        // Comes before BeginPass, so the pointers get the tree as the last pass left it.
        pointers.Update(input.State, tree);
        tree.BeginPass();
        Runtime.Current.CallLists.RunGui(this);
        tree.EndPass();
        // Ended presses are kept until here, so that controls can still find them during the pass.
        pointers.ReleaseEndedPresses(tree.PassNumber);
        // A focused field that was not drawn in this pass is gone from the panels, so typing must
        // not go on in it. With no focused field the comparison also holds, and EndTyping is
        // called.
        if (typing.FocusedField?.LastDrawnPass != tree.PassNumber)
            typing.EndTyping();
        tooltip.Update(tree, input.State);
        // Registers with the text system once, in the first frame that shows a node.
        if (isGlyphUserAdded || tree.VisibleNodes.Count == 0)
            return;
        isGlyphUserAdded = true;
        Runtime.Current.TextSystem.AddGlyphUser(this);
    }

    /// <summary>
    /// Resets the skin, so that one component's change does not reach the next.
    /// </summary>
    public void BeginComponent(Component component)
    {
        Skin = GuiSkin.Default;
        tree.BeginComponent(component.InstanceId);
    }

    public GuiScope BeginWindow(int number, Rect area, string title)
    {
        // The key is the inverted number, because a key of 0 means that a control has no key, and a window may have the number 0.
        var window = tree.Add<GuiWindow>(Skin.Window, default, area, ~number);
        window.Title = title;
        return OpenContainer(window, clips: true);
    }

    /// <summary>
    /// Tests where the press began, not where it is now, so a quick drag that leaves the strip
    /// still moves the window. Outside a window, or without a press on it, the result is zero.
    /// </summary>
    public Vector2 GetWindowDragDelta(Rect strip)
    {
        if (tree.FindOpenContainer<GuiWindow>() is not { } window || pointers.FindPress(window) is not { } press)
            return default;
        return strip.Contains(press.LocalStartPosition) ? press.Delta : default;
    }

    public GuiScope BeginArea(Rect area, GuiStyle? style) => OpenContainer(tree.Add<GuiContainer>(style ?? GuiStyle.Label, default, area), clips: true);

    public GuiScope BeginRow(GuiStyle? style, GuiSize size) => OpenContainer(tree.Add<GuiContainer>(style ?? GuiStyle.Label, size), axis: 0);

    public GuiScope BeginColumn(GuiStyle? style, GuiSize size) => OpenContainer(tree.Add<GuiContainer>(style ?? GuiStyle.Label, size));

    /// <summary>
    /// Does not use the private OpenContainer, which would overwrite the axis that Configure has
    /// set. The position must be updated before the content is added, because the caller gets it
    /// back through the reference.
    /// </summary>
    public GuiScope BeginScroll(ref Vector2 position, ScrollAxes axes, GuiSize size)
    {
        var view = tree.Add<GuiScrollView>(GuiStyle.Label, size);
        view.Configure(axes, Skin);
        position = view.UpdatePosition(position, pointers);
        tree.OpenContainer(view);
        return new GuiScope(this);
    }

    public void EndContainer() => tree.CloseContainer();

    public void AddSpace(float length) => AddSpace(length, isFlexible: false);

    public void AddFlexibleSpace() => AddSpace(0, isFlexible: true);

    public void AddLabel(Rect? place, GuiContent content, GuiStyle? style, GuiSize size)
        => AddControl(place, content, style ?? Skin.Label, size, takesPointers: false);

    public bool AddButton(Rect? place, GuiContent content, GuiStyle? style, GuiSize size)
        => FindPressAndHighlight(AddControl(place, content, style ?? Skin.Button, size, takesPointers: true)) is { IsClick: true };

    /// <summary>
    /// True in each frame while the press is held over the button, whereas AddButton reports only
    /// the click.
    /// </summary>
    public bool AddRepeatButton(GuiContent content, GuiStyle? style, GuiSize size)
        => FindPressAndHighlight(AddControl(null, content, style ?? Skin.Button, size, takesPointers: true)) is { IsOverNode: true, HasEnded: false };

    public bool AddToggle(bool isOn, GuiContent content, GuiStyle? style, GuiSize size)
    {
        var control = AddControl(null, content, style ?? Skin.Toggle, size, takesPointers: true);
        var isClicked = FindPressAndHighlight(control) is { IsClick: true };
        // The inequality flips the state on a click: on and clicked gives off. The |= keeps the
        // highlight that a press has already set.
        control.IsHighlighted |= isOn != isClicked;
        return isOn != isClicked;
    }

    public int AddChoice(int chosen, string[] texts, int columns, GuiStyle? style, GuiSize size)
    {
        columns = Math.Max(1, columns);
        style ??= Skin.Button;
        // Rounds up: 7 texts in 3 columns give (7 + 2) / 3 = 3 lines.
        var lines = (texts.Length + columns - 1) / columns;
        // Shares a fixed height among the lines, such as 120 / 3 = 40; a height of 0 stays 0. The
        // Max avoids a division by zero when there are no texts.
        var lineSize = new GuiSize(0, size.Height / Math.Max(1, lines));
        using var all = BeginColumn(null, size);
        for (var first = 0; first < texts.Length; first += columns)
        {
            using var line = BeginRow(null, lineSize);
            // Empty labels fill up the last line, so that it has as many cells as the others.
            // Clicking the chosen button makes AddToggle return false, which leaves the choice as
            // it is, so one cannot switch it off. If 2 was chosen and 0 is clicked, chosen is 0
            // before button 2 is added, which is then already off.
            for (var i = first; i < first + columns; i++)
                if (i >= texts.Length)
                    AddLabel(null, "", null, default);
                else if (AddToggle(i == chosen, texts[i], style, default))
                    chosen = i;
        }

        return chosen;
    }

    public float AddSlider(float value, float least, float most, GuiSize size)
    {
        var slider = tree.Add<GuiSlider>(Skin.SliderGroove, size);
        return slider.UpdateValue(value, least, most, pointers.FindPress(slider), Skin.SliderThumb);
    }

    public string AddTextField(string text, GuiStyle? style, GuiSize size)
    {
        var field = tree.Add<GuiTextField>(style ?? Skin.TextField, size);
        return typing.EditText(field, text, pointers.FindPress(field), input.State);
    }

    public void Draw(DrawList list)
    {
        painter.DrawList = list;
        foreach (var node in tree.VisibleNodes)
            node.Draw(painter);
    }

    void IGlyphUser.PrepareGlyphs()
    {
        // The bands used so far stay marked until all controls have reported theirs; otherwise the atlas could empty a band that is still shown.
        var used = 0u;
        // Adds each node's bands to both masks. With 011 marked before and nodes that use 010 and
        // 100, the field grows to 111 during the loop, and the assignment after it leaves 110,
        // which frees the band no longer in use.
        foreach (var node in tree.VisibleNodes)
            usedBandMask |= used |= node.PrepareGlyphs();
        usedBandMask = used;
    }

    void IGlyphUser.InvalidateGlyphs()
    {
        foreach (var node in tree.VisibleNodes)
            node.InvalidateGlyphs();
    }

    /// <summary>
    /// Sets axis and clipping anew on each call, so nothing remains from an earlier use of the
    /// container. Axis 1 stacks the children in a column, axis 0 in a row.
    /// </summary>
    private GuiScope OpenContainer(GuiContainer container, int axis = 1, bool clips = false)
    {
        container.Axis = axis;
        container.ClipsContent = clips;
        tree.OpenContainer(container);
        return new GuiScope(this);
    }

    private void AddSpace(float length, bool isFlexible)
    {
        var space = tree.Add<GuiSpace>(GuiStyle.Label);
        space.Length = length;
        space.IsFlexible = isFlexible;
    }

    private GuiControl AddControl(Rect? place, GuiContent content, GuiStyle style, GuiSize size, bool takesPointers)
    {
        var control = tree.Add<GuiControl>(style, size, place);
        control.SetContent(content, takesPointers);
        return control;
    }

    /// <summary>
    /// Highlights only while the press is over the control, but returns the press even when it has
    /// moved off.
    /// </summary>
    private GuiPress? FindPressAndHighlight(GuiControl control)
    {
        var press = pointers.FindPress(control);
        control.IsHighlighted = press is { IsOverNode: true };
        return press;
    }
}
