using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A queue of the windows that open by themselves at home. The one with the highest rank opens first, the next one when it has been closed.</summary>
public sealed class PopUpManager : Singleton<PopUpManager>
{
    // Takes the place of the current page while the player isn't at home, so that all real pages wait.
    private readonly PopUpPage placeholderPage = new(0, null, null);
    private readonly List<PopUpPage> pages = [];
    private readonly Stack<PopUpPage> interruptedPages = [];
    private bool hasArrivedHome;
    private bool canShowAllPages;
    private bool hasShownOffer;

    public PopUpPage? CurrentPage { get; set; }

    private static OrderedDictionary<string, BaseUI> OpenWindows => FerroxEntry.GetModule<UIModule>().UIList;

    // After a mission that was won without a battle, the result (WinUI) is shown over the home screen. New windows wait until it is closed.
    private static bool IsSweepResultOpen => OpenWindows.ContainsKey(nameof(WinUI));

    /// <summary>Adds a window to the queue, unless one of its rank is waiting. An offer of its rank gives way if the new window isn't an offer.</summary>
    /// <param name="onShow">Opens the window, which calls <see cref="CheckPageHide"/> when it closes.</param>
    /// <param name="onHide">Called when the window has closed, and also if it was removed from the queue or had nothing to show.</param>
    /// <param name="first">Whether the window opens before all that are already waiting, and at once if the player is at home.</param>
    /// <param name="isOffer">Whether it shows an offer or event. If it can't open on this visit to home, it has to be added again on the next one.</param>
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
                interruptedPages.Push(current);
            CurrentPage = null;
        }
        else
        {
            pages.Add(added);
            pages.Sort(static (one, other) => other.Rank.CompareTo(one.Rank));
        }

        CheckPageShow();
    }

    /// <summary>Opens the next window of the queue, if one may open now.</summary>
    public void CheckPageShow()
    {
        if (CurrentPage is not null || pages.Find(CanShow) is not { } page)
            return;
        CurrentPage = page;
        pages.Remove(page);
        if ((page.IsOffer && hasShownOffer) || !TryShow(page))
            CheckPageHide(page.Rank);
    }

    /// <summary>To be called when a window of the queue has closed, so that the next one can open.</summary>
    /// <param name="closed">The window that has closed. If another window of the same rank has opened in the meantime, that one stays the current one.</param>
    public void CheckPageHide(PopUpEnum rank, BaseUI? closed = null)
    {
        if (CurrentPage is not { } page || page.Rank != rank || (closed is not null && page.Window != closed))
            return;
        page.OnHide?.Invoke();
        // Rewards are shown over the window that brought them. If that window is still open, its page becomes the current one again.
        CurrentPage = null;
        while (CurrentPage is null && interruptedPages.TryPop(out var earlier))
            if (earlier.Window is { } window && OpenWindows.ContainsValue(window))
                CurrentPage = earlier;
        CheckPageShow();
    }

    /// <summary>To be called when the player has come home. Windows with rewards may open from now on; all others wait for <see cref="StartCheck"/>.</summary>
    public void AllowRewardPopUps()
    {
        hasArrivedHome = true;
        hasShownOffer = false;
        CurrentPage = null;
        interruptedPages.Clear();
        CheckPageShow();
    }

    /// <summary>To be called when the home screen has moved on to the player's next mission. From now on, all waiting windows may open.</summary>
    public void StartCheck()
    {
        canShowAllPages = true;
        if (hasArrivedHome)
            CheckPageShow();
        else
            AllowRewardPopUps();
    }

    /// <summary>Keeps all windows from opening until the player is at home again.</summary>
    public void Clear()
    {
        DropPages(static _ => true);
        hasArrivedHome = false;
        canShowAllPages = false;
        CurrentPage = placeholderPage;
    }

    public void RemovePages(int rank) => DropPages(page => (int)page.Rank == rank);

    private bool CanShow(PopUpPage page)
        => page.IsRewardOrRequested
            ? hasArrivedHome
            : canShowAllPages && !IsSweepResultOpen && (!page.IsOffer || UIOrderManager.Instance.IsTopCoveringWindow(GuideControl.MissionsWindowName));

    // OnHide is also called for pages that were never shown, because callers wait for it.
    private void DropPages(Predicate<PopUpPage> isMeant)
    {
        var dropped = pages.FindAll(isMeant);
        pages.RemoveAll(isMeant);
        dropped.ForEach(static page => page.OnHide?.Invoke());
    }

    /// <summary>Opens the window of a page. Returns false if that fails or there is nothing to show any more; the next page is opened then.</summary>
    private bool TryShow(PopUpPage page)
    {
        BaseUI[] before = [.. OpenWindows.Values];
        try
        {
            page.OnShow?.Invoke();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"The pop-up window for {page.Rank} could not open and is skipped");
            return false;
        }

        // Star power is shown in a window that is always open, so the search for a new window would find none.
        if (page.Rank == PopUpEnum.StarPower)
            return true;
        if (OpenWindows.Values.Except(before).LastOrDefault() is not { } opened)
            return false;
        page.Window = opened;
        hasShownOffer |= page.IsOffer;
        opened.OnOpenFailed += () => CheckPageHide(page.Rank, opened);
        return true;
    }
}
