namespace Pavik.Engine;

/// <summary>All controls of the panels. A control counts as the same as in the last pass if it has the same place in the same container.</summary>
internal sealed class GuiTree
{
    private readonly GuiContainer root = new();
    private readonly List<GuiNode> visibleNodes = [];
    private GuiContainer currentContainer;

    public GuiTree() => currentContainer = root;

    public int PassNumber { get; private set; } = 1;

    /// <summary>The container into which the next control comes.</summary>
    public GuiContainer CurrentContainer => currentContainer;

    /// <summary>The control drawn last.</summary>
    public GuiNode? LastDrawnNode { get; private set; }

    /// <summary>The controls that the last pass has shown, from back to front.</summary>
    public List<GuiNode> VisibleNodes => visibleNodes;

    /// <summary>How much larger everything is shown that is drawn from here on, except inside a container that is open already.</summary>
    public float Scale { get; set; } = 1;

    public void BeginPass()
    {
        PassNumber++;
        root.BeginPass();
    }

    /// <summary>To be called before a component draws its panels: what follows belongs to it.</summary>
    public void BeginComponent(int key)
    {
        Scale = 1;
        LastDrawnNode = null;
        BeginLayer(key);
    }

    public T Add<T>(GuiStyle style, GuiSize size = default, Rect? place = null, int key = 0) where T : GuiNode, new()
    {
        if (currentContainer is GuiLayer layer && layer.ScaleFactor != Scale)
            ApplyScaleOrBeginLayer(layer);
        var node = currentContainer.GetOrCreateNextChild<T>(key, PassNumber);
        node.Style = style;
        node.SizeConstraints = size;
        node.FixedArea = place;
        if (place is not null)
            currentContainer.OnPositionedChildAdded();
        LastDrawnNode = node;
        return node;
    }

    /// <summary>Opens a container: what follows is drawn in it, until it is closed.</summary>
    public void OpenContainer(GuiContainer opened)
    {
        opened.BeginPass();
        currentContainer = opened;
    }

    public void CloseContainer()
    {
        if (currentContainer is GuiLayer || currentContainer.Parent is not { } outer)
            return;
        LastDrawnNode = currentContainer;
        currentContainer = outer;
    }

    public GuiNode? FindOpenContainer<T>() where T : GuiContainer
    {
        GuiContainer? at = currentContainer;
        while (at is not null and not T)
            at = at.Parent;
        return at;
    }

    /// <summary>To be called at the end of a pass: gives all controls their places.</summary>
    public void EndPass()
    {
        currentContainer = root;
        root.RemoveUndrawnChildren();
        visibleNodes.Clear();
        foreach (var layer in root.DrawnChildren)
            ((GuiLayer)layer).Arrange(visibleNodes, PassNumber);
    }

    /// <summary>The frontmost control that takes pointers at this point of the screen.</summary>
    public GuiNode? FindFrontmost(Vector2 point)
    {
        for (var i = visibleNodes.Count - 1; i >= 0; i--)
            if (visibleNodes[i].BlocksPointers && visibleNodes[i].Contains(point))
                return visibleNodes[i];
        return null;
    }

    // If nothing has been drawn on the layer yet, it only gets the new scale.
    // On a new layer, a slider that changes the scale would become another control while it is dragged.
    private void ApplyScaleOrBeginLayer(GuiLayer layer)
    {
        if (layer.DrawnChildCount == 0)
            layer.ScaleFactor = Scale;
        else
            BeginLayer(layer.Key);
    }

    private void BeginLayer(int key)
    {
        var layer = root.GetOrCreateNextChild<GuiLayer>(key, PassNumber);
        layer.ScaleFactor = Scale;
        OpenContainer(layer);
    }
}
