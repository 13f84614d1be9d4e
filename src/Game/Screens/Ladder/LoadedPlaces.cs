using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The part of the ladder's ranking that has come. It grows by whole pages, at either end.</summary>
internal sealed class LoadedPlaces : DynamicListProvider<RankStruct>
{
    // The ranking counts 500 places.
    private const int LastPage = 24;

    private readonly HashSet<int> pages = [];

    /// <summary>Told the next page when an end of the list comes into view.</summary>
    public Action<int>? PageWanted { get; set; }

    /// <summary>Adds a page that has come; one without places is still missing.</summary>
    /// <returns>Whether it stands above all others.</returns>
    public bool Merge(int page, List<RankStruct> places)
    {
        var isAbove = pages.Count > 0 && page < pages.Min();
        if (places.Count == 0 || !pages.Add(page))
            return false;
        datas.RemoveAll(old => places.Exists(place => place.no == old.no));
        datas = [.. datas.Concat(places).OrderBy(static place => place.no)];
        UpdateList();
        return isAbove;
    }

    /// <summary>That place has come into view.</summary>
    public void Approach(int index)
    {
        if (index == datas.Count - 1)
            Want(pages.Max() + 1);
        if (index == 0)
            Want(pages.Min() - 1);
    }

    private void Want(int page)
    {
        if (page is >= 0 and <= LastPage)
            PageWanted?.Invoke(page);
    }
}
