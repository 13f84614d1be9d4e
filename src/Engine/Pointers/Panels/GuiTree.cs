namespace Pavik.Engine;

/// <summary>All controls of the panels. A control is the one that stood at the same place of the same container in the last pass.</summary>
internal sealed class GuiTree
{
    private readonly GuiContainer root = new();
    private readonly List<GuiNode> visible = [];
    private GuiContainer container;

    public GuiTree() => container = root;

    public int Pass { get; private set; } = 1;

    /// <summary>Where the next control comes.</summary>
    public GuiContainer Container => container;

    /// <summary>The control drawn last.</summary>
    public GuiNode? Last { get; private set; }

    /// <summary>What the last pass has shown, from back to front.</summary>
    public List<GuiNode> Visible => visible;

    /// <summary>Enlarges what is drawn from here on in no other container.</summary>
    public float Scale { get; set; } = 1;

    public void BeginPass()
    {
        Pass++;
        root.Begin();
    }

    /// <summary>What follows is drawn by this component.</summary>
    public void BeginComponent(int key)
    {
        Scale = 1;
        Last = null;
        BeginSheet(key);
    }

    public T Add<T>(GuiStyle style, GuiSize size = default, Rect? place = null, int key = 0) where T : GuiNode, new()
    {
        if (container is GuiSheet sheet && sheet.Enlargement != Scale)
            Enlarge(sheet);
        var node = container.Next<T>(key, Pass);
        (node.Style, node.Size, node.Place) = (style, size, place);
        if (place is not null)
            container.NotePlaced();
        Last = node;
        return node;
    }

    /// <summary>What follows is drawn in this container, until it is closed.</summary>
    public void Open(GuiContainer opened)
    {
        opened.Begin();
        container = opened;
    }

    public void Close()
    {
        if (container is GuiSheet || container.Parent is not { } outer)
            return;
        Last = container;
        container = outer;
    }

    public GuiNode? FindOpen<T>() where T : GuiContainer
    {
        GuiContainer? at = container;
        while (at is not null and not T)
            at = at.Parent;
        return at;
    }

    /// <summary>Gives everything its place.</summary>
    public void EndPass()
    {
        container = root;
        root.DropRest();
        visible.Clear();
        foreach (var sheet in root.Drawn)
            ((GuiSheet)sheet).Arrange(visible, Pass);
    }

    /// <summary>What takes pointers at this point of the screen.</summary>
    public GuiNode? FindFront(Vector2 point)
    {
        for (var i = visible.Count - 1; i >= 0; i--)
            if (visible[i].IsSolid && visible[i].Contains(point))
                return visible[i];
        return null;
    }

    // One that is still empty stays the same, so that whoever changes the scale by a slider keeps that in his hand.
    private void Enlarge(GuiSheet sheet)
    {
        if (sheet.Count == 0)
            sheet.Enlargement = Scale;
        else
            BeginSheet(sheet.Key);
    }

    private void BeginSheet(int key)
    {
        var sheet = root.Next<GuiSheet>(key, Pass);
        sheet.Enlargement = Scale;
        Open(sheet);
    }
}
