/*
 * Lists the windows of limited events: calling ships, raising their stars and collecting pieces.
 * ForEvent builds each example. When its given step runs, it makes sure that the event is active,
 * looks it up, fills in the window's arguments and only then runs the example's own preparation.
 * Further pages are opened by then steps on the window.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class EventExamples : WindowExamples
{
    private const int ShipCallEventId = 2;
    private const int KestrelEventId = 11;
    private const int AnvilEventId = 14;
    private const int StarEventId = 21;
    private const int EchoItemId = 3006;

    protected override IEnumerable<WindowExample> All =>
    [
        ForEvent<CallOfShipUI>(Midway, ShipCallEventId, then: static window => window.ChangeShipPage(forward: true)),
        ForEvent<CallOfShipUI>(MaxedOut, ShipCallEventId, static () => UniversalDrawControl.I.DrawRewards(UniversalDrawType.Activity_QingLong, 6)),
        ForEvent<CallOfShipUI>(Midway, ShipCallEventId, then: static window => window.RefreshTab(1)),
        ForEvent<CallOfShipUI>(Midway, ShipCallEventId, static () => PlayDataControl.I.AddData("P_M1Count", 2), static window => window.RefreshTab(2)),
        ForEvent<CallOfShipUI>(Midway, ShipCallEventId, static () => AddItem(EchoItemId, 9), static window => window.RefreshTab(3)),
        ForEvent<ShipUpstarActUI>(Midway, StarEventId, find: static activity => [((ActivityInfo_ShipUpStar)activity).ids, 0, activity]),
        ForEvent<ShipUpstarActUI>(MaxedOut, StarEventId, find: static activity => [((ActivityInfo_ShipUpStar)activity).ids, 1, activity]),
        ForEvent<PieceActiveUI>(Midway, KestrelEventId),
        ForEvent<PieceActiveUI>(MaxedOut, AnvilEventId, static () => PieceActControl.I.SetPayMissionIndex(AnvilEventId, 3), then: ShowPaidRewards),
    ];

    /// <summary>
    /// Switches to the paid rewards through the toggle, as a player would; the example's given step
    /// has set the paid progress before.
    /// </summary>
    private static void ShowPaidRewards(PieceActiveUI window) => window.Get<Toggle>("btn_pay").IsOn = true;

    private static void AddItem(int item, int count) => UserItemControl.I.OnlyAddItem(item, count);

    /// <param name="find">Returns the window's arguments. By default, the only argument is the event.</param>
    private static WindowExample ForEvent<T>(
        SamplePlayer player, int id, Action? given = null, Action<T>? then = null, Func<ActivityInfo, object?[]>? find = null) where T : BaseUI
    {
        // The array is created before the event is known, so its size must fit in advance: one
        // place for the event alone, or three for what a find function returns. More values than
        // that would make CopyTo throw.
        var arguments = new object?[find is null ? 1 : 3];
        return For(player, arguments, () =>
        {
            // Activates the event only if it isn't enabled yet, so that one already running isn't
            // added again.
            if (!ActivitySystem.I.CheckActivityInfoEnable(id))
                ActivitySystem.I.AddActiveInfo(id);
            // The lookup comes after the activation because the event has to exist by now; the
            // code doesn't handle null.
            var activity = ActivitySystem.I.GetTargetActivityInfo(id)!;
            (find?.Invoke(activity) ?? [activity]).CopyTo(arguments, 0);
            // Runs once the event is active, so that draws or paid progress are applied to an
            // existing event.
            given?.Invoke();
        }, then);
    }
}
