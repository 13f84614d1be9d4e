/*
 * Compares the kinds of badge on a button with the kinds shown in the windows behind it, and
 * checks the limit on badges shown at once. The comparison works on the declared kinds that
 * BadgeKinds finds, not on what is visible, so it needs no waiting rewards. The limit is tested
 * with triggers that the test switches on and off itself.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests that the badge of a button at home counts everything that the badges behind the button count.</summary>
public sealed class BadgeTreeTests : IDisposable
{
    private const int MaxBadgeCount = 6;

    private static readonly (string Tab, UIEnum Screen)[] Tabs =
    [
        ("HomeMenuChallenge", UIEnum.ChallengeUI), ("HomeMenuShip", UIEnum.ShipCustomUI),
        ("HomeMenuWeapon", UIEnum.EquipmentUI), ("HomeMenuShop", UIEnum.ShopUI),
    ];

    private readonly PlayerRun player = new(new DateTime(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc));

    public BadgeTreeTests()
    {
        // The missions are passed first and the message is sent afterwards, so that its listeners
        // see the finished state.
        MissionDictionary.GetParamList().ForEach(PlayDataManager.Instance.SetMissionPass);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        player.Game.RunFrames(60);
    }

    private static SceneObject HomeWindow => WindowActions.FindWindow<UserStateUI>()!.gameObject;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AHomeButtonCountsTheBadgesOfItsWindow()
    {
        // Pairs each screen with the kinds its button counts, for the tabs and then for the
        // entries that open a screen. ToArray and ToList read them now, before the loop closes any
        // window.
        var ways = Tabs.Select(static tab => (tab.Screen, Badge: BadgeKinds.FindCountedKinds(WindowActions.FindWindow<HomeMenuUI>()!.Get(tab.Tab)).ToArray()))
            .Concat(HomeWindow.GetComponentsInChildren<HomeEntry>(includeInactive: true)
                .Where(static entry => entry.Screen != UIEnum.None)
                .Select(static entry => (entry.Screen, Badge: BadgeKinds.FindCountedKinds(entry.SceneObject).ToArray())))
            .ToList();
        var faults = new List<string>();
        foreach (var (screen, badge) in ways)
        {
            // Windows left from the previous screen would otherwise be checked against the wrong
            // button.
            UIOrderManager.Instance.CloseAll();
            player.Game.RunFrames(20);
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, screen);
            player.Game.RunFrames(20);
            faults.AddRange(BadgeKinds.FindUncountedKinds(WindowFinder.ClosableWindows, badge).Select(kind => $"{screen}: {kind}"));
        }

        Assert.Empty(faults);
        // Guards against an empty check: besides the four tabs, at least nine entries must have
        // been found.
        Assert.True(ways.Count > 12);
    }

    /// <summary>
    /// Inactive entries are included, so a closed group is checked as well.
    /// </summary>
    [Fact]
    public void AGroupsBadgeCountsTheBadgesOfItsEntries()
        => Assert.Empty(HomeWindow.GetComponentsInChildren<CommenEnterItem>(includeInactive: true).SelectMany(static group
            => BadgeKinds.FindCountedKinds(group.Entries.SceneObject)
                .Except(group.GetComponent<RedDotItemBase>()!.redDotTypes ?? [])
                .Select(kind => $"{group.SceneObject.Name}: {kind}")));

    [Fact]
    public void HomeShowsAtMostSixBadgesAtOnce()
    {
        RedDotType[] kinds =
        [
            RedDotType.Login_Reward, RedDotType.Mail, RedDotType.Quest_Finish, RedDotType.Event,
            RedDotType.PassCheckRwd, RedDotType.PilotReward, RedDotType.Boss_Rwd, RedDotType.Shop_Special
        ];
        var waiting = kinds.ToHashSet();
        // The trigger asks the set each time it is counted, so removing a kind from the set later
        // changes its answer after the next notification.
        foreach (var kind in RedDotTriggers.All)
            RedDotCtr.I.AddTrigger(kind.Key, new Waiting(() => waiting.Contains(kind.Key)));
        RedDotCtr.I.NotifyAll(Enum.GetValues<RedDotType>());
        var shop = WindowActions.FindWindow<HomeMenuUI>()!.Get("HomeMenuShop").GetComponentInChildren<KitBadge>(includeInactive: true)!;
        // Eight kinds wait for six places, and the shop is one of those left out.
        Assert.Equal((MaxBadgeCount, ""), (CountShownBadges(), shop.Content));
        // With two kinds gone the other six all fit, so the shop's badge appears and the total
        // stays at six.
        waiting.ExceptWith(kinds[..2]);
        RedDotCtr.I.NotifyAll(kinds[..2]);
        Assert.Equal((MaxBadgeCount, "1"), (CountShownBadges(), shop.Content));
    }

    /// <summary>
    /// A badge counts as shown if it has text, whether or not its object is active.
    /// </summary>
    private static int CountShownBadges()
        => Runtime.Current.Scenes.FindComponents<RedDotItem_AtHome>().Count(static badge => badge.redDotObj!.GetComponent<KitBadge>()!.Content.Length > 0);

    private sealed class Waiting(Func<bool> isWaiting) : CountingRedDotTrigger
    {
        public override int GetBadgeCount(Ferrox.RedDot.RedDotArgsBase? args) => isWaiting() ? 1 : 0;
    }
}
