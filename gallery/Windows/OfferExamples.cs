/*
 * Lists openings of the pack window and the user state window for three known players. Where packs
 * are wanted, Offer runs as the step between loading the player's record and opening the window.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class OfferExamples : WindowExamples
{
    private const int Anvil = 1;
    private const int LostBoss = 2;
    private const int OtherLostBoss = 3;
    private const int Bobbin = 7;
    private const int Toolboxes = 8;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ConPackUI>(New, [1, 0], static () => Offer(Anvil)),
        For<ConPackUI>(New, [2, 0], static () => Offer(LostBoss)),
        For<ConPackUI>(Midway, [2, 1], static () => Offer(LostBoss, OtherLostBoss)),
        For<ConPackUI>(Midway, [3, 0], static () => Offer(Bobbin)),
        For<ConPackUI>(Owner, [3, 0], static () => Offer(Toolboxes)),
        For<UserStateUI>(New),
        For<UserStateUI>(Midway, given: static () => Offer(Anvil, LostBoss, Bobbin)),
        For<UserStateUI>(Owner),
    ];

    private static void Offer(params int[] packs)
    {
        // Clearing comes before adding, because a clear afterwards could drop what the new packs
        // bring up.
        PopUpManager.Instance.Clear();
        // Adds in argument order: Offer(LostBoss, OtherLostBoss) adds 2, then 3.
        Array.ForEach(packs, static pack => ConPackControl.I.AddLTCByID(pack));
    }
}
