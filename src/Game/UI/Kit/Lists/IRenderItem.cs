namespace Proj_pavik;

/// <summary>A cell of a <see cref="LoopListView"/>, which shows one entry after another.</summary>
public interface IRenderItem
{
    SceneObject go { get; }

    /// <summary>None while the cell is free.</summary>
    MyRect? rect { get; set; }

    /// <summary>Whether the cell hides while it is free.</summary>
    void SetNeedActive(bool flag);

    /// <summary>Hands over the entry, as the first of the values.</summary>
    void SetData(object?[] data);

    bool IsOverlap(Rect other);

    void RemoveData();
}
