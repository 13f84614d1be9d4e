namespace Proj_pavik;

/// <summary>A cell of a <see cref="LoopListView"/>. It is reused for different entries while the player scrolls.</summary>
public interface IRenderItem
{
    SceneObject go { get; }

    /// <summary>The position of the entry that the cell shows; null while the cell is free.</summary>
    MyRect? rect { get; set; }

    /// <summary>Sets whether the cell is hidden while it is free.</summary>
    void SetNeedActive(bool flag);

    /// <summary>Shows an entry, which is the first of the values.</summary>
    void SetData(object?[] data);

    bool IsOverlap(Rect other);

    void RemoveData();
}
