using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Offers buffs in the middle of a battle. The next wave waits until the window has closed.</summary>
public sealed partial class BattleBuffControl : RichControlBase<BattleBuffControl>
{
    private const string BoxEffectPath = "Effect/Scene/pavik_eff_box_NengLiang";
    private const string FreeChoiceCountdownKey = MyGlobalEventType.CD_BattleBuffFreeTime;
    private const string TitleKeyPrefix = "BattleBuff";
    private const float BoxFlySeconds = 1;
    private const int SecondsPerDay = 86400;

    // How many seconds the ship takes no damage after the window has closed
    private const float InvulnerableSeconds = 1;

    private int offeredBuffCount;
    private int[] presetBuffIds = [];
    private string infinityOfferText = "";
    private bool isInfinityOffer;
    private bool shouldFlyBox;

    /// <summary>The key of the localised text that is the window's title.</summary>
    public string key { get; private set; } = "";

    public bool ShowBox { get; private set; }

    /// <summary>Whether the offered buffs cost nothing.</summary>
    public bool FreeType { get; private set; }

    /// <summary>The ids of the buffs that are offered now.</summary>
    public List<int> SelectIds { get; } = [];

    private static BattlePlayerStateUI? BattleHud => FerroxEntry.GetModule<UIModule>().GetUI<BattlePlayerStateUI>();

    /// <summary>Gives new players their first free choices of buffs. On later days, they get new ones with the daily refresh.</summary>
    public override void InitAfterLogin()
    {
        if (CountdownControl.I.CheckCDExist(FreeChoiceCountdownKey))
            return;
        DailyDataControl.I.SetData(FreeChoiceCountdownKey, UserIdentityManager.GetData(IdentityValueKind.BattleBuffTime));
        CountdownControl.I.RegisterCDData(FreeChoiceCountdownKey, DateTools.GetNowZero(1, 0, 0, 0), FreeChoiceCountdownKey, [], SecondsPerDay);
    }

    /// <summary>Prepares an offer of buffs that a battle action asks for.</summary>
    public void SetBFData(BaseAction action)
    {
        var values = action.values;
        StageConstData.BFStage = true;
        offeredBuffCount = Utils_Mathf.StrToInt(values.ElementAtOrDefault(2));
        presetBuffIds = ParseNumbers(values.ElementAtOrDefault(3) ?? "", ';');
        isInfinityOffer = false;
        FreeType = false;
        shouldFlyBox = true;
        key = TitleKeyPrefix + values.ElementAtOrDefault(0);
        ShowBox = values.ElementAtOrDefault(1) == "1";
    }

    /// <summary>Prepares an offer of buffs that a wave of the infinity mode asks for.</summary>
    public void SetInfinityBFData(string offer)
    {
        StageConstData.BFStage = true;
        offeredBuffCount = InfinityOfferSize;
        presetBuffIds = [];
        infinityOfferText = offer;
        isInfinityOffer = true;
        FreeType = true;
        shouldFlyBox = false;
        key = TitleKeyPrefix + 0;
        ShowBox = true;
    }

    /// <summary>Shows the icon of the waiting offer. If a battle action has asked for the offer, a box first flies there from the given position.</summary>
    public void MoveEffect(Vector3 position)
    {
        if (!ShowBox)
            return;
        if (shouldFlyBox)
            FlyBoxToIcon(position, BattleHud?.GetBFImgPos(), () => SetBFUIState(ShowBox));
        else
            SetBFUIState(true);
    }

    public void MoveBoxEffect(Vector3 position, Action? onArrived) => FlyBoxToIcon(position, BattleHud?.GetBoxImgPos(), onArrived);

    public void ShowBattleBuffUI()
    {
        if (isInfinityOffer)
            PickInfinityBuffs(infinityOfferText);
        else
            PickOfferedBuffs();
        if (!GlobalConstData.battleGuideShowing)
            MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, false);
        FerroxEntry.GetModule<UIModule>().ShowOrCallBack<BattleBuffUI>(HideBattleBuffUI);
    }

    /// <summary>Closes the window and lets the battle go on. For a moment, the ship takes no damage.</summary>
    public void HideBattleBuffUI()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false);
        // There may be bullets close to the ship, and the player's finger still has to come back from the window.
        StageDataManager.RuntimePlayer?.AddDivineShield(InvulnerableSeconds);
        EasyFunction.TryCloseView<BattleBuffUI>();
        SetBFUIState(false);
        StageConstData.BFStage = false;
    }

    public void SetBFUIState(bool isShown) => MsgDispatcher.SendMessage(MyGlobalEventType.SetBattleBuffIconShow, isShown);

    /// <summary>Returns the index in <see cref="SelectIds"/> of the buff that is recommended most.</summary>
    public int GetRecommondIndex()
    {
        if (SelectIds.Count <= 1)
            return 0;
        var ranks = SelectIds.ConvertAll(static id => BattleBuffDictionary.GetParam(id)?.RecommendRank ?? -1);
        var best = ranks.Max();
        return Utils_Random.GetRandom(Enumerable.Range(0, ranks.Count).Where(i => ranks[i] == best).ToList());
    }

    /// <summary>Returns how often the player has taken that buff in this battle.</summary>
    public int GetBattleBuffTimes(int buffId) => StageConstData.GetStageData(StrConst.BattleBuffId_ + buffId);

    public void AddBattleBuffTimes(int buffId) => StageConstData.AddStageData(StrConst.BattleBuffId_ + buffId, 1);

    private static void FlyBoxToIcon(Vector3 position, Vector3? icon, Action? onArrived)
        => AssetLoader.Instance.AsyncLoadPrefab(BoxEffectPath, template =>
        {
            var box = NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(template, position, Vector3.One, null);
            if (box.IsAlive() && icon is { } place && BattleCoordinates.ToBattlePoint(place) is { } target)
                box.Transform.TweenPosition(target, BoxFlySeconds).OnFinished(() => onArrived?.Invoke());
            else
                onArrived?.Invoke();
        });

    private static int[] ParseNumbers(string text, char separator) => text.Length == 0 ? [] : Array.ConvertAll(text.Split(separator), Utils_Mathf.StrToInt);
}
