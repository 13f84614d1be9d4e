using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>
/// The card of a mission in the row of <see cref="SelectMissionUI"/>:
/// the boss, the stars, the possible rewards, and the power that the player should have.
/// </summary>
public sealed class MissionItem : Component
{
    private const int MaxStars = 3;
    private const float DegreesPerPosition = 30;
    private const float MaxTurnDegrees = 70;

    // The smallest chance of a drop that the card shows, in ten-thousandths.
    private const int MinDisplayedDropChance = 2000;

    private static readonly Color LockedColor = Color.FromBytes(191, 191, 191);
    private static readonly Color LockedPictureColor = Color.FromBytes(92, 108, 168);
    private static readonly Color TooWeakColor = Color.FromBytes(255, 138, 156);

    /// <summary>The cover that darkens the missions beside the chosen one.</summary>
    public SceneObject MaskImg = null!;

    /// <summary>The part that shows the possible rewards; only the chosen mission has it.</summary>
    public SceneObject NormalGo = null!;
    public SceneObject LockBg = null!;
    public SceneObject bgImgGo = null!;
    public SceneObject PassImg = null!;

    /// <summary>The mark that the player can take rewards for stars.</summary>
    public SceneObject RewardHongdian = null!;
    public KitMarkRow StarGo = null!;

    /// <summary>The text that says what the mission opens, or how the player can sweep it; only the chosen mission has it.</summary>
    public Text sweepTipGo = null!;

    public SceneObject PowerPanel = null!;

    /// <summary>The power that the mission asks for; <see cref="zhanli1"/> is the player's power.</summary>
    public Text zhanli0 = null!;
    public Text zhanli1 = null!;
    public SceneObject tx_modeHard = null!;
    public SceneObject tx_modeEm = null!;

    /// <summary>The picture of the boss or, if the mission has none, of the mission. It turns to the side as the card leaves the centre.</summary>
    public Transform Picture = null!;
    public LargeDrawing BossDrawing = null!;
    public Image image = null!;
    public Text text = null!;

    /// <summary>The mark of a mission that is open, but not won yet.</summary>
    public SceneObject NextGo = null!;

    /// <summary>The text with the number of the mission, and whether it is locked.</summary>
    public Text titleStateTxt = null!;
    public Button LockGo = null!;
    public Button MissionInfoBtn = null!;
    public Button Starbutton = null!;
    public Button btn_info = null!;
    public KitCell[] LootCells = [];

    private Mission? mission;
    private MissionMode missionMode;
    private float sideCount = 1;
    private bool isSelected;
    private bool isLocked;
    private bool hasBoss;

    public int MissionID => mission?.id ?? 0;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    /// <param name="newMission">The mission to show, or null to hide the card.</param>
    /// <param name="newSideCount">How many missions show at each side of the chosen one.</param>
    public void InitItem(Mission? newMission, int newSideCount, MissionMode newMode)
    {
        mission = newMission;
        sideCount = newSideCount;
        missionMode = newMode;
        if (mission is null)
            return;
        var boss = StageDictionary.GetParam(mission.id) is { } stage ? StageBoss.Find(stage) : null;
        image.SceneObject.SetActive(boss is null);
        image.SetSpriteAuto(mission.Sprite);
        hasBoss = boss is not null;
        // The boss is drawn only while the card is in sight, because each drawing takes memory and time.
        BossDrawing.SceneObject.SetActive(false);
        if (boss is not null)
            BossDrawing.Show(boss);
        isLocked = PlayDataManager.GetMissionFinishState(mission.id) == MissionFinishState.IsLock;
        image.Color = BossDrawing.Color = isLocked ? LockedPictureColor : Color.White;
        ShowLoot(mission);
        Refresh();
    }

    public void Select(bool selected)
    {
        isSelected = selected;
        NormalGo.SetActive(selected);
        MaskImg.SetActive(!selected);
        LockGo.SceneObject.SetActive(selected && isLocked);
        LockBg.SetActive(selected && isLocked);
        if (selected)
            Refresh();
        else
            ShowTip("");
    }

