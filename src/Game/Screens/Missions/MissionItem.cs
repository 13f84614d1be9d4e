using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A mission in the row of <see cref="SelectMissionUI"/>: who waits there, what it has brought and can bring, and the power that it asks for.</summary>
public sealed class MissionItem : Component
{
    private const int MostStars = 3;
    private const float TurnAPlace = 30;
    private const float MostTurn = 70;

    // Of 10000
    private const int LeastHope = 2000;

    private static readonly Color LockedColor = Color.FromBytes(191, 191, 191);
    private static readonly Color UnderLock = Color.FromBytes(92, 108, 168);
    private static readonly Color TooWeak = Color.FromBytes(255, 138, 156);

    /// <summary>Darkens the missions beside the chosen one.</summary>
    public SceneObject MaskImg = null!;

    /// <summary>Only the chosen mission has it.</summary>
    public SceneObject NormalGo = null!;
    public SceneObject LockBg = null!;
    public SceneObject bgImgGo = null!;
    public SceneObject PassImg = null!;

    /// <summary>Stars have rewards to take.</summary>
    public SceneObject RewardHongdian = null!;
    public KitScale StarGo = null!;

    /// <summary>What the mission opens, or how to sweep it.</summary>
    public Text sweepTipGo = null!;

    public SceneObject Power = null!;

    /// <summary>The power asked for, and the player's.</summary>
    public Text zhanli0 = null!;
    public Text zhanli1 = null!;
    public SceneObject tx_modeHard = null!;
    public SceneObject tx_modeEm = null!;

    /// <summary>Who waits, a boss in person or else the sign of the mission; it turns away as the card leaves.</summary>
    public Transform Picture = null!;
    public LargeDrawing Boss = null!;
    public Image image = null!;
    public Text text = null!;

    /// <summary>The mission is open and not won yet.</summary>
    public SceneObject NextGo = null!;

    /// <summary>The number of the mission, and whether it is locked.</summary>
    public Text titleStateTxt = null!;
    public Button LockGo = null!;
    public Button MissionInfoBtn = null!;
    public Button Starbutton = null!;
    public Button btn_info = null!;
    public KitCell[] Loot = [];

    private Mission? mission;
    private MissionMode mode;
    private float sideCount = 1;
    private bool isLocked;
    private bool hasBoss;

    public int MissionID => mission?.id ?? 0;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static PlayDataManager Progress => PlayDataManager.Instance;

    /// <param name="newMission">None hides the cell.</param>
    /// <param name="newSideCount">How many missions show at each side of the chosen one.</param>
    public void InitItem(Mission? newMission, int newSideCount, MissionMode newMode)
    {
        (mission, sideCount, mode) = (newMission, newSideCount, newMode);
        if (mission is null)
            return;
        var boss = StageDictionary.GetParam(mission.id) is { } stage ? StageBoss.Find(stage) : null;
        image.SceneObject.SetActive(boss is null);
        image.SetSpriteAuto(mission.Sprite);
        hasBoss = boss is not null;
        // Drawn only where the row shows the card, because each takes room and time.
        Boss.SceneObject.SetActive(false);
        if (boss is not null)
            Boss.Show(boss);
        isLocked = Progress.GetMissionFinishState(mission.id) == MissionFinishState.IsLock;
        image.Color = Boss.Color = isLocked ? UnderLock : Color.White;
        ShowLoot(mission);
        Refresh();
    }

