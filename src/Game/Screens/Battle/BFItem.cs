namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of a buff that the player can choose.</summary>
public sealed class BFItem : BaseItem
{
    private const int FirstStageId = 1001;
    private const float BestBuffScale = 1.2f;

    private BattleBuff? bf;

    /// <summary>Whether the player can take a buff of this offer without watching a video.</summary>
    internal static bool IsFree => BattleBuffControl.I.FreeType || DailyDataControl.I.GetData(MyGlobalEventType.CD_BattleBuffFreeTime) >= 1;

    /// <param name="buffId">The id of a row of <see cref="BattleBuff"/>.</param>
    public void SetData(int buffId)
    {
        bf = BattleBuffDictionary.GetParam(buffId);
        Get("pavik_eff_shenmidianji").SetActive(StageConstData.C_Stage?.id == FirstStageId);
        var action = HighActionDictionary.GetParam(bf?.BuffID ?? 0);
        Get("Eff").SetActive(action?.BaseActions is [{ name: ActionKey.BA_TryShipAsync }, ..]);
        Get<Image>("Img_BF").SetSpriteAuto(bf?.Icon);
        Get<Text>("Txt_BF").Content = LangText.GetText(action?.name);
        Get<Text>("Txt_Amount").Content = bf?.Amount ?? "";
        Get("Txt_Amount").SetActive(bf?.Amount.Length > 0);
        Get<Text>("Txt_Des").Content = LangText.GetText(bf?.Des);
        RefreshSelf();
        Get<BtnVideo>("Btn_Video").newAddVideoPlayCallBack(OnVideoResult, null, $"{buffId}", $"{StageConstData.ModelID}");
    }

    /// <summary>Shows the best buff larger than the others. Its button is highlighted, unless the player can take all buffs at once without a video.</summary>
    public void SetRecommondState(bool isBest, bool canHaveAll)
    {
        Get("Img_Recommond").SetActive(isBest);
        var look = isBest && !canHaveAll ? ButtonLook.Go : ButtonLook.Plain;
        Get<KitButton>("Btn_Obtain").UnlockAndSetLook(look);
        Get<BtnVideo>("Btn_Video").FreeLook = look;
        var face = Get("Face").RectTransform;
        var scale = isBest ? BestBuffScale : 1;
        face.LocalScale = new Vector3(scale);
        rectTransform.SizeDelta = face.SizeDelta * scale;
    }

    /// <summary>Shows either the button that takes the buff for free, or the one that takes it for a video.</summary>
    public void RefreshSelf()
    {
        Get("Btn_Obtain").SetActive(IsFree);
        Get<BtnVideo>("Btn_Video").UpdateVisibility(!IsFree);
    }

    /// <summary>Gives the buff to the player's ship.</summary>
    public void ObtainBuff()
    {
        if (bf is null)
            return;
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityStart, ActivityType.BattleBuff, $"{StageConstData.C_Stage?.id}", $"{bf.id}");
        StageDataManager.BattleBuffSelected.Add(bf.id);
        BattleBuffControl.I.AddBattleBuffTimes(bf.id);
        if (StageDataManager.RuntimePlayer is { } ship)
            BattleActionInterpreter.InterpreterHighAction(ship, HighActionDictionary.GetParam(bf.BuffID));
    }

    protected override void Awake() => Get<Button>("Btn_Obtain").AddClick(OnObtainClick);

    private void OnObtainClick()
    {
        if (!IsFree)
            return;
        if (!BattleBuffControl.I.FreeType)
            DailyDataControl.I.AddData(MyGlobalEventType.CD_BattleBuffFreeTime, -1);
        ObtainBuff();
        BattleBuffControl.I.HideBattleBuffUI();
    }

    private void OnVideoResult(bool isWatched)
    {
        if (!isWatched || !BattleBuffUI.IsOfferOpen)
            return;
        ObtainBuff();
        BattleBuffControl.I.HideBattleBuffUI();
    }
}
