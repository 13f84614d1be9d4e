/*
 * Supplies the pack store logic inherited from the base class with what is particular to ship
 * parts: the keys, the table of packs, the gift, the card rewards and the mail texts. The public
 * methods only forward to inherited ones, so their behaviour has to be changed in the base class,
 * which the pilots' store shares.
 */
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The store for ship parts.</summary>
public sealed class PieceStoreControl() : PackStoreControl<PieceStoreControl>(new PackStoreKeys
{
    GiftTakenKey = StrConst.PieceFree,
    PackTakenKeyPrefix = StrConst.PiecePack,
    CardOwnedKey = StrConst.HasPiecePack,
    DaysDeliveredKey = StrConst.PiecePackDay,
    CardEndKey = MyGlobalEventType.CD_PieceWeekCard,
    RedDot = RedDotType.PieceStore,
    Screen = UIEnum.PieceStoreUI,
})
{
    public List<UserItemData> PieceWeekCardRewards => ImmediateWeekCardRewards;

    public override int WeekCardProductId => Constants.Piece_WeekCardId;

    protected override (string Title, string Body) MailTextKeys => (Constants.Piece_MailTitle, Constants.Piece_MailDes);

    public bool CheckPieceWeekCardEnable() => IsWeekCardActive();

    public bool CheckPiecePackState(int packId) => IsPackLeftToday(packId);

    public void ObtainPiecePack(int packId) => ObtainPack(packId);

    public void ResetPiecePackState() => DeliverAndResetPacks();

    // Can return null, so callers have to handle an id without a pack.
    public override StorePack? FindPack(int packId) => PiecePackConfigDictionary.GetParam(packId);

    protected override IReadOnlyList<StorePack> ReadPacks() => PiecePackConfigDictionary.GetParamList();

    protected override int[] GetDailyGift() => Constants.Piece_DailyFreeReward;

    protected override int[] GetImmediateWeekCardRewards() => Constants.Piece_WeekCardRewards;

    // Does nothing if GetUI returns null, so it needs no check beforehand that the window exists.
    protected override void RefreshWindow() => FerroxEntry.GetModule<UIModule>().GetUI<PieceStoreUI>()?.RefreshUI();
}
