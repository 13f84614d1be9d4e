using Ferrox.RedDot;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class RedDotBadgeTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly HashSet<int> due = [];
    private readonly List<int?> asked = [];

    public RedDotBadgeTests()
    {
        RedDotCtr.I.AddTrigger(RedDotType.EP_Check, new WhatIsDue(due, asked));
        RedDotCtr.I.AddTrigger(RedDotType.Mail, new WhatIsDue([], []));
    }

    private static RedDotCtr Dots => RedDotCtr.I;

    public void Dispose() => run.Dispose();

    [Fact]
    public void ABadgeLooksWhenItIsToldAndForAllOfItsKinds()
    {
        var dot = Add<RedDotItem_HideItem>(static (badge, dot) => (badge.redDotTypes, badge.redDotObj) = ([RedDotType.Mail, RedDotType.EP_Check], dot));
        Assert.False(dot.ActiveSelf);
        due.Add(3);
        Assert.False(dot.ActiveSelf);
        Dots.NotifyAll(RedDotType.Mail);
        Assert.True(dot.ActiveSelf);

        // What is said of one place counts for the whole.
        Dots.NotifyAll(RedDotType.EP_Check, new RDT_Args_ID(4));
        Assert.False(dot.ActiveSelf);
        Dots.NotifyAllType();
        run.Frame(3);
        Assert.True(dot.ActiveSelf);
    }

    [Fact]
    public void ABadgeForOneThingAnswersForThatAlone()
    {
        RedDotItem_ByID one = null!;
        var dot = Add<RedDotItem_ByID>((badge, dot) => (one, badge.redDotTypes, badge.redDotObj) = (badge, [RedDotType.EP_Check], dot));
        due.Add(7);
        Dots.NotifyAll(RedDotType.EP_Check);
        Assert.False(dot.ActiveSelf);
        one.SetID(5);
        one.SetID(7);
        Assert.True(dot.ActiveSelf);
        asked.Clear();
        due.Remove(7);
        Dots.NotifyAll(RedDotType.EP_Check, new RDT_Args_ID(3));
        Assert.Equal([7], asked);
        Assert.False(dot.ActiveSelf);

        one.SceneObject.Destroy();
        run.Frame();
        asked.Clear();
        Dots.NotifyAll(RedDotType.EP_Check);
        Assert.Empty(asked);
    }

    [Fact]
    public void ABadgeForSeveralThingsShowsTheFirstThatIsDue()
    {
        var dot = Add<RedDotItem_MultyID>(static (badge, dot) => (badge.multyRedDots, badge.redDotObj) = (
            [new MultyRedDot { redDotType = RedDotType.Mail }, new MultyRedDot { redDotType = RedDotType.EP_Check, ID = 12 }, new MultyRedDot { redDotType = RedDotType.EP_Check, ID = 13 }], dot));
        Assert.False(dot.ActiveSelf);
        due.Add(12);
        asked.Clear();
        Dots.NotifyAll(RedDotType.Mail);
        Assert.True(dot.ActiveSelf);
        Assert.Equal([12], asked);
    }

    [Fact]
    public void WhatCouldOnlyGrowIsAnArrowUntilSomethingElseCalls()
    {
        HashSet<int> canGrow = [1];
        RedDotCtr.I.AddTrigger(RedDotType.EP_EquipUpLevel, new WhatCanGrow(canGrow));
        KitBadge face = null!;
        var dot = Add<RedDotItem_HideItem>((badge, dot) =>
        {
            face = dot.AddComponent<KitBadge>();
            (face.Words, face.Plate, face.Arrow) = (new SceneObject("words", dot.Transform).AddComponent<Text>(), new SceneObject("plate", dot.Transform), new SceneObject("arrow", dot.Transform));
            (badge.redDotTypes, badge.redDotObj) = ([RedDotType.EP_EquipUpLevel, RedDotType.EP_Check], dot);
        });
        Assert.Equal((true, true), (dot.ActiveSelf, face.IsArrow));
        due.Add(3);
        Dots.NotifyAll(RedDotType.EP_Check);
        Assert.Equal((true, false), (dot.ActiveSelf, face.IsArrow));
        due.Clear();
        canGrow.Clear();
        Dots.NotifyAll(RedDotType.EP_Check);
        Assert.False(dot.ActiveSelf);
    }

    [Fact]
    public void EveryTriggerDecidesAKindOfItsOwn()
    {
        Assert.Empty(TypeCatalogue.Of(typeof(RedDotCtr).Assembly).DerivedFrom<RedDotTriggerBase>().Except(RedDotTriggers.All.SelectMany(static triggers => triggers)));
        Assert.Empty(RedDotTriggers.All.Where(static triggers => triggers.Count() > 1).Select(static triggers => $"{triggers.Key}: {string.Join(", ", triggers)}"));
    }

    [Fact]
    public void ABadgeThatNothingDecidesIsNamed()
    {
        Assert.False(Add<RedDotItem_HideItem>(static (badge, dot) => (badge.redDotTypes, badge.redDotObj) = ([RedDotType.Guaji_Reward], dot)).ActiveSelf);
        Assert.StartsWith("'badge': no trigger decides Guaji_Reward", Assert.Single(run.Errors));
    }

    private SceneObject Add<T>(Action<T, SceneObject> prepare) where T : Component, new()
    {
        // Filled before it begins, as a template is.
        var place = new SceneObject("badge");
        place.SetActive(false);
        var dot = new SceneObject("dot", place.Transform);
        prepare(place.AddComponent<T>(), dot);
        place.SetActive(true);
        run.Frame();
        return dot;
    }

    [RedDot(RedDotType.EP_EquipUpLevel, IsGrowth = true)]
    private sealed class WhatCanGrow(HashSet<int> can) : WhatIsDue(can, []);

    private class WhatIsDue(HashSet<int> due, List<int?> asked) : RedDotTriggerBase
    {
        public override bool ShowRedDot(RedDotArgsBase? args)
        {
            var id = (args as RDT_Args_ID)?.ID;
            asked.Add(id);
            return id is { } one ? due.Contains(one) : due.Count > 0;
        }
    }
}
