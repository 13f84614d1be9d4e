namespace Proj_pavik.UI.MainMenu;

/// <summary>The small form: it goes by itself, or with the next tap, which also does what it was meant for. Rewards that come meanwhile join it.</summary>
internal sealed class SmallRewards : IRewardForm
{
    private const float Seconds = 1.5f;

    // With more of them, names stand below the things.
    private const int MostInLine = 2;
    private const int Columns = 4;

    // Above the lower buttons, which stand higher at home.
    private const float Height = 265;
    private const float HeightAtHome = 440;

    // A button up to there would be covered, and the strip stands so far above the tap.
    private const float HeightOfCovered = 560;
    private const float HalfButton = 80;
    private const float Speed = 1500;

    private readonly UniversalRewardUI window;
    private readonly RectTransform panel;
    private readonly float tapped;
    private float end;
    private TapPause pause;

    public SmallRewards(UniversalRewardUI window)
    {
        (this.window, panel) = (window, window.Get("Panel").RectTransform);
        tapped = TransformTools.ScreenToCanvas(FerroxEntry.GetModule<UIModule>().Canvas!, Input.MousePosition).Y + (window.rectTransform.Rect.Height / 2);
        panel.AnchoredPosition = new Vector2(0, FindHeight());
        window.EveryFrame(Follow);
    }

    private Cells<RewardLine> Lines => window.Cells<RewardLine>(window.Get("Line").ActiveSelf ? "Line" : "Grid");

    public void Show()
    {
        var sums = window.Rewards.GroupBy(static reward => reward.mItemID, static reward => reward.mItemNum)
            .Select(static counts => new UserItemData(counts.Key, (int)Math.Min(int.MaxValue, counts.Sum(static count => (long)count)))).Where(static sum => sum.Num > 0).ToList();
        window.Get("Line").SetActive(sums.Count <= MostInLine);
        window.Get("Grid").SetActive(sums.Count > MostInLine);
        window.Get<GridLayoutGroup>("Grid").Columns = Math.Min(sums.Count, Columns);
        Lines.Show(sums, static (line, sum) => line.Show(sum));
        end = Time.UnscaledNow + Seconds;
        // The second half of a double tap was not meant for what it has not seen.
        pause.Begin();
    }

    public void Leave()
    {
        var counters = FerroxEntry.GetModule<UIModule>().canvas!.GetComponentsInChildren<KitCounter>();
        foreach (var line in Lines)
            counters.FirstOrDefault(counter => counter.Item == line.Item)?.Receive(line.Icon);
    }

    /// <summary>Whoever takes one thing after the other goes on seeing the button below his finger.</summary>
    private float FindHeight()
    {
        if (UIOrderManager.Instance.IsUsed(GuideControl.Missions))
            return HeightAtHome;
        return tapped is > Height and < HeightOfCovered ? tapped + HalfButton : Height;
    }

    private void Follow()
    {
        // Its way in is over by then, too.
        if (!pause.IsOver)
            return;
        // The window that it came over may have led home.
        var (place, reach) = (panel.AnchoredPosition, Speed * Time.UnscaledDelta);
        panel.AnchoredPosition = place with { Y = place.Y + Math.Clamp(FindHeight() - place.Y, -reach, reach) };
        if (Time.UnscaledNow >= end || Input.MouseWentDown)
            window.CloseSelf();
    }
}
