using UIComponent;

namespace Proj_pavik;

/// <summary>
/// A list for any number of entries. It needs only a few cells, which are reused for the entries that come into view. The component belongs on the content of
/// a scroll view; a window has to call <see cref="InitRendererList"/> once.
/// </summary>
public sealed partial class DynamicList : Component
{
    // How many more lines of cells there are than fit into the view, so that a cell is free for each entry that comes into view.
    private const int SpareLines = 2;

    public ScrollView? mScrollRect;

    /// <summary>Whether the player can drag the list even if all of it is visible.</summary>
    public bool keepScroll;

    /// <summary>Whether the cells are kept for the next list.</summary>
    public bool Recycle = true;

    public SceneObject? prefabItem;

    /// <summary>Whether every entry gets a cell of its own, even if it isn't visible.</summary>
    public bool IsNormalList;

    private IDynamicListProvider? provider;
    private Func<DynamicRenderItem> rendererFactory = null!;
    private DynamicRenderItem[] renderers = [];
    private readonly List<DynamicRenderItem> newlyBound = [];
    private bool initialized;
    private bool dirty;
    private bool wasMoving;

    /// <summary>Called each time when a cell shows an entry that has just come into view.</summary>
    public Action? OnNewItemRender { get; set; }

    /// <summary>The index of the first visible entry; -1 if no entry is visible.</summary>
    public int ShowMinIdx { get; private set; } = -1;

    public int ShowMaxIdx { get; private set; } = -1;

    /// <summary>Connects the list with its data, and creates cells of the class <typeparamref name="T"/>. Further calls only change the data.</summary>
    public void InitRendererList<T, D>(DynamicListProvider<D> provider) where T : DynamicBaseItem, new()
    {
        this.provider = provider;
        provider._dynamicList = this;
        if (initialized)
            return;
        MeasureLayout();
        DynamicItemPool.I.CreatePool(prefabItem, 0);
        rendererFactory = () =>
        {
            var view = new T();
            view.OnCreate(this.provider);
            var renderer = provider.CreateRenderItem();
            renderer.baseItem = view;
            return renderer;
        };
        EnsureRenderers(lineItemCount * ((int)MathF.Ceiling(viewSize[ScrollAxis] / CellStride[ScrollAxis]) + SpareLines));
        ResizeContent(0);
        initialized = dirty = true;
    }

    /// <summary>Arranges the entries again after their data have changed. The cells are updated at the end of the frame.</summary>
    public void UpdateList<D>(DynamicListProvider<D> provider)
    {
        if (IsNormalList)
            EnsureRenderers(provider.GetListCount());
        LayOut(provider.GetListCount());
    }

    public void UpdateList()
    {
        if (IsNormalList)
            CLog.Error("普通列表模式只能使用UpdateList<>泛型方法");
        else
            LayOut(provider?.GetListCount() ?? 0);
    }

    public void ForceRefreshDataProvider()
    {
        if (provider?.GetListCount() is > 0 and var count)
            LayOut(count);
    }

    /// <summary>Updates the cell of that entry, if the entry is visible.</summary>
    public void UpdateItemData(int index) => GetItem(index)?.Render();

    /// <summary>Updates all visible cells.</summary>
    public void RefreshSoft()
    {
        foreach (var renderer in renderers)
            renderer.Render();
    }

    /// <summary>Returns the cell that shows that entry; null while it is out of view.</summary>
    public DynamicRenderItem? GetItem(int index)
    {
        foreach (var renderer in renderers)
            if (renderer.rect?.Index == index)
                return renderer;
        return null;
    }

    public void GetVisibleItems(List<BaseItem> result)
    {
        result.Clear();
        foreach (var renderer in renderers)
            if (renderer.rect is not null)
                result.Add(renderer.baseItem);
    }

