/*
 * Shows one level of one resource challenge and starts its battle. SetData picks the mode and its
 * last selected level, GetChallengeData looks up the matching row, and RefreshData fills the
 * texts, buttons and rewards from it; turning to another level goes through the same lookup. A
 * free try or a watched video leads to StartChallenge. OnCreated builds the reward cells, so it
 * must run before SetData.
 */
using System.Globalization;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>One of the resource challenges in their window: the selected level, its rewards, and the button that starts it.</summary>
public sealed class RSItem : Component
{
    public AsyncTextureView SkyLayer = null!;
    public AsyncTextureView NearLayer = null!;
    public Text Txt_Level = null!;
    public Button Btn_PreLevel = null!;
    public Button Btn_NextLevel = null!;
    public Text txt_remainCount = null!;
    public KitButton btn_challenge = null!;
    public BtnVideo btn_adChallenge = null!;
    public Text Txt_Factor = null!;
    public SceneObject Content = null!;

    private Cells<BoxRewardItem> rewardCells = null!;
    private ResourceChallenge? challengeRow;
    private int modelId;
    private int level = 1;
    private int totalLevel;

    private static ResourceChallengeControl ResourceChallengeControl => ResourceChallengeControl.I;

    /// <summary>
    /// Asked afresh on each read and without a message, so that drawing the item stays silent;
    /// OnChallengeClick repeats the check with the message.
    /// </summary>
    private bool IsUnlocked => challengeRow is { } row && PlayDataManager.Instance.CheckPassWithUnlock(row.LockID, showMessage: false);

    private bool HasFreeTry => ResourceChallengeControl.GetLeftChallengeTimes(modelId) > 0;

    /// <summary>Whether the player can start the level now without watching a video.</summary>
    public bool CanStartFree => IsUnlocked && HasFreeTry;

    /// <summary>Called when the player has turned to another level.</summary>
    public Action? LevelSelected { get; set; }

    public void SetData(int mode)
    {
        modelId = mode;
        level = ResourceChallengeControl.GetLastSelectDegree(mode);
        GetChallengeData();
    }

    public void GetChallengeData()
    {
        challengeRow = ResourceChallengeControl.GetRCByModelIdAndLevel(modelId, level);
        totalLevel = ResourceChallengeControl.GetTotalLevel(modelId);
        ShowBackground();
        RefreshData();
    }

    public void RefreshData()
    {
        // Without a row for this mode and level, the item keeps what it last showed.
        if (challengeRow is not { } row)
            return;
        Txt_Level.Content = $"{LangText.GetText("dengji")} {level}";
        // Bonus counts in thousandths: 1500 shows as 1.5, while 1000, a factor of 1, hides the
        // text.
        Txt_Factor.SceneObject.SetActive(row.Bonus != 1000);
        Txt_Factor.Content = LangText.GetFormat("jianglixishu", (row.Bonus / 1000f).ToString("N1", CultureInfo.InvariantCulture));
        txt_remainCount.SceneObject.SetActive(IsUnlocked);
        txt_remainCount.Content = LangText.GetFormat("Challenges_Runs", Math.Max(0, ResourceChallengeControl.GetLeftChallengeTimes(modelId)));
        // The video button replaces the normal one only when the level is open, no free try is
        // left and a video can still give one. Otherwise the normal button shows: locked, ready to
        // start, or answering a tap with a message when no tries remain.
        btn_adChallenge.UpdateVisibility(IsUnlocked && !HasFreeTry && ResourceChallengeControl.GetLeftAdChallengeTimes(modelId) > 0);
        btn_challenge.SceneObject.SetActive(!btn_adChallenge.SceneObject.ActiveSelf);
        if (IsUnlocked)
            btn_challenge.UnlockAndSetLook(ButtonLook.Plain);
        else
            btn_challenge.Lock(LangText.GetFormat("xuyaotongguan", PlayDataManager.FormatMissionNumber(row.LockID)));
        rewardCells.Show(ItemDropHelper.ParseToUserItemData(row.Rewards));
    }

    protected override void OnCreated()
    {
        rewardCells = new Cells<BoxRewardItem>(Content);
        btn_challenge.GetComponent<Button>()!.AddClick(OnChallengeClick);
        btn_adChallenge.newAddVideoPlayCallBack(OnAdChallengeResult);
        // The levels form a ring: with 5 levels, next from 5 gives 1, and previous from 1 gives 5.
        Btn_NextLevel.AddClick(() => SelectLevel(level == totalLevel ? 1 : level + 1));
        Btn_PreLevel.AddClick(() => SelectLevel(level == 1 ? totalLevel : level - 1));
    }

    private void ShowBackground()
    {
        if (challengeRow is null || StageDictionary.GetParam(challengeRow.StageID) is not { } stage)
            return;
        SkyLayer.Show($"StageBg/{stage.BGName}Sky.png", Color.White);
        NearLayer.Show($"StageBg/{stage.BGName}Near.png", Color.White);
    }

    private void SelectLevel(int newLevel)
    {
        level = newLevel;
        GetChallengeData();
        // ResourceChallengeUI refreshes its items here, because the first challenge that can be
        // started, and so the highlighted button, may have changed.
        LevelSelected?.Invoke();
    }

    private void OnChallengeClick()
    {
        if (!PlayDataManager.Instance.CheckPassWithUnlock(challengeRow!.LockID, showMessage: true))
            return;
        if (HasFreeTry)
            StartChallenge();
        else
            EasyFunction.ShowMessage(LangText.GetText("tiaozhancishuyongjin"));
    }

    // The video gives the player another try. If no more tries can be had for videos today, the battle doesn't begin.
    private void OnAdChallengeResult(bool isWatched)
    {
        if (!isWatched || !this.IsAlive())
            return;
        // A free try may have appeared while the video ran, for example at the daily reset; then
        // ConsumeChallengeTimes isn't called.
        if (!HasFreeTry)
            ResourceChallengeControl.ConsumeChallengeTimes(modelId);
        RefreshData();
        if (HasFreeTry)
            StartChallenge();
    }

    private void StartChallenge()
    {
        var rules = BattleModes.GetRules((BattleMode)modelId);
        // A LentShipId of 0 means that the mode lends no ship. SwitchShipUI then opens with the
        // row, and the battle isn't entered from here.
        if (rules.LentShipId == 0)
        {
            FerroxEntry.GetModule<UIModule>().Show<SwitchShipUI>(true, null, challengeRow);
            return;
        }

        if (!PlayerShipControl.I.IsCanFight())
            return;
        // Set before SetLastSelectDegree and EnterBattle, neither of which is handed the row.
        ResourceChallengeControl.CurChallenge = challengeRow;
        ResourceChallengeControl.SetLastSelectDegree();
        HomeControl.I.EnterBattle(challengeRow!.StageID, [], rules.Mode);
        StageDataManager.SetInitShip(rules.LentShipId);
        ResourceChallengeControl.CloseRSUI();
    }
}
