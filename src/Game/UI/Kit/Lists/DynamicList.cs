using UIComponent;

namespace Proj_pavik;

/// <summary>
/// Shows any number of entries on the content of a scroll view with a few cells, which are filled anew as they come into view. Lies on that
/// content. A window calls <see cref="InitRendererList"/> once.
/// </summary>
public sealed partial class DynamicList : Component
{
    // So that a cell is free for whatever comes into view.
    private const int SpareLines = 2;

    public ScrollView? mScrollRect;

    /// <summary>Lets the list be pulled even when all of it is seen.</summary>
    public bool keepScroll;

    /// <summary>Whether the cells are kept for the next list.</summary>
    public bool Recycle = true;

    public SceneObject? prefabItem;

    /// <summary>Gives every entry a cell of its own, seen or not.</summary>
    public bool IsNormalList;

    private IDynamicListProvider? provider;
    private Func<DynamicRenderItem> makeRenderer = null!;
    private DynamicRenderItem[] renderers = [];
    private readonly List<DynamicRenderItem> newlyBound = [];
    private bool initialized;
    private bool dirty;
    private bool wasMoving;

    /// <summary>Called after each cell that was filled because it came into view.</summary>
    public Action? OnNewItemRender { get; set; }

    /// <summary>The first entry that is seen; -1 when there is none.</summary>
    public int ShowMinIdx { get; private set; } = -1;

    public int ShowMaxIdx { get; private set; } = -1;

    /// <summary>Binds the data and makes views of that class for them; another call only changes the data.</summary>
    public void InitRendererList<T, D>(DynamicListProvider<D> provider) where T : DynamicBaseItem, new()
    {
        this.provider = provider;
        provider._dynamicList = this;
        if (initialized)
            return;
        Measure();
        DynamicItemPool.I.CreatePool(prefabItem, 0);
        makeRenderer = () =>
        {
            var view = new T();
            view.OnCreate(this.provider);
            var renderer = provider.CreateRenderItem();
            renderer.baseItem = view;
            return renderer;
        };
        MakeRenderers(lineItemCount * ((int)MathF.Ceiling(viewSize[Axis] / Pitch[Axis]) + SpareLines));
        SizeContent(0);
        initialized = dirty = true;
    }

    /// <summary>Lays the entries out anew after the data have changed; they are seen at the end of the frame.</summary>
    public void UpdateList<D>(DynamicListProvider<D> provider)
    {
        if (IsNormalList)
            MakeRenderers(provider.GetListCount());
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

    /// <summary>Fills the cell of that entry anew, if it has one.</summary>
    public void UpdateItemData(int index) => GetItem(index)?.Render();

    /// <summary>Fills all cells that are seen anew.</summary>
    public void RefreshSoft()
    {
        foreach (var renderer in renderers)
            renderer.Render();
    }

    /// <summary>The cell that shows that entry; none while it is out of view.</summary>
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

    /// <summary>Ends the views and gives their objects back.</summary>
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

        // The template may lie where its copies will.
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
            if (child.Name == prefabItem.Name)
                child.SceneObject.SetActive(false);
        mScrollRect?.Changed.Add(Follow);
    }

    protected override void OnLateFrame()
    {
        if (initialized && dirty)
            ShowVisible();
    }

    protected override void OnDestroyed() => Dispose();

    // Somebody else who places the content says so; what ends a movement still belongs to it.
    private void Follow(Vector2 position)
    {
        var isMoving = mScrollRect!.Velocity != Vector2.Zero;
        dirty |= isMoving || wasMoving;
        wasMoving = isMoving;
    }

    private void LayOut(int count)
    {
        Measure();
        PlaceItems(count);
        SizeContent(count);
        for (var i = 0; i < Math.Min(count, renderers.Length); i++)
            EnsureCell(renderers[i]);
        foreach (var renderer in renderers)
            renderer.rect = null;
        dirty = true;
    }

    private void MakeRenderers(int count)
    {
        var made = renderers.Length;
        if (made >= count)
            return;
        Array.Resize(ref renderers, count);
        for (var i = made; i < count; i++)
            renderers[i] = makeRenderer();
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

    private void ShowVisible()
    {
        dirty = false;
        newlyBound.Clear();
        var count = provider!.GetListCount();
        (ShowMinIdx, ShowMaxIdx) = (-1, -1);
        if (count > 0)
            BindVisible(count);
        foreach (var renderer in renderers)
            if (renderer.rect is null)
                renderer.gameObject?.SetActive(false);
        foreach (var renderer in newlyBound)
        {
            Place(renderer);
            renderer.Render();
            OnNewItemRender?.Invoke();
        }
    }

    private void BindVisible(int count)
    {
        var view = SeenArea();
        foreach (var renderer in renderers)
            if (renderer.rect is { } left && !IsSeen(left, view))
                renderer.rect = null;
        foreach (var place in itemRects)
        {
            if (!IsSeen(place, view))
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

    private bool IsSeen(DynamicItemRect place, Rect view) => IsNormalList || place.Overlaps(view);

    private void Place(DynamicRenderItem renderer)
    {
        var (cell, place) = (renderer.gameObject!, renderer.rect!);
        cell.SetActive(true);
        cell.RectTransform.AnchoredPosition3D = new Vector3(place.x, IsVertical ? place.y : -place.y, 0);
    }
}
