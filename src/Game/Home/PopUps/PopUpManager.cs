using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Lines up the windows that come to meet the player at home: one at a time, the highest rank first, each when the one before has closed.</summary>
public sealed class PopUpManager : Singleton<PopUpManager>
{
    // Keeps all others waiting while the player is away.
    private readonly PopUpPage defaultPage = new(0, null, null);
    private readonly List<PopUpPage> pages = [];
    private readonly Stack<PopUpPage> interrupted = [];
    private bool hasArrived;
    private bool isChecking;
    private bool hasOffered;

    public PopUpPage? CurrentPage { get; set; }

    private static OrderedDictionary<string, BaseUI> Windows => FerroxEntry.GetModule<UIModule>().UIList;

    // Home goes on below it as if it weren't there.
    private static bool HasSweepResult => Windows.ContainsKey(nameof(WinUI));

    /// <summary>The first of its rank stays as long as it waits. Only an offer makes room for what is none.</summary>
    /// <param name="onShow">Opens the window, which calls <see cref="CheckPageHide"/> when it closes.</param>
    /// <param name="onHide">Is called once the page has gone, also if it was dropped or had nothing to show.</param>
    /// <param name="first">Comes before all that wait already, and at once if the player is at home.</param>
    /// <param name="isOffer">An offer or an event, see <see cref="PopUpPage.IsOffer"/>. One that was not shown is to come again when the player comes home.</param>
    public void RegistPopUpPages(PopUpEnum rank, Action? onShow, Action? onHide, bool first, bool isOffer = false)
    {
        if (pages.Exists(page => page.Rank == rank && (isOffer || !page.IsOffer)))
            return;
        RemovePages((int)rank);
        var added = new PopUpPage(rank, onShow, onHide) { IsOffer = isOffer };
        if (first)
        {
            pages.Insert(0, added);
            if (CurrentPage is { Window: not null } current)
                interrupted.Push(current);
            CurrentPage = null;
        }
        else
        {
            pages.Add(added);
            pages.Sort(static (one, other) => other.Rank.CompareTo(one.Rank));
        }

        CheckPageShow();
    }

    /// <summary>The next page comes, if it may.</summary>
    public void CheckPageShow()
    {
        if (CurrentPage is not null || pages.Find(MayCome) is not { } page)
            return;
        CurrentPage = page;
        pages.Remove(page);
        if ((page.IsOffer && hasOffered) || !TryShow(page))
            CheckPageHide(page.Rank);
    }

    /// <summary>The window of that page has closed: the next one may come.</summary>
    /// <param name="closed">That window. While it closes another one of the same rank may have come, which stays.</param>
    public void CheckPageHide(PopUpEnum rank, BaseUI? closed = null)
    {
        if (CurrentPage is not { } page || page.Rank != rank || (closed is not null && page.Window != closed))
            return;
        page.OnHide?.Invoke();
        // Rewards are shown over the window that brought them, and the player may not be done with that.
        CurrentPage = null;
        while (CurrentPage is null && interrupted.TryPop(out var earlier))
            if (earlier.Window is { } window && Windows.ContainsValue(window))
                CurrentPage = earlier;
        CheckPageShow();
    }

    /// <summary>The player is at home, and has nothing before him: rewards come to him from now on, while all else waits for <see cref="StartCheck"/>.</summary>
    public void StartRewards()
    {
        (hasArrived, hasOffered, CurrentPage) = (true, false, null);
        interrupted.Clear();
        CheckPageShow();
    }

    /// <summary>The player is at home, and has been led on to his next mission: all that waits may come.</summary>
    public void StartCheck()
    {
        isChecking = true;
        if (hasArrived)
            CheckPageShow();
        else
            StartRewards();
    }

    /// <summary>Nothing comes any more until the player is at home again.</summary>
    public void Clear()
    {
        Drop(static _ => true);
        (hasArrived, isChecking) = (false, false);
        CurrentPage = defaultPage;
    }

    public void RemovePages(int rank) => Drop(page => (int)page.Rank == rank);

    private bool MayCome(PopUpPage page)
        => page.IsDue ? hasArrived : isChecking && !HasSweepResult && (!page.IsOffer || UIOrderManager.Instance.IsUsed(GuideControl.Missions));

    // Whoever waits for a page to go hears of one that never came, too.
    private void Drop(Predicate<PopUpPage> isMeant)
    {
        var dropped = pages.FindAll(isMeant);
        pages.RemoveAll(isMeant);
        dropped.ForEach(static page => page.OnHide?.Invoke());
    }

    /// <summary>One that has nothing to show, any more or because it failed, must not hold up the others.</summary>
    private bool TryShow(PopUpPage page)
    {
        BaseUI[] before = [.. Windows.Values];
        try
        {
            page.OnShow?.Invoke();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"the window for {page.Rank}, which comes to meet the player; the next one follows");
            return false;
        }

        // This one is part of a window that is always there.
        if (page.Rank == PopUpEnum.StarPower)
            return true;
        if (Windows.Values.Except(before).LastOrDefault() is not { } opened)
            return false;
        page.Window = opened;
        hasOffered |= page.IsOffer;
        opened.Unanswered += () => CheckPageHide(page.Rank, opened);
        return true;
    }
}
