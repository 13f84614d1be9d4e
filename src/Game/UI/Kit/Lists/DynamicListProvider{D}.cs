using Proj_pavik;

namespace UIComponent;

/// <summary>The data of a <see cref="DynamicList"/>: change <see cref="datas"/>, then call <see cref="UpdateList"/>.</summary>
public class DynamicListProvider<D> : IDynamicListProvider
{
    public List<D> datas = [];

    /// <summary>The list that shows the data. The list itself sets this when it gets the provider.</summary>
    public virtual DynamicList _dynamicList { get; set; } = null!;

    public virtual int GetListCount() => datas.Count;

    public virtual DynamicRenderItem CreateRenderItem() => new() { dynamicListProvider = this };

    public D GetData(int index) => datas[index];

    /// <summary>Returns the index of an entry; -1 if it isn't in the list.</summary>
    public int IndexOf(D data) => datas.IndexOf(data);

    public void UpdateList() => _dynamicList.UpdateList(this);

    /// <summary>Updates the cell of one entry, if it is visible.</summary>
    public void UpdateItemData(int index) => _dynamicList.UpdateItemData(index);

    /// <summary>Updates all visible cells.</summary>
    public void RefreshSoft() => _dynamicList.RefreshSoft();

    public void GetVisibleItems(List<BaseItem> result) => _dynamicList.GetVisibleItems(result);

    public void CenteredWithIndex(int index, float duration) => _dynamicList.CenteredWithIndex(index, duration);

    public void Centered2Top(float duration) => CenteredWithIndex(0, duration);

    public void Centered2Bottom(float duration)
    {
        if (GetListCount() > 0)
            CenteredWithIndex(GetListCount() - 1, duration);
    }
}