    public void Select(bool selected)
    {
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
        var state = Progress.GetMissionFinishState(mission.id);
        var stars = Progress.GetStarCount(mission);
        var number = PlayDataManager.GetNumber(mission.id);
        titleStateTxt.Content = isLocked ? $"{number} · {LangText.GetText("weijiesuo")}" : number;
        text.Content = LangText.GetText(mission.name);
        text.Color = isLocked ? LockedColor : ColorConst.White;
        bgImgGo.SetActive(!isLocked);
        PassImg.SetActive(state >= MissionFinishState.Pass);
        NextGo.SetActive(state == MissionFinishState.Unlock);
        RewardHongdian.SetActive(state == MissionFinishState.Pass && Progress.HasCanGetRwd(mission.id));
        StarGo.SceneObject.SetActive(!isLocked);
        StarGo.Show(stars, MostStars);
        tx_modeHard.SetActive(mode == MissionMode.Hard);
        tx_modeEm.SetActive(mode == MissionMode.Nightmare);
        ShowPowor(state < MissionFinishState.Pass);
        ShowTip(TipFor(state, stars));
    }

    /// <summary>The player's power has changed.</summary>
    public void UpdateCurPower()
    {
        var power = PlayerPropertiesManager.Instance.TotalRank;
        if (mission is null || !Power.ActiveSelf)
            return;
        zhanli0.Content = PowerText.Write(mission.Recpower);
        zhanli1.Content = PowerText.Write(power);
        zhanli1.Color = power < mission.Recpower ? TooWeak : ColorConst.White;
    }

    /// <param name="offset">From the centre, in places.</param>
    public void UpdateElementLocalTrans(float offset)
    {
        var isSeen = mission is not null && MathF.Abs(MathF.Round(offset)) <= sideCount;
        SceneObject.SetActive(isSeen);
        Boss.SceneObject.SetActive(isSeen && hasBoss);
        if (isSeen)
            Picture.LocalRotation = Rotations.FromEuler(0, Math.Clamp(TurnAPlace * offset, -MostTurn, MostTurn), 0);
    }

    protected override void OnCreated()
    {
        GetComponent<CenterOnChildMoveListener>()!.UpdateElementLocalTrans = UpdateElementLocalTrans;
        MissionInfoBtn.AddClick(ShowStars);
        Starbutton.AddClick(ShowStars);
        btn_info.AddClick(ShowAllLoot);
        LockGo.AddClick(ShowAllLoot);
    }

    private void ShowStars()
    {
        if (RewardHongdian.ActiveSelf)
            Windows.Show<PassRewardUI>(PlayDataManager.GetPlanetChapter(MissionID), PlayDataManager.GetMode(MissionID), MissionID);
        else
            Windows.Show<SweepRequestUI>(MissionID);
    }

    private void ShowAllLoot() => Windows.Show<OutputRewardUI>(mission);

    private void ShowPowor(bool show)
    {
        Power.SetActive(show);
        UpdateCurPower();
    }

    // Whoever lacks stars hears that they let him sweep.
    private string TipFor(MissionFinishState state, int stars)
    {
        if (state < MissionFinishState.Pass && mission!.FunctionPrompt.Length > 0 && Progress.OpensAnything(mission.id))
            return LangText.GetText(mission.FunctionPrompt);
        return !isLocked && stars < MostStars && HomeControl.CheckJumpUI(UIEnum.SweepTipUI, showMessage: false) ? LangText.GetText("SweepTip2") : "";
    }

    private void ShowTip(string words) => sweepTipGo.Content = words;

    // What it always brings, and the rarest that one may hope for.
    private void ShowLoot(Mission shown)
    {
        var drops = ItemDropHelper.Parse(shown.resources).Where(static drop => ItemDropHelper.IsKnown(drop.ItemID)).ToArray();
        var rarest = drops.Skip(1).Where(static drop => drop.Weight >= LeastHope).OrderByDescending(static drop => STRItemDictionary.GetParam(drop.ItemID)?.Rate ?? 0);
        var told = drops.Take(1).Concat(rarest).Take(Loot.Length).ToArray();
        for (var i = 0; i < Loot.Length; i++)
        {
            Loot[i].SceneObject.SetActive(i < told.Length);
            if (i < told.Length && STRItemDictionary.GetParam(told[i].ItemID) is { } item)
                Loot[i].Show(item.Rate, item.Sprite, told[i].ItemNum > 1 ? Utils_String.GetNumber(told[i].ItemNum) : "");
        }
    }
}