    /// <summary>Disposes of the cells, and returns their objects to the pool.</summary>
    public void Dispose()
    {
        foreach (var renderer in renderers)
            if (renderer.rect is not null)
                renderer.OnHidden();
        foreach (var renderer in renderers)
            renderer.baseItem.Dispose();
        if (Recycle)
            foreach (var renderer in renderers)
                DynamicItemPool.I.Recycle(renderer.gameObject);
        renderers = [];
    }

    protected override void OnCreated()
    {
        if (!prefabItem.IsAlive())
        {
            CLog.Error("DynamicList组件prefabItem为空");
            return;
        }

        // The template itself may be a child of the content, and must not be seen there.
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
            if (child.Name == prefabItem.Name)
                child.SceneObject.SetActive(false);
        mScrollRect?.Changed.Add(OnScrolled);
    }

    protected override void OnLateFrame()
    {
        if (initialized && dirty)
            ShowVisibleItems();
    }

    protected override void OnDestroyed() => Dispose();

    // Marks the cells for an update while the list scrolls, and once more when it has stopped. Code that moves the content sets dirty itself.
    private void OnScrolled(Vector2 position)
    {
        var isMoving = mScrollRect!.Velocity != Vector2.Zero;
        dirty |= isMoving || wasMoving;
        wasMoving = isMoving;
    }

    private void LayOut(int count)
    {
        MeasureLayout();
        CalculateItemRects(count);
        ResizeContent(count);
        for (var i = 0; i < Math.Min(count, renderers.Length); i++)
            EnsureCell(renderers[i]);
        foreach (var renderer in renderers)
            renderer.rect = null;
        dirty = true;
    }

    private void EnsureRenderers(int count)
    {
        var made = renderers.Length;
        if (made >= count)
            return;
        Array.Resize(ref renderers, count);
        for (var i = made; i < count; i++)
            renderers[i] = rendererFactory();
    }

    private void EnsureCell(DynamicRenderItem renderer)
    {
        if (renderer.gameObject is not null)
            return;
        var cell = renderer.gameObject = DynamicItemPool.I.Spawn(prefabItem!, Content);
        cell.RectTransform.AnchorMin = cell.RectTransform.AnchorMax = Vector2.UnitY;
        cell.RectTransform.Pivot = IsVertical ? Vector2.Zero : Vector2.One;
        renderer.baseItem.InstantiateNoNewItem(cell);
        cell.SetActive(false);
    }

    private void ShowVisibleItems()
    {
        dirty = false;
        newlyBound.Clear();
        var count = provider!.GetListCount();
        (ShowMinIdx, ShowMaxIdx) = (-1, -1);
        if (count > 0)
            BindVisibleItems(count);
        foreach (var renderer in renderers)
            if (renderer.rect is null)
                renderer.gameObject?.SetActive(false);
        foreach (var renderer in newlyBound)
        {
            PlaceItem(renderer);
            renderer.Render();
            OnNewItemRender?.Invoke();
        }
    }

    private void BindVisibleItems(int count)
    {
        var view = GetVisibleArea();
        foreach (var renderer in renderers)
            if (renderer.rect is { } left && !IsInView(left, view))
                renderer.rect = null;
        foreach (var place in itemRects)
        {
            if (!IsInView(place, view))
                continue;
            if (ShowMinIdx < 0)
                ShowMinIdx = place.Index;
            ShowMaxIdx = place.Index;
            if (GetItem(place.Index) is not null)
                continue;
            var free = Array.Find(renderers, static renderer => renderer.rect is null) ?? throw new InvalidOperationException("Error");
            free.rect = place;
            if (place.Index < count)
                newlyBound.Add(free);
        }
    }

    private bool IsInView(DynamicItemRect place, Rect view) => IsNormalList || place.Overlaps(view);

    private void PlaceItem(DynamicRenderItem renderer)
    {
        var cell = renderer.gameObject!;
        var place = renderer.rect!;
        cell.SetActive(true);
        cell.RectTransform.AnchoredPosition3D = new Vector3(place.x, IsVertical ? place.y : -place.y, 0);
    }
}
