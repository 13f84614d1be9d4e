using System.Collections;

namespace Ferrox;

/// <summary>Shows a list of entries in a window, with one cell for each. Cells that are not needed now are hidden, and used again later.</summary>
/// <typeparam name="TCell">A <see cref="BaseItem"/>, or a component in the cell.</typeparam>
public sealed class Cells<TCell> : IReadOnlyList<TCell> where TCell : class
{
    private readonly List<(SceneObject Object, TCell Cell)> createdCells = [];
    private readonly SceneObject cellTemplate;
    private readonly Transform cellParent;
    private int showCallNumber;

    /// <param name="list">The list. Its last child is the cell to copy. If the list scrolls, the copies go into its scrolled content.</param>
    /// <param name="pattern">The cell to copy, if it is not the last child of the list.</param>
    public Cells(SceneObject list, SceneObject? pattern = null)
    {
        var content = list.GetComponent<ScrollView>()?.Content;
        cellParent = content ?? list.Transform;
        cellTemplate = pattern ?? FindCellTemplate(list, content);
    }

    public int Count { get; private set; }

    public TCell this[int index] => index < Count
        ? createdCells[index].Cell
        : throw new ArgumentOutOfRangeException(nameof(index), $"The list has {Count} cells, and none at {index}.");

    /// <summary>Shows these entries, and removes those that were shown before.</summary>
    /// <param name="fill">Fills a cell with an entry. Each change of the list calls it again, so add listeners for the cell's buttons in its Awake.</param>
    public void Show<TEntry>(IEnumerable<TEntry> entries, Action<TCell, TEntry> fill)
    {
        var steps = ShowOnePerFrame(entries, fill);
        while (steps.MoveNext()) { }
    }

    /// <summary>As <see cref="Show"/>, but fills one cell a frame, so that large cells cause no pause. Run it with <see cref="UIObject.Run"/>.</summary>
    /// <inheritdoc cref="Show"/>
    public IEnumerator ShowOnePerFrame<TEntry>(IEnumerable<TEntry> entries, Action<TCell, TEntry> fill)
    {
        var own = ++showCallNumber;
        Count = 0;
        foreach (var entry in entries)
        {
            if (Count == createdCells.Count)
                createdCells.Add(CreateCell());
            var (target, cell) = createdCells[Count];
            Count++;
            target.SetActive(true);
            fill(cell, entry);
            yield return null;
            // Stops if another call has begun to show other entries in the meantime.
            if (own != showCallNumber)
                yield break;
        }

        for (var i = Count; i < createdCells.Count; i++)
            createdCells[i].Object.SetActive(false);
    }

    /// <summary>Destroys all cells. The next entries get new ones.</summary>
    public void Clear()
    {
        showCallNumber++;
        Count = 0;
        foreach (var (target, cell) in createdCells)
        {
            (cell as BaseItem)?.Dispose();
            GlobalEngineAPI.Destroy(target);
        }

        createdCells.Clear();
    }

    public IEnumerator<TCell> GetEnumerator() => createdCells.Take(Count).Select(static one => one.Cell).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static SceneObject FindCellTemplate(SceneObject list, Transform? content)
    {
        var last = list.Transform.LastChild;
        // Skips destroyed cells of an earlier list, which stay among the children until the end of the frame.
        while (last is not null && !last.IsAlive())
            last = last.PreviousSibling;
        if (last is null || last == content)
            throw new FerroxException($"The list '{list.Name}' has no cell to copy. "
                + $"Its template needs one for {typeof(TCell).Name}, the last in the list, with Active=\"false\".");
        last.SceneObject.SetActive(false);
        return last.SceneObject;
    }

    private (SceneObject Object, TCell Cell) CreateCell()
    {
        var target = cellTemplate.Clone(cellParent);
        if (typeof(TCell).IsAssignableTo(typeof(BaseItem)))
        {
            var item = Activator.CreateInstance<TCell>();
            ((BaseItem)(object)item).InstantiateNoNewItem(target);
            return (target, item);
        }

        target.SetActive(true);
        var cell = target.GetComponentInChildren<TCell>(includeInactive: true)
            ?? throw new FerroxException($"The cell '{cellTemplate.Name}' has no {typeof(TCell).Name}.");
        return (target, cell);
    }
}
