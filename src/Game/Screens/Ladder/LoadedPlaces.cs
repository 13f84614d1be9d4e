using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The part of the ladder's ranking that has come. It grows by whole pages, at either end.</summary>
internal sealed class LoadedPlaces : DynamicListProvider<RankStruct>
{
    // The ranking counts 500 places.
    private const int LastPage = 24;

    private readonly SortedDictionary<int, List<RankStruct>> pages = [];

    public IEnumerable<int> Pages => pages.Keys;

    /// <summary>Told the next page when an end of the list comes into view.</summary>
    public Action<int>? PageWanted { get; set; }

    /// <summary>Adds a page that has come; one without places is still missing.</summary>
    /// <returns>Whether it stands above all others.</returns>
    public bool Merge(int page, List<RankStruct> places)
    {
        var isAbove = pages.Count > 0 && page < pages.Keys.First();
        if (places.Count == 0 || !pages.TryAdd(page, places))
            return false;
        ShowPages();
        return isAbove;
    }

    /// <summary>Shows who stands by now on the pages that are there.</summary>
    public void Renew(Func<int, List<RankStruct>> find)
    {
        var changed = pages.Select(page => (page.Key, Places: find(page.Key))).Where(page => !page.Places.SequenceEqual(pages[page.Key])).ToArray();
        foreach (var (page, places) in changed)
            pages[page] = places;
        // Filling the list anew asks for the next page where an end is in view, which may just have failed to come.
        if (changed.Length > 0)
            ShowPages();
    }

    /// <summary>That place has come into view.</summary>
    public void Approach(int index)
    {
        if (index == datas.Count - 1)
            Want(pages.Keys.Last() + 1);
        if (index == 0)
            Want(pages.Keys.First() - 1);
    }

    private void ShowPages()
    {
        datas = [.. pages.Values.SelectMany(static places => places).DistinctBy(static place => place.no).OrderBy(static place => place.no)];
        UpdateList();
    }

    private void Want(int page)
    {
        if (page is >= 0 and <= LastPage)
            PageWanted?.Invoke(page);
    }
}
