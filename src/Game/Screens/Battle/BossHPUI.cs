/*
 * Drives one health bar from the summed health of the bosses in a list. AddEnemy may run before
 * the window exists: it stores the boss and its row, and Awake then plays the entrance that
 * AddEnemy would have started. After that, UpdateBossBar recalculates the ratio each frame while
 * the panel is active, moves the bar at once and lets the white trail catch up later. A bar that
 * stays empty hides itself, and HideHP also gives back the room that the entrance claimed in
 * BattlePlayerStateUI.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the health of the bosses in a battle on one bar. A second bar behind it shows for a moment how much the last hits have taken.</summary>
public sealed class BossHPUI : UIOrderBase
{
    private const int NamedBossRisk = 6;
    private const int FullHealthPercent = 100;
    private const float HideDelaySeconds = 1;
    private const float TrailDelaySeconds = 1.5f;
    private const float TrailSeconds = 1;
    private const float HiddenNameY = 120;
    private const float VisibleNameY = -150;
    private const float SlideSeconds = 0.3f;

    private static readonly Vector2 HiddenBarPosition = new(-1000, -108);

    private readonly List<RunTimeShipData> bosses = [];
    /// <summary>
    /// The row of the boss that last started the bar. RemoveEnemy leaves it in place, and AddEnemy
    /// replaces it when the list was empty.
    /// </summary>
    private EnemyConfig? bossRow;
    private SceneObject panel = null!;
    private RectTransform nameStrip = null!;
    private RectTransform barStrip = null!;
    private Image healthBar = null!;
    private Image trailBar = null!;
    private Sequence? entranceAnimation;
    /// <summary>
    /// Seconds for which the ratio has been zero without a break.
    /// </summary>
    private float emptyTime;
    /// <summary>
    /// Seconds since the entrance or the last trail run ended; a hit doesn't restart it.
    /// </summary>
    private float trailTime;
    private float trailProgress;

    /// <summary>Shows the health of a boss on the bar. If the bar already has a boss, the new one is only added if both may share the bar.</summary>
    public void AddEnemy(RunTimeShipData ship, EnemyConfig row)
    {
        // Sharing needs CombineHP 1 in both rows, the first boss's and the new one's. A boss that
        // is already listed is ignored, so its health isn't counted twice.
        if (bosses.Contains(ship) || (bosses.Count > 0 && (bossRow?.CombineHP != 1 || row.CombineHP != 1)))
            return;
        bosses.Add(ship);
        // A further boss joins the running bar by entering the sums in GetHealthRatio; the
        // entrance isn't played again.
        if (bosses.Count > 1)
            return;
        bossRow = row;
        if (isInstance)
            PlayEntrance(row);
    }

    /// <summary>
    /// Takes the boss out of both sums. Once the list is empty the ratio is 0, which starts the
    /// hide delay.
    /// </summary>
    public void RemoveEnemy(RunTimeShipData ship) => bosses.Remove(ship);

    public void HideHP()
    {
        if (!isInstance)
            return;
        // Must stop first, since a later step of the entrance would claim the room again after the
        // bar is gone.
        entranceAnimation?.Kill();
        panel.SetActive(false);
        SetRoomForBossBar(false);
    }

    protected override void InitializeComponent()
    {
        panel = Get("Panel");
        nameStrip = (RectTransform)Get("name_Img").Transform.Parent!;
        barStrip = (RectTransform)Get("Txt_BossName").Transform.Parent!.Parent!;
        healthBar = Get<Image>("HPbar");
        trailBar = Get<Image>("HPWhite");
    }

    // Doesn't call base.Awake, which would put this window on the window stack, and so close or hide other windows.
    protected override void Awake()
    {
        panel.SetActive(false);
        CallEveryFrame(UpdateBossBar);
        if (bosses.Count > 0)
            PlayEntrance(bossRow!);
    }

    private void PlayEntrance(EnemyConfig row)
    {
        panel.SetActive(true);
        Get<UILangText>("Txt_BossName").Key = row.BossName;
        barStrip.AnchoredPosition = HiddenBarPosition;
        healthBar.FillAmount = 1;
        trailBar.FillAmount = 1;
        emptyTime = 0;
        ShowPhaseMarks(row);
        entranceAnimation?.Kill();
        entranceAnimation = new Sequence();
        nameStrip.SceneObject.SetActive(row.Risk == NamedBossRisk);
        if (row.Risk == NamedBossRisk)
            AppendNameAnimation(row.BossName, entranceAnimation);
        // Room is made after the name has left and before the bar slides in. The trail timers are
        // cleared at the end, so that time spent on the entrance doesn't count towards the first
        // trail.
        entranceAnimation.AppendCall(() => SetRoomForBossBar(true))
            .Append(barStrip.TweenAnchoredX(0, SlideSeconds))
            .OnFinished(() => trailTime = trailProgress = 0)
            .EndWhenDestroyed(panel);
    }

    // Bosses that share the bar change phases by their own health, which the bar doesn't show; so there are no marks.
    private void ShowPhaseMarks(EnemyConfig row)
    {
        var marks = (RectTransform)Get("Phases").Transform;
        // Changes at 0 or 100 percent are left out, since their marks would sit on the ends of the
        // bar.
        var changes = row.CombineHP == 1 ? [] : BossControl.GetPhases(row.id).FindAll(static phase => phase.HealthPrecen is > 0 and < FullHealthPercent);
        // The marks are existing children, so changes beyond their number get none. A change at 25
        // percent on a bar 800 wide is placed at x 200.
        for (var i = 0; i < marks.ChildCount; i++)
        {
            var mark = (RectTransform)marks.GetChild(i);
            mark.SceneObject.SetActive(i < changes.Count);
            if (i < changes.Count)
                mark.AnchoredPosition = new Vector2(marks.Rect.Width * changes[i].HealthPrecen / FullHealthPercent, mark.AnchoredPosition.Y);
        }
    }

    private void SetRoomForBossBar(bool isShown) => UIModule.GetUI<BattlePlayerStateUI>()?.SetRoomForBossBar(isShown);

    // The name slides in, stays and leaves again before the bar appears.
    private void AppendNameAnimation(string name, Sequence steps)
    {
        var picture = Get<LangImage>("name_Img");
        picture.SceneObject.SetActive(LangImage.GetImageName(name).Length > 0);
        if (picture.SceneObject.ActiveSelf)
            picture.Key = name;
        nameStrip.GetComponentInChildren<UILangText>()?.Key = name;
        nameStrip.AnchoredPosition = new Vector2(0, HiddenNameY);
        var fade = nameStrip.GetComponent<CanvasGroup>()!;
        fade.Alpha = 0;
        // Join runs the fade along with the move. With 1 second in, 1 second of rest and half a
        // second out, the name delays the bar by 2.5 seconds.
        steps.Append(nameStrip.TweenAnchoredY(VisibleNameY, 1)).Join(fade.TweenAlpha(1, 1)).AppendDelay(1)
            .Append(nameStrip.TweenAnchoredY(HiddenNameY, 0.5f)).Join(fade.TweenAlpha(0, 0.5f))
            .AppendCall(() => nameStrip.SceneObject.SetActive(false));
    }

    private void UpdateBossBar()
    {
        if (!panel.ActiveSelf)
            return;
        var ratio = GetHealthRatio();
        trailTime += Time.Delta;
        if (ratio > 0)
            emptyTime = 0;
        else
            emptyTime += Time.Delta;
        healthBar.FillAmount = ratio;
        // The ratio must stay at zero for more than a second, so the empty bar can be seen before
        // it goes; any health in between resets the count.
        if (emptyTime > HideDelaySeconds)
            HideHP();
        if (trailTime >= TrailDelaySeconds)
            UpdateHealthTrail(ratio);
    }

    private void UpdateHealthTrail(float ratio)
    {
        trailProgress += Time.Delta;
        var share = Math.Clamp(trailProgress / TrailSeconds, 0, 1);
        // The share applies to the gap that is left, not to the starting gap. With the trail at 1,
        // a ratio of 0.6 and a share of 0.5, this frame moves it to 0.8. At share 1 it lands on
        // the current ratio, even if that changed on the way.
        trailBar.FillAmount += (ratio - trailBar.FillAmount) * share;
        trailBar.SetAlpha(1 - share);
        if (share < 1)
            return;
        // The trail now has the length of the health bar, so it can be opaque again, ready for the
        // next loss.
        trailBar.SetAlpha(1);
        trailTime = trailProgress = 0;
    }

    private float GetHealthRatio()
    {
        var all = 0d;
        var left = 0d;
        foreach (var boss in bosses)
        {
            all += boss.HP.GetValueMax();
            left += boss.HP.GetValueCur();
        }

        // No bosses, or a maximum of zero, gives 0 instead of a division by zero.
        return all > 0 ? (float)(left / all) : 0;
    }
}
