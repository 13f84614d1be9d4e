/*
 * Lists examples of limited offers and gift packs, in their own windows and on the home screen.
 * AddOffers and AddGiftPack put them into the shared controls before the window opens. Both may
 * touch data that outlives an example, and AddOffers also empties the shared queue of pop-ups, so
 * it matters which runs last.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class OfferExamples : WindowExamples
{
    /// <summary>
    /// These ids go to AddLTCByID and are not the window's arguments: offers 7 and 8 are both shown
    /// with 3 as the first argument.
    /// </summary>
    private const int AnvilOfferId = 1;
    private const int LostBossOfferId = 2;
    private const int OtherLostBossOfferId = 3;
    private const int BobbinOfferId = 7;
    private const int ToolboxesOfferId = 8;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ConPackUI>(Beginner, [1, 0], static () => AddOffers(AnvilOfferId)),
        For<ConPackUI>(Beginner, [2, 0], static () => AddOffers(LostBossOfferId)),
        For<ConPackUI>(Midway, [2, 1], static () => AddOffers(LostBossOfferId, OtherLostBossOfferId)),
        For<ConPackUI>(Midway, [3, 0], static () => AddOffers(BobbinOfferId)),
        For<ConPackUI>(Beginner, [3, 0], static () => AddOffers(ToolboxesOfferId)),
        For<LTGiftPackUI>(Beginner, [0], static () => AddGiftPack()),
        For<LTGiftPackUI>(Midway, [0], static () => AddGiftPack(GiftPackState.CanObtain, GiftPackState.Locked, GiftPackState.CanObtain)),
        For<LTGiftPackUI>(MaxedOut, [0], static () => AddGiftPack(GiftPackState.Obatained, GiftPackState.CanObtain, GiftPackState.Locked)),
        For<UserStateUI>(Beginner),
        For<UserStateUI>(Midway, given: static () =>
        {
            // The gift pack comes first, so that anything it puts in the queue of pop-ups is
            // cleared by AddOffers too.
            AddGiftPack();
            AddOffers(AnvilOfferId, LostBossOfferId, BobbinOfferId);
        }, then: static home => home.Get<CommenEnterItem>("btn_libaoItem").btn_activeEnter.Clicked.Invoke()),
        For<UserStateUI>(MaxedOut),
        For<UserStateUI>(MaxedOut, then: static window => window.SetUIShows(3)),
    ];

    private static void AddOffers(params int[] packs)
    {
        // Keeps the offers out of the queue of pop-ups, because the example opens their window itself.
        PopUpManager.Instance.Clear();
        Array.ForEach(packs, static pack => ConPackControl.I.AddLTCByID(pack));
        // Adding an offer may queue its pop-up, so the queue is emptied once more before the check
        // starts.
        PopUpManager.Instance.Clear();
        PopUpManager.Instance.StartCheck();
    }

    /// <summary>
    /// Sets the states of the rewards in order, and without states leaves them as they were
    /// spawned.
    /// </summary>
    private static void AddGiftPack(params ReadOnlySpan<GiftPackState> states)
    {
        // The pack has to be spawned before it can be looked up by the same id, 0.
        LTGiftPackControl.I.SpawnLTGiftPack(0);
        var gift = LTGiftPackControl.I.GetGiftPackByID(0)!;
        // Chooses the reward with most items, because it needs the most room.
        PlayDataControl.I.SetData("LTGiftPackRewardId_1_0", LTRewardDetailDictionary.GetParamList().MaxBy(static row => row.packDetail.Length)!.id);
        // Rewards count from 1 and the span from 0, so three states go to rewards 1, 2 and 3.
        for (var i = 0; i < states.Length; i++)
            gift.SetRewardState(i + 1, states[i]);
        PlayDataControl.I.SetData("LTGiftPackFirstShowPrefix0", 0);
        // Set to 1 just when no states were given, and to 0 as soon as there is one.
        gift.FreeUnlock = states.Length == 0 ? 1 : 0;
    }
}
