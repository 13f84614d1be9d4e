namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows rewards on a small strip, which disappears by itself or with the player's next tap.
/// This tap still reaches the button below the strip. New rewards are added to the strip.
/// </summary>
internal sealed class SmallRewardsView : IRewardsView
{
    private const float VisibleSeconds = 1.5f;

    // With more rewards than this, the names are below the pictures.
    private const int MaxRewardsInLine = 2;
    private const int ColumnCount = 4;

    // The height of the strip, so that it lies above the buttons at the bottom of the screen. At home, these buttons are higher.
    private const float DefaultPositionY = 265;
    private const float PositionYAtHome = 440;

    // If the player has tapped a button between DefaultPositionY and this height, the strip lies above the tap, by half a button's height,
    // so as not to cover it.
    private const float MaxAvoidedTapY = 560;
    private const float HalfButtonHeight = 80;
    private const float MoveSpeed = 1500;

    private readonly UniversalRewardUI window;
    private readonly RectTransform panel;
    private readonly float tapY;
    private float endTime;
    private TapCooldown tapCooldown;

    public SmallRewardsView(UniversalRewardUI window)
    {
        this.window = window;
        panel = window.Get("Panel").RectTransform;
        tapY = TransformTools.ScreenToCanvas(FerroxEntry.GetModule<UIModule>().Canvas!, Input.MousePosition).Y + (window.rectTransform.Rect.Height / 2);
        panel.AnchoredPosition = new Vector2(0, GetStripPositionY());
        window.CallEveryFrame(SlideStrip);
    }

    private Cells<RewardLine> Lines => window.Cells<RewardLine>(window.Get("Line").ActiveSelf ? "Line" : "Grid");

    public void Show()
    {
        var sums = window.Rewards.GroupBy(static reward => reward.mItemID, static reward => reward.mItemNum)
            .Select(static counts => new UserItemData(counts.Key, (int)Math.Min(int.MaxValue, counts.Sum(static count => (long)count))))
            .Where(static sum => sum.Num > 0).ToList();
        window.Get("Line").SetActive(sums.Count <= MaxRewardsInLine);
        window.Get("Grid").SetActive(sums.Count > MaxRewardsInLine);
        window.Get<GridLayoutGroup>("Grid").ColumnCount = Math.Min(sums.Count, ColumnCount);
        Lines.Show(sums, static (line, sum) => line.Show(sum));
        endTime = Time.UnscaledSeconds + VisibleSeconds;
        // The second half of a double tap must not close the strip before the player has seen it.
        tapCooldown.Begin();
    }

    public void OnObtaining()
    {
        var counters = FerroxEntry.GetModule<UIModule>().canvas!.GetComponentsInChildren<KitCounter>();
        foreach (var line in Lines)
            counters.FirstOrDefault(counter => counter.ItemId == line.ItemId)?.FlyIconIn(line.Icon);
    }

    /// <summary>Returns a height at which the strip doesn't cover the tapped button: the player may want to take the next reward with it.</summary>
    private float GetStripPositionY()
    {
        if (UIOrderManager.Instance.IsTopCoveringWindow(GuideControl.MissionsWindowName))
            return PositionYAtHome;
        return tapY is > DefaultPositionY and < MaxAvoidedTapY ? tapY + HalfButtonHeight : DefaultPositionY;
    }

    private void SlideStrip()
    {
        // While this pause lasts, the strip's opening animation may still run.
        if (!tapCooldown.IsOver)
            return;
        // The player may have come home in the meantime, where the strip has another height.
        var place = panel.AnchoredPosition;
        var reach = MoveSpeed * Time.UnscaledDelta;
        panel.AnchoredPosition = place with { Y = place.Y + Math.Clamp(GetStripPositionY() - place.Y, -reach, reach) };
        if (Time.UnscaledSeconds >= endTime || Input.MouseWentDown)
            window.CloseSelf();
    }
}
