using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The part of the ladder's leaderboard that is already loaded. It grows by whole pages, at the top or at the bottom.</summary>
internal sealed class LeaderboardListProvider : DynamicListProvider<RankStruct>
{
    // The leaderboard has 500 places, 20 on each page.
    private const int LastPageIndex = 24;

    private readonly SortedDictionary<int, List<RankStruct>> pages = [];

    public IEnumerable<int> PageIndices => pages.Keys;

    /// <summary>Called with the number of the next page when the player has scrolled to an end of the list.</summary>
    public Action<int>? PageRequested { get; set; }

    /// <summary>Adds a page that was loaded. An empty page isn't added, so that it can be requested again.</summary>
    /// <returns>Whether the page was added above all others.</returns>
    public bool AddPage(int page, List<RankStruct> places)
    {
        var isAbove = pages.Count > 0 && page < pages.Keys.First();
        if (places.Count == 0 || !pages.TryAdd(page, places))
            return false;
        ShowPages();
        return isAbove;
    }

    /// <summary>Updates the loaded pages, because the players on them may have changed.</summary>
    public void UpdatePages(Func<int, List<RankStruct>> find)
    {
        var changed = pages.Select(page => (page.Key, Places: find(page.Key))).Where(page => !page.Places.SequenceEqual(pages[page.Key])).ToArray();
        foreach (var (page, places) in changed)
            pages[page] = places;
        // Each update of the list requests the next page if an end is in view. Without this check, a page that can't be loaded would be requested endlessly.
        if (changed.Length > 0)
            ShowPages();
    }

    /// <summary>Requests the next page if the place at this index is the first or the last one. To be called when the place comes into view.</summary>
    public void RequestPageNear(int index)
    {
        if (index == datas.Count - 1)
            RequestPage(pages.Keys.Last() + 1);
        if (index == 0)
            RequestPage(pages.Keys.First() - 1);
    }

    private void ShowPages()
    {
        datas = [.. pages.Values.SelectMany(static places => places).DistinctBy(static place => place.no).OrderBy(static place => place.no)];
        UpdateList();
    }

    private void RequestPage(int page)
    {
        if (page is >= 0 and <= LastPageIndex)
            PageRequested?.Invoke(page);
    }
}