    public void Refresh()
    {
        if (mission is null)
            return;
        var state = PlayDataManager.GetMissionFinishState(mission.id);
        var stars = PlayDataManager.GetStarCount(mission);
        var number = PlayDataManager.FormatMissionNumber(mission.id);
        titleStateTxt.Content = isLocked ? $"{number} · {LangText.GetText("weijiesuo")}" : number;
        text.Content = LangText.GetText(mission.name);
        text.Color = isLocked ? LockedColor : ColorConst.White;
        bgImgGo.SetActive(!isLocked);
        PassImg.SetActive(state >= MissionFinishState.Pass);
        NextGo.SetActive(state == MissionFinishState.Unlock);
        RewardHongdian.SetActive(state == MissionFinishState.Pass && PlayDataManager.HasCanGetRwd(mission.id));
        StarGo.SceneObject.SetActive(!isLocked);
        StarGo.Show(stars, MaxStars);
        tx_modeHard.SetActive(missionMode == MissionMode.Hard);
        tx_modeEm.SetActive(missionMode == MissionMode.Nightmare);
        ShowPowor(state < MissionFinishState.Pass);
        ShowTip(isSelected ? GetTip(state, stars) : "");
    }

    /// <summary>Updates the player's power, and whether it is enough for the mission.</summary>
    public void UpdateCurPower()
    {
        var power = PlayerPropertiesManager.Instance.TotalPower;
        if (mission is null || !PowerPanel.ActiveSelf)
            return;
        zhanli0.Content = PowerFormatter.Format(mission.Recpower);
        zhanli1.Content = PowerFormatter.Format(power);
        zhanli1.Color = power < mission.Recpower ? TooWeakColor : ColorConst.White;
    }

    /// <param name="offset">How many places the card is away from the centre.</param>
    public void UpdateElementLocalTrans(float offset)
    {
        var isSeen = mission is not null && MathF.Abs(MathF.Round(offset)) <= sideCount;
        SceneObject.SetActive(isSeen);
        BossDrawing.SceneObject.SetActive(isSeen && hasBoss);
        if (isSeen)
            Picture.LocalRotation = Rotations.FromEuler(0, Math.Clamp(DegreesPerPosition * offset, -MaxTurnDegrees, MaxTurnDegrees), 0);
    }

    protected override void OnCreated()
    {
        GetComponent<CenterOnChildMoveListener>()!.UpdateElementLocalTrans = UpdateElementLocalTrans;
        MissionInfoBtn.AddClick(ShowStars);
        Starbutton.AddClick(ShowStars);
        btn_info.AddClick(OpenLootWindow);
        LockGo.AddClick(OpenLootWindow);
    }

    private void ShowStars()
    {
        if (RewardHongdian.ActiveSelf)
            UIModule.Show<PassRewardUI>(PlayDataManager.GetPlanetChapter(MissionID), PlayDataManager.GetMissionMode(MissionID), MissionID);
        else
            UIModule.Show<SweepRequestUI>(MissionID);
    }

    private void OpenLootWindow() => UIModule.Show<OutputRewardUI>(mission);

    private void ShowPowor(bool show)
    {
        PowerPanel.SetActive(show);
        UpdateCurPower();
    }

    // If stars are missing, the text tells that a mission with all stars can be swept.
    private string GetTip(MissionFinishState state, int stars)
    {
        if (state < MissionFinishState.Pass && mission!.FunctionPrompt.Length > 0 && PlayDataManager.UnlocksFeature(mission.id))
            return LangText.GetText(mission.FunctionPrompt);
        return !isLocked && stars < MaxStars && HomeControl.CheckJumpUI(UIEnum.SweepTipUI, showMessage: false) ? LangText.GetText("SweepTip2") : "";
    }

    private void ShowTip(string words) => sweepTipGo.Content = words;

    // Shows the first drop, which always comes, and the rarest of the other drops whose chance is at least MinDisplayedDropChance.
    private void ShowLoot(Mission shown)
    {
        var drops = ItemDropHelper.Parse(shown.resources).Where(static drop => ItemDropHelper.IsKnownItem(drop.ItemID)).ToArray();
        var rarest = drops.Skip(1).Where(static drop => drop.Weight >= MinDisplayedDropChance)
            .OrderByDescending(static drop => STRItemDictionary.GetParam(drop.ItemID)?.Rate ?? 0);
        var told = drops.Take(1).Concat(rarest).Take(LootCells.Length).ToArray();
        for (var i = 0; i < LootCells.Length; i++)
        {
            LootCells[i].SceneObject.SetActive(i < told.Length);
            if (i < told.Length && STRItemDictionary.GetParam(told[i].ItemID) is { } item)
                LootCells[i].Show(item.Rate, item.Sprite, told[i].ItemNum > 1 ? Utils_String.GetNumber(told[i].ItemNum) : "");
        }
    }
}
