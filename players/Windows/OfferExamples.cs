using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class OfferExamples : WindowExamples
{
    private const int Anvil = 1;
    private const int LostBossOfferId = 2;
    private const int OtherLostBossOfferId = 3;
    private const int Bobbin = 7;
    private const int ToolboxesOfferId = 8;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ConPackUI>(New, [1, 0], static () => Offer(Anvil)),
        For<ConPackUI>(New, [2, 0], static () => Offer(LostBossOfferId)),
        For<ConPackUI>(Midway, [2, 1], static () => Offer(LostBossOfferId, OtherLostBossOfferId)),
        For<ConPackUI>(Midway, [3, 0], static () => Offer(Bobbin)),
        For<ConPackUI>(New, [3, 0], static () => Offer(ToolboxesOfferId)),
        For<LTGiftPackUI>(New, [0], static () => Gift()),
        For<LTGiftPackUI>(Midway, [0], static () => Gift(GiftPackState.CanObtain, GiftPackState.Locked, GiftPackState.CanObtain)),
        For<LTGiftPackUI>(Owner, [0], static () => Gift(GiftPackState.Obatained, GiftPackState.CanObtain, GiftPackState.Locked)),
        For<UserStateUI>(New),
        For<UserStateUI>(Midway, given: static () =>
        {
            Gift();
            Offer(Anvil, LostBossOfferId, Bobbin);
        }, then: static home => home.Get<CommenEnterItem>("btn_libaoItem").btn_activeEnter.Clicked.Invoke()),
        For<UserStateUI>(Owner),
        For<UserStateUI>(Owner, then: static window => window.SetUIShows(3)),
    ];

    private static void Offer(params int[] packs)
    {
        // Keeps the offers out of the queue of pop-ups, because the example opens their window itself.
        PopUpManager.Instance.Clear();
        Array.ForEach(packs, static pack => ConPackControl.I.AddLTCByID(pack));
        PopUpManager.Instance.Clear();
        PopUpManager.Instance.StartCheck();
    }

    private static void Gift(params ReadOnlySpan<GiftPackState> states)
    {
        LTGiftPackControl.I.SpawnLTGiftPack(0);
        var gift = LTGiftPackControl.I.GetGiftPackByID(0)!;
        // Chooses the reward with most items, because it needs the most room.
        PlayDataControl.I.SetData("LTGiftPackRewardId_1_0", LTRewardDetailDictionary.GetParamList().MaxBy(static row => row.packDetail.Length)!.id);
        for (var i = 0; i < states.Length; i++)
            gift.SetState(i + 1, states[i]);
        PlayDataControl.I.SetData("LTGiftPackFirstShowPrefix0", 0);
        gift.FreeUnlock = states.Length == 0 ? 1 : 0;
    }
}
