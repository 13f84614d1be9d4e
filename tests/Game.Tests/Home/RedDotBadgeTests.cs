/*
 * Checks when red-dot badges show their dot, and which face they give it. A badge asks the
 * triggers registered for its kinds, and a trigger answers from collections that the tests hold
 * too. Changing such a collection alone shows nothing: the badge looks again when it is notified,
 * gets another id or becomes active. Tests therefore register triggers, build a badge with
 * AddBadge, change the data, notify, and read the dot's active state.
 */
using Ferrox.RedDot;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class RedDotBadgeTests : IDisposable
{
    private readonly GameRun game = new();
    /// <summary>
    /// Shared with the EP_Check trigger, so a test changes the trigger's answer by changing this
    /// set.
    /// </summary>
    private readonly HashSet<int> dueIds = [];
    /// <summary>
    /// The ids that the EP_Check trigger was asked for, in order, with null for a question without
    /// an id. Tests clear it just before the step they measure.
    /// </summary>
    private readonly List<int?> checkedIds = [];

    public RedDotBadgeTests()
    {
        RedDotCtr.I.AddTrigger(RedDotType.EP_Check, new DueIdTrigger(dueIds, checkedIds));
        // Never due, so tests can notify a badge through Mail and know that any dot comes from
        // another kind.
        RedDotCtr.I.AddTrigger(RedDotType.Mail, new DueIdTrigger([], []));
    }

    /// <summary>
    /// The property has the name of its type, and C# picks the fitting one: RedDotCtr.I is the
    /// static member, while RedDotCtr.NotifyAll is called on the instance.
    /// </summary>
    private static RedDotCtr RedDotCtr => RedDotCtr.I;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ABadgeChecksAllItsKindsWhenNotified()
    {
        var dot = AddBadge<RedDotItem_HideItem>(static (badge, dot) => (badge.redDotTypes, badge.redDotObj) = ([RedDotType.Mail, RedDotType.EP_Check], dot));
        Assert.False(dot.ActiveSelf);
        dueIds.Add(3);
        Assert.False(dot.ActiveSelf);
        // Only Mail is notified, yet the dot appears because of EP_Check: a notice for one kind
        // makes the badge check all of its kinds.
        RedDotCtr.NotifyAll(RedDotType.Mail);
        Assert.True(dot.ActiveSelf);
        dueIds.Clear();
        RedDotCtr.NotifyAllType();
        // After NotifyAllType the badge gets a few frames to follow, while NotifyAll is checked at
        // once.
        game.RunFrames(3);
        Assert.False(dot.ActiveSelf);
    }

    [Fact]
    public void ABadgeWithAnIdChecksOnlyThisId()
    {
        RedDotItem_ByID one = null!;
        var dot = AddBadge<RedDotItem_ByID>((badge, dot) =>
        {
            one = badge;
            badge.redDotTypes = [RedDotType.EP_Check];
            badge.redDotObj = dot;
        });
        dueIds.Add(7);
        RedDotCtr.NotifyAll(RedDotType.EP_Check);
        // Id 7 is due, but the badge has no such id yet, so it stays hidden.
        Assert.False(dot.ActiveSelf);
        // The second id must replace the first, and SetID must check by itself, as no notice
        // follows.
        one.SetID(5);
        one.SetID(7);
        Assert.True(dot.ActiveSelf);
        checkedIds.Clear();
        dueIds.Remove(7);
        RedDotCtr.NotifyAll(RedDotType.EP_Check);
        // Exactly one question, for 7, shows that the earlier id 5 is forgotten.
        Assert.Equal([7], checkedIds);
        Assert.False(dot.ActiveSelf);

        one.SceneObject.Destroy();
        // Lets the destruction take effect. After it, a notice must no longer reach the badge.
        game.RunFrames();
        checkedIds.Clear();
        RedDotCtr.NotifyAll(RedDotType.EP_Check);
        Assert.Empty(checkedIds);
    }

    [Fact]
    public void ABadgeWithSeveralIdsStopsAtTheFirstDueId()
    {
        var dot = AddBadge<RedDotItem_MultyID>(static (badge, dot) =>
        {
            badge.multyRedDots =
            [
                new MultyRedDot { redDotType = RedDotType.Mail },
                new MultyRedDot { redDotType = RedDotType.EP_Check, ID = 12 },
                new MultyRedDot { redDotType = RedDotType.EP_Check, ID = 13 },
            ];
            badge.redDotObj = dot;
        });
        Assert.False(dot.ActiveSelf);
        dueIds.Add(12);
        checkedIds.Clear();
        RedDotCtr.NotifyAll(RedDotType.Mail);
        Assert.True(dot.ActiveSelf);
        // Id 12 is due, so 13 is never asked. The question to Mail isn't listed, because that
        // trigger keeps a list of its own.
        Assert.Equal([12], checkedIds);
    }

    // How many things of two kinds the player can take, whether something is new, and whether the player could upgrade something.
    [Theory]
    [InlineData(0, 0, false, false, "")]
    [InlineData(0, 0, false, true, "arrow")]
    [InlineData(0, 0, true, true, "!")]
    [InlineData(0, 1, false, false, "1")]
    [InlineData(2, 3, true, true, "5")]
    [InlineData(60, 60, false, false, "99")]
    public void ABadgeShowsACountAnExclamationMarkOrAnArrow(int tasks, int mails, bool isNew, bool canGrow, string told)
    {
        // Counts are added up and win over the other faces: 2 + 3 gives "5" although something is
        // new and can grow, and 60 + 60 = 120 is cut to "99". Without a count, something new gives
        // "!", and an upgrade alone gives the arrow.
        RedDotCtr.AddTrigger(RedDotType.Quest_Finish, new CountTrigger(tasks));
        RedDotCtr.AddTrigger(RedDotType.PassFund, new CountTrigger(mails));
        RedDotCtr.AddTrigger(RedDotType.EP_EquipUpLevel, new UpgradeHintTrigger(canGrow ? [1] : []));
        if (isNew)
            dueIds.Add(1);
        KitBadge face = null!;
        var dot = AddBadge<RedDotItem_HideItem>((badge, dot) =>
        {
            face = AddKitBadge(dot);
            // The upgrade kind stands first, so a badge that took the first due kind would wrongly
            // show an arrow.
            badge.redDotTypes = [RedDotType.EP_EquipUpLevel, RedDotType.EP_Check, RedDotType.Quest_Finish, RedDotType.PassFund];
            badge.redDotObj = dot;
        });
        // The face may hold words while the dot is hidden, so a hidden dot counts as "".
        var shown = face.IsArrow ? "arrow" : face.Content;
        Assert.Equal(told, dot.ActiveSelf ? shown : "");
    }

    [Fact]
    public void ANewsBadgeShowsOnlyUnseenNews()
    {
        // Maps the id of a thing to its version.
        var news = new Dictionary<int, int> { [4] = 1 };
        RedDotCtr.AddTrigger(RedDotType.Ship_Unlock, new NewItemTrigger(news));
        var all = AddBadge<RedDotItem_HideItem>(static (badge, dot) => (badge.redDotTypes, badge.redDotObj) = ([RedDotType.Ship_Unlock], dot));
        Assert.True(all.ActiveSelf);
        // AddBadge returns the dot, so its parent is the object that carries the marking
        // component. It plays the window: while it is active, the news counts as seen.
        var window = AddBadge<RedDotItem_MarkSeen>(static (seen, _) => seen.redDotTypes = [RedDotType.Ship_Unlock]).Transform.Parent!.SceneObject;
        // Only the badge that leads to the window disappears. The badge of the new thing itself is still shown, and a check for anything new still finds it.
        Assert.Equal(
            (false, true, true),
            (all.ActiveSelf, RedDotCtr.Check(RedDotType.Ship_Unlock), RedDotCtr.GetBadge([RedDotType.Ship_Unlock], new RDT_Args_ID(4)).NeedsAttention));

        // Something new comes while the window is open, and then while it is closed.
        news[5] = 1;
        RedDotCtr.NotifyAll(RedDotType.Ship_Unlock);
        Assert.False(all.ActiveSelf);
        window.SetActive(false);
        // Id 5 was seen with version 1 while the window was open. The higher version makes it new
        // again.
        news[5] = 2;
        RedDotCtr.NotifyAll(RedDotType.Ship_Unlock);
        Assert.True(all.ActiveSelf);
        // Opening the window marks the news as seen and hides the other badge without a notice.
        window.SetActive(true);
        Assert.False(all.ActiveSelf);
    }

    [Fact]
    public void ABadgeIsAnArrowIfOnlyAnUpgradeIsPossible()
    {
        HashSet<int> canGrow = [1];
        RedDotCtr.I.AddTrigger(RedDotType.EP_EquipUpLevel, new UpgradeHintTrigger(canGrow));
        KitBadge face = null!;
        var dot = AddBadge<RedDotItem_HideItem>((badge, dot) =>
        {
            face = AddKitBadge(dot);
            (badge.redDotTypes, badge.redDotObj) = ([RedDotType.EP_EquipUpLevel, RedDotType.EP_Check], dot);
        });
        Assert.Equal((true, true), (dot.ActiveSelf, face.IsArrow));
        dueIds.Add(3);
        RedDotCtr.NotifyAll(RedDotType.EP_Check);
        Assert.Equal((true, false), (dot.ActiveSelf, face.IsArrow));
        dueIds.Clear();
        canGrow.Clear();
        // Only EP_Check is notified, but the badge asks the upgrade trigger again too, and so
        // loses its arrow.
        RedDotCtr.NotifyAll(RedDotType.EP_Check);
        Assert.False(dot.ActiveSelf);
    }

    [Fact]
    public void EachTriggerHasABadgeKindOfItsOwn()
    {
        // Finds trigger classes that are missing from the catalogue, whose badges would have
        // nothing to ask.
        Assert.Empty(TypeCatalogue.Of(typeof(RedDotCtr).Assembly).FindTypesDerivedFrom<RedDotTriggerBase>()
            .Except(RedDotTriggers.All.SelectMany(static triggers => triggers)));
        // The groups are keyed by badge kind, so a group with two triggers means a clash. The text
        // names the kind and both rivals.
        Assert.Empty(RedDotTriggers.All.Where(static triggers => triggers.Count() > 1)
            .Select(static triggers => $"{triggers.Key}: {string.Join(", ", triggers)}"));
    }

    [Fact]
    public void ABadgeWithoutATriggerIsLogged()
    {
        Assert.False(AddBadge<RedDotItem_HideItem>(static (badge, dot) => (badge.redDotTypes, badge.redDotObj) = ([RedDotType.Guaji_Reward], dot)).ActiveSelf);
        // Single also fails if the problem is logged twice. 'badge' is the name that AddBadge
        // gives the object.
        Assert.StartsWith("'badge': the red dot Guaji_Reward would never be shown", Assert.Single(game.Errors));
    }

    /// <summary>
    /// Meant to be called while AddBadge prepares an inactive badge, so the parts are in place
    /// before the face is first used.
    /// </summary>
    private static KitBadge AddKitBadge(SceneObject dot)
    {
        var face = dot.AddComponent<KitBadge>();
        face.Words = new SceneObject("words", dot.Transform, hasRect: true).AddComponent<Text>();
        face.Plate = new SceneObject("plate", dot.Transform);
        face.Arrow = new SceneObject("arrow", dot.Transform);
        return face;
    }

    /// <summary>
    /// Returns the dot and not the badge; a test that needs the badge keeps it from the callback.
    /// The dot is a child of the badge's object, so hiding it leaves the badge itself active and
    /// able to react.
    /// </summary>
    private SceneObject AddBadge<T>(Action<T, SceneObject> prepare) where T : Component, new()
    {
        // The fields of the badge are filled before it begins, as in a template.
        var place = new SceneObject("badge");
        place.SetActive(false);
        var dot = new SceneObject("dot", place.Transform);
        prepare(place.AddComponent<T>(), dot);
        place.SetActive(true);
        game.RunFrames();
        return dot;
    }

    private sealed class CountTrigger(int count) : CountingRedDotTrigger
    {
        public override int GetBadgeCount(RedDotArgsBase? args) => count;
    }

    /// <summary>
    /// Reads the test's dictionary at each question, so additions and new versions count without
    /// registering the trigger again. CheckById ignores what was seen, which is why a plain check
    /// still finds something after the window was opened.
    /// </summary>
    [RedDot(RedDotType.Ship_Unlock)]
    private sealed class NewItemTrigger(Dictionary<int, int> news) : NewItemRedDotTrigger
    {
        protected override IEnumerable<int> GetCandidateIds() => news.Keys;

        protected override bool CheckById(int id) => news.ContainsKey(id);

        protected override int GetItemVersion(int id) => news[id];
    }

    /// <summary>
    /// Answers like DueIdTrigger, but the attribute marks it as a hint, which a badge shows as an
    /// arrow if nothing else is due.
    /// </summary>
    [RedDot(RedDotType.EP_EquipUpLevel, IsUpgradeHint = true)]
    private sealed class UpgradeHintTrigger(HashSet<int> can) : DueIdTrigger(can, []);

    private class DueIdTrigger(HashSet<int> due, List<int?> asked) : RedDotTriggerBase
    {
        public override bool ShowRedDot(RedDotArgsBase? args)
        {
            // Without an id, anything due is enough; with one, only that id counts. If 3 is due,
            // the answers for null, 3 and 7 are true, true and false.
            var id = (args as RDT_Args_ID)?.ID;
            asked.Add(id);
            return id is { } one ? due.Contains(one) : due.Count > 0;
        }
    }
}
