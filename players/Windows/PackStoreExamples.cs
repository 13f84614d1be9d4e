/*
 * Supplies the sample screens of the two stores and of the rules window, for players at different
 * stages. A given step prepares the game state that a window then reads, such as a running week
 * card. The rule texts travel differently: the window's argument is one shared list, which
 * LoadRuleTexts fills.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PackStoreExamples : WindowExamples
{
    private const int CardSecondsLeft = 500_000;
    /// <summary>
    /// One instance for the whole class, because the argument in All must be the very list that
    /// LoadRuleTexts changes.
    /// </summary>
    private static readonly List<string> RuleTexts = [];

    protected override IEnumerable<WindowExample> All =>
    [
        For<PieceStoreUI>(Beginner),
        For<PieceStoreUI>(Midway, given: static () => BeginWeekCard(MyGlobalEventType.CD_PieceWeekCard, StrConst.PieceFree, StrConst.PiecePack)),
        For<PieceStoreUI>(MaxedOut),
        For<PilotStoreUI>(Beginner),
        For<PilotStoreUI>(Midway, given: static () => BeginWeekCard(MyGlobalEventType.CD_PilotWeekCard, StrConst.PilotFree, StrConst.PilotPack)),
        For<PilotStoreUI>(MaxedOut),
        For<UniversalRuleUI>(Beginner, [RuleTexts], LoadRuleTexts),
    ];

    // Reads the rules in the language that is shown now.
    private static void LoadRuleTexts()
    {
        // Without this, a second run would append the three texts again.
        RuleTexts.Clear();
        RuleTexts.AddRange(Enumerable.Range(1, 3).Select(static i => LangText.GetText($"PartShopRule{i}")));
    }

    // Begins a week card, with its first pack and the gift of the day already taken.
    private static void BeginWeekCard(string card, string gift, string pack)
    {
        CountdownControl.I.RegisterCDData(card, CountdownManager.UnitTime + CardSecondsLeft, card, []);
        DailyDataControl.I.SetData(gift, 1);
        // The number is joined to the text, so the key is the pack's name followed by 1.
        DailyDataControl.I.SetData(pack + 1, 1);
    }
}
