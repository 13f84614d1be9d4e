/*
 * Reveals the window's rewards cell by cell and then offers the button to take them, with a video
 * button beside it if one is on offer. Show starts from an emptied list; a watched video continues
 * through OnDoubled or OnRested. These paths meet in Reveal, which replaces the running routine
 * with a new RevealFrom. The flags offersVideo and isTaken decide whether a finished video still
 * has an effect, and offersVideo also decides which buttons return after the reveal.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows rewards in the large form: they appear one after the other, and stay until the player takes them. A video may bring more rewards.</summary>
internal sealed class LargeRewards : IRewardForm
{
    private const int Columns = 4;
    private const int CellHeight = 195;
    private const int Spacing = 10;
    private const float RevealStep = 0.15f;
    private const int LeastRest = 30;
    private const int FullRest = 480;

    private readonly UniversalRewardUI window;
    private readonly RewardCells cells;
    private readonly RewardSubject subject;
    private readonly KitHurry hurry;
    private readonly BtnVideo twice;
    private readonly BtnVideo moreTime;
    private readonly ScrollView scroll;
    private readonly RectTransform content;
    private readonly int lastVisibleIndex;
    private readonly bool isForRest;
    private int restMinutes;
    private bool offersVideo;
    private bool isTaken;
    private Routine? reveal;

    public LargeRewards(UniversalRewardUI window)
    {
        this.window = window;
        offersVideo = window.GetArg<bool>(1);
        isForRest = window.GetArg<bool>(3);
        restMinutes = window.GetArg<int>(4);
        cells = new RewardCells(window, "RewardScroll", window.Rewards);
        subject = new RewardSubject(window);
        hurry = window.Get<KitHurry>("Background");
        scroll = window.Get<ScrollView>("RewardScroll");
        content = scroll.Content!;
        // Integer division counts the rows that fit completely. A list 620 high holds 620 / 205 =
        // 3 rows of 4 cells, so the last visible index is 11.
        lastVisibleIndex = ((int)scroll.SceneObject.RectTransform.Height / (CellHeight + Spacing) * Columns) - 1;
        twice = Offer("Btn_Double", OnDoubled);
        moreTime = Offer("Btn_MoreTime", OnRested);
        window.Get<Button>("Btn_Obtain").AddClick(window.CloseSelf);
    }

    /// <summary>Called when a video has doubled the rewards.</summary>
    public required Action Doubled { get; init; }

    public void Show()
    {
        cells.Clear();
        content.AnchoredPosition = Vector2.Zero;
        Reveal(cells.Update());
    }

    public void Leave() => isTaken = true;

    private BtnVideo Offer(string name, Action onWatched)
    {
        var button = window.Get<BtnVideo>(name);
        if (offersVideo)
            button.ResetVideoBtnData(window.GetArg<int>(2));
        button.newAddVideoPlayCallBack(isWatched =>
        {
            // Both video buttons share these flags, so at most one video brings rewards, and one
            // that ends after Leave brings none. The offer is withdrawn before onWatched, because
            // the reveal that follows reads it to choose the buttons.
            if (!isWatched || !offersVideo || isTaken)
                return;
            offersVideo = false;
            onWatched();
        });
        return button;
    }

    private void OnDoubled()
    {
        Reveal(cells.Double(), RewardCells.CountSeconds);
        Doubled();
    }

    private void OnRested()
    {
        HangupControl.I.AddMoreRest();
        TempDataManager.Instance.KeepFor<UniversalRewardUI>(ItemWay.产出_挂机奖励);
        // After the video, the rewards are for a longer time than the player has rested, so the minutes of the rest are no longer shown.
        restMinutes = 0;
        Reveal(cells.Update());
    }

    private void Reveal(int first, float delay = 0)
    {
        cells.Choose(subject.Show(window.Rewards));
        // If there is only one reward, the large picture above the list already shows it, so no list is needed.
        scroll.SceneObject.SetActive(cells.Count > 1);
        // Two routines at once would both reveal cells and move the list. The new one hides the
        // buttons again at its start, so it doesn't matter where the old one stopped.
        reveal?.Stop();
        reveal = window.Run(RevealFrom(first, cells.Count, delay));
    }

    private IEnumerator RevealFrom(int first, int end, float delay)
    {
        hurry.Begin();
        scroll.Vertical = false;
        ShowButtons(areShown: false);
        window.Get("Txt_hangup").SetActive(false);
        yield return Wait.RealSeconds(delay);
        for (var i = first; i < end; i++)
        {
            ShowRest();
            cells.Reveal(i);
            yield return Wait.Until(static () => !RewardSubject.IsPresenting);
            if (cells[i].CheckIsWingman || cells[i].CheckIsPilot)
                cells[i].ShowWingmanObtain();
            // Time without scaling keeps the pause at 0.15 seconds even if the game's time stands
            // still. A hurried player skips these pauses, but not the waits for presented units,
            // and the last cell has no pause.
            for (var left = i + 1 < end ? RevealStep : 0; left > 0 && !hurry.IsHurried; left -= Time.UnscaledDelta)
                yield return null;
            yield return Wait.Until(static () => !EasyFunction.IsOpenView<GetShipUI>());
            // Scrolls one row of 205 when a row is complete and more cells follow. With a last
            // visible index of 11 this happens after cells 11, 15 and 19, just before the next row
            // is needed.
            if (i >= lastVisibleIndex && i % Columns == Columns - 1 && i + 1 < end)
                content.AnchoredPosition += new Vector2(0, CellHeight + Spacing);
        }

        ShowButtons(areShown: true);
        scroll.Vertical = true;
        hurry.End();
    }

    private void ShowRest()
    {
        // A rest under 30 minutes shows no text. From 30 to 479 the minutes appear as they are,
        // and from 480 on the text stays at 480 / 60 = 8.
        if (!isForRest || restMinutes < LeastRest)
            return;
        window.Get<Text>("Txt_hangup").Content = restMinutes < FullRest
            ? LangText.GetFormat("guajishijian_Tip", $"{restMinutes} {LangText.GetText("DailyTask2")}")
            : LangText.GetFormat("HangupTip", FullRest / 60);
        window.Get("Txt_hangup").SetActive(true);
    }

    private void ShowButtons(bool areShown)
    {
        twice.SetShown(areShown && offersVideo && !isForRest);
        moreTime.SetShown(areShown && offersVideo && isForRest);
        // Read back from the buttons after SetShown, so the obtain button takes the plain look and
        // the words for a single take if a video button is really visible.
        var offersMore = twice.SceneObject.ActiveSelf || moreTime.SceneObject.ActiveSelf;
        window.Get("Btn_Obtain").SetActive(areShown);
        window.Get<KitButton>("Btn_Obtain").Show(offersMore ? ButtonLook.Plain : ButtonLook.Take);
        window.Get<KeyedText>("ObtainWords").Key = offersMore ? "Win_TakeOnce" : "Win_Claim";
    }
}
