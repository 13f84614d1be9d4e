using System.Collections;

namespace Ferrox;

/// <summary>The cells of a list that are shown now. There are as many as entries; those of a longer list before wait, hidden, for the next one.</summary>
/// <typeparam name="TCell">A <see cref="BaseItem"/>, or a component in the cell.</typeparam>
public sealed class Cells<TCell> : IReadOnlyList<TCell> where TCell : class
{
    private readonly List<(SceneObject Object, TCell Cell)> made = [];
    private readonly SceneObject pattern;
    private readonly Transform place;
    private int turn;

    /// <param name="list">Holds the cell to copy as its last child. The copies stand in what the list scrolls, or else beside that cell.</param>
    /// <param name="pattern">Is copied instead, for cells that have a template of their own.</param>
    public Cells(SceneObject list, SceneObject? pattern = null)
    {
        var content = list.GetComponent<ScrollView>()?.Content;
        place = content ?? list.Transform;
        this.pattern = pattern ?? FindPattern(list, content);
    }

    public int Count { get; private set; }

    public TCell this[int index] => index < Count ? made[index].Cell : throw new ArgumentOutOfRangeException(nameof(index), $"The list has {Count} cells, and none at {index}.");

    /// <summary>Shows these entries in place of those before.</summary>
    /// <param name="fill">Is called for the same cell again whenever the list changes, so a cell listens to its buttons in its own Awake.</param>
    public void Show<TEntry>(IEnumerable<TEntry> entries, Action<TCell, TEntry> fill)
    {
        for (var steps = ShowOneByOne(entries, fill); steps.MoveNext();) { }
    }

    /// <summary>The same with a cell in each frame, so that nobody feels how large they are: for <see cref="UIObject.Run"/>.</summary>
    /// <inheritdoc cref="Show"/>
    public IEnumerator ShowOneByOne<TEntry>(IEnumerable<TEntry> entries, Action<TCell, TEntry> fill)
    {
        var own = ++turn;
        Count = 0;
        foreach (var entry in entries)
        {
            if (Count == made.Count)
                made.Add(Make());
            var (target, cell) = made[Count++];
            target.SetActive(true);
            fill(cell, entry);
            yield return null;
            // Something else is shown by now.
            if (own != turn)
                yield break;
        }

        for (var i = Count; i < made.Count; i++)
            made[i].Object.SetActive(false);
    }

    /// <summary>Takes all cells away; the next entries get new ones.</summary>
    public void Clear()
    {
        turn++;
        Count = 0;
        foreach (var (target, cell) in made)
        {
            (cell as BaseItem)?.Dispose();
            GlobalEngineAPI.Destroy(target);
        }

        made.Clear();
    }

    public IEnumerator<TCell> GetEnumerator() => made.Take(Count).Select(static one => one.Cell).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static SceneObject FindPattern(SceneObject list, Transform? content)
    {
        var last = list.Transform.LastChild;
        // Cells of a list before may still be on their way out.
        while (last is not null && !last.IsAlive())
            last = last.PreviousSibling;
        if (last is null || last == content)
            throw new FerroxException($"The list '{list.Name}' has no cell to copy. Its template needs one for {typeof(TCell).Name}, the last in the list, with Active=\"false\".");
        last.SceneObject.SetActive(false);
        return last.SceneObject;
    }

    private (SceneObject Object, TCell Cell) Make()
    {
        var target = pattern.Clone(place);
        if (typeof(TCell).IsAssignableTo(typeof(BaseItem)))
        {
            var item = Activator.CreateInstance<TCell>();
            ((BaseItem)(object)item).InstantiateNoNewItem(target);
            return (target, item);
        }

        target.SetActive(true);
        return (target, target.GetComponentInChildren<TCell>(includeInactive: true) ?? throw new FerroxException($"The cell '{pattern.Name}' has no {typeof(TCell).Name}."));
    }
}
