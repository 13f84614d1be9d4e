using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The store for ship parts.</summary>
public sealed class PieceStoreControl() : PackStoreControl<PieceStoreControl>(new PackStoreKeys
{
    GiftTaken = StrConst.PieceFree,
    PackTaken = StrConst.PiecePack,
    HasCard = StrConst.HasPiecePack,
    DaysDelivered = StrConst.PiecePackDay,
    CardEnd = MyGlobalEventType.CD_PieceWeekCard,
    RedDot = RedDotType.PieceStore,
    Screen = UIEnum.PieceStoreUI,
})
{
    public List<UserItemData> PieceWeekCardRewards => WeekCardRewards;

    public override int WeekCardId => Constants.Piece_WeekCardId;

    protected override (string Title, string Body) Mail => (Constants.Piece_MailTitle, Constants.Piece_MailDes);

    public bool CheckPieceWeekCardEnable() => CheckWeekCardEnable();

    public bool CheckPiecePackState(int packId) => CheckPackState(packId);

    public void ObtainPiecePack(int packId) => ObtainPack(packId);

    public void ResetPiecePackState() => ResetPackState();

    public override StorePack? FindPack(int packId) => PiecePackConfigDictionary.GetParam(packId);

    protected override IReadOnlyList<StorePack> ReadPacks() => PiecePackConfigDictionary.GetParamList();

    protected override int[] GetGift() => Constants.Piece_DailyFreeReward;

    protected override int[] GetCardRewards() => Constants.Piece_WeekCardRewards;

    protected override void RefreshWindow() => FerroxEntry.GetModule<UIModule>().GetUI<PieceStoreUI>()?.RefreshUI();
}
